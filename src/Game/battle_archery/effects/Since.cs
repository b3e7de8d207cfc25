namespace Halvex;

/// <summary>Game time since something happened. Motion that is worked out from it while drawing costs nothing without a window.</summary>
public struct Since
{
    double? start;

    /// <summary>Very many, if it never happened.</summary>
    public readonly float Seconds => start is { } then ? (float)(World.Clock.Time - then) : 1e6f;

    public void Restart() => start = World.Clock.Time;

    /// <summary>The share that is left of so many seconds: from 1 down to 0.</summary>
    public readonly float Left(float seconds) => Math.Max(0, 1 - Seconds / seconds);
}
