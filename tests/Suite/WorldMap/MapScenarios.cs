using static Halvex.HalvexStruct.PlayerCityReportType;
using static Halvex.Tests.MapSteps;

namespace Halvex.Tests;

public sealed class MapScenarios : IDisposable
{
    readonly Playtest game = new();

    public MapScenarios() => game.EnterMap(heroes: 8);

    Conquest Map => game.Conquest;
    int Shown => game.MapScreen.worldCityInfo._selectcityid;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Escape_closes_the_topmost_view_then_disarms_then_leaves()
    {
        game.Rule(Luoyang, Changan);
        Array.ForEach(["info_btn", "transport_btn", "createteam_btn"], name => game.Click(name));
        game.Press(Key.Escape);
        game.Click("send_btn");
        Assert.True(game.Sees("点选目标城池") && Map.Orders.playerCityTypeGroup == PlayerCityTypeGroup.Transport);

        game.TapCity(Luoyang);
        game.Press(Key.Escape);
        Assert.True(!game.Sees("点选目标城池") && game.CanClick("city_2"));
        game.Press(Key.Escape);
        Assert.True(game.CanClick("worldmap_btn"));
    }

    [Fact]
    public void A_double_click_on_a_team_does_not_aim_at_the_city_behind_it()
    {
        game.Rule(Luoyang);
        game.Click("fight_btn");
        game.Run(1);
        game.Click("send_btn");
        World.Root.Arrange();
        var city = game.Shown<CityPrefabManager>().Single(it => it.CityID == Chenliu).sceneObject;
        game.MapScreen.view.offset += (city.WorldRect.Centre - World.Input.Pointer) * new Vector2(1, -1);
        World.Root.Arrange();
        Assert.Equal(city, Targets.At(World.Input.Pointer));
        World.Input.Press();
        World.Input.Release();
        Assert.True(Map.Orders.WaitsForTarget);
    }

    [Fact]
    public void Who_sends_a_team_sees_the_neighbours_all_around()
    {
        game.Rule(Luoyang);
        game.MapScreen.view.offset -= new Vector2(0, 300);
        game.Click("fight_btn");
        game.Click("send_btn");
        World.Root.Arrange();
        var neighbours = game.Shown<CityPrefabManager>().Where(city => game.Manager.gamedata.getCityPathListInfo(Luoyang).Contains(city.CityID)).ToList();
        Assert.Equal(4, neighbours.Count);
        Assert.All(neighbours, city => Assert.True(game.MapScreen.view.sceneObject.WorldRect.Contains(city.sceneObject.WorldRect.Centre)));
    }

    [Fact]
    public void A_march_is_ordered_by_keys_alone()
    {
        game.Rule(Luoyang);
        Map.Commander.Declare(war: true);
        game.Press(Key.Tab, Key.Enter, Key.Enter);
        game.Run(0.5f);
        World.Input.Focus = game.Shown<CityEnemyPrefabManager>().First().FightButton;
        game.Press(Key.Enter, Key.Left);
        game.Run(0.35f);
        game.Press(Key.Enter);
        Assert.Equal((PlayerFight, Luoyang, Changan), Map.Reports.All.Select(it => (it.type, it.fromcityid, it.targetcityid)).Single());
    }

    [Fact]
    public void A_drag_moves_the_map_and_taps_nothing()
    {
        var (view, start) = (game.MapScreen.view, game.Shown<CityPrefabManager>().Single(city => city.CityID == Chenliu).sceneObject.WorldRect.Centre);
        var before = view.offset;
        game.Drag(start, start + new Vector2(-120, 90));
        Assert.True(view.offset.X > before.X + 60 && view.offset.Y > before.Y + 40 && Shown == Luoyang);
    }

