using Halvex.Forge.Art.Atlas;

namespace Halvex.Forge.Art.Interface;

/// <summary>All skins of the interface.</summary>
static class Skins
{
    public static IEnumerable<Sprite> All(Kit kit) =>
    [
        .. Panels.All(), .. Buttons.All(), .. Slots.All(), .. Bars.All(),
        .. Marks.All(kit.Letters), .. Signs.All(kit), .. FieldMarks.All(),
    ];
}
