using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>What the fields of the grid battle are laid of. The game joins it on the open ground of <see cref="Fields"/>.</summary>
static class BattleGround
{
    sealed record Land(string Name, SKColor Path, SKColor Water, SKColor Tuft, SKColor[] Blooms);

    static readonly Land[] Lands =
    [
        new("plain", Hex(0xe0c891), Hex(0x78aebb), Hex(0x71843c), [White, GoldLight]),
        new("autumn", Hex(0xf0deac), Hex(0x7aa5a6), Hex(0x94793f), [Flame.Mix(Ochre, .4f), GoldLight]),
        new("snow", Hex(0xcbc0a8), Hex(0x8db7cb), Hex(0x93a7ae), [Rose.Light(.35f), Sky.Light(.4f)]),
        new("town", Hex(0xe6dcc2), Hex(0x7aa5a6), Hex(0x7d8a55), [Rose, White]),
        new("ash", Hex(0xb9a98f), Hex(0x66806f), Hex(0x4b3d38), [GoldLight, Flame]),
    ];

    static readonly SKColor Stone = Iron.Mix(PaperEdge, .4f);

    public static Bank Bank() => new("Ground",
    [
        .. Things(),
        .. Litter(),
        .. new Quarters(9, 0, .2f, (c, region) => Deck(c, region, across: false)).Of("deck_down"),
        .. new Quarters(9, 0, .2f, (c, region) => Deck(c, region, across: true)).Of("deck_across"),
        .. new Quarters(0, 0, 0, (c, region) => Rampart(c, region, Stone.Light(.22f))).Of("wall"),
        .. new Quarters(0, 0, 0, (c, region) => Rampart(c, region, Hex(0xe4eae8))).Of("snow_wall"),
        .. Lands.SelectMany(land => new[]
        {
            new Quarters(14, 2.6f, .95f, (c, region) => Track(c, region, land)).Of(land.Name + "_track"),
            new Quarters(8, 3.4f, .95f, (c, region) => Water(c, region, land)).Of(land.Name + "_water"),
            Growth(land),
        }.SelectMany(pictures => pictures)),
    ]);

    /// <summary>Strews over an area what grows in a land: high grass, then flowers in drifts, tufts and pebbles.</summary>
    public static void Dress(SKCanvas canvas, string name, SKRect area, int seed)
    {
        var (land, chance) = (Array.Find(Lands, land => land.Name == name)!, new Random(seed));
        void Strew(int count, int width, int height, Action<SKCanvas> draw)
        {
            for (var i = 0; i < count; i++)
            {
                canvas.Save();
                canvas.Translate(area.Left + chance.NextSingle() * area.Width - width / 2f, area.Top + chance.NextSingle() * area.Height - height / 2f);
                draw(canvas);
                canvas.Restore();
            }
        }

        Strew(5, 220, 140, c => Meadow(c, land));
        for (var drift = 0; drift < 4; drift++)
        {
            float x = chance.NextSingle() * area.Width, y = chance.NextSingle() * area.Height;
            canvas.Save();
            canvas.Translate(area.Left + x - 40, area.Top + y - 28);
            for (var i = 1; i <= 5; i++)
            {
                Blooms(canvas, land, i % 3 + 1);
                canvas.Translate(chance.Next(-60, 60), chance.Next(-40, 40));
            }
            canvas.Restore();
        }
        Strew(14, 64, 44, c => Tufts(c, land, chance.Next(1, 4)));
        Strew(5, 64, 40, c => Stones(c, (14, 20, 6), (25, 24, 4), (46, 15, 5)));
    }

    static void Track(SKCanvas canvas, SKPath region, Land land)
    {
        var edge = land.Path.Dark(.4f);
        canvas.DrawPath(region, Paints.Line(13, edge.Fade(.16f)));
        canvas.DrawPath(region, Paints.Line(6, edge.Fade(.45f)));
        canvas.DrawPath(region, Paints.Fill(land.Path));
    }

