using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Effects;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Interface;

/// <summary>What lies and flies on the fields of both battles besides people and swords.</summary>
static class FieldMarks
{
    public static IEnumerable<Sprite> All() =>
    [
        new("orb", 40, 40, Orb),
        new("trail", 24, 120, Trail),
        new("spark", 48, 48, Spark),
        new("puff", 64, 48, c => Strokes.Puff(new Brush(c) { Weight = .7f }, 32, 30, 22, PaperLight)),
        new("disc", 96, 96, c => c.DrawCircle(48, 48, 47, Paints.Fill(SKColors.White))),
        new("tile_light", 80, 80, c => c.DrawRoundRect(new(4, 4, 76, 76), 8, 8, Paints.Fill(SKColors.White))),
        new("tile_rim", 80, 80, c => c.DrawRoundRect(new(4, 4, 76, 76), 8, 8, Paints.Line(3, White))),
        new("vignette", 160, 285, Vignette) { Density = 1 },
    ];

    static void Orb(SKCanvas canvas)
    {
        canvas.DrawCircle(20, 20, 12, Paints.Soft(Sky.Light(.5f).Fade(.9f), 3));
        new Brush(canvas).Dot(20, 20, 7.5f, Sky, 2.2f, 3);
        canvas.DrawCircle(17.8f, 17.6f, 2.4f, Paints.Fill(White));
    }

    /// <summary>Without ink, which would turn grey as it fades.</summary>
    static void Spark(SKCanvas canvas)
    {
        var b = new Brush(canvas);
        Strokes.Star(b, 24, 24, 17, Flame, 45, line: 0);
        Strokes.Star(b, 24, 24, 23, Amber, line: 0);
        Strokes.Star(b, 24, 24, 15, White, line: 0);
    }

    /// <summary>Wide at the top, where the sword is.</summary>
    static void Trail(SKCanvas canvas)
    {
        canvas.DrawPath(Paths.Svg("M1 12 Q12 -10 23 12 L12 119 Z"), Paints.Down(0, 119, Sky.Light(.55f).Fade(.85f), Sky.Fade(0)));
        canvas.DrawPath(Paths.Svg("M7 10 Q12 0 17 10 L12 92 Z"), Paints.Down(0, 92, White, White.Fade(0)));
    }

    /// <summary>White towards the edges of the screen, for the game to dye.</summary>
    static void Vignette(SKCanvas canvas)
    {
        canvas.Scale(160, 285);
        var clear = SKColors.White.Fade(0);
        canvas.DrawRect(0, 0, 1, 1, Paints.Round(.5f, .5f, .72f, clear, clear, clear, SKColors.White.Fade(.4f), SKColors.White));
    }
}
