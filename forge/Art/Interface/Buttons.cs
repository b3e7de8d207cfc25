using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Interface.Shapes;

namespace Halvex.Forge.Art.Interface;

/// <summary>Everything that is pressed. Endings of the names: none at rest, "_down" pressed, "_off" not available.</summary>
static class Buttons
{
    static readonly (string Name, SKColor Colour)[] Colours =
        [("red", Cinnabar), ("teal", Teal.Light(.08f)), ("blue", River), ("gold", Gold.Mix(Ochre, .35f))];

    public static IEnumerable<Sprite> All()
    {
        foreach (var (name, colour) in Colours)
        {
            yield return Button($"button_{name}", colour, 0);
            yield return Button($"button_{name}_down", colour.Dark(.16f), 4);
            yield return Button($"button_{name}_off", colour.Mix(Iron.Mix(PaperEdge, .5f), .82f), 0);
            yield return Square($"square_{name}", c => Face(c, 76, 76, 12, colour, 0));
            yield return Square($"square_{name}_down", c => Face(c, 76, 76, 12, colour.Dark(.16f), 3));
            yield return Square($"niche_{name}", c => Niche(c, colour, 0));
            yield return Square($"niche_{name}_down", c => Niche(c, colour.Dark(.16f), 3));
        }
        yield return Stretch("tab_on", 90, 52, 22, 18, c => Tab(c, true));
        yield return Stretch("tab_off", 90, 52, 22, 18, c => Tab(c, false));
        yield return new("close", 52, 52, c => Close(c, 0));
        yield return new("close_down", 52, 52, c => Close(c, 3));
        foreach (var (name, turn) in new[] { ("right", 0), ("down", 90), ("left", 180), ("up", 270) })
            yield return new($"arrow_{name}", 48, 48, c => Arrow(c, turn));
        yield return new("back", 60, 52, Back);
        yield return new("check_off", 36, 36, c => Check(c, false));
        yield return new("check_on", 36, 36, c => Check(c, true));
        yield return new("switch_off", 72, 36, c => Switch(c, false));
        yield return new("switch_on", 72, 36, c => Switch(c, true));
        yield return new("plus", 32, 32, c => Sign(c, "M16 9 L16 23 M9 16 L23 16"));
        yield return new("minus", 32, 32, c => Sign(c, "M9 16 L23 16"));
    }

    static Sprite Stretch(string name, int width, int height, int side, int top, Action<SKCanvas> draw) =>
        new(name, width, height, draw) { Border = [side, top, side, top] };

    /// <summary>A carved plate with a thick lower edge; pressed, it sinks onto that edge.</summary>
    static Sprite Button(string name, SKColor colour, float sunk) =>
        Stretch(name, 110, 64, 30, 26, c => Face(c, 110, 64, 13, colour, sunk));

    static Sprite Square(string name, Action<SKCanvas> draw) => Stretch(name, 76, 76, 24, 24, draw);

    /// <summary>A square with a pale middle, on which a sign of any colour stands out.</summary>
    static void Niche(SKCanvas canvas, SKColor colour, float sunk)
    {
        Face(canvas, 76, 76, 12, colour, sunk);
        using var middle = Plaque(new(11, 11 + sunk, 65, 60 + sunk), 9.5f);
        canvas.DrawPath(middle, Paints.Round(38, 34 + sunk, 36, PaperLight, colour.Mix(PaperLight, .75f), colour.Light(.15f)));
    }

    static void Face(SKCanvas canvas, float w, float h, float notch, SKColor colour, float sunk)
    {
        const float lip = 5;
        using var foot = Plaque(new(4, 4 + lip, w - 4, h - 4), notch);
        canvas.Save();
        canvas.Translate(0, 2.5f);
        canvas.DrawPath(foot, Paints.Soft(Ink.Fade(.5f), 1.6f));
        canvas.Restore();
        Plate(canvas, foot, Paints.Fill(colour.Dark(.5f)), 3.6f);

        var box = new SKRect(4, 4 + sunk, w - 4, h - 4 - lip + sunk);
        using var face = Plaque(box, notch);
        canvas.DrawPath(face, Paints.Down(box.Top, box.Bottom, colour.Light(.2f), colour, colour.Dark(.1f)));
        canvas.Save();
        canvas.ClipPath(face, antialias: true);
        canvas.DrawRect(box.Left, box.Top, box.Width, box.Height * .42f, Paints.Fill(White.Fade(.13f)));
        canvas.Restore();
        canvas.DrawPath(face, Paints.Line(3.6f, Ink));
        box.Inflate(-5, -5);
        using var line = Plaque(box, notch - 1.5f);
        canvas.DrawPath(line, Paints.Line(1.7f, GoldLight.Fade(.85f)));
    }

