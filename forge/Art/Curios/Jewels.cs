/*
 * Paints pieces of jewellery for a curio, in a space of about 100 by 100 units. The table maps a
 * key to a drawing method, and the methods are private, so other classes reach them through it. A
 * method paints from back to front, so a later shape covers the loose ends of an earlier one. The
 * curio gives the colour of the piece's body, while cords, tassels and mounts take palette
 * colours.
 */
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>What hangs from a neck or a belt, or is worn on a finger.</summary>
static class Jewels
{
    public static readonly Dictionary<string, Shape> All = new()
    {
        ["pendant"] = Pendant,
        ["fang"] = Fang,
        ["finger-ring"] = FingerRing,
        ["sachet"] = Sachet,
    };

    static void Pendant(Brush b, Curio curio)
    {
        // The same loop is drawn twice, 9 wide and then 3.6 wide in colour, which leaves an edge
        // of 2.7 on either side. Both passes must keep the same path.
        b.Line("M50 24 C24 0 76 0 50 24", 9);
        b.Line("M50 24 C24 0 76 0 50 24", 3.6f, Flame);
        b.Shape("M45 72 H55 L61 96 H39 Z", Flame, 4, 4);
        b.Shape(
            "M50 20 C60 20 64 26 66 30 C88 30 88 68 66 68 C64 82 36 82 34 68 C12 68 12 30 34 30 C36 26 40 20 50 20 Z",
            curio.Colour, 4.5f, 6);
        curio.Write(b, 50, 49, 36, curio.Colour.Dark(.72f));
    }

    /// <summary>On a leather cord, between two beads.</summary>
    static void Fang(Brush b, Curio curio)
    {
        b.Cord("M8 10 C14 32 30 38 44 34 M92 10 C86 32 70 38 56 34", 3.4f, WoodLight);
        b.Dot(27, 31, 6.5f, Flame, 3.4f, 3);
        b.Dot(73, 31, 6.5f, Flame, 3.4f, 3);
        b.Shape("M34 40 C32 66 44 88 66 96 C60 82 66 62 68 40 Z", curio.Colour, 4.5f, 7);
        b.Stroke("M42 50 C42 64 48 76 54 83", 4, White, .6f, .2f);
        b.Shape("M31 28 H70 L72 44 H29 Z", Gold, 4.2f, 4);
        b.Line("M38 36 H63", 2.6f, GoldDark);
    }

    /// <summary>A silver band with a drop of jade.</summary>
    static void FingerRing(Brush b, Curio curio)
    {
        // Two strokes on one oval make the band: 22 wide in ink, then 13 wide in colour, leaving
        // an outline of 4.5 inside and outside. They go straight to the canvas, so the brush's
        // Weight does not reach them.
        b.Canvas.DrawOval(50, 60, 32, 29, Paints.Line(22, Ink));
        b.Canvas.DrawOval(50, 60, 32, 29, Paints.Line(13, curio.Colour));
        b.Stroke("M20 72 C26 88 46 95 64 88", 6, curio.Colour.Dark(.4f), .4f, .4f);
        b.Stroke("M20 52 C22 45 27 39 33 36", 4.6f, White);
        b.Line("M17 62 l5 -4 M20 74 l5 -4 M83 62 l-5 -4 M80 74 l-5 -4", 2.6f, curio.Colour.Dark(.5f));
        b.Shape("M28 36 C28 26 72 26 72 36 L66 44 H34 Z", curio.Colour, 4.2f, 3);
        b.Shape("M33 28 C33 4 67 4 67 28 C60 35 40 35 33 28 Z", Emerald, 4.4f, 6);
        b.Stroke("M40 21 C41 16 45 13 49 13", 4, White);
    }

    static void Sachet(Brush b, Curio curio)
    {
        b.Line("M50 22 C30 0 70 0 50 22", 8.5f);
        b.Line("M50 22 C30 0 70 0 50 22", 3.4f, Jade);
        b.Shape("M45 78 H55 L61 98 H39 Z", Jade.Light(.2f), 3.8f, 3);
        b.Shape("M38 26 C10 32 6 62 22 78 C36 86 64 86 78 78 C94 62 90 32 62 26 Z", curio.Colour, 4.5f, 8);
        b.Shape("M34 18 C44 24 56 24 66 18 L62 30 C54 33 46 33 38 30 Z", curio.Colour.Light(.25f), 4, 3);
        b.Line("M39 28 H61", 4, Gold);
        // The three leaves share the pivot 50,74 and are placed 18 above it, so turning by -40, 0
        // and 40 spreads them into a fan.
        foreach (var turn in new[] { -40, 0, 40 }) b.Turned(turn, 50, 74, () => Effects.Strokes.Petal(b, 50, 56, 12, 0, Leaf));
    }
}
