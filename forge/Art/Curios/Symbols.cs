/*
 * Paints interface signs, and a single written character, in the curio's colour. Most signs are
 * just path data: Of turns one or two path strings into a drawing for the table. The cog is
 * computed point by point, and the two transfer signs share one cloud under different arrows.
 */
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>Signs that everybody knows from other programs, and a bare character.</summary>
static class Symbols
{
    const string Cloud = "M24 62 C0 60 2 32 22 32 C24 4 62 2 68 26 C98 20 104 62 76 62 Z";

    public static readonly Dictionary<string, Shape> All = new()
    {
        ["word"] = (b, curio) => curio.Write(b, 50, 52, 84, curio.Colour, Ink),
        ["cog"] = Cog,
        ["pause"] = Of("M22 14 H42 V86 H22 Z M58 14 H78 V86 H58 Z"),
        ["play"] = Of("M24 12 L86 50 L24 88 Z"),
        ["fast"] = Of("M8 20 L48 46 V20 L94 50 L48 80 V54 L8 80 Z"),
        ["notes"] = Of("M32 20 L86 8 V68 C86 86 56 88 56 72 C56 62 68 58 77 61 V28 L41 36 V78 C41 96 11 98 11 82 C11 72 23 68 32 71 Z"),
        ["speaker"] = Of("M8 36 H26 L50 14 V86 L26 64 H8 Z", "M64 36 Q74 50 64 64 M76 22 Q98 50 76 78"),
        ["cycle"] = Of("M92 14 V46 H60 Z M8 86 V54 H40 Z", "M17 40 C26 10 62 8 78 32 M83 60 C74 90 38 92 22 68"),
        ["question"] = Of("M41 84 a9 9 0 1 1 18 0 a9 9 0 1 1 -18 0 Z", "M29 32 C29 4 74 6 72 32 C70 48 50 46 50 62"),
        ["exit"] = Of("M36 42 H66 V26 L94 50 L66 74 V58 H36 Z", "M52 24 V13 H14 V87 H52 V76"),
        ["bin"] = Of("M22 36 H78 L72 92 H28 Z M14 18 H38 V8 H62 V18 H86 V29 H14 Z"),
        ["upload"] = (b, curio) => Transfer(b, curio, "M50 38 L74 66 H59 V92 H41 V66 H26 Z"),
        ["download"] = (b, curio) => Transfer(b, curio, "M50 94 L74 66 H59 V40 H41 V66 H26 Z"),
    };

    /// <summary>
    /// Returns a drawing that keeps the paths and reads the colour when it is called. The optional
    /// open path is stroked first, so the filled shape covers its ends where they meet. Without it,
    /// that step is skipped.
    /// </summary>
    static Shape Of(string filled, string? drawn = null) => (b, curio) =>
    {
        if (drawn is not null) b.Cord(drawn, 10, curio.Colour);
        b.Shape(filled, curio.Colour, 5.5f, 4);
    };

    static void Cog(Brush b, Curio curio)
    {
        // Of the 32 points, four make a tooth: two at radius 44, two at 32, so eight teeth. The
        // shift by .5 sets a tooth's outer points 5.6 degrees to either side of its axis. The path
        // is disposed when the method ends, after the drawing has used it.
        using var teeth = Paths.Polygon([.. Enumerable.Range(0, 32).Select(i =>
            new SKPoint(50, 50) + Effects.Strokes.On((i - .5f) * MathF.Tau / 32, i % 4 < 2 ? 44 : 32))]);
        b.Shape(teeth, curio.Colour, 5.5f, 4);
        b.Dot(50, 50, 13, Gold, 5, 4);
    }

    /// <summary>
    /// The white cloud goes first, so the arrow remains whole on top of it.
    /// </summary>
    static void Transfer(Brush b, Curio curio, string arrow)
    {
        b.Shape(Cloud, White, 5, 5);
        b.Shape(arrow, curio.Colour, 5, 4);
    }
}
