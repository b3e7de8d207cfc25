using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Terrain.Landscape;

namespace Halvex.Forge.Art.Banks;

/// <summary>The market street, and the rooms of its smith, its pedlar, its furnace and its card players.</summary>
static class MarketPictures
{
    const int RoomWidth = 568;

    public static Bank Market(Kit kit) => new("Market",
    [
        Frames.Unknown(kit.Letters),
        new("street", Scenes.Width, Scenes.Height, c => Street(new(kit, c))) { Density = 1.5f },
        new("smithy", RoomWidth, 280, c => Room(c, 280, Hex(0x5a4238), () => Smithy(new(kit, c)))),
        new("counter", RoomWidth, 280, c => Room(c, 280, Hex(0xb98f5c), () => Shelves(new(kit, c)))),
        new("furnace_room", RoomWidth, 200, c => Room(c, 200, Hex(0x3d5553), () => Glow(c, RoomWidth / 2f, 150, 190))),
        new("card_room", Scenes.Width, Scenes.Height, c => CardRoom(new(kit, c))) { Density = 1.5f },
        new("furnace", 190, 190, c => Furnace(new(kit, c))),
    ]);

    static void Street(Stage stage)
    {
        var canvas = stage.Canvas;
        Sky(canvas, Scenes.Width, Scenes.Height, Hex(0x8fb6bc), Hex(0xf0d9ae), Hex(0xf0d0a0), Hex(0xcdb27a));
        Sun(canvas, 486, 190, 58, Flame);
        Birds(canvas, 150, 170, .8f);
        Peaks(canvas, 470, Hex(0x8fb0ae), 5, (190, 110, 250), (470, 110, 210));
        Peaks(canvas, 490, Hex(0x5f8c8a), 7, (30, 100, 300), (620, 90, 270));
        Scenes.Ground(canvas, 440, Hex(0xd9c294), Hex(0xb9a070));
        Paving(canvas);
        for (var x = 20; x < Scenes.Width; x += 100) Scenes.Thing(canvas, "wall", x, 452, 1.3f);
        Scenes.Thing(canvas, "gate", 320, 462, 2.1f, Cinnabar);
        Scenes.Thing(canvas, "willow", 24, 500, 1.7f);
        Scenes.Thing(canvas, "plum", 620, 500, 1.6f, flip: true);
        Scenes.Thing(canvas, "house", 122, 590, 2.5f, River);
        Scenes.Thing(canvas, "palace", 522, 590, 1.6f, Violet);
        stage.Thing("wood-chest", 36, 628, 70);
        stage.Thing("wine-jar", 606, 630, 64);
        Lanterns(new(canvas));
        Stall(stage, 126, Cinnabar, "great-sword", "slate-armour", "star-sabre");
        Stall(stage, 514, Teal.Light(.15f), "fire-gourd", "study-lantern", "small-casket");
        stage.Thing("anvil", 268, 1000, 84);
        stage.Thing("bundle", 384, 1000, 72);
    }

    /// <summary>Slabs that widen from the gate towards the viewer.</summary>
    static void Paving(SKCanvas canvas)
    {
        var (b, chance) = (new Brush(canvas), new Random(4));
        static float Half(float y) => 34 + (y - 455) * .34f;
        for (float top = 455, high = 12; top < Scenes.Height; top += high, high *= 1.14f)
        {
            float bottom = top + high, shift = chance.NextSingle() * .5f + .25f;
            for (var i = -3; i < 2; i++)
            {
                float left = Math.Max(-1, (i + shift) / 2), right = Math.Min(1, (i + 1 + shift) / 2);
                using var slab = Paths.Polygon(
                [
                    new(320 + left * Half(top), top), new(320 + right * Half(top), top),
                    new(320 + right * Half(bottom), bottom), new(320 + left * Half(bottom), bottom),
                ]);
                b.Shape(slab, Paper.Mix(PaperEdge, chance.NextSingle() * .3f), 0, 0);
                b.Outline(slab, 1.8f, PaperEdge);
            }
        }
    }

    static void Lanterns(Brush b)
    {
        b.Line("M-10 196 Q320 316 650 196", 2.6f);
        for (var share = .08f; share < 1; share += .14f)
            CityGate.Lantern(b, -10 + 660 * share, 208 + 240 * share * (1 - share));
    }

    /// <summary>A striped awning on two poles, with the wares on a counter under it.</summary>
    static void Stall(Stage stage, float x, SKColor cloth, params string[] wares)
    {
        var b = new Brush(stage.Canvas);
        b.At(x, 900, () =>
        {
            stage.Canvas.DrawOval(4, 2, 132, 18, Paints.Fill(Ink.Fade(.25f)));
            b.Shape("M-104 -190 H104 V0 H-104 Z", Wood.Dark(.4f), 4, 0);
            b.Shape("M-112 0 V-200 h12 V0 Z M100 0 V-200 h12 V0 Z", WoodLight, 4, 3);
            b.Shape("M-118 -66 H118 V0 H-118 Z", WoodLight, 4.4f, 8);
            b.Shape("M-124 -76 H124 v13 H-124 Z", Wood, 4, 3);
            for (var stripe = 0; stripe < 7; stripe++)
            {
                float below = -133 + stripe * 38, above = -105 + stripe * 30;
                b.Shape($"M{above} -244 h30 L{below + 38} -184 q-19 26 -38 0 Z", stripe % 2 == 0 ? cloth : PaperLight, 3.6f, 4);
            }
        });
        foreach (var (index, ware) in wares.Index()) stage.Thing(ware, x - 70 + 70 * index, 826, 66);
    }

