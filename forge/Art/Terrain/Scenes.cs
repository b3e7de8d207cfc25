using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Terrain.Landscape;

namespace Halvex.Forge.Art.Terrain;

/// <summary>Painted backgrounds of a whole screen, 640 x 1140 units.</summary>
static class Scenes
{
    public const int Width = 640, Height = 1140;

    public static void Thing(SKCanvas canvas, string name, float x, float y, float scale, SKColor? owner = null, bool flip = false)
    {
        // Lines grow slower than the thing, or what stands near would look coarse.
        var b = new Brush(canvas) { Weight = scale > 1 ? MathF.Pow(scale, -.62f) : 1 };
        b.At(x, y, () =>
        {
            if (Plants.All.TryGetValue(name, out var plant)) plant(b);
            else Buildings.All[name](b, owner ?? Slate);
        }, 0, scale, flip);
    }

    /// <summary>Dawn over the river gorge, for the title.</summary>
    public static void Dawn(SKCanvas canvas)
    {
        Sky(canvas, Width, Height, Hex(0x9fb7b4), Hex(0xe9d9b4), Hex(0xf2c99a), Hex(0xf0e0c0), Hex(0xf0e0c0));
        Sun(canvas, 404, 470, 148, Flame.Mix(Cinnabar, .3f));
        Clouds(canvas, 250, 560, 1, PaperLight);
        Birds(canvas, 190, 400, 1.1f);
        Hills(canvas, Width, 900, 700, 50, Hex(0xa9b8ac), 4, .3f);
        Peaks(canvas, 860, Hex(0x93aca6), 6, (214, 84, 250), (340, 70, 170));
        Peaks(canvas, 880, Hex(0x5f8c8a), 3, (62, 140, 476), (604, 126, 376));
        Clouds(canvas, 580, 690, 1.1f, PaperLight);
        Peaks(canvas, 900, Hex(0x3f726e), 8, (506, 84, 220));
        Water(canvas, Width, 840, Height, Hex(0x3f807f), 6);
        Clouds(canvas, 50, 760, 1.3f, PaperLight);
        Thing(canvas, "pagoda", 62, 414, .8f);
        Thing(canvas, "pine", 606, 514, .74f, flip: true);
    }

    /// <summary>The player's city before blue hills, for the main menu.</summary>
    public static void City(SKCanvas canvas, SKColor owner)
    {
        Sky(canvas, Width, Height, Hex(0x86b0b8), Hex(0xecdfba), Hex(0xf0d0a0), Hex(0xcdb27a));
        Sun(canvas, 452, 262, 84, Flame);
        Clouds(canvas, 170, 232, .9f, PaperLight);
        Birds(canvas, 270, 176, .8f);
        Peaks(canvas, 600, Hex(0x8fb0ae), 2, (150, 110, 270), (500, 120, 250));
        Clouds(canvas, 540, 336, .8f, PaperLight);
        Peaks(canvas, 640, Hex(0x4f837c), 3, (24, 100, 320), (622, 96, 290));
        Thing(canvas, "pagoda", 122, 560, 1.15f, owner);
        Thing(canvas, "plum", 524, 590, 1.2f);
        Ground(canvas, 620, Hex(0xaab56e), Hex(0x849456));
        CityGate.Square(canvas);
        CityGate.Draw(canvas, owner);
        Thing(canvas, "pine", 30, 730, 1.25f);
        Thing(canvas, "plum", 616, 736, 1.4f, flip: true);
    }

    /// <summary>The peach garden, where the story begins.</summary>
    public static void Garden(SKCanvas canvas)
    {
        Sky(canvas, Width, Height, Hex(0xb4cfcb), Hex(0xf6e3d0), Hex(0xf0cdbb));
        Sun(canvas, 330, 236, 62, Flame);
        Clouds(canvas, 520, 190, .9f, PaperLight);
        Peaks(canvas, 560, Hex(0xa3bdb4), 4, (220, 90, 230), (470, 100, 280));
        Peaks(canvas, 580, Hex(0x6f9c90), 9, (70, 120, 370), (610, 100, 300));
        Ground(canvas, 500, Hex(0xa9ba72), Hex(0x86a05e));
        Thing(canvas, "house", 330, 540, 1.5f, Earth);
        (float, float, float)[] trees =
            [(70, 560, 1.9f), (568, 552, 1.8f), (206, 536, 1.1f), (446, 534, 1.15f), (22, 690, 2.7f), (626, 680, 2.6f)];
        foreach (var (x, y, scale) in trees) Thing(canvas, "plum", x, y, scale, flip: x > 320);
        var chance = new Random(5);
        var b = new Brush(canvas);
        void Petal() => b.Shape("M-5 0 C-2 -5 3 -5 6 0 C3 4 -2 4 -5 0 Z", Rose.Light(.25f), 1.4f, 0);
        for (var i = 0; i < 60; i++) b.At(chance.Next(Width), 120 + chance.Next(900), Petal, chance.Next(360), .7f + chance.NextSingle());
    }

    public static void Ground(SKCanvas canvas, float top, SKColor near, SKColor far)
    {
        canvas.DrawRect(0, top, Width, Height - top, Paints.Down(top, Height, far.Mix(near, .3f), near, near.Dark(.12f)));
        var chance = new Random(9);
        for (var i = 0; i < 9; i++)
        {
            using var patch =
                Paths.Blot(chance.Next(Width), top + 30 + chance.Next((int)(Height - top)), 60 + chance.Next(90), .34f, chance);
            canvas.DrawPath(patch, Paints.Fill(near.Light(.12f).Fade(.5f)));
        }
        for (var i = 0; i < 70; i++)
        {
            float x = chance.Next(Width), y = top + 16 + chance.NextSingle() * (Height - top);
            Tuft(canvas, x, y, .5f + (y - top) / 500, near);
        }
    }
}
