using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Interface.Shapes;

namespace Halvex.Forge.Art.Interface;

/// <summary>Windows, bars and sheets that other things lie on.</summary>
static class Panels
{
    public static IEnumerable<Sprite> All() =>
    [
        Panel("panel_window", 176, 176, 52, Window),
        Panel("panel_lacquer", 120, 120, 34, LacquerPanel),
        Panel("panel_paper", 96, 96, 26, PaperPanel),
        Panel("panel_inset", 64, 64, 16, Inset),
        Panel("panel_row", 80, 64, 20, Row),
        Panel("panel_tip", 72, 72, 22, Tip),
        Panel("panel_speech", 140, 110, 62, Speech, 44),
        Panel("panel_name", 140, 48, 30, NamePlate, 16),
        Panel("ribbon_title", 320, 84, 96, TitleRibbon, 30),
        Panel("ribbon_small", 150, 40, 44, SmallRibbon, 14),
        Panel("notice", 200, 56, 70, Notice, 16),
        Panel("field", 72, 44, 18, Field, 16),
        Panel("purse", 64, 32, 17, Purse, 15),
        Panel("shade", 16, 16, 4, (c, w, h) => c.DrawRect(0, 0, w, h, Paints.Fill(LacquerDeep.Fade(.72f)))),
        new("paper", 256, 256, PaperTile) { Tiles = true, Density = 1 },
        new("divider", 320, 16, Divider) { Border = [40, 4, 40, 4] },
    ];

    static Sprite Panel(string name, int width, int height, int side, Action<SKCanvas, float, float> draw, int top = 0) =>
        new(name, width, height, c => draw(c, width, height)) { Border = [side, top > 0 ? top : side, side, top > 0 ? top : side] };

    static void Shadow(SKCanvas canvas, SKRect box, float radius, float drop = 4)
    {
        box.Offset(0, drop);
        canvas.DrawRoundRect(box, radius, radius, Paints.Soft(Ink.Fade(.45f), 2.5f));
    }

    /// <summary>A paper sheet in a frame of red lacquer with gold fittings.</summary>
    static void Window(SKCanvas canvas, float w, float h)
    {
        var outer = Box(w, h, 6, 3);
        Shadow(canvas, outer, 14, 5);
        using (var frame = Paths.Rounded(outer, 14))
            Plate(canvas, frame, Paints.Down(0, h, LacquerRed.Light(.1f), LacquerRed, LacquerRed.Dark(.3f)), 4);
        var line = outer;
        line.Inflate(-6.5f, -6.5f);
        canvas.DrawRoundRect(line, 8, 8, Paints.Line(2, Gold));
        var sheet = outer;
        sheet.Inflate(-13, -13);
        using (var paper = Paths.Rounded(sheet, 5)) Plate(canvas, paper, Paints.Fill(Paper), 3);
        var glow = sheet;
        glow.Inflate(-4, -4);
        canvas.DrawRoundRect(glow, 3, 3, Paints.Line(5, PaperDark.Fade(.55f)));
        glow.Inflate(-7, -7);
        InnerLine(canvas, glow, 15, PaperEdge.Fade(.8f), 1.4f);
        Frets(canvas, glow, 15, PaperEdge.Fade(.8f), 1.4f);
        outer.Inflate(2.5f, 2.5f);
        Corners(canvas, outer, 38);
    }

    static void LacquerPanel(SKCanvas canvas, float w, float h)
    {
        var outer = Box(w, h, 4, 4);
        Shadow(canvas, outer, 12);
        using (var plate = Paths.Rounded(outer, 12)) Plate(canvas, plate, Paints.Down(0, h, Lacquer.Light(.09f), Lacquer, LacquerDeep), 4);
        canvas.DrawLine(outer.Left + 12, outer.Top + 4, outer.Right - 12, outer.Top + 4, Paints.Line(1.6f, White.Fade(.22f)));
        outer.Inflate(-8, -8);
        InnerLine(canvas, outer, 17, Gold, 2);
        Frets(canvas, outer, 17, Gold, 2);
    }

