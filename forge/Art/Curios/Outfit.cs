using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>Equipment. Hats, dresses and weapons are those that the figures wear, named by the curio's mark.</summary>
static class Outfit
{
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["hat"] = Hat,
        ["dress"] = Dress,
        ["weapon"] = Weapon,
        ["boots"] = Boots,
        ["shoes"] = Shoes,
        ["pendant"] = Pendant,
    };

    static Look Dummy(Curio curio) =>
        new() { Cloth = curio.Colour, Accent = curio.Colour.Light(.25f), Hair = InkSoft, Skin = PaperDark, Dress = curio.Mark };

    /// <summary>On a wooden stand.</summary>
    static void Hat(Brush b, Curio curio) => b.At(-2, 18, () =>
    {
        b.Weight = 1.2f;
        b.Shape("M54 80 C54 26 146 26 146 80 C146 104 124 112 112 114 V124 H88 V114 C76 112 54 104 54 80 Z", PaperDark, 4.5f, 12);
        b.Shape("M76 122 H124 L138 138 H62 Z", curio.Colour);
        Headwear.Of(curio.Mark).Front(b, Dummy(curio), 0);
    }, scale: .52f);

    static void Dress(Brush b, Curio curio) => b.At(-13, -74, () =>
    {
        var look = Dummy(curio);
        b.Weight = 1.2f;
        foreach (var side in new[] { -1, 1 }) b.At(100 + side * 36, 156, () => Body.Sleeve(b, look, near: true), side * -20);
        Body.Torso(b, look, 0);
    }, scale: .63f);

    /// <summary>Aslant and as large as it fits; of a long one only the business end.</summary>
    static void Weapon(Brush b, Curio curio)
    {
        var (middle, scale) = Weapons.GripOf(curio.Mark) switch
        {
            Grip.Long => (-112, .68f),
            Grip.Low => (-32, .84f),
            _ => (-42, .8f),
        };
        b.Stroke("M12 62 C14 26 50 4 84 30 M88 42 C86 76 52 94 24 80", 11, curio.Colour.Light(.25f));
        b.At(50, 53, () => b.Inside($"M-99 -199 H99 V{54 / scale} H-99 Z", () =>
            b.At(0, -middle, () => Weapons.Paint(b, curio.Mark, curio.Colour))), 45, scale);
    }

    static void Boots(Brush b, Curio curio) => Two(b, curio, colour =>
    {
        b.Shape("M32 0 H62 C58 22 62 42 64 56 H8 C2 50 2 44 5 38 C12 46 26 44 33 34 Z", colour, 4.5f, 6);
        b.Shape("M30 -2 H64 V9 H30 Z", curio.Mark == "" ? PaperDark : Gold, 4, 3);
        b.Shape("M7 55 H65 V65 H16 C10 64 7 60 7 55 Z", White, 4, 3);
        if (curio.Mark != "") b.Line("M40 24 C42 14 54 16 52 25 C51 30 45 29 46 25 M14 49 C26 50 36 46 41 38", 2.8f, GoldLight);
    });

    static void Shoes(Brush b, Curio curio) => Two(b, curio, colour =>
    {
        b.Shape("M68 22 C70 34 70 44 68 52 H10 C0 46 -2 34 4 24 C8 34 18 34 28 26 C40 36 58 34 68 22 Z", colour, 4.5f, 6);
        b.Line("M22 34 L28 48 M34 35 L40 48 M48 37 L52 48", 2.8f, curio.Mark == "" ? colour.Dark(.45f) : GoldLight);
        b.Shape("M8 50 H69 V59 H16 C11 58 8 55 8 50 Z", White, 4, 3);
    });

    static void Two(Brush b, Curio curio, Action<SKColor> draw)
    {
        b.At(24, 10, () => draw(curio.Colour.Dark(.2f)));
        b.At(6, 28, () => draw(curio.Colour));
    }

    static void Pendant(Brush b, Curio curio)
    {
        b.Line("M50 24 C24 0 76 0 50 24", 9);
        b.Line("M50 24 C24 0 76 0 50 24", 3.6f, Flame);
        b.Shape("M45 72 H55 L61 96 H39 Z", Flame, 4, 4);
        b.Shape(
            "M50 20 C60 20 64 26 66 30 C88 30 88 68 66 68 C64 82 36 82 34 68 C12 68 12 30 34 30 C36 26 40 20 50 20 Z",
            curio.Colour, 4.5f, 6);
        curio.Write(b, 50, 49, 36, curio.Colour.Dark(.72f));
    }
}
