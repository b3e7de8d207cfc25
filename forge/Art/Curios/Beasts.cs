/*
 * Paints animals and things made of or like them, on the square of 100 units that Curio.Draw sets
 * up. What should stay partly hidden, such as a mane, ears or legs, goes down before the main
 * outline, and the finer marks go on top, so moving a call changes what covers what. Tiger and
 * Wolf draw their paired features once and have Both mirror them, while the ox is handed over to
 * Mounts.
 */
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>Animals, and what is taken from them or made in their likeness.</summary>
static class Beasts
{
    /// <summary>
    /// The ox shrinks to .41, and a weight of 1.6 makes up for part of the thinning of its lines.
    /// It has its own brush for that, which does not carry over the Inlay of b.
    /// </summary>
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["horse"] = Horse,
        ["ox"] = (b, curio) => b.At(16, -24, () => Mounts.Ox(new Brush(b.Canvas) { Weight = 1.6f }, curio.Colour, .25f), scale: .41f),
        ["tiger"] = Tiger,
        ["tally"] = Tally,
        ["wolf"] = Wolf,
        ["sheep"] = Sheep,
        ["bird"] = Bird,
        ["feather"] = Feather,
        ["shell"] = Shell,
    };

    static void Horse(Brush b, Curio curio)
    {
        // The mane changes to Sky on a white horse. It goes first, so that the neck covers its
        // inner edge.
        b.Shape("M46 14 C74 6 90 30 92 50 L85 47 C92 60 92 70 90 78 L76 70 Z", curio.Colour == White ? Sky : Lacquer, 4.2f, 0);
        b.Shape(
            "M40 20 L42 4 L54 18 C74 26 80 56 82 80 C70 94 48 94 38 86 C44 76 48 66 44 56 " +
            "C36 60 30 62 24 68 C12 72 2 60 8 52 C18 40 26 26 40 20 Z",
            curio.Colour, 4.5f, 7);
        b.Line("M17 44 L28 62 M22 52 L50 44 M50 22 C54 34 52 46 46 55 M42 78 C56 82 70 78 79 68", 4, Cinnabar);
        b.Dot(51, 44, 4, Gold, 2.4f);
        b.Dot(36, 36, 4.2f, Ink);
        b.Dot(35, 34.6f, 1.4f, White);
        b.Dot(13, 56, 2.2f, Ink);
    }

    /// <summary>As it is sewn on children's caps, with the sign of the king on its brow.</summary>
    static void Tiger(Brush b, Curio curio)
    {
        foreach (var x in new[] { 22, 78 }) b.Dot(x, 22, 13, curio.Colour, 4.5f, 4);
        b.Shape(
            "M50 14 C78 14 90 34 89 52 L95 62 L86 66 C80 84 64 91 50 91 C36 91 20 84 14 66 L5 62 L11 52 C10 34 22 14 50 14 Z",
            curio.Colour, 4.5f, 6);
        b.Shape("M50 56 C76 52 78 88 50 88 C22 88 24 52 50 56 Z", White, 0, 0);
        b.Line("M41 22 H59 M43 29 H57 M40 36 H60 M50 22 V36", 3.2f);
        b.Shape("M38 72 Q50 66 62 72 Q50 94 38 72 Z", Cinnabar, 3, 0);
        b.Shape("M42 56 H58 L50 66 Z", LacquerRed, 3, 0);
        Both(b, () =>
        {
            // Coordinates here count from the middle line: the eye at 18 lands at 68 and 32. The
            // fangs must follow the mouth, on which they lie.
            b.Shape("M9 50 L27 42 C28 54 16 56 9 50 Z M6 70 H12 L9 80 Z", White, 2.6f, 0);
            b.Dot(18, 49, 3.2f, Ink);
            b.Stroke("M7 48 L30 38 M39 52 L27 60 M36 66 L25 68", 5.5f);
        });
    }

    /// <summary>The bronze tiger that gives command over troops.</summary>
    static void Tally(Brush b, Curio curio)
    {
        // The cord starts at (84, 54), inside the body, which is painted over it and hides the
        // end.
        b.Cord("M84 54 C100 40 86 20 76 30", 5, curio.Colour);
        b.Shape(
            "M5 42 C8 32 16 28 22 28 L28 19 L35 30 C46 42 62 38 74 40 C90 42 92 60 88 78 H62 L68 68 H46 " +
            "L42 78 H14 L24 66 L22 58 L8 58 L15 50 Z",
            curio.Colour, 4.5f, 6);
        b.Stroke("M42 40 q4 8 0 16 M53 43 q4 8 0 16 M64 43 q4 8 0 16 M76 46 q6 8 2 18", 4.5f, GoldLight);
        b.Dot(20, 39, 3.6f, GoldLight, 2);
    }

    static void Wolf(Brush b, Curio curio)
    {
        b.Shape("M18 6 L40 24 H60 L82 6 L84 42 L95 60 L76 68 L58 92 H42 L24 68 L5 60 L16 42 Z", curio.Colour, 4.5f, 6);
        b.Shape("M16 59 L40 58 L46 44 H54 L60 58 L84 59 L72 66 L56 88 H44 L28 66 Z", PaperLight, 0, 0);
        b.Shape("M42 72 H58 L50 83 Z", Ink, 3, 0);
        Both(b, () =>
        {
            // The tip at 27 lands at 77 and 23, inside the ears of the outline above, whose tips
            // are at 82 and 18; the two have to move together.
            b.Shape("M27 17 L17 27 L28 34 Z", InkSoft, 0, 0);
            b.Shape("M8 52 L27 42 C26 52 18 55 8 52 Z", Amber, 3, 0);
            b.Dot(18, 49, 2.6f, Ink);
        });
    }

    static void Sheep(Brush b, Curio curio)
    {
        // The legs go before the fleece, which covers their tops. The head follows the fleece and
        // the horn the head, each lying on the one before.
        b.Cord("M40 70 V88 M72 70 V88", 4, InkSoft);
        b.Shape(
            "M30 34 C34 20 50 20 56 28 C66 18 82 26 82 36 C96 40 96 58 86 62 C86 76 70 80 62 74 C54 82 38 80 36 70 C20 68 18 42 30 34 Z",
            curio.Colour, 4.5f, 7);
        b.Stroke("M54 46 C60 38 70 46 64 52 M48 62 C54 68 62 66 64 60", 3, PaperEdge);
        b.Shape("M16 32 C28 24 40 34 36 48 C32 60 18 68 10 62 C4 56 8 40 16 32 Z", PaperDark, 4.2f, 4);
        b.Cord("M25 30 C28 14 48 20 44 36 C42 43 34 41 35 35", 5, Ochre);
        b.Dot(19, 45, 3, Ink);
    }

    static void Bird(Brush b, Curio curio)
    {
        // The base of the beak reaches 17 and the body begins at 16, so the body, painted next,
        // covers the join.
        b.Shape("M17 38 L4 45 L18 49 Z", Amber, 3.4f, 0);
        b.Shape("M16 42 C16 24 38 24 42 42 L68 58 L95 58 L88 68 L92 78 L66 72 C44 88 16 72 16 42 Z", curio.Colour, 4.5f, 6);
        b.Shape(
            "M40 54 C38 30 58 12 86 8 C86 18 82 24 76 27 L83 30 C80 38 76 41 69 42 L74 46 C66 58 52 62 40 54 Z",
            curio.Colour.Light(.2f), 4.2f, 5);
        b.Dot(27, 39, 3.2f, Ink);
        b.Line("M42 78 L39 88 M52 78 L52 89", 3.6f, Cinnabar);
    }

    static void Feather(Brush b, Curio curio)
    {
        b.Shape(
            "M22 76 C14 46 46 12 88 10 C86 26 82 36 76 44 L62 46 L70 54 C64 62 58 66 52 70 L40 68 L44 75 C36 78 28 78 22 76 Z",
            curio.Colour, 4.5f, 6);
        b.Stroke("M12 90 C30 60 50 38 76 20", 5, Ink, .7f);
    }

    /// <summary>Of a tortoise.</summary>
    static void Shell(Brush b, Curio curio)
    {
        b.Shape("M40 8 Q50 14 60 8 C98 18 98 84 50 94 C2 84 2 18 40 8 Z", Ochre, 4.5f, 5);
        // The inner field leaves the ochre below it showing as a rim, about 8 units deep at the
        // top and 9 at the bottom.
        b.Shape("M50 19 C88 18 88 80 50 85 C12 80 12 18 50 19 Z", curio.Colour, 3.4f, 7);
        b.Line(
            "M50 35 L62 43 V59 L50 67 L38 59 V43 Z M50 35 V21 M62 43 L74 36 M62 59 L73 67 M50 67 V83 M38 59 L27 67 M38 43 L26 36",
            3, GoldLight);
    }

    /// <summary>Draws to the right of the middle, and the same to the left.</summary>
    static void Both(Brush b, Action draw)
    {
        // Runs draw twice, so it must paint the same each time and take x as the distance from the
        // middle; y stays as given.
        b.At(50, 0, draw);
        b.At(50, 0, draw, flip: true);
    }
}
