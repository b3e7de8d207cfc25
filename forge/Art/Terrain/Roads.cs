using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Terrain.Landscape;

namespace Halvex.Forge.Art.Terrain;

/// <summary>The road of a chapter, a screen for each page of the stage picker: morning, noon, and the capital at dusk.</summary>
static class Roads
{
    public const int Pages = 3;

    const int Width = Scenes.Width, Height = Scenes.Height, Horizon = 330;

    const string
        FirstBend = "M-30 990 C30 975 70 950 118 936 C190 915 250 925 320 911 C390 897 460 905 522 866 ",
        Winding = FirstBend + "C620 800 560 705 425 686 C340 674 290 672 205 661 C70 640 20 530 112 476 " +
            "C170 445 250 462 318 451 C400 438 460 425 520 391 C570 362 610 350 670 346",
        ToTheCapital = FirstBend + "C600 810 560 745 460 728 C380 714 322 700 320 630",
        River = "M-30 752 C90 735 150 790 270 778 C400 764 470 770 670 716";

    /// <summary>Where the picker's document sets its stages.</summary>
    static readonly SKPoint[] Stops =
        [new(118, 930), new(320, 905), new(522, 860), new(425, 680), new(205, 655), new(112, 470), new(318, 445), new(520, 385)];

    static readonly (SKColor High, SKColor Low)[] Skies =
        [(Hex(0x9dc0c4), Hex(0xf3e6c4)), (Hex(0x7fb0c4), Hex(0xe6ecd0)), (Hex(0xc98a6a), Hex(0xf6d9a4))];

    sealed record Country(SKColor Near, SKColor Far, SKColor Hills, string Plants);

    static readonly Country[] Countries =
    [
        new(Hex(0x77705c), Hex(0x58544a), Hex(0x3a4256), "bare bare stump rock banner"),
        new(Hex(0xa9ba72), Hex(0x86a05e), Hex(0x5f9486), "bamboo plum plum pine bush bush"),
        new(Hex(0xd2b674), Hex(0xb89458), Hex(0x8a8fa0), "maple maple pine oak rock"),
        new(Hex(0x9cc08c), Hex(0x78a884), Hex(0x6a9fa8), "willow willow plum reed bush"),
        new(Hex(0xd6bd8c), Hex(0xbc9c70), Hex(0xa0786c), "pine bare boulder rock maple"),
    ];

    public static void Chapter(SKCanvas canvas, int group, int page)
    {
        Sky(canvas, Width, Height, Skies[page].High, Skies[page].Low, Skies[page].Low, Skies[page].Low);
        Sun(canvas, 130 + page * 190, page == 1 ? 180 : 216, page == 2 ? 74 : 50, Flame);
        Clouds(canvas, 470 - page * 160, 170, .8f, PaperLight);
        Birds(canvas, 280, 190, .7f);
        Land(canvas, group, page);
    }

    /// <summary>The old battlefields by night, on which the endless battle is fought.</summary>
    public static void Haunted(SKCanvas canvas)
    {
        Sky(canvas, Width, Height, Hex(0x2c3350), Hex(0x9a6a6c), Hex(0x9a6a6c), Hex(0x9a6a6c));
        Sun(canvas, 190, 200, 62, Flame);
        Clouds(canvas, 450, 190, .8f, Hex(0xb8a4b0));
        Land(canvas, 0, 1);
    }

