namespace Halvex.Tests;

/// <summary>He spends his commander points on short wars and on his cities' levels, and carts everything home in peace.</summary>
public sealed class MapRounds : ICareerStep
{
    const int OpeningLevel = 10, LongestWait = 600;

    static Conquest Map => HalvexManager.instance.Menu.worldMapManager.Map;

    static int Points => Map.Commander.CheckCommanderPoint() ? Map.Commander.playerCommanderInfo.commanderpoint : 0;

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

    // Until a second passes in which nothing is under way.
    static void Settle(Playtest game)
    {
        var seconds = 0;
        do
            game.PassOnMap(1);
        while (Map.Reports.Count > 0 && ++seconds < LongestWait);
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

    // The war lasts only for the order: every second of it sends an enemy on his way.
    static void Conquer(Playtest game, int spare)
    {
        while (Points > spare && Map.Cities.GetEnemyCityCount() > 1 && NextMarch() is var (team, target))
        {
            while (Map.Teams.IsResting(team.teamidx))
                game.PassOnMap(1);
            game.TapCity(team.cityid);
            game.Click("fight_btn");
            game.Click(game.Shown<CityEnemyPrefabManager>().First(row => row.PlayerTeamIdx == team.teamidx).FightButton);
            game.Click("war_btn");
            game.TapCity(target);
            game.PassOnMap(1);
            game.Click("peace_btn");
            Settle(game);
        }
    }

    // The strongest team takes on the city with the fewest and weakest groups.
    static (PlayerCityTeamInfo Team, int Target)? NextMarch() =>
    (
        from team in Map.Teams.All
        from city in Map.Cities.All
        where !city.IsOwn && Map.TravelTime(team.cityid, city.cityid) != null
        orderby Conqueror.HeroesOf(team.herolist).Sum(hero => hero.fightvalue) descending, city.entmyCityInfo.Length, city.entmyCityInfo.Sum(it => it.entmylv)
        select ((PlayerCityTeamInfo, int)?)(team, city.cityid)
    ).FirstOrDefault();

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
