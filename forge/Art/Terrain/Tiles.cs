using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>
/// The squares from which maps are drawn, as the editor shows them; a battle shows <see cref="BattleGround"/>. A name that
/// contains "road" can be walked on. Roads and rivers come in sixteen pictures, numbered by the sides on which they go on:
/// 1 up, 2 right, 4 down, 8 left, added together.
/// </summary>
static class Tiles
{
    public const int Size = 40;

    /// <summary>In the order of their numbers: each land has the same 48 squares after another.</summary>
    public static IEnumerable<Sprite> All()
    {
        foreach (var land in Land.All)
        {
            yield return Tile(land, "road_1", _ => { }, 0);
            yield return Tile(land, "road_2", _ => { }, 1);
            yield return Tile(land, "road_3", c => Blossoms(c, land), 2);
            yield return Tile(land, "road_4", c => Pebbles(c, land), 3);
            for (var i = 0; i < 16; i++)
            {
                var sides = i;
                yield return Tile(land, $"track_road_{i}", c => Way(c, sides, 24, land.Path, land.Path.Dark(.32f)));
            }
            for (var i = 0; i < 16; i++)
            {
                var sides = i;
                yield return Tile(land, $"water_{i}", c => River(c, sides, land));
            }
            yield return Tile(land, "bridge_road_across", c => Bridge(c, land, false));
            yield return Tile(land, "bridge_road_down", c => Bridge(c, land, true));
            for (var i = 0; i < 4; i++)
            {
                var tree = land.Trees[i];
                yield return Tile(land, $"tree_{i + 1}", c => Stand(c, b => Plants.All[tree](b), .31f), i);
            }
            yield return Tile(land, "rock", c => Stand(c, b => Plants.All["rock"](b), .54f), 1);
            yield return Tile(land, "boulder", c => Stand(c, b => Plants.All["boulder"](b), .42f), 2);
            yield return Tile(land, "tent", c => Stand(c, b => Buildings.All["tent"](b, Slate), .42f), 3);
            yield return Tile(land, "house", c => Stand(c, b => Buildings.All["house"](b, Slate), .42f), 1);
            yield return Tile(land, "fence", Fence, 2);
            yield return Tile(land, "wall", Rampart, 3);
        }
    }

    static Sprite Tile(Land land, string name, Action<SKCanvas> draw, int seed = 0) => new($"{land.Name}_{name}", Size, Size, c =>
    {
        Ground(c, land, seed);
        draw(c);
        c.DrawRect(.5f, .5f, Size - 1, Size - 1, new SKPaint { Color = Ink.Fade(.1f), Style = SKPaintStyle.Stroke, StrokeWidth = 1 });
    })
    { Tiles = true };

    static void Ground(SKCanvas canvas, Land land, int seed)
    {
        var chance = new Random(seed * 13 + land.Name.Length);
        canvas.DrawColor(land.Ground);
        using (var patch = Paths.Blot(12 + seed * 5, 14 + seed * 4, 12, .6f, chance))
            canvas.DrawPath(patch, Paints.Fill(land.Ground.Light(.14f)));
        var b = new Brush(canvas);
        for (var i = 0; i < 2 + seed % 3; i++)
        {
            float x = 6 + chance.Next(28), y = 10 + chance.Next(26);
            b.Stroke($"M{x - 2} {y} L{x - 4} {y - 4} M{x} {y} L{x} {y - 6} M{x + 2} {y} L{x + 4} {y - 4}", 1.5f, land.Tuft, .8f, .1f);
        }
    }

    // What lies about on open ground is flat and small, so that nobody takes it for an obstacle.
    static void Blossoms(SKCanvas canvas, Land land)
    {
        foreach (var (x, y) in new[] { (27f, 11f), (32f, 15f), (9f, 30f) })
        {
            foreach (var (dx, dy) in new[] { (-1.7f, 0f), (1.7f, 0f), (0f, -1.5f), (0f, 1.5f) })
                canvas.DrawCircle(x + dx, y + dy, 1.5f, Paints.Fill(land.Blooms[0]));
            canvas.DrawCircle(x, y, 1.1f, Paints.Fill(Gold));
        }
    }

    static void Pebbles(SKCanvas canvas, Land land)
    {
        foreach (var (x, y, size) in new[] { (9f, 12f, 2.6f), (13f, 14f, 1.7f), (31f, 30f, 2.1f) })
        {
            canvas.DrawOval(x, y + .8f, size, size * .7f, Paints.Fill(land.Ground.Dark(.34f)));
            canvas.DrawOval(x, y, size, size * .7f, Paints.Fill(land.Ground.Mix(Slate, .25f).Light(.2f)));
        }
    }

