using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>Trees, bushes and stones. Each stands on (0, 0) and is about 100 units high.</summary>
static class Plants
{
    public static readonly Dictionary<string, Action<Brush>> All = new()
    {
        ["pine"] = b => Pine(b, snow: false),
        ["willow"] = Willow,
        ["maple"] = b => Round(b, Flame.Mix(Ochre, .2f)),
        ["oak"] = b => Round(b, Jade.Light(.12f)),
        ["plum"] = PlumTree,
        ["bamboo"] = Bamboo,
        ["snow-pine"] = b => Pine(b, snow: true),
        ["bare"] = Bare,
        ["bush"] = Bush,
        ["rock"] = Rock,
        ["boulder"] = Boulder,
        ["reed"] = Reed,
        ["stump"] = Stump,
    };

    static void Shadow(Brush b, float width) => b.Canvas.DrawOval(4, 1, width, width * .26f, Paints.Fill(Ink.Fade(.28f)));

    /// <summary>A pine as scholars paint it: a bent trunk and needle clouds in layers.</summary>
    static void Pine(Brush b, bool snow)
    {
        Shadow(b, 30);
        b.Shape("M-8 0 C-4 -20 -14 -34 -6 -56 C-2 -68 4 -74 2 -88 L10 -86 C12 -70 6 -60 4 -48 C0 -32 8 -18 9 0 Z", Wood, 4.2f, 4);
        foreach (var (x, y, w) in new[] { (-24f, -42f, 24f), (24f, -56f, 25f), (-14f, -74f, 26f), (8f, -91f, 24f) })
        {
            b.Shape(
                $"M{x - w} {y + 6} C{x - w * 1.1f} {y - 6} {x - w * .6f} {y - 12} {x - w * .4f} {y - 9} " +
                $"C{x - w * .2f} {y - 20} {x + w * .3f} {y - 20} {x + w * .4f} {y - 9} " +
                $"C{x + w * .8f} {y - 12} {x + w * 1.1f} {y - 4} {x + w} {y + 6} " +
                $"C{x + w * .4f} {y + 11} {x - w * .4f} {y + 11} {x - w} {y + 6} Z", snow ? White : Jade.Dark(.12f), 4.2f, 5);
            if (snow) b.Stroke($"M{x - w + 2} {y + 3} Q{x} {y + 8} {x + w - 2} {y + 3}", 7, Teal, .4f, .4f);
            else b.Stroke($"M{x - w * .6f} {y} C{x - w * .3f} {y - 7} {x} {y - 10} {x + w * .3f} {y - 9}", 3, Jade.Light(.35f));
        }
    }

    /// <summary>Long switches that hang from a low dome of leaves.</summary>
    static void Willow(Brush b)
    {
        Shadow(b, 32);
        b.Shape("M-9 0 C-2 -24 -10 -46 -2 -76 L8 -76 C2 -44 10 -22 10 0 Z", Wood, 4.2f, 4);
        foreach (var side in new[] { -1.6f, 1.6f, -3, 3, -2.2f, 2.2f, -.9f, .9f })
        {
            var way = $"M2 -92 C{side * 12} {-112 + Math.Abs(side) * 2} {side * 15} -70 {side * 14 + 3} {-16 - Math.Abs(side * 47) % 24}";
            b.Stroke(way, 15 / b.Weight + 5, Ink, .5f, .15f);
            b.Stroke(way, 14 / b.Weight, Leaf.Light(.3f - Math.Abs(side) * .1f), .4f, .02f);
        }
    }

    static void Round(Brush b, SKColor leaves)
    {
        Shadow(b, 30);
        b.Shape("M-7 0 L-5 -40 L6 -40 L8 0 Z", Wood, 4.2f, 4);
        b.Shape(
            "M-36 -44 C-50 -58 -38 -80 -24 -78 C-24 -100 8 -108 16 -92 " +
            "C36 -98 48 -74 36 -62 C46 -46 28 -32 14 -38 C4 -28 -16 -28 -20 -38 " +
            "C-28 -34 -36 -38 -36 -44 Z", leaves, 4.4f, 8);
        b.Stroke("M-26 -66 C-18 -76 -8 -74 -6 -66 M6 -78 C14 -86 24 -82 24 -74 M-8 -46 C0 -54 12 -52 14 -46", 3, leaves.Light(.4f));
    }

    /// <summary>In full bloom: clouds of pink on crooked limbs, and single blossoms before them.</summary>
    static void PlumTree(Brush b)
    {
        Shadow(b, 30);
        (float X, float Y, float Radius)[] crown =
            [(-30, -68, 15), (31, -66, 16), (-16, -88, 18), (15, -90, 19), (-10, -66, 14), (12, -68, 15)];
        foreach (var (x, y, radius) in crown) b.Dot(x, y, radius, Ink, 7.5f);
        foreach (var (x, y, radius) in crown) b.Dot(x, y, radius, Rose.Light(.12f - (y + 66) / 70), 0, 4);
        b.Shape("M-7 0 C-2 -20 -12 -32 -8 -46 L-24 -64 L-4 -52 L4 -76 L3 -50 L26 -62 L3 -41 C2 -28 8 -18 8 0 Z", Wood.Dark(.15f), 3.8f, 3);
        (float X, float Y)[] blossoms = [(-34, -70), (-21, -92), (-6, -84), (10, -98), (22, -84), (35, -68), (14, -70), (-17, -74)];
        foreach (var (x, y) in blossoms)
        {
            for (var turn = 0; turn < 360; turn += 72) b.Turned(turn + x, x, y, () => b.Dot(x, y - 2.7f, 2, White));
            b.Dot(x, y, 1.5f, Cinnabar);
        }
    }

