using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>Books, letters, orders and charms.</summary>
static class Writings
{
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["book"] = Book,
        ["slips"] = Slips,
        ["letter"] = Letter,
        ["tablet"] = Tablet,
        ["charm"] = Charm,
        ["charms"] = Charms,
        ["leaf"] = TornLeaf,
        ["painting"] = Painting,
        ["edict"] = Edict,
        ["map"] = Map,
        ["almanac"] = Almanac,
        ["board"] = Board,
        ["brush"] = WritingBrush,
    };

    /// <summary>Bound with thread on its right side.</summary>
    static void Book(Brush b, Curio curio) => b.Turned(-7, 50, 50, () =>
    {
        b.Shape("M20 16 H84 V92 H20 Z", PaperLight, 4.5f, 4);
        b.Shape("M16 9 H81 V83 H16 Z", curio.Colour, 4.5f, 5);
        b.Line("M70 11 V81 M70 22 H79 M70 38 H79 M70 54 H79 M70 70 H79", 2.6f, PaperLight);
        b.Shape("M24 17 H60 V64 H24 Z", PaperLight, 3, 0);
        curio.Write(b, 42, 40, 34, Ink);
    });

    static void Slips(Brush b, Curio curio)
    {
        for (var i = 0; i < 5; i++)
        {
            int x = 8 + i * 13, top = 14 + i % 2 * 3;
            b.Shape($"M{x} {top} h13 v70 h-13 Z", curio.Colour.Light(.3f + i % 2 * .15f), 3.6f, 3);
            b.Line($"M{x + 6.5f} 38 v{6 + i * 5 % 7} m0 6 v{9 - i * 5 % 7}", 3, InkSoft);
        }
        b.Shape("M70 14 C70 6 93 6 93 14 V86 C93 94 70 94 70 86 Z", curio.Colour, 4.5f, 7);
        b.Line("M9 28 H92 M9 73 H92", 3.6f, Cinnabar);
    }

    static void Letter(Brush b, Curio curio) => b.Turned(10, 50, 50, () =>
    {
        b.Shape("M21 8 H79 V92 H21 Z", curio.Colour, 4.5f, 6);
        b.Shape("M32 20 H68 V80 H32 Z", curio.Colour == PaperLight ? Cinnabar : GoldLight, 3, 0);
        b.Line("M39 28 H61 M39 72 H61", 2.6f, curio.Colour);
        curio.Write(b, 50, 50, 35, curio.Colour == PaperLight ? PaperLight : Ink);
    });

    /// <summary>The token that goes with an order.</summary>
    static void Tablet(Brush b, Curio curio) => b.Turned(9, 50, 50, () =>
    {
        b.Shape("M50 5 L80 24 L73 93 H27 L20 24 Z", curio.Colour, 4.5f, 6);
        b.Line("M50 14 L72 28 L66 86 H34 L28 28 Z", 2.6f, GoldLight);
        b.Dot(50, 26, 4.5f, Flame, 2.4f);
        curio.Write(b, 50, 56, 39, White);
    });

    static void Charm(Brush b, Curio curio) => b.Turned(8, 50, 50, () =>
    {
        b.Shape("M26 6 H74 C71 36 77 62 75 94 L62 88 L50 95 L38 88 L26 94 C28 62 22 36 26 6 Z", curio.Colour, 4.5f, 5);
        b.Line("M36 15 l4 5 l4 -5 m2 0 l4 5 l4 -5 m2 0 l4 5 l4 -5 M35 73 H66 M41 80 H60", 2.8f, Cinnabar);
        curio.Write(b, 50, 46, 44, LacquerRed);
    });

    static void Charms(Brush b, Curio curio)
    {
        foreach (var (turn, colour) in new[] { (-17, River.Light(.3f)), (17, Flame), (0, curio.Colour) })
            b.Turned(turn, 50, 96, () => b.Shape("M29 12 H71 V86 H29 Z", colour, 4.5f, 5));
        b.Line("M37 21 H63 M37 77 H63", 3, Cinnabar);
        curio.Write(b, 50, 49, 39, LacquerRed);
    }

    /// <summary>A page from a fencing manual.</summary>
    static void TornLeaf(Brush b, Curio curio)
    {
        b.Shape("M16 9 H84 V62 L75 68 L78 77 L64 79 L60 91 L46 85 L34 93 L16 88 Z", PaperLight, 4.5f, 6);
        b.Shape("M16 9 H28 V91 L16 88 Z", curio.Colour, 3.6f, 0);
        b.Line("M75 19 V30 M75 37 V52", 3.4f, InkSoft);
        b.Shape("M44 34 H58 V68 L51 80 L44 68 Z", curio.Colour.Light(.3f), 3.2f, 5);
        b.Shape("M48 16 H54 V30 H64 V36 H38 V30 H48 Z", Gold, 3, 0);
    }

    static void Roller(Brush b, float x)
    {
        b.Shape($"M{x - 3} 10 h6 v80 h-6 Z", Gold, 4, 0);
        b.Shape($"M{x - 7} 18 h14 v64 h-14 Z", Cinnabar, 4.2f, 5);
    }

    static void Painting(Brush b, Curio curio)
    {
        b.Shape("M14 23 H86 V77 H14 Z", PaperLight, 4.5f, 0);
        b.Dot(64, 38, 8, Flame);
        b.Shape("M20 75 C28 60 32 36 40 34 C48 38 50 56 56 62 C62 50 70 52 80 75 Z", curio.Colour, 3, 5);
        Roller(b, 13);
        Roller(b, 87);
    }

    static void Edict(Brush b, Curio curio)
    {
        b.Shape("M14 23 H86 V77 H14 Z", curio.Colour, 4.5f, 5);
        curio.Write(b, 50, 50, 46, LacquerRed);
        Roller(b, 13);
        Roller(b, 87);
    }

    static void Map(Brush b, Curio curio)
    {
        b.Shape("M7 26 L36 18 L64 26 L93 18 V80 L64 88 L36 80 L7 88 Z", PaperLight, 4.5f, 0);
        b.Shape("M37 21 L63 28 V85 L37 78 Z", PaperDark, 0, 0);
        b.Shape("M13 54 L24 34 L31 46 L37 38 L46 54 Z", Jade.Light(.2f), 3, 4);
        b.Line("M16 74 l7 -3 m7 -2 l7 0 m7 2 l7 2 m7 -1 l6 -4", 4, curio.Colour);
        b.Line("M68 62 V8", 5);
        b.Shape("M68 8 L94 19 L68 33 Z", curio.Colour, 4, 3);
    }

    static void Almanac(Brush b, Curio curio)
    {
        b.Shape("M15 20 H85 V76 L70 91 H15 Z", PaperLight, 4.5f, 5);
        b.Shape("M85 76 H70 V91 Z", PaperDark, 3.4f, 0);
        b.Shape("M13 15 H87 V34 H13 Z", curio.Colour, 4.5f, 4);
        b.Shape("M28 7 H36 V24 H28 Z M64 7 H72 V24 H64 Z", Gold, 3.4f, 0);
        curio.Write(b, 48, 62, 47, Cinnabar);
    }

    /// <summary>A notice board under a little roof.</summary>
    static void Board(Brush b, Curio curio)
    {
        b.Shape("M17 28 H26 V93 H17 Z M74 28 H83 V93 H74 Z", WoodLight, 4, 3);
        b.Shape("M24 30 H76 V80 H24 Z", curio.Colour, 4.2f, 4);
        curio.Write(b, 50, 57, 42, LacquerRed);
        b.Shape("M4 22 C14 24 22 18 26 9 H74 C78 18 86 24 96 22 C92 32 86 34 80 34 H20 C14 34 8 32 4 22 Z", Teal.Light(.18f), 4.5f, 5);
    }

    static void WritingBrush(Brush b, Curio curio) => b.Turned(38, 50, 50, () =>
    {
        b.Shape("M44 -2 H56 V56 H44 Z", curio.Colour, 4.2f, 4);
        b.Shape("M41 52 H59 V62 H41 Z", Gold, 4, 3);
        b.Shape("M42 62 C32 78 44 92 52 104 C56 90 68 78 58 62 Z", White, 4.2f, 4);
        b.Shape("M40 82 L47 86 L51 80 L55 86 L61 80 C59 90 54 96 52 104 C48 96 42 90 40 82 Z", Ink, 0, 0);
    });
}
