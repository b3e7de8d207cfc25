/*
 * Paints what surrounds a curio, as entries with one action for beneath it and one for over it,
 * either of which may be null. Curio.Draw gets an entry through Of, moves the origin to the middle
 * of its square, runs Behind, paints the shape, and then runs Before about the same point. The
 * entries are static and keep nothing between calls, since the brush is handed in each time.
 */
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Effects.Strokes;

namespace Halvex.Forge.Art.Curios;

/// <summary>Weather, light and motion around a curio. Drawn about (0, 0), within a circle of 50 units.</summary>
sealed record Aura(Action<Brush>? Behind = null, Action<Brush>? Before = null)
{
    /// <summary>The inside of an emblem's rim.</summary>
    const string Disc = "M-53 2 A53 53 0 1 1 53 2 A53 53 0 1 1 -53 2 Z";

    /// <summary>
    /// The empty name has an entry too, so Curio.Draw can look up a row without an aura like any
    /// other. Palette.Flame is written out because Strokes also brings in a Flame.
    /// </summary>
    static readonly Dictionary<string, Aura> All = new()
    {
        [""] = new(),
        ["rays"] = new(b => Rays(b, Saffron)),
        ["streaks"] = new(b => Streaks(b, PaperLight)),
        ["frost"] = new(b => Snowflake(b, White)),
        ["whirl"] = new(b => Whirl(b, Celadon)),
        ["burst"] = new(b => Burst(b, 0, 0, 49, Palette.Flame, GoldLight)),
        ["cut"] = new(b => Slash(b, "M-42 -24 C-4 -46 44 -6 32 42", 20, Sky)),
        ["blood"] = new(b => Slash(b, "M-44 -16 C-8 -30 30 -6 40 34", 20, Palette.Flame)),
        ["rain"] = new(b => b.Stroke("M-30 -44 l-8 22 M-42 4 l-6 20 M-28 24 l-7 22 M34 -44 l-8 22 M47 -20 l-7 20 M42 20 l-8 24", 6, River)),
        ["sun"] = new(b => b.Dot(6, -8, 34, Palette.Flame, 4, 6)),
        ["moon"] = new(b => b.Dot(-8, -8, 38, GoldLight, 4, 6)),
        ["bolts"] = new(Bolts),
        ["flames"] = new(Flames),
        ["ripples"] = new(Ripples),
        ["return"] = new(Return),
        ["hills"] = new(Hills),
        ["dipper"] = new(Dipper),
        ["waves"] = new(Before: Waves),
        ["clouds"] = new(Before: b => Mist(b, White)),
        ["fumes"] = new(Before: b => Mist(b, Violet.Light(.3f))),
        ["petals"] = new(Before: b => Scatter((x, y, i) => Petal(b, x, y, 10, 40 + i * 70, i % 2 == 0 ? Rose : Leaf.Light(.2f)))),
        ["sparkles"] = new(Before: b => Scatter((x, y, i) => Star(b, x, y, 14 - i % 2 * 4, GoldLight, line: 2.2f))),
    };

    public static Aura Of(string name) => All.Named(name);

    public static void Streaks(Brush b, SKColor colour) =>
        b.Stroke("M-42 10 L8 -40 M-42 34 L0 -8 M-8 42 L42 -8 M-28 44 L16 0", 7, colour);

    public static void Rays(Brush b, SKColor colour)
    {
        // Starting at 15 gives twelve rays, the last at 345, with none on the upright or level
        // axis.
        for (var turn = 15; turn < 360; turn += 30) b.Turned(turn, 0, 0, () => b.Stroke("M14 0 H48", 8, colour.Light(.2f)));
    }

    public static void Snowflake(Brush b, SKColor colour)
    {
        for (var turn = 0; turn < 360; turn += 60) b.Turned(turn, 0, 0, () => b.Line("M0 0 H44 M38 -11 L27 0 L38 11", 4, colour.Fade(.7f)));
    }

    public static void Whirl(Brush b, SKColor colour)
    {
        for (var turn = 0; turn < 360; turn += 120) b.Turned(turn, 0, 0, () => b.Stroke("M4 10 C30 16 50 -16 20 -42", 12, colour));
    }