    static void Water(SKCanvas canvas, SKPath region, Land land)
    {
        canvas.DrawPath(region, Paints.Line(15, land.Path.Dark(.42f)));
        canvas.DrawPath(region, Paints.Line(11, land.Path));
        canvas.DrawPath(region, Paints.Fill(land.Water));
        canvas.Save();
        canvas.ClipPath(region, antialias: true);
        canvas.DrawPath(region, Paints.Line(22, land.Water.Light(.28f)));
        canvas.DrawPath(region, Paints.Line(6, land.Water.Dark(.5f)));
        canvas.Restore();
    }

    /// <summary>Planks, with a rail wherever one would fall into the water.</summary>
    static void Deck(SKCanvas canvas, SKPath region, bool across)
    {
        canvas.Save();
        canvas.Translate(0, 8);
        canvas.DrawPath(region, Paints.Fill(Ink.Fade(.3f)));
        canvas.Restore();

        canvas.Save();
        canvas.ClipPath(region, antialias: true);
        canvas.DrawColor(Wood.Dark(.3f));
        for (var plank = 0; plank < 8; plank++)
        {
            var wood = Paints.Fill(WoodLight.Light(plank % 3 * .07f));
            canvas.DrawRect(across ? SKRect.Create(plank * 10 + .8f, 0, 8.4f, 80) : SKRect.Create(0, plank * 10 + .8f, 80, 8.4f), wood);
        }
        canvas.Restore();
        canvas.DrawPath(region, Paints.Line(11, Ink));
        canvas.DrawPath(region, Paints.Line(5, Cinnabar));
    }

    /// <summary>A wall seen from the front: the way on its top, merlons round it, and the bricks below.</summary>
    static void Rampart(SKCanvas canvas, SKPath region, SKColor top)
    {
        const int front = 27;
        canvas.Save();
        canvas.ClipPath(region, antialias: true);
        canvas.DrawColor(Stone.Dark(.14f));
        for (var row = 0; row < 3; row++)
            for (var x = row % 2 * 10 - 10; x < 80; x += 20)
                canvas.DrawRoundRect(SKRect.Create(x + 1, 53 + row * 9 + 1, 18, 7), 1.5f, 1.5f, Paints.Fill(Stone.Light((x + row * 7) % 3 * .05f)));
        canvas.DrawPath(region, Paints.Line(7, Ink));

        using var way = new SKPath(region);
        way.Offset(0, -front);
        canvas.ClipPath(way, antialias: true);
        canvas.DrawColor(top);
        for (var x = 0; x <= 80; x += 40) canvas.DrawLine(x, 0, x, 80, Paints.Line(1.6f, Stone.Dark(.2f).Fade(.4f)));
        foreach (var rim in new[] { region, way })
        {
            canvas.DrawPath(rim, Paints.Line(21, Stone.Dark(.55f)));
            var merlons = Paints.Line(17, Stone.Light(.35f).Mix(top, .5f));
            merlons.StrokeCap = SKStrokeCap.Butt;
            merlons.PathEffect = SKPathEffect.CreateDash([14, 6], -3);
            canvas.DrawPath(rim, merlons);
            canvas.DrawPath(rim, Paints.Line(5, Ink));
        }
        canvas.Restore();
    }

    /// <summary>What stands on a square. Its foot is 53 units from the left and 12 from the bottom.</summary>
    static IEnumerable<Sprite> Things()
    {
        (string Name, Action<Brush> Draw)[] things =
        [
            .. Plants.All.Select(plant => (plant.Key, plant.Value)),
            ("house_1", b => House(b, Slate)),
            ("house_2", b => House(b, Earth)),
            ("house_3", b => b.At(0, 0, () => Buildings.All["hut"](b, Ochre), scale: 1.12f)),
            ("tent_1", b => Buildings.All["tent"](b, Slate)),
            ("tent_2", b => Buildings.All["tent"](b, Ochre)),
            ("drum", b => Buildings.All["drum"](b, Cinnabar)),
            ("banner", b => Buildings.All["banner"](b, Cinnabar)),
            ("rack", Rack),
            ("sacks", Sacks),
            ("wheat", b => Crop(b, Saffron.Dark(.08f), Ochre)),
            ("greens", b => Crop(b, Leaf, Jade)),
            ("boat", b => Skiff(b, burns: false)),
            ("fire_boat", b => Skiff(b, burns: true)),
            ("fence_across", FenceAcross),
            ("fence_down", FenceDown),
        ];
        return things.Select(thing => new Sprite(thing.Name, 110, 124, c =>
        {
            c.Translate(53, 112);
            thing.Draw(new Brush(c) { Weight = 1.05f });
        })
        { Density = 1.4f });
    }

