using static Halvex.HalvexStruct.PlayerCityReportType;
using static Halvex.Tests.MapSteps;

namespace Halvex.Tests;

public sealed class WarTests
{
    [Fact]
    public void A_lost_first_attack_can_be_tried_elsewhere_after_a_restart()
    {
        var realm = new Realm { Wins = () => false };
        var (team, other) = (realm.NewTeam(Chenliu), realm.NewTeam(Changan));
        realm.Map.Orders.AttackFirst(Chenliu, team);
        Assert.Equal((realm.Now + 60, 0), (realm.Team(team).recovertime, realm.Map.Reports.Count));

        realm.Restart();
        Assert.Equal(2, realm.Map.Teams.GetPlayerCityTeamInfoList(Xuchang).Count);
        realm.Wins = () => true;
        realm.Map.Orders.AttackFirst(Xuchang, team);

        Assert.Equal((Xuchang, 5, 2), (realm.Commander.maincityid, realm.Commander.commanderpoint, realm[Xuchang].citylv));
        Assert.Equal((Xuchang, Xuchang, 0), (realm.Team(team).cityid, realm.Team(other).cityid, realm.Team(team).type));
    }

    [Theory]
    [InlineData("no points", RtAlertInfo.CommanderLimit)]
    [InlineData("fallen", RtAlertInfo.NotConquerCity)]
    [InlineData("team away", RtAlertInfo.FightHeroListLimit)]
    [InlineData("contested", RtAlertInfo.CityFightingLimit)]
    [InlineData("peace", RtAlertInfo.WorldPoliticsLimit)]
    [InlineData("far", RtAlertInfo.CityPathLimit)]
    public void A_refused_march_costs_nothing_and_disarms(string hitch, RtAlertInfo refusal)
    {
        var realm = new Realm(Luoyang, Changan);
        var team = realm.NewTeam(Changan);
        realm.Map.Commander.Declare(war: hitch != "peace");
        switch (hitch)
        {
            case "no points": realm.Commander.commanderpoint = 0; break;
            case "fallen": realm.Map.Cities.Change(Changan, city => city with { cityowner = 0 }); break;
            case "team away": realm.March(Changan, Wancheng, team); break;
            case "contested": realm.March(Luoyang, Chenliu, realm.NewTeam(Luoyang)); break;
        }
        var before = (realm.Commander.commanderpoint, realm.Map.Reports.Count);

        Assert.Equal(refusal, realm.Order(PlayerCityTypeGroup.Fight, Changan, hitch == "far" ? 38 : Chenliu, team));
        Assert.Equal(before, (realm.Commander.commanderpoint, realm.Map.Reports.Count));
        Assert.False(realm.Map.Orders.WaitsForTarget);
    }

    [Theory]
    [InlineData(25, 25)]
    [InlineData(15, 16)]
    [InlineData(5, 15)]
    public void Defenders_who_win_are_drilled_towards_their_city(int level, int expected)
    {
        var realm = new Realm(Luoyang) { Wins = () => false };
        var team = realm.NewTeam(Luoyang);
        realm.Map.Cities.Change(Chenliu, city => city with { citylv = 20, entmyCityInfo = [city.entmyCityInfo[0] with { entmylv = level }] });
        realm.March(Luoyang, Chenliu, team);
        realm.Pass(21);
        Assert.Equal((expected, 21, 1), (realm[Chenliu].entmyCityInfo.Single().entmylv, realm[Chenliu].citylv, realm.Team(team).type));

        realm.Pass(10);
        Assert.Equal((Luoyang, 0), (realm.Team(team).cityid, realm.Team(team).type));
    }

    [Fact]
    public void Defenders_who_have_won_meet_the_next_march_too()
    {
        var realm = new Realm(Luoyang) { Wins = () => false };
        foreach (var team in new[] { realm.NewTeam(Luoyang), realm.NewTeam(Luoyang) })
        {
            realm.March(Luoyang, Chenliu, team);
            realm.Pass(21);
        }
        Assert.False(realm[Chenliu].IsOwn);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(500, true)]
    public void A_second_group_holds_the_city_unless_it_rests(int rest, bool taken)
    {
        var realm = new Realm(Luoyang);
        var team = realm.NewTeam(Luoyang);
        realm.Map.Cities.Change(Chenliu, city => city with { entmyCityInfo = [.. city.entmyCityInfo, new() { cityid = Luoyang, fighttime = realm.Now + rest }] });
        var groups = realm.Groups;
        realm.March(Luoyang, Chenliu, team);
        realm.Pass(40);

        var stand = taken ? Chenliu : Luoyang;
        Assert.Equal((taken, stand, 1), (realm[Chenliu].IsOwn, realm.Team(team).cityid, realm[stand].cityRewardBoxInfos.Length));
        Assert.Equal(groups, realm.Groups);
    }

