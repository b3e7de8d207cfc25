using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Heroes.Headwear;

namespace Halvex.Forge.Art.Heroes;

/// <summary>Hair and crowns of the ladies.</summary>
static class Hairdos
{
    public static readonly Dictionary<string, Headwear> All = new()
    {
        ["phoenix"] = new(Phoenix, Long),
        ["bun"] = new(Twins, Long),
        ["loops"] = new(Loops, Long),
        ["cloud"] = new(Cloud, Nape),
        ["flower"] = new(Flower, Long),
        ["tail"] = new(Tail, Ponytail),
        ["tiara"] = new(Tiara, TiaraBack),
        ["braid"] = new(Braid, Nape),
        ["veil"] = new(Veil, VeilBack),
        ["pins"] = new(Pins, Long),
        ["fringe"] = new(Fringe, Nape),
    };

    static void Long(Brush b, Look look, float sway)
    {
        b.Shape(
            $"M50 66 C36 110 42 158 {40 + sway * 3} 198 L72 190 L128 190 L{160 + sway * 3} 198 C158 158 164 110 150 66 Z",
            look.Hair, 4.5f, 0);
        Gloss(b, look, "M50 110 C48 134 50 158 50 184 M150 110 C152 134 150 158 150 184");
    }

    static void Nape(Brush b, Look look, float sway) =>
        b.Shape("M50 66 C42 100 46 130 62 148 L138 148 C154 130 158 100 150 66 Z", look.Hair, 4.5f, 0);

    /// <summary>Parted hair that frames the face with two locks.</summary>
    static void Parted(Brush b, Look look)
    {
        b.Shape(
            "M52 124 C38 48 70 24 100 24 C130 24 162 48 148 124 C142 114 145 92 136 78 " +
            "C128 66 114 60 100 48 C86 60 72 66 64 78 C55 92 58 114 52 124 Z", look.Hair, 4.4f, 0);
        Gloss(b, look, "M62 78 C62 56 74 42 92 36 M56 98 C55 86 57 76 60 70 M138 78 C138 56 126 42 108 36 M144 98 C145 86 143 76 140 70");
    }

    static void Earrings(Brush b, SKColor colour, float sway)
    {
        foreach (var x in new[] { 53f, 147f }) Beads(b, x, 116, 3, colour, sway, 6);
    }

    static void Phoenix(Brush b, Look look, float sway)
    {
        b.Shape("M74 34 C66 4 84 -6 100 -6 C116 -6 134 4 126 34 Z", look.Hair, 4.4f, 0);
        Parted(b, look);
        b.Pair(
            "M100 44 C112 46 130 44 142 56 C146 40 142 26 152 14 C140 14 132 20 128 26 C128 12 122 2 112 -6 C114 8 108 18 100 22 Z",
            Gold, 4.2f, 5);
        b.PairStroke("M112 36 C120 34 128 34 136 40 M110 24 C114 18 116 12 116 6 M126 34 C130 28 136 24 142 22", 2.4f, GoldDark);
        b.Shape("M100 44 C92 34 92 16 100 0 C108 16 108 34 100 44 Z", GoldLight, 3.8f, 4);
        Gem(b, 100, 30, 6.4f, Cinnabar);
        b.Dot(120, 46, 4, Celadon, 2);
        b.Dot(80, 46, 4, Celadon, 2);
        foreach (var x in new[] { 60f, 140f }) Beads(b, x, 58, 5, GoldLight, sway, 7);
        Earrings(b, Celadon, sway);
    }

    static void Twins(Brush b, Look look, float sway)
    {
        foreach (var x in new[] { 62f, 138f })
        {
            b.Dot(x, 22, 20, look.Hair, 4.4f);
            b.Canvas.DrawArc(new(x - 13, 9, x + 9, 33), 180, 80, false, Paints.Line(2.4f, look.Hair.Light(.3f)));
        }
        Parted(b, look);
        b.Pair("M120 36 C128 40 138 42 148 38 L150 47 C138 52 126 50 117 45 Z", look.Accent, 3.4f, 3);
        foreach (var x in new[] { 54f, 146f }) Beads(b, x, 48, 3, look.Accent.Light(.4f), sway, 6);
        Fringes(b, look);
        Earrings(b, look.Accent.Light(.3f), sway);
    }

    /// <summary>A soft fringe over the brow.</summary>
    static void Fringes(Brush b, Look look)
    {
        b.Shape(
            "M62 84 C62 56 80 40 100 40 C120 40 138 56 138 84 C132 80 127 74 124 66 " +
            "C121 74 115 77 108 74 C104 78 96 78 92 74 C85 77 79 74 76 66 " +
            "C73 74 68 80 62 84 Z", look.Hair, 3, 0);
        Gloss(b, look, "M80 62 C82 54 88 48 96 46 M120 62 C118 54 112 48 104 46");
    }