    static void Tab(SKCanvas canvas, bool on)
    {
        const float w = 90, h = 52;
        using var shape = Paths.Svg($"M4 {h} L4 16 C10 16 14 12 14 5 L{w - 14} 5 C{w - 14} 12 {w - 10} 16 {w - 4} 16 L{w - 4} {h} Z");
        Plate(canvas, shape,
            on ? Paints.Down(5, h, Cinnabar.Light(.12f), Cinnabar) : Paints.Down(5, h, PaperDark, PaperDark.Dark(.12f)), 3.2f);
        using var line = Paths.Svg($"M9 {h} L9 20 C14 19 18 15 19 10 L{w - 19} 10 C{w - 18} 15 {w - 14} 19 {w - 9} 20 L{w - 9} {h}");
        canvas.DrawPath(line, Paints.Line(1.5f, on ? GoldLight : PaperEdge));
    }

    static void Close(SKCanvas canvas, float sunk)
    {
        canvas.DrawCircle(26, 29, 21, Paints.Fill(LacquerRed.Dark(.4f)));
        canvas.DrawCircle(26, 29, 21, Paints.Line(3.4f, Ink));
        canvas.Translate(0, sunk);
        canvas.DrawCircle(26, 25, 21, Paints.Round(20, 16, 30, Flame, Cinnabar, LacquerRed));
        canvas.DrawCircle(26, 25, 21, Paints.Line(3.4f, Ink));
        canvas.DrawCircle(26, 25, 16.5f, Paints.Line(1.6f, GoldLight));
        using var cross = Paths.Svg("M19 18 L33 32 M33 18 L19 32");
        canvas.DrawPath(cross, Paints.Line(7.4f, Ink));
        canvas.DrawPath(cross, Paints.Line(4.2f, White));
    }

    static void Arrow(SKCanvas canvas, float turn)
    {
        canvas.RotateDegrees(turn, 24, 24);
        using var head = Paths.Svg("M12 8 C22 12 34 18 42 24 C34 30 22 36 12 40 C16 30 16 18 12 8 Z");
        canvas.DrawPath(head, Paints.Line(7, Ink));
        canvas.DrawPath(head, Paints.Fill(Gold));
        canvas.Save();
        canvas.ClipPath(head, antialias: true);
        canvas.DrawRect(0, 0, 48, 22, Paints.Fill(GoldLight.Fade(.8f)));
        canvas.Restore();
    }

    static void Back(SKCanvas canvas)
    {
        canvas.Translate(4, 0);
        using var board = Plaque(new(2, 4, 52, 46), 10);
        Plate(canvas, board, Paints.Down(4, 46, Lacquer.Light(.16f), Lacquer), 3.4f);
        using var inner = Plaque(new(6.5f, 8.5f, 47.5f, 41.5f), 9);
        canvas.DrawPath(inner, Paints.Line(1.5f, Gold));
        using var sign = Paths.Svg("M20 19 L34 19 C42 19 42 33 34 33 L20 33 M26 12 L18 19 L26 26");
        canvas.DrawPath(sign, Paints.Line(4.4f, PaperLight));
    }

    static void Check(SKCanvas canvas, bool on)
    {
        using var box = Paths.Rounded(new(4, 6, 31, 33), 6);
        Plate(canvas, box, Paints.Down(6, 33, PaperDark, PaperLight), 3);
        if (!on) return;
        using var tick = Paths.Svg("M9 18 L17 27 C21 16 26 9 34 3");
        using var stroke = Paths.Tapered(tick, 9, .5f, .3f);
        canvas.DrawPath(stroke, Paints.Line(3, Ink));
        canvas.DrawPath(stroke, Paints.Fill(Cinnabar));
    }

    static void Switch(SKCanvas canvas, bool on)
    {
        using var track = Paths.Rounded(new(3, 6, 69, 31), 12.5f);
        Plate(canvas, track, Paints.Down(6, 31, on ? Jade.Dark(.2f) : InkSoft, on ? Jade : InkSoft.Light(.15f)), 3);
        var x = on ? 55 : 17;
        canvas.DrawCircle(x, 18.5f, 14, Paints.Round(x - 4, 13, 20, GoldLight, Gold, GoldDark));
        canvas.DrawCircle(x, 18.5f, 14, Paints.Line(3, Ink));
    }

    static void Sign(SKCanvas canvas, string strokes)
    {
        canvas.DrawCircle(16, 16, 13, Paints.Round(12, 11, 18, GoldLight, Gold, GoldDark));
        canvas.DrawCircle(16, 16, 13, Paints.Line(2.8f, Ink));
        using var sign = Paths.Svg(strokes);
        canvas.DrawPath(sign, Paints.Line(4.2f, LacquerDeep));
    }
}
