using Halvex.Forge.Art.Atlas;
using Halvex.Forge.Art.Drawing;

namespace Halvex.Forge.Art.Interface;

/// <summary>All skins of the interface.</summary>
static class Skins
{
    public static IEnumerable<Sprite> All(Lettering letters) =>
        [.. Panels.All(), .. Buttons.All(), .. Slots.All(), .. Bars.All(), .. Marks.All(letters)];
}