    [Fact]
    public void The_arrows_reach_every_city_and_bring_it_into_sight()
    {
        game.Press(Key.Tab);
        var start = game.Shown<CityPrefabManager>().Single(city => city.CityID == Luoyang).sceneObject;
        var (reached, open) = (new HashSet<SceneObject> { start }, new Queue<SceneObject>([start]));
        while (open.TryDequeue(out var from))
        {
            foreach (var key in new[] { Key.Left, Key.Right, Key.Up, Key.Down })
            {
                game.MapScreen.view.Reveal(World.Input.Focus = from);
                game.Press(key);
                if (World.Input.Focus is not { } next || next.Find<CityPrefabManager>() == null || !reached.Add(next))
                    continue;
                Assert.True(game.MapScreen.view.sceneObject.WorldRect.Contains(next.WorldRect.Centre));
                open.Enqueue(next);
            }
        }
        Assert.Empty(game.Shown<CityPrefabManager>().Select(city => city.sceneObject).Except(reached).Select(city => city.name));

        World.Input.Focus = start;
        game.Press(Key.Left, Key.Enter, Key.Enter);
        Assert.True(Shown == Changan && game.CanClick("createteam_btn"));
    }

    [Fact]
    public void Every_find_and_every_city_takes_a_tap_in_its_middle_and_a_find_pays_once()
    {
        game.Rule(Luoyang);
        Assert.False(game.MapScreen.Finds.CheckWorldMap());
        Enumerable.Range(1, 12).ToList().ForEach(id => game.MapScreen.Finds.AddWorldInfo(id));
        game.Frame();
        foreach (var place in game.Shown<BonusPrefab>().Concat<Component>(game.Shown<CityPrefabManager>()).Select(it => it.sceneObject))
        {
            game.PointAt(place);
            Assert.Equal(place, Targets.At(place.WorldRect.Centre));
        }

        var before = game.Held(ItemConfig.RecruitTicket);
        game.Click("find_1");
        game.Press(Key.Escape, Key.Escape);
        game.Click("find_1");
        Assert.Equal(before + 5, game.Held(ItemConfig.RecruitTicket));
    }

    [Fact]
    public void A_flag_means_its_city_and_takes_no_more_than_it_covers()
    {
        game.Rule(Luoyang);
        foreach (var city in game.Shown<CityPrefabManager>().ToList())
        {
            foreach (var size in new[] { 1, 1.5f })     // the capital's is larger
            {
                foreach (var share in new Vector2[] { new(0.55f, 0.6f), new(0.92f, 0.37f), new(0.92f, 0.8f) })
                    Assert.Equal(city.CityID, Tapped(() => city.FlagBG.sceneObject.WorldRect.At(share)));
                Assert.Equal(city.CityID, Tapped(() => city.TeamPlate.WorldRect.Centre));

                int Tapped(Func<Vector2> spot)
                {
                    game.MapScreen.Visit(city.CityID == Luoyang ? Changan : Luoyang);
                    game.MapScreen.Centre(city.CityID);
                    game.Run(0.5f);
                    city.FlagPlane.scale = new(size);
                    game.Drag(spot(), spot(), frames: 0);
                    return Shown;
                }
            }
        }
    }

