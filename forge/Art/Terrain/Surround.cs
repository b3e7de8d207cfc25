using Halvex.Forge.Art.Drawing;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Terrain;

/// <summary>
/// Mountains in thin ink for the room beside the canvas, where a window is wider. They begin at its edge and go on over their own,
/// and have hardly any colour: the game dyes them with that of the season.
/// </summary>
static class Surround
{
    public const int Width = 760, Height = Scenes.Height;

    static readonly SKColor Far = Hex(0xb4b0a8), Middle = Hex(0x8f8d88), Near = Hex(0x6b6a68);

    public static void Draw(SKCanvas canvas)
    {
        Landscape.Sky(canvas, Width, Height, Iron.Mix(Far, .5f), Far, Paper.Mix(Far, .3f), Paper.Mix(Far, .2f), Far);
        Range(canvas, 780, Far, (70, 80, 250), (330, 130, 430), (600, 110, 320));
        Mist(canvas, (170, 600, 1.4f), (560, 520, 1.1f));
        Range(canvas, 970, Middle, (190, 120, 440), (470, 90, 270), (680, 140, 500));
        Mist(canvas, (370, 830, 1.8f), (720, 860, 1.4f));
        Range(canvas, 1190, Near, (60, 120, 300), (330, 150, 410), (590, 110, 250));
        Repeat(canvas, () => Scenes.Thing(canvas, "pine", 322, 798, 1.2f));
        canvas.DrawRect(0, 1000, Width, Height - 1000, Paints.Down(1000, Height, Far.Fade(0), Far.Fade(.8f)));
    }

    static void Range(SKCanvas canvas, float bottom, SKColor colour, params (float X, float Wide, float High)[] peaks)
    {
        foreach (var peak in peaks)
            Repeat(canvas, () => Landscape.Peaks(canvas, bottom, colour, (int)peak.X, peak));
    }

    static void Mist(SKCanvas canvas, params (float X, float Y, float Scale)[] banks)
    {
        foreach (var (x, y, scale) in banks)
            Repeat(canvas, () => Landscape.Clouds(canvas, x, y, scale, Paper.Mix(Far, .4f)));
    }

    static void Repeat(SKCanvas canvas, Action draw)
    {
        foreach (var way in new[] { -Width, 0, Width })
        {
            canvas.Save();
            canvas.Translate(way, 0);
            draw();
            canvas.Restore();
        }
    }
}
