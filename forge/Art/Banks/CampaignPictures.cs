using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Effects;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Interface;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>The cards of the stage hub, the roads of the picker, the places of the stories and what crowns a result.</summary>
static class CampaignPictures
{
    const int Wide = 302, High = 216;

    public static Bank Bank(Kit kit) => new("Campaign",
    [
        Frames.Unknown(kit.Letters),
        Card(kit, "mode_story", 616, 330, Story), Card(kit, "mode_tower", Wide, 444, Tower),
        Card(kit, "mode_world", Wide, High, s => World(kit, s)), Card(kit, "mode_abyss", Wide, High, Abyss),
        Card(kit, "mode_boats", Wide, High, Race), Card(kit, "mode_auction", Wide, High, Auction),
        .. Frames.Idle("lubu", (c, pose) => Mounts.Rider(c, kit.Hero(111), Cinnabar.Dark(.1f), pose)).Select(frame => frame with { Density = 3 }),
        .. Enumerable.Range(0, 4).Select(i => new Sprite($"abyss_fire_{i + 1}", Wide, High, c => AbyssFire(c, i / 4f)) { Density = 1.5f }),
        .. Enumerable.Range(1, 4).Select(group => Card(kit, $"faction_{group}", Wide, 470, s => Lord(s, group))),
        new("spoils", 260, 220, c => Spoils(new(kit, c))), new("rout", 560, 340, c => Rout(new(kit, c))) { Density = 1.5f },
        .. Enumerable.Range(1, 4).SelectMany(group =>
            Enumerable.Range(0, Roads.Pages).Select(page => Screen($"road_{group}_{page + 1}", c => Roads.Chapter(c, group, page)))),
        Screen("road_endless", Roads.Haunted),
        .. Enumerable.Range(0, StoryPlaces.Lands).Select(land => Screen($"story_{land}", c => StoryPlaces.Draw(c, land))),
    ]);

    static Sprite Screen(string name, Action<SKCanvas> draw) => new(name, Scenes.Width, Scenes.Height, draw) { Density = 1.25f };

    /// <summary>A scene in a frame of lacquer and gold.</summary>
    static Sprite Card(Kit kit, string name, int width, int height, Action<Stage> draw) => new(name, width, height, c =>
    {
        using var frame = Shapes.Plaque(Shapes.Box(width, height, 6), 14);
        c.Save();
        c.ClipPath(frame, antialias: true);
        draw(new Stage(kit, c));
        c.Restore();
        c.DrawPath(frame, Paints.Line(11, Ink));
        c.DrawPath(frame, Paints.Line(3.4f, Gold));
    })
    { Density = 1.5f };

    static void Floor(Stage s, float top, SKColor land)
    {
        s.Canvas.DrawRect(0, top, 640, 480, Paints.Down(top, top + 140, land.Dark(.12f), land));
        for (var i = 0; i < 14; i++) Landscape.Tuft(s.Canvas, i * 173 % 610, top + 18 + i * 9, .5f + i / 24f, land);
    }

    // Who stands on the cards, and what drifts, burns or rows there, is the game's to move.

    /// <summary>Where the three brothers meet Lü Bu.</summary>
    static void Story(Stage s)
    {
        Landscape.Sky(s.Canvas, 616, 330, Hex(0xd9a070), Hex(0xf6e0b0), Hex(0xf6e0b0));
        Landscape.Sun(s.Canvas, 330, 112, 74, Flame);
        Landscape.Peaks(s.Canvas, 250, Hex(0x8a9c8c), 5, (40, 90, 200), (580, 90, 190));
        Floor(s, 200, Hex(0xc9b070));
        s.Prop("gate", 334, 214, 1.15f, 4);
        s.Prop("banner", 546, 232, 1.2f, 4);
    }

    static void Tower(Stage s)
    {
        Landscape.Sky(s.Canvas, Wide, 444, Hex(0xc08a3e), Hex(0xf0d27a), Hex(0xf6e6b8));
        Landscape.Sun(s.Canvas, 151, 130, 84, GoldLight);
        Landscape.Peaks(s.Canvas, 420, Hex(0x9a8a62), 7, (10, 70, 220), (300, 70, 250));
        Floor(s, 350, Hex(0xb4a868));
        Strokes.Bolt(new Brush(s.Canvas), new(272, 10), new(222, 150), 7, White, 3);
        s.Prop("pagoda", 160, 372, 2.55f, 5);
    }

    static void World(Kit kit, Stage s)
    {
        s.Canvas.Save();
        s.Canvas.Scale(.3f);
        s.Canvas.Translate(-880, -330);
        WorldMap.Draw(s.Canvas, kit.Letters);
        s.Canvas.Restore();
        new Brush(s.Canvas).Stroke("M60 130 C90 70 120 150 150 80 C180 130 200 110 226 146", 5, Cinnabar, .6f, .6f);
        s.Prop("gate", 150, 88, .68f, 2);
        s.Prop("gate", 60, 146, .72f, 1);
        s.Prop("gate", 228, 156, .72f, 3);
    }

    static void Abyss(Stage s)
    {
        Landscape.Sky(s.Canvas, Wide, High, Hex(0x241c38), Plum, Cinnabar);
        Landscape.Sun(s.Canvas, 151, 92, 70, Flame);
        Landscape.Peaks(s.Canvas, 270, Hex(0x2c2440), 2, (14, 60, 230), (292, 60, 220));
        s.Person(71, 156, 226, y: 246);
    }

