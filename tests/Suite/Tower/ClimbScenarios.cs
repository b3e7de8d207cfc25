namespace Halvex.Tests;

public class ClimbScenarios : TowerTest
{
    [Theory]
    [InlineData(10)]
    [InlineData(4)]
    [InlineData(0)]
    public void Ten_floors_have_the_same_guards_and_purse_by_hand_and_by_quick_run(int byHand)
    {
        var (before, tables, guards) = (Purse, Manager.gamedata, new List<int>());
        game.OpenFloor();
        while (Progress.Cleared < 10)
        {
            var floor = Progress.Next;
            if (floor <= byHand + 1)
                game.Follow(floor <= byHand ? "fight_btn" : "quickfight_btn");
            game.RunUntil(() => !Manager.finish);
            var fight = (TowerFight)Manager.Battle!.Mode;
            Assert.Equal(tables.GetClimbTowerHeroInfos(floor).Select(guard => guard.heroid), fight.Enemies.Select(guard => guard.InfoId));
            guards.Add(fight.Enemies.Count);
            if (floor <= byHand)
            {
                Manager.Battle.Loop.End(Wintype.Win);
                game.Follow("nextclimb_btn");
            }
            game.RunUntil(() => Progress.Cleared == floor);
        }

        var rows = Enumerable.Range(0, 3).Select(tables.getClimbTowerRewardInfo).ToList();
        var silver = 4 * rows[0].finishslilver + 5 * rows[1].finishslilver + rows[2].finishslilver + rows[1].rewardslilver + rows[2].rewardslilver;
        Assert.Equal([2, 3, 4, 5, 6, 2, 3, 4, 5, 6], guards);
        Assert.Equal((silver, rows[1].rewarditem4 + rows[2].rewarditem4), (GainSince(before)[0], GainSince(before)[4]));
    }

    [Fact]
    public void The_last_floor_of_a_block_promises_on_its_sign_what_it_pays()
    {
        Progress.SetFloor(4);
        game.Follow("stage_btn", "climbtower_btn");
        var sign = game.Shown<TowerStorey>().Single(storey => storey.nextMark.active).prizeCounts;
        Assert.Equal(Progress.RewardOf(5).Select(prize => Util.GetCountValue(prize.itemcount)), sign.Where(count => count.sceneObject.active).Select(count => count.text));
    }

    [Fact]
    public void A_mark_in_the_lineup_tells_of_the_heros_bond()
    {
        game.OpenFloor();
        var hero = game.Shown<FightPlayerPrefabManager>().Last(place => place.Heroid != 0);
        game.Click(hero.Teamlink.Single(mark => mark.active));
        Assert.True(game.Sees(Manager.gamedata.getHeroLinkInfo(hero.Heroid).desc));
    }

    [Fact]
    public void What_others_write_into_the_towers_document_is_kept_when_they_save_it()
    {
        game.Tower.playerClimbTowerInfo.quickfightcount = 2;
        game.Tower.SavePlayerClimbTowerInfo();
        Restart();
        Assert.Equal(2, Progress.Saved.quickfightcount);
    }

    [Theory]
    [InlineData("fight_btn")]
    [InlineData("quickfight_btn")]
    [InlineData("equip_btn", "fight_btn")]
    public void No_floor_starts_above_the_top_or_without_a_team(params string[] way)
    {
        game.Tower.Progress.SetFloor(200);
        Try(RtAlertInfo.ClimbTowerTopLimit);
        game.Saved.SetString("playerclimbtower", "{}");
        Restart();
        Try(RtAlertInfo.EmpeyTeamLimit);

        void Try(RtAlertInfo refusal)
        {
            game.OpenFloor();
            game.Follow(way);
            Assert.True(game.SeesAlert(refusal) && Manager.finish && Progress.Saved.quickfightcount == 0);
        }
    }

    [Theory]
    [InlineData(198, 120, false, 200)]  // the top
    [InlineData(150, 1, false, 150)]    // a loss
    [InlineData(4, 60, true, 5)]        // a halt lets the fight end
    public void A_quick_run_ends_and_leaves_a_tower_that_answers(int from, int level, bool halts, int reached)
    {
        game.MusterForTower(level, from);
        game.OpenFloor();
        game.Follow("quickfight_btn");
        game.RunUntil(() => !Manager.finish);
        if (halts)
            game.Click("quickclose_btn");
        game.RunUntil(() =>
        {
            if (reached == 200 && !Manager.finish)
                Manager.Battle!.Loop.End(Wintype.Win);
            return game.Tower.climbTowerFightManager.autoManager.btns[1].active;
        });
        game.DismissAlert();
        game.Follow("quickconfirm_btn");
        game.Run(3);

        Assert.Equal((reached, 1), (Progress.Cleared, Progress.Saved.quickfightcount));
        Assert.True(game.CanClick("team_btn") && Manager.finish && !Manager.QuickFight && !HalvexGameSettingInfo.auto);
    }

