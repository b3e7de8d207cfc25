using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;
using Halvex.Forge.Art.Interface;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>Backgrounds, flags, the world map and the skins of the interface.</summary>
static class PictureBanks
{
    public static Bank MainUI(Kit kit) => new("MainUI",
    [
        Frames.Unknown(kit.Letters),
        .. Enumerable.Range(0, 4).Select(i => new Sprite($"flag_{i + 1}", 44, 48, c => Flag(c, i / 4f)) { Density = 3 }),
        .. Enumerable.Range(0, 6).Select(i => Background($"Scene_{i + 1}_1", c => Arenas.Draw(c, i))),
        .. Enumerable.Range(1, 4).Select(group => Background($"city_{group}", c => Scenes.City(c, Faction[group]))),
        Background("title", Scenes.Dawn), Background("garden", Scenes.Garden), Background("wash", Wash),
        new("surround", Surround.Width, Surround.Height, Surround.Draw) { Density = 1, Tiles = true },
        .. TitlePictures.All(kit),
        .. Banners.All(kit),
        new("dais", 370, 108, Dais),
        .. RebirthPictures.All,
        new("world_map", WorldMap.Width, WorldMap.Height, c => WorldMap.Draw(c, kit.Letters)) { Density = 1 },
        .. Buildings.All.SelectMany(building =>
            Enumerable.Range(1, 4).Select(group => new Sprite($"building_{building.Key}_{group}", 156, 150, c =>
        {
            c.Translate(77, 138);
            building.Value(new Brush(c), Faction[group]);
        }))),
        .. Keepers(kit), .. StoryPictures.Intro(kit), .. StoryPictures.Finds(kit), .. StoryPictures.Notices(kit),
    ])
    { Apart = ["logo", "title_", "cloud_"] };

    public static Bank Interface(Kit kit) => new("Interface", [Frames.Unknown(kit.Letters), .. Skins.All(kit)]) { Apart = TitlePictures.Skins };

    static Sprite Background(string name, Action<SKCanvas> draw) => new(name, Scenes.Width, Scenes.Height, draw) { Density = 1.5f };

    /// <summary>Mist, far peaks and a blot of green: a quiet ground behind one large hero and his equipment.</summary>
    static void Wash(SKCanvas canvas)
    {
        var (mist, chance) = (Hex(0xb4cbc0), new Random(3));
        Landscape.Sky(canvas, Scenes.Width, Scenes.Height, Hex(0xcfdcd2), PaperLight, Paper, Paper);
        for (var layer = 0; layer < 5; layer++)
        {
            using var blot = Paths.Blot(290 + chance.Next(60), 290 + chance.Next(50), 215 - layer * 18, .9f, chance);
            canvas.DrawPath(blot, Paints.Soft(Jade.Light(.25f).Fade(.13f), 5));
        }
        Landscape.Clouds(canvas, 196, 168, .6f, PaperLight);
        Landscape.Peaks(canvas, 540, mist.Light(.3f), 5, (150, 110, 170), (500, 120, 200));
        Landscape.Peaks(canvas, 550, mist, 7, (20, 100, 250), (630, 90, 280));
        canvas.DrawRect(0, 330, Scenes.Width, 170, Paints.Down(330, 500, Paper.Fade(0), Paper));
        canvas.DrawRect(0, 499, Scenes.Width, Scenes.Height, Paints.Down(499, 700, Paper, mist));
    }

    /// <summary>The round stone on which a hero is shown.</summary>
    static void Dais(SKCanvas canvas)
    {
        var b = new Brush(canvas);
        canvas.DrawOval(188, 66, 176, 38, Paints.Soft(Ink.Fade(.3f), 2));
        b.Shape("M14 46 V60 A171 38 0 0 0 356 60 V46 Z", PaperEdge, 4.5f, 0);
        b.Shape("M14 46 A171 38 0 0 0 356 46 A171 38 0 0 0 14 46 Z", Paper, 4.5f, 0);
        canvas.DrawOval(185, 46, 150, 29, Paints.Line(2, Gold));
    }

    /// <summary>White cloth, so that the game can dye it in the colour of its owner; the middle is left free for a name.</summary>
    static void Flag(SKCanvas canvas, float beat)
    {
        var b = new Brush(canvas) { Weight = .62f };
        float a = 2 * MathF.Sin(beat * MathF.Tau), z = 2 * MathF.Cos(beat * MathF.Tau);
        b.Shape(
            $"M8 7 C16 {4 + a} 24 {10 - a} 41 {6 + z} L{40 + a * .5f} {18 + z * .5f} L41 {31 + z} C26 {35 - a} 18 {29 + a} 8 32 Z",
            White, 4, 3);
        b.Stroke($"M10 11 C18 {8 + a} 25 {13 - a} 38 {10 + z} M10 28 C18 {25 + a} 26 {31 - a} 38 {28 + z}", 1.8f, PaperEdge, .7f, .7f);
        b.Shape("M4 4 L8 4 L8 47 L4 47 Z", Wood, 3.6f, 1);
        b.Dot(6, 4, 2.8f, Gold, 2.4f);
    }

    public static Look Pedlar(Kit kit) => kit.Hero(23) with { Hat = "bamboo", Weapon = "gourd", Cloth = Teal };

    /// <summary>The two keepers of the city's shops.</summary>
    static IEnumerable<Sprite> Keepers(Kit kit)
    {
        Look smith = kit.Hero(31) with { Weapon = "hammers", Cloth = Earth, Accent = Flame };
        foreach (var (name, look) in new[] { ("smith", smith), ("pedlar", Pedlar(kit)) })
            yield return new($"shop_{name}", 270, 320, c => Figure.Draw(Enlarged(c), look, 0));
    }

    static SKCanvas Enlarged(SKCanvas canvas)
    {
        canvas.Translate(50, 54);
        canvas.Scale(.98f);
        return canvas;
    }
}
