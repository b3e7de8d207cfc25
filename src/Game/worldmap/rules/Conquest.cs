namespace Halvex;

/// <summary>All that happens on the world map, without a widget. Every change is saved in its frame.</summary>
public sealed class Conquest
{
    public const string CitiesKey = "playercityList", CommanderKey = "playercommanderinfo", MilestonesKey = "playercityrewardList",
        TeamsKey = "playerteamlistinfo", ReportsKey = "playerreportList";

    bool isForgotten;

    public Conquest(HalvexData tables, IConqueror player)
    {
        Tables = tables;
        Player = player;
        worldCityPath = new(tables);
        Garrisons = new(tables);
        Cities = new(this);
        Teams = new(this);
        Commander = new(this);
        Wounds = new(this);
        Boxes = new(this);
        Works = new(this);
        Reports = new(this);
        Resolution = new(this);
        Tick = new(this);
        Carriages = new(this);
        Orders = new(this);
    }

    public HalvexData Tables { get; }
    public IConqueror Player { get; }
    public WorldCityPath worldCityPath { get; }
    public Garrisons Garrisons { get; }
    public Cities Cities { get; }
    public CityTeams Teams { get; }
    public Commander Commander { get; }
    public Wounds Wounds { get; }
    public RewardBoxes Boxes { get; }
    public CityWorks Works { get; }
    public ReportQueue Reports { get; }
    public ReportResolution Resolution { get; }
    public CityTick Tick { get; }
    public Carriages Carriages { get; }
    public ArmedAction Orders { get; }

    public long Now => Player.Now;

    /// <summary>Neither cities nor robbers get further than one level beyond the player's floor of the tower.</summary>
    public int TopLevel => Player.TowerFloor + 1;

    /// <summary>Whether a visit brings something home, or the first city is still to be taken.</summary>
    public bool Calls => !Commander.HasMainCity || Reports.CheckTip() || Tick.IncomeIsDue || Cities.GetPlayerCityInfo(Commander.MainCity).HoldsGoods || Carriages.ConvoyWaits;

    /// <summary>Any of the documents may be missing, so each is made to fit those before it.</summary>
    public void Load()
    {
        Cities.LoadPlayerCityInfo();
        Commander.LoadPlayerCommanderInfo();
        Boxes.LoadPlayerRewardInfo();
        Teams.LoadPlayerTeamListInfo();
        Reports.LoadPlayerCityReportInfo();
        Teams.ChangeTeamInfo();
        Cities.UpdateEnemyinfo();
    }

    /// <summary>Empties cities, commander, reports and teams, so that nothing is left to refund. Nothing is saved after that.</summary>
    public void Forget()
    {
        isForgotten = true;
        foreach (var key in new[] { CommanderKey, CitiesKey, ReportsKey, TeamsKey })
            World.Preferences.SetString(key, "");
        Load();
    }

    /// <summary>The seconds from one city to another through the player's own; null without a route.</summary>
    public int? TravelTime(int from, int target)
    {
        var pace = Tables.getCityRiderInfo(Cities.GetPlayerCityInfo(from).riderId).time;
        return (worldCityPath.GetCityPath(from, target, Cities.GetPlayerCityListId())?.Count - 1) * (pace != 0 ? pace : ReportQueue.UsualSeconds);
    }

    internal T? Read<T>(string key) where T : class => World.Preferences.GetDocument<T>(key);

    internal void Keep<T>(string key, Func<T> document)
    {
        if (!isForgotten)
            World.Preferences.KeepDocument(key, document);
    }
}
