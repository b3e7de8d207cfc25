using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;
using static Halvex.Forge.Art.Interface.Shapes;

namespace Halvex.Forge.Art.Interface;

/// <summary>Bars that fill, knobs that slide.</summary>
static class Bars
{
    static readonly (string Name, SKColor Colour)[]
        Large = [("red", Cinnabar.Light(.08f)), ("blue", River.Light(.18f)), ("green", Jade.Light(.1f)), ("gold", Gold)],
        Small = [("red", Flame), ("blue", Sky), ("green", Leaf)];

    public static IEnumerable<Sprite> All() =>
    [
        LargeBar("bar_track", c => Track(c, 60, 26, 12)),
        .. Large.Select(bar => LargeBar("bar_" + bar.Name, c => Fill(c, 60, 26, 12, bar.Colour))),
        SmallBar("bar_small_track", c => Track(c, 40, 12, 5)),
        .. Small.Select(bar => SmallBar("bar_small_" + bar.Name, c => Fill(c, 40, 12, 5, bar.Colour))),
        new("scroll_track", 14, 60, Rail) { Border = [4, 8, 4, 8] },
        new("scroll_thumb", 14, 60, Thumb) { Border = [4, 14, 4, 14] },
        new("slider_knob", 40, 40, Knob),
        new("stick_base", 190, 190, StickBase),
        new("stick_knob", 90, 90, StickKnob),
    ];

    static Sprite LargeBar(string name, Action<SKCanvas> draw) => new(name, 60, 26, draw) { Border = [16, 11, 16, 11] };

    static Sprite SmallBar(string name, Action<SKCanvas> draw) => new(name, 40, 12, draw) { Border = [7, 5, 7, 5] };

    static void Rail(SKCanvas canvas) => canvas.DrawRoundRect(new(4, 2, 10, 58), 3, 3, Paints.Fill(PaperEdge.Fade(.5f)));

    static void Track(SKCanvas canvas, float w, float h, float radius)
    {
        using var track = Paths.Rounded(Box(w, h, 1.6f), radius);
        canvas.DrawPath(track, Paints.Down(0, h, Ink, Lacquer.Light(.1f)));
        canvas.DrawPath(track, Paints.Line(h > 20 ? 2.6f : 1.8f, Ink));
        if (h > 20) canvas.DrawRoundRect(Box(w, h, 3.2f), radius - 2, radius - 2, Paints.Line(1.3f, Gold.Fade(.8f)));
    }

    static void Fill(SKCanvas canvas, float w, float h, float radius, SKColor colour)
    {
        var inset = h > 20 ? 4.6f : 2.6f;
        var box = Box(w, h, inset);
        using var body = Paths.Rounded(box, radius - inset + 1);
        canvas.DrawPath(body, Paints.Down(box.Top, box.Bottom, colour.Light(.25f), colour, colour.Dark(.25f)));
        canvas.Save();
        canvas.ClipPath(body, antialias: true);
        canvas.DrawRect(box.Left, box.Top + box.Height * .14f, box.Width, box.Height * .22f, Paints.Fill(White.Fade(.4f)));
        canvas.Restore();
    }

    static void Thumb(SKCanvas canvas)
    {
        using var body = Paths.Rounded(new(2, 2, 12, 58), 5);
        Plate(canvas, body, Paints.Across(2, 12, Cinnabar.Light(.15f), LacquerRed), 2);
        canvas.DrawLine(7, 10, 7, 50, Paints.Line(1.4f, GoldLight));
    }

    static void Knob(SKCanvas canvas)
    {
        canvas.DrawCircle(20, 22, 15, Paints.Soft(Ink.Fade(.5f), 2));
        using var stone = Paths.Circle(20, 20, 15);
        Plate(canvas, stone, Paints.Round(15, 14, 22, White, Celadon, Teal), 3);
        canvas.DrawCircle(20, 20, 8, Paints.Line(2, Gold));
    }

    /// <summary>A compass of ink and gold; it lets the field show through.</summary>
    static void StickBase(SKCanvas canvas)
    {
        canvas.DrawCircle(95, 95, 88, Paints.Fill(Ink.Fade(.3f)));
        canvas.DrawCircle(95, 95, 88, Paints.Line(5, Ink.Fade(.7f)));
        canvas.DrawCircle(95, 95, 82, Paints.Line(2.4f, GoldLight.Fade(.9f)));
        canvas.DrawCircle(95, 95, 52, Paints.Line(1.6f, GoldLight.Fade(.5f)));
        for (var i = 0; i < 8; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 45, 95, 95);
            using var mark = Paths.Svg(i % 2 == 0 ? "M95 16 L103 28 L95 25 L87 28 Z" : "M95 17 L95 25");
            canvas.DrawPath(mark, i % 2 == 0 ? Paints.Fill(GoldLight) : Paints.Line(2.4f, GoldLight.Fade(.7f)));
            canvas.Restore();
        }
    }

    static void StickKnob(SKCanvas canvas)
    {
        canvas.DrawCircle(45, 49, 36, Paints.Soft(Ink.Fade(.5f), 3));
        using var stone = Paths.Circle(45, 45, 36);
        Plate(canvas, stone, Paints.Round(35, 32, 56, Flame, Cinnabar, LacquerRed), 4);
        canvas.DrawCircle(45, 45, 29, Paints.Line(2.2f, GoldLight));
        Cloud(canvas, 44, 43, .62f, GoldLight, 4);
    }
}