    static void Stand(SKCanvas canvas, Action<Brush> thing, float scale)
    {
        var b = new Brush(canvas) { Weight = 1.15f };
        b.At(20, 36, () => thing(b), scale: scale);
    }

    /// <summary>A band through the middle of the square to each side on which it goes on.</summary>
    static SKPath Band(int sides, float wide)
    {
        float near = (Size - wide) / 2, far = near + wide;
        var band = Paths.Build(p =>
        {
            p.AddRoundRect(new SKRect(near, near, far, far), wide * .42f, wide * .42f);
            if ((sides & 1) != 0) p.AddRect(new SKRect(near, -4, far, Size / 2f));
            if ((sides & 2) != 0) p.AddRect(new SKRect(Size / 2f, near, Size + 4, far));
            if ((sides & 4) != 0) p.AddRect(new SKRect(near, Size / 2f, far, Size + 4));
            if ((sides & 8) != 0) p.AddRect(new SKRect(-4, near, Size / 2f, far));
        });
        return band.Simplify() ?? band;
    }

    static void Way(SKCanvas canvas, int sides, float wide, SKColor colour, SKColor edge)
    {
        using var way = Band(sides, wide);
        canvas.DrawPath(way, Paints.Line(3.4f, edge.Fade(.7f)));
        canvas.DrawPath(way, Paints.Fill(colour));
        canvas.DrawOval(17, 17, 2.4f, 1.5f, Paints.Fill(edge.Fade(.4f)));
        canvas.DrawOval(24, 23, 1.8f, 1.2f, Paints.Fill(edge.Fade(.4f)));
    }

    static void River(SKCanvas canvas, int sides, Land land)
    {
        using var water = Band(sides, 34);
        canvas.DrawPath(water, Paints.Line(5.4f, Ink.Fade(.85f)));
        canvas.DrawPath(water, Paints.Line(3, land.Path));
        canvas.DrawPath(water, Paints.Fill(land.Water));
        new Brush(canvas).Stroke("M8 15 C12 12 15 17 19 14 M20 27 C24 24 27 29 32 26", 2.2f, White.Fade(.85f));
    }

    static void Bridge(SKCanvas canvas, Land land, bool down)
    {
        canvas.Save();
        if (down) canvas.RotateDegrees(90, 20, 20);
        River(canvas, 5, land);
        for (var x = 0; x < Size; x += 5) canvas.DrawRect(x + .6f, 8, 4, 24, Paints.Fill(x % 10 == 0 ? WoodLight : WoodLight.Light(.12f)));
        foreach (var y in new[] { 8f, 32f })
        {
            canvas.DrawLine(0, y, Size, y, Paints.Line(5, Ink));
            canvas.DrawLine(0, y, Size, y, Paints.Line(2.4f, Cinnabar));
        }
        canvas.Restore();
    }

    static void Fence(SKCanvas canvas)
    {
        var b = new Brush(canvas) { Weight = .62f };
        for (var x = 4; x < Size; x += 8) b.Shape($"M{x - 2.6f} 32 L{x - 2.6f} 13 L{x} 8 L{x + 2.6f} 13 L{x + 2.6f} 32 Z", WoodLight, 4, 2);
        b.Line("M-2 18 L42 18 M-2 27 L42 27", 4);
        b.Line("M-2 18 L42 18 M-2 27 L42 27", 1.6f, Wood);
    }

    static void Rampart(SKCanvas canvas)
    {
        var b = new Brush(canvas) { Weight = .6f };
        var stone = Iron.Mix(PaperEdge, .4f);
        b.Shape("M-3 36 L-3 12 L43 12 L43 36 Z", stone.Dark(.12f), 4, 3);
        b.Shape("M-3 14 L-3 5 L43 5 L43 14 Z", stone.Light(.25f), 4, 0);
        for (var x = 2; x < Size; x += 13) b.Shape($"M{x} 7 L{x} 1 L{x + 7} 1 L{x + 7} 7 Z", stone.Light(.15f), 3.4f, 1);
        b.Line("M4 20 L14 20 M22 20 L34 20 M-2 28 L8 28 M14 28 L26 28 M32 28 L42 28", 2, stone.Dark(.45f));
    }
}
