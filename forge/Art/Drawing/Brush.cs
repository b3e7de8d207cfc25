using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Drawing;

/// <summary>
/// Draws in the game's hand: flat colour, one crescent of shade on the side away from the light (upper left),
/// and a bold ink line that is a little heavier below. Shapes are written as SVG path data.
/// </summary>
sealed class Brush(SKCanvas canvas)
{
    /// <summary>The axis that <see cref="Pair"/> mirrors about.</summary>
    public const float Axis = 100;

    const float LeastInlaid = 16;

    public SKCanvas Canvas { get; } = canvas;

    /// <summary>Multiplies every line. Pictures that are shown small need bolder ones.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>The colour of a fine line inside the ink of every larger shape, as a smith lets gold into steel; clear for none.</summary>
    public SKColor Inlay { get; set; }

    /// <summary>Moves every point of a shape before it is drawn; a head uses it to look aside.</summary>
    public Func<SKPoint, SKPoint>? Bend { get; set; }

    public void Shape(string svg, SKColor colour, float line = 4.5f, float shade = 5)
    {
        using var path = Path(svg);
        Shape(path, colour, line, shade);
    }

    /// <summary>The shape and its mirror image; light stays on the same side for both.</summary>
    public void Pair(string svg, SKColor colour, float line = 4.5f, float shade = 5)
    {
        Shape(svg, colour, line, shade);
        using var path = Path(svg, mirrored: true);
        Shape(path, colour, line, shade);
    }

    public void Shape(SKPath path, SKColor colour, float line = 4.5f, float shade = 5)
    {
        Canvas.DrawPath(path, Paints.Fill(colour));
        if (shade > 0) Shade(path, colour.Dark(.28f), shade);
        if (line <= 0) return;
        if (Inlay.Alpha > 0 && Math.Min(path.Bounds.Width, path.Bounds.Height) > LeastInlaid) LayIn(path, line);
        Outline(path, line);
    }

    void LayIn(SKPath path, float line)
    {
        const float width = 2.4f;
        Canvas.Save();
        Canvas.ClipPath(path, antialias: true);
        Canvas.DrawPath(path, Paints.Line(line * Weight + 2 * width, Inlay));
        Canvas.Restore();
    }

    /// <summary>Colours the crescent of the path that lies on its lower right.</summary>
    public void Shade(SKPath path, SKColor colour, float width)
    {
        using var lit = new SKPath(path);
        lit.Offset(-width, -width * .8f);
        Canvas.Save();
        Canvas.ClipPath(path, antialias: true);
        Canvas.ClipPath(lit, SKClipOperation.Difference, antialias: true);
        Canvas.DrawPaint(Paints.Fill(colour));
        Canvas.Restore();
    }

    public void Outline(SKPath path, float line, SKColor? colour = null)
    {
        var pen = Paints.Line(line * Weight, colour ?? Ink);
        Canvas.DrawPath(path, pen);
        Canvas.Save();
        Canvas.Translate(line * .1f * Weight, line * .2f * Weight);
        Canvas.DrawPath(path, pen);
        Canvas.Restore();
    }

    public void Line(string svg, float width, SKColor? colour = null)
    {
        using var path = Path(svg);
        Canvas.DrawPath(path, Paints.Line(width * Weight, colour ?? Ink));
    }

    /// <summary>A coloured line with ink on both sides.</summary>
    public void Cord(string svg, float width, SKColor colour)
    {
        Line(svg, width + 6.5f);
        Line(svg, width, colour);
    }

    public void PairLine(string svg, float width, SKColor? colour = null)
    {
        Line(svg, width, colour);
        using var path = Path(svg, mirrored: true);
        Canvas.DrawPath(path, Paints.Line(width * Weight, colour ?? Ink));
    }

    /// <summary>A brush stroke: swells from its start to the middle and thins out again, down to the given shares.</summary>
    public void Stroke(string svg, float width, SKColor? colour = null, float start = .1f, float end = .1f)
    {
        using var path = Path(svg);
        Stroke(path, width, colour, start, end);
    }

    public void PairStroke(string svg, float width, SKColor? colour = null, float start = .1f, float end = .1f)
    {
        Stroke(svg, width, colour, start, end);
        using var path = Path(svg, mirrored: true);
        Stroke(path, width, colour, start, end);
    }

    public void Stroke(SKPath path, float width, SKColor? colour = null, float start = .1f, float end = .1f)
    {
        using var body = Paths.Tapered(path, width * Weight, start, end);
        Canvas.DrawPath(body, Paints.Fill(colour ?? Ink));
    }

    public void Dot(float x, float y, float radius, SKColor colour, float line = 0, float shade = 0)
    {
        using var path = Bent(Paths.Circle(x, y, radius));
        Shape(path, colour, line, shade);
    }

    /// <summary>Draws only inside the shape.</summary>
    public void Inside(string svg, Action draw)
    {
        using var path = Path(svg);
        Canvas.Save();
        Canvas.ClipPath(path, antialias: true);
        draw();
        Canvas.Restore();
    }

    /// <summary>Draws in a moved, turned and scaled frame.</summary>
    public void At(float x, float y, Action draw, float turn = 0, float scale = 1, bool flip = false)
    {
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.RotateDegrees(turn);
        Canvas.Scale(flip ? -scale : scale, scale);
        draw();
        Canvas.Restore();
    }

    /// <summary>Turns what is drawn about a point, as an arm about its shoulder.</summary>
    public void Turned(float degrees, float x, float y, Action draw)
    {
        Canvas.Save();
        Canvas.RotateDegrees(degrees, x, y);
        draw();
        Canvas.Restore();
    }

    public SKPath Path(string svg, bool mirrored = false)
    {
        var path = Paths.Svg(svg);
        if (mirrored) path.Transform(SKMatrix.CreateScale(-1, 1, Axis, 0));
        return Bent(path);
    }

    SKPath Bent(SKPath path)
    {
        if (Bend is null) return path;
        using (path) return Paths.Moved(path, Bend);
    }
}
