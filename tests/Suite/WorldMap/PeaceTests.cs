using static Halvex.HalvexStruct.PlayerCityReportType;
using static Halvex.Tests.MapSteps;

namespace Halvex.Tests;

public sealed class PeaceTests
{
    readonly Realm realm = new(Luoyang, Changan);

    Conquest Map => realm.Map;

    [Theory]
    [InlineData(119, false, 0)]
    [InlineData(300, false, 2)]
    [InlineData(3 * 24 * 60, false, 36)]
    [InlineData(3 * 24 * 60, true, 12)]
    public void A_city_pays_every_two_hours_and_after_a_start_owes_a_day_at_most(int minutes, bool restart, int periods)
    {
        realm.Now += minutes * Util.Minute;
        if (restart)
            realm.Restart();
        realm.Pass(periods > 0 ? 100 : 30);
        Assert.Equal(2 * periods * Map.Boxes.RowOf(1).minslilver, realm.Silver);

        realm.Now -= Util.Day;
        realm.Restart();
        realm.Pass(30);
        realm.Now += Util.Day - 30;
        realm.Pass(20);
        Assert.Equal(2 * periods * Map.Boxes.RowOf(1).minslilver, realm.Silver);
    }

    [Fact]
    public void The_map_calls_until_all_income_is_home()
    {
        Assert.False(Map.Calls);
        realm.Now += 2 * Util.Hour;
        Assert.True(Map.Calls);
        realm.Pass(100);
        Assert.Null(Map.Carriages.ConvoyRefusal);

        Map.Carriages.AutoTranssport();
        realm.Pass(100);
        Assert.True(Map.Calls);
        Assert.Equal(RtAlertInfo.AutoTransportLimit, Map.Carriages.ConvoyRefusal);
        Map.Works.Collect();
        Assert.False(Map.Calls);
    }

    [Fact]
    public void A_convoy_that_would_find_nothing_is_not_spent()
    {
        Assert.Equal(RtAlertInfo.NothingToCart, Map.Carriages.ConvoyRefusal);
        Map.Cities.Change(38, city => city with { cityowner = 1, entmyCityInfo = [] });
        realm.Stock(38, "20001x1000");
        Assert.Equal(RtAlertInfo.CityPathLimit, Map.Carriages.ConvoyRefusal);
        realm.Stock(Changan, "20001x1000");
        Assert.Null(Map.Carriages.ConvoyRefusal);
    }

    [Theory]
    [InlineData("20001x15000 20069x2500", "20001x15000 20069x2000", "20069x500")]
    [InlineData("20001x26000 20070x0 20069x3 20069x4", "20001x20000 20069x7", "20001x6000")]
    public void A_carriage_takes_what_fits_on_that_of_its_start(string goods, string cargo, string left)
    {
        Map.Cities.Change(Luoyang, city => Map.Cities.WithSeat(city, 10));
        realm.Stock(Changan, goods);
        realm.Order(PlayerCityTypeGroup.Transport, Changan, Luoyang);
        realm.Restart();
        Assert.Equal((cargo, left), (Map.Reports.All.Single().transforlist.AsText(), realm[Changan].itemList.AsText()));
    }

    [Theory]
    [InlineData(false, 61)]
    [InlineData(true, 21)]
    public void An_escort_keeps_robbers_away(bool escorted, int percent)
    {
        var (team, robbed) = (escorted ? realm.NewTeam(Changan) : ReportQueue.NoTeam, 0);
        for (var trip = 0; trip < 1000; trip++)
        {
            realm.Order(PlayerCityTypeGroup.Transport, Changan, Luoyang, team);
            robbed += Map.Reports.All.Single().type == TransportDamage ? 1 : 0;
            Map.Reports.RemoveReportList(1001 + trip);
        }
        Assert.InRange(robbed / 10, percent - 4, percent + 4);
    }

    [Theory]
    [InlineData(Wintype.Win, "20069x7 20001x2")]
    [InlineData(Wintype.Lose, "20069x5 20001x2")]
    public void Robbers_take_a_fifth_and_grow_bolder(Wintype result, string goods)
    {
        realm.Stock(Luoyang, "20001x2");
        var id = Map.Reports.CreatePlayerReport(TransportDamage, Changan, Luoyang, ReportQueue.NoTeam, playerItemInfos: [new(20069, 7)]);
        Map.Resolution.FinishReport(id, result);
        Map.Resolution.FinishReport(id, result);
        Assert.Equal((goods, 2), (realm[Luoyang].itemList.AsText(), realm.Commander.robberlv));
    }

