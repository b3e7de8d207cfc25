using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Heroes.Headwear;

namespace Halvex.Forge.Art.Heroes;

/// <summary>Helmets and war crowns.</summary>
static class Helmets
{
    public static readonly Dictionary<string, Headwear> All = new()
    {
        ["helm"] = new(Helm, NeckGuard),
        ["feather"] = new(Feather, Pheasant),
        ["lion"] = new(Lion, Mane),
        ["tiger"] = new(Tiger, TigerMane),
        ["horned"] = new(Horned, NeckGuard),
        ["winged"] = new(Winged, NeckGuard),
        ["iron"] = new(Pot, NeckGuard),
        ["horsetail"] = new(Spire, Horsetail),
        ["fan"] = new(Fanned, NeckGuard),
    };

    static void NeckGuard(Brush b, Look look, float sway) => b.Pair(
        "M134 70 C164 84 166 124 158 150 L128 150 L128 70 Z", look.Cloth.Dark(.3f), 4.6f, 0);

    /// <summary>A red horsehair crest on a short spike.</summary>
    static void Crest(Brush b, SKColor colour, float sway)
    {
        b.Shape(
            $"M100 -2 C84 -18 68 -6 {66 + sway * 4} 20 C74 12 80 12 84 16 " +
            $"C88 8 94 6 100 8 C106 6 112 8 116 16 C122 12 128 14 {136 + sway * 4} 24 " +
            $"C134 -4 116 -18 100 -2 Z", colour, 4, 5);
        b.Stroke($"M92 2 C82 0 74 6 {72 + sway * 3} 14 M108 2 C118 2 126 8 {130 + sway * 3} 16", 2.6f, colour.Dark(.4f));
        b.Shape("M94 24 L106 24 L103 -8 L100 -14 L97 -8 Z", Gold, 3.4f, 3);
    }

    static void Bowl(Brush b, SKColor metal) =>
        b.Shape(
            "M47 92 C38 34 72 16 100 16 C128 16 162 34 153 92 C146 84 142 76 136 70 C118 58 82 58 64 70 C58 76 54 84 47 92 Z",
            metal, 5, 10);

    static void BrowBand(Brush b, string peak)
    {
        b.Shape($"M50 84 C66 62 84 56 100 {peak} C116 56 134 62 150 84 L153 66 C136 46 118 40 100 40 C82 40 64 46 47 66 Z", Gold, 4, 5);
        b.Stroke("M58 68 C70 54 86 48 100 48 C114 48 130 54 142 68", 2.4f, GoldDark);
    }

    static void Cheeks(Brush b, SKColor metal)
    {
        b.Pair("M142 70 C158 82 160 112 150 132 C142 124 140 104 141 88 Z", metal, 4.2f, 5);
        b.PairLine("M147 86 L152 100 M147 98 L151 112", 2.2f, metal.Dark(.45f));
    }

    static void Helm(Brush b, Look look, float sway)
    {
        Crest(b, look.Accent, sway);
        Bowl(b, Iron);
        b.Stroke("M100 20 L100 40 M76 26 C70 34 66 42 64 50 M124 26 C130 34 134 42 136 50", 3, Iron.Dark(.4f));
        Cheeks(b, Iron);
        BrowBand(b, "66");
        Gem(b, 100, 52, 8, look.Cloth.Light(.15f));
    }

    /// <summary>A plain soldier's pot with rivets.</summary>
    static void Pot(Brush b, Look look, float sway)
    {
        b.Shape("M92 20 L108 20 L104 -4 L96 -4 Z", Cinnabar, 3.8f, 3);
        Bowl(b, Slate.Light(.3f));
        Cheeks(b, Slate.Light(.3f));
        b.Shape("M50 84 C66 64 84 58 100 58 C116 58 134 64 150 84 L152 70 C136 52 118 46 100 46 C82 46 64 52 48 70 Z", look.Cloth, 4, 4);
        for (var i = -2; i <= 2; i++) b.Dot(100 + i * 17, 53 + i * i * 2.4f, 2.6f, GoldLight, 1.4f);
    }

