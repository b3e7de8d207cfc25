using Halvex.Forge.Art.Curios;
using Halvex.Forge.Art.Drawing;
using Halvex.Forge.Art.Figures;
using Halvex.Forge.Art.Heroes;

namespace Halvex.Forge.Art;

/// <summary>What drawings need from outside: typefaces, and the people and things of the tables.</summary>
sealed class Kit
{
    public Lettering Letters { get; } = new(Path.Combine(Folders.Fonts, "Reading.ttf"), Path.Combine(Folders.Fonts, "Brush.ttf"));

    public Dictionary<string, Curio> Curios => field ??= Table.Read("curios").ToDictionary(row => row["name"], row => new Curio(row, this));

    public IReadOnlyList<Look> Heroes { get; } = [.. Recipes.Heroes()];

    public IReadOnlyList<Troop> Troops { get; } = [.. Troop.All()];

    public Look Hero(int id) => Heroes.Single(hero => hero.Id == id);

    /// <summary>Draws a curio from (0, 0) on.</summary>
    public void Icon(SKCanvas canvas, string name, float size) => Curios.Named(name).Draw(canvas, size);
}
