/*
 * Paints the weapon icons. Curio.Draw picks a painter from the table by the shape name of its row
 * and runs it on a square of 100 units. Weapon and Crossed go through Aslant, which frames what
 * Weapons.Paint draws for the mark; Rack paints three fixed weapons, and the others draw their own
 * outlines. Later shapes cover earlier ones, so the order of calls matters.
 */
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>Weapons, alone and together. The mark names one of those that the figures carry.</summary>
static class Armoury
{
    /// <summary>
    /// Curio merges this with the other shape tables through ToDictionary, which throws on a name
    /// used twice. The keys also enter Curio.Slim, so a shape added here keeps its full size beside
    /// an aura.
    /// </summary>
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["weapon"] = Weapon,
        ["crossed"] = Crossed,
        ["rack"] = Rack,
        ["arrow"] = (b, curio) => b.At(50, 50, () => Arrow(b, curio.Colour), 45, 1.05f),
        ["volley"] = (b, curio) => Three(b, curio, 45),
        ["arrow-rain"] = (b, curio) => Three(b, curio, 195),
        ["blade"] = Blade,
        ["cane"] = Cane,
        ["pillar"] = Pillar,
    };

    static void Weapon(Brush b, Curio curio)
    {
        if (!curio.HasAura && curio.Grade == 0) b.Stroke("M12 62 C14 26 50 4 84 30 M88 42 C86 76 52 94 24 80", 11, curio.Colour.Light(.25f));
        Aslant(b, curio);
    }

    /// <summary>As large as it fits; of a long one only the business end.</summary>
    static void Aslant(Brush b, Curio curio)
    {
        // The first fitting arm wins, so named weapons must stand before the grips. (x, y) is the
        // point of the weapon's own drawing that comes to lie at (50, 53).
        var (x, y, turn, scale) = (curio.Mark, Weapons.GripOf(curio.Mark)) switch
        {
            ("umbrella", _) => (0, -72, 35, .58f),
            ("lute", _) => (-16, -22, 75, .74f),
            ("flute", _) => (0, 8, 25, .86f),
            ("whip", _) => (-22, -44, 45, .72f),
            ("crossbow", _) => (-8, 0, 135, .8f),
            (_, Grip.Bow) => (4, 0, 135, .64f),
            (_, Grip.Long) => (0, -112, 45, .68f),
            (_, Grip.Low) => (0, -32, 45, .84f),
            _ => (0, -42, 45, .8f),
        };
        // Division by the scale holds the cut 54 units from that point at any size: for .68 the
        // path ends at 79.4, and 79.4 * .68 is 54.
        b.At(50, 53, () => b.Inside($"M-99 -199 H99 V{54 / scale} H-99 Z", () =>
            b.At(-x, -y, () => Weapons.Paint(b, curio.Mark, curio.Colour))), turn, scale);
    }

    static void Crossed(Brush b, Curio curio)
    {
        b.At(100, 0, () => Aslant(b, curio), flip: true);
        Aslant(b, curio);
    }

    static void Rack(Brush b, Curio curio)
    {
        // The shafts are cut at 84 + 10 * .44 = 88.4, which the lower bar, painted later from 82
        // to 89, hides.
        foreach (var (x, weapon) in new[] { (27, "glaive"), (73, "spear"), (50, "halberd") })
            b.At(x, 84, () => b.Inside("M-99 -199 H99 V10 H-99 Z", () => Weapons.Paint(b, weapon, curio.Colour)), scale: .44f);
        b.Shape("M13 54 H19 V92 H13 Z M81 54 H87 V92 H81 Z", LacquerRed, 3, 0);
        b.Shape("M9 60 H91 V66 H9 Z M9 82 H91 V89 H9 Z", Cinnabar, 3, 2);
    }

    /// <summary>About (0, 0), pointing up.</summary>
    public static void Arrow(Brush b, SKColor feathers)
    {
        b.Shape("M0 20 L11 30 V48 L0 40 L-11 48 V30 Z", feathers, 3.6f, 3);
        b.Cord("M0 -28 V42", 3.6f, PaperDark);
        b.Shape("M0 -52 L12 -23 L0 -28 L-12 -23 Z", Steel, 3.6f, 4);
    }

    /// <summary>
    /// The turn is that of the whole group, so the arrows stay parallel; 195 points them 15 degrees
    /// off straight down.
    /// </summary>
    static void Three(Brush b, Curio curio, float turn) => b.At(50, 50, () =>
    {
        foreach (var (x, y) in new[] { (-25, 4), (25, 4), (0, -4) }) b.At(x, y, () => Arrow(b, curio.Colour), scale: .8f);
    }, turn);

    /// <summary>A sword that is all of one stuff.</summary>
    static void Blade(Brush b, Curio curio) => b.At(50, 50, () =>
    {
        b.Shape("M-10 22 V-42 L0 -58 L10 -42 V22 Z", curio.Colour, 4.2f, 6);
        b.Line("M0 -40 l4 7 l-8 5 l8 6 l-8 5 l4 7 M-4 0 H4 M-4 7 H4", 2.4f, Cinnabar);
        b.Shape("M-5 26 H5 V48 H-5 Z", LacquerRed, 3.6f, 0);
        b.Shape("M-20 18 C-8 22 8 22 20 18 C18 32 -18 32 -20 18 Z", curio.Colour.Dark(.2f), 4, 3);
        b.Dot(0, 51, 6.5f, curio.Colour.Dark(.2f), 3.6f);
    }, 45);

    static void Cane(Brush b, Curio curio) => b.At(50, 50, () =>
    {
        // Joints of 26 units, starting at 28, 2, -24 and -50; the leaves sprout where two of them
        // meet, at -24 and 2.
        for (var y = 28; y > -60; y -= 26) b.Shape($"M-8 {y} H8 Q4 {y + 13} 8 {y + 26} H-8 Q-4 {y + 13} -8 {y} Z", curio.Colour, 4, 4);
        foreach (var (x, y, turn) in new[] { (-7, -24, -160), (-7, -24, 155), (7, 2, -30) })
            b.At(x, y, () => b.Shape("M0 0 C10 -9 22 -7 32 0 C22 7 10 7 0 0 Z", Jade.Light(.15f), 3.4f, 3), turn);
    }, 42, .92f);

    /// <summary>An iron staff with a gold band at each end.</summary>
    static void Pillar(Brush b, Curio curio) => b.At(50, 48, () =>
    {
        b.Shape("M-7 -40 H7 V40 H-7 Z", curio.Colour, 4.2f, 5);
        b.Line("M-5 -16 L5 -10 M-5 -3 L5 3 M-5 10 L5 16", 2.6f, GoldLight);
        b.Shape("M-10 -46 H10 V-24 H-10 Z M-10 24 H10 V42 H-10 Z", Amber, 4.2f, 5);
        b.Line("M-9 -39 H9 M-9 -31 H9", 2.2f, GoldDark);
    }, 20);
}
