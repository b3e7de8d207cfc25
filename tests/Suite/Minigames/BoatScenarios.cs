using Halvex.Net;

namespace Halvex.Tests;

/// <summary>The panel against the real server.</summary>
public sealed class BoatScenarios : IDisposable
{
    const int Shu = 1, Wei = 2, Wu = 3;

    readonly Playtest game = new Playtest().Ready();

    public BoatScenarios()
    {
        game.GoOnline();
        game.Give("20091x25 20092x3");
    }

    PlayerLongBoatInfo Saved => game.Saved.GetDocument<PlayerLongBoatInfo>("playerlongboatlist")!;

    static CommandGame Line => HalvexManager.cmd.game;

    public void Dispose() => game.Dispose();

    [Fact]
    public void He_joins_his_own_boat_cheers_once_and_is_still_aboard_after_a_restart()
    {
        game.OpenRace();
        var before = game.OwnBoat;
        game.Click("boat", nth: Wei - 1);
        game.Click("join_btn");
        game.Click("boat", nth: Wei - 1);
        game.Click("encourage_btn");
        Assert.True(game.SeesAlert(RtAlertInfo.LongBoatGroupLimit));
        game.Press(Key.Escape);
        game.Click("boat", nth: Shu - 1);
        game.Click("encourage_btn");
        game.AskForRace();
        Assert.Equal((before.playercount + 1, before.quickcount + 1), (game.OwnBoat.playercount, game.OwnBoat.quickcount));

        game.GoOnline();
        game.Manager.Factions.playergroup = Wu;
        game.OpenRace();
        game.RowTo(10);
        game.Click("item_1");
        Assert.True(game.Sees("已上船，已助威"));
        Assert.Equal((false, true), (game.CanClick("shu_btn"), game.CanClick("wu_btn")));
    }

    [Fact]
    public void The_panel_stays_open_into_the_next_race()
    {
        game.OpenRace();
        game.RowTo(10);
        game.Click("run_btn");
        game.Click("encourage_btn");
        game.RowTo(470);
        Assert.False(game.CanClick("run_btn") || game.CanClick("join_btn") || game.CanClick("encourage_btn"));
        game.Await(() => game.Sees("下一场2分"));

        game.Wait(10);
        game.Await(() => game.CanClick("join_btn"));
        Assert.Equal((0, 0), (Saved.group, Saved.encouragecount));
        Assert.All(game.Boats.Riders, boat => Assert.Equal(-238, boat.sceneObject.position.X));
    }

    [Fact]
    public void Who_sleeps_from_one_race_into_the_next_is_not_aboard()
    {
        game.OpenRace();
        game.RowTo(10);
        game.Click("run_btn");
        game.Click("encourage_btn");
        game.AskForRace();

        game.Wait(RaceTimetable.Every);
        game.Await(() => game.CanClick("run_btn"));
        Assert.Equal((0, 0), (Saved.group, Saved.encouragecount));
    }

    [Fact]
    public void Items_are_spent_only_when_the_server_takes_them()
    {
        game.OpenRace();
        game.Click("item_2");
        game.Press(Key.Escape);
        game.Boats.Rower.Use(Shu, ItemConfig.BoatWhip, 1);
        game.RowTo(-60);
        Assert.Equal((3, 0), (game.Held(ItemConfig.BoatWhip), Saved.group));

        game.RowTo(10);
        game.Click("item_4");
        Assert.True(game.SeesAlert(RtAlertInfo.NoItem));
        game.Press(Key.Escape);
        game.Click("item_2");
        game.Click("item_1");
        game.Click("volley");
        game.Click("boat", nth: Shu - 1);
        game.Click("boat", nth: Wei - 1);
        for (var volley = 1; volley < 3; volley++)
            game.Click("wei_btn");
        game.AskForRace();
        Assert.Equal((2, 0, Shu), (game.Held(ItemConfig.BoatWhip), game.Held(ItemConfig.BoatArrow), Saved.group));
        Assert.Equal((true, 3), InView());
        Assert.True(game.CanClick("wei_btn"));

        game.Run(10.1f);
        Assert.Equal((false, 0), InView());

        (bool Whip, int Flights) InView() => (game.Boats.Riders[0].Whip.sceneObject.active, game.Shown<LongBoatDamagePrefabManager>().Count());
    }

    [Fact]
    public void A_burning_boat_takes_no_second_fire()
    {
        game.Give("20093x3");
        game.OpenRace();
        game.RowTo(10);
        game.Click("item_3");
        game.Click("wei_btn");
        game.Boats.Rower.Use(Wei, ItemConfig.BoatFire, 1);
        game.Await(() => game.Boats.Rower.WorksFor(Wei, ItemConfig.BoatFire) > 0);
        game.Click("wei_btn");

        Assert.True(game.Sees("秒后再扔"));
        game.AskForRace();
        Assert.Equal(2, game.Held(ItemConfig.BoatFire));
    }

    [Fact]
    public void A_second_whip_waits_until_the_first_is_done()
    {
        game.OpenRace();
        game.RowTo(10);
        game.Click("item_2");
        game.Boats.Rower.Use(Shu, ItemConfig.BoatWhip, 1);
        game.Await(() => game.Boats.Riders[0].Whip.sceneObject.active);
        game.Run(0.5f);
        game.Click("item_2");

        Assert.True(game.Sees("秒后再使"));
        game.AskForRace();
        Assert.Equal(2, game.Held(ItemConfig.BoatWhip));
    }

    [Fact]
    public void Nothing_is_spent_on_a_boat_that_has_arrived()
    {
        game.OpenRace();
        game.RowTo(348);    // 曹魏 is in, and the others are close behind
        game.Click("item_1");
        game.Click("wei_btn");

        Assert.True(game.Sees("那条船已经到岸"));
        Assert.Equal(25, game.Held(ItemConfig.BoatArrow));
    }

