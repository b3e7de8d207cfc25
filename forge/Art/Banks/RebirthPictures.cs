using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Effects;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>The wheel of lives, which turns by a seventh for each rebirth, and the lamps that stand on its rim.</summary>
static class RebirthPictures
{
    const int Lives = 7, Middle = 300;

    public static IEnumerable<Sprite> All =>
        [new("rebirth_wheel", 2 * Middle, 2 * Middle, Wheel) { Density = 1.25f }, new("rebirth_lamp", 96, 96, Lamp)];

    static void Wheel(SKCanvas canvas) => new Brush(canvas).At(Middle, Middle, () =>
    {
        var b = new Brush(canvas);
        for (var life = 0; life < Lives; life++)
            b.Turned((life + .5f) * 360f / Lives, 0, 0, () =>
            {
                b.Shape("M0 -40 C-74 -110 -66 -190 0 -244 C66 -190 74 -110 0 -40 Z", LacquerRed, 5, 10);
                b.Line("M0 -62 C-54 -118 -50 -182 0 -226 C50 -182 54 -118 0 -62 Z", 3, Gold);
                b.Stroke("M0 -86 V-196", 5, Cinnabar);
            });
        Ring(canvas, 262, 52, Ink);
        Ring(canvas, 262, 42, Lacquer.Light(.06f));
        Ring(canvas, 279, 3.4f, Gold);
        Ring(canvas, 245, 3.4f, Gold);
        for (var stud = 0; stud < 6 * Lives; stud++)
            b.Turned(stud * 360f / (6 * Lives), 0, 0, () => b.Dot(0, -262, 4.4f, GoldDark, 2));
    });

    static void Ring(SKCanvas canvas, float radius, float width, SKColor colour) => canvas.DrawCircle(0, 0, radius, Paints.Line(width, colour));

    /// <summary>A flame in a lotus. The game darkens those that don't burn yet.</summary>
    static void Lamp(SKCanvas canvas)
    {
        var b = new Brush(canvas);
        Strokes.Flame(b, 46, 50, 35, 2, Flame, GoldLight);
        b.Shape("M48 86 C24 86 8 76 4 58 C18 56 30 60 38 68 Z M48 86 C72 86 88 76 92 58 C78 56 66 60 58 68 Z", Rose, 4, 4);
        foreach (var turn in new[] { -34, 34, 0 })
            b.Turned(turn, 48, 86, () => b.Shape("M48 88 C34 78 34 60 48 48 C62 60 62 78 48 88 Z", Rose.Light(turn == 0 ? .45f : .2f), 4, 4));
        b.Shape("M24 79 C36 85 60 85 72 79 C72 93 24 93 24 79 Z", Gold, 3.6f, 3);
    }
}
