using System.Text;

namespace Halvex.Engine;

/// <summary>How a picture meets what lies below: over it, as light added to it, or as a flat shape of one colour.</summary>
public enum Blend { Normal, Light, Flat }

/// <summary>A point on the canvas, and the pixel of an atlas page that is shown there.</summary>
public readonly record struct Corner(Vector2 Place, Vector2 Pixel);

/// <summary>All that the engine asks of a window.</summary>
public interface ICanvas
{
    /// <summary>Four corners, in order round the shape. Without a page it is filled with the colour.</summary>
    void Quad(AtlasPage? page, ReadOnlySpan<Corner> corners, Color color, Blend blend);

    /// <summary>A letter whose baseline starts at the origin of <paramref name="toWorld"/>, swollen by <paramref name="edge"/> units.</summary>
    void Letter(Typeface face, Rune letter, float size, float edge, in Matrix3x2 toWorld, Color color);

    /// <summary>What follows is drawn only inside this area.</summary>
    void Clip(Rect area);

    /// <summary>This page is wanted soon.</summary>
    void Expect(AtlasPage page) { }
}

/// <summary>Shows nothing, but asks for the pages of what is drawn on it.</summary>
sealed class Lookout : ICanvas
{
    // Everything is drawn on one thread, and a new one for each picture would be waste.
    static readonly Lookout Only = new();

    ICanvas canvas;

    public static ICanvas On(ICanvas canvas)
    {
        if (canvas != Only)
            Only.canvas = canvas;
        return Only;
    }

    public void Quad(AtlasPage? page, ReadOnlySpan<Corner> corners, Color color, Blend blend)
    {
        if (page != null)
            Expect(page);
    }

    public void Letter(Typeface face, Rune letter, float size, float edge, in Matrix3x2 toWorld, Color color) { }

    public void Clip(Rect area) { }

    public void Expect(AtlasPage page) => canvas.Expect(page);
}

/// <summary>Draws in the units of one scene object.</summary>
public readonly record struct Pen(ICanvas Canvas, Matrix3x2 ToWorld, float Alpha)
{
    public Pen Moved(Vector2 by) => this with { ToWorld = Matrix3x2.CreateTranslation(by) * ToWorld };

    public void Fill(Rect area, Color color) => Piece(null, area, default, color, Blend.Normal);

    /// <summary>The whole sprite, stretched over the area.</summary>
    public void Sprite(Sprite sprite, Rect area, Color color, Blend blend = Blend.Normal) =>
        Sprite(sprite, sprite.Frame, area, area, color, blend);

    /// <summary>A part of the sprite's frame, stretched over the area, as far as it lies inside the window.</summary>
    public void Sprite(Sprite sprite, Rect part, Rect area, Rect window, Color color, Blend blend)
    {
        var stored = part.Intersect(sprite.Inner);
        var shown = new Rect(area.At(part.SharesOf(stored.Min)), area.At(part.SharesOf(stored.Max))).Intersect(window);
        if (stored.IsEmpty || area.IsEmpty || shown.IsEmpty)
            return;
        var pixels = new Rect(sprite.PixelAt(part.At(area.SharesOf(shown.Min))), sprite.PixelAt(part.At(area.SharesOf(shown.Max))));
        Piece(sprite.Page, shown, pixels, color, blend);
    }

    /// <summary>Any shape of four corners; repeat one for a triangle.</summary>
    public void Quad(AtlasPage? page, ReadOnlySpan<Corner> corners, Color color, Blend blend = Blend.Normal) =>
        Canvas.Quad(page, [OnCanvas(corners[0]), OnCanvas(corners[1]), OnCanvas(corners[2]), OnCanvas(corners[3])], color.Faded(Alpha), blend);

    public void Letter(Typeface face, Rune letter, float size, float edge, Vector2 baseline, Color color, float stretch = 1) =>
        Canvas.Letter(face, letter, size, edge, new Matrix3x2(stretch, 0, 0, 1, baseline.X, baseline.Y) * ToWorld, color.Faded(Alpha));

    void Piece(AtlasPage? page, Rect area, Rect pixels, Color color, Blend blend)
    {
        var ((min, max), (from, to)) = (area, pixels);
        Quad(page, [new(min, from), new(new(max.X, min.Y), new(to.X, from.Y)), new(max, to), new(new(min.X, max.Y), new(from.X, to.Y))], color, blend);
    }

    Corner OnCanvas(Corner corner) => corner with { Place = Vector2.Transform(corner.Place, ToWorld) };
}
