using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>
/// The map of the empire, painted on old silk. Its places are the ones that the table of cities uses:
/// the origin lies at the lower left and y grows upwards.
/// </summary>
static class WorldMap
{
    public const int Width = 1900, Height = 1480;

    const string
        Sea =
            "M1900 1480 L1900 1290 C1850 1270 1800 1275 1760 1262 C1700 1238 1640 1262 1590 1240 C1550 1220 1552 1160 1578 1128 " +
            "C1610 1096 1680 1112 1750 1118 C1800 1122 1850 1104 1862 1072 C1866 1036 1800 1010 1750 970 C1712 938 1700 890 1712 840 " +
            "C1726 780 1790 740 1806 690 C1818 640 1800 600 1812 552 C1816 490 1790 430 1764 366 " +
            "C1734 306 1670 262 1600 214 C1530 168 1420 140 1320 124 " +
            "C1220 110 1120 96 1020 72 C940 56 860 54 800 30 L780 0 L1900 0 Z",
        YellowRiver =
            "M230 1000 C330 1060 450 1070 560 1036 C640 1030 650 1130 690 1230 C740 1320 900 1320 956 1230 C990 1160 960 1080 952 1000 " +
            "C950 950 1010 950 1070 962 C1180 990 1260 1010 1340 1036 C1430 1070 1500 1100 1586 1130",
        Yangtze =
            "M220 400 C330 430 430 450 560 470 C660 480 740 492 800 508 " +
            "C900 530 960 500 1030 486 C1110 466 1170 500 1220 520 C1290 540 1330 510 1390 520 " +
            "C1450 540 1500 600 1560 640 C1620 680 1720 700 1810 676",
        HanRiver = "M640 700 C740 716 860 712 940 680 C1010 650 1050 610 1120 580 C1160 560 1190 540 1216 522";

    /// <summary>Ranges as start, end, number of peaks and height of each.</summary>
    static readonly (float X, float Y, float EndX, float EndY, int Peaks, float High)[] Ranges =
    [
        (90, 1180, 330, 620, 9, 96), (60, 900, 240, 420, 7, 84), (560, 830, 990, 826, 9, 70),
        (1160, 1210, 1180, 1020, 5, 62), (420, 1300, 980, 1400, 9, 66),
        (560, 630, 920, 610, 7, 56), (960, 330, 1500, 340, 10, 52), (240, 250, 620, 210, 8, 64),
        (1480, 380, 1640, 470, 4, 50), (1640, 1010, 1730, 1020, 2, 44),
    ];

    static readonly (string Tree, float X, float Y, int Count)[] Woods =
    [
        ("pine", 1010, 1010, 7), ("oak", 1180, 700, 6), ("bamboo", 560, 350, 7), ("willow", 1500, 760, 6), ("oak", 1290, 380, 6),
        ("maple", 1590, 1050, 3), ("snow-pine", 1640, 1420, 6), ("bamboo", 860, 250, 6), ("pine", 760, 1060, 5),
    ];

    /// <summary>Broad washes of colour: rice fields, forests, steppe and snow.</summary>
    static readonly (float X, float Y, float Radius, SKColor Colour)[] Climates =
        [(1300, 860, 330, Leaf), (1180, 440, 300, Jade), (520, 540, 230, Leaf), (420, 1120, 300, Ochre), (1500, 1300, 260, Teal)];

    static readonly (string Name, float X, float Y)[] Regions =
    [
        ("雍凉", 560, 980), ("并州", 1010, 1262), ("幽州", 1560, 1400), ("冀州", 1400, 1190), ("青徐", 1600, 940), ("司隶", 960, 870),
        ("豫州", 1350, 760), ("益州", 500, 420), ("荆州", 1030, 390), ("扬州", 1560, 500), ("南中", 560, 130),
    ];

    public static void Draw(SKCanvas canvas, Lettering letters)
    {
        canvas.DrawRect(0, 0, Width, Height, Paints.Round(1000, 700, 1250, PaperLight.Mix(Paper, .4f), Paper, PaperDark));
        Texture.Grain(canvas, Width, Height, .5f, 3, .006f);
        Texture.Fibres(canvas, Width, Height, 500, PaperEdge.Fade(.3f), 4);
        foreach (var (x, y, radius, colour) in Climates)
            canvas.DrawCircle(x, Height - y, radius,
                Paints.Round(x, Height - y, radius, colour.Fade(.26f), colour.Fade(.14f), colour.Fade(0)));

        canvas.Save();
        canvas.Translate(0, Height);
        canvas.Scale(1, -1);
        Waters(canvas);
        canvas.Restore();

        foreach (var (name, x, y) in Regions) letters.Write(canvas, name, x, Height - y, 74, InkSoft.Fade(.2f), SKTextAlign.Center, true);
        foreach (var (draw, _) in Things().OrderBy(thing => thing.Y)) draw(canvas);
        Waves(canvas);
    }

