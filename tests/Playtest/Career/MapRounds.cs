namespace Halvex.Tests;

/// <summary>He spends half his commander points at war and half on his cities' levels, and carts everything home in peace.</summary>
public sealed class MapRounds : ICareerStep
{
    const int OpeningLevel = 10, LongestWait = 600, Glance = 5;

    static Conquest Map => HalvexManager.instance.Menu.worldMapManager.Map;

    static int Points => Map.Commander.CheckCommanderPoint() ? Map.Commander.playerCommanderInfo.commanderpoint : 0;

    public string[] Doors => ["worldmap_btn"];

    public void Take(Playtest game)
    {
        if (game.Manager.Role.level < OpeningLevel)
            return;
        game.OpenMap();
        Settle(game);
        FormTeams(game);
        if (!Map.Commander.HasMainCity)
            TakeFirstCity(game);
        if (Map.Commander.HasMainCity)
        {
            Conquer(game, spare: Points / 2);
            Build(game);
            RaiseSeats(game);
            Cart(game);
        }
        game.BackToMenu();
    }

    /// <summary>
    /// In peace he sends a team to each border city, then goes to war until his orders are spent and his marches have arrived, or longer.
    /// The enemies who have set out meanwhile still come.
    /// </summary>
    public static void Conquer(Playtest game, int spare, int leastSeconds = 0)
    {
        while (Points > spare && NextGuard() is var (guard, post))
            March(game, guard, post);
        Settle(game);

        game.GoToWar();
        for (var seconds = 0; seconds < Math.Max(leastSeconds, LongestWait); seconds += Glance)
        {
            if (Points > spare && (NextGuard() ?? NextMarch()) is var (team, target))
                March(game, team, target);
            else if (seconds >= leastSeconds && !Map.Teams.All.Any(IsAway))
                break;
            game.PassOnMap(Glance);
        }
        game.Click("peace_btn");
        Settle(game);
    }

    // Until a moment passes in which nothing is under way.
    static void Settle(Playtest game)
    {
        var seconds = 0;
        do
            game.PassOnMap(Glance);
        while (Map.Reports.Count > 0 && (seconds += Glance) < LongestWait);
    }

    static void FormTeams(Playtest game)
    {
        int Free() => game.Manager.playermanager.GetPlayerCount() - Map.Teams.listusetuuid.Count;
        game.TapCity(Map.Commander.HasMainCity ? Map.Commander.MainCity : MapSteps.Chenliu);
        game.Click("look_btn");
        while (Free() >= CityTeams.playermax || !Map.Teams.All.Any())
            game.FormTeam();
        game.Press(Key.Escape);
    }

    static void TakeFirstCity(Playtest game)
    {
        game.Click("fight_btn");
        game.Click("send_btn");
        game.Click("fight_btn");
        Settle(game);
    }

    // The map goes on meanwhile, so the city or the team may just have been beaten.
    static void March(Playtest game, PlayerCityTeamInfo team, int target)
    {
        game.TapCity(team.cityid);
        if (!game.CanClick("fight_btn"))
            return;
        game.Click("fight_btn");
        if (game.Shown<CityEnemyPrefabManager>().FirstOrDefault(row => row.PlayerTeamIdx == team.teamidx) is { } row)
        {
            game.Click(row.FightButton);
            game.TapCity(target);
            game.DismissAlert();
        }
        else
        {
            game.Press(Key.Escape);
        }
    }

    // A team that can be spared goes to the border city that has none.
    static (PlayerCityTeamInfo Team, int Target)? NextGuard() => Order(
        from team in Map.Teams.All.OrderBy(Strength)
        where !Holds(team)
        from city in Map.Cities.Own
        where IsBorder(city.cityid) && Map.Teams.GetPlayerCityTeamInfoList(city.cityid).Count == 0 && !Map.Reports.All.Any(report => report.targetcityid == city.cityid)
        select (team, city.cityid));