    [Fact]
    public void A_team_needs_six_or_all_who_are_listed_and_no_hero_serves_twice()
    {
        Array.ForEach(["look_btn", "createteam_btn", "select_confirm_btn"], name => game.Click(name));
        Assert.True(game.SeesAlert(RtAlertInfo.TeamCountLimit));
        game.Press(Key.Escape);
        Enumerable.Range(0, 7).ToList().ForEach(place => game.Click(game.Shown<PlayerCardManager>().ElementAt(place).sceneObject));
        Assert.True(game.SeesAlert(RtAlertInfo.StageTeamLimit));
        game.Press(Key.Escape, Key.Enter);
        game.Run(0.5f);
        game.FormTeam();

        Assert.Equal([6, 2], Map.Teams.All.Select(team => team.herolist.Length));
        Assert.Distinct(Map.Teams.listusetuuid);
        game.Click("delete_btn");
        Assert.Equal(2, Map.Teams.listusetuuid.Count);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(50)]    // on the grid
    public void A_fight_leaves_the_player_on_the_map_with_his_options_and_wounds_his_heroes(int level)
    {
        game.Rule(Luoyang);
        Map.Cities.Change(Chenliu, city => city with { entmyCityInfo = [city.entmyCityInfo[0] with { entmylv = level }] });
        var options = (HalvexGameSettingInfo.auto, HalvexGameSettingInfo.scale, World.Audio.Music);
        game.GoToWar();
        game.March(Luoyang, Chenliu);
        game.Click("peace_btn");
        Assert.Equal(CityRiderPrefabManager.RiderDirectionType.Right, game.Shown<CityRiderPrefabManager>().Single().riderDirectionType);
        game.RunUntil(() => game.Sees(level == 1 ? "阵容1击败陈留守军LV:1，攻下陈留" : "阵容1攻陈留，不敌陈留守军LV:50"));

        Assert.True(game.Manager.finish && game.CanClick("city_1"));
        Assert.Equal(options, (HalvexGameSettingInfo.auto, HalvexGameSettingInfo.scale, World.Audio.Music));
        Assert.All(Map.Teams.GetPlayerCityTeamInfo(1).herolist, uuid => Assert.Equal(uuid, Map.Wounds.GetCityRecoverInfo(uuid).herouuid));
    }

    [Fact]
    public void A_fight_on_the_grid_does_not_follow_the_player_off_the_map_and_is_fought_when_he_is_back()
    {
        game.Rule(Luoyang);
        var report = Map.Reports.CreateEnemyReport(EnemyFight, Chenliu, Luoyang, new() { cityid = Chenliu, entmylv = 50, fighttime = Map.Now - Util.Hour });
        Map.Tick.Pass();
        Assert.True(game.Manager.QuickFight);
        game.MapScreen.Hide();
        Assert.True(game.Manager.finish && !game.Manager.QuickFight);

        game.Click("worldmap_btn");
        game.RunUntil(() => Map.Reports.GetReportInfo(report).reportidx == 0);
    }

    [Fact]
    public void A_rider_ends_his_ride_although_the_map_was_closed_meanwhile()
    {
        game.Rule(Luoyang, Changan);
        game.March(Luoyang, Changan);
        game.Press(Key.Escape);
        game.Run(2);
        game.Click("worldmap_btn");
        Assert.Single(game.Shown<CityRiderPrefabManager>());
        game.RunUntil(() => !game.Shown<CityRiderPrefabManager>().Any(), seconds: 60);
    }

    [Fact]
    public void The_reset_refunds_the_seats_once_however_often_it_is_asked_for()
    {
        game.Rule(Luoyang);
        Map.Cities.Change(Luoyang, city => Map.Cities.WithSeat(city, 2));
        var refund = Map.Cities.GetUseMainCityItem().Single();
        var expected = game.Held(refund.itemid) + refund.itemcount;
        game.BackToMenu();
        game.Click("info_btn");
        Array.ForEach(["restart_btn", "confirm_btn", "cancel_btn", "restart_btn", "confirm_btn"], name => game.Decide(name));
        game.RunUntil(() => World.HasQuit);

        game.Restart();
        game.EnterMenu();
        Assert.Equal((expected, false), (game.Held(refund.itemid), Map.Commander.HasMainCity));
        Assert.Empty(Map.Teams.All);
    }

