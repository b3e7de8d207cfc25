using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>The great gate of the main menu and the square before it, in the units of the screen; x counts from its middle.</summary>
static class CityGate
{
    const float Middle = Scenes.Width / 2f, Foot = 640;

    static readonly SKColor Stone = Hex(0xb3a98f), Paving = Hex(0xe0cda0);

    /// <summary>The hall leaves room for the city's name board, 144 x 52 about (320, 458).</summary>
    public static void Draw(SKCanvas canvas, SKColor owner)
    {
        var b = new Brush(canvas);
        b.At(Middle, 0, () =>
        {
            canvas.DrawRect(-Middle, Foot - 10, Scenes.Width, 24, Paints.Fill(Ink.Fade(.2f)));
            Masonry(b, 340, 340, 560, Foot - 8, Stone.Dark(.1f));
            Hall(b, 76, 352, 400);
            Roof(b, 130, 356, 50, owner);
            Hall(b, 122, 424, 506);
            Roof(b, 184, 428, 38, owner);
            Masonry(b, 150, 164, 512, Foot, Stone);
            Doors(b);
            foreach (var side in new[] { -1, 1 })
            {
                Lantern(b, side * 158, 436);
                Hanging(b, side * 102, owner);
            }
        });
    }

    /// <summary>Slabs in rows that widen towards the viewer.</summary>
    public static void Square(SKCanvas canvas)
    {
        var b = new Brush(canvas);
        var chance = new Random(3);
        static float Half(float y) => 62 + (y - Foot) * 1.05f;
        for (float top = Foot, high = 13; top < Scenes.Height; top += high, high *= 1.17f)
        {
            float bottom = top + high, shift = chance.NextSingle() * .5f + .25f;
            for (var i = -5; i < 4; i++)
            {
                float left = Math.Max(-1, (i + shift) / 4), right = Math.Min(1, (i + 1 + shift) / 4);
                using var slab = Paths.Polygon(
                [
                    new(Middle + left * Half(top), top), new(Middle + right * Half(top), top),
                    new(Middle + right * Half(bottom), bottom), new(Middle + left * Half(bottom), bottom),
                ]);
                b.Shape(slab, Paving.Mix(PaperEdge, chance.NextSingle() * .28f), 0, 0);
                b.Outline(slab, 1.6f, PaperEdge);
            }
        }
        foreach (var side in new[] { -1, 1 })
        {
            var kerb = $"M{Middle + side * 62} {Foot} l{side * 280} 267 v16 l{side * -280} -277 Z";
            b.Shape(kerb, Stone.Light(.3f), 2.6f, 0);
        }
    }

    static void Masonry(Brush b, float halfAbove, float halfBelow, float top, float bottom, SKColor stone)
    {
        for (var x = -halfAbove; x < halfAbove; x += (2 * halfAbove - 22) / MathF.Round(halfAbove / 19))
            b.Shape($"M{x} {top} v-17 h22 v17 Z", stone.Light(.12f), 4, 4);
        var wall = $"M{-halfBelow} {bottom} L{-halfAbove} {top} H{halfAbove} L{halfBelow} {bottom} Z";
        b.Shape(wall, stone, 0, 0);
        b.Inside(wall, () =>
        {
            var chance = new Random(7);
            for (var row = 0; top + row * 16 < bottom; row++)
                for (var x = -halfBelow - row % 2 * 18; x < halfBelow; x += 36)
                {
                    var brick = SKRect.Create(x + 1, top + row * 16 + 1, 34, 14);
                    b.Canvas.DrawRoundRect(brick, 3, 3, Paints.Fill(stone.Light(.08f + chance.NextSingle() * .2f)));
                }
        });
        b.Line(wall, 4.6f);
        b.Shape($"M{-halfAbove - 4} {top} H{halfAbove + 4} v9 H{-halfAbove - 4} Z", stone.Light(.35f), 3.6f, 3);
    }