    [Fact]
    public void A_run_does_not_outlive_its_panel_and_there_are_three_a_day()
    {
        for (var run = 0; run < 3; run++)
        {
            game.OpenFloor();
            game.Follow("quickfight_btn");
            Manager.Menu.Show();
            game.Run(3);
        }
        game.OpenFloor();
        game.Follow("quickfight_btn");

        Assert.True(game.SeesAlert(RtAlertInfo.AutoFightLimit) && Progress.Cleared == 0 && Manager.finish);
    }

    [Fact]
    public void The_editor_fills_the_lowest_slot_and_counts_only_when_confirmed()
    {
        game.OpenFloor();
        game.Follow("team_btn");
        var cells = game.Tower.climbTowerTeamInfo.PlayerTeamInfo.fightPlayerPrefabManagers;
        game.Click(cells[1].PlayerCutBtn);
        game.Follow("close_btn", "team_btn");
        Assert.Equal(4, cells[1].Heroid);

        game.Click(cells[1].PlayerCutBtn);
        game.Follow("hero_3", "hero_149", "hero_4");
        Assert.True(game.Sees("位置满了"));
        game.Press(Key.Escape);
        game.Follow("confirm_btn", "team_btn");
        Array.ForEach(cells, cell => game.Click(cell.PlayerCutBtn));
        game.Follow("confirm_btn");
        Restart();

        Assert.Equal([3, 149, 5, 6, 7, 8], game.Tower.getPlayerClimbTowerList().Select(hero => hero.InfoId));
    }

    [Fact]
    public void A_floor_started_from_the_equipment_ends_in_the_result_and_keys_lead_on()
    {
        game.Follow("more_btn", "climbequip_btn", "fight_btn");
        Assert.True(game.FightOut());
        game.Follow("nextclimb_btn");
        foreach (var key in new[] { Key.Escape, Key.Enter, Key.Enter })
        {
            game.Run(0.5f);
            game.Press(key);
        }

        Assert.True(Manager.IsBattleShown && Manager.Battle!.Mode is TowerFight { Floor: 2 });
    }

    [Fact]
    public void A_lost_floor_leads_back_to_its_dialog_or_home()
    {
        game.OpenFloor();
        game.Follow("fight_btn");
        Manager.Battle!.Loop.End(Wintype.Lose);
        game.Follow("nextclimb_btn");
        Assert.True(game.CanClick("team_btn") && Progress.Next == 1);

        game.Follow("fight_btn");
        Manager.Battle!.Loop.End(Wintype.Lose);
        game.Follow("loseconfirm_btn");
        Assert.True(game.CanClick("stage_btn"));
    }

    [Theory]
    [InlineData("climbtower_btn", "fight_btn", "fight_btn")]
    [InlineData("abyss_btn", "fight_btn")]
    public void A_fight_that_the_program_does_not_outlive_counts_nothing(params string[] way)
    {
        var before = Purse;
        HalvexGameSettingInfo.auto = true;
        game.Follow(["stage_btn", .. way]);
        game.RunUntil(() => Manager.EnmeyDefDamage > 0);
        Restart();

        Assert.Equal(before, Purse);
        Assert.Equal((0, 0), (Progress.Cleared, game.Abyss.playerAbyssInfo.abyssdaycount));
    }

    [Theory]
    [InlineData("{broken")]
    [InlineData("null")]
    [InlineData("""{"list":null,"equiplist":null,"equipmasterlist":null}""")]
    [InlineData("""{"list":[null],"climbtowerid":-4,"time":-9223372036854775807,"quickcount":-1}""")]
    [InlineData("""{"climbtowerid":2147483647,"equiplist":[{"part":3,"makelv":99,"weaponid":7,"refinecount":-1}]}""")]
    public void Every_panel_opens_on_damaged_documents(string text)
    {
        foreach (var key in new[] { "playerclimbtower", "playerclimbtowerequip", "playerAbyssInfo", "playerAbyssRewardInfo" })
            game.Saved.SetString(key, text);
        Restart();
        game.OpenFloor();
        game.Follow("equip_btn", "refine_btn", "close_btn", "close_btn", "close_btn", "abyss_btn", "reward_btn");

        Assert.True(game.Sees("深渊奖励"));
    }

