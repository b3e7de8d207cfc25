namespace Halvex.Forge.Art.Atlas;

/// <summary>
/// One picture of a bank. Its size is in units of the game's canvas; density says how many pixels a unit has,
/// so that pictures which the game enlarges stay sharp.
/// </summary>
sealed record Sprite(string Name, int Width, int Height, Action<SKCanvas> Draw)
{
    public float Density { get; init; } = 2;

    /// <summary>Left, top, right and bottom edges that keep their size when the picture is stretched.</summary>
    public int[]? Border { get; init; }

    /// <summary>The picture continues over its own edges, so its border must not show when it is repeated.</summary>
    public bool Tiles { get; init; }

    /// <summary>Other names under which the same picture is found.</summary>
    public string[] Aliases { get; init; } = [];

    /// <summary>Colours in which the game dyes other pictures to go with this one.</summary>
    public SKColor[] Colours { get; init; } = [];

    public int PixelWidth => (int)MathF.Ceiling(Width * Density);

    public int PixelHeight => (int)MathF.Ceiling(Height * Density);

    /// <summary>The strokes of the picture, written down but not painted. That is quick, and tells whether it has changed.</summary>
    public SKPicture Sketch()
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(PixelWidth, PixelHeight));
        canvas.Scale(Density);
        Draw(canvas);
        return recorder.EndRecording();
    }

    public SKBitmap Render()
    {
        var pixels = new SKBitmap(PixelWidth, PixelHeight, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Scale(Density);
        Draw(canvas);
        return pixels;
    }
}
