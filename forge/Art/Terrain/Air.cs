using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>What the hours bring to the open fields: what drifts through the air, what it leaves on the ground, and lanterns. Most of it is white, to dye.</summary>
static class Air
{
    public static IEnumerable<Sprite> All() =>
    [
        Thing("lantern", 64, 92, b => Lantern(b)),
        Thing("sky_lantern", 44, 56, b => SkyLantern(b)),
        Thing("petal", 22, 16, b => b.Shape("M2 8 C5 1 14 0 20 6 L16 8 L20 10 C14 16 5 15 2 8 Z", White, 0, 2)),
        Thing("leaf", 26, 16, b =>
        {
            b.Shape("M2 8 C8 0 16 1 24 8 C16 15 8 16 2 8 Z", White, 0, 3);
            b.Line("M0 8 L18 8", 1.4f, InkSoft.Fade(.6f));
        }),
        Thing("flake", 16, 16, b => b.Canvas.DrawCircle(8, 8, 5, Paints.Soft(SKColors.White, 1.2f))),
        Thing("drop", 5, 64, b => b.Stroke("M2.5 2 L2.5 62", 3, SKColors.White, .05f, .7f)),
        Thing("litter", 170, 90, b => Litter(b.Canvas)),
        .. Enumerable.Range(1, 3).Select(i => Thing($"bare_{i}", 300, 150, b => Bare(b, i)) with { Density = 1 }),
        Thing("puddle", 200, 80, b => Puddle(b.Canvas)) with { Density = 1 },
        Thing("ripple", 40, 20, b => b.Canvas.DrawOval(20, 10, 17, 7, Paints.Line(2, SKColors.White))),
        Thing("geese", 240, 130, Geese) with { Density = 1 },
        Thing("mist", 480, 180, b => Mist(b.Canvas)) with { Density = .5f },
    ];

    static Sprite Thing(string name, int width, int height, Action<Brush> draw) => new("air_" + name, width, height, c => draw(new Brush(c)));

    /// <summary>Red silk on a low stand. It stands on the lower edge.</summary>
    static void Lantern(Brush b)
    {
        b.Canvas.DrawOval(34, 86, 22, 5, Paints.Fill(Ink.Fade(.3f)));
        b.Line("M20 86 L32 72 L44 86 M32 72 L32 66", 5.4f);
        b.Line("M20 86 L32 72 L44 86 M32 72 L32 66", 2.4f, WoodLight);
        b.Shape("M12 38 C12 22 20 16 32 16 C44 16 52 22 52 38 C52 54 44 62 32 62 C20 62 12 54 12 38 Z", Flame.Mix(Amber, .35f), 3.4f, 4);
        b.Canvas.DrawOval(32, 40, 12, 16, Paints.Soft(GoldLight, 4));
        b.Stroke("M23 18 C17 30 17 48 23 60 M32 17 L32 61 M41 18 C47 30 47 48 41 60", 2, LacquerRed.Fade(.7f), .3f, .3f);
        b.Shape("M22 18 L22 11 L42 11 L42 18 Z M23 60 L23 67 L41 67 L41 60 Z", Gold, 2.8f, 1);
    }

    static void SkyLantern(Brush b)
    {
        b.Shape("M9 44 L6 16 C8 4 36 4 38 16 L35 44 C28 48 16 48 9 44 Z", Amber.Mix(Flame, .2f), 2.4f, 3);
        b.Canvas.DrawOval(22, 36, 11, 9, Paints.Soft(White, 4));
        b.Stroke("M15 9 L15 45 M29 9 L29 45", 1.6f, Flame.Fade(.6f), .3f, .3f);
    }

    /// <summary>The shadows of a flight that passes high above.</summary>
    static void Geese(Brush b)
    {
        foreach (var (x, y) in new[] { (42f, 62f), (82f, 40f), (82f, 88f), (124f, 22f), (122f, 108f), (166f, 12f) })
            b.At(x, y, () => b.Shape("M-16 0 C-6 -4 2 -4 6 -3 C8 -12 14 -18 22 -21 C18 -12 16 -6 16 0 C16 6 18 12 22 21 C14 18 8 12 6 3 C2 4 -6 4 -16 0 Z",
                SKColors.White, 0, 0), scale: .8f);
    }

    /// <summary>Petals or leaves that have come down together.</summary>
    static void Litter(SKCanvas canvas)
    {
        for (var i = 0; i < 26; i++)
        {
            float turn = i * 2.4f, away = MathF.Sqrt(i / 26f);
            canvas.Save();
            canvas.Translate(85 + MathF.Cos(turn) * away * 74, 45 + MathF.Sin(turn) * away * 36);
            canvas.RotateDegrees(i * 77);
            canvas.DrawOval(0, 0, 6, 3.4f, Paints.Fill(SKColors.White.Fade(.7f + i % 3 * .15f)));
            canvas.Restore();
        }
    }

    /// <summary>Where the wind has swept the snow away: a hollow in the shade of its upper rim, and grass that stands up in it.</summary>
    static void Bare(Brush b, int seed)
    {
        var chance = new Random(seed);
        using var hollow = Paths.Build(path =>
        {
            for (var i = 0; i < 5; i++)
            {
                using var part = Paths.Blot(74 + i * 38, 74 + chance.Next(-20, 20), 66 - 10 * Math.Abs(i - 2) + chance.Next(-14, 10), .36f, chance);
                path.AddPath(part);
            }
        });
        b.Canvas.DrawPath(hollow, Paints.Fill(SKColors.White.Mix(Slate, .4f)));
        b.Canvas.Save();
        b.Canvas.ClipPath(hollow, antialias: true);
        b.Canvas.Translate(0, 5);
        b.Canvas.DrawPath(hollow, Paints.Fill(SKColors.White));
        b.Canvas.Restore();
        for (var i = 0; i < 5; i++)
            b.At(56 + i * 42 + seed * 9, 66 + (i * 2 + seed) % 4 * 10, () =>
                b.Stroke("M-4 3 C-5 -6 -8 -9 -11 -11 M0 3 C0 -7 1 -11 3 -16 M4 3 C6 -4 9 -7 13 -9", 3, Slate.Fade(.7f), .7f, .05f));
    }

    static void Puddle(SKCanvas canvas)
    {
        foreach (var (y, left, right) in new[] { (20f, 70f, 130f), (34f, 30f, 160f), (48f, 22f, 178f), (62f, 60f, 140f) })
            canvas.DrawLine(left, y, right, y, Paints.Line(15, SKColors.White.Fade(.8f)));
        canvas.DrawLine(56, 36, 92, 36, Paints.Line(3, SKColors.White));
        canvas.DrawLine(104, 50, 150, 50, Paints.Line(3, SKColors.White));
    }

    static void Mist(SKCanvas canvas)
    {
        foreach (var (x, y, wide, high) in new[] { (150f, 96f, 100f, 26f), (250f, 78f, 130f, 34f), (340f, 100f, 90f, 24f), (220f, 112f, 150f, 20f) })
            canvas.DrawOval(x, y, wide, high, Paints.Soft(SKColors.White.Fade(.5f), 22));
    }
}