    static void PaperPanel(SKCanvas canvas, float w, float h)
    {
        var outer = Box(w, h, 4, 3);
        Shadow(canvas, outer, 8, 3);
        using (var sheet = Paths.Rounded(outer, 8)) Plate(canvas, sheet, Paints.Fill(PaperLight.Mix(Paper, .35f)), 3.4f);
        outer.Inflate(-6, -6);
        InnerLine(canvas, outer, 13, PaperEdge, 1.5f);
        Frets(canvas, outer, 13, PaperEdge, 1.5f);
    }

    static void Inset(SKCanvas canvas, float w, float h)
    {
        using var well = Paths.Rounded(Box(w, h, 2), 7);
        canvas.DrawPath(well, Paints.Fill(PaperDark.Mix(Paper, .35f)));
        canvas.Save();
        canvas.ClipPath(well, antialias: true);
        canvas.DrawLine(2, 4, w - 2, 4, Paints.Line(5, PaperEdge.Fade(.5f)));
        canvas.Restore();
        canvas.DrawPath(well, Paints.Line(1.8f, PaperEdge));
    }

    static void Row(SKCanvas canvas, float w, float h)
    {
        using var plate = Plaque(Box(w, h, 3, 2), 9);
        canvas.Save();
        canvas.Translate(0, 2.5f);
        canvas.DrawPath(plate, Paints.Fill(PaperEdge.Dark(.25f)));
        canvas.Restore();
        Plate(canvas, plate, Paints.Fill(PaperLight), 2.6f);
        using var inner = Plaque(Box(w, h, 7, 2), 8);
        canvas.DrawPath(inner, Paints.Line(1.2f, PaperEdge));
    }

    static void Tip(SKCanvas canvas, float w, float h)
    {
        using var plate = Plaque(Box(w, h, 3, 2), 10);
        Plate(canvas, plate, Paints.Fill(LacquerDeep.Fade(.94f)), 3);
        using var inner = Plaque(Box(w, h, 7, 2), 9);
        canvas.DrawPath(inner, Paints.Line(1.5f, Gold));
    }

    static void Speech(SKCanvas canvas, float w, float h)
    {
        var outer = Box(w, h, 4, 4);
        Shadow(canvas, outer, 10);
        using (var sheet = Paths.Rounded(outer, 10)) Plate(canvas, sheet, Paints.Down(0, h, PaperLight, Paper), 4);
        outer.Inflate(-7, -7);
        canvas.DrawRoundRect(outer, 5, 5, Paints.Line(1.6f, Gold));
        for (var i = 0; i < 2; i++)
        {
            canvas.Save();
            if (i == 1) canvas.Scale(-1, -1, w / 2, h / 2 - 2);
            Cloud(canvas, 38, 26, .56f, PaperEdge, 3);
            canvas.Restore();
        }
    }

    static void NamePlate(SKCanvas canvas, float w, float h)
    {
        using var plate = Plaque(Box(w, h, 3, 3), 11);
        canvas.Save();
        canvas.Translate(0, 3);
        canvas.DrawPath(plate, Paints.Fill(Ink.Fade(.5f)));
        canvas.Restore();
        Plate(canvas, plate, Paints.Down(0, h, Cinnabar.Light(.1f), Cinnabar, LacquerRed), 3.4f);
        using var inner = Plaque(Box(w, h, 7.5f, 3), 10);
        canvas.DrawPath(inner, Paints.Line(1.6f, GoldLight));
        foreach (var x in new[] { 17, w - 17 }) canvas.DrawCircle(x, h / 2 - 1.5f, 3, Paints.Fill(GoldLight));
    }

