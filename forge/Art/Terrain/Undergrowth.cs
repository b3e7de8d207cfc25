using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>What grows on the open ground of a land, seen from above: nothing of it stops a unit.</summary>
static class Undergrowth
{
    /// <summary>Strews over an area what grows in a land: high grass, then flowers in drifts, tufts and pebbles.</summary>
    public static void Dress(SKCanvas canvas, Land land, SKRect area, int seed)
    {
        var chance = new Random(seed);
        void Strew(int count, int width, int height, Action<SKCanvas> draw)
        {
            for (var i = 0; i < count; i++)
            {
                canvas.Save();
                float x = area.Left + chance.NextSingle() * area.Width, y = area.Top + chance.NextSingle() * area.Height;
                canvas.Translate(x - width / 2f, y - height / 2f);
                draw(canvas);
                canvas.Restore();
            }
        }

        Strew(5, 220, 140, c => Meadow(c, land));
        for (var drift = 0; drift < 4; drift++)
        {
            float x = chance.NextSingle() * area.Width, y = chance.NextSingle() * area.Height;
            canvas.Save();
            canvas.Translate(area.Left + x - 40, area.Top + y - 28);
            for (var i = 1; i <= 5; i++)
            {
                Blooms(canvas, land, i % 3 + 1);
                canvas.Translate(chance.Next(-60, 60), chance.Next(-40, 40));
            }
            canvas.Restore();
        }
        Strew(14, 64, 44, c => Tufts(c, land, chance.Next(1, 4)));
        Strew(5, 64, 40, c => Leftovers.Stones(c, (14, 20, 6), (25, 24, 4), (46, 15, 5)));
    }

    public static IEnumerable<Sprite> Of(Land land) =>
    [
        .. Enumerable.Range(1, 3).Select(i => Leftovers.Flat($"{land.Name}_bloom_{i}", 80, 56, c => Blooms(c, land, i))),
        .. Enumerable.Range(1, 3).Select(i => Leftovers.Flat($"{land.Name}_tuft_{i}", 64, 44, c => Tufts(c, land, i))),
        Leftovers.Flat($"{land.Name}_reed", 56, 64, c => Reeds(c, land)),
        Leftovers.Flat($"{land.Name}_meadow", 220, 140, c => Meadow(c, land)),
        Leftovers.Flat($"{land.Name}_bare", 200, 110, c => Bare(c, land)),
    ];

    static void Blooms(SKCanvas canvas, Land land, int seed)
    {
        var chance = new Random(seed * 5 + land.Name.Length);
        var b = new Brush(canvas);
        for (var i = 0; i < 4 + seed * 2; i++)
        {
            float x = 40 + (chance.NextSingle() + chance.NextSingle() - 1) * 34, y = 28 + (chance.NextSingle() + chance.NextSingle() - 1) * 20;
            b.Stroke($"M{x - 1} {y + 8} q-4 -3 -6 -7 M{x + 1} {y + 8} q3 -2 6 -6", 2, land.Tuft.Fade(.8f), .6f, .1f);
            for (var petal = 0; petal < 4; petal++)
                canvas.DrawCircle(
                    x + MathF.Cos(petal * 1.57f) * 2.6f, y + MathF.Sin(petal * 1.57f) * 2.3f, 2.2f, Paints.Fill(land.Blooms[i * seed % 3 / 2]));
            canvas.DrawCircle(x, y, 1.5f, Paints.Fill(GoldDark));
        }
    }

    static void Tufts(SKCanvas canvas, Land land, int seed)
    {
        var chance = new Random(seed * 7);
        var b = new Brush(canvas);
        for (var i = 0; i < 1 + seed; i++)
        {
            float x = 14 + chance.Next(36), y = 22 + chance.Next(16), high = 9 + chance.Next(6);
            b.Stroke(
                $"M{x - 4} {y} L{x - 9} {y - high * .7f} M{x - 1} {y} L{x - 2} {y - high} " +
                $"M{x + 2} {y} L{x + 4} {y - high * .9f} M{x + 5} {y} L{x + 10} {y - high * .6f}",
                3, land.Tuft.Fade(.85f), .7f, .05f);
        }
    }

    static void Meadow(SKCanvas canvas, Land land)
    {
        var chance = new Random(3);
        using var ground = Paths.Blot(110, 76, 104, .56f, chance);
        canvas.DrawPath(ground, Paints.Fill(land.Tuft.Fade(.16f)));
        var b = new Brush(canvas);
        for (var i = 0; i < 46; i++)
        {
            float turn = i * 2.4f, away = MathF.Sqrt(i / 46f), high = 9 + chance.Next(9);
            float x = 110 + MathF.Cos(turn) * away * 90, y = 82 + MathF.Sin(turn) * away * 46;
            b.Stroke($"M{x - 3} {y} L{x - 8} {y - high * .7f} M{x} {y} L{x + 1} {y - high} M{x + 3} {y} L{x + 9} {y - high * .7f}",
                3, land.Tuft.Fade(.55f + .3f * chance.NextSingle()), .7f, .05f);
        }
    }

    /// <summary>Earth that many feet have trodden.</summary>
    static void Bare(SKCanvas canvas, Land land)
    {
        var chance = new Random(8);
        using var ground = Paths.Blot(100, 55, 94, .5f, chance);
        canvas.DrawPath(ground, Paints.Line(9, land.Path.Fade(.35f)));
        canvas.DrawPath(ground, Paints.Fill(land.Path.Fade(.6f)));
        for (var i = 0; i < 16; i++)
            canvas.DrawOval(
                100 + chance.Next(-66, 66), 55 + chance.Next(-28, 28), 2 + chance.NextSingle() * 2.4f, 1.8f,
                Paints.Fill(land.Path.Dark(.35f).Fade(.6f)));
    }

    public static void Reeds(SKCanvas canvas, Land land)
    {
        var b = new Brush(canvas);
        var green = land.Tuft.Mix(Leaf, land.Name is "snow" or "ash" ? 0 : .35f);
        const string blades = "M22 58 C20 40 14 28 8 20 M26 58 C26 36 24 22 22 10 M30 58 C31 38 36 24 38 14 M34 58 C38 44 44 36 50 30";
        b.Stroke(blades, 4, green.Dark(.25f), .7f, .05f);
        foreach (var (x, y) in new[] { (22f, 10f), (38f, 14f) })
            b.Shape($"M{x - 2.6f} {y + 9} C{x - 3.6f} {y - 5} {x + 3.6f} {y - 5} {x + 2.6f} {y + 9} Z", Wood, 1.6f, 0);
    }
}