    static void House(Brush b, SKColor roof) => b.At(0, 0, () => Buildings.All["house"](b, roof), scale: 1.08f);

    static void Rack(Brush b)
    {
        b.Canvas.DrawOval(4, 1, 36, 8, Paints.Fill(Ink.Fade(.28f)));
        foreach (var (x, lean) in new[] { (-20f, -4f), (-4f, 1f), (14f, 5f) })
        {
            b.Cord($"M{x} 0 L{x + lean} -66", 3, Wood);
            b.Shape($"M{x + lean - 5} -64 L{x + lean} -86 L{x + lean + 5} -64 Z", Steel, 3.4f, 2);
            b.Line($"M{x + lean - 5} -61 h10", 4, Cinnabar);
        }
        b.Cord("M-32 -26 H28", 4.4f, WoodLight);
        b.Cord("M-28 0 L-28 -32 M24 0 L24 -32", 4.4f, WoodLight);
    }

    static void Sacks(Brush b)
    {
        b.Canvas.DrawOval(4, 1, 40, 9, Paints.Fill(Ink.Fade(.28f)));
        foreach (var (x, y, cloth) in new[] { (-20f, 0f, PaperDark), (18f, 0f, Ochre.Light(.3f)), (-1f, -22f, PaperDark.Dark(.08f)), (2f, 4f, Ochre.Light(.2f)) })
        {
            b.Shape($"M{x - 18} {y} C{x - 23} {y - 20} {x - 10} {y - 27} {x - 5} {y - 28} L{x - 7} {y - 36} H{x + 8} L{x + 5} {y - 28} " +
                $"C{x + 14} {y - 26} {x + 23} {y - 18} {x + 18} {y} Z", cloth, 4, 6);
            b.Line($"M{x - 6} {y - 28} H{x + 7}", 4, Cinnabar);
        }
    }

