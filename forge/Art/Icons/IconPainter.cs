using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Icons;

/// <summary>Paints an icon in the game's hand: ink between and around the pieces, flat colours, one shade and one light.</summary>
static class IconPainter
{
    public static void Paint(SKCanvas canvas, IconPiece[] pieces, SKColor[] colours, float size)
    {
        canvas.Save();
        canvas.Scale(size / IconBook.Size);
        canvas.Translate(16, 12);
        canvas.Scale(.93f);

        foreach (var piece in pieces) canvas.DrawPath(piece.Outline, Paints.Line(44, Ink));
        canvas.Save();
        canvas.Translate(3, 9);
        foreach (var piece in pieces) canvas.DrawPath(piece.Outline, Paints.Line(40, Ink));
        canvas.Restore();

        for (var i = 0; i < pieces.Length; i++)
        {
            var colour = colours[Math.Min(i, colours.Length - 1)];
            var box = pieces[i].Outline.Bounds;
            canvas.DrawPath(pieces[i].Outline, Paints.Fill(colour.Dark(.62f)));
            canvas.DrawPath(pieces[i].Shape, Paints.Down(box.Top, box.Bottom, colour.Light(.22f), colour, colour.Dark(.12f)));
            Edge(canvas, pieces[i].Shape, colour.Dark(.36f), -15, -14);
            Edge(canvas, pieces[i].Shape, colour.Light(.55f), 9, 10);
        }
        canvas.Restore();
    }

    /// <summary>Colours what the shape, moved by the given way, leaves bare.</summary>
    static void Edge(SKCanvas canvas, SKPath shape, SKColor colour, float dx, float dy)
    {
        using var moved = new SKPath(shape);
        moved.Offset(dx, dy);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        canvas.ClipPath(moved, SKClipOperation.Difference, true);
        canvas.DrawPaint(Paints.Fill(colour));
        canvas.Restore();
    }
}
