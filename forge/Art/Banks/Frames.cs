using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Banks;

/// <summary>Sprites that several banks need.</summary>
static class Frames
{
    public const int Wide = 150, High = 160;

    /// <summary>The frame that every standing or riding figure fits; feet near the lower edge, body in the middle.</summary>
    public static Sprite Figure(string name, Action<SKCanvas> draw) => new(name, Wide, High, c =>
    {
        c.Scale(.475f);
        c.Translate(64, 60);
        draw(c);
    });

    /// <summary>A loop of breathing frames, numbered from 1.</summary>
    public static IEnumerable<Sprite> Idle(string name, Action<SKCanvas, Pose> draw, int count = 4) =>
        Enumerable.Range(0, count).Select(i => Figure($"{name}_{i + 1}", c => draw(c, new Pose(i / (float)count))));

    /// <summary>The first sprite of a bank, shown for every name that is missing: an empty picture frame with a question.</summary>
    public static Sprite Unknown(Lettering letters) => new("unknown", 64, 64, c =>
    {
        using var frame = Paths.Rounded(new(3, 3, 61, 61), 8);
        c.DrawPath(frame, Paints.Fill(PaperDark));
        c.DrawPath(frame, Paints.Line(3, InkSoft));
        letters.Write(c, "?", 32, 46, 40, InkSoft, SKTextAlign.Center);
    });
}
