using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>The framed landscapes at the head of a window. Their left half lies in shade, for words.</summary>
static class Banners
{
    const int Width = 568, Low = 120, High = 200, Tall = 260;

    static readonly SKColor Day = Hex(0x7fa9b0), Dusk = Hex(0xc9805a), Night = Hex(0x3f4870), Rosy = Hex(0xb9798a);
    static readonly SKColor Meadow = Hex(0x9fa35e), Earth = Hex(0xc2a06a), Ash = Hex(0x7d6f66);

    public static IEnumerable<Sprite> All(Kit kit) => [.. OfPanels(kit), .. OfActivities(kit), .. OfEmptyLists(kit)];

    static Sprite[] OfPanels(Kit kit) =>
    [
        Banner(kit, "tasks", Low, Day, Earth, s =>
        {
            s.Prop("house", 500, 100, 1, 1);
            s.Thing("notice-board", 356, 112, 84);
            s.Person(138, 432, 104, y: 114);
        }),
        Banner(kit, "sign", Low, Dusk, Meadow, s =>
        {
            s.Prop("plum", 520, 108, .9f);
            s.Thing("war-drum", 366, 112, 76);
            s.Person(5, 446, 108, holds: "none", y: 114);
        }),
        Banner(kit, "mail", Low, Day, Meadow, s =>
        {
            s.Prop("willow", 524, 104, .8f);
            s.Prop("hut", 444, 106, 1.2f);
            s.Thing("letter", 362, 112, 56);
        }),
        Banner(kit, "ranks", Low, Dusk, Earth, s =>
        {
            s.Prop("banner", 372, 112, .9f, 3);
            s.Prop("palace", 456, 110, .8f, 3);
            s.Prop("banner", 530, 112, .9f, 3);
        }),
        Banner(kit, "codes", Low, Night, Ash, s =>
        {
            s.Prop("gate", 476, 108, 1.1f, 2);
            s.Thing("red-chest", 372, 112, 66);
        }),
        Banner(kit, "harvest", High, Dusk, Hex(0xcfae58), s =>
        {
            s.Prop("hut", 480, 150, 1.7f);
            s.Thing("gold-chest", 386, 184, 96);
            s.Thing("rations", 318, 190, 58);
            s.Thing("black-cat", 506, 190, 66);
        }),
        Banner(kit, "teams", Low, Day, Meadow, s =>
        {
            s.Prop("camp", 506, 104, .9f, 1);
            s.Person(5, 372, 100, y: 114);
            s.Person(4, 440, 104, y: 114);
        }),
        Banner(kit, "reports", Low, Dusk, Ash, s =>
        {
            s.Prop("tower", 512, 108, .8f, 3);
            s.Prop("banner", 444, 112, .9f, 3);
            s.Thing("war-drum", 376, 112, 76);
        }),
        Banner(kit, "politics", Low, Day, Earth, s =>
        {
            s.Prop("gate", 490, 108, 1.1f, 1);
            s.Thing("rations", 396, 112, 60);
            s.Thing("wood-chest", 346, 114, 56);
        }),
        Banner(kit, "season", High, Night, Ash, s => s.Prop("banner", 536, 170, 1.1f, 3)),
    ];

    // The card of the hero who is the prize covers the right end.
    static Sprite[] OfActivities(Kit kit) =>
    [
        Banner(kit, "activity_1", Tall, Night, Ash, s => s.Prop("camp", 300, 200, .9f, 2)),
        Banner(kit, "activity_2", Tall, Hex(0xa8503c), Ash, s => s.Thing("furnace", 316, 204, 76)),
        Banner(kit, "activity_3", Tall, Day, Meadow, s => s.Prop("bamboo", 340, 204, 1.1f)),
        Banner(kit, "activity_4", Tall, Dusk, Earth, s => s.Prop("pagoda", 330, 202, 1, 3)),
        Banner(kit, "activity_5", Tall, Rosy, Meadow, s => s.Prop("plum", 330, 202, .9f)),
    ];

    static Sprite[] OfEmptyLists(Kit kit) =>
    [
        Vignette(kit, "waiting", s => s.Rider(22, 120, 190, White, .3f)),
        Vignette(kit, "empty", s =>
        {
            s.Thing("empty-chest", 100, 292, 150);
            s.Thing("black-cat", 190, 298, 84);
        }),
        Vignette(kit, "offline", s =>
        {
            s.Prop("gate", 120, 280, 1.9f);
            s.Thing("brass-lock", 120, 298, 64);
        }),
    ];

    static Sprite Banner(Kit kit, string name, int height, SKColor sky, SKColor land, Action<Stage> add) => new($"banner_{name}", Width, height, c =>
    {
        var frame = new SKRoundRect(new(2, 2, Width - 2, height - 2), 12);
        c.Save();
        c.ClipRoundRect(frame, antialias: true);
        Land(c, height, sky, land, seed: name.Sum(letter => letter));
        c.DrawRect(0, 0, Width, height, Paints.Across(60, 380, Lacquer.Fade(.55f), Lacquer.Fade(0)));
        add(new Stage(kit, c));
        c.Restore();

        c.DrawRoundRect(frame, Paints.Line(4, Ink));
        frame.Deflate(4, 4);
        c.DrawRoundRect(frame, Paints.Line(1.5f, Gold));
    })
    { Density = 1.5f };

    static void Land(SKCanvas c, int height, SKColor sky, SKColor land, int seed)
    {
        var (horizon, haze) = (height * .7f, sky.Mix(Teal, .3f));
        Landscape.Sky(c, Width, height, sky.Dark(.12f), sky.Light(.35f), land.Light(.4f));
        Landscape.Sun(c, 318, height * .27f, height * .12f, sky == Night ? GoldLight : Flame);
        Landscape.Peaks(c, horizon + 24, haze.Light(.12f), seed, (120, 60, height * .5f), (250, 46, height * .42f), (400, 54, height * .55f));
        Landscape.Peaks(c, horizon + 30, haze.Dark(.1f), seed + 1, (16, 70, height * .8f), (556, 64, height * .75f));
        c.DrawRect(0, horizon, Width, height, Paints.Down(horizon, height, land.Dark(.1f), land));
        var chance = new Random(seed);
        for (var i = 0; i < 14; i++)
            Landscape.Tuft(c, chance.Next(Width), horizon + 10 + chance.Next(height / 4), .6f, land);
    }

    // The stage's floor lies low, so the picture is its lower part.
    static Sprite Vignette(Kit kit, string name, Action<Stage> draw) => new($"notice_{name}", 240, 210, c =>
    {
        c.Translate(0, 210 - Stage.Height + 8);
        draw(new Stage(kit, c));
    });
}
