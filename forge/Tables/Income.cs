namespace Halvex.Forge.Tables;

/// <summary>What the tower and the cities pay, a row for every five floors or city levels, and what a realm can command.</summary>
static class Income
{
    // Rows of "limitreward".
    const int TowerGift = 345, CityGift = 346;

    /// <summary>A city can rise one level above the player's floor, and so no higher than the tower's last row.</summary>
    static readonly int LastRow = TowerFloors.Top / TowerFloors.FloorsInBlock;

    public static TableFile[] Files() =>
    [
        TableFile.Of("climbtowerreward", Enumerable.Range(0, LastRow + 1).Select(Tower)),
        TableFile.Of("cityreward", Enumerable.Range(0, LastRow + 1).Select(City)),
        TableFile.Of("citycommander", Enumerable.Range(0, TableFile.Read<WorldMapCityInfo>("city").Length + 1).Select(Command)),
    ];

    /// <summary>The "min" columns are paid for every five minutes away.</summary>
    static ClimbTowerRewardInfo Tower(int row) => new()
    {
        idx = row,
        nextid = row < LastRow ? row + 1 : 0,
        minslilver = 8 + 3 * row,
        minitem1 = 1 + row / 4,
        minitem2 = (row + 8) / 10,
        minitem3 = row < 3 ? 0 : (row + 1) / 50f,
        finishslilver = 400 + 150 * row,
        finishitem1 = 10 + 3 * row,
        finishitem2 = 2 + row,
        finishitem3 = row / 4,
        rewardslilver = 1500 + 1500 * row,
        rewarditem1 = 50 + 15 * row,
        rewarditem2 = 15 + 5 * row,
        rewarditem3 = 2 + row,
        rewarditem4 = 1 + row / 5,
        limitreward = row % 2 == 1 ? TowerGift : 0,
    };

    /// <summary>The "min" columns are paid for every two hours.</summary>
    static ClimbTowerRewardInfo City(int row) => new()
    {
        idx = row,
        nextid = row < LastRow ? row + 1 : 0,
        minslilver = 40 + 14 * row + row * row / 4,
        minitem1 = 1 + 2 * row / 3,
        minitem2 = 1 + row / 5,
        minitem3 = row / 8,
        finishslilver = 100 + 50 * row,
        finishitem1 = 4 + row,
        finishitem2 = 1 + row / 2,
        finishitem3 = row / 5,
        rewardslilver = 500 + 250 * row,
        rewarditem1 = 15 + 3 * row,
        rewarditem2 = 4 + row,
        rewarditem3 = 1 + row / 4,
        rewarditem4 = row % 5 == 4 ? 1 : 0,
        limitreward = row % 5 == 4 ? CityGift : 0,
    };

    // The enemy's groups crowd into his last cities, which can only be taken while enough of them rest.
    const int CrowdedRealm = 28;

    static CityCommanderInfo Command(int cities) => new()
    {
        citynum = cities,
        commandermax = 5 + cities / 2,
        recovertime = cities < CrowdedRealm ? 60 : 120,
        carriagemax = 1 + cities / 6,
        recovernum = 5,
        quickcount = 3,
        automax = 1 + cities / 10,
    };
}