    /// <summary>With a beast's gilt horns on its brow.</summary>
    static void Horned(Brush b, Look look, float sway)
    {
        Crest(b, look.Accent, sway);
        Bowl(b, Slate.Light(.12f));
        Cheeks(b, Slate.Light(.12f));
        b.Pair("M106 46 C108 28 128 26 132 12 C134 4 132 -2 130 -8 C148 2 150 18 142 30 L156 26 C152 42 136 46 124 52 Z", Gold, 4.2f, 5);
        BrowBand(b, "70");
        b.Shape("M84 46 C84 26 92 18 100 12 C108 18 116 26 116 46 C108 56 92 56 84 46 Z", Gold, 4, 5);
        Gem(b, 100, 38, 8, look.Accent);
    }

    static void Winged(Brush b, Look look, float sway)
    {
        b.Pair(
            $"M138 60 C150 40 162 20 {184 + sway * 2} -4 C188 18 184 34 176 46 C182 46 186 46 190 44 C184 62 166 76 146 78 Z",
            White, 4.6f, 7);
        b.PairStroke("M150 62 C160 48 168 34 178 16 M154 70 C166 64 174 58 182 50", 2.6f, Sky.Dark(.2f));
        Crest(b, look.Accent, sway);
        Bowl(b, Steel);
        Cheeks(b, Steel);
        BrowBand(b, "66");
        Gem(b, 100, 52, 8, Sky);
    }

    /// <summary>Pointed, with a horse's tail streaming from its tip.</summary>
    static void Spire(Brush b, Look look, float sway)
    {
        b.Shape(
            "M47 92 C40 48 76 24 92 -8 L108 -8 C124 24 160 48 153 92 C146 84 142 76 136 70 C118 58 82 58 64 70 C58 76 54 84 47 92 Z",
            Steel, 5, 10);
        b.Stroke("M100 2 L100 42 M88 10 C80 28 70 38 66 52 M112 10 C120 28 130 38 134 52", 3, Iron.Dark(.3f));
        Cheeks(b, Steel);
        BrowBand(b, "66");
        Gem(b, 100, 52, 8, look.Cloth);
        b.Shape("M88 -6 C88 -20 112 -20 112 -6 C108 2 92 2 88 -6 Z", Gold, 4, 3);
    }

    static void Horsetail(Brush b, Look look, float sway)
    {
        NeckGuard(b, look, sway);
        b.Shape(
            $"M96 -10 C104 -44 150 -54 {178 + sway * 4} -26 C{198 + sway * 6} -4 {188 + sway * 8} 34 {204 + sway * 12} 66 " +
            $"C{182 + sway * 10} 62 {164 + sway * 8} 46 {158 + sway * 6} 20 C154 0 130 -10 108 0 Z", look.Accent, 4.8f, 7);
        b.Stroke($"M114 -18 C140 -34 166 -18 {174 + sway * 6} 4 C{180 + sway * 8} 22 178 34 {188 + sway * 10} 52", 3, look.Accent.Dark(.35f));
    }

    /// <summary>A crest like an open fan stands across it.</summary>
    static void Fanned(Brush b, Look look, float sway)
    {
        b.Shape("M52 40 L38 8 L54 10 L58 -14 L74 -4 L84 -28 L100 -14 L116 -28 L126 -4 L142 -14 L146 10 L162 8 L148 40 Z", look.Accent, 4.6f, 6);
        b.Stroke("M74 24 L58 -2 M88 18 L82 -14 M112 18 L118 -14 M126 24 L142 -2", 3, look.Accent.Dark(.4f));
        Bowl(b, Slate.Light(.2f));
        Cheeks(b, Slate.Light(.2f));
        BrowBand(b, "66");
        b.Dot(100, 40, 14, Gold, 4, 4);
        Gem(b, 100, 40, 7, look.Cloth.Light(.15f));
    }

    /// <summary>Two long pheasant feathers, the sign of a great champion. They sweep back as he looks to the left.</summary>
    public static void Pheasant(Brush b, Look look, float sway)
    {
        Quill(b, $"M92 30 C82 -16 100 -56 {140 + sway * 4} -62 C{172 + sway * 6} -66 {196 + sway * 8} -50 {206 + sway * 10} -24");
        Quill(b, $"M112 34 C114 -6 138 -36 {170 + sway * 5} -32 C{200 + sway * 8} -28 {212 + sway * 10} 2 {206 + sway * 14} 34");
    }