    [Fact]
    public void A_broken_line_spends_nothing_and_the_panel_comes_alive_with_the_next()
    {
        game.OpenRace();
        game.RowTo(10);
        game.Manager.netMgr.Close();
        game.Frame();
        Assert.True(game.SeesAlert(RtAlertInfo.NoConnection));
        game.Click("item_2");
        game.Press(Key.Escape);
        Assert.False(game.Boats.Rower.Join() || game.Boats.Rower.Cheer());
        Assert.Equal((3, 0, 0), (game.Held(ItemConfig.BoatWhip), Saved.group, Saved.encouragecount));

        game.Manager.netMgr.Connect();
        game.Await(() => game.CanClick("run_btn"));
    }

    [Fact]
    public void A_refused_join_or_cheer_is_not_remembered()
    {
        game.OpenRace();
        game.RowTo(470);
        game.Boats.Rower.Join();
        game.Boats.Rower.Cheer();
        game.AskForRace();
        Assert.Equal((0, 0), (Saved.group, Saved.encouragecount));
    }

    [Fact]
    public void The_team_fights_the_pirates_unseen_also_while_he_is_elsewhere_and_the_result_finds_him()
    {
        game.FormCrew();
        game.OpenRace();
        var before = Surroundings();
        game.RowToPirate();
        game.Await(() => game.Boats.Riders[0].blow.alpha > 0);
        Assert.Equal(Shu, Saved.group);
        game.BackToMenu();
        game.Await(() => !game.Manager.IsFightingPirate);
        game.Await(() => game.Manager.IsFightingPirate);
        Assert.Equal(before, Surroundings());

        game.RowTo(470);
        game.Await(() => game.Sees("蜀汉的船得了第"));

        object Surroundings() =>
            (World.Audio.Music, World.Clock.Speed, game.Manager.CurrentScreen, HalvexGameSettingInfo.auto, game.Manager.QuickFight);
    }

    [Fact]
    public void Only_the_first_race_of_a_day_promises_a_prize()
    {
        string[] promises = ["今日的彩头，随邮件送到", "头一场已经给过了", "没上船"];
        game.OpenRace();
        foreach (var promise in promises)
        {
            if (promise != promises[2])
                game.Click("join_btn");
            game.AskForRace();
            game.RowTo(450);
            Assert.True(game.Sees(promise));
            game.RowTo(RaceTimetable.Every - RaceTimetable.Boarding);
            game.Await(() => game.CanClick("join_btn"));
        }
    }

    [Fact]
    public void A_race_that_ends_unseen_at_midnight_is_told_before_the_new_day_begins()
    {
        game.Calendar.Set(new(2027, 1, 11, 23, 50, 0, TimeSpan.FromHours(8)));
        game.OpenRace();
        game.Click("join_btn");
        game.RowTo(10);
        game.BackToMenu();
        game.Wait(RaceTimetable.Every - 60);
        game.Await(() => game.Sees("上一场龙舟早已靠岸"));
        game.Press(Key.Escape);
        game.Await(() => game.Sees("天亮了"));
    }

    [Fact]
    public void The_team_fights_also_while_he_looks_for_a_stage()
    {
        game.FormCrew();
        game.OpenRace();
        game.RowTo(10);
        game.Click("run_btn");
        game.BackToMenu();
        game.OpenPicker();
        game.RowToPirate();
        game.Await(() => game.Manager.IsFightingPirate);
    }

    [Fact]
    public void Without_a_team_he_is_told_once_and_overboard_he_does_not_fight()
    {
        game.OpenRace();
        game.RowToPirate();
        Assert.True(game.SeesAlert(RtAlertInfo.EmpeyTeamLimit));
        game.Press(Key.Escape);
        game.AskForRace();
        Assert.False(game.SeesAlert(RtAlertInfo.EmpeyTeamLimit));

        game.FormCrew();
        game.Boats.PlayerFailLongBoat();
        game.AskForRace();
        Assert.False(game.Manager.IsFightingPirate);
        game.Run(10.1f);
        game.Boats.PlayerFailLongBoat();
        Assert.True(game.Boats.FailPlane.scale.X < 1);
    }

    [Fact]
    public void Wild_numbers_of_the_server_stay_on_the_river()
    {
        game.OpenRace();
        int[] groups = [0, 1, 1, 2, 3, 4, 5, -7];
        Line.RtLongBoatList(new(0, 1, [.. groups.Select((group, idx) => new QNDLL.LongBoatInfo(idx, group, 1e9, 99, -50, 9999 * (group - 2), 0, 5, 0, -1))], 77));
        Line.RtNotifyLongBoatFight(new(0, 9, 0, ItemConfig.BoatFire, "", 1));
        Assert.Equal(4, game.Shown<LongBoatRankRow>().Count());
        Assert.All(game.Boats.Riders, boat => Assert.Equal(0, boat.EnemyHp.value));
        game.Manager.netMgr.Close();
        game.Run(2);
        Assert.Equal([-238, -238, 238, 238], game.Boats.Riders.Select(boat => boat.sceneObject.position.X));
    }

    [Fact]
    public void A_damaged_record_is_set_aside()
    {
        game.Saved.SetString("playerlongboatlist", "{\"group\":");
        game.StartAgain();
        Assert.Equal((0, true), (Saved.group, game.Saved.Has("playerlongboatlist.unreadable1")));
    }

    [Fact]
    public void The_career_boards_and_cheers()
    {
        game.OpenRace();
        game.Press(Key.Escape, Key.Escape);
        new BoatRounds().Take(game);
        Assert.Equal((Shu, 1), (Saved.group, Saved.encouragecount));
    }
}
