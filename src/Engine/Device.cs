namespace Halvex.Engine;

/// <summary>What the game may know of the machine that it runs on.</summary>
public sealed class Device
{
    /// <summary>A folder that lasts between runs.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The calendar's time; the game's own is the <see cref="Clock"/>.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>The window in pixels.</summary>
    public Vector2 ScreenSize { get; set; } = World.Canvas.Size;

    /// <summary>The window is minimised, another has the keys, or the pad in use has lost its power.</summary>
    public bool IsPlayerAway { get; set; }

    /// <summary>Every reply from outside arrives in the very next frame, however long that takes. It makes a run repeatable.</summary>
    public bool WaitsForReplies { get; init; }

    public Func<string> ReadClipboard { get; init; } = () => "";

    public Action<string> WriteClipboard { get; init; } = _ => { };

    /// <summary>Paints the canvas as it is now into a PNG of so many pixels.</summary>
    public Func<Vector2, byte[]> Capture { get; init; } = _ => [];

    /// <summary>Opens an address in the system's browser.</summary>
    public Action<Uri> Browse { get; init; } = _ => { };
}
