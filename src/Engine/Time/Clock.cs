namespace Halvex.Engine;

/// <summary>The one owner of game time: its speed, and whether it stands.</summary>
public sealed class Clock
{
    public const int FramesPerSecond = 60;

    /// <summary>Real seconds of every frame, whatever the monitor does.</summary>
    public const float FrameLength = 1f / FramesPerSecond;

    /// <summary>Seconds of game time of every physics step.</summary>
    public const float StepLength = 0.02f;

    /// <summary>Twelve frames are 0.2 s, also where rounding says a little less.</summary>
    internal const double Tolerance = 1e-4;

    readonly HashSet<object> holders = [];
    double unstepped;

    /// <summary>How fast the game runs while nobody holds it. To stop it, <see cref="Hold"/> it.</summary>
    public float Speed
    {
        get;
        set => field = value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(value), "Hold the clock to stop it.");
    } = 1;

    public bool IsHeld => holders.Count > 0;

    public float Scale => IsHeld ? 0 : Speed;

    /// <summary>Seconds of game time of this frame.</summary>
    public float Delta { get; private set; }

    /// <summary>Seconds of game time since the scene began.</summary>
    public double Time { get; private set; }

    public double RealTime => (double)Frame / FramesPerSecond;

    public long Frame { get; private set; }

    /// <summary>How far time has run from the last step towards the next, 0 to 1: for drawing in between.</summary>
    public float StepShare => Math.Clamp((float)(unstepped / StepLength), 0, 1);

    /// <summary>The game stands until every holder has released it.</summary>
    public void Hold(object holder) => holders.Add(holder);

    public void Release(object holder) => holders.Remove(holder);

    /// <summary>The next step comes a whole step from now, so that a battle does not depend on the frame in which it begins.</summary>
    public void RestartSteps() => unstepped = 0;

    internal void Advance()
    {
        var seconds = (double)Scale / FramesPerSecond;
        Frame++;
        Delta = (float)seconds;
        Time += seconds;
        unstepped += seconds;
    }

    internal bool TakeStep()
    {
        if (IsHeld || unstepped < StepLength - Tolerance)
            return false;
        unstepped -= StepLength;
        return true;
    }
}