    [Theory]
    [InlineData(22, false, true)]
    [InlineData(22, true, false)]
    [InlineData(9, false, false)]
    [InlineData(9, true, true)]
    public void One_box_and_all_boxes_have_different_milestones(int level, bool all, bool isMilestone)
    {
        Map.Cities.Change(Changan, city => city with { cityRewardBoxInfos = [new() { reboxidx = 5, reboxlv = level }] });
        _ = all ? Map.Boxes.OpenAll(Changan) : Map.Boxes.Open(Changan, 5);
        Assert.Empty(Map.Boxes.Open(Changan, 5));

        var row = Map.Boxes.RowOf(level);
        Assert.Equal(row.finishslilver + (isMilestone ? row.rewardslilver : 0), realm.Silver);
    }

    [Fact]
    public void Opening_all_pays_a_milestone_once_for_each_city_of_the_map()
    {
        for (var round = 0; round < 2; round++)
        {
            Map.Cities.Change(Changan, city => city with { cityRewardBoxInfos = [.. Enumerable.Repeat(new CityRewardBoxInfo { reboxlv = 9 }, 25)] });
            Map.Boxes.OpenAll(Changan);
            realm.Restart();
        }
        Assert.Equal(50 * Map.Boxes.RowOf(9).finishslilver + 38 * Map.Boxes.RowOf(9).rewardslilver, realm.Silver);
    }

    [Theory]
    [InlineData(2, 130, 4, 120)]
    [InlineData(5, 130, 6, 130)]
    [InlineData(9, 59, 9, 0)]
    [InlineData(9, 60, 6, 60)]      // a refill is cut back
    [InlineData(2, -600, 2, 0)]
    public void Commander_points_grow_by_the_hour(int points, int minutes, int expected, int since)
    {
        var start = realm.Now;
        (realm.Commander.commanderpoint, realm.Now) = (points, start + minutes * Util.Minute);
        Map.Commander.CheckCommanderPoint();
        Assert.Equal((expected, start + since * Util.Minute), (realm.Commander.commanderpoint, realm.Commander.time));
    }

    [Fact]
    public void A_city_rises_to_the_tower_and_its_seat_with_it()
    {
        (realm.TowerFloor, realm.Commander.commanderpoint, realm.Bag[ItemConfig.CommanderTally]) = (7, 0, 2);
        Assert.Equal(RtAlertInfo.NoItem, Map.Works.RaiseSeat(Changan));
        realm.Bag[20069] = 1000;
        Assert.Equal([null, RtAlertInfo.MainCityLevelupLimit], new[] { Map.Works.RaiseSeat(Changan), Map.Works.RaiseSeat(Changan) });
        Assert.Equal([null, RtAlertInfo.CityLevelupLimit], new[] { Map.Works.RaiseCity(Changan), Map.Works.RaiseCity(Changan) });
        Assert.Null(Map.Works.RaiseSeat(Changan));

        Assert.Equal((8, 3, 1, 300), (realm[Changan].citylv, realm[Changan].maincitylevel, realm.Bag[ItemConfig.CommanderTally], realm.Bag[20069]));
        Assert.Equal("20069x700", Map.Cities.GetUseMainCityItem().AsText());
    }

    [Theory]
    [InlineData(Chenliu, 1, RtAlertInfo.NotConquerCity)]
    [InlineData(Luoyang, 1, RtAlertInfo.SameMainCityID)]
    [InlineData(Changan, 0, RtAlertInfo.NoItem)]
    [InlineData(Changan, 1, null)]
    public void The_capital_moves_for_an_edict(int city, int edicts, RtAlertInfo? refusal)
    {
        realm.Bag[ItemConfig.CapitalEdict] = edicts;
        Assert.Equal(refusal, Map.Works.MoveCapital(city));
        Assert.Equal(refusal == null ? (city, 0) : (Luoyang, edicts), (Map.Commander.MainCity, realm.Bag[ItemConfig.CapitalEdict]));
    }

