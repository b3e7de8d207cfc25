namespace Halvex;

/// <summary>The player's cities, as far as the reset of the world needs them.</summary>
public static class WorldCityInfo
{
    const string CitiesKey = "playercityList";

    static readonly string[] Keys = ["playercommanderinfo", CitiesKey, "playerreportList", "playerteamlistinfo"];

    /// <summary>What was spent on raising the seats of all cities. A level's row holds the price of the next.</summary>
    public static List<PlayerItemInfo> GetUseMainCityItem()
    {
        var tables = HalvexManager.instance.gamedata;
        var cities = World.Preferences.GetDocument<PlayerCityInfoList>(CitiesKey)?.playerCityInfos ?? [];
        var passed = cities.SelectMany(city => tables.maincitylist.Rows.Where(level => level.idx < city.maincitylevel));
        return tables.PlayerItemListChange([.. passed.Select(level => new PlayerItemInfo(level.itemid, level.itemcount))]);
    }

    /// <summary>Empties the saved cities, commanders, reports and teams.</summary>
    public static void Forget()
    {
        foreach (var key in Keys)
            World.Preferences.SetString(key, "");
    }
}

public static partial class HalvexStruct
{
    public class PlayerCityInfoList
    {
        public PlayerCityInfo[] playerCityInfos = [];
    }

    public struct PlayerCityInfo
    {
        public int maincitylevel;
    }
}
