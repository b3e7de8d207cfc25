using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Terrain.Landscape;

namespace Halvex.Forge.Art.Terrain;

/// <summary>The six places of the duel on eight by eight squares, which the game lays over the ground below the horizon.</summary>
static class Arenas
{
    const int Horizon = 300;

    /// <summary>Where the squares lie.</summary>
    static readonly SKRect Squares = new(16, 358, 624, 966);

    /// <summary>The ground is one of <see cref="Fields"/>. What stands far away and what stands near is named from the left.</summary>
    sealed record Place(SKColor Sky, SKColor Low, SKColor Hills, int Ground, string Land, SKColor Earth, string Far, string Near);

    static readonly Place[] Places =
    [
        new(Hex(0x9dbcc0), Hex(0xeadfbd), Hex(0x6f928c), 0, "plain", Hex(0xe0c891),
            "oak pine hut house oak pine", "oak banner banner willow"),
        new(Hex(0xe0a678), Hex(0xf4dcae), Hex(0xa0705a), 3, "autumn", Hex(0xf0deac),
            "maple tent pine tent maple tent", "maple banner drum maple"),
        new(Hex(0xa9c0cc), Hex(0xeff1ec), Hex(0x8aa4b0), 4, "snow", Hex(0xcbc0a8),
            "snow-pine hut snow-pine bare house snow-pine", "snow-pine tower banner snow-pine"),
        new(Hex(0x3f4a66), Hex(0xa88a8c), Hex(0x3a4256), 7, "ash", Hex(0xb9a98f),
            "tent tent bare tent tent bare", "camp drum banner tower"),
        new(Hex(0xa8c6a8), Hex(0xe6ecc8), Hex(0x6f9a78), 2, "plain", Hex(0xcfc08a),
            "bamboo hut bamboo plum bamboo bamboo", "bamboo banner plum bamboo"),
        new(Hex(0xd9b07c), Hex(0xf3e1b8), Hex(0x9a6a50), 8, "town", Hex(0xe6dcc2),
            "house pagoda plum plum pagoda house", "plum drum drum plum"),
    ];

    public static void Draw(SKCanvas canvas, int number)
    {
        var place = Places[number];
        Sky(canvas, Scenes.Width, Scenes.Height, place.Sky, place.Low, place.Low);
        Sun(canvas, 150 + number * 60, 150, 46, number == 3 ? GoldLight : Flame);
        Clouds(canvas, 460 - number * 40, 130, .8f, PaperLight);
        Hills(canvas, Scenes.Width, 420, 250, 70, place.Hills, number + 1, .5f);
        Hills(canvas, Scenes.Width, 420, 300, 34, place.Hills.Dark(.14f), number + 7, .2f);
        Ground(canvas, place);
        Undergrowth.Dress(canvas, Array.Find(Land.All, land => land.Name == place.Land)!, Squares, number + 2);
        if (place.Land == "town")
            Avenue(canvas, place.Earth);
        else
            Ring(canvas, place.Earth);
        Surround(canvas, place, Faction[1 + number % 4]);
    }

    static void Ground(SKCanvas canvas, Place place)
    {
        canvas.Save();
        canvas.ClipRect(new(0, Horizon, Scenes.Width, Scenes.Height));
        for (var y = Horizon; y < Scenes.Height; y += Fields.Size)
            for (var x = 0; x < Scenes.Width; x += Fields.Size)
            {
                canvas.Save();
                canvas.Translate(x, y);
                canvas.ClipRect(SKRect.Create(Fields.Size, Fields.Size));
                Fields.Draw(canvas, place.Ground);
                canvas.Restore();
            }
        canvas.Restore();
        canvas.DrawRect(0, Horizon, Scenes.Width, 90, Paints.Down(Horizon, Horizon + 90, place.Hills.Fade(.5f), place.Hills.Fade(0)));
    }