    // The strongest who can be spared takes the city in which the fewest are ready to fight, and of those the one that leaves the shortest border.
    static (PlayerCityTeamInfo Team, int Target)? NextMarch() => Order(
        from team in Map.Teams.All.OrderByDescending(Strength)
        from city in Map.Cities.All
        where !city.IsOwn && !Holds(team, besides: city.cityid)
        orderby city.entmyCityInfo.Count(it => it.fighttime <= Map.Now), EnemiesAround(city.cityid).Count(), city.entmyCityInfo.Sum(it => it.entmylv)
        select (team, city.cityid));

    static (PlayerCityTeamInfo Team, int Target)? Order(IEnumerable<(PlayerCityTeamInfo Team, int Target)> choices) => choices
        .Where(it => !IsAway(it.Team) && !Map.Teams.IsResting(it.Team.teamidx) && Map.Reports.CheckReportFightCity(it.Target) && Map.TravelTime(it.Team.cityid, it.Target) != null)
        .Select(it => ((PlayerCityTeamInfo, int)?)it).FirstOrDefault();

    public static int Strength(PlayerCityTeamInfo team) => Conqueror.HeroesOf(team.herolist).Sum(hero => hero.fightvalue);

    static bool IsAway(PlayerCityTeamInfo team) => team.type != 0;

    // It is the only one in a city that is under attack, or on the border, and would leave it open.
    static bool Holds(PlayerCityTeamInfo team, int besides = 0) => team.cityid != Map.Commander.MainCity
        && (!Map.Reports.CheckReportFightCity(team.cityid) || EnemiesAround(team.cityid).Any(next => next != besides))
        && Map.Teams.GetPlayerCityTeamInfoList(team.cityid).Count == 1;

    public static bool IsBorder(int cityid) => cityid != Map.Commander.MainCity && EnemiesAround(cityid).Any();

    static IEnumerable<int> EnemiesAround(int cityid) => Map.Tables.getCityPathListInfo(cityid).Where(next => !Map.Cities.IsOwn(next));

    // His tallies stand in for points.
    static void Build(Playtest game)
    {
        var orders = Points + game.Held(ItemConfig.CommanderTally);
        foreach (var city in Map.Cities.Own.Where(city => city.citylv < Map.TopLevel).OrderBy(city => city.citylv).Take(orders).ToList())
        {
            game.TapCity(city.cityid);
            Work(game, "info_btn", "citylvup_btn");
            game.Press(Key.Escape);
        }
    }

    // With the stones that the tower's equipment leaves over.
    static void RaiseSeats(Playtest game)
    {
        const int StonesKept = 500;
        foreach (var city in Map.Cities.Own.OrderBy(city => city.maincitylevel).ToList())
        {
            var seat = Map.Tables.getWorldMapMainCityInfo(city.maincitylevel);
            if (seat.nextlevel == 0 || city.citylv < seat.limitlv || game.Held(seat.itemid) < seat.itemcount + StonesKept)
                continue;
            game.TapCity(city.cityid);
            Work(game, "info_btn", "maincitylvup_btn");
            game.Press(Key.Escape);
        }
    }

    static void Cart(Playtest game)
    {
        var capital = Map.Commander.MainCity;
        foreach (var cityid in Map.Cities.GetPlayerCityListId().Where(id => id != capital && Map.TravelTime(id, capital) != null))
        {
            OpenStore(game, cityid);
            if (Map.Cities.GetPlayerCityInfo(cityid).itemList is [])
            {
                game.Press(Key.Escape);
                continue;
            }
            Work(game, "transport_btn", "transportnohero_btn");
            game.TapCity(capital);
        }
        Settle(game);
        OpenStore(game, capital);
        if (game.CanClick("collect_btn"))
            Work(game, "collect_btn");
        game.Press(Key.Escape);
    }

    static void OpenStore(Playtest game, int cityid)
    {
        game.TapCity(cityid);
        game.Click("info_btn");
        if (Map.Cities.GetPlayerCityInfo(cityid).cityRewardBoxInfos is [])
            return;
        game.Click("reward_btn");
        if (game.CanClick("rewardauto_btn"))
            Work(game, "rewardauto_btn");
        game.Click("rewardclose_btn");
    }

    static void Work(Playtest game, params string[] buttons)
    {
        foreach (var button in buttons)
        {
            game.Click(button);
            game.DismissAlert();
        }
    }
}
