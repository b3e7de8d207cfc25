using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>Sky, sun, hills, water and clouds for painted views, in the manner of ink on silk.</summary>
static class Landscape
{
    public static void Sky(SKCanvas canvas, float width, float height, params SKColor[] colours)
    {
        canvas.DrawRect(0, 0, width, height, Paints.Down(0, height, colours));
        Texture.Grain(canvas, (int)width, (int)height, .34f, 5, .008f);
    }

    public static void Sun(SKCanvas canvas, float x, float y, float radius, SKColor colour)
    {
        canvas.DrawCircle(x, y, radius * 1.25f, Paints.Soft(colour.Fade(.3f), radius * .16f));
        canvas.DrawCircle(x, y, radius, Paints.Fill(colour));
    }

    /// <summary>A ridge of hills that dissolves into mist below. Sharp makes peaks of the waves.</summary>
    public static void Hills(SKCanvas canvas, float width, float bottom, float y,
        float high, SKColor colour, int seed, float sharp = 0, float mist = .9f)
    {
        var chance = new Random(seed);
        float a = chance.NextSingle() * 6, b = chance.NextSingle() * 6, c = chance.NextSingle() * 6;
        float Ridge(float x)
        {
            var wave = MathF.Sin(x * .0084f + a) * .55f + MathF.Sin(x * .021f + b) * .3f + MathF.Sin(x * .05f + c) * .15f;
            var peak = 1 - MathF.Abs(MathF.Sin(x * .0125f + b)) * 1.6f;
            return y - high * (wave * (1 - sharp) + peak * sharp);
        }
        using var ridge = Paths.Build(p =>
        {
            p.MoveTo(-10, bottom);
            for (float x = -10; x <= width + 10; x += 6) p.LineTo(x, Ridge(x));
            p.LineTo(width + 10, bottom);
            p.Close();
        });
        canvas.DrawPath(ridge, Paints.Down(y - high, y + (bottom - y) * mist, colour, colour.Fade(.75f), colour.Fade(0)));
        using var crest = Paths.Build(p =>
        {
            p.MoveTo(-10, Ridge(-10));
            for (float x = -10; x <= width + 10; x += 6) p.LineTo(x, Ridge(x));
        });
        canvas.DrawPath(crest, Paints.Line(2.2f, colour.Dark(.35f).Fade(.5f)));
    }

    /// <summary>Steep karst rocks, each with a shoulder behind it and one before it, whose feet are lost in mist.</summary>
    public static void Peaks(SKCanvas canvas, float bottom, SKColor colour, int seed, params (float X, float Wide, float High)[] peaks)
    {
        var chance = new Random(seed);
        foreach (var (x, wide, high) in peaks)
        {
            var inward = x < 320 ? wide : -wide;
            Rock(canvas, SKRect.Create(x + inward * .45f - wide * .7f, bottom - high * .74f, wide * 1.4f, high * .74f),
                colour.Light(.16f), chance);
            Rock(canvas, SKRect.Create(x - wide, bottom - high, wide * 2, high), colour, chance);
            Rock(canvas, SKRect.Create(x - inward * .1f - wide * .7f, bottom - high * .52f, wide * 1.4f, high * .52f),
                colour.Dark(.1f), chance);
        }
    }

