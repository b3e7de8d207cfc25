using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Icons;

/// <summary>The swords that fly by themselves, "jian_00" on. They point down; the game turns them from there.</summary>
static class FlyingSwords
{
    sealed record Look(string Blade, SKColor Metal, SKColor Light, SKColor Grip, SKColor Trim, string Mark = "");

    const string
        Straight = "M15 44 L16.5 116 L24 138 L31.5 116 L33 44 Z",
        Leaf = "M17 44 C13 66 12 84 16 104 C18 118 21 128 24 140 C27 128 30 118 32 104 C36 84 35 66 31 44 Z",
        Broad = "M10 44 L12 108 L24 138 L36 108 L38 44 Z",
        Wave = "M16 44 C10 56 20 64 14 76 C9 88 20 94 17 106 C16 120 21 130 24 140 C27 130 32 120 31 106 C28 94 39 88 34 76 C28 64 38 56 32 44 Z",
        Sabre = "M17 44 C15 74 12 104 10 138 C26 124 34 96 32 44 Z",
        Thorn = "M17 44 L16 70 L10 66 L16 84 L17 104 L12 102 L18 118 L24 140 L30 118 L36 102 L31 104 L32 84 L38 66 L32 70 L31 44 Z";

    static readonly Look[] Looks =
    [
        new(Straight, Steel, White, LacquerRed, Gold),
        new(Leaf, Hex(0x7fc4a4), Hex(0xd8f4e2), Teal, GoldLight, "wave"),
        new(Wave, Hex(0xf08a3c), GoldLight, LacquerRed, Gold, "flame"),
        new(Straight, Hex(0x8fd0e8), White, River, Steel, "frost"),
        new(Broad, Hex(0xe6b84a), Hex(0xfff0b8), Cinnabar, GoldDark, "dots"),
        new(Sabre, Hex(0xb49ad8), Hex(0xf0e4ff), Plum, Gold, "bolt"),
        new(Leaf, Hex(0xe88a98), Hex(0xffe2e0), Jade, GoldLight, "petal"),
        new(Thorn, Hex(0x5d6478), Hex(0xb8c2d8), Ink, Cinnabar, "dots"),
        new(Broad, Hex(0x4f9a8c), Hex(0xbdf0e0), LacquerRed, Gold, "scale"),
        new(Straight, Hex(0xc99058), Hex(0xf6dcae), Wood, Jade, "wave"),
        new(Wave, Hex(0xd4473a), Hex(0xffb49a), Ink, Gold, "flame"),
        new(Leaf, Hex(0xf4ead0), White, Gold, Sky, "star"),
    ];

    public static IEnumerable<Sprite> All() =>
        Looks.Select((look, i) => new Sprite($"jian_{i:00}", 24, 72, c =>
        {
            c.Scale(.5f);
            Draw(c, look);
        })
        { Density = 4 });

    static void Draw(SKCanvas canvas, Look look)
    {
        var b = new Brush(canvas);
        b.Stroke("M24 8 C30 3 34 8 38 2", 5, look.Trim.Mix(Cinnabar, .5f), .8f, .5f);
        b.Shape(look.Blade, look.Metal, 4, 5);
        b.Inside(look.Blade, () =>
        {
            b.Stroke("M20 44 L21 124", 3.6f, look.Light, .9f, .1f);
            Mark(b, look);
        });
        b.Line("M24 50 L24 122", 1.6f, look.Metal.Dark(.4f));
        b.Shape("M20 14 L28 14 L28 38 L20 38 Z", look.Grip, 3.6f, 3);
        b.Line("M20 20 L28 23 M20 27 L28 30", 1.8f, look.Trim);
        b.Shape("M6 34 C10 42 18 40 24 46 C30 40 38 42 42 34 C40 48 32 50 24 54 C16 50 8 48 6 34 Z", look.Trim, 3.6f, 3);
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
                case "petal": b.Shape($"M28 {y - 5} C32 {y - 2} 32 {y + 2} 28 {y + 5} C25 {y + 2} 25 {y - 2} 28 {y - 5} Z", tone, 0, 0); break;
                case "scale": b.Stroke($"M24 {y} C26 {y + 6} 32 {y + 6} 35 {y}", 2.4f, tone, .6f, .6f); break;
                case "wave": b.Stroke($"M24 {y} C27 {y - 5} 30 {y + 5} 34 {y}", 2.4f, tone, .6f, .6f); break;
            }
        }
    }
}