    [Fact]
    public void The_last_city_of_the_enemy_stays_his_and_is_manned_again_at_the_next_start()
    {
        var realm = new Realm([.. Enumerable.Range(1, 38).Except([Chenliu])]);
        realm.March(Luoyang, Chenliu, realm.NewTeam(Luoyang));
        realm.Pass(60);
        Assert.Equal((false, 0), (realm[Chenliu].IsOwn, realm.Groups.Count));

        realm.Restart();
        Assert.Contains(Chenliu, realm.Groups);
    }

    [Fact]
    public void A_falling_city_sends_home_its_defender_and_its_idle_teams_but_not_one_that_has_marched_out()
    {
        var realm = new Realm(Luoyang, Changan, Wancheng) { Wins = () => false };
        int[] teams = [realm.NewTeam(Changan), realm.NewTeam(Changan), realm.NewTeam(Changan)];
        realm.Invade(20, Changan);
        realm.Pass(realm.EnemyMarch - 15);
        realm.March(Changan, Chenliu, teams[2]);
        realm.Pass(16);

        Assert.False(realm[Changan].IsOwn);
        Assert.Equal([(PlayerFight, 3), (PlayerBack, 1), (PlayerBack, 2)], realm.Map.Reports.All.Select(report => (report.type, report.teamidx)));
        realm.Pass(60);
        Assert.All(teams, team => Assert.Equal((Luoyang, 0), (realm.Team(team).cityid, realm.Team(team).type)));
    }

    [Fact]
    public void A_city_is_lost_once_however_many_come_for_it()
    {
        var (realm, fights) = (new Realm(Luoyang, Changan), 0);
        realm.Map.Resolution.Fought += (_, _) => fights++;
        realm.Invade(20, Changan);
        realm.Invade(Wancheng, Changan);
        realm.Pass(realm.EnemyMarch + 2);
        Assert.Equal((false, 1), (realm[Changan].IsOwn, fights));
    }

    [Fact]
    public void The_capital_never_falls_and_its_beaten_team_is_idle_again()
    {
        var realm = new Realm(Luoyang) { Wins = () => false };
        var team = realm.NewTeam(Luoyang);
        realm.Invade(Changan, Luoyang);
        realm.Pass(realm.EnemyMarch + 1);
        Assert.Equal((true, 0), (realm[Luoyang].IsOwn, realm.Team(team).type));
    }

    [Fact]
    public void A_march_that_is_called_off_puts_everybody_back()
    {
        var realm = new Realm(Luoyang);
        var team = realm.NewTeam(Luoyang);
        realm.March(Luoyang, Chenliu, team);
        realm.Map.Reports.BackReport(1001);
        Assert.Equal((Luoyang, 0, Chenliu), (realm.Team(team).cityid, realm.Team(team).type, realm[Chenliu].entmyCityInfo.Single().cityid));
    }

    [Fact]
    public void One_enemy_city_acts_in_a_tick_and_none_during_a_battle()
    {
        var realm = new Realm(Luoyang, Xuchang) { IsFighting = true };
        realm.Map.Commander.Declare(war: true);
        realm.Pass(3);
        realm.IsFighting = false;
        realm.Pass(1);

        var attack = Assert.Single(realm.Map.Reports.All);
        Assert.Equal((EnemyFight, Changan, Luoyang, realm.Now + realm.EnemyMarch), (attack.type, attack.fromcityid, attack.targetcityid, attack.starttime));
        Assert.Equal((realm.Now + 10, 0), (realm[Changan].fighttime, realm[Changan].entmyCityInfo.Length));
    }

    [Fact]
    public void A_due_fight_blocks_the_queue_and_other_reports_finish_early_behind_a_due_one()
    {
        var realm = new Realm(Luoyang) { IsFighting = true };
        var queue = realm.Map.Reports;
        foreach (var (type, seconds) in new[] { (Citycollect, 1), (Citycollect, 50), (TransportDamage, 60), (Citycollect, 61) })
            queue.CreatePlayerReport(type, 0, Luoyang, ReportQueue.NoTeam, movespeed: seconds);
        int After(int seconds)
        {
            realm.Pass(seconds);
            return queue.Count;
        }

        Assert.Equal((RtAlertInfo.ReportFinishTimeLimit, RtAlertInfo.ReportTimeLimit), (queue.Refusal(1001), queue.Refusal(1002)));
        Assert.Equal((4, 2, 2), (After(1), After(1), After(100)));
        realm.IsFighting = false;
        Assert.Equal((1, 0), (After(1), After(1)));
    }