    /// <summary>The flames of the abyss, cut off where its card has the frame.</summary>
    static void AbyssFire(SKCanvas canvas, float beat)
    {
        var b = new Brush(canvas);
        using var inside = Shapes.Plaque(Shapes.Box(Wide, High, 12), 12);
        canvas.ClipPath(inside, antialias: true);
        foreach (var (x, y, size) in new[] { (56, 176, 84), (252, 176, 84), (20, 214, 60), (84, 214, 60), (150, 214, 60), (220, 214, 60), (286, 214, 60) })
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (beat + x / 90f));
            Strokes.Flame(b, x, y, size * (1 + .08f * cos), 6 * sin, Violet, Rose);
        }
    }

    static void Race(Stage s)
    {
        Landscape.Sky(s.Canvas, Wide, High, Hex(0x8fbcc8), Hex(0xeee8c8), Hex(0xeee8c8));
        Landscape.Sun(s.Canvas, 60, 46, 22, Flame);
        Landscape.Peaks(s.Canvas, 130, Hex(0x6f9c90), 4, (150, 44, 80), (280, 56, 110));
        Landscape.Water(s.Canvas, Wide, 96, High, Hex(0x3f807f), 3);
    }

    static void Auction(Stage s)
    {
        Landscape.Sky(s.Canvas, Wide, High, LacquerRed, Cinnabar.Mix(Ochre, .5f));
        Landscape.Sun(s.Canvas, 120, 96, 62, GoldLight);
        s.Person(23, 236, 150, holds: "hammers", y: 190);
        new Brush(s.Canvas).Shape("M-10 146 H312 V230 H-10 Z", Wood, 4.4f, 6);
        s.Thing("gold-chest", 120, 152, 108);
        s.Thing("jade-seal", 44, 156, 58);
        s.Thing("gold-ingot", 190, 162, 44);
    }

    /// <summary>An open chest, heaped with gold.</summary>
    static void Spoils(Stage s)
    {
        var b = new Brush(s.Canvas);
        b.Shape("M48 126 L36 50 C36 18 224 18 224 50 L212 126 Z", Cinnabar, 5.5f, 7);
        b.Shape("M62 126 L53 58 C60 38 200 38 207 58 L198 126 Z", LacquerRed.Dark(.3f), 3.6f, 0);
        b.Stroke("M44 50 C52 26 208 26 216 50", 7, Gold, .8f, .8f);
        b.Shape("M48 136 C60 104 92 100 104 84 C120 70 146 72 160 88 C176 102 202 104 212 136 Z", Amber, 4.4f, 7);
        foreach (var (x, y) in new[] { (74, 122), (100, 106), (128, 92), (156, 108), (186, 122), (114, 124), (144, 126) })
            b.Dot(x, y, 11, GoldLight, 3.2f, 3);
        s.Thing("gold-ingot", 130, 116, 66);
        s.Thing("fire-gem", 186, 134, 44);
        s.Thing("jade-disc", 72, 138, 46);
        b.Shape("M40 132 H220 L214 212 H46 Z", Cinnabar, 5.5f, 8);
        b.Shape("M36 128 H224 V146 H36 Z M64 146 H80 V212 H66 Z M180 146 H196 L194 212 H180 Z", Gold, 4, 3);
        b.Dot(130, 156, 18, Gold, 4, 4);
        b.Dot(130, 156, 5, Ink);
        foreach (var (x, y, size) in new[] { (22, 96, 14), (238, 80, 16), (200, 18, 11), (92, 70, 10) })
            Strokes.Star(b, x, y, size, White, 0, 2);
    }

    /// <summary>The field after a lost day: a leaning banner, cast-off arms, and a soldier who has had enough.</summary>
    static void Rout(Stage s)
    {
        var b = new Brush(s.Canvas);
        Landscape.Sun(s.Canvas, 290, 170, 120, PaperDark.Mix(Slate, .35f));
        Landscape.Birds(s.Canvas, 256, 96, 1);
        b.Shape("M24 338 C80 270 170 262 280 258 C400 256 490 280 536 338 Z", Earth.Mix(Slate, .45f), 5, 12);
        b.Turned(-16, 150, 290, () => s.Prop("banner", 150, 290, 1.9f, 3));
        s.Prop("bare", 432, 296, 1.7f);
        s.Thing("earth-broken-armour", 368, 312, 66);
        s.Thing("wine-jar", 190, 316, 50);
        s.Person(2, 280, 176, holds: "none", lean: 12, y: 300);
    }

    /// <summary>The head of a faction before his seat.</summary>
    static void Lord(Stage s, int group)
    {
        var (lord, tree, land) = group switch
        {
            1 => (3, "bamboo", Hex(0xa9ba72)),
            2 => (26, "maple", Hex(0xd2b674)),
            3 => (48, "willow", Hex(0x9cc08c)),
            _ => (111, "pine", Hex(0xd6bd8c)),
        };
        Landscape.Sky(s.Canvas, Wide, 470, Faction[group].Light(.35f), Paper, Paper);
        Landscape.Sun(s.Canvas, 210, 90, 44, Flame);
        Landscape.Peaks(s.Canvas, 280, Faction[group].Mix(Celadon, .6f), group, (30, 70, 200), (290, 60, 160));
        Floor(s, 230, land);
        s.Prop("gate", 151, 250, 1.9f, group);
        s.Prop(tree, 16, 290, 1.3f);
        s.Prop(tree, 292, 296, 1.3f);
        s.Person(lord, 151, 232, group % 2 == 1, y: 372);
    }
}
