using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>A robed townsman on foot, with empty hands, in the frame of a <see cref="Figure"/>. A step is −1, 0 or 1.</summary>
static class Walker
{
    const float Turn = -.38f;

    public static void Left(SKCanvas canvas, Look look, int step) => Stride(canvas, step, b =>
    {
        Figure.HeadAt(canvas, () => Head.Back(b, look, Turn, step));
        b.At(76, 152, () => Body.Arm(b, look, near: false), 14 - 24 * step);
        Shoe(b, 82 - 18 * step, 0);
        Shoe(b, 112 + 18 * step, 0);
        b.Bend = Head.Wrap(46, Turn);
        Body.Torso(b, look, step);
        b.Bend = null;
        Figure.HeadAt(canvas, () => Head.Front(b, look, Turn, step));
        b.At(124, 154, () => Body.Arm(b, look, near: true), 26 * step);
    });

    public static void Down(SKCanvas canvas, Look look, int step) => Stride(canvas, step, b =>
    {
        Figure.HeadAt(canvas, () => Head.Back(b, look, 0, step));
        Limbs(b, look, step);
        Body.Torso(b, look, step);
        Figure.HeadAt(canvas, () => Head.Front(b, look, 0, step));
    });

    public static void Up(SKCanvas canvas, Look look, int step) => Stride(canvas, step, b =>
    {
        Limbs(b, look, step);
        b.Shape($"M62 148 C74 138 126 138 138 148 C144 180 152 216 {158 + step * 3} 253 C122 261 78 261 {42 + step * 3} 253 C47 220 56 180 62 148 Z", look.Cloth, 4.8f, 8);
        b.Stroke($"M100 200 L{100 + step * 3} 254", 3, look.Cloth.Dark(.45f));
        b.Shape("M60 180 C80 187 120 187 140 180 L142 194 C120 201 80 201 58 194 Z", look.Accent, 4.2f, 4);
        Figure.HeadAt(canvas, () =>
        {
            b.Shape(Features.Jaws["heavy"], look.Hair, 4.5f, 0);
            Headwear.Of(look.Hat).Front(b, look, step);
            Headwear.Of(look.Hat).Back?.Invoke(b, look, step);
            Headwear.Gloss(b, look, "M74 84 C72 104 76 124 84 140 M100 80 L100 144 M126 84 C128 104 124 124 116 140");
        });
    });

    static void Stride(SKCanvas canvas, int step, Action<Brush> draw)
    {
        canvas.DrawOval(100, Figure.Ground + 4, 62, 10, Paints.Fill(Ink.Fade(.3f)));
        canvas.Translate(0, -4 * Math.Abs(step));
        canvas.RotateDegrees(2 * step, 100, Figure.Ground);
        draw(new(canvas));
    }

    static void Limbs(Brush b, Look look, int step)
    {
        Shoe(b, 80, 6 * step);
        Shoe(b, 120, -6 * step);
        b.At(66, 154 - 4 * step, () => Body.Arm(b, look, near: true), 20);
        b.At(134, 154 + 4 * step, () => Body.Arm(b, look, near: true), -20);
    }

    static void Shoe(Brush b, float x, float drop) => b.At(x, drop, () => b.Shape("M-13 240 H13 V268 H-18 C-18 258 -13 256 -13 240 Z", LacquerDeep.Light(.06f), 4.4f, 0));
}
