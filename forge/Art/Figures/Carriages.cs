using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>What carries goods from city to city, from a barrow to the wooden ox. All go to the left; ground at a height of 262.</summary>
static class Carriages
{
    public const int Kinds = 4;

    public static void Draw(SKCanvas canvas, int kind, Look driver, float beat)
    {
        var b = new Brush(canvas);
        canvas.DrawOval(112, 262, kind == 0 ? 96 : 126, 10, Paints.Fill(Ink.Fade(.3f)));
        switch (kind)
        {
            case 0: Barrow(b, driver, beat); break;
            case 1: OxCart(b, beat); break;
            case 2: Coach(b, beat); break;
            default: WoodenOx(b, beat); break;
        }
    }

    static void Barrow(Brush b, Look driver, float beat)
    {
        b.Canvas.Save();
        b.Canvas.Translate(118, 66);
        b.Canvas.Scale(.75f);
        Figure.Draw(b.Canvas, driver with { Weapon = "none" }, new Pose(beat, 0, -5));
        b.Canvas.Restore();
        b.Line("M36 222 L156 214", 8);
        b.Line("M36 222 L156 214", 3.6f, WoodLight);
        Sacks(b, 62, 192, 3);
        b.Shape("M26 208 L122 204 L114 222 L40 226 Z", WoodLight, 4.6f, 5);
        Wheel(b, 62, 238, 23, beat * 360);
    }

    static void Sacks(Brush b, float x, float y, int count)
    {
        for (var i = 0; i < count; i++)
        {
            float px = x + i % 3 * 25, py = y - i / 3 * 22 - i % 2 * 6;
            b.Shape(
                $"M{px - 17} {py + 14} C{px - 22} {py - 8} {px - 10} {py - 14} {px - 4} {py - 15} " +
                $"L{px - 6} {py - 23} L{px + 8} {py - 23} L{px + 5} {py - 15} " +
                $"C{px + 14} {py - 14} {px + 22} {py - 6} {px + 17} {py + 14} Z", i % 2 == 0 ? PaperDark : Ochre.Light(.3f), 4.2f, 6);
            b.Line($"M{px - 6} {py - 15} L{px + 7} {py - 15}", 4, Cinnabar);
        }
    }

    static void OxCart(Brush b, float beat)
    {
        Bed(b, 1.4f * MathF.Sin(beat * MathF.Tau * 2), WoodLight, () => Sacks(b, 144, 172, 5));
        b.Canvas.Save();
        b.Canvas.Translate(-36, 60);
        b.Canvas.Scale(.77f);
        Mounts.Ox(b, Hex(0x8a6a52), beat);
        b.Canvas.Restore();
    }

    static void Coach(Brush b, float beat)
    {
        Bed(b, 1.6f * MathF.Sin(beat * MathF.Tau * 2), Cinnabar, () =>
        {
            b.Shape("M122 188 L122 124 L214 124 L214 188 Z", PaperLight, 4.8f, 8);
            b.Shape("M140 188 L140 134 L196 134 L196 188 Z", River, 4, 6);
            b.Line("M168 134 L168 188 M140 148 L196 148", 3, GoldLight);
            b.Shape("M104 128 C128 122 142 104 168 96 C194 104 208 122 232 128 C210 138 126 138 104 128 Z", Teal, 4.8f, 7);
            b.Dot(168, 93, 6, Gold, 3.4f, 2);
        });
        for (var i = 0; i < 2; i++)
        {
            b.Canvas.Save();
            b.Canvas.Translate(-30 - i * 16, 56 + i * 5);
            b.Canvas.Scale(.76f);
            Mounts.Horse(b, i == 0 ? WoodLight.Dark(.2f) : White, Cinnabar, beat + i * .2f, 3 * MathF.Sin((beat + i * .2f) * MathF.Tau));
            b.Canvas.Restore();
        }
    }

    /// <summary>The machine that needs no grass, only a password at every bend.</summary>
    static void WoodenOx(Brush b, float beat)
    {
        var step = MathF.Sin(beat * MathF.Tau);
        foreach (var (x, way) in new[] { (62f, 1f), (96f, -1f), (170f, -1f), (204f, 1f) })
            b.At(x, 206, () =>
            {
                b.Shape("M-8 -8 L8 -8 L7 48 L-7 48 Z", way > 0 ? WoodLight.Dark(.2f) : WoodLight, 4.4f, 4);
                b.Shape("M-10 44 L10 44 L11 56 L-13 56 Z", Iron, 4, 3);
                b.Dot(0, 2, 6, Gold, 3.4f, 2);
            }, 15 * step * way);
        b.Shape("M44 150 L224 150 C232 170 230 200 218 214 L54 214 C42 200 38 170 44 150 Z", WoodLight, 5, 9);
        b.Line("M50 172 L224 172 M50 194 L222 194", 3.4f, Wood);
        b.Shape("M84 150 L92 118 L196 118 L204 150 Z", Jade, 4.8f, 7);
        b.Line("M90 136 L200 136", 3, GoldLight);
        foreach (var x in new[] { 62f, 134f, 208f }) b.Dot(x, 183, 8, Gold, 4, 3);
        b.At(46, 160, () =>
        {
            b.Shape("M6 24 L-20 12 L-46 16 C-58 8 -60 -14 -46 -24 L-18 -30 L8 -12 Z", WoodLight, 4.8f, 7);
            b.Shape(
                "M-24 -28 C-30 -46 -22 -56 -10 -60 C-14 -48 -10 -40 -8 -26 Z M-40 -26 C-52 -38 -50 -52 -42 -60 C-40 -48 -36 -42 -30 -30 Z",
                PaperLight, 4.2f, 4);
            b.Dot(-30, -9, 6.4f, Cinnabar, 3.4f, 2);
            b.Line("M-56 4 L-44 6", 4);
        }, 4 * step);
        b.Stroke($"M226 160 C244 160 {246 + step * 4} 184 240 200", 8, Ink, .7f, .5f);
    }

    static void Bed(Brush b, float jolt, SKColor wood, Action load)
    {
        b.Line("M34 204 L120 206", 8);
        b.Line("M34 204 L120 206", 3.6f, WoodLight);
        b.Canvas.Save();
        b.Canvas.Translate(0, jolt);
        load();
        b.Shape("M112 186 L224 186 L218 214 L120 214 Z", wood, 4.8f, 6);
        b.Line("M118 199 L220 199", 3, wood.Dark(.45f));
        b.Canvas.Restore();
        foreach (var x in new[] { 140f, 198f }) Wheel(b, x, 234, 27, jolt * 40);
    }

    static void Wheel(Brush b, float x, float y, float radius, float turn)
    {
        b.Canvas.DrawCircle(x, y, radius - 4, Paints.Line(12, Ink));
        b.Canvas.DrawCircle(x, y, radius - 4, Paints.Line(5.4f, WoodLight));
        b.At(x, y, () =>
        {
            for (var i = 0; i < 6; i++) b.Turned(i * 60, 0, 0, () =>
            {
                b.Line($"M0 0 L0 {-radius + 8}", 6.4f);
                b.Line($"M0 0 L0 {-radius + 8}", 2.6f, WoodLight);
            });
        }, -turn);
        b.Dot(x, y, 6.4f, Gold, 3.6f, 2);
    }
}
