using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Terrain;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>The pieces that stand and move before the title's dawn.</summary>
static class TitlePictures
{
    const string Name = "飞剑三分";

    /// <summary>What the title and its first question take from the interface.</summary>
    public static readonly string[] Skins =
    [
        "panel_window", "panel_tip", "ribbon_title", "notice", "divider", "button_red", "button_teal", "button_gold", "niche_gold", "niche_teal",
        "niche_red", "switch_", "bar_track", "bar_gold", "sign_notice", "sign_stage", "sign_pro", "sign_picturescroll", "sign_rename",
    ];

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
        var rock = Hex(0x66796e);
        b.Shape(crest + " L392 1004 L396 1030 L362 1052 L366 1086 L330 1108 L322 1160 H-20 Z", rock, 5, 14);
        b.Shape("M52 930 L74 990 L58 1050 L80 1150 H112 L96 1060 L112 1000 L96 930 Z", rock.Dark(.2f), 0, 0);
        b.Shape("M200 940 L222 1010 L204 1070 L218 1150 H262 L246 1080 L268 1020 L256 950 Z", rock.Dark(.2f), 0, 0);
        b.Stroke(
            "M52 940 L74 990 L58 1050 L76 1136 M200 950 L222 1010 L204 1070 L216 1136 M322 976 L334 1020 L306 1066", 5, Ink.Fade(.75f));
        b.Stroke("M-4 1010 L68 1002 M112 1036 L212 1044 M266 1030 L326 1036 M100 1100 L160 1096", 4, Ink.Fade(.55f));
        b.Shape(
            crest + " Q388 990 372 972 Q344 984 324 964 Q290 974 270 954 Q236 964 212 944 Q176 956 150 938 " +
            "Q112 950 88 932 Q48 944 26 928 Q0 936 -20 926 Z", Leaf.Mix(Jade, .25f), 4.4f, 7);
        foreach (var (x, y) in new[] { (20, 896), (140, 912), (252, 928), (372, 950) })
            b.Stroke($"M{x - 4} {y} l-5 -10 M{x} {y} l1 -14 M{x + 4} {y} l6 -9", 3, Jade.Dark(.3f), .7f, .05f);
    }
}
