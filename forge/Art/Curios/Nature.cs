/*
 * Paints natural things for a curio, in the same space of about 100 by 100 units, again through a
 * table from key to drawing. Short entries hand over to shared effects and plants, longer ones are
 * methods below. The curio's colour goes to the main subject, and its mark matters to two entries:
 * it names the plant for the tree and is the character cut into the stone. Where an effect needs
 * thinner outlines it gets a new Brush on the same canvas, which leaves the caller's Weight as it
 * was.
 */
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Effects;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>The sky, the elements, and what grows or is dug up.</summary>
static class Nature
{
    /// <summary>
    /// The tree looks up a drawing by the curio's mark and calls it at once with the brush, placed
    /// by its foot at 48,90. Entries are set by indexer, so a key written twice would silently keep
    /// the later drawing.
    /// </summary>
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["fire"] = (b, curio) => Strokes.Flame(new Brush(b.Canvas) { Weight = .6f }, 47, 81, 66, 0, curio.Colour, GoldLight),
        ["bolt"] = (b, curio) => Aura.Zigzag(b, 50, 48, curio.Colour, 1.55f),
        ["tree"] = (b, curio) => b.At(48, 90, () => Plants.All.Named(curio.Mark)(b), scale: .8f),
        ["orb"] = (b, curio) => b.Dot(50, 48, 42, curio.Colour, 4.5f, 8),
        ["comet"] = Comet,
        ["thundercloud"] = Thundercloud,
        ["tornado"] = Tornado,
        ["wave"] = Wave,
        ["mountain"] = Mountain,
        ["stone"] = Stone,
        ["crystal"] = Crystal,
        ["sand"] = Sand,
        ["sprout"] = Sprout,
        ["sheaf"] = Sheaf,
        ["thorns"] = Thorns,
    };

    static void Comet(Brush b, Curio curio)
    {
        // The tail is painted before the rock, which then hides its root. Its coordinates are
        // local to 36,64, and the turn of 42 tilts the whole flame.
        b.At(36, 64, () => Strokes.Flame(new Brush(b.Canvas) { Weight = .6f }, -3, 10, 68, 0, Flame, Amber), 42);
        b.Shape("M14 60 L26 44 L46 46 L56 62 L48 82 L24 84 Z", curio.Colour, 4.5f, 7);
        b.Line("M26 58 L36 64 L34 74 M36 64 L46 58", 2.8f, GoldLight);
    }

    static void Thundercloud(Brush b, Curio curio)
    {
        // The bolt comes first, so the cloud painted after it covers its upper end.
        Aura.Zigzag(b, 50, 66, Saffron);
        Strokes.Puff(new Brush(b.Canvas) { Weight = .7f }, 50, 36, 33, curio.Colour);
    }

    static void Tornado(Brush b, Curio curio)
    {
        // Rings go from the narrow foot to the wide mouth, and a higher one overlaps the one
        // below. Two half arcs close a ring: for 52, 82, 9 the path starts at x 43, runs 18 to the
        // right and 18 back.
        foreach (var (x, y, half) in new[] { (52, 82, 9), (45, 68, 16), (47, 53, 24), (53, 38, 32), (50, 22, 38) })
            b.Shape($"M{x - half} {y} a{half} 11 0 1 1 {half * 2} 0 a{half} 11 0 1 1 {-half * 2} 0 Z", curio.Colour, 4, 5);
        b.Stroke("M28 22 C34 14 70 14 70 22 C68 28 46 28 44 22", 4, curio.Colour.Dark(.5f));
    }

    static void Wave(Brush b, Curio curio)
    {
        b.Shape(
            "M8 84 C8 40 30 12 58 14 C86 16 92 46 72 50 C72 38 54 36 52 52 C52 70 76 76 92 70 C86 94 30 94 8 84 Z", curio.Colour, 4.5f, 7);
        b.Shape("M32 25 C50 4 90 14 86 42 C82 52 72 52 70 44 C62 46 60 40 60 35 C52 38 47 34 47 29 C41 32 35 31 32 25 Z", White, 3.4f, 3);
        b.Stroke("M20 78 C20 60 24 48 32 38 M36 80 C32 66 34 54 42 44", 4, White);
    }

    static void Mountain(Brush b, Curio curio)
    {
        // Both side peaks are one path in a lighter tone. They are painted first, so the main peak
        // covers their inner slopes.
        b.Shape(
            "M52 84 C58 60 62 34 74 32 C86 36 88 62 94 84 Z M6 84 C12 66 14 46 24 44 C34 48 38 66 44 84 Z",
            curio.Colour.Light(.35f), 4.2f, 5);
        b.Shape("M22 88 C34 60 34 10 50 8 C66 12 66 60 78 88 Z", curio.Colour, 4.5f, 8);
        b.Line("M46 86 L60 72 L41 60 L56 47 L45 36 L52 26", 3.6f, GoldLight);
    }

    /// <summary>With a mark, that is cut into it.</summary>
    static void Stone(Brush b, Curio curio)
    {
        b.Shape("M8 66 L18 30 L48 14 L80 24 L93 62 L78 88 H24 Z", curio.Colour, 4.5f, 10);
        b.Shape("M21 32 L48 17 L77 26 L56 34 Z", curio.Colour.Light(.45f), 0, 0);
        // An empty mark gives a cracked stone. Any other mark is written as a character in place
        // of the cracks.
        if (curio.Mark == "") b.Line("M20 32 L56 36 L79 26 M56 36 L62 62 L78 86 M62 62 L30 68", 2.8f, curio.Colour.Dark(.55f));
        else curio.Write(b, 48, 58, 44, White, Ink);
    }

    static void Crystal(Brush b, Curio curio)
    {
        // The upright crystal is last and so stands in front of the leaning ones. All three are
        // drawn around their foot, which At puts on 50,90, so they spread from one point.
        foreach (var (turn, scale) in new[] { (-34, .72f), (32, .8f), (0, 1) })
            b.At(50, 90, () =>
            {
                // Dividing by the scale keeps the outline equal on all three: at .72 the width
                // passed is 6.25, which shrinks back to 4.5. The white highlight is not corrected
                // and gets thinner with its crystal.
                b.Shape("M-9 0 L-17 -60 L0 -84 L17 -60 L9 0 Z", curio.Colour, 4.5f / scale, 9);
                b.Stroke("M-4 -14 L-8 -58 L-1 -72", 4.5f, White);
            }, turn, scale);
    }

    static void Sand(Brush b, Curio curio)
    {
        b.Shape("M16 72 C32 60 40 26 50 26 C60 26 68 60 84 72 Z", curio.Colour, 4.5f, 8);
        b.Line("M46 46 h1 M54 56 h1 M40 60 h1 M60 65 h1 M48 66 h1", 3.4f, White);
        // The bowl is painted after the heap and covers its flat lower edge.
        b.Shape("M5 70 H95 C88 94 12 94 5 70 Z", Celadon, 4.5f, 5);
    }

    static void Sprout(Brush b, Curio curio)
    {
        b.Cord("M50 84 C46 66 54 56 50 44", 5, curio.Colour);
        b.Shape("M49 56 C24 62 10 46 10 28 C34 24 48 36 49 56 Z M51 46 C48 20 66 8 88 12 C90 36 74 50 51 46 Z", curio.Colour, 4.5f, 6);
        b.Stroke("M46 53 L22 36 M54 43 L78 21", 3, curio.Colour.Dark(.5f));
        b.Shape("M24 90 C30 72 70 72 76 90 Z", Earth, 4.5f, 5);
    }

    static void Sheaf(Brush b, Curio curio)
    {
        // The stalks turn about 50,70, the height of the band that ties them, so they cross there.
        // The upright one is last and lies on top.
        foreach (var turn in new[] { -32, 32, 0 })
            b.Turned(turn, 50, 70, () =>
            {
                b.Cord("M50 40 V92", 4, curio.Colour);
                // Grains sit in pairs: i % 2 picks the side and i / 2, a whole-number division,
                // picks the row. For i = 3 that is x 56, y 34 and a tilt of 30.
                for (var i = 0; i < 6; i++) Strokes.Petal(b, 44 + i % 2 * 12, 44 - i / 2 * 10, 9, i % 2 * 60 - 30, curio.Colour);
                Strokes.Petal(b, 50, 14, 9, 0, curio.Colour);
            });
        b.Cord("M42 70 H58", 6, Cinnabar);
    }

    static void Thorns(Brush b, Curio curio)
    {
        // Eight thorns, one per 45 degrees, have their base at y 24. The ring drawn next has
        // radius 27 and width 9, so at the top it covers y 18.5 to 27.5 and hides the bases.
        // Changing either radius or width can uncover them.
        for (var turn = 0; turn < 360; turn += 45) b.Turned(turn, 50, 50, () => b.Shape("M40 24 L56 3 L56 24 Z", Cinnabar, 3.6f, 0));
        b.Cord("M23 50 a27 27 0 1 1 54 0 a27 27 0 1 1 -54 0", 9, curio.Colour);
    }
}