    /// <summary>A row of a field, which goes on to both sides.</summary>
    static void Crop(Brush b, SKColor ears, SKColor stalks)
    {
        b.Canvas.DrawRect(-55, -8, 112, 14, Paints.Fill(Earth.Fade(.45f)));
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 8; i++)
            {
                float x = -50 + i * 14 + row * 5 % 9, y = row * 8 - 12, high = 30 - (i * 5 + row * 2) % 8;
                b.Line($"M{x} {y} Q{x + 1} {y - high * .6f} {x + 3} {y - high}", 3.4f, stalks);
                b.Shape($"M{x + 3} {y - high + 12} C{x - 5} {y - high + 4} {x - 1} {y - high - 9} {x + 4} {y - high - 15} " +
                    $"C{x + 11} {y - high - 7} {x + 12} {y - high + 5} {x + 3} {y - high + 12} Z", row == 1 ? ears.Light(.12f) : ears, 1.8f, 3);
            }
    }

    /// <summary>A fisher's boat, or one that has been set on fire.</summary>
    static void Skiff(Brush b, bool burns)
    {
        b.Stroke("M-54 6 C-30 14 30 14 56 4", 6, White.Fade(.6f));
        b.Cord("M-2 -10 V-88", 3, Wood);
        if (burns)
        {
            b.Shape("M-26 -14 C-38 -44 -14 -50 -16 -76 C2 -66 6 -54 8 -44 C14 -50 16 -58 14 -66 C34 -48 34 -28 26 -14 Z", Flame, 3.8f, 5);
            b.Shape("M-10 -14 C-16 -30 -2 -36 -2 -50 C12 -38 14 -26 10 -14 Z", GoldLight, 0, 0);
        }
        else
        {
            b.Shape("M2 -86 C30 -78 38 -52 32 -26 L2 -22 Z", PaperDark, 3.8f, 5);
            b.Line("M3 -68 L29 -64 M3 -52 L34 -48 M3 -37 L34 -35", 2.4f, Wood);
        }
        b.Shape("M-48 -20 C-30 -8 30 -8 48 -22 C44 -2 30 7 14 8 L-16 8 C-34 6 -44 -4 -48 -20 Z", WoodLight, 4, 6);
    }

    static void FenceAcross(Brush b)
    {
        b.Canvas.DrawRect(-53, -2, 107, 8, Paints.Fill(Ink.Fade(.2f)));
        for (var x = -50; x < 54; x += 20) b.Shape($"M{x - 6} 2 V-38 L{x} -50 L{x + 6} -38 V2 Z", WoodLight, 3.8f, 4);
        foreach (var y in new[] { -30, -11 })
        {
            b.Line($"M-60 {y} H60", 9);
            b.Line($"M-60 {y} H60", 4, Wood);
        }
    }

    static void FenceDown(Brush b)
    {
        b.Canvas.DrawRect(2, -96, 12, 100, Paints.Fill(Ink.Fade(.2f)));
        for (var y = -88; y <= 0; y += 22)
        {
            b.Shape($"M-13 {y} V{y - 13} L-7 {y - 23} L-1 {y - 13} V{y} Z", WoodLight.Dark(.1f), 3.8f, 4);
            b.Shape($"M-1 {y + 5} V{y - 8} L5 {y - 18} L11 {y - 8} V{y + 5} Z", WoodLight, 3.8f, 4);
        }
    }

    /// <summary>What lies about on any open ground. It is flat, so that nobody takes it for an obstacle.</summary>
    static IEnumerable<Sprite> Litter() =>
    [
        Flat("fire", 64, 44, c =>
        {
            var b = new Brush(c);
            c.DrawOval(32, 24, 25, 15, Paints.Fill(Ink.Fade(.3f)));
            b.Stroke("M18 30 L46 18 M20 17 L45 31", 7, Wood.Dark(.45f), .8f, .8f);
            c.DrawOval(32, 24, 8, 5, Paints.Fill(Flame));
            c.DrawOval(32, 24, 4, 2.6f, Paints.Fill(GoldLight));
            for (var i = 0; i < 10; i++) c.DrawOval(32 + MathF.Cos(i * .628f) * 25, 24 + MathF.Sin(i * .628f) * 15, 5, 3.6f, Paints.Fill(Stone.Light(i % 3 * .12f)));
        }),
        Flat("arrows", 64, 44, c =>
        {
            var b = new Brush(c);
            foreach (var (x, y, turn) in new[] { (22f, 16f, 24f), (40f, 28f, -18f) })
                b.At(x, y, () =>
                {
                    b.Line("M-18 0 H16", 2.4f, Wood.Fade(.8f));
                    b.Shape("M14 -4 L23 0 L14 4 Z", Iron, 0, 0);
                    b.Line("M-18 0 l-5 -4 M-15 0 l-5 -4 M-18 0 l-5 4 M-15 0 l-5 4", 1.8f, Cinnabar.Fade(.8f));
                }, turn);
        }),
        Flat("shield", 56, 40, c =>
        {
            c.DrawOval(29, 23, 19, 12, Paints.Fill(Ink.Fade(.25f)));
            c.DrawOval(27, 20, 19, 12, Paints.Fill(LacquerRed.Light(.16f)));
            c.DrawOval(27, 20, 15, 9, Paints.Line(2, Gold.Fade(.8f)));
            c.DrawOval(27, 20, 4, 2.6f, Paints.Fill(Gold));
        }),
        Flat("wheel", 56, 44, c =>
        {
            c.DrawOval(30, 25, 21, 14, Paints.Fill(Ink.Fade(.22f)));
            c.DrawOval(28, 22, 19, 12.5f, Paints.Line(5, Wood));
            for (var i = 0; i < 3; i++)
                c.DrawLine(28 - MathF.Cos(i * 1.05f) * 18, 22 - MathF.Sin(i * 1.05f) * 12, 28 + MathF.Cos(i * 1.05f) * 18, 22 + MathF.Sin(i * 1.05f) * 12, Paints.Line(2.6f, WoodLight));
        }),
        Flat("rope", 48, 34, c =>
        {
            c.DrawOval(25, 19, 18, 11, Paints.Fill(Ink.Fade(.22f)));
            foreach (var size in new[] { 16f, 11f, 6f }) c.DrawOval(24, 16, size, size * .62f, Paints.Line(3.6f, PaperEdge.Dark(.1f + size * .012f)));
            new Brush(c).Line("M38 20 q6 4 8 -2", 3.4f, PaperEdge.Dark(.2f));
        }),
        Flat("stones_1", 64, 40, c => Stones(c, (14, 20, 7), (25, 24, 4), (46, 15, 5.5f))),
        Flat("stones_2", 64, 40, c => Stones(c, (40, 20, 8), (28, 25, 5), (52, 26, 4), (16, 13, 3.4f))),
        Flat("waves_1", 80, 40, c => new Brush(c).Stroke("M10 14 C18 8 24 18 32 12 C36 9 40 10 44 12 M44 30 C52 24 58 34 68 28", 3.4f, White.Fade(.8f))),
        Flat("waves_2", 80, 40, c => new Brush(c).Stroke("M40 12 C47 6 54 17 62 11 M14 28 C20 23 26 33 34 27", 3.4f, White.Fade(.8f))),
        Flat("lotus", 72, 48, Lotus),
    ];

    public static void Lotus(SKCanvas c)
    {
        foreach (var (x, y, size) in new[] { (20f, 18f, 12f), (46f, 30f, 14f), (52f, 12f, 8f) })
        {
            using var leaf = Paths.Build(p => p.AddArc(new(x - size, y - size * .6f, x + size, y + size * .6f), 20, 330));
            c.DrawPath(leaf, Paints.Fill(Jade.Light(.16f)));
            c.DrawPath(leaf, Paints.Line(1.8f, Jade.Dark(.4f)));
        }
        var b = new Brush(c);
        foreach (var turn in new[] { -50, 50, -25, 25, 0 })
            b.At(34, 20, () => b.Shape("M0 0 C-6 -6 -4 -13 0 -16 C4 -13 6 -6 0 0 Z", Rose.Light(.3f), 1.6f, 0), turn);
    }

    static IEnumerable<Sprite> Growth(Land land) =>
    [
        .. Enumerable.Range(1, 3).Select(i => Flat($"{land.Name}_bloom_{i}", 80, 56, c => Blooms(c, land, i))),
        .. Enumerable.Range(1, 3).Select(i => Flat($"{land.Name}_tuft_{i}", 64, 44, c => Tufts(c, land, i))),
        Flat($"{land.Name}_reed", 56, 64, c => Reeds(c, land)),
        Flat($"{land.Name}_meadow", 220, 140, c => Meadow(c, land)),
        Flat($"{land.Name}_bare", 200, 110, c => Bare(c, land)),
    ];

    static Sprite Flat(string name, int width, int height, Action<SKCanvas> draw) => new(name, width, height, draw) { Density = 1.25f };

    static void Stones(SKCanvas canvas, params (float X, float Y, float Size)[] stones)
    {
        foreach (var (x, y, size) in stones)
        {
            canvas.DrawOval(x + 1.5f, y + 2, size, size * .66f, Paints.Fill(Ink.Fade(.3f)));
            canvas.DrawOval(x, y, size, size * .66f, Paints.Fill(Stone.Light(.16f)));
            canvas.DrawOval(x - size * .25f, y - size * .2f, size * .5f, size * .26f, Paints.Fill(Stone.Light(.5f)));
        }
    }

    static void Blooms(SKCanvas canvas, Land land, int seed)
    {
        var chance = new Random(seed * 5 + land.Name.Length);
        var b = new Brush(canvas);
        for (var i = 0; i < 4 + seed * 2; i++)
        {
            float x = 40 + (chance.NextSingle() + chance.NextSingle() - 1) * 34, y = 28 + (chance.NextSingle() + chance.NextSingle() - 1) * 20;
            b.Stroke($"M{x - 1} {y + 8} q-4 -3 -6 -7 M{x + 1} {y + 8} q3 -2 6 -6", 2, land.Tuft.Fade(.8f), .6f, .1f);
            for (var petal = 0; petal < 4; petal++)
                canvas.DrawCircle(x + MathF.Cos(petal * 1.57f) * 2.6f, y + MathF.Sin(petal * 1.57f) * 2.3f, 2.2f, Paints.Fill(land.Blooms[i * seed % 3 / 2]));
            canvas.DrawCircle(x, y, 1.5f, Paints.Fill(GoldDark));
        }
    }

    static void Tufts(SKCanvas canvas, Land land, int seed)
    {
        var chance = new Random(seed * 7);
        var b = new Brush(canvas);
        for (var i = 0; i < 1 + seed; i++)
        {
            float x = 14 + chance.Next(36), y = 22 + chance.Next(16), high = 9 + chance.Next(6);
            b.Stroke($"M{x - 4} {y} L{x - 9} {y - high * .7f} M{x - 1} {y} L{x - 2} {y - high} M{x + 2} {y} L{x + 4} {y - high * .9f} M{x + 5} {y} L{x + 10} {y - high * .6f}",
                3, land.Tuft.Fade(.85f), .7f, .05f);
        }
    }

    static void Meadow(SKCanvas canvas, Land land)
    {
        var chance = new Random(3);
        using var ground = Paths.Blot(110, 76, 104, .56f, chance);
        canvas.DrawPath(ground, Paints.Fill(land.Tuft.Fade(.16f)));
        var b = new Brush(canvas);
        for (var i = 0; i < 46; i++)
        {
            float turn = i * 2.4f, away = MathF.Sqrt(i / 46f), high = 9 + chance.Next(9);
            float x = 110 + MathF.Cos(turn) * away * 90, y = 82 + MathF.Sin(turn) * away * 46;
            b.Stroke($"M{x - 3} {y} L{x - 8} {y - high * .7f} M{x} {y} L{x + 1} {y - high} M{x + 3} {y} L{x + 9} {y - high * .7f}",
                3, land.Tuft.Fade(.55f + .3f * chance.NextSingle()), .7f, .05f);
        }
    }

    /// <summary>Earth that many feet have trodden.</summary>
    static void Bare(SKCanvas canvas, Land land)
    {
        var chance = new Random(8);
        using var ground = Paths.Blot(100, 55, 94, .5f, chance);
        canvas.DrawPath(ground, Paints.Line(9, land.Path.Fade(.35f)));
        canvas.DrawPath(ground, Paints.Fill(land.Path.Fade(.6f)));
        for (var i = 0; i < 16; i++)
            canvas.DrawOval(100 + chance.Next(-66, 66), 55 + chance.Next(-28, 28), 2 + chance.NextSingle() * 2.4f, 1.8f, Paints.Fill(land.Path.Dark(.35f).Fade(.6f)));
    }

    /// <summary>Reeds of the green plain.</summary>
    public static void Reeds(SKCanvas canvas) => Reeds(canvas, Lands[0]);

    static void Reeds(SKCanvas canvas, Land land)
    {
        var b = new Brush(canvas);
        var green = land.Tuft.Mix(Leaf, land.Name is "snow" or "ash" ? 0 : .35f);
        b.Stroke("M22 58 C20 40 14 28 8 20 M26 58 C26 36 24 22 22 10 M30 58 C31 38 36 24 38 14 M34 58 C38 44 44 36 50 30", 4, green.Dark(.25f), .7f, .05f);
        foreach (var (x, y) in new[] { (22f, 10f), (38f, 14f) })
            b.Shape($"M{x - 2.6f} {y + 9} C{x - 3.6f} {y - 5} {x + 3.6f} {y - 5} {x + 2.6f} {y + 9} Z", Wood, 1.6f, 0);
    }
}
