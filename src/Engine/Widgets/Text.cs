namespace Halvex.Engine;

public enum Align { Start, Center, End }

/// <summary>
/// Shows a text with colour and size tags. It breaks at the object's width, and is set smaller when the height is too little.
/// Along an axis that fits, the object takes the text's size instead.
/// </summary>
public sealed class Text : Graphic
{
    /// <summary>Twelve pixels on a small laptop, the fewest in which a dense character keeps its strokes.</summary>
    public const float SmallestSize = 20;

    static readonly float[] Narrowings = [0.9f, 0.8f, 0.7f];

    readonly TextLayout layout = new();
    char[] letters = [];
    int length;
    string? whole = "";
    (Typeface? Face, Typeface? Figures, float Size, float Gap, Vector2 Room) laidOutFor;

    public Typeface font = Typeface.Reading;
    public float fontSize = SmallestSize;

    /// <summary>The face of its figures and Latin letters. A brush's 4 reads as 9, so they don't follow <see cref="font"/>.</summary>
    public Typeface figureFont = Typeface.Reading;

    /// <summary>Space between lines, in shares of the size.</summary>
    public float lineGap = 0.45f;

    /// <summary>From the left; <see cref="valign"/> is from the top.</summary>
    public Align align = Align.Center, valign = Align.Center;

    /// <summary>The ink edge of a text that lies on a picture; clear for none.</summary>
    public Color edge = Color.Clear;

    /// <summary>In shares of the width that suits its size.</summary>
    public float edgeWeight = 1;

    /// <summary>Off for what somebody else has written: its tags are then shown as letters.</summary>
    public bool readsTags
    {
        get => layout.ReadsTags;
        set => (layout.ReadsTags, laidOutFor) = (value, default);
    }

    public string text
    {
        get => whole ??= new(letters, 0, length);
        set
        {
            SetText(value);
            whole = value ?? "";
        }
    }

    /// <summary>The text as the player reads it, without tags.</summary>
    public string Plain => string.Concat(Laid().Letters.ToArray().Select(letter => letter.Char));

    /// <summary>The size that the text takes up.</summary>
    public Vector2 Extent => Laid().Size;

    /// <summary>It does not fit, even at the smallest size.</summary>
    public bool Overflows => Laid().Size.Y > Room.Y + 0.5f;

    /// <summary>The size of its smallest letter, as it is set.</summary>
    public float LeastSize => Laid().Letters.ToArray().Select(letter => letter.Size).DefaultIfEmpty(fontSize).Min();

    Vector2 Room => new(
        (sceneObject.fit & Axes.X) != 0 ? float.MaxValue : sceneObject.size.X,
        (sceneObject.fit & Axes.Y) != 0 ? float.MaxValue : sceneObject.size.Y);

    /// <summary>Sets the text without allocating, for figures that change all the time.</summary>
    public void SetText(ReadOnlySpan<char> value)
    {
        if (value.SequenceEqual(letters.AsSpan(0, length)))
            return;
        if (letters.Length < value.Length)
            letters = new char[value.Length + 8];
        value.CopyTo(letters);
        (length, whole, laidOutFor) = (value.Length, null, default);
    }

    protected internal override void Arrange() => sceneObject.Fit(Extent);

    protected internal override void Draw(in Pen pen)
    {
        if (edge.A > 0)
            Draw(pen, edged: true);
        Draw(pen, edged: false);
    }

    void Draw(in Pen pen, bool edged)
    {
        var area = sceneObject.Rect;
        var top = area.Max.Y - (area.Size.Y - Extent.Y) * (int)valign / 2;
        foreach (ref var letter in layout.Letters)
        {
            if (letter.Char.Value is ' ' or '\n')
                continue;
            var place = letter.Place + new Vector2(area.Min.X + (area.Size.X - letter.LineWidth) * (int)align / 2, top);
            var ink = edged ? edge.Faded(color.A) : letter.Color?.Faded(color.A) ?? color;
            pen.Letter(letter.Face, letter.Char, letter.Size, edged ? edgeWeight * (0.9f + letter.Size * 0.045f) : 0, place, ink, letter.Stretch);
        }
    }

    TextLayout Laid()
    {
        var room = Room;
        if (laidOutFor == (font, figureFont, fontSize, lineGap, room))
            return layout;

        laidOutFor = (font, figureFont, fontSize, lineGap, room);
        var size = fontSize;
        while (!Fits(size, 1, room) && size > SmallestSize)
            size--;

        // What is still too long keeps its height: figures bear being narrow, as characters don't.
        foreach (var width in Narrowings)
        {
            if (layout.Size.Y <= room.Y + 0.5f || Fits(size, width, room))
                break;
        }
        return layout;
    }

    bool Fits(float size, float figureWidth, Vector2 room)
    {
        layout.Read(letters.AsSpan(0, length), font, figureFont, fontSize, size / fontSize);
        layout.Narrow(figureWidth);
        layout.Break(room.X, lineGap);
        return layout.Size.Y <= room.Y + 0.5f;
    }
}
