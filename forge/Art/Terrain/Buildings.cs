using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>Houses, towers and camps. Each stands on (0, 0); colour is that of the owner.</summary>
static class Buildings
{
    public static readonly Dictionary<string, Action<Brush, SKColor>> All = new()
    {
        ["hut"] = Hut,
        ["house"] = House,
        ["gate"] = Gate,
        ["tower"] = Tower,
        ["pagoda"] = Pagoda,
        ["tent"] = Tent,
        ["camp"] = Camp,
        ["banner"] = Banner,
        ["wall"] = Wall,
        ["palace"] = Palace,
        ["drum"] = Drum,
    };

    static void Shadow(Brush b, float width) => b.Canvas.DrawOval(5, 1, width, width * .2f, Paints.Fill(Ink.Fade(.28f)));

    /// <summary>A tiled roof with upturned eaves, its lower edge centred on (x, y).</summary>
    static void Roof(Brush b, float x, float y, float half, float high, SKColor tiles)
    {
        b.Shape(
            $"M{x - half} {y - 4} C{x - half * .72f} {y - 6} {x - half * .55f} {y - high * .6f} {x - half * .46f} {y - high} " +
            $"L{x + half * .46f} {y - high} " +
            $"C{x + half * .55f} {y - high * .6f} {x + half * .72f} {y - 6} {x + half} {y - 4} " +
            $"C{x + half * .86f} {y + 4} {x + half * .7f} {y + 5} {x + half * .6f} {y + 5} L{x - half * .6f} {y + 5} " +
            $"C{x - half * .7f} {y + 5} {x - half * .86f} {y + 4} {x - half} {y - 4} Z", tiles, 4.2f, 6);
        for (var i = -2; i <= 2; i++)
        {
            var slant = i * half;
            b.Stroke(
                $"M{x + slant * .2f} {y - high + 3} " +
                $"C{x + slant * .22f} {y - high * .5f} {x + slant * .28f} {y - 4} {x + slant * .3f} {y + 2}",
                2.4f, tiles.Dark(.45f), .6f, .6f);
        }
        b.Shape(
            $"M{x - half * .5f} {y - high - 3} L{x + half * .5f} {y - high - 3} " +
            $"L{x + half * .46f} {y - high + 4} L{x - half * .46f} {y - high + 4} Z", tiles.Dark(.3f), 3.4f, 0);
    }

    static void Hut(Brush b, SKColor colour)
    {
        Shadow(b, 32);
        b.Shape("M-24 0 L-24 -26 L24 -26 L24 0 Z", PaperDark, 4.2f, 6);
        b.Shape("M-7 0 L-7 -18 L7 -18 L7 0 Z", Wood.Dark(.3f), 3, 0);
        b.Shape("M-34 -22 C-20 -34 -10 -50 0 -58 C10 -50 20 -34 34 -22 C20 -17 -20 -17 -34 -22 Z", Ochre, 4.4f, 7);
        b.Stroke("M-18 -30 L-6 -48 M0 -52 L0 -24 M18 -30 L6 -48", 2.6f, Ochre.Dark(.4f));
    }

    static void House(Brush b, SKColor colour)
    {
        Shadow(b, 40);
        b.Shape("M-32 0 L-32 -32 L32 -32 L32 0 Z", PaperLight, 4.2f, 6);
        b.Shape("M-32 0 L-32 -32 L-25 -32 L-25 0 Z M25 0 L25 -32 L32 -32 L32 0 Z", Cinnabar, 3, 2);
        b.Shape("M-9 0 L-9 -23 L9 -23 L9 0 Z", Wood.Dark(.25f), 3.2f, 0);
        Roof(b, 0, -32, 44, 26, colour.Mix(Slate, .45f));
    }

    static void Battlements(Brush b, float left, float right, float y, SKColor stone)
    {
        for (var x = left; x < right - 4; x += 13) b.Shape($"M{x} {y} L{x} {y - 8} L{x + 7.4f} {y - 8} L{x + 7.4f} {y} Z", stone, 3.4f, 2);
    }

    static void Bricks(Brush b, float left, float right, float top, float bottom, SKColor stone)
    {
        var row = 0;
        for (var y = top + 9; y < bottom - 3; y += 10, row++)
            for (var x = left + 6 + row % 2 * 9; x < right - 8; x += 20)
                b.Stroke($"M{x} {y} L{x + 8} {y}", 2.2f, stone.Dark(.35f), .6f, .6f);
    }

    static void Gate(Brush b, SKColor colour)
    {
        Shadow(b, 58);
        var stone = Iron.Mix(PaperEdge, .45f);
        b.Shape("M-50 0 L-46 -42 L46 -42 L50 0 Z", stone, 4.6f, 7);
        Bricks(b, -44, 44, -42, 0, stone);
        Battlements(b, -46, 48, -41, stone);
        b.Shape("M-13 0 L-13 -18 C-13 -32 13 -32 13 -18 L13 0 Z", LacquerDeep, 4, 0);
        b.Shape("M-26 -48 L-26 -64 L26 -64 L26 -48 Z", Cinnabar, 3.8f, 4);
        b.Shape("M-9 -50 L-9 -62 L9 -62 L9 -50 Z", GoldLight, 2.8f, 0);
        Roof(b, 0, -63, 40, 20, colour.Mix(Teal, .25f));
    }

