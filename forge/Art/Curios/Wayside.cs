using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>What stands and lies along an army's way.</summary>
static class Wayside
{
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["tent"] = (b, curio) => b.At(50, 86, () => Buildings.All["tent"](b, curio.Colour)),
        ["palace"] = (b, curio) => b.At(50, 86, () => Buildings.All["palace"](b, curio.Colour), scale: .64f),
        ["keg"] = Keg,
        ["target"] = Target,
        ["chain"] = Chain,
        ["coffin"] = Coffin,
        ["stele"] = Stele,
        ["anvil"] = Anvil,
        ["sundial"] = Sundial,
        ["pit"] = Pit,
        ["well"] = Well,
        ["bridge"] = Bridge,
        ["rope"] = Rope,
    };

    static void Keg(Brush b, Curio curio)
    {
        b.Cord("M48 28 C46 8 64 20 74 14", 3, PaperDark);
        Effects.Strokes.Burst(b, 79, 16, 15, Flame, GoldLight);
        b.Shape("M25 28 H71 C84 48 84 74 71 93 H25 C12 74 12 48 25 28 Z", curio.Colour, 4.5f, 8);
        b.Cord("M21 39 H75 M21 82 H75", 3, Iron);
        b.Shape("M48 38 L71 60 L48 83 L25 60 Z", Cinnabar, 3.2f, 0);
        curio.Write(b, 48, 60, 28, GoldLight);
    }

    static void Target(Brush b, Curio curio)
    {
        foreach (var (radius, colour) in new[] { (38, Saffron), (26, White), (13, curio.Colour) }) b.Dot(46, 54, radius, colour, 4, 4);
        b.Cord("M46 54 L78 22", 3.6f, WoodLight);
        b.Shape("M68 32 V18 L80 6 V20 H94 L82 32 Z", curio.Colour, 3.6f, 3);
    }

    static void Chain(Brush b, Curio curio) => b.At(50, 50, () =>
    {
        foreach (var x in new[] { -42, 8 }) b.Cord($"M{x + 12} -13 h10 a13 13 0 0 1 0 26 h-10 a13 13 0 0 1 0 -26 Z", 7, curio.Colour);
        b.Cord("M-17 0 H17", 8, curio.Colour.Light(.4f));
    }, -40);

    /// <summary>Lacquered, its head higher than its foot, and borne on a pole.</summary>
    static void Coffin(Brush b, Curio curio)
    {
        b.Shape("M44 36 L90 46 L86 72 L42 80 Z", curio.Colour.Dark(.2f), 4.5f, 4);
        b.Shape("M12 36 H48 L45 80 H17 Z", curio.Colour, 4.5f, 0);
        b.Shape("M6 36 C10 16 44 14 54 24 C68 34 82 36 95 36 L92 48 L50 39 C36 32 22 32 6 36 Z", InkSoft, 4.5f, 0);
        b.Line("M56 54 q8 -5 12 3 q6 6 12 -1", 2.8f, GoldLight);
        curio.Write(b, 30, 57, 30, GoldLight);
        b.Cord("M8 84 L92 76", 4.5f, WoodLight);
    }

    static void Stele(Brush b, Curio curio)
    {
        b.Shape("M31 26 H69 V82 H31 Z", curio.Colour, 4.5f, 6);
        b.Shape("M18 22 C28 22 32 16 35 9 H65 C68 16 72 22 82 22 C76 34 24 34 18 22 Z", curio.Colour.Dark(.25f), 4.2f, 3);
        b.Shape("M24 78 H76 L80 90 H20 Z", curio.Colour.Dark(.25f), 4.2f, 3);
        curio.Write(b, 49, 55, 32, LacquerRed);
    }

    static void Anvil(Brush b, Curio curio)
    {
        b.Shape("M26 76 H78 L82 94 H22 Z", WoodLight, 4.5f, 5);
        b.Shape("M5 40 H90 V54 C72 54 66 58 66 64 L74 77 H30 L38 64 C36 54 16 58 5 40 Z", curio.Colour, 4.5f, 6);
        b.Stroke("M20 46 H70", 4, White);
        b.Cord("M52 20 L90 12", 4.5f, WoodLight);
        b.Shape("M36 9 L54 6 L59 32 L41 35 Z", curio.Colour.Light(.4f), 4.2f, 4);
        Effects.Strokes.Star(b, 23, 25, 13, Amber, 20, 2.6f);
    }

    static void Sundial(Brush b, Curio curio)
    {
        b.Shape("M38 66 H62 L72 93 H28 Z", curio.Colour.Dark(.3f), 4.5f, 4);
        b.Dot(50, 44, 35, curio.Colour, 4.5f, 5);
        for (var turn = 0; turn < 360; turn += 30) b.Turned(turn, 50, 44, () => b.Line("M50 16 V24", 3, Cinnabar));
        b.Cord("M50 44 L84 10", 4, Gold);
    }

    /// <summary>Freshly dug, with the spade still in the heap.</summary>
    static void Pit(Brush b, Curio curio)
    {
        b.Cord("M74 52 L84 14 M77 11 L91 15", 3.4f, WoodLight);
        b.Shape("M67 42 L86 47 L82 66 L62 62 Z", Steel, 3.2f, 4);
        b.Shape("M4 80 C8 62 30 60 46 62 C58 48 88 52 96 80 C90 98 10 98 4 80 Z", curio.Colour, 3.4f, 5);
        b.Shape("M14 77 C14 64 68 64 68 77 C68 90 14 90 14 77 Z", Lacquer, 3, 0);
        b.Line("M74 66 h3 M82 75 h3 M74 84 h3", 3, curio.Colour.Light(.4f));
    }

    static void Well(Brush b, Curio curio)
    {
        b.Cord("M18 92 V22 M82 92 V22", 3.4f, WoodLight);
        b.Cord("M12 28 H92 V40", 3, Wood);
        b.Shape("M36 21 H64 V35 H36 Z", Saffron, 3, 3);
        b.Line("M43 22 V34 M50 22 V64 M57 22 V34", 2);
        b.Shape("M24 66 V88 L38 95 H62 L76 88 V66 Z", curio.Colour, 3.2f, 5);
        b.Shape("M24 66 L38 59 H62 L76 66 L62 74 H38 Z", curio.Colour.Light(.3f), 3, 0);
        b.Shape("M35 66 C35 61 65 61 65 66 C65 72 35 72 35 66 Z", Teal, 2, 0);
        b.Line("M38 74 V94 M62 74 V94", 2);
    }

    static void Bridge(Brush b, Curio curio)
    {
        b.Shape("M6 92 C10 82 90 82 94 92 C90 100 10 100 6 92 Z", Sky, 0, 0);
        b.Line("M6 70 V80 M22 58 V70 M40 48 V60 M60 48 V60 M78 58 V70 M94 70 V80", 3.4f, LacquerRed);
        b.Line("M6 73 C24 66 32 50 50 50 C68 50 76 66 94 73", 2.6f, Cinnabar);
        b.Shape("M3 92 V82 C24 74 32 58 50 58 C68 58 76 74 97 82 V92 H70 C70 62 30 62 30 92 Z", curio.Colour, 2.6f, 3);
        b.Line("M12 85 h7 M21 79 h6 M74 80 h6 M81 86 h7 M42 92 h16", 1.6f, curio.Colour.Dark(.4f));
    }

    static void Rope(Brush b, Curio curio)
    {
        for (var y = 80; y > 50; y -= 11) b.Cord($"M16 {y} a32 12 0 1 1 64 0 a32 12 0 1 1 -64 0", 6, curio.Colour);
        b.Cord("M78 62 C92 66 82 88 93 90", 6, curio.Colour);
    }
}
