using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>Horses, riders and carriages, all going to the left. Ground at a height of 262, as for figures on foot.</summary>
static class Mounts
{
    /// <summary>How a rider sits in the picture, compared with someone on foot.</summary>
    static readonly SKMatrix Saddle = SKMatrix.CreateScaleTranslation(.78f, .78f, 26, 8);

    /// <summary>The same, as large as someone on foot and with the head in the same place; his horse stands 70 further down.</summary>
    public static void Close(SKCanvas canvas, Look look, SKColor coat, Pose pose)
    {
        canvas.Concat(Saddle.Invert());
        Rider(canvas, look, coat, pose);
    }

    /// <summary>The beat of the pose is the place in the gallop.</summary>
    public static void Rider(SKCanvas canvas, Look look, SKColor coat, Pose pose)
    {
        var beat = pose.Beat;
        var b = new Brush(canvas);
        var spring = 4 * MathF.Sin(beat * MathF.Tau);
        canvas.DrawOval(100, 262, 92, 10, Paints.Fill(Ink.Fade(.3f)));
        Horse(b, coat, look.Accent, beat, spring);
        canvas.Save();
        canvas.Translate(0, spring);
        canvas.Concat(Saddle);
        Figure.Seated(canvas, look, pose);
        canvas.Restore();
    }

    static void Leg(Brush b, SKColor coat, float x, float y, float angle, float knee) => b.At(x, y, () =>
    {
        b.Shape("M-9 -8 L9 -8 L7 26 L-7 26 Z", coat, 4.4f, 3);
        b.At(0, 24, () =>
        {
            b.Shape("M-6 -4 L6 -4 L5 24 L-5 24 Z", coat, 4.4f, 3);
            b.Shape("M-7 20 L7 20 L8 31 L-10 31 Z", Lacquer, 4, 0);
        }, knee);
    }, angle);

    /// <summary>A sturdy little war horse. The body is at 150 to 215, legs swing about its belly.</summary>
    public static void Horse(Brush b, SKColor coat, SKColor cloth, float beat, float spring)
    {
        var stride = MathF.Sin(beat * MathF.Tau);
        var canvas = b.Canvas;
        canvas.Save();
        canvas.Translate(0, spring);
        var dark = coat.Dark(.22f);
        var mane = coat.Red + coat.Green + coat.Blue > 480 ? Iron : Ink.Light(.12f);
        b.Shape($"M166 172 C190 160 {200 - stride * 4} 184 {196 + stride * 6} 214 C184 206 178 196 168 192 Z", mane, 4.4f, 0);
        Leg(b, dark, 62, 206, 26 + stride * 26, -20 + stride * 16);
        Leg(b, dark, 146, 206, -22 - stride * 24, 22);
        b.Shape(
            "M44 168 C52 150 84 152 108 154 C140 150 170 152 174 178 " +
            "C178 200 166 214 148 216 C112 222 78 222 58 214 C44 206 40 186 44 168 Z", coat, 4.8f, 9);
        Leg(b, coat, 76, 210, 22 - stride * 26, -18 - stride * 14);
        Leg(b, coat, 158, 208, -16 + stride * 24, 20);
        b.Shape("M40 190 C30 168 22 140 8 128 L30 96 C50 104 72 130 78 158 C70 180 54 192 40 190 Z", coat, 4.8f, 7);
        b.Shape(
            $"M24 88 C44 84 66 108 {84 + spring} 146 C76 146 72 144 68 140 C70 148 68 150 64 152 C58 128 44 110 26 102 Z", mane, 4.2f, 0);
        b.Shape(
            "M34 98 C36 86 30 80 32 70 C24 74 20 80 18 88 C2 94 -14 112 -22 126 " +
            "C-26 136 -18 144 -8 142 C6 140 24 134 32 124 C38 114 38 106 34 98 Z", coat, 4.8f, 6);
        b.Dot(8, 106, 4.6f, Ink);
        b.Dot(6.6f, 104.4f, 1.5f, White);
        b.Dot(-15, 130, 2.2f, Ink);
        b.Line("M-6 138 C0 130 2 122 -2 114 M20 126 C14 116 14 104 18 92 M-2 114 C6 112 12 108 17 100", 4, cloth);
        b.Shape("M74 150 C90 146 128 146 146 152 C152 170 152 186 146 198 C124 204 96 204 78 198 C72 184 70 166 74 150 Z", cloth, 4.4f, 6);
        b.Line("M80 190 C98 195 124 195 144 190", 3, GoldLight);
        b.Stroke("M60 180 C66 186 70 186 76 184", 5, cloth, .7f, .7f);
        canvas.Restore();
    }

    /// <summary>An ox with a yoke, in no hurry.</summary>
    public static void Ox(Brush b, SKColor coat, float beat)
    {
        var stride = MathF.Sin(beat * MathF.Tau);
        var dark = coat.Dark(.22f);
        b.Stroke($"M182 168 C202 176 {200 + stride * 5} 204 {196 + stride * 6} 222", 9, Ink, .7f, .5f);
        Leg(b, dark, 66, 208, 12 * stride, -6);
        Leg(b, dark, 150, 208, -12 * stride, 6);
        b.Shape(
            "M36 174 C44 146 74 142 100 148 C140 146 176 150 184 178 " +
            "C188 204 172 220 148 222 C112 228 76 228 54 220 C36 210 30 192 36 174 Z", coat, 4.8f, 10);
        Leg(b, coat, 82, 212, -12 * stride, -6);
        Leg(b, coat, 162, 210, 12 * stride, 6);
        b.Shape(
            "M20 140 C2 130 -8 112 0 96 C10 106 22 112 34 118 Z M56 124 C66 110 66 94 56 82 C52 98 44 106 38 116 Z", PaperLight, 4.4f, 5);
        b.Shape(
            "M62 190 C40 206 10 200 -6 186 C-24 186 -32 172 -26 160 C-18 146 0 146 10 134 C30 120 58 124 68 146 C72 164 72 180 62 190 Z",
            coat, 4.8f, 8);
        b.Shape("M-27 174 C-28 160 -14 154 -4 160 C2 170 -2 182 -12 184 C-22 184 -26 180 -27 174 Z", coat.Light(.4f), 4, 3);
        b.Dot(-18, 168, 2.6f, Ink);
        b.Dot(12, 154, 4.6f, Ink);
        b.Dot(10.6f, 152.4f, 1.5f, White);
        b.Shape("M64 134 L86 128 L92 208 L72 212 Z", WoodLight, 4.4f, 4);
    }
}