    static void Quill(Brush b, string way)
    {
        using var quill = b.Path(way);
        b.Stroke(quill, 17, Ink, .55f, .2f);
        b.Stroke(quill, 11, Ochre.Light(.12f), .5f, .08f);
        using var measure = new SKPathMeasure(quill);
        const int bars = 24;
        for (var i = 2; i < bars - 1; i++)
        {
            measure.GetPositionAndTangent(measure.Length * i / bars, out var at, out var along);
            var w = 1.4f + 3.2f * MathF.Sin(i / (float)bars * MathF.PI);
            b.Canvas.DrawLine(at.X - along.Y * w, at.Y + along.X * w, at.X + along.Y * w,
                at.Y - along.X * w, Paints.Line(2.2f, Wood.Dark(.35f)));
        }
    }

    static void Feather(Brush b, Look look, float sway)
    {
        Combed(b, look);
        b.Shape(
            "M52 68 C48 52 56 40 64 36 C60 26 62 16 68 8 C74 16 80 20 86 22 C88 8 94 -2 100 -8 C106 -2 112 8 114 22 C120 20 126 16 132 8 " +
            "C138 16 140 26 136 36 C144 40 152 52 148 68 C118 52 82 52 52 68 Z", Gold, 4.8f, 8);
        b.PairStroke("M112 46 C120 44 128 40 132 32 M140 58 C140 52 138 48 134 46", 2.8f, GoldDark);
        b.Shape("M100 -2 C106 8 107 16 106 24 L94 24 C93 16 94 8 100 -2 Z", GoldLight, 0, 0);
        Gem(b, 100, 34, 9, look.Accent);
        b.Dot(66, 40, 8, Cinnabar, 3.4f, 4);
        b.Dot(134, 40, 8, Cinnabar, 3.4f, 4);
    }

    static void Mane(Brush b, Look look, float sway) => Mane(b, PaperLight, sway);

    static void TigerMane(Brush b, Look look, float sway) => Mane(b, Amber, sway);

    static void Mane(Brush b, SKColor hair, float sway) => b.Shape(
            $"M44 50 L26 60 L34 76 L{16 + sway * 2} 92 L30 104 L18 126 L36 130 " +
            "L34 154 L60 150 L140 150 L166 154 L164 130 L182 126 L170 104 " +
            $"L{184 + sway * 2} 92 L166 76 L174 60 L156 50 Z", hair, 4.6f, 8);

    /// <summary>The helmet in the shape of a lion's head, its fangs over the brow.</summary>
    static void Lion(Brush b, Look look, float sway) => Beast(b, look, Steel.Mix(PaperLight, .35f));

    static void Tiger(Brush b, Look look, float sway)
    {
        Beast(b, look, Amber.Mix(Ochre, .4f));
        b.PairStroke("M152 60 C144 58 138 56 134 50 M154 76 C146 74 140 70 136 66 M128 10 C126 16 122 20 116 22", 6.5f, Ink, .7f, .1f);
        b.Line("M88 14 H112 M90 22 H110 M100 14 V30", 4.4f);
    }

    static void Beast(Brush b, Look look, SKColor hide)
    {
        b.Pair("M122 22 C130 2 150 0 158 12 C164 28 152 42 140 44 Z", hide, 4.6f, 5);
        b.Pair("M134 22 C140 12 148 12 151 18 C152 26 146 32 142 34 Z", Rose, 0, 0);
        b.Shape(
            "M46 96 C34 42 62 6 100 6 C138 6 166 42 154 96 C148 84 140 76 130 72 C112 64 88 64 70 72 C60 76 52 84 46 96 Z", hide, 5, 10);
        b.Pair("M106 42 C112 30 128 26 138 32 C136 46 118 52 106 42 Z", GoldLight, 3.2f, 0);
        foreach (var x in new[] { 78f, 122f }) b.Dot(x, 39, 4.6f, Ink);
        b.PairStroke("M102 34 C112 20 130 16 146 26", 8, look.Accent, .4f, .2f);
        b.Shape("M82 54 C82 44 92 40 100 40 C108 40 118 44 118 54 C122 66 112 72 100 70 C88 72 78 66 82 54 Z", White, 4, 4);
        b.Shape("M90 46 C94 42 106 42 110 46 C108 54 104 57 100 57 C96 57 92 54 90 46 Z", Ink.Light(.12f), 0, 0);
        b.Pair("M108 67 L118 63 L115 80 Z", White, 3, 0);
        b.Stroke("M100 30 C96 22 96 14 100 8 M100 30 C104 22 104 14 100 8", 3, hide.Dark(.4f));
    }
}