    static void Land(SKCanvas canvas, int group, int page)
    {
        var (country, last, seed) = (Countries[group], page == Pages - 1, group * Pages + page);
        Peaks(canvas, 400, country.Hills.Light(.35f), seed, (230, 80, 170), (440, 90, 200));
        Peaks(canvas, 420, country.Hills, seed + 1, (30, 100, 270), (615, 90, 230));
        Scenes.Ground(canvas, Horizon, country.Near, country.Far);

        using var road = Paths.Svg(last ? ToTheCapital : Winding);
        using var river = Paths.Svg(River);
        DrawRiver(canvas, river, group == 0 ? Slate : Palette.Sky.Mix(Teal, .2f));
        DrawRoad(canvas, road, country.Near.Mix(Paper, group == 0 ? .3f : .7f));
        DrawBridge(canvas, road, river);

        var stops = last ? Stops[..3] : Stops;
        SKPoint[] taken = [.. Along(road, 20), .. Along(river, 20)];
        var things = Scatter(seed, country.Plants.Split(' '), place =>
            taken.All(point => SKPoint.Distance(point, place) > 40 && SKPoint.Distance(point, place - new SKPoint(0, 36)) > 34)
            && stops.All(stop => Math.Abs(stop.X - place.X) > 92 || place.Y < stop.Y - 70 || place.Y > stop.Y + 135)
            && !(last && place.Y < 690));
        if (last)
            Capital(canvas, Faction[group], country.Plants.Split(' ')[0]);
        foreach (var (name, place) in things.OrderBy(thing => thing.Place.Y))
            Scenes.Thing(canvas, name, place.X, place.Y, .36f + place.Y / 2600, LacquerRed, flip: place.X > Width / 2);
    }

    static void DrawRiver(SKCanvas canvas, SKPath river, SKColor water)
    {
        canvas.DrawPath(river, Paints.Line(46, water.Dark(.5f)));
        canvas.DrawPath(river, Paints.Line(40, water));
        var b = new Brush(canvas);
        foreach (var (index, wave) in Along(river, 46).Index())
            b.Stroke($"M{wave.X - 14} {wave.Y + index % 3 * 7 - 7} q7 -5 14 0 t14 0", 2.6f, White.Fade(.6f));
    }

    static void DrawRoad(SKCanvas canvas, SKPath road, SKColor dust)
    {
        canvas.DrawPath(road, Paints.Line(46, dust.Dark(.45f)));
        canvas.DrawPath(road, Paints.Line(40, dust));
        foreach (var step in Along(road, 22))
            canvas.DrawOval(step.X, step.Y, 4.5f, 3, Paints.Fill(dust.Dark(.25f)));
    }

    /// <summary>Planks across the road wherever it is over the water.</summary>
    static void DrawBridge(SKCanvas canvas, SKPath road, SKPath river)
    {
        var (water, steps, b) = (Along(river, 6), Along(road, 9), new Brush(canvas));
        foreach (var (from, to) in steps.Zip(steps.Skip(1)).Where(step => water.Exists(wave => SKPoint.Distance(wave, step.First) < 30)))
            b.At(from.X, from.Y, () => b.Shape("M-5 -26 H5 V26 H-5 Z", WoodLight, 2.6f, 0),
                float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X)));
    }

    static void Capital(SKCanvas canvas, SKColor owner, string tree)
    {
        Scenes.Thing(canvas, "pagoda", 96, 560, 1.3f, owner);
        Scenes.Thing(canvas, "palace", 540, 560, 1.1f, owner);
        CityGate.Draw(canvas, owner);
        Scenes.Thing(canvas, tree, 50, 690, 1.1f);
        Scenes.Thing(canvas, tree, 600, 676, 1, flip: true);
    }

    static List<(string Name, SKPoint Place)> Scatter(int seed, string[] names, Func<SKPoint, bool> isFree)
    {
        var chance = new Random(seed);
        List<(string Name, SKPoint Place)> things = [];
        for (var i = 0; i < 500; i++)
        {
            var place = new SKPoint(chance.Next(Width), Horizon + 8 + chance.Next(Height - Horizon - 70));
            if (isFree(place) && things.TrueForAll(thing => SKPoint.Distance(thing.Place, place) > 64))
                things.Add((names[chance.Next(names.Length)], place));
        }
        return things;
    }

    static List<SKPoint> Along(SKPath path, float pace)
    {
        using var measure = new SKPathMeasure(path);
        return [.. Enumerable.Range(0, (int)(measure.Length / pace)).Select(step => measure.GetPosition(step * pace))];
    }
}
