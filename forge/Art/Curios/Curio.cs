using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Heroes;

namespace Halvex.Forge.Art.Curios;

/// <summary>Draws a shape into a square of 100 units.</summary>
delegate void Shape(Brush b, Curio curio);

/// <summary>
/// An icon, a line of a table: a shape, its colour and its mark, which is mostly the character written on it.
/// It may have an aura around it, and another curio as a badge in its corner.
/// </summary>
sealed class Curio(Row line, Kit kit)
{
    static readonly Dictionary<string, Shape> Shapes = new[]
    {
        Treasures.All, Writings.All, WarGear.All, Armoury.All, SwordArts.All, Outfit.All, Jewels.All, Household.All, Belongings.All,
        Wayside.All, Nature.All, Beasts.All, People.All, Symbols.All,
    }.SelectMany(shapes => shapes).ToDictionary();

    /// <summary>These leave room for an aura as they are; all others shrink.</summary>
    static readonly string[] Slim = [.. Armoury.All.Keys, "hat", "shoes", "clogs"];

    public SKColor Colour => Palette.Named(line["colour"]);

    public string Mark => line["mark"];

    public bool HasAura => line["aura"] != "";

    /// <summary>Equipment comes in ten, one finer than the other; 0 for what is no equipment.</summary>
    public int Grade { get; init; }

    public Curio At(int grade) => new(line, kit) { Grade = grade };

    /// <summary>The hero whose id is the mark.</summary>
    public Look Hero => kit.Hero(line.Number("mark"));

    public void Draw(SKCanvas canvas, float size) => new Brush(canvas).At(0, 0, () =>
    {
        var b = new Brush(canvas);
        var aura = Aura.Of(line["aura"]);
        var finish = Finish.Of(Grade);
        b.At(50, 50, () => finish.Behind(b));
        b.At(50, 50, () => aura.Behind?.Invoke(b));

        var scale = HasAura && !Slim.Contains(line["shape"]) ? .8f : 1;
        b.At(50 - 50 * scale, 50 - 50 * scale, () => Shapes.Named(line["shape"])(new Brush(canvas) { Inlay = finish.Inlay }, this), scale: scale);

        b.At(50, 50, () => aura.Before?.Invoke(b));
        b.At(50, 50, () => finish.Before(b));
        if (line["badge"] != "") b.At(50, 50, () => kit.Icon(canvas, line["badge"], 49));
    }, scale: size / 100);

    /// <summary>Writes the mark about a point.</summary>
    public void Write(Brush b, float x, float y, float size, SKColor colour, SKColor? edge = null) =>
        kit.Letters.Write(b.Canvas, Mark, x, y + size * .34f, size, colour, SKTextAlign.Center, true, edge);
}
