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
    public static void Hills(SKCanvas canvas, float width, float bottom, float y, float high, SKColor colour, int seed, float sharp = 0, float mist = .9f)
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

    /// <summary>A steep karst rock with brushed wrinkles and a few pines.</summary>
    public static void Crag(SKCanvas canvas, float x, float bottom, float wide, float high, SKColor colour, int seed)
    {
        var b = new Brush(canvas);
        float top = bottom - high;
        var outline =
            $"M{x - wide} {bottom} C{x - wide * .8f} {bottom - high * .4f} {x - wide * .66f} {bottom - high * .7f} {x - wide * .34f} {top + high * .06f} " +
            $"C{x - wide * .12f} {top - high * .05f} {x + wide * .14f} {top} {x + wide * .3f} {top + high * .14f} " +
            $"C{x + wide * .5f} {bottom - high * .6f} {x + wide * .9f} {bottom - high * .34f} {x + wide} {bottom} Z";
        using (var shape = Paths.Svg(outline))
        {
            canvas.DrawPath(shape, Paints.Down(top, bottom, colour, colour.Light(.2f).Fade(.85f), colour.Light(.5f).Fade(0)));
            canvas.Save();
            canvas.ClipPath(shape, antialias: true);
            var chance = new Random(seed);
            for (var i = 0; i < 9; i++)
            {
                float sx = x - wide * .7f + chance.NextSingle() * wide * 1.4f, sy = top + high * (.1f + chance.NextSingle() * .5f), length = high * (.12f + chance.NextSingle() * .2f);
                b.Stroke($"M{sx} {sy} C{sx - 5} {sy + length * .4f} {sx + 6} {sy + length * .7f} {sx - 3} {sy + length}", 4 + chance.NextSingle() * 4, colour.Dark(.4f).Fade(.55f));
            }
            canvas.Restore();
        }
        b.Stroke(
            $"M{x - wide * .9f} {bottom - high * .24f} " +
            $"C{x - wide * .74f} {bottom - high * .6f} {x - wide * .6f} {bottom - high * .8f} {x - wide * .34f} {top + high * .06f} " +
            $"C{x - wide * .12f} {top - high * .05f} {x + wide * .14f} {top} {x + wide * .3f} {top + high * .14f} " +
            $"C{x + wide * .46f} {bottom - high * .62f} {x + wide * .66f} {bottom - high * .44f} {x + wide * .84f} {bottom - high * .26f}", 4.4f, colour.Dark(.55f).Fade(.85f), .1f, .05f);
    }

    /// <summary>A bank of flat, curling clouds.</summary>
    public static void Clouds(SKCanvas canvas, float x, float y, float scale, SKColor colour, float opacity = .9f)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        using var cloud = Paths.Svg(
            "M-110 14 C-122 2 -104 -14 -88 -6 C-86 -30 -52 -34 -44 -14 C-36 -46 12 -46 18 -14 C30 -30 60 -22 58 -2 C78 -14 104 2 92 14 " +
            "C60 20 -80 20 -110 14 Z");
        canvas.DrawPath(cloud, Paints.Fill(colour.Fade(opacity)));
        var b = new Brush(canvas);
        b.Stroke(
            "M-96 6 C-82 -2 -70 4 -72 10 M-66 -6 C-62 -22 -44 -22 -42 -8 C-42 0 -54 0 -54 -6 M-24 -8 C-22 -32 8 -32 8 -10 C8 2 -10 0 -8 -10 M30 -4 " +
            "C36 -16 52 -10 48 0 M70 6 C76 0 86 2 88 8", 4, colour.Dark(.28f).Fade(opacity * .7f), .3f, .3f);
        canvas.Restore();
    }

    public static void Water(SKCanvas canvas, float width, float top, float bottom, SKColor colour, int seed)
    {
        canvas.DrawRect(0, top, width, bottom - top, Paints.Down(top, bottom, colour.Fade(.25f), colour));
        var chance = new Random(seed);
        var b = new Brush(canvas);
        for (var i = 0; i < 40; i++)
        {
            float share = i / 40f, y = top + (bottom - top) * share * share, x = chance.NextSingle() * width, reach = 16 + share * 70;
            b.Stroke($"M{x - reach} {y} C{x - reach * .3f} {y - 3} {x + reach * .3f} {y + 3} {x + reach} {y}", 1.4f + share * 3, White.Fade(.5f), .1f, .1f);
        }
    }

    /// <summary>Birds far away, drawn with two strokes each.</summary>
    public static void Birds(SKCanvas canvas, float x, float y, float scale)
    {
        var b = new Brush(canvas);
        foreach (var (dx, dy, size) in new[] { (0f, 0f, 1f), (34f, 14f, .8f), (62f, 4f, .7f), (-30f, 18f, .7f), (92f, 22f, .55f) })
            b.At(x + dx * scale, y + dy * scale, () => b.Stroke("M-14 -5 C-8 -9 -3 -6 0 0 M0 0 C3 -6 8 -9 14 -5", 3, Ink.Fade(.8f)), 0, size * scale);
    }
}