    /// <summary>A silk banner for the name of a window; its middle stretches.</summary>
    static void TitleRibbon(SKCanvas canvas, float w, float h)
    {
        for (var side = 0; side < 2; side++)
        {
            canvas.Save();
            if (side == 1) canvas.Scale(-1, 1, w / 2, 0);
            using var tail = Paths.Svg("M8 26 L70 22 L70 70 L8 74 L26 50 Z");
            Plate(canvas, tail, Paints.Across(0, 70, Cinnabar, LacquerRed.Dark(.2f)), 3.6f);
            using var fold = Paths.Svg("M46 62 L70 70 L70 58 Z");
            Plate(canvas, fold, Paints.Fill(LacquerDeep), 3);
            canvas.Restore();
        }
        using var board = Plaque(new(44, 6, w - 44, 64), 12);
        canvas.Save();
        canvas.Translate(0, 4);
        canvas.DrawPath(board, Paints.Fill(Ink.Fade(.5f)));
        canvas.Restore();
        Plate(canvas, board, Paints.Down(6, 64, Cinnabar.Light(.14f), Cinnabar, LacquerRed), 4);
        using var inner = Plaque(new(50, 12, w - 50, 58), 11);
        canvas.DrawPath(inner, Paints.Line(2, GoldLight));
        Cloud(canvas, 78, 33, .46f, Gold, 3.6f);
        canvas.Save();
        canvas.Scale(-1, 1, w / 2, 0);
        Cloud(canvas, 78, 33, .46f, Gold, 3.6f);
        canvas.Restore();
    }

    static void SmallRibbon(SKCanvas canvas, float w, float h)
    {
        using var band = Paths.Svg($"M4 6 L{w - 4} 6 L{w - 18} {h / 2} L{w - 4} {h - 6} L4 {h - 6} L18 {h / 2} Z");
        Plate(canvas, band, Paints.Down(0, h, Teal.Light(.12f), Teal, Teal.Dark(.25f)), 3);
        canvas.DrawLine(24, 10.5f, w - 24, 10.5f, Paints.Line(1.4f, Gold));
        canvas.DrawLine(24, h - 10.5f, w - 24, h - 10.5f, Paints.Line(1.4f, Gold));
    }

    /// <summary>A stroke of ink that a short message is written on; it fades out at both ends.</summary>
    static void Notice(SKCanvas canvas, float w, float h)
    {
        canvas.DrawRect(0, 6, w, h - 12, Paints.Across(0, w, Ink.Fade(0), Ink.Fade(.86f), Ink.Fade(.86f), Ink.Fade(0)));
        foreach (var y in new[] { 8, h - 8 }) canvas.DrawRect(0, y - 1, w, 2, Paints.Across(0, w, Gold.Fade(0), Gold, Gold, Gold.Fade(0)));
    }

    static void Field(SKCanvas canvas, float w, float h)
    {
        using var well = Paths.Rounded(Box(w, h, 3), 8);
        Plate(canvas, well, Paints.Down(0, h, PaperDark, PaperLight, PaperLight), 2.6f);
    }

    static void Purse(SKCanvas canvas, float w, float h)
    {
        canvas.DrawRoundRect(Box(w, h, 1), 15, 15, Paints.Fill(LacquerDeep));
        canvas.DrawRoundRect(Box(w, h, 1), 15, 15, Paints.Line(1.3f, Gold.Fade(.6f)));
    }

    static void Divider(SKCanvas canvas)
    {
        canvas.DrawRect(0, 7, 320, 2, Paints.Across(0, 320, Gold.Fade(0), Gold, Gold, Gold.Fade(0)));
        using var knot = Paths.Svg("M160 1 L167 8 L160 15 L153 8 Z");
        Plate(canvas, knot, Paints.Fill(Cinnabar), 2);
    }

    /// <summary>Rice paper: soft clouds and a few long fibres. It repeats without a seam.</summary>
    static void PaperTile(SKCanvas canvas)
    {
        canvas.DrawColor(Paper);
        Texture.Grain(canvas, 256, 256, .35f, 7);
        Texture.Fibres(canvas, 256, 256, 60, PaperEdge.Fade(.3f), 11);
    }
}