    /// <summary>Red pillars, lattice windows between them, and a painted beam above.</summary>
    static void Hall(Brush b, float half, float top, float bottom)
    {
        b.Shape($"M{-half} {top} H{half} V{bottom} H{-half} Z", Saffron, 4.4f, 0);
        for (var x = -half + 8; x < half; x += 8) b.Line($"M{x} {top} V{bottom}", 1.8f, LacquerRed);
        for (var y = top + 6; y < bottom; y += 8) b.Line($"M{-half} {y} H{half}", 1.8f, LacquerRed);
        for (var i = 0; i <= 5; i++) b.Shape($"M{-half - 6 + i * half * .4f} {top} h12 V{bottom} h-12 Z", Cinnabar, 3.2f, 4);
        b.Shape($"M{-half - 12} {top} H{half + 12} v17 H{-half - 12} Z", Teal.Dark(.2f), 3.6f, 0);
        for (var x = -half; x <= half; x += half / 6) b.Dot(x, top + 12, 2.2f, GoldLight);
    }

    static void Roof(Brush b, float half, float eave, float high, SKColor tiles)
    {
        float ridge = half * .56f, top = eave - high;
        var edge =
            $"M{-half} {eave - 22} Q{-half * .86f} {eave + 2} {-half * .6f} {eave + 2} H{half * .6f} " +
            $"Q{half * .86f} {eave + 2} {half} {eave - 22}";
        var roof = edge + $" Q{half * .7f} {eave - 16} {ridge} {top} H{-ridge} Q{-half * .7f} {eave - 16} {-half} {eave - 22} Z";
        b.Shape(roof, tiles.Light(.08f), 0, 0);
        b.Inside(roof, () =>
        {
            for (var x = -half; x < half; x += 11) b.Line($"M{x * .74f} {top} Q{x * .8f} {eave - 14} {x} {eave + 4}", 3, tiles.Dark(.4f));
            b.Line(edge, 15);
            b.Line(edge, 11, Gold);
        });
        b.Line(roof, 4.6f);
        b.Shape($"M{-ridge - 3} {top - 6} H{ridge + 3} v9 H{-ridge - 3} Z", tiles.Dark(.25f), 3.8f, 0);
        void Horn() => b.Shape("M-12 2 C-8 -6 -2 -8 -6 -20 C6 -18 10 -6 5 4 Z", Gold, 3.2f, 3);
        foreach (var side in new[] { -1, 1 }) b.At(side * ridge, top - 2, Horn, flip: side < 0);
    }

    static void Doors(Brush b)
    {
        b.Shape($"M-58 {Foot} V590 C-58 520 58 520 58 590 V{Foot} Z", Stone.Light(.4f), 4, 3);
        b.Shape($"M-46 {Foot} V592 C-46 536 46 536 46 592 V{Foot} Z", Cinnabar, 4.4f, 0);
        b.Line($"M0 551 V{Foot}", 3.4f);
        foreach (var side in new[] { -1, 1 })
        {
            for (var stud = 0; stud < 12; stud++) b.Dot(side * (12 + stud % 3 * 11), 578 + stud / 3 * 16, 2.6f, GoldLight);
            b.Canvas.DrawCircle(side * 10, 603, 5, Paints.Line(2.4f, Gold));
        }
    }

    public static void Lantern(Brush b, float x, float y) => b.At(x, y, () =>
    {
        b.Line("M0 -14 V8", 2.6f);
        b.Shape("M-2 34 H2 L4 50 H-4 Z M-7 5 H7 V36 H-7 Z", Gold, 2.6f, 0);
        b.Shape("M-7 9 C-22 12 -22 30 -7 32 H7 C22 30 22 12 7 9 Z", Flame, 3.2f, 4);
        b.Line("M-5 11 Q-11 20 -5 30 M5 11 Q11 20 5 30", 1.4f, GoldLight);
    });

    static void Hanging(Brush b, float x, SKColor owner) => b.At(x, 522, () =>
    {
        b.Shape("M-19 0 H19 V84 L0 72 L-19 84 Z", owner, 3.8f, 5);
        b.Line("M-13 8 H13 V71 L0 63 L-13 71 Z", 1.8f, GoldLight);
        b.Dot(0, 34, 7, Gold, 2);
    });
}
