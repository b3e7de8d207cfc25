using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Effects;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>The tower under its yellow sky, the room where its arms are made, and the abyss below it.</summary>
static class TowerPictures
{
    const int Width = Scenes.Width, Height = Scenes.Height, StoreyHeight = 256;

    public static Bank Bank(Kit kit) => new("Tower",
    [
        Frames.Unknown(kit.Letters),
        Screen("sky", YellowSky), Screen("armoury", c => Armoury(new(kit, c))), Screen("abyss", c => Abyss(new(kit, c))),
        new("storey", Width, StoreyHeight, c => Storey(new(c))) { Density = 1.5f },
        new("roof", Width, 440, c => Roof(new(c))) { Density = 1.5f },
    ]);

    static Sprite Screen(string name, Action<SKCanvas> draw) => new(name, Width, Height, draw) { Density = 1.25f };

    static void YellowSky(SKCanvas c)
    {
        Landscape.Sky(c, Width, Height, Ochre, Saffron, Hex(0xf6e6b8));
        Landscape.Sun(c, 320, 400, 190, GoldLight);
        Landscape.Peaks(c, 1000, Hex(0xb9a770), 7, (10, 110, 380), (630, 110, 440));
        Landscape.Birds(c, 470, 200, 1.2f);
        foreach (var (x, y) in new[] { (70, 240), (590, 470), (30, 690), (620, 790) }) Landscape.Clouds(c, x, y, 1, PaperLight);
    }

    /// <summary>An open hall under its eaves. One stands on the other without a seam.</summary>
    static void Storey(Brush b)
    {
        var wall = Ochre.Mix(LacquerRed, .35f);
        b.Canvas.DrawRect(40, 0, 560, StoreyHeight, Paints.Down(60, 200, wall.Dark(.45f), wall));
        for (var x = 78; x < 560; x += 124)
        {
            b.Shape($"M{x} 98 h112 v74 h-112 Z", Saffron.Mix(wall, .45f), 2.6f, 0);
            for (var bar = 16; bar < 112; bar += 16) b.Line($"M{x + bar} 98 v74", 2, wall.Dark(.25f));
            b.Line($"M{x} 122 h112 M{x} 148 h112", 2, wall.Dark(.25f));
        }
        b.Shape("M40 186 H600 L622 216 H18 Z", WoodLight, 3.6f, 0);
        b.Shape("M18 216 H622 V258 H18 Z", Lacquer.Light(.06f), 4, 0);
        b.Line("M22 219 H618", 2.4f, Gold);
        foreach (var x in new[] { 30, 588 }) b.Shape($"M{x} 60 h22 v142 h-22 Z", Cinnabar, 4, 5);
        b.Shape("M26 62 H614 V82 H26 Z", LacquerRed, 3.6f, 0);
        for (var x = 56; x < 600; x += 44) b.Dot(x, 74, 3, Gold);
        Tiles(b, "M44 1 H596 C604 22 620 30 637 26 C634 52 618 64 590 64 H50 C22 64 6 52 3 26 C20 30 36 22 44 1 Z", 0, 64);
        foreach (var x in new[] { 14, 626 }) Lantern(b, x, 56);
    }

    static void Roof(Brush b)
    {
        b.Shape("M312 40 h16 v150 h-16 Z", Gold, 4, 3);
        foreach (var (y, radius) in new[] { (176, 30), (128, 23), (90, 17), (40, 24) }) b.Dot(320, y, radius, y == 40 ? Flame : Gold, 4.4f, 5);
        b.Shape("M60 400 H580 V442 H60 Z", LacquerRed, 4, 0);
        Tiles(b, "M284 196 H356 C400 310 520 384 636 356 C630 400 606 416 570 416 H70 C34 416 10 400 4 356 C120 384 240 310 284 196 Z", 196, 416);
    }

    static void Tiles(Brush b, string roof, int top, int bottom)
    {
        b.Shape(roof, Teal, 0, 8);
        b.Inside(roof, () =>
        {
            for (var x = -300; x <= 300; x += 20) b.Line($"M{320 + x * (top == 0 ? .92f : .14f)} {top} L{320 + x * 1.04f} {bottom}", 2.6f, Teal.Dark(.35f));
            b.Line($"M0 {bottom - 6} H640", 6, Gold);
        });
        using var edge = b.Path(roof);
        b.Outline(edge, 4.4f);
    }

    static void Lantern(Brush b, float x, float y)
    {
        b.Line($"M{x} {y} v54", 2.4f);
        b.Dot(x, y + 26, 11, Flame, 3, 3);
    }

    /// <summary>A round window, and before it the table on which a piece is shown.</summary>
    static void Armoury(Stage s)
    {
        var b = new Brush(s.Canvas);
        s.Canvas.DrawRect(0, 0, Width, Height, Paints.Down(100, 520, Lacquer, LacquerRed.Dark(.15f)));
        b.Dot(320, 352, 122, Wood, 5, 0);
        b.Dot(320, 352, 108, Saffron.Mix(Ochre, .35f), 4, 0);
        Landscape.Clouds(s.Canvas, 300, 410, .5f, PaperLight);
        foreach (var x in new[] { 118, 496 })
        {
            b.Shape($"M{x} 80 h26 v420 h-26 Z", Cinnabar.Dark(.15f), 4, 6);
            b.Shape($"M{x - 6} 470 h38 v24 h-38 Z", Gold, 3.6f, 3);
        }
        b.Shape("M-10 492 H650 V1150 H-10 Z", Wood.Dark(.25f), 4.4f, 0);
        for (var x = -2; x <= 2; x++) b.Line($"M{320 + x * 130} 494 L{320 + x * 190} 680", 2.4f, Wood.Dark(.5f));
        b.Shape("M196 462 H444 L432 536 H208 Z", Lacquer, 4.4f, 0);
        b.Shape("M178 446 H462 V464 H178 Z", Gold, 4, 3);
        s.Thing("gold-chest", 574, 520, 92);
    }

    static void Abyss(Stage s)
    {
        var (b, rock) = (new Brush(s.Canvas), Hex(0x2c2440));
        Landscape.Sky(s.Canvas, Width, 700, Hex(0x1c162c), Plum, Cinnabar);
        Landscape.Sun(s.Canvas, 320, 410, 214, Flame);
        Landscape.Peaks(s.Canvas, 760, Plum.Dark(.3f), 5, (110, 70, 300), (540, 70, 340));
        Landscape.Peaks(s.Canvas, 800, rock, 2, (0, 90, 600), (644, 90, 560));
        foreach (var x in new[] { -1, 1 })
        {
            for (var link = 0; link < 9; link++)
                b.Turned(x * -32, 320 + x * (130 + link * 24), 300 - link * 13, () =>
                    b.Line($"M{320 + x * (130 + link * 24) - 14} {300 - link * 13} a14 7 0 1 0 28 0 a14 7 0 1 0 -28 0", 4.4f, Ink));
        }
        foreach (var x in new[] { 150, 490 }) Strokes.Flame(new(s.Canvas) { Weight = .3f }, x, 620, 170, x % 7 - 3, Violet, Rose);
        b.Shape("M-10 640 C80 610 130 600 170 578 H470 C520 604 580 612 650 634 V1150 H-10 Z", Plum.Light(.22f), 5, 10);
        foreach (var x in new[] { 30, 104, 230, 410 }) Strokes.Flame(new(s.Canvas) { Weight = .6f }, x, 668, 76, x % 9 - 4, Violet, Rose);
    }
}
