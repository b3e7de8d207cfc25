using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>
/// Boats of the race, rowing to the left, from the empty skiff to the golden dragon. Water line at a height of 150, 320 units long.
/// </summary>
static class Boats
{
    public const int Kinds = 6;

    static readonly SKColor[] Hulls = [WoodLight, WoodLight, Wood, Teal, Cinnabar, Gold.Mix(Ochre, .3f)];

    public static void Draw(SKCanvas canvas, int kind, Look[] crew, float beat)
    {
        var b = new Brush(canvas);
        var sway = MathF.Sin(beat * MathF.Tau);
        var hull = Hulls[kind];
        var trim = kind == 5 ? GoldLight : Gold;
        int[] rowers = [0, 3, 3, 4, 5, 6];

        canvas.Save();
        canvas.Translate(0, 2.4f * sway);
        canvas.RotateDegrees(1.1f * sway, 160, 140);
        if (kind > 2) Flag(b, kind, trim, hull, sway);
        if (kind > 3) Tail(b, hull, trim);
        for (var i = 0; i < rowers[kind]; i++) Rower(canvas, crew[i % crew.Length], 82 + i * 150f / rowers[kind], sway);
        if (kind == 2) Awning(b);
        b.Shape("M28 114 C60 130 250 132 292 106 C288 140 262 166 236 168 L86 168 C58 164 36 142 28 114 Z", hull, 5, 9);
        b.Stroke("M36 124 C80 138 244 140 286 116", 5, trim, .8f, .8f);
        if (kind > 3)
            for (var i = 0; i < 9; i++)
                b.Stroke($"M{66 + i * 22} 146 C{68 + i * 22} 158 {82 + i * 22} 158 {84 + i * 22} 146", 4, hull.Dark(.45f), .6f, .6f);
        if (kind > 3) DragonHead(b, hull, trim);
        else
            b.Shape(
                "M30 118 C20 108 16 96 18 84 C30 92 42 104 50 122 Z M276 116 C290 108 298 96 298 84 C286 88 270 100 262 122 Z",
                hull, 4.6f, 5);
        canvas.Restore();
        Oars(b, Math.Max(1, rowers[kind]), beat);
        Water(b, beat);
    }

    /// <summary>A mat of woven bamboo, black with age.</summary>
    static void Awning(Brush b)
    {
        b.Shape("M150 128 C150 70 176 56 212 56 C246 58 262 82 262 126 Z", Ink.Light(.18f), 4.8f, 9);
        b.Stroke(
            "M172 124 C172 82 186 66 206 62 M214 124 C216 88 226 70 236 68 M152 104 C186 98 232 98 261 104 M160 80 C190 74 228 74 252 80",
            3, Ink, .8f, .8f);
    }

    /// <summary>The tower ship has a deck-house; the dragons have a sail.</summary>
    static void Flag(Brush b, int kind, SKColor trim, SKColor hull, float sway)
    {
        b.Shape("M206 128 L206 -26 L212 -26 L212 128 Z", Wood, 4.2f, 3);
        if (kind == 3)
        {
            b.Shape("M178 110 L178 58 L256 58 L256 110 Z", PaperLight, 4.6f, 7);
            b.Line("M194 58 L194 110 M218 58 L218 110 M240 58 L240 110", 3.4f, Cinnabar);
            b.Shape("M162 62 C182 56 194 40 216 32 C238 40 252 56 272 62 C250 70 184 70 162 62 Z", Cinnabar, 4.6f, 6);
        }
        else
        {
            b.Shape($"M214 -14 C{240 + sway * 4} -6 {252 + sway * 5} 40 {246 + sway * 4} 88 L214 92 Z", PaperLight, 4.6f, 7);
            b.Line($"M214 12 L{244 + sway * 4} 10 M214 38 L{250 + sway * 5} 36 M214 64 L{249 + sway * 4} 62", 2.8f, PaperEdge);
        }
        b.Shape(
            $"M206 -26 C190 {-32 + sway * 3} 180 {-18 - sway * 3} 160 {-26 + sway * 3} L166 -10 L158 {4 + sway * 2} C180 10 190 -4 206 2 Z",
            hull.Light(.1f), 4.2f, 5);
        b.Dot(209, -29, 5, trim, 3);
    }

