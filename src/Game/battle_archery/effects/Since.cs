namespace Halvex;

/// <summary>Game time since something happened. Motion that is worked out from it while drawing costs nothing without a window.</summary>
public readonly struct Since
{
    readonly double? start;

    Since(double start) => this.start = start;

    public static Since Now => new(World.Clock.Time);

    /// <summary>Very many, if it never happened.</summary>
    public float Seconds => start is { } then ? (float)(World.Clock.Time - then) : 1e6f;

    /// <summary>The share that is left of so many seconds: from 1 down to 0.</summary>
    public float Left(float seconds) => Math.Max(0, 1 - Seconds / seconds);
}
