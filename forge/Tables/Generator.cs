namespace Halvex.Forge.Tables;

/// <summary>The tables that are curves or long lists. The content check compares the committed files with these.</summary>
public static class Generator
{
    public static TableFile[] Files() =>
        [.. StageTables.Files(), TowerFloors.File(), .. TowerEquipment.Files(), .. Income.Files(), Seasons.File(), ResearchPrices.File()];
}
