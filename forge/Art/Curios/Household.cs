/*
 * Paints goods and sights of house and street for Curio.Draw, which finds a painter by name and
 * gives it a brush on a square of 100 units. Tripod and Incense paint what rises from the vessel
 * and then call Vessel, which covers the lower ends. Jar, Gourd, Lantern and Stall write the mark
 * through curio.Write, after the ground it stands on. Pagoda and gate borrow drawings from
 * Buildings, which take a colour and not a curio.
 */
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>Things of the town and the road.</summary>
static class Household
{
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["buns"] = Buns,
        ["jar"] = Jar,
        ["gourd"] = Gourd,
        ["bundle"] = Bundle,
        ["lantern"] = Lantern,
        ["tripod"] = Tripod,
        ["incense"] = Incense,
        ["abacus"] = Abacus,
        ["stall"] = Stall,
        ["junk"] = Junk,
        ["cat"] = Cat,
        ["cloud"] = Cloud,
        ["pagoda"] = (b, curio) => b.At(50, 95, () => Buildings.All["pagoda"](b, curio.Colour), scale: .68f),
        ["gate"] = (b, curio) => b.At(50, 88, () => Buildings.All["gate"](b, curio.Colour), scale: .84f),
    };

    static void Buns(Brush b, Curio curio)
    {
        // The back bun comes first and the two in front overlap it; the steamer, painted last from
        // 62 down, hides the undersides of the front pair.
        foreach (var (x, y) in new[] { (50, 42), (29, 60), (71, 60) })
            b.At(x, y, () =>
            {
                b.Shape("M-21 6 C-24 -12 -10 -20 -4 -24 L0 -29 L4 -24 C10 -20 24 -12 21 6 C12 12 -12 12 -21 6 Z", White, 4.2f, 5);
                b.Stroke("M-3 -21 L-11 -10 M3 -21 L11 -10 M0 -20 V-8", 3, PaperEdge);
            });
        b.Shape("M6 62 C30 70 70 70 94 62 V82 C70 94 30 94 6 82 Z", curio.Colour, 4.5f, 6);
        b.Line("M8 72 C30 81 70 81 92 72", 2.8f, curio.Colour.Dark(.5f));
    }

    static void Jar(Brush b, Curio curio)
    {
        b.Shape("M36 26 C6 34 8 72 32 93 H68 C92 72 94 34 64 26 Z", curio.Colour, 4.5f, 9);
        b.Shape("M28 31 L36 22 C26 2 74 2 64 22 L72 31 C60 35 40 35 28 31 Z", Flame, 4.2f, 4);
        b.Line("M36 22 H64", 3.6f, GoldLight);
        b.Shape("M50 38 L75 62 L50 87 L25 62 Z", PaperLight, 3.2f, 0);
        // Write sets the baseline .34 of the size below the given y, here 62 + 29 * .34 = 71.9. So
        // y stands for the middle of the character and has to follow that of the label, 62.5.
        curio.Write(b, 50, 62, 29, LacquerRed);
    }

    static void Gourd(Brush b, Curio curio) => b.Turned(16, 50, 50, () =>
    {
        b.Shape("M44 3 H56 V16 H44 Z", Wood, 4, 0);
        b.Shape("M50 13 C30 13 26 36 38 43 C12 52 18 94 50 94 C82 94 88 52 62 43 C74 36 70 13 50 13 Z", curio.Colour, 4.5f, 8);
        b.Shape("M36 39 H64 L82 44 L78 54 L64 47 H36 Z", Flame, 3.4f, 0);
        b.Stroke("M39 30 C39 24 42 21 46 20", 4.5f, White);
        curio.Write(b, 49, 70, 35, LacquerRed);
    });

    static void Bundle(Brush b, Curio curio)
    {
        b.Shape("M50 34 C36 34 20 24 16 8 C36 6 48 18 50 34 C52 18 64 6 84 8 C80 24 64 34 50 34 Z", curio.Colour.Light(.2f), 4.2f, 4);
        b.Shape("M42 34 C18 40 4 60 10 78 C16 96 84 96 90 78 C96 60 82 40 58 34 Z", curio.Colour, 4.5f, 9);
        b.Stroke("M44 42 C34 48 28 56 26 64 M56 42 C66 48 72 56 74 64", 4, curio.Colour.Dark(.5f));
        Interface.Shapes.Cloud(b.Canvas, 48, 72, .8f, PaperLight, 4.4f);
        b.Dot(50, 33, 9, curio.Colour.Light(.2f), 4, 3);
    }

    static void Lantern(Brush b, Curio curio)
    {
        b.Line("M50 3 V14", 4.5f);
        b.Shape("M45 76 H55 L59 96 H41 Z", GoldLight, 3.6f, 3);
        // The frame runs from 11 to 80 and the body, painted over it, from 19 to 72, which leaves
        // a gold cap of 8 at either end.
        b.Shape("M35 11 H65 V80 H35 Z", Gold, 4.2f, 4);
        b.Shape("M36 19 C0 24 0 68 36 72 H64 C100 68 100 24 64 19 Z", curio.Colour, 4.5f, 8);
        b.Stroke("M37 22 C18 32 18 60 37 69 M63 22 C82 32 82 60 63 69", 3, GoldLight, .5f, .5f);
        curio.Write(b, 50, 46, 38, GoldLight);
    }

    /// <summary>
    /// Takes a bare colour, so it depends on nothing else of the curio. The rim from 46 to 55 comes
    /// after the handles and the body and hides where they join; the sticks of Incense, which start
    /// at 48, also end behind it.
    /// </summary>
    static void Vessel(Brush b, SKColor bronze)
    {
        b.Shape("M24 76 L18 95 H29 L38 80 Z M76 76 L82 95 H71 L62 80 Z M45 80 H55 V96 H45 Z", bronze.Dark(.2f), 4, 0);
        b.Shape("M14 48 L9 32 H22 L26 48 Z M86 48 L91 32 H78 L74 48 Z", bronze, 4, 3);
        b.Shape("M16 52 C10 96 90 96 84 52 Z", bronze, 4.5f, 7);
        b.Shape("M11 46 H89 V55 H11 Z", bronze.Light(.25f), 4.2f, 0);
        b.Line("M26 70 V63 H36 V70 H45 V63 H55 V70 H64 V63 H74 V70", 2.8f, GoldLight);
    }

    static void Tripod(Brush b, Curio curio)
    {
        Effects.Strokes.Flame(b, 47, 46, 38, 0, Flame, GoldLight);
        Vessel(b, curio.Colour);
    }

    static void Incense(Brush b, Curio curio)
    {
        foreach (var (x, top) in new[] { (36, 16), (50, 9), (64, 16) })
        {
            // A stick starts halfway between its tip and the middle: the one at 36 from (36 + 50)
            // / 2 = 43. This is whole-number division, so an odd x would lose its half. The wide
            // line goes first and leaves an outline on both sides of the red one.
            b.Line($"M{(x + 50) / 2} 48 L{x} {top}", 9);
            b.Line($"M{(x + 50) / 2} 48 L{x} {top}", 3.6f, Cinnabar);
            b.Dot(x, top, 4, GoldLight, 2.4f);
        }
        Vessel(b, curio.Colour);
    }

    static void Abacus(Brush b, Curio curio)
    {
        b.Shape("M6 18 H94 V84 H6 Z", curio.Colour, 4.5f, 4);
        b.Shape("M14 26 H86 V76 H14 Z", PaperLight, 3, 0);
        for (var i = 0; i < 4; i++)
        {
            var x = 24 + i * 17.3f;
            b.Line($"M{x} 27 V75", 2.6f);
            // The middle bead alternates between 51 and 61. A bead is 8 high, so at 61 it ends at
            // 65, just clear of the one at 70, which begins at 66.
            foreach (var y in new[] { 33, i % 2 == 0 ? 51 : 61, 70 }) b.Shape($"M{x - 7} {y} q7 -8 14 0 q-7 8 -14 0 Z", Flame, 2.6f, 0);
        }
        // The beam comes after the beads and parts them, one above and two below.
        b.Line("M14 42 H86", 4.5f);
    }

    static void Stall(Brush b, Curio curio)
    {
        b.Shape("M16 36 H84 V90 H16 Z", Cinnabar, 4.5f, 4);
        b.Shape("M27 38 H73 V78 H27 Z", PaperLight, 3.4f, 0);
        curio.Write(b, 50, 60, 36, Ink);
        b.Shape("M10 80 H90 V92 H10 Z", WoodLight, 4.2f, 4);
        b.Shape("M3 26 C14 30 24 22 28 10 H72 C76 22 86 30 97 26 C94 38 86 41 80 41 H20 C14 41 6 38 3 26 Z", curio.Colour, 4.5f, 6);
        b.Line("M38 14 L33 37 M50 14 V37 M62 14 L67 37", 2.6f, curio.Colour.Dark(.5f));
    }

    static void Junk(Brush b, Curio curio)
    {
        b.Line("M46 5 V70", 5);
        b.Shape("M30 16 L66 6 C80 24 84 44 82 60 H26 Z", curio.Colour, 4.5f, 6);
        b.Line("M30 30 L74 22 M28 45 L81 41", 3);
        // The hull covers the foot of the mast: its upper edge dips to about 68 in the middle, and
        // the mast ends at 70.
        b.Shape("M4 58 C20 72 72 72 96 56 C92 78 80 90 68 90 H30 C18 90 8 76 4 58 Z", WoodLight, 4.5f, 6);
        b.Dot(24, 76, 4, White, 2.4f);
    }

    static void Cat(Brush b, Curio curio)
    {
        b.Shape("M14 44 L14 10 L38 26 C46 24 54 24 62 26 L86 10 L86 44 C100 72 78 90 50 90 C22 90 0 72 14 44 Z", curio.Colour, 4.5f, 6);
        b.Shape("M20 22 L31 30 L20 38 Z M80 22 L69 30 L80 38 Z M45 64 H55 L50 70 Z", Rose, 0, 0);
        foreach (var x in new[] { 32, 68 })
        {
            b.Dot(x, 54, 10, GoldLight, 3);
            // The pupil follows its eye and stays inside it, from 46 to 62 in a circle from 44 to
            // 64.
            b.Stroke($"M{x} 46 V62", 6);
        }
        b.Line("M40 75 Q46 80 50 71 Q54 80 60 75 M24 70 L6 68 M26 76 L10 82 M76 70 L94 68 M74 76 L90 82", 2.4f, PaperLight);
    }

    static void Cloud(Brush b, Curio curio)
    {
        b.Shape(
            "M22 72 C0 70 2 42 22 44 C20 16 60 14 62 38 C78 32 86 48 78 58 C86 60 92 58 97 52 C94 76 70 82 54 74 C44 84 28 82 22 72 Z",
            curio.Colour, 4.5f, 6);
        // The curls take a dark tone of the row's colour, so they follow whatever colour the table
        // gives the cloud.
        b.Stroke("M23 45 C26 62 50 62 50 46 C50 36 36 36 38 47 M78 58 C72 64 60 62 62 52", 4.5f, curio.Colour.Dark(.55f), .6f, .4f);
    }
}
