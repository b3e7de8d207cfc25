/*
 * Paints faces and parts of the body for a curio. The face entries share Face, which shrinks the
 * heroes' own head drawing into the picture, and they change the expression through a copy made by
 * "with", so the hero's look stays untouched. Hands and ears are drawn here in one fixed skin
 * tone, and the curio's colour goes to a cuff or an earring. Shapes are layered from back to
 * front, and the order of the calls decides what is hidden.
 */
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>Faces, hands and feet. The mark of a face is the id of a hero.</summary>
static class People
{
    /// <summary>
    /// Taken from a default Look, so hands and ears match a face that does not set a skin of its
    /// own.
    /// </summary>
    static readonly SKColor Skin = new Look().Skin;

    public static readonly Dictionary<string, Shape> All = new()
    {
        ["face"] = (b, curio) => Face(b, curio.Hero),
        ["shouting"] = (b, curio) => Face(b, curio.Hero with { Mouth = "shout", Eyes = "wide" }),
        ["sleeping"] = Sleeping,
        ["hermit"] = Hermit,
        ["fist"] = Fist,
        ["hand"] = Hand,
        ["ear"] = Ear,
        ["heart"] = Heart,
        ["footprints"] = Footprints,
    };

    static void Face(Brush b, Look look) => b.At(-6, 4, () =>
    {
        b.Weight = 1.3f;
        // The clip has straight sides down to y 80 and a half ellipse below, ending at y 168.
        // Whatever Head draws beyond that is cut off. After scaling, the lowest point is 4 + .56 *
        // 168, or about 98, just inside the picture.
        b.Inside("M0 -20 H200 V80 A100 88 0 0 1 0 80 Z", () =>
        {
            Head.Back(b, look);
            Head.Front(b, look);
        });
    }, scale: .56f);

    static void Sleeping(Brush b, Curio curio)
    {
        b.Turned(-14, 50, 60, () => Face(b, curio.Hero with { Eyes = "closed" }));
        b.Dot(69, 66, 12, Sky.Light(.5f), 2.4f, 3);
        b.Dot(65, 62, 3, White);
    }

    /// <summary>He sits with his legs crossed, and breathes.</summary>
    static void Hermit(Brush b, Curio curio)
    {
        b.Shape("M10 82 C10 66 90 66 90 82 C90 94 10 94 10 82 Z", curio.Colour.Dark(.15f), 4.5f, 4);
        b.Shape("M38 44 C24 50 20 66 20 74 C34 84 66 84 80 74 C80 66 76 50 62 44 Z", curio.Colour, 4.5f, 5);
        b.Line("M41 48 L50 60 L59 48 M34 64 C40 72 60 72 66 64", 3);
        b.Dot(50, 74, 6, Skin, 3);
        // The head is shrunk to .3, so its outlines would almost vanish. A new brush with weight
        // 1.8 thickens them, and b keeps its own weight.
        b.At(20, 5, () => Head.Front(new Brush(b.Canvas) { Weight = 1.8f }, new Look { Eyes = "closed", Brows = "soft" }), scale: .3f);
    }

    static void Fist(Brush b, Curio curio)
    {
        b.Shape("M20 40 H80 C82 60 74 70 66 76 H34 C24 68 18 58 20 40 Z", Skin, 4.5f, 6);
        // A finger is 15 wide and the x values are 15 apart, so neighbours touch. The height of
        // the knuckles varies with top, while the lower ends all stop at the same level, where the
        // thumb is laid over them.
        foreach (var (x, top) in new[] { (66, 22), (51, 15), (36, 13), (21, 17) })
            b.Shape($"M{x} {top + 6} a7.5 7.5 0 0 1 15 0 V42 a7.5 7.5 0 0 1 -15 0 Z", Skin, 3.6f, 3);
        b.Shape("M16 46 C22 38 42 42 54 46 C60 52 54 59 46 58 L34 58 L32 68 C22 64 14 56 16 46 Z", Skin, 3.6f, 3);
        Cuff(b, curio.Colour);
    }

    static void Hand(Brush b, Curio curio)
    {
        // The fingers are strokes that start inside the palm. The palm is then filled without an
        // outline to hide their roots, and the next line draws an edge just along its open sides.
        b.Cord("M36 62 L16 46 M38 50 L32 17 M49 48 V10 M59 50 L65 15 M66 56 L79 29", 10, Skin);
        b.Shape("M31 46 H71 C74 62 68 72 64 78 H36 C30 70 26 60 31 46 Z", Skin, 0, 0);
        b.Line("M27 64 L35 77 M73 52 C73 64 69 71 65 77", 3.6f);
        b.Stroke("M38 56 C46 58 48 64 48 70", 3, Skin.Dark(.4f));
        Cuff(b, curio.Colour);
    }

    /// <summary>
    /// Call it last: it starts at y 74 and covers the lower edge of the fist (76) or the hand (78).
    /// </summary>
    static void Cuff(Brush b, SKColor colour)
    {
        b.Shape("M30 74 H70 L75 94 H25 Z", colour, 4.5f, 5);
        b.Line("M32 81 H68", 3, GoldLight);
    }

    static void Ear(Brush b, Curio curio)
    {
        b.Shape("M26 36 C24 0 82 0 80 40 C78 60 64 62 62 76 C58 96 30 94 30 74 C36 62 30 50 26 36 Z", Skin, 4.5f, 7);
        b.Stroke("M37 36 C40 14 72 18 68 42 C66 50 60 54 56 60 M42 40 C56 36 56 54 43 60", 5, Skin.Dark(.55f), .4f, .4f);
        b.Dot(46, 80, 5, curio.Colour, 2.6f);
    }

    static void Heart(Brush b, Curio curio)
    {
        b.Shape("M50 28 C66 0 98 20 90 48 C84 68 62 80 50 92 C38 80 16 68 10 48 C2 20 34 0 50 28 Z", curio.Colour, 4.5f, 8);
        curio.Write(b, 49, 52, 42, GoldLight);
    }

    static void Footprints(Brush b, Curio curio)
    {
        // One sole serves for both feet, since flip mirrors the second. That one is 20 higher,
        // like a step ahead.
        foreach (var (x, y, flip) in new[] { (31, 60, false), (68, 40, true) })
            b.At(x, y, () =>
            {
                b.Shape("M2 -31 C18 -30 16 -10 10 2 C8 10 14 14 12 24 C8 34 -10 34 -11 22 C-12 8 -22 -28 2 -31 Z", curio.Colour, 4.2f, 4);
                b.Line("M-7 -18 H8 M-7 -9 H7 M-5 18 H6", 2.8f, curio.Colour.Dark(.5f));
            }, 8, flip: flip);
    }
}
