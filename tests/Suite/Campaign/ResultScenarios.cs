/*
 * Checks what a finished battle pays and where its result panel leads, for stages, advertisement
 * boxes and the tower. Settle brings a stage to its result, after which the tests compare the list
 * on show, additemlist, with what the role really holds. Many cases turn on time: cells appear one
 * by one, a countdown starts the next fight, and a second click may land on a button that has just
 * moved. Run therefore advances the game by exact seconds, and its place between the clicks
 * matters.
 */
using Outcome = Halvex.PlayerGameResultManager.Wintype;

namespace Halvex.Tests;

public class ResultScenarios : CampaignTest
{
    /// <summary>
    /// xUnit builds a new instance for each case, so each one starts with the picker open, and that
    /// is where a stage's result returns to.
    /// </summary>
    public ResultScenarios() => game.OpenPicker();

    /// <summary>
    /// Adds up all silver entries, because a doubled reward lists the same item twice.
    /// </summary>
    int ShownSilver => game.Result.additemlist.Where(reward => reward.itemid == ItemConfig.silverid).Sum(reward => reward.itemcount);

    /// <summary>
    /// Needs both conditions: the fight isn't finished and no result window is active.
    /// </summary>
    bool InBattle => !Manager.finish && !Manager.aDManager.sceneObject.active;

    /// <summary>
    /// The null row presses nothing, which shows that the reward doesn't depend on a button.
    /// StartAgain loads the saved data, so a second grant on leaving, or one that was never saved,
    /// would show.
    /// </summary>
    [Theory]
    [InlineData("continue_btn")]
    [InlineData("restart_btn")]
    [InlineData("bg_btn")]
    [InlineData(null)]
    public void A_reward_is_granted_once_as_it_is_shown_whichever_way_the_panel_is_left(string? button)
    {
        var before = Role.silver;
        game.Settle(1, won: true, experience: 500);
        var shown = game.Result.additemlist;
        // A win without experience shows four rewards. What follows them is the experience paid
        // out in items, which may miss the 500 by up to 50.
        Assert.Equal(500, Manager.Menu.GetItemExp(shown.Skip(4)), tolerance: 50f);
        // Read now, because the panel's list belongs to this result and the game is started again
        // below.
        var silver = ShownSilver;

        game.Run(3);
        if (button != null)
            game.Click(button);
        game.StartAgain();
        Assert.Equal((before + silver, 1), (Role.silver, Role.lotteryStage));
        Assert.All(shown, reward => Assert.True(game.Held(reward.itemid) >= reward.itemcount));
    }

    /// <summary>
    /// After 0.4 seconds only one of four cells is out. The first tap brings the others, and half a
    /// second later they must have come to rest at position zero; the panel stays open, and Escape
    /// closes just the item's description.
    /// </summary>
    [Fact]
    public void A_tap_shows_all_cells_before_it_closes_and_a_cell_tells_its_item()
    {
        game.Settle(1, won: true);
        game.Run(0.4f);
        Assert.Single(game.Shown<EnchantPrefabInfo>());
        game.Click("bg_btn");
        game.Run(0.5f);
        Assert.Equal(4, game.Shown<EnchantPrefabInfo>().Count());
        Assert.All(game.Shown<EnchantPrefabInfo>().Skip(1), cell => Assert.Equal(Vector2.Zero, cell.sceneObject.position));

        game.Click(game.Shown<EnchantPrefabInfo>().First().sceneObject);
        Assert.True(game.Sees(Manager.gamedata.getItemInfo(ItemConfig.silverid).desc));
        game.Press(Key.Escape);
        Assert.True(game.CanClick("continue_btn"));
    }

    [Fact]
    public void A_double_grants_the_same_once_more_and_counts_once()
    {
        var before = Role.silver;
        game.Settle(1, won: true);
        var (single, silver) = (game.Result.additemlist, ShownSilver);
        game.Click("double_btn");
        // Calls the method directly, past the button, to show that a second request for the same
        // result adds neither items nor a count.
        game.Result.ShowDoubleItem();

        // Each reward is followed by its own copy, so the order is a, a, b, b and not a, b, a, b.
        Assert.Equal(single.SelectMany(reward => new[] { reward, reward }), game.Result.additemlist);
        Assert.False(game.CanClick("double_btn"));
        game.Click("continue_btn");
        Assert.Equal((before + 2 * silver, 1, true), (Role.silver, Manager.Menu.shopManager.stagecount, InPicker));
    }

    /// <summary>
    /// The click adds five of item 20003 to one reward and clears onadclick.
    /// </summary>
    [Fact]
    public void A_click_on_the_advertisement_is_paid_with_the_next_reward_and_only_with_that()
    {
        (Role.viplevel, Manager.onadclick) = (501, true);
        Manager.aDManager.ShowAdReward();
        Assert.EndsWith("20003x2 20003x5 20063x1", game.Result.additemlist.AsText());
        game.Result.Hide();

        Manager.onadclick = true;
        game.Settle(1, won: true);
        // Read after the win, so the five extra diamonds are shown to come with the double and not
        // with the stage's own reward.
        var diamonds = Role.diamond;
        game.Click("double_btn");
        Assert.EndsWith("20003x5", game.Result.additemlist.AsText());
        Assert.Equal((diamonds + 5, false), (Role.diamond, Manager.onadclick));
    }