    [Theory]
    [InlineData("""{"bonus":[{"bonusid":1,"ty""", "")]
    [InlineData("""{"bonus":null}""", "")]
    [InlineData("""{"bonus":[{"bonusid":1,"type":1},{"bonusid":1,"type":0},{"bonusid":99},{"bonusid":3}]}""", "1 3!")]
    public void The_map_opens_whatever_is_saved_of_its_finds(string saved, string shown)
    {
        game.Restart(Setups.SavedGame(game.Snapshot().Select(entry => entry.Key == "playerWorldList" ? (entry.Key, saved) : entry)));
        game.Ready().Frame();
        if (game.Sees("无法读取"))
            game.Press(Key.Escape);
        game.EnterMap();
        Assert.Equal(shown, string.Join(" ", game.Shown<BonusPrefab>().Select(find => $"{find.bonusid}{(find.Tip.active ? "!" : "")}")));
        Assert.True(game.MapScreen.Finds.AddWorldInfo(2));
    }

    [Theory]
    [InlineData("info_btn")]
    [InlineData("fight_btn")]
    public void The_views_of_a_city_close_when_it_falls_and_the_map_stands_still_while_it_is_closed(string view)
    {
        game.Rule(Luoyang, Changan);
        Map.Reports.CreateEnemyReport(EnemyFight, 20, Changan, new() { cityid = 20, entmylv = 1, fighttime = Map.Now });
        game.Press(Key.Escape);
        game.Wait(Util.Hour);
        game.Click("worldmap_btn");
        game.TapCity(Changan);
        game.Click(view);
        game.Run(1.5f);
        Assert.True(game.Sees("长安失守") && game.CanClick("city_1") && !game.CanClick("info_btn"));
        Assert.False(game.Sees("点选目标城池"));
    }

    [Fact]
    public void Goods_are_carted_home_across_a_restart_and_collected_once()
    {
        game.Rule(Luoyang, Changan);
        game.Stock(Changan, "20001x1000");
        game.TapCity(Changan);
        Array.ForEach(["info_btn", "collect_btn"], name => game.Click(name));
        Assert.True(game.SeesAlert(RtAlertInfo.NotMainCity));
        game.Press(Key.Escape);
        Array.ForEach(["transport_btn", "transportnohero_btn", "city_1"], name => game.Click(name));
        var expected = game.Manager.Role.silver + (Map.Reports.All.Single().IsFight ? 800 : 1000);

        game.Restart();
        game.EnterMap();
        game.Run(13);
        Array.ForEach(["info_btn", "collect_btn", "cancel_btn"], name => game.Click(name));
        Assert.Equal((expected, false), (game.Manager.Role.silver, game.CanClick("collect_btn")));
    }

    [Fact]
    public void The_automatic_transport_shows_one_sum_and_keeps_the_chosen_city()
    {
        game.Manager.admode = 1;
        game.Rule(Luoyang, Changan, Chenliu, 38);
        foreach (var id in new[] { Changan, Chenliu, 38 })
            Map.Cities.Change(id, city => city with { cityRewardBoxInfos = [new() { reboxidx = id, reboxlv = 1 }] });
        Array.ForEach(["info_btn", "autotransport_btn"], name => game.Click(name));

        Assert.True(game.Sees($"{2 * Map.Boxes.RowOf(1).finishslilver}"));
        Assert.Equal((Luoyang, 2), (Shown, Map.Reports.Count));
        game.Press(Key.Escape);
        game.Frame();
        Assert.True(game.Sees("与都城隔断，物资留在城中。\n其余各城的都已上路。"));
        game.Press(Key.Escape);
        game.Run(1);
        game.Click("addcommander_btn");
        Assert.True(game.Sees("军令 12/7") && game.Sees("补给 1/3"));
        game.Click("autotransport_btn");
        Assert.True(game.SeesAlert(RtAlertInfo.AutoTransportLimit));
    }

    [Fact]
    public void A_route_can_be_numbered_on_the_map()
    {
        var layer = game.MapScreen.cityLineManager;
        Map.worldCityPath.check(Map.worldCityPath.GetCityPath(Luoyang, 20, Map.Cities.GetAllCityListId())!, (place, number) => layer.Mark(place, number));
        Assert.Equal(["0", "1", "2"], layer.Points.Select(point => point.LineIdx.text));
    }

