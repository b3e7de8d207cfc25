/*
 * Paints personal belongings for Curio.Draw, which hands in a brush on a square of 100 units. The
 * painters share no state and build from back to front, so a shape painted later hides the ends of
 * those before it. Some draw upright or level and have the whole picture turned. The row's colour
 * need not go to the largest part: in the bowl it is the filling, in the mirror the face. Basin
 * alone writes the mark.
 */
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>What wanderers, healers and players of music carry about.</summary>
static class Belongings
{
    /// <summary>
    /// None of these names is in Curio.Slim, so with an aura each shrinks to .8 about the middle of
    /// the square.
    /// </summary>
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["pancakes"] = Pancakes,
        ["palm-fan"] = PalmFan,
        ["waterskin"] = Waterskin,
        ["doll"] = Doll,
        ["vase"] = Vase,
        ["bowl"] = Bowl,
        ["zither"] = Zither,
        ["ribbon"] = Ribbon,
        ["beads"] = Beads,
        ["mirror"] = Mirror,
        ["basin"] = Basin,
        ["sandglass"] = Sandglass,
        ["key"] = Key,
    };

    static void Pancakes(Brush b, Curio curio)
    {
        b.Shape("M8 62 C8 32 92 32 92 62 C92 96 8 96 8 62 Z", curio.Colour.Dark(.2f), 4.5f, 5);
        b.Shape("M6 46 C6 14 56 10 76 20 C66 26 70 36 80 35 C80 44 88 46 94 44 C96 84 6 88 6 46 Z", curio.Colour, 4.5f, 7);
        b.Stroke("M46 46 C56 42 58 56 44 57 C26 56 28 34 48 32 M22 54 C30 68 62 70 74 54", 4.5f, Earth, .4f, .4f);
        b.Line("M20 40 l4 -3 M36 24 l5 1 M56 26 l3 3 M62 44 l4 2 M40 43 l1 4 M50 69 l5 -1 M80 55 l3 -2 M24 63 l3 3", 4.5f, Jade);
    }

    /// <summary>
    /// Drawn upright, then turned by 24 about the middle. The ribs spread from (50, 66), and the
    /// handle, painted last from 62 down, covers the point where they meet.
    /// </summary>
    static void PalmFan(Brush b, Curio curio) => b.Turned(24, 50, 50, () =>
    {
        b.Shape("M50 72 C4 76 2 8 44 6 L50 26 L55 7 C64 8 72 12 78 18 L68 34 L83 26 C92 50 78 74 50 72 Z", curio.Colour, 4.5f, 6);
        b.Stroke("M50 66 L20 54 M50 66 L19 34 M50 66 L33 15 M50 66 V32 M50 66 L65 38 M50 66 L80 50", 2.8f, Earth, .7f, .4f);
        b.Cord("M50 62 V96", 6, WoodLight);
    });

    static void Waterskin(Brush b, Curio curio)
    {
        b.Cord("M60 26 C30 0 6 24 16 62", 3.4f, Cinnabar);
        b.Shape("M62 18 L64 5 L79 7 L77 20 Z", PaperDark, 4, 3);
        b.Shape("M58 20 C58 44 36 48 16 52 C2 70 20 94 50 93 C90 90 96 54 80 22 Z", curio.Colour, 4.5f, 8);
        // After the first point all moves are relative, so a change to one stitch shifts those
        // after it.
        b.Line("M20 66 l2 6 m5 5 l6 3 m7 2 h7 m7 -1 l6 -2 m6 -4 l4 -5 m3 -7 l1 -7", 2.8f, PaperLight);
        b.Cord("M58 24 L80 26", 4, Gold);
    }

    /// <summary>It takes a blow in its owner's place.</summary>
    static void Doll(Brush b, Curio curio)
    {
        b.Shape("M38 36 L8 38 L12 46 L7 55 L36 52 L22 90 L32 88 L40 95 L50 72 L60 95 L68 88 L78 90 L64 52 L93 55 L88 46 L92 38 L62 36 Z",
            curio.Colour, 4.5f, 5);
        b.Dot(50, 22, 17, curio.Colour, 4.5f, 5);
        b.Line("M21 39 V52 M79 39 V52 M30 78 L43 83 M70 78 L57 83 M41 38 H59", 3.6f, Cinnabar);
        b.Line("M40 21 h6 M54 21 h6 M47 29 q3 2 6 0", 2.8f);
        b.Shape("M42 44 H58 V68 H42 Z", PaperLight, 2.6f, 0);
        b.Line("M50 48 l3 4 l-6 4 l6 4 l-3 4", 2.2f, Cinnabar);
    }

    /// <summary>With a switch of willow.</summary>
    static void Vase(Brush b, Curio curio)
    {
        // The stem starts at 26, below the rim at 22, so the vase painted later hides its foot.
        b.Cord("M44 26 C44 0 82 0 86 44", 2.4f, Jade);
        foreach (var (x, y, turn) in new[] { (62, 17, 10), (76, 12, -70), (74, 31, 20), (88, 28, -30), (85, 52, 0) })
            Effects.Strokes.Petal(b, x, y, 9, turn, Leaf.Light(.15f));
        b.Shape("M32 22 H56 C48 32 48 44 56 52 C76 64 70 84 56 88 L58 95 H30 L32 88 C18 84 12 64 32 52 C40 44 40 32 32 22 Z",
            curio.Colour, 4.5f, 7);
        b.Stroke("M27 74 C26 66 30 60 36 57", 5, White);
        b.Line("M38 44 H50", 3.4f, Gold);
    }

    static void Bowl(Brush b, Curio curio)
    {
        b.Stroke("M32 38 C22 26 40 22 33 10 M50 36 C40 22 60 18 51 3 M68 38 C58 26 76 22 69 10", 6, White);
        b.Shape("M36 80 H64 V92 H36 Z", PaperDark, 4.2f, 0);
        b.Shape("M9 50 C10 96 90 96 91 50 Z", White, 4.5f, 7);
        b.Shape("M9 50 C9 36 91 36 91 50 C91 62 9 62 9 50 Z", curio.Colour, 4.5f, 0);
        b.Line("M22 68 q7 8 14 3 q7 8 14 2 q7 6 14 -2 q7 5 14 -3", 3, River);
    }

    static void Zither(Brush b, Curio curio) => b.At(50, 50, () =>
    {
        b.Stroke("M38 12 l2 22 M31 12 l-1 19", 6, Flame, .6f, .8f);
        b.Shape("M-46 -12 L-24 -15 Q-18 -10 -12 -16 L22 -19 Q28 -12 34 -18 H46 V18 H34 Q28 12 22 19 L-12 16 Q-18 10 -24 15 L-46 12 Z",
            curio.Colour, 4.5f, 5);
        b.Line("M-43 -6 L38 -10 M-43 -2 L38 -3.5 M-43 2 L38 3.5 M-43 6 L38 10", 1.8f, GoldLight);
        // The bridge covers the right ends of the strings, which stop at 38, between its sides at
        // 35 and 40.
        b.Shape("M35 -14 H40 V14 H35 Z", Gold, 2.6f, 0);
    }, -32);

    static void Ribbon(Brush b, Curio curio)
    {
        Effects.Strokes.Slash(b, "M8 70 C30 104 92 84 84 50 C78 26 42 34 50 54", 17, curio.Colour.Dark(.12f));
        Effects.Strokes.Slash(b, "M92 28 C66 -6 10 16 18 50 C24 74 58 72 56 52", 17, curio.Colour);
    }

    static void Beads(Brush b, Curio curio)
    {
        b.Shape("M46 74 H54 L61 96 H39 Z", Flame, 4, 4);
        // Ten beads stand 29 from the middle, 17.9 apart with a radius of 9, so they just touch.
        // Starting at 36 brings 360 last: the amber bead at the bottom, over its neighbours and
        // the head of the tassel.
        for (var turn = 36; turn <= 360; turn += 36)
            b.Turned(turn, 50, 42, () => b.Dot(50, 71, 9, turn == 360 ? Amber : curio.Colour, 3.6f, 3));
    }

    /// <summary>Of polished bronze, on the straps that hold it over the heart.</summary>
    static void Mirror(Brush b, Curio curio)
    {
        b.Cord("M14 14 L86 86 M86 14 L14 86", 9, Cinnabar);
        // Eight lobes reach 26 + 15 = 41 from the middle; the disc of 33 then hides their inner
        // parts and leaves a scalloped edge of 8.
        for (var turn = 0; turn < 360; turn += 45) b.Turned(turn, 50, 50, () => b.Dot(50, 24, 15, Gold, 4));
        b.Dot(50, 50, 33, Gold);
        b.Dot(50, 50, 27, curio.Colour, 3.6f, 7);
        b.Stroke("M33 52 L52 33 M40 60 L60 40", 6, White);
    }

    static void Basin(Brush b, Curio curio)
    {
        // The ingots go first and sink behind the bowl and its rim. Their weight of 1.7 offsets
        // much of the shrinking to .48.
        foreach (var (x, y, turn) in new[] { (27, 0, 0), (3, 28, -14), (52, 17, 14) })
            b.At(x, y, () => Treasures.Ingot(new Brush(b.Canvas) { Weight = 1.7f }, Amber), turn, .48f);
        b.Shape("M30 84 H70 L75 94 H25 Z", Gold, 4.2f, 3);
        b.Shape("M11 56 C12 98 88 98 89 56 Z", curio.Colour, 4.5f, 7);
        b.Shape("M6 50 H94 V59 H6 Z", Gold, 4.2f, 3);
        curio.Write(b, 50, 73, 25, GoldLight);
    }

    static void Sandglass(Brush b, Curio curio)
    {
        b.Shape("M28 18 C26 38 44 42 46 50 C44 58 26 62 28 82 H72 C74 62 56 58 54 50 C56 42 74 38 72 18 Z", Sky.Light(.6f), 4, 0);
        // The sand is one path: a level top at 30, a stream 3 wide from 48 to 64, and the heap
        // below it down to 80.
        b.Shape("M34 30 H66 C62 38 54 42 51.5 48 V64 L68 80 H32 L48.5 64 V48 C46 42 38 38 34 30 Z", curio.Colour, 0, 0);
        b.Cord("M19 18 V82 M81 18 V82", 3.4f, Gold);
        b.Shape("M7 8 Q50 14 93 8 L86 20 H14 Z M14 81 H86 L91 93 H9 Z", Cinnabar, 4.2f, 3);
    }

    static void Key(Brush b, Curio curio) => b.Turned(40, 50, 50, () =>
    {
        b.Cord("M50 38 V90 H64 M50 74 H64", 7, curio.Colour);
        // The bow comes after the shaft and covers its top at 38. The dark square on it is paint
        // and no hole, so nothing behind shows through.
        b.Shape("M50 2 C60 2 63 8 63 11 C78 12 78 34 62 34 C60 44 40 44 38 34 C22 34 22 12 37 11 C37 8 40 2 50 2 Z", curio.Colour, 4.5f, 5);
        b.Shape("M45 17 H55 V27 H45 Z", InkSoft, 3, 0);
    });
}
