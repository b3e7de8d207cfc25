namespace Halvex.Bench;

/// <summary>Runs frames, and tells what they cost the game's thread.</summary>
static class FrameTimer
{
    public static readonly CountingCanvas Canvas = new();

    /// <summary>One frame, drawn up to the window's door.</summary>
    public static void Drawn()
    {
        World.Frame();
        World.Draw(Canvas);
    }

    /// <summary>One frame, laid out but not drawn.</summary>
    public static void LaidOut(this Playtest game)
    {
        game.Frame();
        World.Root.Arrange();
    }

    public static (double Milliseconds, long Bytes)[] Time(int count, Action frame)
    {
        var costs = new (double, long)[count];
        for (var i = 0; i < count; i++)
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            costs[i] = (Figure.Milliseconds(frame), GC.GetAllocatedBytesForCurrentThread() - allocated);
        }
        return costs;
    }

    /// <summary>The milliseconds of the slowest of so many frames, the first of which takes the step.</summary>
    public static double Slowest(int count, Action step, Action frame) =>
        Time(1, step + frame).Concat(Time(count - 1, frame)).Max(cost => cost.Milliseconds);
}
