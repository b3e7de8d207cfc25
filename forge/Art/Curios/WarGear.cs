using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>What soldiers wear, carry and beat.</summary>
static class WarGear
{
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["helmet"] = Helmet,
        ["armour"] = Armour,
        ["broken-armour"] = BrokenArmour,
        ["shield"] = Shield,
        ["pennant"] = Pennant,
        ["drum"] = Drum,
        ["bell"] = Bell,
        ["mask"] = Mask,
        ["eye"] = Eye,
        ["boot"] = Boot,
    };

    static void Helmet(Brush b, Curio curio)
    {
        b.Shape("M50 20 C44 4 68 0 84 14 C74 12 74 18 80 26 C68 24 62 16 50 20 Z", Flame, 4, 3);
        b.Shape("M22 56 L10 86 C24 96 76 96 90 86 L78 56 Z", Cinnabar, 4.5f, 6);
        b.Line("M17 78 L30 82 M21 68 L30 71 M83 78 L70 82 M79 68 L70 71", 2.6f, GoldLight);
        b.Shape("M33 56 H67 V78 C62 92 38 92 33 78 Z", Lacquer, 3.6f, 0);
        b.Shape("M45 14 H55 V28 H45 Z", Gold, 3.6f, 0);
        b.Shape("M21 58 C20 14 80 14 79 58 Z", curio.Colour, 4.5f, 8);
        b.Stroke("M29 48 C30 39 35 33 43 31", 5, White);
        b.Shape("M22 62 C8 58 4 44 6 32 C12 42 20 44 26 52 Z M78 62 C92 58 96 44 94 32 C88 42 80 44 74 52 Z", GoldLight, 4, 3);
        b.Shape("M19 52 C34 54 44 50 50 42 C56 50 66 54 81 52 V63 C66 63 56 63 50 69 C44 63 34 63 19 63 Z", Gold, 4, 3);
        b.Dot(50, 56, 5, Flame, 2.6f);
    }

    static void Armour(Brush b, Curio curio)
    {
        b.Shape("M28 62 L18 90 C36 96 64 96 82 90 L72 62 Z", curio.Colour.Dark(.1f), 4.5f, 5);
        b.Line("M24 78 H76 M38 68 L35 91 M50 68 V93 M62 68 L65 91", 2.6f, curio.Colour.Dark(.6f));
        b.Shape("M24 16 L38 10 C42 22 58 22 62 10 L76 16 L72 64 H28 Z", curio.Colour, 4.5f, 6);
        b.Shape("M30 13 C12 12 4 28 5 44 C14 46 24 42 30 34 Z M70 13 C88 12 96 28 95 44 C86 46 76 42 70 34 Z", Gold, 4.2f, 4);
        b.Dot(50, 40, 13, Gold, 3.4f);
        b.Dot(50, 40, 7.5f, White, 2.2f, 3);
        b.Shape("M26 59 H74 V69 H26 Z", Lacquer, 4, 0);
        b.Dot(50, 64, 6, GoldLight, 3);
    }

    static void BrokenArmour(Brush b, Curio curio)
    {
        const string crack = "M56 -10 L44 30 L58 48 L42 68 L52 110";
        b.At(-1, 7, () => b.Inside(crack + " H-10 V-10 Z", () => Armour(b, curio)), -3, .92f);
        b.At(9, 2, () => b.Inside(crack + " H110 V-10 Z", () => Armour(b, curio)), 3, .92f);
        Effects.Strokes.Slash(b, "M58 2 L46 32 L58 48 L44 68 L50 98", 9, GoldLight);
    }

    /// <summary>Round, of rattan; with a mark it bristles.</summary>
    static void Shield(Brush b, Curio curio)
    {
        for (var turn = 0; turn < 360 && curio.Mark != ""; turn += 30)
            b.Turned(turn, 50, 50, () => b.Shape("M42 16 L50 -2 L58 16 Z", Steel, 3.6f, 3));
        b.Dot(50, 50, 38, curio.Colour, 4.5f, 7);
        b.Canvas.DrawCircle(50, 50, 29, Paints.Line(2.4f, curio.Colour.Dark(.5f)));
        for (var turn = 0; turn < 360; turn += 45) b.Turned(turn, 50, 50, () => b.Dot(50, 21, 3.4f, GoldLight, 2));
        b.Dot(50, 50, 17, Gold, 3.8f, 5);
        b.Dot(50, 50, 6, Flame, 2.6f);
    }

    static void Pennant(Brush b, Curio curio)
    {
        b.Shape(
            "M20 12 L44 14 L46 22 L62 24 L63 33 L79 36 L79 44 L96 54 L80 60 L78 68 L62 67 L56 75 L42 71 L34 78 L20 74 Z", GoldLight, 4, 0);
        b.Shape("M20 18 C44 24 66 38 82 54 C62 62 42 68 20 68 Z", curio.Colour, 3, 5);
        curio.Write(b, 41, 46, 35, White);
        b.Shape("M13 12 H21 V95 H13 Z", WoodLight, 4, 3);
        b.Dot(17, 10, 6, Gold, 3.4f);
    }

    static void Drum(Brush b, Curio curio)
    {
        b.Shape("M14 44 C6 58 8 72 18 84 C34 96 66 96 82 84 C92 72 94 58 86 44 Z", curio.Colour, 4.5f, 8);
        b.Shape("M14 44 C14 24 86 24 86 44 C86 62 14 62 14 44 Z", PaperLight, 4.5f, 4);
        foreach (var (x, y) in new[] { (18, 60), (29, 65), (43, 67), (57, 67), (71, 65), (82, 60) }) b.Dot(x, y, 2.8f, GoldLight);
        b.Canvas.DrawCircle(50, 80, 6, Paints.Line(3.4f, GoldLight));
        foreach (var side in new[] { -1, 1 })
        {
            b.Line($"M{50 + side * 38} 8 L{50 + side * 12} 36", 11);
            b.Line($"M{50 + side * 38} 8 L{50 + side * 12} 36", 4.5f, WoodLight);
            b.Dot(50 + side * 12, 36, 6.5f, Flame, 3.4f);
        }
    }

    static void Bell(Brush b, Curio curio)
    {
        b.Shape("M40 20 C38 2 62 2 60 20 Z", curio.Colour.Dark(.2f), 4.5f, 0);
        b.Shape(
            "M50 16 C22 16 24 44 22 62 C20 74 14 80 10 88 C20 94 26 86 34 90 " +
            "C44 96 56 96 66 90 C74 86 80 94 90 88 C86 80 80 74 78 62 C76 44 78 16 50 16 Z", curio.Colour, 4.5f, 9);
        b.Line("M29 32 C42 36 58 36 71 32 M21 74 C40 80 60 80 79 74", 3, curio.Colour.Dark(.55f));
        curio.Write(b, 49, 57, 37, curio.Colour.Dark(.75f));
    }

    /// <summary>The painted face of the opera, with its cap and long beard.</summary>
    static void Mask(Brush b, Curio curio)
    {
        b.Shape("M20 30 H80 C84 56 76 72 50 76 C24 72 16 56 20 30 Z", curio.Colour, 4.5f, 5);
        b.Shape("M19 56 C28 66 38 58 50 60 C62 58 72 66 81 56 C82 78 66 92 50 97 C34 92 18 78 19 56 Z", Lacquer, 4, 0);
        b.Stroke("M34 70 L39 85 M50 74 V91 M66 70 L61 85", 2.6f, Iron);
        b.Stroke("M42 67 H58", 5, curio.Colour, .5f, .5f);
        foreach (var flip in new[] { false, true })
            b.At(50, 0, () =>
            {
                b.Shape("M6 50 L24 43 C22 53 14 54 6 50 Z", White, 2.4f, 0);
                b.Dot(14, 49, 3, Ink);
                b.Stroke("M3 46 L28 35", 7);
                b.Dot(33, 20, 8, Flame, 3.6f);
            }, flip: flip);
        b.Shape("M16 34 C16 -2 84 -2 84 34 C66 26 34 26 16 34 Z", Gold, 4.5f, 4);
        b.Dot(50, 18, 6, Flame, 3);
    }

    static void Eye(Brush b, Curio curio)
    {
        const string lid = "M5 60 C22 32 64 28 95 46 C80 78 32 84 5 60 Z";
        Effects.Strokes.Slash(b, "M10 34 C30 14 60 10 88 20", 10, GoldLight);
        b.Shape(lid, White, 0, 0);
        b.Inside(lid, () =>
        {
            b.Dot(50, 53, 19, curio.Colour, 3.4f, 5);
            b.Dot(50, 53, 8, Ink);
            b.Dot(43, 46, 4.5f, White);
        });
        b.Line(lid, 4.5f);
        b.Stroke("M3 61 C22 31 64 27 98 46", 10);
    }

    static void Boot(Brush b, Curio curio)
    {
        b.Shape("M40 8 H78 C74 34 78 54 80 72 H14 C8 66 8 58 12 52 C20 60 34 56 42 46 Z", curio.Colour, 4.5f, 7);
        b.Line("M46 22 C56 14 60 30 69 20 M22 63 C34 64 44 60 50 52", 3.4f, GoldLight);
        b.Shape("M13 70 H81 V81 H22 C16 80 13 76 13 70 Z", White, 4, 3);
        b.Stroke("M30 90 H88 M8 22 H32 M4 36 H30", 6, White);
    }
}