    static void Loops(Brush b, Look look, float sway)
    {
        b.PairLine("M112 32 C104 -10 128 -26 140 -12 C152 4 138 26 122 34", 17);
        b.PairLine("M112 32 C104 -10 128 -26 140 -12 C152 4 138 26 122 34", 10, look.Hair);
        b.PairLine("M113 10 C112 -4 120 -16 130 -14", 2.6f, look.Hair.Light(.32f));
        Parted(b, look);
        b.Shape("M76 40 C88 30 112 30 124 40 L122 48 C112 42 88 42 78 48 Z", Gold, 3.6f, 3);
        b.Pair("M100 30 C110 30 116 22 116 14 C106 12 100 20 100 30 Z", look.Accent, 3.2f, 3);
        Gem(b, 100, 36, 6, look.Accent.Light(.2f));
        Earrings(b, GoldLight, sway);
    }

    static void Cloud(Brush b, Look look, float sway)
    {
        b.Shape("M64 40 C44 10 66 -20 98 -16 C126 -28 152 -6 140 18 C146 30 138 40 132 44 Z", look.Hair, 4.6f, 0);
        Gloss(b, look, "M70 24 C66 4 80 -8 96 -6 M104 20 C104 2 118 -8 130 -2 M86 30 C88 16 96 8 106 6");
        Parted(b, look);
        b.Line("M128 -8 L168 -22 M134 6 L172 2", 5);
        b.Line("M128 -8 L166 -21 M134 6 L170 2", 2.2f, GoldLight);
        b.Dot(168, -22, 6, look.Accent, 3, 3);
        Beads(b, 171, 12, 3, GoldLight, sway, 6);
        b.Shape("M72 36 C76 26 88 24 94 32 C90 42 78 44 72 36 Z", look.Accent, 3.2f, 3);
        Earrings(b, Celadon, sway);
    }

    static void Flower(Brush b, Look look, float sway)
    {
        b.Shape("M86 36 C82 4 106 -10 128 0 C150 10 146 38 126 46 Z", look.Hair, 4.6f, 0);
        Gloss(b, look, "M98 22 C100 8 114 2 126 10");
        Parted(b, look);
        Peony(b, 62, 40, look.Accent);
        Beads(b, 50, 56, 4, look.Accent.Light(.4f), sway, 6.4f);
        Earrings(b, look.Accent.Light(.3f), sway);
    }

    static void Peony(Brush b, float x, float y, SKColor colour)
    {
        for (var i = 0; i < 6; i++)
            b.Dot(x + MathF.Cos(i * 1.047f) * 11, y + MathF.Sin(i * 1.047f) * 11, 9.5f, colour.Light(i % 2 * .2f), 3, 3);
        b.Dot(x, y, 7.5f, colour.Light(.35f), 2.4f, 3);
        b.Dot(x, y, 3, GoldLight, 1.4f);
    }

    static void Ponytail(Brush b, Look look, float sway)
    {
        Nape(b, look, sway);
        b.Shape(
            $"M112 20 C140 -22 182 -8 {186 + sway * 4} 38 C190 74 172 104 {178 + sway * 8} 140 " +
            "C158 124 152 96 156 70 C158 44 146 28 124 34 Z", look.Hair, 4.6f, 0);
        Gloss(b, look, $"M134 8 C160 2 176 22 {176 + sway * 4} 50 C176 76 168 92 168 112");
    }

    /// <summary>A fighter's high tail and brow band.</summary>
    static void Tail(Brush b, Look look, float sway)
    {
        b.Shape("M98 26 C98 8 122 2 132 18 C136 28 126 36 116 36 Z", look.Accent, 4, 4);
        Parted(b, look);
        b.Shape(
            "M52 84 C64 66 82 58 100 58 C118 58 136 66 148 84 L150 73 C136 54 118 48 100 48 C82 48 64 54 50 73 Z", look.Accent, 3.6f, 3);
        Gem(b, 100, 54, 6.6f, GoldLight);
        Earrings(b, GoldLight, sway);
    }

    static void TiaraBack(Brush b, Look look, float sway)
    {
        Helmets.Pheasant(b, look, sway);
        Long(b, look, sway);
    }

