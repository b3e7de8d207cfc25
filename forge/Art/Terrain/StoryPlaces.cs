using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Effects;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Terrain.Landscape;

namespace Halvex.Forge.Art.Terrain;

/// <summary>What stands behind the speakers of a story: a view for each land of the battlefields.</summary>
static class StoryPlaces
{
    public const int Lands = 5;

    const int Width = Scenes.Width, Height = Scenes.Height, Town = 3, Ash = 4;

    /// <param name="canvas">Of a whole screen.</param>
    /// <param name="land">Plain, autumn, snow, town or ash.</param>
    public static void Draw(SKCanvas canvas, int land)
    {
        var (sky, low, hills, near, far, house, tree, flakes) = land switch
        {
            0 => (Hex(0x8fb8c4), Hex(0xeee6c4), Hex(0x6f9c90), Hex(0xa9ba72), Hex(0x86a05e), "camp", "willow", Leaf),
            1 => (Hex(0xdfa578), Hex(0xf6e0b4), Hex(0xa87a62), Hex(0xd2ad6c), Hex(0xb48a50), "gate", "maple", Flame),
            2 => (Hex(0x9fb4c6), Hex(0xeff1ec), Hex(0x8aa4b0), Hex(0xe2e7e4), Hex(0xc2d0d2), "tower", "snow-pine", White),
            Town => (Hex(0x9fbcc0), Hex(0xf6e0c0), Hex(0x7f9c98), Hex(0xd8c39a), Hex(0xbca67c), "palace", "plum", Rose),
            _ => (Hex(0x333a58), Hex(0xd08058), Hex(0x4a4258), Hex(0x77705c), Hex(0x58544a), "camp", "bare", Amber),
        };
        Sky(canvas, Width, Height, sky, low, low);
        Sun(canvas, 230 + land * 50, 236, 62, land == Ash ? GoldLight : Flame);
        Clouds(canvas, land < 2 ? 500 : 150, 190, .9f, land == Ash ? Hex(0xb8a4b0) : PaperLight);
        if (land < 2)
            Birds(canvas, 400, 290, .8f);
        Peaks(canvas, 560, hills.Light(.3f), land + 11, (220, 90, 230), (470, 100, 280));
        Peaks(canvas, 580, hills, land + 21, (70, 120, 370), (610, 100, 300));
        Scenes.Ground(canvas, 500, near, far);

        var b = new Brush(canvas);
        if (land == Ash)
            foreach (var x in new[] { 130, 250, 400, 520 }) Strokes.Flame(b, x, 506, 90 + x % 50, x % 9 - 4, Flame, GoldLight);
        Scenes.Thing(canvas, land == Town ? "pagoda" : "banner", 190, 536, 1.3f, Cinnabar);
        Scenes.Thing(canvas, land == Town ? "house" : "banner", 462, 534, 1.3f, River);
        Scenes.Thing(canvas, house, 324, 548, 1.7f, land == Town ? Cinnabar : Slate);
        foreach (var (x, y, scale) in new[] { (70f, 560f, 1.8f), (572, 552, 1.7f), (12, 690, 2.6f), (634, 680, 2.5f) })
            Scenes.Thing(canvas, tree, x, y, scale, flip: x > Width / 2);

        var chance = new Random(land);
        void Flake() => b.Shape(land == 2 ? "M-4 0 A4 4 0 1 0 4 0 A4 4 0 1 0 -4 0 Z" : "M-5 0 C-2 -5 3 -5 6 0 C3 4 -2 4 -5 0 Z",
            flakes.Light(.2f), land is 2 or Ash ? 0 : 1.4f, 0);
        for (var i = 0; i < (land == 2 ? 140 : 44); i++)
            b.At(chance.Next(Width), 100 + chance.Next(900), Flake, chance.Next(360), .6f + chance.NextSingle());
    }
}
