using Halvex.Forge.Art.Drawing;

namespace Halvex.Forge.Art.Heroes;

/// <summary>The square picture of a hero: bust before an ink wash in the colour of the faction.</summary>
static class Portrait
{
    /// <summary>How far the head looks to the left. All heroes look the same way; the game mirrors them.</summary>
    const float Turn = -.36f;

    public static void Draw(SKCanvas canvas, Look look, float size)
    {
        canvas.Save();
        canvas.Scale(size / 200);
        Ground(canvas, look);
        var b = new Brush(canvas);
        canvas.Translate(0, 21);
        canvas.Scale(1.04f, 1.04f, 100, 100);
        Head.Back(b, look, Turn);
        Bust.Draw(b, look);
        Head.Front(b, look, Turn);
        canvas.Restore();
    }

    static void Ground(SKCanvas canvas, Look look)
    {
        var colour = Palette.Faction[look.Group];
        canvas.DrawRect(0, 0, 200, 200, Paints.Round(90, 70, 165, Palette.PaperLight, Palette.Paper, colour.Light(.52f)));
        Texture.Wash(canvas, 104, 92, 92, colour, look.Id, .42f);
    }
}
