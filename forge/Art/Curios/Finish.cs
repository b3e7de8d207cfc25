using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Effects;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Curios;

/// <summary>How fine a piece of equipment has become: what is let into its edges, and the light around it. Drawn about (0, 0).</summary>
sealed record Finish(SKColor Inlay = default, float Ring = 0, int Rays = 0, int Sparkles = 0)
{
    public const int Grades = 10;

    /// <summary>The first is for what is no equipment.</summary>
    static readonly Finish[] All =
    [
        new(), new(),
        new(Sparkles: 1),
        new(PaperLight, 4), new(PaperLight, 7, Sparkles: 1),
        new(Sky.Light(.4f), 9), new(Celadon.Light(.3f), 11, Sparkles: 2),
        new(GoldLight, 11), new(GoldLight, 12, Sparkles: 3),
        new(GoldLight, 9, Rays: 12), new(GoldLight, 9, Rays: 24, Sparkles: 4),
    ];

    public static Finish Of(int grade) => All[grade];

    public void Behind(Brush b)
    {
        for (var ray = 0; ray < Rays; ray++)
            b.Turned(ray * 360f / Rays, 0, 0, () => b.Stroke(ray % 2 == 0 ? "M0 -20 V-50" : "M0 -20 V-44", 6, Inlay));
        if (Ring > 0) b.Stroke("M-38 12 C-36 -24 0 -46 34 -20 M38 -8 C36 26 2 44 -26 30", Ring, Inlay);
    }

    public void Before(Brush b)
    {
        foreach (var (x, y, size) in new[] { (-33f, -33f, 13f), (36f, 30f, 10f), (-42f, 8f, 7f), (8f, -43f, 7f) }[..Sparkles])
            Strokes.Star(b, x, y, size, White, line: 2.4f);
    }
}
