using Halvex.Forge.Art.Atlas;

namespace Halvex.Forge.Art.Interface;

/// <summary>The small pictures on buttons and beside figures: one for each line of signs.tsv.</summary>
static class Signs
{
    const int Size = 56;

    public static IEnumerable<Sprite> All(Kit kit) => Table.Read("signs").Select(sign =>
        new Sprite("sign_" + sign["name"], Size, Size, c => kit.Icon(c, sign["icon"], Size)) { Density = 2.5f });
}
