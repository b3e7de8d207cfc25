namespace Halvex.Desktop;

/// <summary>Where the canvas lies among the pixels: as large as fits, in the middle.</summary>
public readonly record struct View(Vector2 Centre, float Scale)
{
    /// <summary>An area wider than the canvas is matched by height, any other by width.</summary>
    public static View Into(Rect pixels)
    {
        var scales = pixels.Size / World.Canvas.Size;
        return new(Vector2.Round(pixels.Centre), Math.Min(scales.X, scales.Y));
    }

    public Matrix3x2 ToPixels => new(Scale, 0, 0, -Scale, Centre.X, Centre.Y);

    public Vector2 ToCanvas(Vector2 pixel) => (pixel - Centre) / new Vector2(Scale, -Scale);

    public Xna.Rectangle PixelsOf(Rect area)
    {
        var (min, max) = area.Transform(ToPixels);
        var (corner, size) = (Vector2.Round(min), Vector2.Round(max) - Vector2.Round(min));
        return area.IsEmpty ? default : new((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y);
    }
}