    [Fact]
    public void The_activities_count_the_cities_of_a_level()
    {
        var activities = game.Manager.Menu.activityManager;
        var goal = activities.Goals.Rows.Where(row => row.finishtype == (int)ActivityFinishType.CityMainLevel).MinBy(row => row.star);
        game.Rule(Luoyang, Changan);
        Array.ForEach([Changan, Chenliu], id => Map.Cities.Change(id, city => city with { maincitylevel = 10 }));
        activities.Show();
        Assert.Equal(goal.star > 1 ? 1 : 2, activities.Goals[goal.idx].finishcount);
    }

    [Fact]
    public void Only_the_first_report_is_settled_by_hand()
    {
        game.Rule(Luoyang);
        Map.Reports.CreatePlayerReport(PlayerFight, Luoyang, Chenliu, teamidx: 1, Map.Now - Util.Hour);
        Map.Reports.CreatePlayerReport(Citycollect, 0, Luoyang, ReportQueue.NoTeam, Map.Now - Util.Hour + 30);
        game.Frame();
        Array.ForEach(["reporttip_btn", "settle_btn"], name => game.Click(name));
        Assert.True(game.SeesAlert(RtAlertInfo.ReportTimeLimit));

        Array.ForEach(["cancel_btn", "back_btn", "settle_btn"], name => game.Click(name));
        Assert.True(Map.Teams.IsIdleIn(1, Luoyang) && !game.CanClick("reportclose_btn") && !game.CanClick("reporttip_btn"));
    }

    [Fact]
    public void War_is_declared_after_a_question_while_the_border_stands_open()
    {
        game.Rule(Luoyang, Chenliu);
        game.Click("war_btn");
        game.Run(0.5f);
        game.Press(Key.Enter);
        Assert.False(Map.Commander.IsAtWar);
        game.GoToWar();
        Assert.True(Map.Commander.IsAtWar);
    }

    [Fact]
    public void A_march_that_is_due_waits_for_who_has_the_list_open()
    {
        game.Rule(Luoyang);
        game.GoToWar();
        game.March(Luoyang, Chenliu);
        game.Click("reporttip_btn");
        Assert.False(game.CanClick("back_btn"));
        game.Run(30);
        game.Click("back_btn");
        Assert.True(Map.Teams.IsIdleIn(1, Luoyang) && !Map.Cities.IsOwn(Chenliu));
    }

    [Fact]
    public void A_line_leads_a_young_realm_from_its_harvest_to_its_war()
    {
        game.Rule(Luoyang);
        Map.Teams.RemovePlayerCityInfo(2);
        game.Stock(Luoyang, "20001x5");
        void Expect(string advice)
        {
            game.Frame();
            Assert.True(game.Sees(advice), advice);
        }

        Expect("收取物资");
        game.Stock(Luoyang, "");
        Expect("用军令升城池");
        Map.Works.RaiseCity(Luoyang);
        Map.Works.RaiseCity(Luoyang);
        Expect("再组一支");
        Map.Teams.CreatePlayerCityTeamInfo(Luoyang, []);
        Expect("换到战时");
    }

    [Fact]
    public void A_team_that_could_not_be_formed_again_is_dissolved_after_a_question()
    {
        game.Rule(Luoyang);
        Array.ForEach(["war_btn", "look_btn", "delete_btn"], name => game.Click(name));
        Assert.True(game.Sees("解散阵容1？"));
        game.Press(Key.Escape);
        Assert.Equal(2, Map.Teams.All.Count());
        Array.ForEach(["delete_btn", "confirm_btn"], name => game.Decide(name));
        Assert.Equal(2, Map.Teams.All.Single().teamidx);
    }

