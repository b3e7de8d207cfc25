using Halvex.Forge.Art.Curios;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;
using Halvex.Forge.Art.Icons;

namespace Halvex.Forge.Art;

/// <summary>What drawings need from outside: typefaces, the icon set, and the people and things of the tables.</summary>
sealed class Kit(IconBook icons)
{
    public Lettering Letters { get; } = new(Path.Combine(Folders.Fonts, "Reading.ttf"), Path.Combine(Folders.Fonts, "Brush.ttf"));

    public IconBook Icons => icons;

    public Dictionary<string, Curio> Curios =>
        field ??= Table.Read("curios").ToDictionary(row => row["name"], row => new Curio(row, Letters));

    public IReadOnlyList<Look> Heroes { get; } = [.. Recipes.Heroes()];

    public IReadOnlyList<Troop> Troops { get; } = [.. Troop.All()];

    public Look Hero(int id) => Heroes.Single(hero => hero.Id == id);

    public bool HasIcon(string name) => Curios.ContainsKey(name) || icons.Has(name);

    /// <summary>Draws a curio of our own, or else an icon of the set in the given colours, from (0, 0) on.</summary>
    public void Icon(SKCanvas canvas, string name, float size, SKColor[]? colours = null)
    {
        if (Curios.TryGetValue(name, out var curio)) curio.Draw(canvas, size);
        else IconPainter.Paint(canvas, icons.Pieces(name), colours ?? Dyes.Of(name, 1), size);
    }
}
