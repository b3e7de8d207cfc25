using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>What lies about on a battlefield and on its waters. It is flat, so that nobody takes it for an obstacle.</summary>
static class Leftovers
{
    public static IEnumerable<Sprite> All() =>
    [
        Flat("fire", 64, 44, c =>
        {
            var b = new Brush(c);
            c.DrawOval(32, 24, 25, 15, Paints.Fill(Ink.Fade(.3f)));
            b.Stroke("M18 30 L46 18 M20 17 L45 31", 7, Wood.Dark(.45f), .8f, .8f);
            c.DrawOval(32, 24, 8, 5, Paints.Fill(Flame));
            c.DrawOval(32, 24, 4, 2.6f, Paints.Fill(GoldLight));
            for (var i = 0; i < 10; i++)
            {
                var (sin, cos) = MathF.SinCos(i * .628f);
                c.DrawOval(32 + cos * 25, 24 + sin * 15, 5, 3.6f, Paints.Fill(BattleGround.Stone.Light(i % 3 * .12f)));
            }
        }),
        Flat("arrows", 64, 44, c =>
        {
            var b = new Brush(c);
            foreach (var (x, y, turn) in new[] { (22f, 16f, 24f), (40f, 28f, -18f) })
                b.At(x, y, () =>
                {
                    b.Line("M-18 0 H16", 2.4f, Wood.Fade(.8f));
                    b.Shape("M14 -4 L23 0 L14 4 Z", Iron, 0, 0);
                    b.Line("M-18 0 l-5 -4 M-15 0 l-5 -4 M-18 0 l-5 4 M-15 0 l-5 4", 1.8f, Cinnabar.Fade(.8f));
                }, turn);
        }),
        Flat("shield", 56, 40, c =>
        {
            c.DrawOval(29, 23, 19, 12, Paints.Fill(Ink.Fade(.25f)));
            c.DrawOval(27, 20, 19, 12, Paints.Fill(LacquerRed.Light(.16f)));
            c.DrawOval(27, 20, 15, 9, Paints.Line(2, Gold.Fade(.8f)));
            c.DrawOval(27, 20, 4, 2.6f, Paints.Fill(Gold));
        }),
        Flat("wheel", 56, 44, c =>
        {
            c.DrawOval(30, 25, 21, 14, Paints.Fill(Ink.Fade(.22f)));
            c.DrawOval(28, 22, 19, 12.5f, Paints.Line(5, Wood));
            for (var i = 0; i < 3; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 1.05f);
                c.DrawLine(28 - cos * 18, 22 - sin * 12, 28 + cos * 18, 22 + sin * 12, Paints.Line(2.6f, WoodLight));
            }
        }),
        Flat("mat", 72, 48, c =>
        {
            c.DrawRect(10, 12, 56, 30, Paints.Fill(Ink.Fade(.16f)));
            c.DrawRect(7, 8, 56, 30, Paints.Fill(Saffron.Mix(PaperDark, .6f)));
            for (var x = 12; x < 63; x += 6) c.DrawLine(x, 8, x, 38, Paints.Line(1.2f, Ochre.Fade(.6f)));
            c.DrawRect(7, 8, 56, 30, Paints.Line(2.6f, LacquerRed.Light(.2f).Fade(.8f)));
        }),
        Flat("disc", 150, 144, c =>
        {
            var line = BattleGround.Stone.Dark(.4f).Fade(.35f);
            c.DrawOval(75, 72, 70, 67, Paints.Fill(White.Fade(.2f)));
            foreach (var size in new[] { 70f, 60f, 18f }) c.DrawOval(75, 72, size, size * .96f, Paints.Line(2.6f, line));
            for (var turn = 0; turn < 8; turn++)
                c.DrawOval(75 + MathF.Cos(turn * .785f) * 39, 72 + MathF.Sin(turn * .785f) * 37, 14, 13, Paints.Line(2.4f, line));
        }),
        Flat("rope", 48, 34, c =>
        {
            c.DrawOval(25, 19, 18, 11, Paints.Fill(Ink.Fade(.22f)));
            foreach (var size in new[] { 16f, 11f, 6f }) c.DrawOval(24, 16, size, size * .62f, Paints.Line(3.6f, PaperEdge.Dark(.1f + size * .012f)));
            new Brush(c).Line("M38 20 q6 4 8 -2", 3.4f, PaperEdge.Dark(.2f));
        }),
        Flat("stones_1", 64, 40, c => Stones(c, (14, 20, 7), (25, 24, 4), (46, 15, 5.5f))),
        Flat("stones_2", 64, 40, c => Stones(c, (40, 20, 8), (28, 25, 5), (52, 26, 4), (16, 13, 3.4f))),
        Waves("waves_1", "M10 14 C18 8 24 18 32 12 C36 9 40 10 44 12 M44 30 C52 24 58 34 68 28"),
        Waves("waves_2", "M40 12 C47 6 54 17 62 11 M14 28 C20 23 26 33 34 27"),
        Flat("lotus", 72, 48, Lotus),
    ];

    public static Sprite Flat(string name, int width, int height, Action<SKCanvas> draw) => new(name, width, height, draw) { Density = 1.25f };

    static Sprite Waves(string name, string crests) => Flat(name, 80, 40, c => new Brush(c).Stroke(crests, 3.4f, White.Fade(.8f)));

    public static void Lotus(SKCanvas c)
    {
        foreach (var (x, y, size) in new[] { (20f, 18f, 12f), (46f, 30f, 14f), (52f, 12f, 8f) })
        {
            using var leaf = Paths.Build(p => p.AddArc(new(x - size, y - size * .6f, x + size, y + size * .6f), 20, 330));
            c.DrawPath(leaf, Paints.Fill(Jade.Light(.16f)));
            c.DrawPath(leaf, Paints.Line(1.8f, Jade.Dark(.4f)));
        }
        var b = new Brush(c);
        foreach (var turn in new[] { -50, 50, -25, 25, 0 })
            b.At(34, 20, () => b.Shape("M0 0 C-6 -6 -4 -13 0 -16 C4 -13 6 -6 0 0 Z", Rose.Light(.3f), 1.6f, 0), turn);
    }

    public static void Stones(SKCanvas canvas, params (float X, float Y, float Size)[] stones)
    {
        foreach (var (x, y, size) in stones)
        {
            canvas.DrawOval(x + 1.5f, y + 2, size, size * .66f, Paints.Fill(Ink.Fade(.3f)));
            canvas.DrawOval(x, y, size, size * .66f, Paints.Fill(BattleGround.Stone.Light(.16f)));
            canvas.DrawOval(x - size * .25f, y - size * .2f, size * .5f, size * .26f, Paints.Fill(BattleGround.Stone.Light(.5f)));
        }
    }
}
