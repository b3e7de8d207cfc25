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

    public IReadOnlyList<Look> Heroes { get; } = [.. Recipes.Heroes()];

    public IReadOnlyList<Troop> Troops { get; } = [.. Troop.All()];

    public Look Hero(int id) => Heroes.Single(hero => hero.Id == id);
}
