using static Halvex.HalvexStruct.PlayerCityReportType;

namespace Halvex;

/// <summary>One line over the map: what comes at the chosen city, or what a young realm does next.</summary>
public class MapHint : MapView
{
    const int GrownRealm = 3;   // cities

    // Bound by name from the document in assets/scenes.
    public Text Hint;
    public SceneObject disarmButton;

    /// <summary>Own cities that whoever comes takes.</summary>
    public static int OpenCities => Map.Cities.Own.Count(IsOpen);

    public void Refresh(PlayerCityInfo city, bool picksTeam)
    {
        disarmButton.active = Map.Orders.WaitsForTarget && Map.Commander.HasMainCity && !picksTeam;
        Hint.text = disarmButton.active ? "点选目标城池"
            : !Map.Commander.HasMainCity ? "点选一座城，攻下它作为都城"
            : WarningOf(city.cityid) ?? AdviceOn(city);
        (sceneObject.active, sceneObject.blocks) = (Hint.text != "", disarmButton.active);
    }

    // Who marches on the city; in peace, how many of the enemy still march anywhere.
    static string? WarningOf(int cityid)
    {
        var attack = Map.Cities.IsOwn(cityid) ? EnemyFight : PlayerFight;
        if (Map.Reports.All.FirstOrDefault(report => report.targetcityid == cityid && report.type == attack, new()) is { reportidx: not 0 } march)
        {
            var time = WorldCityInfo.TimeUntil(march.starttime);
            return march.type == PlayerFight ? $"我军正攻此城，{time}后到" : $"{CityReportPrefabManager.BandOf(march)}来攻，{time}后到{StakeOf(cityid)}";
        }
        var attacks = Map.Reports.All.Count(report => report.type == EnemyFight);
        return attacks > 0 && !Map.Commander.IsAtWar ? $"休战召不回已出发的敌军，还有{attacks}路" : null;
    }

    static string StakeOf(int cityid)
    {
        if (Map.Teams.GetPlayerCityTeamInfoList(cityid).Count > 0)
            return "";
        return cityid == Map.Commander.MainCity ? "，都城丢不了" : "，城中没有队伍";
    }

    static string AdviceOn(PlayerCityInfo city)
    {
        var isAtWar = Map.Commander.IsAtWar;
        if (!city.IsOwn)
        {
            return Map.Cities.GetEnemyCityCount() == 1 ? "敌军最后一城攻不下，胜了只得一只宝箱"
                : !Tables.getCityPathListInfo(city.cityid).Exists(Map.Cities.IsOwn) ? "先攻下它的邻城，才有路过去"
                : isAtWar && city.entmyCityInfo.Length == 0 ? "守军不在城中，正好出兵"
                : "战时从自己的城出兵，再点选此城";
        }
        if (isAtWar)
            return OpenCities is > 0 and var open ? $"战时敌军也会来攻，边境有{open}座空城" : "战时敌军也会来攻，都城以外的空城守不住";
        if (Map.Cities.Own.Count() < GrownRealm)
            return NextStep(Map.Cities.GetPlayerCityInfo(Map.Commander.MainCity));
        return IsOpen(city) ? "此城临敌，开战前先派一队来守" : "";
    }

    // Harvest, build, a second team, war.
    static string NextStep(PlayerCityInfo capital)
    {
        if (capital.HoldsGoods)
            return $"{NameOf(capital.cityid)}有收获：点内政，开箱、收取物资";
        if (Map.Cities.Own.FirstOrDefault(city => city.HoldsGoods && Map.TravelTime(city.cityid, capital.cityid) != null, new()) is { cityid: not 0 } store)
            return $"{NameOf(store.cityid)}有收获：点它的内政，开箱、运回都城";
        if (Map.Works.NextLevelPays(capital) && Map.Commander.CheckCommanderPoint())
            return $"点{NameOf(capital.cityid)}的内政，用军令升城池，收成更多";
        if (Map.Teams.All.Count() < 2 && Game.playermanager.GetPlayerCount() > Map.Teams.listusetuuid.Count)
            return $"点{NameOf(capital.cityid)}的队伍，再组一支：一支守城，一支出兵";
        return Map.Commander.CheckCommanderPoint() ? "换到战时，从有队伍的城出兵，攻打邻城" : "军令用完了，等恢复了再出兵";
    }

    static bool IsOpen(PlayerCityInfo city) => city.cityid != Map.Commander.MainCity && Map.Teams.GetPlayerCityTeamInfoList(city.cityid).Count == 0
        && Tables.getCityPathListInfo(city.cityid).Exists(next => !Map.Cities.IsOwn(next));
}
