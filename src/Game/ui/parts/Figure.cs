namespace Halvex;

/// <summary>Plain digits; short from 10,000 on; short from 1,000 on; minutes and seconds.</summary>
public enum FigureStyle { Plain, Count, Brief, Clock }

/// <summary>Writes a number into its object's text. It may be told every frame: only a change costs anything, and nothing allocates.</summary>
public class Figure : Component
{
    public FigureStyle style;
    public string before = "", after = "";

    (long, long?)? shown;

    /// <summary>With <paramref name="of"/>, it reads "3/10".</summary>
    public void Show(long value, long? of = null)
    {
        if (shown == (value, of))
            return;
        shown = (value, of);

        Span<char> room = stackalloc char[64];
        var end = Append(room, 0, before);
        end += Write(value, room[end..]);
        if (of is { } whole)
        {
            end = Append(room, end, "/");
            end += Write(whole, room[end..]);
        }
        sceneObject.Get<Text>().SetText(room[..Append(room, end, after)]);
    }

    int Write(long value, Span<char> room) => style switch
    {
        FigureStyle.Count => Util.GetCountValue(value, room).Length,
        FigureStyle.Brief => Util.GetArrowValue(value, room).Length,
        FigureStyle.Clock => Util.GetArrowFightRemainTime(value, room).Length,
        _ => Util.Write(value, room).Length,
    };

    static int Append(Span<char> room, int end, string text)
    {
        text.CopyTo(room[end..]);
        return end + text.Length;
    }
}
