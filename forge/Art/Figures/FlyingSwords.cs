using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>The swords that fly by themselves, "jian_00" on. They point down; the game turns them from there.</summary>
static class FlyingSwords
{
    sealed record Look(string Blade, SKColor Metal, SKColor Light, SKColor Grip, SKColor Trim, string Mark = "");

    const string
        Straight = "M14 44 L15.5 120 L24 139 L32.5 120 L34 44 Z",
        Leaf = "M16 44 C12 66 10 84 14 104 C17 118 21 128 24 140 C27 128 31 118 34 104 C38 84 36 66 32 44 Z",
        Broad = "M9 44 L11 112 L24 139 L37 112 L39 44 Z",
        Wave =
            "M15 44 C9 56 19 64 13 76 C8 88 18 94 15 106 C15 120 21 130 24 140 " +
            "C27 130 33 120 33 106 C30 94 40 88 35 76 C29 64 39 56 33 44 Z",
        Forked = "M15 44 L10 76 L17 73 L11 104 L18 101 L24 140 L37 92 L30 95 L38 64 L32 66 L34 44 Z",
        Thorn = "M16 44 L15 70 L9 66 L15 84 L16 104 L11 102 L17 118 L24 140 L31 118 L37 102 L32 104 L33 84 L39 66 L33 70 L32 44 Z";

    /// <summary>The swords that talent cards name by their "swordid".</summary>
    public const int Plain = 0, Thunder = 6, Fire = 7, Frost = 8, Golden = 9, Wind = 10;

    static readonly Look[] Looks =
    [
        new(Straight, Hex(0xe8eef2), White, LacquerRed, Gold),
        new(Straight, Hex(0xa9d2ee), White, River, GoldLight, "star"),
        new(Leaf, Hex(0xf2a0ac), Hex(0xffe2e0), Jade, GoldLight, "petal"),
        new(Straight, Hex(0x6fc0b0), Hex(0xd0f6e8), LacquerRed, Gold, "scale"),
        new(Leaf, Hex(0xfaf0d4), White, Gold, Sky, "star"),
        new(Straight, Hex(0xe8604c), Hex(0xffc4aa), Ink, Gold, "dots"),
        new(Forked, Hex(0xbb9cec), Hex(0xf4eaff), Plum, GoldLight, "bolt"),
        new(Wave, Hex(0xf58c3a), GoldLight, LacquerRed, Gold, "flame"),
        new(Thorn, Hex(0x9adcf4), White, River, Steel, "frost"),
        new(Broad, Hex(0xf2c652), Hex(0xfff4c4), Cinnabar, Gold, "dots"),
        new(Leaf, Hex(0x8fdcb4), Hex(0xe4fcec), Teal, GoldLight, "wave"),
        new(Thorn, Hex(0x5d6478), Hex(0xb8c2d8), Ink, Cinnabar, "dots"),
    ];

    public static IEnumerable<Sprite> All() => Looks.Select((_, number) => new Sprite($"jian_{number:00}", 24, 72, c =>
    {
        c.Translate(12, 36);
        c.Scale(.5f);
        Draw(new Brush(c), number);
    })
    { Density = 4 });

    /// <summary>A sword of 144 units about (0, 0).</summary>
    public static void Draw(Brush b, int number) => b.At(-24, -72, () => Draw(b, Looks[number]));

    static void Draw(Brush b, Look look)
    {
        b.Shape("M25 10 C30 2 38 2 45 5 L40 9 L45 15 L38 15 L38 22 C33 18 32 12 25 10 Z", Flame, 2.6f, 2);
        b.Shape(look.Blade, look.Metal, 4, 7);
        b.Inside(look.Blade, () =>
        {
            b.Stroke("M20 44 L21 124", 3.6f, look.Light, .9f, .1f);
            Mark(b, look);
        });
        b.Line("M24 50 L24 122", 1.6f, look.Metal.Dark(.4f));
        b.Shape("M20 14 L28 14 L28 38 L20 38 Z", look.Grip, 3.6f, 3);
        b.Line("M20 20 L28 23 M20 27 L28 30", 1.8f, look.Trim);
        b.Shape(
            "M24 35 C18 35 12 36 8 39 C2 43 5 52 12 50 C17 48 20 50 24 55 C28 50 31 48 36 50 C43 52 46 43 40 39 C36 36 30 35 24 35 Z",
            look.Trim, 3.6f, 3);
        b.Dot(24, 43, 3.6f, look.Light.Mix(look.Metal, .3f), 2);
        b.Dot(24, 11, 5.6f, look.Trim, 3.2f, 2);
    }

    static void Mark(Brush b, Look look)
    {
        var tone = look.Light.Fade(.9f);
        for (var i = 0; i < 4; i++)
        {
            var y = 62 + i * 16;
            switch (look.Mark)
            {
                case "dots": b.Dot(28, y, 2.2f, tone); break;
                case "star": b.Shape($"M28 {y - 4} L30 {y} L28 {y + 4} L26 {y} Z", Sky, 0, 0); break;
                case "flame": b.Stroke($"M30 {y + 8} C24 {y + 2} 32 {y - 2} 27 {y - 8}", 4, tone); break;
                case "frost": b.Line($"M25 {y} L33 {y - 5} M25 {y} L33 {y + 5}", 1.8f, tone); break;
                case "bolt": b.Line($"M29 {y - 7} L25 {y} L30 {y} L26 {y + 7}", 1.8f, GoldLight); break;
                case "petal":
                    b.Shape($"M28 {y - 5} C32 {y - 2} 32 {y + 2} 28 {y + 5} C25 {y + 2} 25 {y - 2} 28 {y - 5} Z", tone, 0, 0);
                    break;
                case "scale": b.Stroke($"M24 {y} C26 {y + 6} 32 {y + 6} 35 {y}", 2.4f, tone, .6f, .6f); break;
                case "wave": b.Stroke($"M24 {y} C27 {y - 5} 30 {y + 5} 34 {y}", 2.4f, tone, .6f, .6f); break;
            }
        }
    }
}
