using System.Collections.Concurrent;

namespace Halvex.Workshop;

/// <summary>Is handed what any thread logs, on the game's thread and for as long as its object lives.</summary>
public abstract class LogReader : Component
{
    readonly ConcurrentQueue<LogLine> unread = [];

    /// <summary>The beginning of any text as one line, with blanks for what the font lacks.</summary>
    public static string Legible(string text, int letters) =>
        string.Concat(text.EnumerateRunes().Take(letters).Select(letter => Typeface.Reading.Has(letter) ? letter : new(' ')));

    protected abstract void OnLogged(LogLine line);

    /// <summary>Once in each frame that has brought lines, after the last.</summary>
    protected virtual void OnCaughtUp() { }

    protected override void OnCreate() => Log.Written += unread.Enqueue;

    protected override void OnDestroy() => Log.Written -= unread.Enqueue;

    protected override void OnFrame()
    {
        if (unread.IsEmpty)
            return;
        while (unread.TryDequeue(out var line))
            OnLogged(line);
        OnCaughtUp();
    }

    protected static void ScrollToEnd(Text text)
    {
        text.sceneObject.Arrange();
        text.sceneObject.FindAbove<Scroll>()!.offset = new(0, text.sceneObject.size.Y);
    }
}
