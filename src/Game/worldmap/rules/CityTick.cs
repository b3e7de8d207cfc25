using static Halvex.HalvexStruct.PlayerCityReportType;

namespace Halvex;

/// <summary>The map's own life, once a second: in peace one city collects, in war one city of the enemy acts.</summary>
public sealed class CityTick(Conquest map)
{
    const int MostReports = 10, MostPeriods = 12, RestSeconds = 10;

    public bool IncomeIsDue => !map.Commander.IsAtWar && map.Cities.Own.Any(city => PeriodsOf(city) > 0);

    public static int getCollectTime() => 2 * Util.Hour;

    public void Pass()
    {
        CheckCityAction();
        map.Reports.AutoFinishReport();
    }

    public void CheckCityAction()
    {
        if (map.Reports.Count > MostReports || map.Player.IsFighting)
            return;
        foreach (var city in map.Cities.All.ToList())
        {
            if (map.Commander.IsAtWar ? !city.IsOwn && Act(city) : city.IsOwn && Collect(city))
                return;
        }
    }

    int PeriodsOf(PlayerCityInfo city) => (int)Math.Min(MostPeriods, (map.Now - city.rewardtime) / getCollectTime());

    bool Collect(PlayerCityInfo city)
    {
        var periods = PeriodsOf(city);
        if (periods < 1)
            return false;

        var income = map.Cities.GetPlayerCityCollectItemInfo(new(), map.Tables.GetClimbTimeReward(map.Boxes.RowOf(city.citylv), 1), periods);
        var paidUntil = city.rewardtime + periods * getCollectTime();
        map.Reports.CreatePlayerReport(Citycollect, 0, city.cityid, ReportQueue.NoTeam, paidUntil, ReportQueue.UsualSeconds, boxlevel: city.citylv, playerItemInfos: income);
        map.Cities.UpdatePlayerCityInfo(city with { rewardtime = paidUntil });
        return true;
    }

    // The first ready group attacks a neighbour, and a stranger goes home.
    bool Act(PlayerCityInfo city)
    {
        if (city.fighttime > map.Now || !map.Reports.CheckReportFightCity(city.cityid))
            return false;

        var prey = map.Tables.getCityPathListInfo(city.cityid).Find(next => map.Cities.IsOwn(next) && map.Reports.CheckReportFightCity(next));
        var hasAttacked = false;
        if (prey != 0 && ReadyIn(city.cityid) is [var attacker, ..])
        {
            SetOut(attacker, city.cityid, prey);
            hasAttacked = true;
        }

        var strangers = ReadyIn(city.cityid).Where(group => group.cityid != city.cityid);
        foreach (var stranger in hasAttacked ? strangers.Take(1) : strangers)
        {
            if (map.worldCityPath.GetCityPath(city.cityid, stranger.cityid, map.Cities.GetEnemyCityListId()) == null)
                continue;
            SetOut(stranger, city.cityid, stranger.cityid);
            return true;
        }
        return hasAttacked;
    }

    EnemyCityInfo[] ReadyIn(int cityid) => Array.FindAll(map.Cities.GetPlayerCityInfo(cityid).entmyCityInfo, group => group.fighttime <= map.Now);

    void SetOut(EnemyCityInfo group, int from, int target)
    {
        map.Reports.CreateEnemyReport(map.Cities.IsOwn(target) ? EnemyFight : TeamTransfer, from, target, group with { fighttime = map.Now });
        map.Cities.Change(from, city => city with { fighttime = map.Now + RestSeconds, entmyCityInfo = Cities.GetCityEnemyInfoList(city, group.cityid) });
    }
}