    [Fact]
    public void A_double_click_on_the_double_works_no_button_that_slides_under_the_pointer()
    {
        game.Settle(1, won: true);
        game.Run(3);
        World.Root.Arrange();
        // This corner belongs to the double button now and to the restart button once the layout
        // has moved.
        var spot = game.Named("double_btn").WorldRect.At(new(0.6f, 0.05f));
        game.Drag(spot, spot, frames: 0);
        game.Run(0.15f);
        World.Root.Arrange();
        // Makes sure the buttons really have moved, since otherwise the second click would prove
        // nothing.
        Assert.Equal("restart_btn", Targets.At(spot)!.name);
        game.Drag(spot, spot, frames: 0);

        // One double was counted, and the restart button is still there, so the second click
        // didn't start a fight.
        Assert.Equal((1, true), (Manager.Menu.shopManager.stagecount, game.CanClick("restart_btn")));
    }

    /// <summary>
    /// The first click brings out the remaining cells. The second would normally close the panel,
    /// but so soon after the first it must be ignored.
    /// </summary>
    [Fact]
    public void A_double_click_beside_the_window_shows_all_cells_and_leaves_them_to_be_seen()
    {
        game.Settle(1, won: true);
        game.Run(0.4f);
        game.DoubleClick("bg_btn");

        Assert.True(game.CanClick("double_btn"));
    }

    /// <summary>
    /// Five counts use up the daily limit, so the double is refused. The countdown still runs
    /// afterwards, 15 - 3 = 12 seconds, and the four rewards stay as they were.
    /// </summary>
    [Fact]
    public void A_refused_double_changes_nothing()
    {
        for (var i = 0; i < 5; i++)
            Manager.Menu.shopManager.AddStageCount();
        Role.continuefight = 1;
        game.Settle(1, won: true);
        game.Click("double_btn");
        Assert.True(game.SeesAlert(RtAlertInfo.AdLimit) && game.Sees("5/5"));

        game.Press(Key.Escape);
        game.Run(3);
        Assert.True(game.Sees("12秒后再来一局") && game.CanClick("double_btn"));
        Assert.Equal(4, game.Shown<EnchantPrefabInfo>().Count());
    }

    [Fact]
    public void There_is_one_countdown_in_real_time_and_it_goes_on_from_where_it_stood()
    {
        game.Settle(1, won: true);
        // The countdown must ignore the battle speed: 5.2 seconds take 15 down to 9.8, shown as
        // 10, where fourfold speed would have ended it.
        World.Clock.Speed = 4;
        game.Click("continue");
        game.Click("buypower");
        game.Run(5.2f);
        Assert.True(game.Sees("10秒后再来一局"));

        game.Click(game.Shown<EnchantPrefabInfo>().First().sceneObject);
        // An open item description holds the countdown, so these five seconds don't change the 10.
        game.Run(5);
        game.Press(Key.Escape);
        Assert.True(game.Sees("10秒后再来一局"));

        game.Click("continue_btn");
        game.Run(20);
        Assert.True(InPicker);

        game.Settle(1, won: true, difficulty: 1);
        // The new result takes up the rest of the earlier countdown instead of a fresh 15 seconds:
        // it hasn't run out after 8.8 seconds but has after 9.2.
        game.Run(8.8f);
        Assert.False(InBattle);
        game.Run(0.4f);
        // Stage 1 cost 15 at difficulty 0, then 18 at difficulty 1, and the automatic restart pays
        // 18 again at the same difficulty.
        Assert.Equal((true, 1, 120 - 15 - 18 - 18), (InBattle, Manager.hardtype, Role.power));
    }

    [Fact]
    public void A_loss_gives_only_what_the_leader_learnt_and_ends_continuous_fighting()
    {
        (Role.continuefight, HalvexGameSettingInfo.soundeffects) = (1, true);
        var items = game.Saved.GetString("itemlist");
        game.StartStage(1);
        game.MarchOut();
        // Experience gained during the fight stays with the leader even though the battle is lost,
        // and is enough for a new level.
        Role.AddExp(100);
        game.EndBattle(won: false);
        // Longer than the whole countdown, so a fight that went on by itself would have begun by
        // now.
        game.Run(20);

        Assert.Equal((items, false), (game.Saved.GetString("itemlist"), game.Picker.HardList.IsOpen(2)));
        Assert.True(Role.level > 1 && game.Sees($"{Role.level}级") && game.Heard.Contains("defeat"));
        game.Click("rematch_btn");
        // The rematch takes 15 from 105. Escape from the choice of the team gives them back, so
        // 105 stands again.
        Assert.Equal((true, 90), (game.CanClick("back_btn"), Role.power));
        game.Press(Key.Escape);
        Assert.Equal((true, 105), (game.CanClick("hard1"), Role.power));
    }

