using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Effects;

/// <summary>What the effects are built from. Everything is drawn about (0, 0) and fits a circle of about 50 units.</summary>
static class Strokes
{
    /// <summary>Rises to one at the middle of an effect and falls again.</summary>
    public static float Pulse(float t) => MathF.Sin(Math.Clamp(t, 0, 1) * MathF.PI);

    public static float Ease(float t) => 1 - (1 - t) * (1 - t);

    public static SKPoint On(float angle, float radius) => new(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius);

    /// <summary>An inked brush stroke with a light core.</summary>
    public static void Slash(Brush b, string way, float width, SKColor colour, float opacity = 1)
    {
        width /= b.Weight;
        b.Stroke(way, width + 5, Ink.Fade(opacity), .1f, .06f);
        b.Stroke(way, width, colour.Fade(opacity), .06f, .02f);
        b.Stroke(way, width * .45f, White.Fade(opacity), .04f, .01f);
    }

    /// <summary>A flame as it is carved on lanterns: a curl with a light heart.</summary>
    public static void Flame(Brush b, float x, float y, float size, float lean, SKColor outer, SKColor inner)
    {
        b.At(x, y, () =>
        {
            b.Shape(
                $"M0 8 C-18 8 -20 -10 -10 -20 C-10 -14 -7 -11 -4 -12 C-8 -24 {lean} -34 {6 + lean} -46 " +
                $"C{8 + lean} -32 18 -26 16 -10 C20 -13 20 -18 19 -21 " +
                $"C26 -8 18 8 0 8 Z", outer, 4.4f, 4);
            b.Shape(
                "M1 5 C-9 5 -10 -6 -3 -12 C-2 -8 1 -8 2 -10 " +
                $"C1 -16 {4 + lean * .4f} -20 {5 + lean * .4f} -24 C8 -16 13 -8 9 0 C8 4 5 5 1 5 Z", inner, 0, 0);
        }, scale: size / 40);
    }

    public static void Star(Brush b, float x, float y, float size, SKColor colour, float turn = 0, float line = 3)
    {
        if (size <= 1) return;
        void Draw() => b.Shape("M0 -20 C2 -6 6 -2 20 0 C6 2 2 6 0 20 C-2 6 -6 2 -20 0 C-6 -2 -2 -6 0 -20 Z", colour, line * 20 / size, 0);
        b.At(x, y, Draw, turn, size / 20);
    }

    /// <summary>The ragged star of a blow, with a light middle.</summary>
    public static void Burst(Brush b, float x, float y, float size, SKColor outer, SKColor inner, float turn = 0)
    {
        const int points = 11;
        SKPath Ragged(float reach) => Paths.Polygon([.. Enumerable.Range(0, points * 2).Select(i =>
        {
            var at = On(i * MathF.PI / points + turn, reach * (i % 2 == 0 ? .86f + .14f * MathF.Sin(i * 2.3f) : .52f));
            return new SKPoint(x + at.X, y + at.Y);
        })]);
        using var edge = Ragged(size);
        using var middle = Ragged(size * .66f);
        b.Shape(edge, outer, 4, 0);
        b.Shape(middle, inner, 0, 0);
    }

    /// <summary>A zigzag between two points; the same seed gives the same one.</summary>
    public static void Bolt(Brush b, SKPoint from, SKPoint to, float width, SKColor colour, int seed)
    {
        var chance = new Random(seed);
        var way = $"M{from.X} {from.Y}";
        const int bends = 5;
        for (var i = 1; i < bends; i++)
        {
            var share = i / (float)bends;
            float dx = to.X - from.X, dy = to.Y - from.Y, off = (chance.NextSingle() - .5f) * .5f;
            way += $" L{from.X + dx * share - dy * off * .5f} {from.Y + dy * share + dx * off * .5f}";
        }
        way += $" L{to.X} {to.Y}";
        b.Line(way, width + 5);
        b.Line(way, width, colour);
        b.Line(way, width * .4f, White);
    }

    /// <summary>A round cloud of smoke or dust.</summary>
    public static void Puff(Brush b, float x, float y, float size, SKColor colour, float opacity = 1) =>
        b.At(x, y, () =>
        {
            const string cloud = "M-18 6 C-28 0 -22 -14 -12 -12 C-10 -24 10 -24 12 -12 C24 -16 28 2 18 6 C14 14 -12 14 -18 6 Z";
            b.Shape(cloud, colour.Fade(opacity), 0, 0);
            b.Line(cloud, 3.4f, Ink.Fade(opacity));
            b.Stroke("M-8 -4 C-4 -12 6 -10 6 -2", 3, colour.Dark(.3f).Fade(opacity));
        }, scale: size / 20);

    public static void Ring(Brush b, float radius, float width, SKColor colour, float flat = 1)
    {
        b.Canvas.DrawOval(0, 0, radius, radius * flat, Paints.Line(width + 4 * b.Weight, Ink.WithAlpha(colour.Alpha)));
        b.Canvas.DrawOval(0, 0, radius, radius * flat, Paints.Line(width, colour));
    }

    public static void Petal(Brush b, float x, float y, float size, float turn, SKColor colour) =>
        b.At(x, y, () => b.Shape("M0 -10 C8 -5 8 5 0 10 C-8 5 -8 -5 0 -10 Z", colour, 2.6f, 2), turn, size / 10);
}