    [Fact]
    public void The_team_that_he_was_asked_about_is_dissolved_whoever_arrives_meanwhile()
    {
        game.Rule(Luoyang, Changan);
        Map.Teams.UpdatePlayerCityTeamCityInfo(2, Changan);
        game.March(Luoyang, Changan);
        Array.ForEach(["look_btn", "delete_btn"], name => game.Click(name));
        Assert.True(game.Sees("解散阵容2？"));
        game.RunUntil(() => Map.Teams.IsIdleIn(1, Changan));
        game.Decide("confirm_btn");
        Assert.Equal(1, Map.Teams.All.Single().teamidx);
    }

    [Theory]
    [InlineData(93, "升至94级，收成不变")]
    [InlineData(99, "升至100级")]
    public void A_city_says_when_a_raise_would_bring_no_more(int floor, string note)
    {
        game.Rule(Luoyang);
        game.Manager.Menu.climbTowerManager.Progress.SetFloor(floor);
        Map.Cities.Change(Luoyang, city => city with { citylv = 90 });
        game.Click("info_btn");
        Assert.Equal((true, floor == 93), (game.Sees(note), game.Sees("收成不变")));
    }

    [Fact]
    public void A_due_fight_is_begun_by_hand_and_its_row_says_so()
    {
        game.Rule(Luoyang);
        Map.Cities.Change(Chenliu, city => city with { entmyCityInfo = [city.entmyCityInfo[0] with { entmylv = 50 }] });
        var march = Map.Reports.CreatePlayerReport(PlayerFight, Luoyang, Chenliu, teamidx: 1, Map.Now - Util.Hour);
        game.Frame();
        Array.ForEach(["reporttip_btn", "engage_btn"], name => game.Click(name));
        Assert.True(game.Sees("交战中") && !game.CanClick("engage_btn") && !game.CanClick("back_btn"));
        game.RunUntil(() => Map.Reports.GetReportInfo(march).reportidx == 0);
        Assert.True(game.Sees("败：阵容1攻陈留，不敌陈留守军LV:50"));
    }

    [Fact]
    public void A_tapped_box_adds_to_the_goods_of_its_city_and_the_others_stay_shut()
    {
        game.Rule(Luoyang);
        Map.Cities.Change(Luoyang, city => city with { cityRewardBoxInfos = [.. new[] { 7, 8 }.Select(box => new CityRewardBoxInfo { reboxidx = box, reboxlv = 1, reboxicon = 20077 })] });
        Array.ForEach(["info_btn", "reward_btn"], name => game.Click(name));

        game.Click(game.Shown<EnchantPrefabInfo>().Single(cell => cell.ReboxIdx == 7).Select);

        var city = Map.Cities.GetPlayerCityInfo(Luoyang);
        Assert.Equal([8], city.cityRewardBoxInfos.Select(box => box.reboxidx));
        Assert.Equal(Map.Boxes.RowOf(1).finishslilver, city.itemList.Single(item => item.itemid == ItemConfig.silverid).itemcount);
        Assert.True(game.Sees("存入城中"));
    }

    [Fact]
    public void The_fight_plane_starts_the_fight_that_it_shows()
    {
        game.Rule(Luoyang);
        var march = Map.Reports.CreatePlayerReport(PlayerFight, Luoyang, Chenliu, teamidx: 1, movespeed: 600);
        game.MapScreen.cityFightPlaneManager.UpdateReport(Map.Reports.GetReportInfo(march));
        Assert.Equal(2 + 6, game.Shown<FightPlayerPrefabManager>().Count());
        game.Click("fight_btn");
        Assert.Equal(0, Map.Reports.GetReportInfo(march).reportidx);
    }

    [Fact]
    public void A_new_warlord_brings_silver_home_on_his_first_two_visits()
    {
        game.Press(Key.Escape, Key.Escape);
        for (var visit = 0; visit < 2; visit++)
        {
            var silver = game.Manager.Role.silver;
            new MapRounds().Take(game);
            game.Check(game.Manager.Role.silver > silver, "he is richer");
            game.Check(game.CanClick("stage_btn"), "he is back in the menu");
            game.Wait(12 * Util.Hour);
        }
    }
}