    static void Rock(SKCanvas canvas, SKRect box, SKColor colour, Random chance)
    {
        // The flank as half widths, from the top down; ledges and steep stretches take turns.
        (float Out, float Down)[] flank =
            [(.2f, 0), (.3f, .1f), (.31f, .2f), (.46f, .25f), (.46f, .45f), (.66f, .52f), (.68f, .74f), (1, .95f), (1, 1)];
        SKPoint[] Side(int sign) => [.. flank.Select(at => new SKPoint(
            box.MidX + sign * box.Width / 2 * at.Out * (.85f + .3f * chance.NextSingle()),
            box.Top + box.Height * at.Down * (.88f + .12f * chance.NextSingle())))];
        using var rock = Paths.Smooth([.. Side(-1).Reverse(), .. Side(1)]);
        SKPaint Misty(SKColor tone) =>
            Paints.Down(box.Top, box.Bottom - box.Height * .1f, tone, tone, tone.Light(.3f).Fade(.9f), tone.Light(.6f).Fade(0));

        canvas.DrawPath(rock, Misty(colour));
        canvas.Save();
        canvas.ClipPath(rock, antialias: true);
        var b = new Brush(canvas);
        for (var i = 0; i < 9; i++)
        {
            float down = .05f + chance.NextSingle() * .5f;
            float side = (chance.NextSingle() - .3f) * (.2f + down * .6f), length = box.Height * .2f;
            var wrinkle = $"M{box.MidX + side * box.Width} {box.Top + down * box.Height} " +
                $"q{side * 20 + 4} {length * .3f} {side * 12} {length * .6f} t{side * 30} {length * .4f}";
            b.Stroke(wrinkle, 3 + chance.NextSingle() * 4, colour.Dark(.45f).Fade(.6f - down * .7f));
        }
        canvas.Restore();
        var ink = Paints.Line(2.8f, Ink);
        ink.Shader = Paints.Down(box.Top, box.Bottom - box.Height * .25f, colour.Dark(.6f), colour.Dark(.5f), colour.Fade(0)).Shader;
        canvas.DrawPath(rock, ink);
    }

    /// <summary>A bank of curling clouds with a long tail.</summary>
    public static void Clouds(SKCanvas canvas, float x, float y, float scale, SKColor colour)
    {
        const string bank =
            "M-116 12 C-100 10 -96 -8 -78 -6 C-80 -30 -48 -34 -42 -16 C-36 -46 12 -46 16 -16 C30 -30 58 -22 54 -2 " +
            "C70 -10 80 4 108 6 C92 18 60 12 44 16 C30 26 6 22 -2 16 C-16 26 -44 24 -52 16 C-70 22 -96 20 -116 12 Z";
        var b = new Brush(canvas);
        var line = colour.Mix(Earth, .5f);
        b.At(x, y, () =>
        {
            using var cloud = Paths.Svg(bank);
            b.Shape(cloud, colour, 0, 0);
            b.Shade(cloud, colour.Mix(Rose, .3f), 6);
            b.Outline(cloud, 1.8f, line);
            b.Stroke(
                "M-42 -16 C-38 0 -58 6 -62 -6 C-63 -13 -54 -15 -53 -9 M16 -16 C18 8 -18 12 -20 -10 C-20 -24 0 -24 -2 -12",
                3.2f, line, .6f, .3f);
            b.Stroke("M54 -2 C50 8 34 6 35 -4", 3.2f, line, .6f, .3f);
        }, scale: scale);
    }

    public static void Water(SKCanvas canvas, float width, float top, float bottom, SKColor colour, int seed)
    {
        canvas.DrawRect(0, top, width, bottom - top, Paints.Down(top, bottom, colour.Light(.7f).Fade(.5f), colour.Light(.25f), colour));
        var chance = new Random(seed);
        var b = new Brush(canvas);
        for (var i = 0; i < 40; i++)
        {
            float share = i / 40f, y = top + (bottom - top) * share * share, x = chance.NextSingle() * width, reach = 16 + share * 70;
            b.Stroke(
                $"M{x - reach} {y} C{x - reach * .3f} {y - 3} {x + reach * .3f} {y + 3} {x + reach} {y}",
                1.4f + share * 3, White.Fade(.5f), .1f, .1f);
        }
    }

    public static void Tuft(SKCanvas canvas, float x, float y, float scale, SKColor ground)
    {
        var b = new Brush(canvas);
        b.At(x, y, () => b.Stroke("M-4 0 L-9 -10 M0 0 L1 -14 M4 0 L10 -9", 3, ground.Dark(.38f).Fade(.8f), .7f, .05f), scale: scale);
    }

    /// <summary>Birds far away, drawn with two strokes each.</summary>
    public static void Birds(SKCanvas canvas, float x, float y, float scale)
    {
        var b = new Brush(canvas);
        void Bird() => b.Stroke("M-14 -5 C-8 -9 -3 -6 0 0 M0 0 C3 -6 8 -9 14 -5", 3, Ink.Fade(.8f));
        foreach (var (dx, dy, size) in new[] { (0f, 0f, 1f), (34f, 14f, .8f), (62f, 4f, .7f), (-30f, 18f, .7f), (92f, 22f, .55f) })
            b.At(x + dx * scale, y + dy * scale, Bird, 0, size * scale);
    }
}
