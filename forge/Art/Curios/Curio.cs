using Halvex.Forge.Art.Drawing;

namespace Halvex.Forge.Art.Curios;

/// <summary>Draws a shape into a square of 100 units.</summary>
delegate void Shape(Brush b, Curio curio);

/// <summary>An icon of our own, a line of curios.tsv: a shape, its colour, and the character that is written on it.</summary>
sealed class Curio(Row line, Lettering letters)
{
    static readonly Dictionary<string, Shape> Shapes =
        new[] { Treasures.All, Writings.All, WarGear.All, Household.All, Outfit.All, SwordArts.All }.SelectMany(shapes =>
            shapes).ToDictionary();

    public SKColor Colour => Palette.Named(line["colour"]);

    /// <summary>What it lies on as the emblem of a skill.</summary>
    public SKColor Ground => line["ground"] == "" ? Palette.Slate : Palette.Named(line["ground"]);

    public string Mark => line["mark"];

    public void Draw(SKCanvas canvas, float size)
    {
        var b = new Brush(canvas);
        b.At(0, 0, () => Shapes.Named(line["shape"])(b, this), scale: size / 100);
    }

    /// <summary>Writes the mark about a point.</summary>
    public void Write(Brush b, float x, float y, float size, SKColor colour) =>
        letters.Write(b.Canvas, Mark, x, y + size * .34f, size, colour, SKTextAlign.Center, true);
}