    [Theory]
    [InlineData(PlayerConquerCity, Chenliu, true)]
    [InlineData(EnemyConquerCity, Changan, false, TeamTransfer)]
    public void Kinds_that_only_a_document_holds_are_resolved(PlayerCityReportType type, int target, bool own, params PlayerCityReportType[] next)
    {
        var realm = new Realm(Luoyang, Changan);
        realm.Map.Reports.ConfirmReport(realm.Map.Reports.CreatePlayerReport(type, Luoyang, target, realm.NewTeam(Luoyang)));
        Assert.Equal(own, realm[target].IsOwn);
        Assert.Equal(next, realm.Map.Reports.All.Select(report => report.type));
    }

    [Theory]
    [InlineData(37, Wintype.Win, 97, 2)]
    [InlineData(37, Wintype.Lose, 37, 38)]
    [InlineData(90, Wintype.Win, 150, 0)]
    public void The_last_survivor_decides_the_rest(int life, Wintype result, int kept, int rest)
    {
        var realm = new Realm(Luoyang);
        var team = realm.NewTeam(Luoyang);
        realm.Map.Wounds.UpdatePlayerRecover(new(result, [1, 2, 3], [(1, 5), (2, life)]), Luoyang, team);

        Assert.Equal((kept, realm.Now + rest), (realm.Map.Wounds.GetCityRecoverInfo(2).recovervalue, realm.Team(team).recovertime));
        Assert.Equal(new() { herouuid = 3, recovertime = realm.Now }, realm.Map.Wounds.GetCityRecoverInfo(3));
    }

    [Theory]
    [InlineData(1, 2, 2, 2, 70)]
    [InlineData(47, 30, 3, 4, 1680)]
    [InlineData(400, 120, 5, 13, 14035)]
    public void A_garrison_grows_with_the_rows_of_the_tower(int level, int heroLevel, int quality, int star, int life)
    {
        var garrisons = new Garrisons(ShippedTables.Data);
        Assert.All(garrisons.GetCityEnemyList(Chenliu, level), hero => Assert.Equal((heroLevel, quality, star), (hero.level, hero.quality, hero.star)));
        Assert.Equal(life, garrisons.GetCityEnemyAddInfo(level).addhp);
    }

    [Theory]
    [InlineData(1, 2, "", "1,2")]
    [InlineData(1, 1, "2", "")]
    [InlineData(1, 20, "3,7", "")]
    [InlineData(1, 20, "2,15", "1,2,20")]
    public void A_route_is_the_shortest_through_passable_cities(int from, int target, string passable, string route) =>
        Assert.Equal(route, Util.implode(",", new WorldCityPath(ShippedTables.Data).GetCityPath(from, target, Util.explode(passable))));

    [Fact]
    public void A_copy_of_a_group_has_wounds_of_its_own()
    {
        EnemyCityInfo group = new() { recoverlist = [new() { recovervalue = 40 }] };
        Cities.GetGetEnemyCityInfo(group).recoverlist[0].recovervalue = Commander.getFightTime();
        Assert.Equal(40, group.recoverlist[0].recovervalue);
    }

    [Fact]
    public void All_routes_of_a_ring_are_two()
    {
        var search = new WorldCityPath.Program([0, 1, 2, 3], city => [(city + 1) % 4, (city + 3) % 4]);
        search.Main(0, 1);
        Assert.Equal([2, 4], search.sers.Select(route => route.Length));
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.6f)]
    [InlineData(0.9f)]
    public void Hours_of_war_with_restarts_lose_and_double_nobody(float luck)
    {
        var (realm, dice) = (new Realm(), new Chance(3));
        var teams = Enumerable.Range(0, 8).Select(_ => realm.NewTeam(Luoyang)).ToList();
        realm.Map.Orders.AttackFirst(Luoyang, teams[0]);
        realm.Wins = () => dice.Range(0f, 1f) < luck;
        for (var round = 0; round < 2500; round++)
        {
            var (map, team) = (realm.Map, realm.Team(dice.OneOf(teams)));
            map.Commander.Declare(war: round % 60 < 25);
            map.Commander.RecoverCommanderInfo();
            realm.Order(dice.Range(0, 5) == 0 ? PlayerCityTypeGroup.Transport : PlayerCityTypeGroup.Fight,
                team.cityid, dice.OneOf(map.Tables.getCityPathListInfo(team.cityid)), team.teamidx);
            realm.Pass(3);
            if (round % 97 == 0)
            {
                var silver = realm.Silver;
                realm.Restart();
                Assert.Equal(silver, realm.Silver);
            }

            var named = realm.Map.Reports.All.Select(report => report.teamidx).Where(id => id >= 1).Order();
            Assert.Equal(named, teams.Where(id => realm.Team(id).type == 1));
            Assert.All(realm.Map.Teams.All, it => Assert.True(it.type == 1 || realm[it.cityid].IsOwn));
            Assert.All(realm.Map.Cities.Own, city => Assert.Empty(city.entmyCityInfo));
            Assert.Equal(Enumerable.Range(1, 38), realm.Groups);
        }
    }
}
