using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Figures;

/// <summary>
/// The black cat that sits at the bottom of the abyss, and thinks it owns the place. It faces left; ground at a height of 190.
/// </summary>
static class Cat
{
    public enum Mood { Calm, Bored, Hurt, Angry, Asleep }

    /// <summary>
    /// From 0 to 1: the beat of its breathing, how high a paw is raised, how far it has lain down. It leans back by degrees.
    /// </summary>
    public static void Draw(SKCanvas canvas, Mood mood, float beat, float paw = 0, float lean = 0, float sunk = 0)
    {
        var b = new Brush(canvas);
        float breath = MathF.Sin(beat * MathF.Tau), sway = MathF.Cos(beat * MathF.Tau);
        var fur = Hex(0x2c2730);
        canvas.DrawOval(112, 190, 84, 10, Paints.Fill(Ink.Fade(.32f)));
        canvas.Save();
        canvas.RotateDegrees(lean, 140, 190);

        var tail =
            $"M160 176 C214 180 222 {136 + sway * 6} {200 + sway * 8} {112 - sway * 4} " +
            $"C{190 + sway * 8} 100 {200 + sway * 10} 88 {212 + sway * 10} 92";
        b.Line(tail, 25);
        b.Line(tail, 17, fur);
        b.Line($"M{204 + sway * 9} 92 L{212 + sway * 10} 92", 12, Iron);

        var top = 84 - breath * 2.4f + sunk * 56;
        b.Shape($"M70 190 C62 150 76 {top + 14} 112 {top} C156 {top - 6} 190 136 186 190 Z", fur, 4.8f, 9);
        b.Stroke($"M150 {top + 30} C168 {top + 44} 174 158 172 184", 5, fur.Light(.22f));
        b.Shape($"M78 190 C76 164 84 {top + 44} 96 {top + 34} C108 {top + 46} 112 164 110 190 Z", Iron.Mix(PaperDark, .5f), 0, 5);
        Paw(b, fur, 122, 178, 0, false);
        Paw(b, fur, 84, 178, paw, mood == Mood.Angry);

        canvas.Save();
        canvas.Translate(0, -breath * 3 + sunk * 62);
        Head(b, fur, mood);
        canvas.Restore();
        canvas.Restore();
    }

    static void Paw(Brush b, SKColor fur, float x, float y, float raised, bool burning)
    {
        if (raised > 0)
        {
            if (burning) Effects.Strokes.Flame(b, x - 34 - raised * 10, y - 46 * raised, 52 * raised, -8, Flame, GoldLight);
            b.At(x, y - 20, () => b.Shape("M-12 -12 L12 -12 L10 34 L-10 34 Z", fur, 4.6f, 4), 40 + 60 * raised);
        }
        float px = x - raised * 34, py = y - raised * 42;
        b.Shape(
            $"M{px - 18} {py + 12} C{px - 22} {py - 6} {px - 8} {py - 12} {px} {py - 10} " +
            $"C{px + 14} {py - 12} {px + 20} {py} {px + 16} {py + 12} Z", fur, 4.6f, 4);
        b.Line($"M{px - 8} {py + 2} L{px - 9} {py + 10} M{px + 2} {py + 2} L{px + 2} {py + 10}", 2.4f, fur.Light(.35f));
    }

    static void Head(Brush b, SKColor fur, Mood mood)
    {
        b.Shape("M52 50 C44 26 46 10 54 2 C70 10 82 22 88 36 Z M118 34 C126 18 140 8 152 6 C156 20 152 40 140 56 Z", fur, 4.8f, 4);
        b.Shape(
            "M59 38 C56 26 56 18 59 13 C67 18 73 24 77 31 Z M126 32 C132 24 139 19 145 17 C146 26 143 36 138 44 Z", Rose.Dark(.1f), 0, 0);
        b.Shape("M42 74 C40 44 66 28 98 28 C132 28 154 46 152 78 C150 106 126 116 96 116 C64 116 44 102 42 74 Z", fur, 5, 10);
        b.Shape("M52 116 C74 128 120 128 142 112 L144 122 C122 138 72 138 50 126 Z", Cinnabar, 4.2f, 4);
        b.Dot(86, 132, 11, Gold, 4, 4);
        b.Line("M80 134 L92 134 M86 134 L86 140", 2.6f);
        Eyes(b, mood);
        b.Shape("M70 82 L84 82 L77 90 Z", Rose, 3, 0);
        if (mood == Mood.Angry)
        {
            b.Shape("M60 94 C68 90 86 90 96 94 C92 110 64 110 60 94 Z", LacquerRed, 3.4f, 0);
            b.Shape("M64 94 L68 102 L72 94 Z M84 94 L88 102 L92 94 Z", White, 0, 0);
        }
        else b.Stroke("M77 90 C74 98 66 98 62 93 M77 90 C80 98 88 98 92 93", 4, Iron, .6f, .2f);
        b.Stroke(
            "M50 84 C36 80 26 80 16 84 M50 92 C36 92 28 96 20 102 M118 82 C132 78 142 78 152 82 M118 90 C132 90 142 94 150 100",
            2.6f, PaperDark, .6f, .1f);
    }

    static void Eyes(Brush b, Mood mood)
    {
        foreach (var x in new[] { 60f, 106f })
            switch (mood)
            {
                case Mood.Asleep: b.Stroke($"M{x - 11} 66 C{x - 4} 74 {x + 4} 74 {x + 11} 66", 5, GoldLight, .4f, .4f); break;
                case Mood.Hurt:
                    b.Line(x < 80 ? $"M{x - 8} 58 L{x + 8} 66 L{x - 8} 74" : $"M{x + 8} 58 L{x - 8} 66 L{x + 8} 74", 5, GoldLight);
                    break;
                default:
                    b.Dot(x, 66, 13, GoldLight, 4, 4);
                    b.Shape($"M{x - 1} 56 C{x + 3} 62 {x + 3} 70 {x - 1} 76 C{x - 5} 70 {x - 5} 62 {x - 1} 56 Z", Ink, 0, 0);
                    b.Dot(x - 5, 61, 2.6f, White);
                    if (mood == Mood.Bored) b.Shape($"M{x - 16} 50 L{x + 16} 50 L{x + 15} 65 L{x - 15} 65 Z", Hex(0x2c2730), 0, 0);
                    if (mood == Mood.Angry)
                        b.Stroke(x < 80 ? $"M{x - 16} 50 L{x + 14} 60" : $"M{x - 14} 60 L{x + 16} 50", 9, Hex(0x2c2730), .8f, .8f);
                    break;
            }
    }
}