    /// <summary>The war tiara of the stage, with pompons and pheasant feathers.</summary>
    static void Tiara(Brush b, Look look, float sway)
    {
        Parted(b, look);
        b.Shape(
            "M56 66 C52 40 66 26 76 22 C80 10 90 0 100 -6 C110 0 120 10 124 22 C134 26 148 40 144 66 C118 46 82 46 56 66 Z",
            Steel, 4.4f, 7);
        b.Shape("M58 64 C82 44 118 44 142 64 L143 53 C118 34 82 34 57 53 Z", Gold, 3.6f, 3);
        foreach (var (x, y, r) in new[] { (70f, 34f, 8f), (85f, 20f, 8f), (100f, 10f, 9f), (115f, 20f, 8f), (130f, 34f, 8f) })
            b.Dot(x, y, r, x == 100 ? look.Accent : Rose, 3.2f, 4);
        Gem(b, 100, 36, 6.4f, Sky);
        Earrings(b, Celadon, sway);
    }

    static void Braid(Brush b, Look look, float sway)
    {
        b.Dot(100, 16, 21, look.Hair, 4.4f);
        Gloss(b, look, "M86 14 C88 4 98 0 106 4");
        Parted(b, look);
        Fringes(b, look);
        for (var i = 0; i < 6; i++)
            b.Dot(146 + MathF.Sin(i * .7f) * 5 + sway * i * .5f, 112 + i * 14, 10.5f - i * .6f, look.Hair.Light(i % 2 * .12f), 3.8f, 4);
        b.Dot(148 + sway * 3, 194, 6.5f, look.Accent, 3, 3);
        b.Line("M70 14 L130 18", 5);
        b.Line("M71 14 L129 18", 2.2f, look.Accent.Light(.3f));
    }

    static void VeilBack(Brush b, Look look, float sway)
    {
        Nape(b, look, sway);
        b.Shape(
            $"M46 40 C26 100 24 150 {14 + sway * 4} 198 L{186 + sway * 4} 198 C176 150 174 100 154 40 Z",
            look.Accent.Light(.45f).Fade(.8f), 4, 8);
    }

    static void Veil(Brush b, Look look, float sway)
    {
        Parted(b, look);
        b.Shape(
            "M42 92 C34 34 66 10 100 10 C134 10 166 34 158 92 C152 66 130 42 100 42 C70 42 48 66 42 92 Z", look.Accent.Light(.3f), 4.4f, 7);
        b.Shape("M46 74 C56 50 76 38 100 38 C124 38 144 50 154 74 L156 64 C144 40 124 29 100 29 C76 29 56 40 44 64 Z", Gold, 3.2f, 3);
        for (var i = -3; i <= 3; i++) b.Dot(100 + i * 13, 44 + i * i * 1.6f, 3.2f, GoldLight, 1.5f);
        Earrings(b, GoldLight, sway);
    }

    static void Pins(Brush b, Look look, float sway)
    {
        b.Shape("M72 34 C62 8 76 -10 100 -10 C124 -10 138 8 128 34 Z", look.Hair, 4.6f, 0);
        Gloss(b, look, "M80 20 C78 6 88 -2 98 -2 M108 20 C112 10 110 2 104 0");
        Parted(b, look);
        b.PairLine("M122 6 L156 -10 M126 18 L162 12", 4.8f);
        b.PairLine("M122 6 L154 -9 M126 18 L160 12", 2, look.Accent.Light(.2f));
        b.Pair("M154 -16 C162 -18 166 -10 160 -4 C152 -4 150 -10 154 -16 Z", look.Accent, 2.8f, 2);
        b.Shape("M80 40 C90 32 110 32 120 40 L118 47 C110 41 90 41 82 47 Z", look.Accent, 3.2f, 3);
        Earrings(b, look.Accent.Light(.3f), sway);
    }

    static void Fringe(Brush b, Look look, float sway)
    {
        b.Shape(
            "M50 118 C32 40 64 16 100 16 C136 16 168 40 150 118 C143 104 146 90 141 80 " +
            "L133 86 L127 70 L118 82 L109 68 L100 82 L91 68 L82 82 L73 70 " +
            "L67 86 L59 80 C54 90 57 104 50 118 Z", look.Hair, 4.4f, 0);
        Gloss(b, look, "M62 62 C64 42 78 30 96 28 M138 62 C136 46 126 34 112 30");
        b.Shape(
            "M50 52 C66 30 84 24 100 24 C116 24 134 30 150 52 L152 43 C136 22 118 15 100 15 C82 15 64 22 48 43 Z", look.Accent, 3.4f, 3);
        Earrings(b, look.Accent.Light(.3f), sway);
    }
}
