/*
 * Paints clothes, hats and footwear for a curio. Hats and dresses come from the code that dresses
 * the figures: Dummy turns the curio into a Look, and At shrinks the figure's larger coordinates,
 * whose middle is x 100, into the picture. The other pieces are drawn directly, and footwear goes
 * through Two, which makes a pair out of one drawing. Some pieces build on others, as Chimes does
 * on Coronet and SageRobe on Dress. The mark changes its meaning with the method: the name of a
 * hat or dress, a character to write, or for boots and shoes a mere switch for gilt.
 */
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>What is worn. Hats and dresses are those that the figures wear, named by the curio's mark.</summary>
static class Outfit
{
    /// <summary>
    /// Hat itself draws in figure coordinates, so the entry scales it here: x 100 lands on -2 + .52
    /// * 100 = 50. PlumedHat calls Hat too, but brings a smaller scale of its own to leave room
    /// above.
    /// </summary>
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["hat"] = (b, curio) => b.At(-2, 18, () => Hat(b, curio), scale: .52f),
        ["plumed-hat"] = PlumedHat,
        ["coronet"] = Coronet,
        ["chimes"] = Chimes,
        ["lotus-crown"] = LotusCrown,
        ["dress"] = Dress,
        ["sage-robe"] = SageRobe,
        ["straw-cape"] = StrawCape,
        ["crane-cloak"] = CraneCloak,
        ["apron"] = Apron,
        ["boots"] = Boots,
        ["shoes"] = Shoes,
        ["clogs"] = Clogs,
        ["socks"] = Socks,
    };

    /// <summary>
    /// Stands in for a hero, so that a garment can be drawn without one. Cloth and its lighter
    /// accent follow the curio, hair and skin are neutral palette tones, and the mark is passed on
    /// as the dress name.
    /// </summary>
    static Look Dummy(Curio curio) =>
        new() { Cloth = curio.Colour, Accent = curio.Colour.Light(.25f), Hair = InkSoft, Skin = PaperDark, Dress = curio.Mark };

    /// <summary>On a wooden stand.</summary>
    static void Hat(Brush b, Curio curio)
    {
        // The heavier weight makes up for part of the later shrinking. It is set on the brush that
        // was handed in, so the headwear drawn below gets it as well.
        b.Weight = 1.2f;
        b.Shape("M54 80 C54 26 146 26 146 80 C146 104 124 112 112 114 V124 H88 V114 C76 112 54 104 54 80 Z", PaperDark, 4.5f, 12);
        b.Shape("M76 122 H124 L138 138 H62 Z", curio.Colour);
        // The hat must follow the head and its stand, since it has to cover the top of the head.
        Headwear.Of(curio.Mark).Front(b, Dummy(curio), 0);
    }

    /// <summary>With what waves above it.</summary>
    static void PlumedHat(Brush b, Curio curio) => b.At(-4, 35, () =>
    {
        // Back is optional, and headwear without it simply skips this step. It goes before Hat, so
        // that what it draws stays behind the head and the hat.
        Headwear.Of(curio.Mark).Back?.Invoke(b, Dummy(curio), 0);
        Hat(b, curio);
    }, scale: .44f);

    /// <summary>The ribbed cap that a pin holds on a topknot.</summary>
    static void Coronet(Brush b, Curio curio)
    {
        // The pin is painted first and the cap over it, which leaves just the two ends showing, as
        // if it ran through the topknot. The circlet follows the cap, to cover its lower edge.
        Pin(b);
        b.Shape("M24 74 C8 30 26 10 50 10 C74 10 92 30 76 74 Z", curio.Colour, 4.5f, 7);
        b.Line("M34 68 C24 40 28 24 36 15 M50 68 V13 M66 68 C76 40 72 24 64 15", 3.2f, GoldLight);
        Circlet(b);
        b.Shape("M50 40 L69 50 L66 80 H34 L31 50 Z", GoldLight, 3.6f, 3);
        // Without a mark the front plate carries a plain jewel, otherwise the mark is written
        // there.
        if (curio.Mark == "") b.Dot(50, 62, 8, Flame, 3);
        else curio.Write(b, 50, 62, 29, LacquerRed);
    }

    static void Chimes(Brush b, Curio curio)
    {
        // The clapper is drawn before its bell, so just the lower part shows: for y 78 it is
        // centred on 91, while the rim is at 89. The coronet comes last and hides the upper ends
        // of the strings.
        foreach (var (x, y) in new[] { (15, 70), (50, 78), (85, 70) })
        {
            b.Line($"M{x} 44 V{y}", 3, Cinnabar);
            b.Dot(x, y + 13, 3.6f, Ink);
            b.Shape($"M{x - 10} {y + 11} C{x - 8} {y - 10} {x + 8} {y - 10} {x + 10} {y + 11} Z", Amber, 3.4f, 4);
        }
        b.At(11, -2, () => Coronet(b, curio), scale: .78f);
    }

    static void LotusCrown(Brush b, Curio curio)
    {
        Pin(b);
        // The petals turn about 50,84, below their own base, and so fan out. The middle one is
        // last and lighter, which brings it to the front.
        foreach (var turn in new[] { -27, 27, 0 })
            b.Turned(turn, 50, 84, () =>
                b.Shape("M38 78 C22 52 34 24 50 7 C66 24 78 52 62 78 Z", curio.Colour.Light(turn == 0 ? .3f : 0), 4.5f, 6));
        Circlet(b);
        curio.Write(b, 50, 49, 31, LacquerRed);
    }

    static void Pin(Brush b)
    {
        b.Cord("M7 60 H88", 3.6f, Celadon);
        b.Dot(90, 60, 6, Flame, 3.4f);
    }

    static void Circlet(Brush b) => b.Shape("M21 70 C40 76 60 76 79 70 V84 C60 91 40 91 21 84 Z", Gold, 4.2f, 4);

    /// <summary>
    /// The middle of the figure, x 100, lands on -13 + .63 * 100 = 50.
    /// </summary>
    static void Dress(Brush b, Curio curio) => b.At(-13, -74, () =>
    {
        var look = Dummy(curio);
        b.Weight = 1.2f;
        // The sleeves hang at x 64 and 136, turned by 20 and -20 as mirror images. The torso is
        // painted after them and covers the shoulder ends.
        foreach (var side in new[] { -1, 1 }) b.At(100 + side * 36, 156, () => Body.Sleeve(b, look, near: true), side * -20);
        Body.Torso(b, look, 0);
    }, scale: .63f);

    /// <summary>With the two fishes of the Way on its breast, and three of the trigrams.</summary>
    static void SageRobe(Brush b, Curio curio)
    {
        Dress(b, curio);
        b.At(50, 38, () =>
        {
            b.Dot(0, 0, 15, White, 4);
            // The dark half runs down the right side in one large arc and returns through the
            // centre in two small ones of half the radius. The small arcs have opposite sweep
            // flags, which makes the S. Their centres are 6.5 above and below the middle, where
            // the dots go, each in the colour opposite to its surroundings.
            b.Shape("M0 -13 A13 13 0 0 1 0 13 A6.5 6.5 0 0 1 0 0 A6.5 6.5 0 0 0 0 -13 Z", Lacquer, 0, 0);
            b.Dot(0, -6.5f, 2.4f, Lacquer);
            b.Dot(0, 6.5f, 2.4f, White);
        });
        // The strokes form two blocks of three rows, starting at x 22 and x 66, with the rows 6
        // apart. A broken row is two dashes of 4 with a gap of 4.
        b.Line("M22 66 h9 M35 66 h-1 M22 72 h4 M30 72 h4 M22 78 h12 M66 66 h4 M74 66 h4 M66 72 h12 M66 78 h4 M74 78 h4", 3.4f, GoldLight);
    }

    static void StrawCape(Brush b, Curio curio)
    {
        // Tiers go from the lowest to the highest, so an upper one overlaps the tier below. The
        // darkening falls with the height, from .24 for top 48 to .05 for top 10.
        foreach (var (top, half) in new[] { (48, 38), (28, 44), (10, 36) })
        {
            // Six teeth, each two steps of half / 6 to the left, add up to 2 * half. The fringe
            // thus leads exactly from 50 + half to 50 - half, where the closing curve takes over.
            var fringe = string.Concat(Enumerable.Repeat($" l{-half / 6f} 9 l{-half / 6f} -9", 6));
            b.Shape($"M36 {top} H64 Q{44 + half} {top + 8} {50 + half} {top + 34}{fringe} Q{56 - half} {top + 8} 36 {top} Z",
                curio.Colour.Dark(top / 200f), 4, 4);
            b.Stroke($"M34 {top + 14} l-8 18 M44 {top + 16} l-3 18 M56 {top + 16} l3 18 M66 {top + 14} l8 18", 2.6f, Wood);
        }
        b.Shape("M35 10 C40 4 60 4 65 10 C60 24 40 24 35 10 Z", Lacquer, 3.6f, 0);
        b.Line("M50 21 L43 35 M50 21 L57 35", 3.6f, Cinnabar);
    }

    /// <summary>White plumes, black at the tips, and the red crown of the bird for a clasp.</summary>
    static void CraneCloak(Brush b, Curio curio)
    {
        // This dark layer reaches down to y 94, while the lower plumes end near 80, so its edge
        // shows beneath them as black tips.
        b.Shape("M34 12 C16 22 6 56 8 84 L18 92 L28 86 L39 94 L50 87 L61 94 L72 86 L82 92 L92 84 C94 56 84 22 66 12 Z", Lacquer, 4.5f, 0);
        // The lower row is painted first and the upper row overlaps it. Five plumes spread from
        // the middle, and the tilt of x * -9 swings the outer ones outwards.
        foreach (var (y, half) in new[] { (46, 40), (30, 33) })
            for (var x = -2; x <= 2; x++)
                b.At(50 + x * half * .42f, y, () => b.Shape("M-10 -10 C-12 14 -8 26 0 34 C8 26 12 14 10 -10 Z", curio.Colour, 3.4f, 4), x * -9);
        b.Shape("M30 14 C36 2 64 2 70 14 C66 30 58 34 50 46 C42 34 34 30 30 14 Z", curio.Colour, 4.2f, 4);
        b.Shape("M36 12 C42 6 58 6 64 12 C60 20 56 24 50 32 C44 24 40 20 36 12 Z", Lacquer, 3.4f, 0);
        b.Dot(50, 39, 6.5f, Flame, 3, 3);
    }

    static void Apron(Brush b, Curio curio)
    {
        b.Cord("M37 26 C32 0 68 0 63 26 M24 50 C8 44 6 60 9 70 M76 50 C92 44 94 60 91 70", 3, PaperDark);
        b.Shape("M33 24 H67 C67 40 72 46 79 48 L82 93 H18 L21 48 C28 46 33 40 33 24 Z", curio.Colour, 4.5f, 7);
        // Handle, steel head and pocket follow in this order, so that the pocket hides the
        // handle's end and the tool seems to stand in it.
        b.Cord("M50 70 V50", 3, PaperDark);
        b.Shape("M39 41 H61 V52 H39 Z", Steel, 3.4f, 3);
        b.Shape("M33 64 H67 V78 Q50 90 33 78 Z", curio.Colour.Light(.25f), 3.4f, 3);
    }

    /// <summary>
    /// Use the colour passed to the callback, not the curio's own, because Two hands over a
    /// different shade for each boot. Any mark at all gives a gold cuff and a scroll, and its text
    /// is not read.
    /// </summary>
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

    static void Clogs(Brush b, Curio curio) => Two(b, curio, colour =>
    {
        // The supports and the strap come before the sole, which covers the places where they join
        // it.
        b.Shape("M12 46 H23 V62 H12 Z M48 46 H59 V62 H48 Z", colour.Dark(.25f), 4, 0);
        b.Cord("M13 36 C20 10 38 12 46 36", 6, Cinnabar);
        b.Shape("M0 32 Q10 37 20 36 H69 V47 H10 Q2 44 0 32 Z", colour, 4.5f, 4);
    });

    static void Socks(Brush b, Curio curio) => Two(b, curio, colour =>
    {
        b.Shape("M30 0 H64 C58 22 64 40 64 52 Q63 62 52 62 H14 C0 60 2 46 14 44 C28 42 34 34 30 0 Z", colour, 4.5f, 6);
        b.Line("M33 13 H60 M60 13 l8 11", 4, River);
        b.Shape("M44 42 H56 V54 H44 Z", Sky, 2.4f, 0);
    });

    /// <summary>
    /// Paints the far one first and darker, then the near one over it in the full colour. The
    /// callback draws from a local origin and should stay within about 70 by 65: the far one then
    /// ends at x 24 + 70 = 94, and the near one at y 28 + 65 = 93.
    /// </summary>
    static void Two(Brush b, Curio curio, Action<SKColor> draw)
    {
        b.At(24, 10, () => draw(curio.Colour.Dark(.2f)));
        b.At(6, 28, () => draw(curio.Colour));
    }
}
