using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>The game's side of the conquest: its clock, the player's bag and heroes, and the fights.</summary>
[KnowsPanels]
public sealed class Conqueror(HalvexManager game) : IConqueror
{
    // Against a group of such a level, and against robbers, the teams meet on the grid.
    const int GridLevels = 50;

    public long Now => Util.GetTimeStampSecond();
    public Chance Chance => Chance.Rules;
    public int TowerFloor => game.Holdings.Tower.Cleared;
    public bool IsFighting => !game.finish;
    public bool TakesNotices => game.admode != 0;

    Conquest Map => game.Menu.worldMapManager.Map;

    /// <summary>Those of them whom the player owns.</summary>
    public static List<Hero> HeroesOf(IEnumerable<int> uuids) =>
        [.. uuids.Select(HalvexManager.instance.playermanager.GetPlayerInfo).Where(hero => hero.InfoId != 0)];

    public bool Holds(Price price) => game.Holdings.Affords(price);

    public bool Take(Price price) => game.Holdings.Take(price);

    public void CreatePlayerCityFight(CityReportInfo report, Action<CityFightResult> ended)
    {
        var fight = CreateCityFightMap(report);
        if (report.enemyInfo.entmylv % GridLevels != 0 || fight.Team.Count == 0 || fight.Enemies.Count == 0)
        {
            ended(ResultOf(game.OpenSimpleCityFightPlane(fight)));
            return;
        }
        game.QuickFight = true;
        game.OpenCityFightPlane(fight, outcome => ended(ResultOf(outcome.Result)));
    }

    CityFight CreateCityFightMap(CityReportInfo report)
    {
        var team = HeroesOf(Map.Teams.GetPlayerCityTeamInfo(report.teamidx).herolist);
        var enemies = report.type == PlayerCityReportType.TransportDamage
            ? Map.Garrisons.GetCityEnemyList(Map.Cities.GetEnemyNextCity(report.targetcityid), Map.Commander.playerCommanderInfo.robberlv)
            : Map.Garrisons.GetCityEnemyList(report.enemyInfo.cityid, report.enemyInfo.entmylv);
        return new(report.type, team, enemies)
        {
            Place = game.gamedata.getWorldMapCityInfo(report.targetcityid).name,
            MainCityLevel = Map.Cities.GetPlayerCityInfo(report.targetcityid).maincitylevel,
            Bonus = Map.Garrisons.GetCityEnemyAddInfo,
            Wounded = team.ConvertAll(hero => Map.Wounds.GetCityRecoverInfo(hero.uuid)),
            RecoverSeconds = Map.Commander.getRecoverTime(),
        };
    }

    CityFightResult ResultOf(Wintype wintype) => new(wintype, game.GetUsePlayerlist(),
        [.. game.GetPlayerlist().Where(unit => unit.PlayerHP > 0).Select(unit => (unit.UUID, Percent.Up((float)unit.PlayerHP / unit.PlayerHPMax * 100)))]);
}