    static void Bamboo(Brush b)
    {
        Shadow(b, 26);
        foreach (var (x, lean, top) in new[] { (-14f, -6f, -92f), (2f, 2f, -108f), (16f, 8f, -86f) })
        {
            b.Shape($"M{x - 3.6f} 0 L{x + lean - 3} {top} L{x + lean + 3} {top} L{x + 3.6f} 0 Z", Leaf.Mix(Jade, .4f), 3.6f, 3);
            for (var i = 1; i < 5; i++)
                b.Line($"M{x + lean * i / 5 - 4} {top * i / 5} L{x + lean * i / 5 + 4} {top * i / 5}", 2.6f, Jade.Dark(.45f));
            void Blade() => b.Shape("M0 0 C8 -6 18 -5 26 0 C18 5 8 5 0 0 Z", Jade.Light(.1f), 2.8f, 2);
            foreach (var (dx, dy, turn) in new[] { (12f, 14f, 35f), (-12f, 22f, 140f), (10f, 40f, 20f), (-10f, 52f, 155f) })
                b.At(x + lean * .8f + dx * .3f, top + dy, Blade, turn);
        }
    }

    static void Bare(Brush b)
    {
        Shadow(b, 22);
        const string limbs =
            "M0 0 C2 -26 -6 -40 0 -64 M-2 -40 C-14 -52 -22 -56 -32 -76 " +
            "M0 -54 C12 -62 20 -70 26 -92 M0 -62 C-4 -76 0 -86 -6 -100 M-20 -58 " +
            "C-28 -56 -34 -58 -42 -56 M16 -68 C24 -66 30 -68 38 -74";
        b.Line(limbs, 9.4f);
        b.Line(limbs, 4.2f, InkSoft);
    }

    static void Bush(Brush b)
    {
        Shadow(b, 26);
        b.Shape(
            "M-30 0 C-40 -12 -28 -26 -18 -22 C-16 -38 10 -40 14 -26 C28 -32 40 -14 30 0 C14 6 -14 6 -30 0 Z", Leaf.Mix(Jade, .3f), 4.2f, 6);
        b.Stroke("M-18 -10 C-12 -18 -4 -16 -2 -10 M8 -14 C14 -20 22 -16 22 -8", 2.8f, Leaf.Light(.35f));
    }

    static void Rock(Brush b)
    {
        Shadow(b, 26);
        b.Shape("M-28 0 C-32 -14 -22 -24 -14 -26 L-4 -36 L14 -32 L24 -16 L28 0 C10 6 -14 6 -28 0 Z", Iron.Mix(PaperEdge, .25f), 4.4f, 7);
        b.Stroke("M-4 -34 L-8 -18 L-18 -12 M14 -30 L10 -16 L16 -4", 3, Ink.Light(.25f));
    }

    static void Boulder(Brush b)
    {
        Shadow(b, 34);
        b.Shape("M-36 0 C-40 -30 -26 -54 -14 -58 L0 -78 L18 -66 L26 -42 L36 -28 L38 0 C14 7 -16 7 -36 0 Z", Iron.Mix(Slate, .2f), 4.6f, 9);
        b.Stroke("M0 -76 L-6 -50 L-20 -36 L-18 -14 M18 -64 L12 -40 L22 -22 L18 -4", 3.4f, Ink.Light(.22f));
        b.Stroke("M-24 -40 L-14 -52", 4, White.Fade(.5f));
    }

    static void Reed(Brush b)
    {
        b.Stroke(
            "M-12 0 C-14 -24 -20 -36 -26 -46 M-6 0 C-6 -28 -4 -48 -8 -62 M2 0 C4 -26 10 -42 12 -58 M8 0 C12 -18 20 -28 28 -36",
            6, Ink, .6f, .1f);
        b.Stroke(
            "M-12 0 C-14 -24 -20 -36 -26 -46 M-6 0 C-6 -28 -4 -48 -8 -62 M2 0 C4 -26 10 -42 12 -58 M8 0 C12 -18 20 -28 28 -36",
            3, Leaf, .5f, .1f);
        foreach (var (x, y) in new[] { (-8f, -64f), (12f, -60f) })
            b.Shape($"M{x - 4} {y + 8} C{x - 5} {y - 8} {x + 5} {y - 8} {x + 4} {y + 8} Z", Wood, 3, 2);
    }

    static void Stump(Brush b)
    {
        Shadow(b, 22);
        b.Shape("M-20 0 L-16 -28 L16 -28 L20 0 C8 5 -8 5 -20 0 Z", Wood, 4.2f, 5);
        b.Shape("M-16 -28 C-14 -38 14 -38 16 -28 C14 -20 -14 -20 -16 -28 Z", WoodLight.Light(.3f), 3.8f, 0);
        b.Canvas.DrawOval(0, -28.5f, 8, 3.4f, Paints.Line(2, Wood));
    }
}