    [Theory]
    [InlineData("climbtower_btn")]
    [InlineData("climbtower_btn", "fight_btn")]
    [InlineData("climbtower_btn", "fight_btn", "team_btn")]
    [InlineData("climbtower_btn", "fight_btn", "equip_btn")]
    [InlineData("abyss_btn")]
    [InlineData("abyss_btn", "rank_btn")]
    public void The_cross_of_a_pad_reaches_every_control(params string[] way)
    {
        game.Tower.Progress.SetFloor(53);
        game.Follow(["stage_btn", .. way]);
        game.Run(1);
        var (unreached, thumb) = (Targets.Reachable().FindAll(it => it.Find<Control>() is { focusable: true, wayOut: false }), new Chance(1));
        for (var press = 0; press < 3000 && unreached.Count > 0; press++)
        {
            game.PressOnPad(thumb.OneOf([Key.Up, Key.Down, Key.Left, Key.Right]));
            unreached.Remove(World.Input.Focus!);
        }

        Assert.Empty(unreached.Select(control => control.name));
    }

    [Fact]
    public void A_row_that_is_only_drawn_pays_nothing()
    {
        game.OpenFloor();
        var (before, panel) = (Purse, game.Tower.climbTowerFightManager);
        panel.autoManager.Show();
        for (var row = 0; row < 5; row++)
            panel.autoManager.Test();
        Assert.True(game.Sees("通关3层") && game.Sees("通关5层") && !game.Sees("通关2层"));

        panel.autoManager.Items[0].UpdateUI(new ShopInfo { name = "一袋银币", itemid1 = ItemConfig.silverid, itemcount1 = 77 });
        Assert.True(game.Sees("一袋银币") && game.Sees("77"));
        Assert.Equal(before, Purse);
    }

    [Fact]
    public void A_saved_team_keeps_only_its_sound_places()
    {
        var (liu, guan, zhang) = (game.HeroOf(3).uuid, game.HeroOf(4).uuid, game.HeroOf(5).uuid);
        (int Hero, int Slot)[] places = [(liu, 2), (liu, 3), (guan, 2), (guan, 6), (987654, 0), (zhang, 5)];
        game.Saved.SetDocument("playerclimbtower", new PlayerClimbTowerInfo { list = [.. places.Select(it => new PlayerHeroIndexInfo { herouuid = it.Hero, idx = it.Slot })] });
        Restart();

        Assert.Equal([(3, 2), (5, 5)], game.Tower.getPlayerClimbTowerList().Select(hero => (hero.InfoId, hero.teamidx)));
    }

    [Theory]
    [InlineData(-600, 0)]
    [InlineData(290, 0)]
    [InlineData(3600, 12)]
    [InlineData(30 * 3600, 288)]
    public void Idle_time_is_paid_once_in_units_of_five_minutes(int seconds, int units)
    {
        game.Tower.Progress.SetFloor(25);
        Progress.Saved.time = Util.GetTimeStampSecond() - seconds;
        var before = Purse;
        game.Follow("stage_btn", "climbtower_btn");
        Assert.Equal(units > 0, game.Tower.climbRewardPlaneManager.claim.interactable);
        Assert.False(game.Sees("：-"));

        game.Tower.GetClimbTimeReward();
        game.Tower.GetClimbTimeReward();
        Assert.Equal(units * Progress.Rates.minslilver, GainSince(before)[0]);
    }

    [Theory]
    [InlineData(1, 6, 2000, 60)]
    [InlineData(0, 3, 500, 0)]
    public void Quick_rewards_take_their_prices_up_to_the_days_limit(int admode, int taken, int gold, int diamonds)
    {
        game.Tower.Progress.SetFloor(50);
        game.Receive("20002x5000 20003x100");
        var (before, role) = ((Manager.Role.gold, Manager.Role.diamond, Purse), Manager.Role);
        game.Follow("stage_btn", "climbtower_btn");
        for (var reward = 0; reward < taken; reward++)
        {
            Manager.admode = admode;
            game.Follow("quick_btn", "confirm_btn");
            game.Run(2);
            game.Press(Key.Escape);
        }
        Manager.admode = admode;
        game.Follow("quick_btn");

        Assert.True(game.SeesAlert(RtAlertInfo.PlayeClimbEquipRewardLimit));
        Assert.Equal((gold, diamonds), (before.gold - role.gold, before.diamond - role.diamond));
        Assert.Equal(taken * 24 * Progress.Rates.minslilver, GainSince(before.Purse)[0]);
    }

    [Fact]
    public void The_career_bot_climbs_arms_and_descends()
    {
        game.MusterForTower(level: 8, cleared: 12);
        game.Receive("20001x6000 20069x50");
        var rounds = new TowerRounds();
        rounds.Take(game);

        Assert.True(rounds.Fights.Count > 0 && game.TowerGear.playerClimbTowerEquipInfoList.Any(piece => piece.makelv > 0) && game.CanClick("stage_btn"));
        Assert.Equal((3, false), (game.Abyss.playerAbyssInfo.abyssdaycount, game.Abyss.Tasks.AnyFinished()));
    }
}