    /// <summary>Earth that the duels of many years have trodden, and the ways that lead there.</summary>
    static void Ring(SKCanvas canvas, SKColor earth)
    {
        using var ring = Paths.Build(p =>
        {
            p.AddOval(SKRect.Create(Squares.MidX - 190, Squares.MidY - 182, 380, 364));
            p.AddPoly([new(314, Horizon), new(326, Horizon), new(354, 420), new(354, Scenes.Height), new(286, Scenes.Height), new(286, 420)], true);
        });
        using var worn = ring.Simplify() ?? ring;
        canvas.DrawPath(worn, Paints.Line(14, earth.Fade(.4f)));
        canvas.DrawPath(worn, Paints.Fill(earth.Fade(.72f)));
        canvas.DrawOval(Squares.MidX, Squares.MidY, 150, 143, Paints.Line(5, earth.Dark(.35f).Fade(.3f)));
        canvas.DrawOval(Squares.MidX, Squares.MidY, 58, 55, Paints.Line(5, earth.Dark(.35f).Fade(.3f)));
    }

    /// <summary>The stone way to a palace, with carved discs.</summary>
    static void Avenue(SKCanvas canvas, SKColor stone)
    {
        var way = new SKRect(Squares.MidX - 76, Squares.Top - 2, Squares.MidX + 76, Scenes.Height + 20);
        canvas.DrawRect(way, Paints.Fill(stone));
        canvas.DrawRect(way, Paints.Line(5, stone.Dark(.45f)));
        canvas.DrawRect(SKRect.Inflate(way, -10, -10), Paints.Line(3, GoldDark.Fade(.6f)));
        for (var y = Squares.Top + 76; y < way.Bottom; y += 152)
        {
            canvas.DrawCircle(way.MidX, y, 46, Paints.Line(4, GoldDark.Fade(.5f)));
            for (var turn = 0; turn < 8; turn++)
                canvas.DrawCircle(way.MidX + MathF.Cos(turn * .785f) * 28, y + MathF.Sin(turn * .785f) * 28, 9, Paints.Line(3, GoldDark.Fade(.4f)));
            canvas.DrawCircle(way.MidX, y, 10, Paints.Fill(GoldDark.Fade(.4f)));
        }
    }

    /// <summary>What stands on the horizon, and the rope round the squares with flags at its ends.</summary>
    static void Surround(SKCanvas canvas, Place place, SKColor owner)
    {
        foreach (var (i, name) in place.Far.Split(' ').Index())
            Scenes.Thing(canvas, name, 50 + i * 108 + i * 53 % 24, Horizon + 14 + i * 7 % 10, .5f + i * 5 % 3 * .06f, owner, flip: i > 2);

        var b = new Brush(canvas);
        for (var x = 8; x < Scenes.Width; x += 78)
        {
            b.Line($"M{x} {Squares.Top - 22} Q{x + 39} {Squares.Top - 8} {x + 78} {Squares.Top - 22}", 5.4f);
            b.Line($"M{x} {Squares.Top - 22} Q{x + 39} {Squares.Top - 8} {x + 78} {Squares.Top - 22}", 2.4f, Cinnabar);
        }
        for (var x = 8; x <= Scenes.Width; x += 78)
            b.Shape($"M{x - 4} {Squares.Top + 2} V{Squares.Top - 26} H{x + 4} V{Squares.Top + 2} Z", WoodLight, 3.4f, 2);

        foreach (var ((x, scale), name) in new[] { (54f, 1f), (190f, .74f), (452f, .74f), (588f, 1f) }.Zip(place.Near.Split(' ')))
            Scenes.Thing(canvas, name, x, Squares.Top - 14, scale, owner, flip: x > 320);
        foreach (var (x, y) in new[] { (36f, 1010f), (600f, 1016f), (150f, 1060f), (520f, 1070f) })
            Scenes.Thing(canvas, x < 320 ? "rock" : place.Land is "snow" or "ash" ? "stump" : "bush", x, y, .8f);
    }
}
