using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Interface.Shapes;

namespace Halvex.Forge.Art.Interface;

/// <summary>Small signs that are laid over other things.</summary>
static class Marks
{
    /// <summary>One star of a rating; a row of them is this picture repeated.</summary>
    public static readonly Sprite Star = new("jinengdengji", 20, 20, DrawStar) { Density = 4 };

    public static IEnumerable<Sprite> All(Lettering letters)
    {
        yield return new("dot_red", 24, 24, RedDot);
        yield return new("tick", 44, 40, c => Tick(c));
        yield return new("page_on", 18, 18, c => Page(c, Cinnabar));
        yield return new("page_off", 18, 18, c => Page(c, PaperEdge));
        yield return new("shadow", 80, 26, c => c.DrawOval(40, 13, 36, 10, Paints.Soft(Ink.Fade(.5f), 2)));
        yield return new("target", 96, 96, Target);
        yield return new("range", 480, 480, Range) { Density = 1 };
        yield return new("light_sweep", 60, 200, c =>
            c.DrawRect(0, 0, 60, 200, Paints.Across(0, 60, White.Fade(0), White.Fade(.75f), White.Fade(0))));
        yield return new("glow", 160, 160, c =>
            c.DrawRect(0, 0, 160, 160, Paints.Round(80, 80, 78, GoldLight, GoldLight.Fade(.45f), GoldLight.Fade(0))));
        yield return new("rays", 320, 320, Rays);
        for (var group = 1; group <= 4; group++)
        {
            var g = group;
            yield return new($"seal_{g}", 44, 44, c => Seal(c, letters, " 蜀魏吴群"[g].ToString(), Faction[g])) { Density = 4 };
        }
        foreach (var (name, text) in new[] { ("new", "新"), ("hot", "热"), ("got", "已领"), ("worn", "已穿"), ("sold", "售罄"), ("full", "满级") })
            yield return new($"stamp_{name}", text.Length > 1 ? 84 : 44, 44, c => Stamp(c, letters, text));
        yield return new("stamp", 320, 130, BlankStamp) { Density = 1.5f };
    }

    static void DrawStar(SKCanvas canvas)
    {
        using var star = Paths.Svg("M10 .9 L12.6 6.5 L18.7 7.2 L14.2 11.4 L15.4 17.5 L10 14.5 L4.6 17.5 L5.8 11.4 L1.3 7.2 L7.4 6.5 Z");
        canvas.DrawPath(star, Paints.Line(2.6f, Ink));
        canvas.DrawPath(star, Paints.Down(1, 18, GoldLight, Gold, Ochre));
        using var light = Paths.Svg("M10 3 L11.6 7.6 L10 10.4 L8.4 7.6 Z M10 10.4 L5 8.2 L8 7.6 Z");
        canvas.DrawPath(light, Paints.Fill(White.Fade(.7f)));
    }

    static void RedDot(SKCanvas canvas)
    {
        using var dot = Paths.Circle(12, 12, 8.4f);
        Plate(canvas, dot, Paints.Round(9, 9, 13, Flame, Cinnabar), 4.6f);
        canvas.DrawCircle(12, 12, 8.4f, Paints.Line(2.2f, White));
        canvas.DrawCircle(9.4f, 9, 2, Paints.Fill(White));
    }

    static void Tick(SKCanvas canvas)
    {
        using var tick = Paths.Svg("M5 20 L16 33 C22 18 30 9 41 4");
        using var stroke = Paths.Tapered(tick, 12, .5f, .2f);
        canvas.DrawPath(stroke, Paints.Line(4, Ink));
        canvas.DrawPath(stroke, Paints.Fill(Jade.Light(.2f)));
    }

    static void Page(SKCanvas canvas, SKColor colour)
    {
        using var stone = Paths.Svg("M9 2 L16 9 L9 16 L2 9 Z");
        Plate(canvas, stone, Paints.Fill(colour), 2.2f);
    }

