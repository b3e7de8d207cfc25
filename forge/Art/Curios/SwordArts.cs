/*
 * Paints groups of flying swords before a background that shows their element. The key of the
 * table chooses the formation and the curio's mark chooses the element, so both vary freely. Of
 * joins the two: it looks up the element while drawing, paints its background, and then the swords
 * in the order of their places.
 */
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

    /// <summary>
    /// Later places are painted over earlier ones, so the main sword stands last. The fan therefore
    /// counts -2, 2, -1, 1, 0: i = 2 gives the place 24, 8 with a turn of 214, and i = 0 the
    /// upright middle.
    /// </summary>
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

    /// <summary>
    /// Pairs a kind of sword with what is painted behind it. Backgrounds are drawn around 0,0,
    /// which Of has moved to the middle of the picture. An empty mark is a valid key, with plain
    /// swords and no background.
    /// </summary>
    static readonly Dictionary<string, (int Sword, Action<Brush, SKColor> Behind)> Elements = new()
    {
        [""] = (FlyingSwords.Plain, (_, _) => { }
        ),
        ["speed"] = (FlyingSwords.Plain, Aura.Streaks),
        ["blow"] = (FlyingSwords.Plain, (b, colour) => Burst(b, 0, 0, 42, colour, GoldLight)),
        ["cut"] = (FlyingSwords.Plain, (b, colour) => Slash(b, "M-40 -26 C-4 -34 34 0 34 42", 20, colour)),
        ["gold"] = (FlyingSwords.Golden, Aura.Rays),
        ["fire"] = (FlyingSwords.Fire, (b, colour) => Flame(new Brush(b.Canvas) { Weight = .4f }, -4, 28, 66, 0, colour, GoldLight)),
        ["frost"] = (FlyingSwords.Frost, Aura.Snowflake),
        ["thunder"] = (FlyingSwords.Thunder, Bolts),
        ["wind"] = (FlyingSwords.Wind, Aura.Whirl),
    };

    /// <summary>
    /// Must stay below Formations, because static fields are initialised in the order in which they
    /// are written, and this one reads the other at once.
    /// </summary>
    public static readonly Dictionary<string, Shape> All = Formations.ToDictionary(named => named.Key, named => Of(named.Value));

    static Shape Of(Place[] formation) => (b, curio) => b.At(50, 50, () =>
    {
        var (sword, behind) = Elements.Named(curio.Mark);
        behind(b, curio.Colour);
        foreach (var place in formation)
        {
            // Dividing by the scale gives small and large swords equally thick outlines: a scale
            // of .36 gets a weight of 1.72, and either way the product is .62.
            var bold = new Brush(b.Canvas) { Weight = .62f / place.Scale };
            b.At(place.X, place.Y, () => FlyingSwords.Draw(bold, sword), place.Turn, place.Scale);
        }
    });

    /// <summary>
    /// Puts a sword on a circle and turns it along with its position, so it keeps the same angle to
    /// its spoke. The second sword of the wheel, at 60 degrees, gets a turn of 60 - 90 = -30.
    /// </summary>
    static Place Around(float degrees, float radius, float turn, float scale)
    {
        var at = On(float.DegreesToRadians(degrees), radius);
        return new(at.X, at.Y, degrees + turn, scale);
    }

    static void Bolts(Brush b, SKColor colour)
    {
        Aura.Zigzag(b, -20, -14, colour);
        Aura.Zigzag(b, 20, 14, colour);
    }
}
