using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Icons;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>The pieces that stand and move before the title's dawn.</summary>
static class TitlePictures
{
    const string Name = "飞剑三分";

    public static IEnumerable<Sprite> All(Kit kit) =>
    [
        new("logo", 560, 190, c => Logo(kit.Letters, c)),
        new("title_ledge", 430, 280, Ledge) { Density = 1.5f },
        new("title_swords", 460, 460, Swords) { Density = 1.5f },
        new("sun", 240, 240, c => Landscape.Sun(c, 120, 120, 70, Flame)) { Density = 1.5f },
        .. Enumerable.Range(0, 4).Select(i => new Sprite($"cloud_{i + 1}", 250, 80, c =>
            Landscape.Clouds(c, 131 + 3 * MathF.Sin(i * MathF.PI / 2), 52, 1, PaperLight))),
        .. new[] { ("liu", 3), ("guan", 4), ("zhang", 5) }.SelectMany(brother =>
            Frames.Idle("logo_" + brother.Item1, (c, pose) => Figure.Draw(c, kit.Hero(brother.Item2), pose))
                .Select(frame => frame with { Density = 3 })),
    ];

    /// <summary>The name of the game with its seal. All edges come first, so that none lies on a neighbour's stroke.</summary>
    static void Logo(Lettering letters, SKCanvas canvas)
    {
        var step = 460f / Name.Length;
        foreach (var edge in new SKColor?[] { PaperLight, null })
            for (var i = 0; i < Name.Length; i++)
            {
                float x = 26 + step * (i + .5f), y = 130 + i % 2 * 18;
                letters.Write(canvas, $"{Name[i]}", x, y, step * 1.26f, Ink, SKTextAlign.Center, true, edge);
            }
        using var seal = Paths.Rounded(new(500, 92, 546, 172), 7);
        canvas.DrawPath(seal, Paints.Fill(Cinnabar));
        canvas.DrawPath(seal, Paints.Line(3, LacquerRed));
        letters.WriteDown(canvas, "御剑", 523, 127, 36, PaperLight);
    }

    /// <summary>A full wheel of swords that point outwards, so that the game can turn it.</summary>
    static void Swords(SKCanvas canvas)
    {
        var b = new Brush(canvas);
        for (var i = 0; i < 12; i++) b.Turned(i * 30, 230, 230, () => b.At(230, 414, () => FlyingSwords.Draw(b, i), scale: .6f));
    }

    /// <summary>The rock on which the three brothers stand, for the lower left corner of the screen.</summary>
    static void Ledge(SKCanvas canvas)
    {
        const string crest = "M-20 880 C40 866 92 888 150 890 C220 896 270 914 330 920 C390 926 420 950 410 980";
        canvas.Translate(0, -860);
        var b = new Brush(canvas);
        b.Shape(crest + " C396 1010 380 1012 372 1050 C360 1090 330 1100 320 1160 L-20 1160 Z", Hex(0x55635a), 6, 14);
        b.Shape(crest + " C360 962 300 960 240 940 C160 930 60 926 -20 922 Z", Leaf.Mix(Jade, .4f), 5, 6);
        b.Stroke("M60 960 C70 1000 54 1050 66 1120 M150 970 C166 1010 150 1060 160 1130", 9, Ink.Fade(.55f));
        b.Stroke("M246 980 C262 1020 244 1070 252 1120 M330 990 C340 1020 326 1050 332 1080", 9, Ink.Fade(.55f));
    }
}
