using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Interface;

/// <summary>Outlines and ornaments that the interface is made of.</summary>
static class Shapes
{
    /// <summary>A plate whose corners are scooped out, as on carved boards.</summary>
    public static SKPath Plaque(SKRect box, float notch) => Paths.Build(p =>
    {
        p.MoveTo(box.Left + notch, box.Top);
        p.LineTo(box.Right - notch, box.Top);
        p.QuadTo(box.Right - notch * .8f, box.Top + notch * .8f, box.Right, box.Top + notch);
        p.LineTo(box.Right, box.Bottom - notch);
        p.QuadTo(box.Right - notch * .8f, box.Bottom - notch * .8f, box.Right - notch, box.Bottom);
        p.LineTo(box.Left + notch, box.Bottom);
        p.QuadTo(box.Left + notch * .8f, box.Bottom - notch * .8f, box.Left, box.Bottom - notch);
        p.LineTo(box.Left, box.Top + notch);
        p.QuadTo(box.Left + notch * .8f, box.Top + notch * .8f, box.Left + notch, box.Top);
        p.Close();
    });

    public static SKRect Box(float width, float height, float inset = 0, float bottom = 0) =>
        new(inset, inset, width - inset, height - inset - bottom);

    public static void Plate(SKCanvas canvas, SKPath path, SKPaint fill, float line = 3.4f)
    {
        canvas.DrawPath(path, fill);
        canvas.DrawPath(path, Paints.Line(line, Ink));
    }

    /// <summary>The gold fitting on each corner of a frame: a cloud scroll with a rivet.</summary>
    public static void Corners(SKCanvas canvas, SKRect box, float size)
    {
        for (var i = 0; i < 4; i++)
        {
            canvas.Save();
            canvas.Translate(i % 2 == 0 ? box.Left : box.Right, i < 2 ? box.Top : box.Bottom);
            canvas.Scale((i % 2 == 0 ? 1 : -1) * size / 40, (i < 2 ? 1 : -1) * size / 40);
            using var cloud = Paths.Svg(
                "M0 8 C0 3 3 0 8 0 L36 0 C42 2 42 11 36 12 C30 13 28 8 31 5 " +
                "C24 6 22 12 15 14 C14 20 12 24 5 31 C8 28 13 30 12 36 C11 42 2 42 0 36 Z");
            canvas.DrawPath(cloud, Paints.Round(6, 6, 40, GoldLight, Gold, GoldDark));
            canvas.DrawPath(cloud, Paints.Line(2.6f, Ink));
            canvas.DrawCircle(8.5f, 8.5f, 2.8f, Paints.Fill(GoldDark.Dark(.3f)));
            canvas.DrawCircle(7.8f, 7.8f, 1.4f, Paints.Fill(White));
            canvas.Restore();
        }
    }

    /// <summary>A short key fret at each corner of an inner line.</summary>
    public static void Frets(SKCanvas canvas, SKRect box, float size, SKColor colour, float line = 1.8f)
    {
        var pen = Paints.Line(line, colour);
        pen.StrokeCap = SKStrokeCap.Square;
        pen.StrokeJoin = SKStrokeJoin.Miter;
        for (var i = 0; i < 4; i++)
        {
            canvas.Save();
            canvas.Translate(i % 2 == 0 ? box.Left : box.Right, i < 2 ? box.Top : box.Bottom);
            canvas.Scale((i % 2 == 0 ? 1 : -1) * size / 16, (i < 2 ? 1 : -1) * size / 16);
            using var fret = Paths.Svg("M16 0 L0 0 L0 16 M10 5 L5 5 L5 10 L10 10 L10 14");
            canvas.DrawPath(fret, pen);
            canvas.Restore();
        }
    }

    /// <summary>The line between the frets, left open at the corners.</summary>
    public static void InnerLine(SKCanvas canvas, SKRect box, float open, SKColor colour, float line = 1.8f)
    {
        var pen = Paints.Line(line, colour);
        canvas.DrawLine(box.Left + open, box.Top, box.Right - open, box.Top, pen);
        canvas.DrawLine(box.Left + open, box.Bottom, box.Right - open, box.Bottom, pen);
        canvas.DrawLine(box.Left, box.Top + open, box.Left, box.Bottom - open, pen);
        canvas.DrawLine(box.Right, box.Top + open, box.Right, box.Bottom - open, pen);
    }

    /// <summary>A cloud as it is carved on boxes and embroidered on robes.</summary>
    public static void Cloud(SKCanvas canvas, float x, float y, float scale, SKColor colour, float line = 2.4f)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        using var cloud = Paths.Svg(
            "M-30 8 C-20 8 -18 -2 -10 -2 C-4 -2 -2 4 -6 6 M-12 -2 C-12 -14 8 -14 8 -2 " +
            "C8 4 0 4 1 -1 M8 -4 C14 -12 26 -6 22 2 C20 6 14 4 16 0 M20 8 L34 8 " +
            "M-22 13 L16 13");
        canvas.DrawPath(cloud, Paints.Line(line, colour));
        canvas.Restore();
    }
}
