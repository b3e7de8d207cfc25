using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Interface.Shapes;

namespace Halvex.Forge.Art.Interface;

/// <summary>Cells for items and frames for hero cards, in the colours of quality.</summary>
static class Slots
{
    public static IEnumerable<Sprite> All()
    {
        for (var quality = 0; quality < Quality.Length; quality++)
        {
            var q = quality;
            yield return new($"slot_{q}", 100, 100, c => Slot(c, q)) { Border = [30, 30, 30, 30] };
            yield return new($"card_{q}", 150, 200, c => Card(c, q)) { Border = [44, 44, 44, 60] };
            yield return new($"card_frame_{q}", 150, 200, c => CardFrame(c, q)) { Border = [44, 44, 44, 60] };
        }
        yield return new("slot_empty", 100, 100, Empty) { Border = [30, 30, 30, 30] };
        yield return new("slot_lock", 100, 100, Locked);
        yield return new("slot_select", 112, 112, Selected) { Border = [36, 36, 36, 36] };
        yield return new("focus", 64, 64, Focus) { Border = [26, 26, 26, 26] };
        yield return new("skill_ring", 112, 112, Ring);
        yield return new("card_back", 200, 400, c => CardBack(c, 400));
        yield return new("stain", 180, 260, Stain);
        yield return new("skill_cool", 104, 104, c => c.DrawCircle(52, 52, 50, Paints.Fill(Ink.Fade(.66f))));
        yield return new("head_ring", 96, 96, HeadRing);
    }

    static void Slot(SKCanvas canvas, int quality)
    {
        var colour = Quality[quality];
        var outer = Box(100, 100, 4, 2);
        canvas.DrawRoundRect(new(outer.Left, outer.Top + 4, outer.Right, outer.Bottom + 2), 12, 12, Paints.Soft(Ink.Fade(.5f), 1.6f));
        using (var rim = Paths.Rounded(outer, 12))
            Plate(canvas, rim, Paints.Down(0, 100, colour.Light(.45f), colour, colour.Dark(.3f)), 3.6f);
        outer.Inflate(-7, -7);
        using var well = Paths.Rounded(outer, 7);
        Plate(canvas, well, Paints.Round(50, 42, 62, colour.Light(.5f), colour.Mix(Lacquer, .22f), colour.Dark(.6f)), 2.6f);
        canvas.Save();
        canvas.ClipPath(well, antialias: true);
        Cloud(canvas, 30, 80, .62f, White.Fade(.2f), 4);
        Cloud(canvas, 76, 24, .5f, White.Fade(.16f), 4);
        canvas.Restore();
        if (quality < 4) return;
        Corners(canvas, Box(100, 100, 3, 2), quality == 4 ? 18 : 24);
        if (quality < 5) return;
        foreach (var (x, y) in new[] { (50f, 5f), (50f, 95f), (5f, 49f), (95f, 49f) })
        {
            canvas.DrawCircle(x, y, 4.6f, Paints.Fill(Cinnabar));
            canvas.DrawCircle(x, y, 4.6f, Paints.Line(2.2f, GoldLight));
        }
    }

    /// <summary>A hollow that lets its ground show through, be it paper or lacquer.</summary>
    static void Empty(SKCanvas canvas)
    {
        using var rim = Paths.Rounded(Box(100, 100, 4, 2), 12);
        Plate(canvas, rim, Paints.Fill(PaperEdge.Fade(.28f)), 3);
        canvas.DrawRoundRect(Box(100, 100, 13, 2), 7, 7, Paints.Line(2, PaperEdge.Fade(.5f)));
    }

    static void Locked(SKCanvas canvas)
    {
        using var rim = Paths.Rounded(Box(100, 100, 4, 2), 12);
        Plate(canvas, rim, Paints.Down(0, 100, InkSoft, Lacquer), 3);
        using var bow = Paths.Svg("M38 50 L38 40 C38 24 62 24 62 40 L62 50");
        canvas.DrawPath(bow, Paints.Line(10, Ink));
        canvas.DrawPath(bow, Paints.Line(5, Iron));
        using var body = Paths.Rounded(new(31, 46, 69, 74), 5);
        Plate(canvas, body, Paints.Down(46, 74, GoldLight, Gold, GoldDark), 3);
        canvas.DrawCircle(50, 57, 4, Paints.Fill(Ink));
        canvas.DrawLine(50, 57, 50, 66, Paints.Line(3.4f, Ink));
    }