    [Fact]
    public void Who_left_his_strongest_behind_is_told_so()
    {
        game.StartStage(1);
        game.HearStory();
        game.Click(game.Shown<PlayerCardManager>().Last().sceneObject);
        game.Click("close_btn");
        game.EndBattle(won: false);

        Assert.True(game.Sees("更强的几位还在营中") && !game.CanClick("remedy_btn"));
    }

    /// <summary>
    /// What the player holds decides the advice: books to read, enough pieces for a star, or
    /// neither. In the last case there are only words and no button to follow.
    /// </summary>
    [Theory]
    [InlineData("30003x2", "有兵书可读", "itemback_btn")]
    [InlineData("40003x999 40004x999 40005x999", "残卷够升一星", "levelup_btn")]
    [InlineData("", "去出征吧", null)]
    public void A_loss_weighs_both_sides_and_leads_to_what_the_player_can_afford(string held, string words, string? way)
    {
        (Role.exp, Role.silver) = (1000, 0);
        Manager.Menu.mainUIPlayerInfo.UpdateUI();
        game.Settle(1, won: false);
        game.Click("loseconfirm_btn");
        game.Receive(held);
        game.Settle(1, won: false);

        Assert.True(game.Sees("敌军LV1 战力") && game.Sees("我军LV1 战力") && game.Sees(words));
        Assert.Equal(way != null, game.CanClick("remedy_btn"));
        if (way == null)
            return;
        game.Click("remedy_btn");
        Assert.True(game.CanClick(way));
        game.Press(Key.Escape, Key.Escape);
        Assert.True(game.CanClick("stage_btn"));
    }

    [Theory]
    [InlineData(0, 500, false, 500)]
    [InlineData(1, 39, false, 39)]
    [InlineData(1, 500, true, 460)]     // today's first price, whatever was bought yesterday
    public void A_restart_without_stamina_buys_it_only_when_allowed(int autobuypower, int gold, bool fights, int goldLeft)
    {
        game.Settle(1, won: true);
        (Role.autobuypower, Role.gold, Role.power) = (autobuypower, gold, 0);
        (Role.powerbuytime, Role.powercount) = (Util.GetTimeToday() - Util.Day, 4);
        game.Click("restart_btn");

        // The first purchase of a day costs 500 - 460 = 40 gold, so 39 falls one short. It brings
        // 120 stamina, of which the restart takes 15. A refusal leaves both untouched and shows
        // the picker behind the alert.
        Assert.Equal((fights, goldLeft, fights ? 105 : 0), (InBattle, Role.gold, Role.power));
        Assert.Equal(!fights, game.SeesAlert(RtAlertInfo.NoPower) && game.Picker.sceneObject.visible);
    }

    /// <summary>
    /// The box is opened from the menu, so it offers none of the stage buttons and starts no fight,
    /// even with continuous fighting on. The loss after it must return to the picker, without the
    /// box's way back clinging to the panel.
    /// </summary>
    [Fact]
    public void A_box_closes_to_the_menu_and_the_next_loss_to_the_picker()
    {
        game.Click("MainCity");
        (Role.continuefight, Role.viplevel) = (1, 501);
        var diamonds = Role.diamond;
        Manager.aDManager.ShowAdReward();
        game.Run(20);
        Assert.DoesNotContain(["continue", "buypower", "restart_btn", "double_btn"], game.CanClick);
        Assert.EndsWith("20003x2 20063x1", game.Result.additemlist.AsText());
        Assert.True(Role.diamond >= diamonds + 2 && Role.lotteryAD == 1);

        game.Press(Key.Escape);
        game.OpenPicker();
        game.Settle(1, won: false);
        game.Press(Key.Escape);
        Assert.True(InPicker);
    }

    [Fact]
    public void The_activities_reward_shows_in_the_popup()
    {
        PlayerGameResultManager.ShowAutoReward();

        Assert.True(Manager.alertManager.rewards.sceneObject.visible);
    }

    /// <summary>
    /// A win raises the floor by one. With rank 501, a cleared floor 10 still waits for the player,
    /// while 11 calls nextFloor, and exactly once within 40 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, 14, false)]
    [InlineData(501, 10, false)]    // this rank climbs by itself above floor 10
    [InlineData(501, 11, true)]
    public void The_towers_result_pays_its_floor_and_never_leads_to_the_picker(int vip, int cleared, bool climbsOn)
    {
        var (tower, silver, climbed) = (Manager.Menu.stageManager.climbTowerManager, Role.silver, 0);
        tower.Progress.SetFloor(cleared);
        (Role.viplevel, Role.continuefight) = (vip, 1);
        Manager.ShowScreen(Screen.Battle);
        Manager.aDManager.ShowClimbTowerReward(Outcome.Win, "", nextFloor: () => climbed++);
        game.Run(40);

        Assert.Equal((cleared + 1, silver + ShownSilver, climbsOn ? 1 : 0), (tower.playerClimbTowerInfo.climbtowerid, Role.silver, climbed));
        Assert.Equal(Screen.Battle, Manager.CurrentScreen);
        if (climbsOn)
            return;
        game.Click("climbquit_btn");
        Assert.True(InMenu);
    }
}