    static void Tower(Brush b, SKColor colour)
    {
        Shadow(b, 30);
        b.Shape("M-20 0 L-15 -58 L15 -58 L20 0 Z", WoodLight, 4.2f, 6);
        b.Line("M-18 -12 L16 -44 M18 -12 L-16 -44", 4, Wood.Dark(.2f));
        b.Shape("M-23 -56 L23 -56 L21 -76 L-21 -76 Z", Wood, 4, 5);
        Roof(b, 0, -76, 32, 20, colour);
        b.Shape("M0 -98 L0 -120 L22 -113 L0 -106 Z", colour, 3.4f, 2);
    }

    static void Pagoda(Brush b, SKColor colour)
    {
        Shadow(b, 36);
        b.Shape("M-32 0 L-28 -8 L28 -8 L32 0 Z", Iron.Light(.2f), 4, 4);
        for (var i = 0; i < 4; i++)
        {
            float y = -8 - i * 25, w = 21 - i * 3.2f;
            b.Shape($"M{-w} {y} L{-w} {y - 18} L{w} {y - 18} L{w} {y} Z", i % 2 == 0 ? Cinnabar : Cinnabar.Dark(.12f), 3.8f, 4);
            b.Shape($"M-5 {y} L-5 {y - 10} C-5 {y - 14} 5 {y - 14} 5 {y - 10} L5 {y} Z", LacquerDeep, 2.6f, 0);
            Roof(b, 0, y - 17, w + 13, 10, colour.Mix(Teal, .3f));
        }
        b.Shape("M-3 -116 L0 -136 L3 -116 Z", Gold, 3.2f, 2);
    }

    static void Palace(Brush b, SKColor colour)
    {
        Shadow(b, 74);
        b.Shape("M-70 0 L-62 -14 L62 -14 L70 0 Z", Iron.Light(.25f), 4.4f, 4);
        b.Shape("M-52 -14 L-52 -42 L52 -42 L52 -14 Z", PaperLight, 4.2f, 6);
        for (var x = -50; x <= 44; x += 16) b.Shape($"M{x} -14 L{x} -42 L{x + 6} -42 L{x + 6} -14 Z", Cinnabar, 3, 2);
        b.Shape("M-9 -14 L-9 -35 L9 -35 L9 -14 Z", LacquerDeep, 3.2f, 0);
        Roof(b, 0, -41, 70, 19, colour.Mix(Teal, .2f));
        b.Shape("M-30 -60 L-30 -72 L30 -72 L30 -60 Z", Cinnabar, 3.8f, 4);
        Roof(b, 0, -72, 46, 19, colour.Mix(Teal, .2f));
        b.Shape(
            "M-24 -92 C-31 -94 -34 -101 -31 -107 C-25 -103 -20 -98 -18 -92 Z " +
            "M24 -92 C31 -94 34 -101 31 -107 C25 -103 20 -98 18 -92 Z", Gold, 3.2f, 2);
        b.Dot(0, -95, 5, Gold, 3, 2);
    }

    static void Tent(Brush b, SKColor colour)
    {
        Shadow(b, 40);
        b.Shape("M-38 0 C-28 -24 -12 -44 0 -56 C12 -44 28 -24 38 0 C14 5 -14 5 -38 0 Z", PaperLight, 4.4f, 8);
        b.Shape("M0 -56 C-6 -36 -8 -16 -10 2 L10 2 C8 -16 6 -36 0 -56 Z", LacquerDeep.Light(.1f), 3.4f, 0);
        b.Shape(
            "M-33 -8 C-26 -24 -12 -42 0 -56 C12 -42 26 -24 33 -8 L27 -2 C20 -20 10 -34 0 -46 C-10 -34 -20 -20 -27 -2 Z", colour, 3.6f, 4);
        b.Shape("M0 -56 L0 -80 L20 -74 L0 -67 Z", colour, 3.4f, 2);
    }

    static void Camp(Brush b, SKColor colour)
    {
        b.At(-26, -12, () => Tent(b, colour), scale: .8f);
        b.At(28, -6, () => Tent(b, colour), scale: .86f);
        for (var i = 0; i < 9; i++)
        {
            var x = -52 + i * 13;
            b.Shape($"M{x - 4} 8 L{x - 4} -10 L{x} -17 L{x + 4} -10 L{x + 4} 8 Z", WoodLight, 3.4f, 3);
        }
    }

    static void Banner(Brush b, SKColor colour)
    {
        Shadow(b, 10);
        b.Shape("M-3 0 L-3 -104 L3 -104 L3 0 Z", Wood, 3.8f, 2);
        b.Shape("M3 -100 L34 -100 L34 -44 L26 -52 L18 -42 L10 -52 L3 -44 Z", colour, 4.2f, 5);
        b.Line("M9 -94 L28 -94 M9 -60 L28 -60", 2.4f, GoldLight);
        b.Dot(0, -107, 5, Gold, 3, 2);
    }

    static void Wall(Brush b, SKColor colour)
    {
        var stone = Iron.Mix(PaperEdge, .45f);
        b.Shape("M-40 0 L-40 -34 L40 -34 L40 0 Z", stone, 4.4f, 5);
        Bricks(b, -38, 40, -34, 0, stone);
        Battlements(b, -39, 40, -33, stone);
    }

    static void Drum(Brush b, SKColor colour)
    {
        Shadow(b, 26);
        b.Line("M-18 0 L-12 -22 M18 0 L12 -22", 6, Wood.Dark(.2f));
        b.Dot(0, -38, 25, Cinnabar, 4.4f, 8);
        b.Dot(-2, -39, 17, PaperLight, 3.6f, 5);
        b.Dot(-2, -39, 5, colour, 2.4f);
    }
}