    /// <summary>A brick wall over a floor of boards, in a frame.</summary>
    static void Room(SKCanvas canvas, int height, SKColor wall, Action furnish)
    {
        var (b, chance, floor) = (new Brush(canvas), new Random(height), height * .8f);
        var frame = $"M10 2 H{RoomWidth - 10} q8 0 8 8 V{height - 10} q0 8 -8 8 H10 q-8 0 -8 -8 V10 q0 -8 8 -8 Z";
        b.Inside(frame, () =>
        {
            canvas.DrawRect(0, 0, RoomWidth, height, Paints.Fill(wall.Dark(.25f)));
            for (var row = 0; row * 26 < floor; row++)
                for (var x = -row % 2 * 32; x < RoomWidth; x += 64)
                    canvas.DrawRoundRect(SKRect.Create(x + 2, row * 26 + 2, 60, 22), 4, 4, Paints.Fill(wall.Light(chance.NextSingle() * .12f)));
            b.Shape($"M-10 {floor} H{RoomWidth + 10} V{height + 10} H-10 Z", Earth.Mix(wall, .3f), 4, 0);
            for (var x = -60; x < RoomWidth + 60; x += 70) b.Line($"M{x} {floor} L{x + (x - RoomWidth / 2) * .22f} {height}", 2, Wood.Dark(.4f));
            furnish();
        });
        b.Line(frame, 4);
    }

    static void Smithy(Stage stage)
    {
        var b = new Brush(stage.Canvas);
        Glow(stage.Canvas, 300, 190, 210);
        b.Shape("M232 232 V130 C232 70 372 70 372 130 V232 Z", Iron.Mix(PaperEdge, .45f), 4.4f, 7);
        b.Shape("M254 222 V140 C254 100 350 100 350 140 V222 Z", LacquerDeep, 4, 0);
        Fire(b, 302, 222, 1.15f);
        stage.Thing("anvil", 330, 282, 104);
    }

    static void Shelves(Stage stage)
    {
        var b = new Brush(stage.Canvas);
        b.Shape($"M-10 92 H{RoomWidth + 10} v12 H-10 Z M-10 176 H{RoomWidth + 10} v12 H-10 Z", Wood, 3.6f, 3);
        string[] wares = ["wine-jar", "small-casket", "great-sword", "study-lantern", "bundle", "fire-gourd", "weapon-chest"];
        foreach (var (index, ware) in wares.Index())
        {
            stage.Thing(ware, 46 + 80 * index, 94, 62);
            stage.Thing(wares[(index + 3) % wares.Length], 46 + 80 * index, 178, 58);
        }
    }

    /// <summary>Paper windows and lanterns over a floor of boards, whose middle is left to the table.</summary>
    static void CardRoom(Stage stage)
    {
        const int Floor = 330;
        var (canvas, b) = (stage.Canvas, new Brush(stage.Canvas));
        canvas.DrawRect(0, 0, Scenes.Width, Floor, Paints.Fill(LacquerRed));
        for (var left = 24; left < Scenes.Width; left += 208)
        {
            b.Shape($"M{left} 70 h176 v190 h-176 Z", Amber.Mix(Paper, .45f), 4.4f, 0);
            for (var bar = 1; bar < 6; bar++) b.Line($"M{left + bar * 29.3f} 70 v190 M{left} {70 + bar * 31.7f} h176", 2.4f, Wood.Dark(.3f));
        }
        b.Shape($"M-10 {Floor} H650 V1150 H-10 Z", Wood, 4, 0);
        for (var x = -40; x < 700; x += 60) b.Line($"M{x} {Floor} L{x + (x - 320) * .7f} {Scenes.Height}", 2, Wood.Dark(.4f));
        canvas.DrawRect(0, 0, Scenes.Width, Scenes.Height, Paints.Round(320, 540, 680, Ink.Fade(0), Ink.Fade(.2f), Ink.Fade(.6f)));
        b.At(0, -130, () => Lanterns(b));
        stage.Thing("wine-jar", 70, 1110, 120);
        stage.Thing("wine-jar", 160, 1122, 84);
        stage.Thing("wood-chest", 556, 1116, 110);
    }

    static void Furnace(Stage stage)
    {
        Fire(new(stage.Canvas), 95, 184, .7f);
        stage.Thing("furnace", 95, 182, 176);
    }

    static void Glow(SKCanvas canvas, float x, float y, float radius) =>
        canvas.DrawCircle(x, y, radius, Paints.Round(x, y, radius, Amber.Fade(.6f), Flame.Fade(.25f), Flame.Fade(0)));

    static void Fire(Brush b, float x, float y, float scale) => b.At(x, y, () =>
    {
        const string Tongues = "M-34 0 C-46 -22 -30 -34 -28 -52 C-18 -44 -16 -38 -14 -34 C-14 -56 -4 -68 6 -82 C10 -60 22 -54 20 -36 "
            + "C26 -40 28 -46 30 -50 C42 -30 44 -14 34 0 Z";
        b.Shape(Tongues, Flame, 3.4f, 0);
        b.At(0, -1, () => b.Shape(Tongues, Saffron, 0, 0), scale: .55f);
    }, scale: scale);
}