    /// <summary>
    /// The line width is divided by the scale, which then multiplies it back: at .5 it is 6.8 * .5
    /// = 3.4. The scale must not be 0.
    /// </summary>
    public static void Zigzag(Brush b, float x, float y, SKColor colour, float scale = 1) =>
        b.At(x, y, () => b.Shape("M4 -28 L-15 4 H-3 L-7 30 L16 -7 H4 L13 -28 Z", colour, 3.4f / scale, 0), scale: scale);

    static void Bolts(Brush b)
    {
        Zigzag(b, -32, -12, Saffron);
        Zigzag(b, 32, 10, Saffron);
    }

    static void Flames(Brush b)
    {
        // A second brush on the same canvas follows the moves and turns made through b, while its
        // half weight leaves b as it was.
        var fine = new Brush(b.Canvas) { Weight = .5f };
        foreach (var (x, y, size, turn) in new[] { (-20, 22, 50, -26), (18, 22, 50, 18), (-3, 28, 66, 0) })
            b.At(x, y, () => Flame(fine, 0, 0, size, 0, Palette.Flame, Amber), turn);
    }

    static void Ripples(Brush b)
    {
        foreach (var turn in new[] { 0, 180 })
            b.Turned(turn, 0, 0, () => b.Stroke("M27 -26 A37 37 0 0 1 27 26 M33 -34 A47 47 0 0 1 33 34", 6, GoldLight, .3f, .3f));
    }

    static void Return(Brush b)
    {
        foreach (var turn in new[] { 0, 180 })
            b.Turned(turn, 0, 0, () =>
                b.Shape("M-43 4 C-46 -30 -14 -52 16 -42 L20 -49 L34 -26 H8 L11 -33 C-12 -42 -38 -26 -43 4 Z", Amber, 3, 0));
    }

    /// <summary>
    /// Both hills run out to 60, past the rim, and are cut by the disc; the left one comes second
    /// and overlaps the right.
    /// </summary>
    static void Hills(Brush b) => b.Inside(Disc, () =>
    {
        b.Shape("M-10 60 C6 20 12 -30 26 -34 C38 -28 42 0 60 20 V60 Z", Celadon, 3.4f, 6);
        b.Shape("M-60 60 V10 C-40 -4 -36 -40 -22 -42 C-6 -36 0 20 36 60 Z", Jade.Light(.15f), 3.4f, 7);
    });

    /// <summary>The seven stars of the north.</summary>
    static void Dipper(Brush b)
    {
        SKPoint[] stars = [new(-41, 14), new(-39, -10), new(-28, -28), new(-10, -40), new(38, 2), new(40, 34), new(12, 41)];
        // The line follows the order of the points and stays open. It goes first, so that the
        // stars cover its corners.
        b.Canvas.DrawPath(Paths.Polygon(stars, closed: false), Paints.Line(3, River));
        foreach (var star in stars) b.Dot(star.X, star.Y, 5.5f, GoldLight, 2.8f);
    }

    static void Waves(Brush b) => b.Inside(Disc, () =>
    {
        // The back row of three comes first; the two of the front row, set in the gaps and 14
        // lower, then cover it in part.
        foreach (var (x, y) in new[] { (-32, 38), (0, 38), (32, 38), (-16, 52), (16, 52) })
        {
            b.Dot(x, y, 18, Sky, 3.4f);
            b.Line($"M{x - 10} {y - 1} A10 10 0 0 1 {x + 10} {y - 1}", 3.2f, White);
        }
    });

    static void Mist(Brush b, SKColor colour)
    {
        foreach (var (x, y, size) in new[] { (29, -22, 14), (-24, 32, 18), (20, 36, 15) }) Puff(b, x, y, size, colour);
    }

    static void Scatter(Action<float, float, int> draw)
    {
        // The index lets a caller vary the four places: petals turn by 40, 110, 180 and 250, and
        // sparkles measure 14, 10, 14 and 10.
        foreach (var (i, (x, y)) in new[] { (-31, -28), (-39, 14), (33, -27), (36, 24) }.Index()) draw(x, y, i);
    }
}