    static void Waters(SKCanvas canvas)
    {
        using var sea = Paths.Svg(Sea);
        canvas.DrawPath(sea, Paints.Line(34, Sky.Fade(.25f)));
        canvas.DrawPath(sea, Paints.Fill(Hex(0x86b3b8)));
        canvas.DrawPath(sea, Paints.Line(7, Ink.Fade(.8f)));
        canvas.Save();
        canvas.ClipPath(sea, antialias: true);
        for (var i = 1; i < 4; i++) canvas.DrawPath(sea, Paints.Line(24 * i, White.Fade(.09f)));
        canvas.Restore();
        foreach (var (river, wide) in new[] { (HanRiver, 7f), (YellowRiver, 13f), (Yangtze, 15f) })
        {
            using var way = Paths.Svg(river);
            canvas.DrawPath(way, Paints.Line(wide + 6, Ink.Fade(.75f)));
            canvas.DrawPath(way, Paints.Line(wide, river == YellowRiver ? Hex(0xd9c48a) : Hex(0x86b3b8)));
        }
    }

    static IEnumerable<(Action<SKCanvas> Draw, float Y)> Things()
    {
        var chance = new Random(21);
        foreach (var range in Ranges)
            for (var i = 0; i < range.Peaks; i++)
            {
                var share = i / (float)Math.Max(1, range.Peaks - 1);
                var x = range.X + (range.EndX - range.X) * share + chance.Next(-16, 17);
                var y = Height - range.Y - (range.EndY - range.Y) * share + chance.Next(-16, 17);
                float high = range.High * (.8f + chance.NextSingle() * .5f), wide = high * (.62f + chance.NextSingle() * .2f);
                var seed = chance.Next();
                yield return (c => Peak(c, x, y, wide, high, seed), y);
            }
        foreach (var wood in Woods)
            for (var i = 0; i < wood.Count; i++)
            {
                float x = wood.X + chance.Next(-70, 71), y = Height - wood.Y + chance.Next(-34, 35);
                yield return (c => new Brush(c).At(x, y, () => Plants.All[wood.Tree](new Brush(c)), 0, .36f), y);
            }
        for (var i = 0; i < 15; i++)
        {
            float x = 380 + i * 78, y = Height - 1424 - 16 * MathF.Sin(i * .9f);
            var (piece, scale) = i % 4 == 2 ? ("tower", .5f) : ("wall", .99f);
            yield return (c => new Brush(c).At(x, y, () => Buildings.All[piece](new Brush(c), Iron), 0, scale), y);
        }
    }

    static void Peak(SKCanvas canvas, float x, float y, float wide, float high, int seed)
    {
        var b = new Brush(canvas);
        var lean = (seed % 20 - 10) * .8f;
        b.Shape(
            $"M{x - wide} {y} C{x - wide * .5f} {y - high * .5f} {x - wide * .3f + lean} {y - high} {x + lean} {y - high} " +
            $"C{x + wide * .3f + lean} {y - high * .94f} {x + wide * .5f} {y - high * .4f} {x + wide} {y} " +
            $"C{x + wide * .4f} {y + 6} {x - wide * .4f} {y + 6} {x - wide} {y} Z", Hex(0x9db09a).Mix(Ochre, seed % 5 * .07f), 3.6f, 8);
        b.Stroke(
            $"M{x + lean} {y - high * .9f} " +
            $"C{x + wide * .1f} {y - high * .6f} {x - wide * .1f} {y - high * .4f} {x + wide * .06f} {y - high * .12f} " +
            $"M{x - wide * .3f} {y - high * .5f} L{x - wide * .44f} {y - high * .14f}", 4, Ink.Fade(.6f));
    }

    static void Waves(SKCanvas canvas)
    {
        var chance = new Random(8);
        var b = new Brush(canvas);
        using var sea = Paths.Svg(Sea);
        for (var i = 0; i < 150; i++)
        {
            float x = 900 + chance.Next(1000), y = chance.Next(Height);
            if (sea.Contains(x - 26, Height - y) && sea.Contains(x + 26, Height - y))
                b.Stroke(
                    $"M{x - 18} {y} C{x - 12} {y - 9} {x - 4} {y - 9} {x} {y} C{x + 4} {y - 9} {x + 12} {y - 9} {x + 18} {y}",
                    3, White.Fade(.75f), .3f, .3f);
        }
    }
}