    [Fact]
    public void Loading_mends_a_city_and_makes_teams_of_its_loose_heroes()
    {
        realm.Stock(Changan, "20001x100000001 20069x100000000");
        Map.Cities.AddPlayerCarriagelist(new() { citygo = Changan, itemList = [new(20070, -5)], herolist = [.. Enumerable.Range(1, 13), 4] });
        var city = realm[Changan];
        Assert.Equal((14, 6, 12), (Cities.GetPlayerHeroList(city).Count, Cities.GetPlayerFightHeroList(city).Count, Cities.GetPlayerRemainHeroList(city, [4]).Count));
        var stray = realm.NewTeam(Chenliu);
        realm.Restart();

        Assert.Equal("20069x100000000", Map.Cities.GetPlayerCityItemInfo(realm[Changan]).AsText());
        Assert.Equal([("阵容2", 6), ("阵容3", 6), ("阵容4", 1)], Map.Teams.GetPlayerCityTeamInfoList(Changan).Select(team => (team.teamname, team.herolist.Length)));
        Assert.Equal(Luoyang, realm.Team(stray).cityid);
    }

    [Theory]
    [InlineData(Conquest.CitiesKey)]
    [InlineData(Conquest.CommanderKey)]
    [InlineData(Conquest.MilestonesKey)]
    [InlineData(Conquest.TeamsKey)]
    [InlineData(Conquest.ReportsKey)]
    public void Without_one_document_the_map_still_plays(string key)
    {
        realm.March(Changan, Wancheng, realm.NewTeam(Changan));
        Map.Cities.Change(Changan, city => city with { cityRewardBoxInfos = [new() { reboxidx = 2000 }] });
        realm.Saves.SetString(key, "{\"broken");
        realm.Restart();
        var team = realm.NewTeam(Map.Commander.MainCity);
        Assert.Equal(0, realm.Team(team).type);
        realm.Pass(200);

        Assert.Equal([key], realm.Saves.SetAside);
        Assert.Null(Map.Commander.HasMainCity ? realm.March(Map.Commander.MainCity, Map.Cities.GetEnemyNextCity(Map.Commander.MainCity), team) : Map.Orders.AttackFirst(Jinyang, team));
        realm.Pass(300);
        Assert.Equal((0, 38), (Map.Reports.Count, realm.Groups.Distinct().Count()));
        Assert.All(Map.Teams.All, it => Assert.True(it.type == 0 && realm[it.cityid].IsOwn));
        Assert.Distinct(Map.Cities.All.SelectMany(city => city.cityRewardBoxInfos).Select(box => box.reboxidx));
    }

    [Fact]
    public void A_saved_report_without_an_id_does_not_block_the_queue_and_absent_lists_are_empty()
    {
        realm.Saves.SetString(Conquest.CommanderKey, """{"flagname":null,"playerCityList":null,"maincityid":1}""");
        realm.Saves.SetString(Conquest.ReportsKey, """
            {"reportlist":[{},{"reportidx":7,"type":4,"targetcityid":1,"starttime":5,"transforlist":null,"carriageInfo":{"itemList":null}}],"reporttimelist":null}
            """);
        realm.Restart();
        realm.Pass(3);
        Assert.Empty(realm.Saves.SetAside);
        Assert.Equal(0, Map.Reports.Count);
    }

    [Fact]
    public void Loading_pulls_reports_to_ten_seconds_and_turns_the_day()
    {
        Map.Reports.CreatePlayerReport(Citycollect, 0, Luoyang, ReportQueue.NoTeam, movespeed: 3 * Util.Day);
        Map.Commander.AddCommanderPoint();
        realm.Restart();
        Assert.Equal((realm.Now + 10, 1), (Map.Reports.reporttimelist.Single().starttime, realm.Commander.quickcount));

        realm.Now += Util.Day;
        realm.Restart();
        Assert.Equal(0, realm.Commander.quickcount);
    }

    [Theory]
    [InlineData("刘备", "刘")]
    [InlineData("𠮷野", "𠮷")]
    public void The_flag_bears_a_whole_letter(string nickname, string flag)
    {
        Map.Commander.NameFlag(nickname);
        Assert.Equal(flag, realm.Commander.flagname);
    }

    [Theory]
    [InlineData("12,30;-4,5", 2)]
    [InlineData("12,30;;7;", 1)]
    [InlineData("12,30", 0)]
    [InlineData(null, 0)]
    public void A_road_has_a_point_for_each_pair_between_its_semicolons(string? path, int points) =>
        Assert.Equal(points, CityLineManager.GetListInt(path).Count);
}
