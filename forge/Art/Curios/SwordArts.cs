using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Effects.Strokes;

namespace Halvex.Forge.Art.Curios;

/// <summary>Flying swords in formation. The curio's mark names their element, which shows behind them.</summary>
static class SwordArts
{
    /// <summary>A sword's middle from the middle of the picture, its turn from pointing down, and its scale.</summary>
    readonly record struct Place(float X, float Y, float Turn, float Scale);

    static readonly Dictionary<string, Place[]> Formations = new()
    {
        ["one-sword"] = [new(0, 0, -135, .8f)],
        ["falling-sword"] = [new(0, -4, 0, .74f)],
        ["level-sword"] = [new(0, 0, -90, .72f)],
        ["crossed-swords"] = [new(0, 0, -138, .76f), new(0, 0, 138, .76f)],
        ["passing-swords"] = [new(-10, -13, -125, .58f), new(10, 13, 55, .58f)],
        ["sword-rain"] = [new(-26, -8, 16, .46f), new(28, 2, 16, .46f), new(0, 2, 16, .64f)],
        ["sword-file"] = [new(-20, -16, -130, .46f), new(14, 22, -130, .46f), new(4, -3, -130, .66f)],
        ["sword-fan"] = [.. new[] { -2, 2, -1, 1, 0 }.Select(i => new Place(i * 12, i * i * 3 - 4, 180 + i * 17, .54f))],
        ["sword-wheel"] = [.. Enumerable.Range(0, 6).Select(i => Around(i * 60, 27, -90, .36f))],
        ["sword-ring"] = [.. Enumerable.Range(0, 3).Select(i => Around(i * 120 + 20, 22, -12, .54f))],
    };

    static readonly Dictionary<string, (int Sword, Action<Brush, SKColor> Behind)> Elements = new()
    {
        [""] = (FlyingSwords.Plain, (_, _) => { }
        ),
        ["speed"] = (FlyingSwords.Plain, Streaks),
        ["blow"] = (FlyingSwords.Plain, (b, colour) => Burst(b, 0, 0, 42, colour, GoldLight)),
        ["cut"] = (FlyingSwords.Plain, (b, colour) => Slash(b, "M-40 -26 C-4 -34 34 0 34 42", 20, colour)),
        ["gold"] = (FlyingSwords.Golden, Rays),
        ["fire"] = (FlyingSwords.Fire, (b, colour) => Flame(new Brush(b.Canvas) { Weight = .4f }, -4, 28, 66, 0, colour, GoldLight)),
        ["frost"] = (FlyingSwords.Frost, Snowflake),
        ["thunder"] = (FlyingSwords.Thunder, Bolts),
        ["wind"] = (FlyingSwords.Wind, Whirl),
    };

    public static readonly Dictionary<string, Shape> All = Formations.ToDictionary(named => named.Key, named => Of(named.Value));

    static Shape Of(Place[] formation) => (b, curio) => b.At(50, 50, () =>
    {
        var (sword, behind) = Elements.Named(curio.Mark);
        behind(b, curio.Colour);
        foreach (var place in formation)
        {
            var bold = new Brush(b.Canvas) { Weight = .62f / place.Scale };
            b.At(place.X, place.Y, () => FlyingSwords.Draw(bold, sword), place.Turn, place.Scale);
        }
    });

    static Place Around(float degrees, float radius, float turn, float scale)
    {
        var at = On(float.DegreesToRadians(degrees), radius);
        return new(at.X, at.Y, degrees + turn, scale);
    }

    static void Streaks(Brush b, SKColor colour) => b.Stroke("M-42 10 L8 -40 M-42 34 L0 -8 M-8 42 L42 -8 M-28 44 L16 0", 7, colour);

    static void Rays(Brush b, SKColor colour)
    {
        for (var turn = 15; turn < 360; turn += 30) b.Turned(turn, 0, 0, () => b.Stroke("M14 0 H48", 8, colour.Light(.2f)));
    }

    static void Snowflake(Brush b, SKColor colour)
    {
        for (var turn = 0; turn < 360; turn += 60) b.Turned(turn, 0, 0, () => b.Line("M0 0 H44 M38 -11 L27 0 L38 11", 4, colour.Fade(.7f)));
    }

    static void Bolts(Brush b, SKColor colour)
    {
        foreach (var (x, y) in new[] { (-20, -14), (20, 14) })
            b.At(x, y, () => b.Shape("M4 -28 L-15 4 H-3 L-7 30 L16 -7 H4 L13 -28 Z", colour, 3.4f, 0));
    }

    static void Whirl(Brush b, SKColor colour)
    {
        for (var turn = 0; turn < 360; turn += 120) b.Turned(turn, 0, 0, () => b.Stroke("M4 10 C30 16 50 -16 20 -42", 12, colour));
    }
}