    // Red shows on paper, and its gold on lacquer.
    static void Selected(SKCanvas canvas)
    {
        var box = Box(112, 112, 9, 2);
        canvas.DrawRoundRect(box, 14, 14, new SKPaint
        {
            Color = GoldLight,
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 9,
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3.4f),
        });
        canvas.DrawRoundRect(box, 14, 14, Paints.Line(9, Cinnabar));
        canvas.DrawRoundRect(box, 14, 14, Paints.Line(6, Flame));
        canvas.DrawRoundRect(box, 14, 14, Paints.Line(2.4f, GoldLight));
    }

    // Four corners, light within ink: they show on paper as on lacquer.
    static void Focus(SKCanvas canvas)
    {
        using var corners = Paths.Svg("M6 20V6H20 M44 6H58V20 M58 44V58H44 M20 58H6V44");
        canvas.DrawPath(corners, Paints.Line(11, Ink));
        canvas.DrawPath(corners, Paints.Line(5.5f, GoldLight));
    }

    static void Rim(SKCanvas canvas, int quality, SKPaint middle)
    {
        var colour = Quality[quality];
        using var outer = Plaque(new(5, 5, 145, 194), 15);
        canvas.Save();
        canvas.Translate(0, 3);
        canvas.DrawPath(outer, Paints.Soft(Ink.Fade(.55f), 2));
        canvas.Restore();
        Plate(canvas, outer, Paints.Down(0, 200, colour.Light(.5f), colour, colour.Dark(.35f)), 4);
        using var inner = Plaque(new(14, 14, 136, 185), 13);
        Plate(canvas, inner, middle, 3);
        using var line = Plaque(new(9.5f, 9.5f, 140.5f, 189.5f), 14);
        canvas.DrawPath(line, Paints.Line(1.5f, quality > 2 ? GoldLight : White.Fade(.5f)));
    }

    /// <summary>Paper, with clouds in the corners only: all between them is stretched.</summary>
    static void Card(SKCanvas canvas, int quality)
    {
        var colour = Quality[quality];
        Rim(canvas, quality, Paints.Down(14, 185, colour.Light(.5f), PaperLight, PaperLight, PaperLight, colour.Light(.68f)));
        foreach (var x in new[] { 31, 118 }) Cloud(canvas, x, 35, .36f, colour.Fade(.6f), 4);
    }

    /// <summary>The same rim with nothing inside, laid over a picture.</summary>
    static void CardFrame(SKCanvas canvas, int quality)
    {
        canvas.SaveLayer();
        Rim(canvas, quality, Paints.Fill(White));
        using var hole = Plaque(new(15.4f, 15.4f, 134.6f, 183.6f), 12.5f);
        canvas.DrawPath(hole, new SKPaint { BlendMode = SKBlendMode.Clear, IsAntialias = true });
        canvas.Restore();
        if (quality > 2) Corners(canvas, new(3, 3, 147, 196), 24 + quality * 2);
    }

    /// <summary>200 wide. Without another emblem it bears the golden sword.</summary>
    public static void CardBack(SKCanvas canvas, float high, Action<Brush>? emblem = null)
    {
        var middle = high / 2;
        using var outer = Plaque(new(5, 5, 195, high - 6), 15);
        Plate(canvas, outer, Paints.Round(100, middle, middle + 20, Cinnabar, LacquerRed), 4);
        using var line = Plaque(new(14, 14, 186, high - 15), 14);
        canvas.DrawPath(line, Paints.Line(2, Gold));
        Corners(canvas, new(3, 3, 197, high - 4), 34);
        foreach (var side in new[] { -1, 1 }) Cloud(canvas, 99 + side * 42, middle * (1 + side * .6f), .9f, Gold, 3);
        var b = new Brush(canvas);
        b.Dot(100, middle, 56, Gold, 4);
        b.Dot(100, middle, 49, Lacquer, 2.6f);
        if (emblem != null) emblem(b);
        else b.At(100, middle, () => FlyingSwords.Draw(b, FlyingSwords.Golden), 180, 1.2f);
    }

    /// <summary>Layers of watercolour, white so that the game can dye them.</summary>
    static void Stain(SKCanvas canvas)
    {
        var chance = new Random(5);
        for (var layer = 0; layer < 7; layer++)
        {
            using var blot = Paths.Blot(78 + chance.Next(24), 84 + layer * 15, 68 - layer * 2, 1, chance);
            canvas.DrawPath(blot, Paints.Soft(White.Fade(.24f), 2.5f));
        }
    }

    static void Ring(SKCanvas canvas)
    {
        canvas.DrawCircle(56, 59, 49, Paints.Line(8, Ink.Fade(.4f)));
        canvas.DrawCircle(56, 56, 49, Paints.Line(11, Ink));
        canvas.DrawCircle(56, 56, 49, Paints.Line(6, Gold));
        canvas.DrawCircle(56, 56, 50.5f, Paints.Line(1.6f, GoldLight));
        for (var i = 0; i < 4; i++)
        {
            float x = 56 + 49 * MathF.Cos(i * MathF.PI / 2 + .785f), y = 56 + 49 * MathF.Sin(i * MathF.PI / 2 + .785f);
            canvas.DrawCircle(x, y, 5.4f, Paints.Fill(Cinnabar));
            canvas.DrawCircle(x, y, 5.4f, Paints.Line(2.4f, Ink));
        }
    }

    static void HeadRing(SKCanvas canvas)
    {
        canvas.DrawCircle(48, 48, 41, Paints.Line(11, Ink));
        canvas.DrawCircle(48, 48, 41, Paints.Line(6, Gold));
        canvas.DrawCircle(48, 48, 42.4f, Paints.Line(1.5f, GoldLight));
    }
}