    static void Target(SKCanvas canvas)
    {
        for (var i = 0; i < 4; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 90, 48, 48);
            using var corner = Paths.Svg("M10 30 L10 18 C10 12 12 10 18 10 L30 10");
            canvas.DrawPath(corner, Paints.Line(9, Ink));
            canvas.DrawPath(corner, Paints.Line(5, GoldLight));
            canvas.Restore();
        }
    }

    /// <summary>The circle that shows how far the swords reach.</summary>
    static void Range(SKCanvas canvas)
    {
        canvas.DrawCircle(240, 240, 236, Paints.Round(240, 240, 236, White.Fade(0), White.Fade(.03f), White.Fade(.16f)));
        var pen = Paints.Line(3.4f, White.Fade(.75f));
        pen.PathEffect = SKPathEffect.CreateDash([22, 14], 0);
        canvas.DrawCircle(240, 240, 234, pen);
    }

    static void Rays(SKCanvas canvas)
    {
        canvas.DrawCircle(160, 160, 150, Paints.Round(160, 160, 150, Amber.Fade(.7f), Flame.Fade(.25f), Flame.Fade(0)));
        for (var i = 0; i < 12; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 30, 160, 160);
            var (shape, length) = i % 2 == 0 ? ("M160 160 L138 0 L182 0 Z", 158) : ("M160 160 L150 18 L170 18 Z", 141);
            using var ray = Paths.Svg(shape);
            canvas.DrawPath(ray, Paints.Round(160, 160, length, White, Amber.Fade(.8f), Flame.Mix(Amber, .5f).Fade(.35f), Flame.Fade(0)));
            canvas.Restore();
        }
    }

    /// <summary>A carved seal, slightly worn, as it is printed on documents.</summary>
    static void Seal(SKCanvas canvas, Lettering letters, string text, SKColor colour)
    {
        using var stone = Paths.Rounded(new(3, 3, 41, 41), 7);
        canvas.DrawPath(stone, Paints.Fill(colour));
        canvas.DrawPath(stone, Paints.Line(2.6f, Ink));
        canvas.DrawRoundRect(new(7, 7, 37, 37), 4, 4, Paints.Line(1.6f, PaperLight));
        letters.Write(canvas, text, 22, 31.5f, 27, PaperLight, SKTextAlign.Center, true);
    }

    // The ink has not taken everywhere.
    static void BlankStamp(SKCanvas canvas)
    {
        using var print = Paths.Rounded(new(8, 8, 312, 122), 16);
        using var line = Paths.Rounded(new(19, 19, 301, 111), 8);
        canvas.SaveLayer();
        canvas.DrawPath(print, Paints.Fill(Cinnabar));
        canvas.DrawPath(line, Paints.Line(3.5f, PaperLight));
        var chance = new Random(3);
        using var bare = new SKPaint { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
        for (var i = 0; i < 90; i++)
        {
            var side = chance.Next(4);
            var (along, inward) = (chance.NextSingle(), 7 + 9 * chance.NextSingle() * chance.NextSingle());
            var (x, y) = side < 2 ? (8 + 304 * along, side == 0 ? inward : 130 - inward) : (side == 2 ? inward : 320 - inward, 8 + 114 * along);
            canvas.DrawCircle(x, y, 1 + 2.4f * chance.NextSingle(), bare);
        }
        canvas.Restore();
    }

    static void Stamp(SKCanvas canvas, Lettering letters, string text)
    {
        var w = text.Length > 1 ? 84 : 44;
        canvas.RotateDegrees(-6, w / 2f, 22);
        using var frame = Paths.Rounded(new(4, 6, w - 4, 38), 6);
        canvas.DrawPath(frame, Paints.Fill(text.Length > 1 ? PaperLight.Fade(.82f) : Cinnabar));
        canvas.DrawPath(frame, Paints.Line(3, Cinnabar));
        letters.Write(canvas, text, w / 2f, 31, 25, text.Length > 1 ? Cinnabar : White, SKTextAlign.Center, true);
    }
}
