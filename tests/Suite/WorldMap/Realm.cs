namespace Halvex.Tests;

/// <summary>A conquest without a game: its clock is set by hand, and every fight ends as it is told to.</summary>
public sealed class Realm : IConqueror
{
    public Realm(params int[] cities)
    {
        Restart();
        if (cities is not [var capital, ..])
            return;
        Array.ForEach(cities, id => Map.Cities.Change(id, city => city with { cityowner = 1, entmyCityInfo = [] }));
        Map.Commander.MoveCapital(capital);
        Map.Commander.UpdateCommanderMax();
        Map.Commander.CheckCommanderPoint();
    }

    public Preferences Saves { get; } = new();
    public Conquest Map { get; private set; }
    public Dictionary<int, int> Bag { get; } = [];

    // A multiple of 128, which loading leaves as it is.
    public long Now { get; set; } = 1_800_000_000;
    public Chance Chance { get; } = new(7);
    public int TowerFloor { get; set; } = 40;
    public bool IsFighting { get; set; }
    public bool TakesNotices => true;

    /// <summary>Whether the player wins when both sides are there.</summary>
    public Func<bool> Wins { get; set; } = () => true;

    public PlayerCityInfo this[int cityid] => Map.Cities.GetPlayerCityInfo(cityid);

    /// <summary>How long a group of the enemy is on the road.</summary>
    public int EnemyMarch => Map.Tables.getCityRiderInfo(0).time;

    public PlayerCommanderInfo Commander => Map.Commander.playerCommanderInfo;

    /// <summary>The home of every group, wherever it is.</summary>
    public List<int> Groups =>
        [.. Map.Cities.All.SelectMany(city => city.entmyCityInfo).Concat(Map.Reports.All.Select(it => it.enemyInfo)).Select(it => it.cityid).Where(id => id != 0).Order()];

    public long Silver => Map.Cities.All.SelectMany(city => city.itemList).Concat(Map.Reports.All.SelectMany(report => report.transforlist))
        .Where(item => item.itemid == ItemConfig.silverid).Sum(item => (long)item.itemcount);

    public bool Holds(Price price) => Bag.GetValueOrDefault(price.Item) >= price.Amount;

    public bool Take(Price price) => Holds(price) && (Bag[price.Item] = Bag.GetValueOrDefault(price.Item) - price.Amount) >= 0;

    public void CreatePlayerCityFight(CityReportInfo report, Action<CityFightResult> ended)
    {
        var heroes = Team(report.teamidx).herolist;
        var won = heroes.Length > 0 && (report is { type: PlayerCityReportType.PlayerFight, enemyInfo.cityid: 0 } || Wins());
        ended(new(won ? Wintype.Win : Wintype.Lose, heroes, won ? [.. heroes.Select(uuid => (uuid, 100))] : []));
    }

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(Map))]
    public void Restart()
    {
        World.Start(new() { DataFolder = "" }, Saves, _ => { });
        Map = new(ShippedTables.Data, this);
        Map.Load();
    }

    public PlayerCityTeamInfo Team(int teamidx) => Map.Teams.GetPlayerCityTeamInfo(teamidx);

    public int NewTeam(int cityid) => Map.Teams.CreatePlayerCityTeamInfo(cityid, Enumerable.Range(Map.Teams.playerteamidx * 6, 6)).teamidx;

    public RtAlertInfo? Order(PlayerCityTypeGroup action, int from, int target, int teamidx = ReportQueue.NoTeam)
    {
        Map.Orders.Arm(action, from, teamidx);
        return Map.Orders.AimAt(target);
    }

    /// <summary>The war lasts only for the order.</summary>
    public RtAlertInfo? March(int from, int target, int teamidx)
    {
        var wasAtWar = Map.Commander.IsAtWar;
        Map.Commander.Declare(war: true);
        var refusal = Order(PlayerCityTypeGroup.Fight, from, target, teamidx);
        Map.Commander.Declare(wasAtWar);
        return refusal;
    }

    /// <summary>The group of one city sets out against another.</summary>
    public void Invade(int from, int target)
    {
        Map.Reports.CreateEnemyReport(PlayerCityReportType.EnemyFight, from, target, this[from].entmyCityInfo[0] with { fighttime = Now });
        Map.Cities.Change(from, city => city with { entmyCityInfo = [] });
    }

    public void Stock(int cityid, string goods) => Map.Cities.Change(cityid, city => city with { itemList = [.. Setups.Items(goods)] });

    public void Pass(int seconds)
    {
        for (var end = Now + seconds; Now < end;)
        {
            Now++;
            Map.Tick.Pass();
        }
    }
}