    static void Rower(SKCanvas canvas, Look look, float x, float sway)
    {
        canvas.Save();
        canvas.Translate(x - 30 - sway * 3, 48);
        canvas.Scale(.33f);
        Figure.Seated(canvas, look with { Weapon = "none" }, default);
        canvas.Restore();
    }

    static void Oars(Brush b, int count, float beat)
    {
        for (var i = 0; i < count; i++)
            b.At(96 + i * 150f / count, 128, () =>
            {
                b.Line("M0 -8 L0 34", 7);
                b.Line("M0 -8 L0 34", 3, WoodLight);
                b.Shape("M-5 30 L5 30 L7 50 L-7 50 Z", WoodLight, 3.6f, 3);
            }, 26 * MathF.Cos(beat * MathF.Tau) + 8);
    }

    static void DragonHead(Brush b, SKColor hull, SKColor trim)
    {
        b.Shape(
            "M30 130 C12 116 8 92 22 78 C14 70 8 72 2 74 C-4 66 0 54 10 50 C14 36 32 28 48 36 C64 42 68 60 58 72 C50 88 56 108 72 126 Z",
            hull, 4.8f, 7);
        b.Shape("M40 38 C42 20 56 10 66 8 C62 20 64 28 58 42 Z M28 36 C26 22 34 12 42 8 C42 18 42 26 40 36 Z", trim, 4, 3);
        b.Stroke("M56 60 C72 60 80 72 78 84 C70 78 64 78 58 78", 9, Flame, .5f, .1f);
        b.Stroke("M60 82 C74 86 80 98 78 108 C70 102 64 98 60 98", 8, Flame, .5f, .1f);
        b.Dot(34, 52, 6.4f, White, 3);
        b.Dot(32.6f, 52.6f, 2.8f, Ink);
        b.Stroke("M26 42 C32 40 38 40 44 44", 5, trim, .5f, .2f);
        b.Stroke("M4 72 C12 68 18 66 26 66", 3.4f, Ink, .5f, .4f);
        b.Shape("M8 70 L11 78 L15 69 Z M18 67 L21 74 L25 66 Z", White, 2.6f, 0);
        b.Stroke("M2 60 C-12 62 -14 76 -22 78", 4.4f, trim, .6f, .1f);
    }

    static void Tail(Brush b, SKColor hull, SKColor trim)
    {
        b.Shape("M276 118 C292 106 292 84 284 66 C300 72 314 64 316 50 C324 76 314 108 290 128 Z", hull, 4.8f, 6);
        b.Stroke("M284 66 C292 58 290 46 282 40 C298 42 306 52 300 66", 6, trim, .5f, .2f);
    }

    static void Water(Brush b, float beat)
    {
        var run = beat * 40;
        b.Shape(
            "M4 164 C30 156 60 170 92 162 C126 154 160 172 200 162 C236 154 270 170 312 160 " +
            "C310 176 290 186 250 186 L70 186 C34 186 8 178 4 164 Z", Sky.Mix(River, .3f).Fade(.85f), 0, 0);
        for (var i = 0; i < 5; i++)
            b.Stroke(
                $"M{20 + i * 60 + run * .5f} 166 " +
                $"C{34 + i * 60 + run * .5f} 158 {42 + i * 60 + run * .5f} 172 {58 + i * 60 + run * .5f} 165", 4.4f, White);
        b.Stroke($"M2 160 C-6 150 4 140 16 {142 - run * .2f}", 6, White, .2f, .1f);
    }
}
