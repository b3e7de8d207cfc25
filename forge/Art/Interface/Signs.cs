using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Icons;
using static Halvex.Forge.Art.Drawing.Palette;

namespace Halvex.Forge.Art.Interface;

/// <summary>The small pictures on buttons and beside figures: one for each line of signs.tsv.</summary>
static class Signs
{
    const int Size = 56;

    public static IEnumerable<Sprite> All(Kit kit) => Table.Read("signs").Select(sign => new Sprite("sign_" + sign["name"], Size, Size, c =>
        IconPainter.Paint(c, kit.Icons.Pieces(sign["icon"]), sign["dye"] == "light" ? [White] : Dyes.Of(sign["icon"], 1), Size)));
}
