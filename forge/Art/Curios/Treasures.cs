/*
 * Paints money, precious things and their containers for a curio, through a table from key to
 * drawing. A picture is built from back to front in a space of about 100 by 100 units, with light
 * and dark tones derived from the curio's one colour, so a new colour recolours the whole object.
 * Repeated parts such as coins, bars and petals are drawn once around a local origin and then
 * placed by At or Turned. Ingot is public and takes a plain colour, so it can also be drawn
 * without a curio.
 */
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>Money, jewels and what they are kept in.</summary>
static class Treasures
{
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["ingot"] = (b, curio) => Ingot(b, curio.Colour),
        ["cash"] = Cash,
        ["disc"] = Disc,
        ["bars"] = Bars,
        ["chest"] = Chest,
        ["casket"] = Casket,
        ["seal"] = Seal,
        ["pearl"] = Pearl,
        ["lotus"] = Lotus,
        ["taiji"] = Taiji,
        ["peach"] = Peach,
        ["padlock"] = Padlock,
    };

    /// <summary>
    /// Three tones of one metal give the depth: the dark far rim, the light dome, and the front in
    /// the colour itself. The front comes last, because it has to cover the foot of the dome.
    /// </summary>
    public static void Ingot(Brush b, SKColor metal)
    {
        b.Shape("M6 38 C24 30 76 30 94 38 C84 62 16 62 6 38 Z", metal.Dark(.25f), 4.5f, 0);
        b.Shape("M28 56 C24 12 76 12 72 56 Z", metal.Light(.35f), 4.5f, 7);
        b.Shape("M6 38 C26 58 74 58 94 38 C92 62 80 82 50 82 C20 82 8 62 6 38 Z", metal, 4.5f, 8);
        b.Stroke("M15 53 C22 61 32 64 46 65 M37 42 C37 35 41 30 47 29", 5.5f, White);
    }

    static void Cash(Brush b, Curio curio)
    {
        // The far coin is painted first and a little darker, and the near one overlaps it.
        foreach (var (x, y, colour) in new[] { (63, 38, curio.Colour.Dark(.14f)), (39, 59, curio.Colour) })
            b.At(x, y, () =>
            {
                b.Dot(0, 0, 31, colour, 4.5f, 5);
                b.Canvas.DrawCircle(0, 0, 24, Paints.Line(2.2f, colour.Dark(.4f)));
                b.Line("M-4 -17 H4 M-4 17 H4 M-17 -4 V4 M17 -4 V4", 3.6f, colour.Dark(.5f));
                // The hole is a dark square painted on the coin, not an opening, so nothing behind
                // the coin shows through it.
                b.Shape("M-7 -7 H7 V7 H-7 Z", InkSoft, 3.4f, 0);
                b.Stroke("M-26 -6 C-23 -17 -16 -24 -6 -26", 4.5f, White);
            }, 14);
    }

    /// <summary>A ring of jade on a red cord.</summary>
    static void Disc(Brush b, Curio curio)
    {
        b.Shape("M44 74 H56 L63 95 H37 Z", Flame, 4, 4);
        b.Line("M47 84 L46 94 M53 84 L54 94", 2, LacquerRed);
        // The outer circle runs clockwise and the inner one the other way round. With the usual
        // non-zero filling this opposite direction is what keeps the middle open.
        b.Shape("M15 42 A35 35 0 1 1 85 42 A35 35 0 1 1 15 42 Z M39 42 A11 11 0 1 0 61 42 A11 11 0 1 0 39 42 Z", curio.Colour, 4.5f, 6);
        // Six curls, from 30 to 330 degrees, are spread evenly around the centre of the disc.
        for (var turn = 30; turn < 360; turn += 60)
            b.Turned(turn, 50, 42, () => b.Stroke("M43 22 C43 13 56 13 56 20 C56 24 50 24 50 20", 3, curio.Colour.Dark(.45f), .6f, .6f));
        b.Stroke("M21 36 C23 24 31 16 42 13", 5, White);
        // The cord is laid on last, from the lower edge of the hole (42 + 11 = 53) past the rim at
        // 77, so it seems to be looped through the ring and joins the tassel painted at the start.
        b.Shape("M47 53 H53 V79 H47 Z", Flame, 3, 0);
    }

    static void Bars(Brush b, Curio curio)
    {
        // The upper bar is last, since it rests on the other two and its front has to overlap
        // their tops.
        foreach (var (x, y) in new[] { (28, 70), (72, 70), (50, 42) })
            b.At(x, y, () =>
            {
                b.Shape("M-17 -6 L-11 -20 H11 L17 -6 Z", curio.Colour.Light(.45f), 4, 0);
                b.Shape("M-22 14 L-17 -6 H17 L22 14 Z", curio.Colour, 4.5f, 5);
                b.Stroke("M-13 0 L-15 9", 4, White.Fade(.8f));
            });
    }

    static void Chest(Brush b, Curio curio)
    {
        b.Shape("M12 48 H88 V80 L82 88 H72 L68 83 H32 L28 88 H18 L12 80 Z", curio.Colour, 4.5f, 7);
        b.Shape("M8 48 V36 C8 24 16 18 26 18 H74 C84 18 92 24 92 36 V48 Z", curio.Colour.Light(.14f), 4.5f, 5);
        // The bands follow body and lid, so that they run across both. The lock and then its
        // keyhole lie over the seam in turn.
        b.Shape("M21 19 H29 V83 H21 Z M71 19 H79 V83 H71 Z", Gold, 3, 2);
        b.Dot(50, 50, 14, GoldLight, 3.6f, 4);
        b.Shape("M46 44 H54 V62 L50 67 L46 62 Z", GoldDark, 3, 0);
        b.Stroke("M35 26 H64", 4, White.Fade(.6f));
    }

    /// <summary>A brocade box under a paper label.</summary>
    static void Casket(Brush b, Curio curio)
    {
        // The bow goes first, so the lid hides where its loops begin. The ribbon then crosses lid
        // and box, and the label covers the ribbon to give the character a plain ground.
        b.Shape("M50 26 C34 0 12 16 30 27 Z M50 26 C66 0 88 16 70 27 Z", GoldLight, 4, 3);
        b.Shape("M15 42 H85 V90 H15 Z", curio.Colour, 4.5f, 7);
        b.Shape("M9 26 H91 V43 H9 Z", curio.Colour.Light(.18f), 4.5f, 4);
        b.Shape("M43 26 H57 V90 H43 Z", Gold, 3.2f, 3);
        b.Shape("M50 38 L76 63 L50 88 L24 63 Z", PaperLight, 3.6f, 3);
        curio.Write(b, 50, 63, 29, LacquerRed);
    }

    static void Seal(Brush b, Curio curio)
    {
        // The knob reaches down to y 44, where the block painted after it begins and covers its
        // lower edge.
        b.Shape("M32 44 C22 30 32 18 42 20 C42 4 68 4 66 22 C76 24 76 38 68 44 Z", curio.Colour.Light(.15f), 4.5f, 6);
        b.Stroke("M42 22 C42 32 54 34 58 26", 3.4f, curio.Colour.Dark(.5f));
        b.Shape("M18 44 H82 V84 H18 Z", curio.Colour, 4.5f, 8);
        b.Shape("M18 82 H82 V92 H18 Z", Flame, 4.5f, 0);
        curio.Write(b, 49, 63, 36, curio.Colour.Dark(.7f));
    }

    static void Pearl(Brush b, Curio curio)
    {
        b.Dot(50, 42, 31, curio.Colour, 4.5f, 8);
        b.Stroke("M28 38 C29 28 35 21 45 19", 7, White);
        b.Stroke("M38 52 C44 62 64 58 62 44 C60 34 46 38 50 46", 5, GoldLight);
        // The stand is painted last. The pearl ends at 42 + 31 = 73, while the stand rises to 62
        // at its sides, so the pearl seems to sit in it.
        b.Shape("M14 62 C28 76 72 76 86 62 C84 76 72 82 62 84 L70 93 H30 L38 84 C28 82 16 76 14 62 Z", Gold, 4.5f, 5);
    }

    static void Lotus(Brush b, Curio curio)
    {
        b.Shape("M12 80 C22 68 78 68 88 80 C78 94 22 94 12 80 Z", Jade.Light(.15f), 4.5f, 5);
        // Petals go in pairs from the outside inwards, and the upright one ends up in front.
        // Turned rotates them about 50,78, and At then moves the origin there, so a petal grows
        // out of 0,0.
        foreach (var turn in new[] { -64, 64, -32, 32, 0 })
            b.Turned(turn, 50, 78, () => b.At(50, 78, () =>
            {
                // Both tone and size follow the turn: the middle petal is lightened by .5 at full
                // size, the outermost at 64 by about .01 at a scale of about .75. A turn beyond 65
                // would make the lightening negative.
                b.Shape("M0 0 C-22 -14 -18 -46 0 -66 C18 -46 22 -14 0 0 Z", curio.Colour.Light(.5f - Math.Abs(turn) / 130f), 4.5f, 5);
                b.Stroke("M0 -12 V-48", 3.4f, curio.Colour.Dark(.2f));
            }, scale: 1 - Math.Abs(turn) / 260f));
    }

    static void Taiji(Brush b, Curio curio)
    {
        b.Shape("M32 6 H68 L94 32 V68 L68 94 H32 L6 68 V32 Z", curio.Colour, 4.5f, 5);
        // Turning one short stroke by 45 degrees at a time puts a mark along each of the eight
        // sides.
        for (var turn = 0; turn < 360; turn += 45) b.Turned(turn, 50, 50, () => b.Line("M43 13 H57", 3.4f, curio.Colour.Dark(.6f)));
        b.Dot(50, 50, 30, White, 4);
        // One arc of radius 30 and two of radius 15 bound the dark half. The dots belong at the
        // centres of the small arcs, y 35 and 65, and must move with them.
        b.Shape("M50 20 A30 30 0 0 1 50 80 A15 15 0 0 1 50 50 A15 15 0 0 0 50 20 Z", Lacquer, 0, 0);
        b.Dot(50, 35, 5, Lacquer);
        b.Dot(50, 65, 5, White);
    }

    static void Peach(Brush b, Curio curio)
    {
        const string fruit = "M54 8 C60 22 88 28 88 56 C88 76 68 86 50 82 C32 86 12 76 12 56 C12 28 44 26 54 8 Z";
        // The outline is left out here and drawn after the blush, which would otherwise paint over
        // its inner half. The blush is a large dot near the top, clipped to the fruit. All three
        // steps need the same path.
        b.Shape(fruit, curio.Colour.Light(.45f), 0, 8);
        b.Inside(fruit, () => b.Dot(56, 16, 38, curio.Colour));
        b.Line(fruit, 4.5f);
        b.Stroke("M54 14 C40 36 40 60 50 80", 4, curio.Colour.Dark(.45f));
        b.Stroke("M21 56 C21 46 26 39 33 34", 5, White);
        b.Shape("M50 82 C38 68 18 70 6 80 C20 96 40 94 50 82 C62 68 82 70 94 80 C80 96 60 94 50 82 Z", Jade.Light(.18f), 4.2f, 4);
    }

    static void Padlock(Brush b, Curio curio)
    {
        // The shackle is stroked 16 wide and then 7 wide in steel, which leaves an edge of 4.5 on
        // both sides. Its open ends at y 46 disappear under the body, which starts at 42.
        b.Line("M30 46 V32 C30 6 70 6 70 32 V46", 16);
        b.Line("M30 46 V32 C30 6 70 6 70 32 V46", 7, Steel);
        b.Shape("M22 42 H78 L86 50 V84 L78 92 H22 L14 84 V50 Z", curio.Colour, 4.5f, 7);
        b.Dot(50, 61, 6.5f, Ink);
        b.Line("M50 61 V78", 6);
        b.Stroke("M22 68 V54 L26 50 H38", 5, White);
    }
}
