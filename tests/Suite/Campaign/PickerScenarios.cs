/*
 * Drives the stage picker through its own buttons and keys, for the story chapters and the endless
 * mode. Stages are numbered through all factions, 19 to a chapter, so the second chapter starts at
 * 20. A scenario first sets up progress with Pass, UpdateDifficulty or AddSaveGroup, then opens
 * the picker, so that the window is built from that progress. Checks read the role's stamina, the
 * stages on show and the saved data.
 */
namespace Halvex.Tests;

public class PickerScenarios : CampaignTest
{
    /// <summary>
    /// Stamina starts at 120. Only the last click, on difficulty 1, is paid for: 120 - 18 = 102, so
    /// the two refusals before it took nothing.
    /// </summary>
    [Fact]
    public void Locked_stages_and_difficulties_tell_why_and_cost_nothing()
    {
        game.Pass(1);
        game.OpenPicker();
        game.ClickStage(3);
        Assert.True(game.Sees("关卡温酒斩华雄未解锁!") && InPicker);

        game.StartStage(1, difficulty: 2);
        Assert.True(game.Sees("请先通过当前主线1-19熟练级"));
        game.Click("hard2");
        Assert.Equal((102, 1, 1), (Role.power, Manager.hardtype, Manager.GetStoryid()));
    }

    /// <summary>
    /// 120 - 106 leaves 14, one short of the 15 that stage 1 costs. Waiting 300 seconds brings one
    /// point back, and the start then spends everything down to 0.
    /// </summary>
    [Fact]
    public void Without_stamina_the_window_stays_until_enough_has_come_back()
    {
        Role.AddPower(-106);
        game.OpenPicker();
        game.StartStage(1);
        Assert.True(game.SeesAlert(RtAlertInfo.NoPower) && game.Sees("14/120"));

        game.Press(Key.Escape);
        game.Wait(300);
        game.Run(1);
        Assert.True(game.Sees("15/120"));
        game.Press(Key.Enter, Key.Enter);
        Assert.Equal((0, true), (Role.power, game.Story.sceneObject.visible));
    }

    [Fact]
    public void The_sign_over_the_next_stage_opens_it()
    {
        game.OpenPicker();
        game.Click(game.Shown<ProgressPrefab>().Single(node => node.Sign.sceneObject.visible).Sign.sceneObject);
        Assert.True(game.CanClick("hard1"));
    }

    [Fact]
    public void A_double_click_on_a_stage_pays_for_no_difficulty()
    {
        game.Pass(8, difficulty: 4);
        game.OpenPicker();
        game.ClickStage(4);
        game.Run(0.15f);
        World.Root.Arrange();
        // Proves that the pointer now rests on a difficulty button. Without this check the second
        // press could hit nothing and the test would pass for no reason.
        Assert.StartsWith("hard", Targets.At(World.Input.Pointer)!.name);
        World.Input.Press();
        World.Input.Release();

        Assert.Equal(120, Role.power);
    }

    /// <summary>
    /// Stage 18 is next after Pass(17). The last page shows 17 to 19 and nothing of the second
    /// chapter, which begins at 20.
    /// </summary>
    [Fact]
    public void The_pages_end_with_the_chapter_and_Enter_finds_the_next_stage_on_any()
    {
        game.Pass(17);
        game.OpenPicker();
        game.Click("btn_pre");
        Assert.Equal(0, game.Picker.index);

        game.Press(Key.Enter, Key.Enter, Key.PageDown);
        Assert.Equal([17, 18, 19], game.Shown<ProgressPrefab>().Select(node => node.mapid));
        game.Press(Key.Enter);
        Assert.Equal(18, game.Picker.gameid);
    }

    /// <summary>
    /// Winning stage 20 at difficulty 2 raises it to 3 and would open stage 21 at 2. Stage 21
    /// already stands at 3 and must keep it, also after the data is loaded again.
    /// </summary>
    [Fact]
    public void A_win_outlives_the_program_and_lowers_nothing()
    {
        game.Manager.loadingManager.groupSelectManager.AddSaveGroup(2);
        game.Picker.UpdateDifficulty(20, 2);
        game.Picker.UpdateDifficulty(21, 3);
        game.OpenPicker(2);
        game.Settle(20, won: true, difficulty: 2);
        game.StartAgain();

        Assert.Equal([(1, 0), (20, 3), (21, 3)], game.Picker.HardList.All.Select(stage => (stage.gameid, stage.hardtype)));
    }

    /// <summary>
    /// Stage 24 is the fifth of the second chapter, as stage 5 is of the first, yet only stage 5
    /// announces the gift.
    /// </summary>
    [Theory]
    [InlineData(1, 4, false)]
    [InlineData(1, 5, true)]
    [InlineData(2, 24, false)]
    public void A_stages_gift_is_announced_in_the_first_faction_only(int group, int stage, bool announced)
    {
        Manager.loadingManager.groupSelectManager.AddSaveGroup(group);
        game.Pass(stage - 1);
        game.OpenPicker(group);
        game.Settle(stage, won: true);

        Assert.Equal(announced, Manager.Menu.giftRewardManager.Pot.playeropenlist.Contains(Manager.gamedata.getMapAddRewardInfo(5).limitid));
    }

    /// <summary>
    /// The two wins leave stage 1 open at difficulty 2 and stage 2 at difficulty 1, which makes 2.
    /// Number 500 is no stage of the game and must not raise the count.
    /// </summary>
    [Fact]
    public void A_goal_counts_each_real_stage_that_has_its_difficulty_open()
    {
        var goal = Manager.gamedata.getLimitActivityInfoList().First(row => row.finishtype == (int)ActivityFinishType.FinishStage && row.star == 1);
        game.Picker.UpdateDifficulty(500, 4);
        game.Picker.RecordWin(1, 0);
        game.Picker.RecordWin(1, 1);

        Assert.Equal(2, Manager.Menu.activityManager.Goals[goal.idx].finishcount);
    }

    [Fact]
    public void An_endless_run_is_free_gives_nothing_and_posts_its_score()
    {
        game.OpenPicker();
        game.Click("endless_btn");
        game.Click("stage_3");
        Assert.True(game.Sees("关卡怒鞭督邮未解锁!"));
        // Taken before the run starts and compared after it, so a cost, a reward or a task step on
        // the way would show as a difference.
        var before = Holdings();

        game.Click("stage_2");
        game.Click("hard1");
        game.ChooseTeam();
        Assert.False(game.FightOut());

        var points = Manager.Battle!.Points.toppoint;
        Assert.Equal(HalvexManager.GameType.EndLess, Manager.gameType);
        Assert.Equal(before, Holdings());
        Assert.True(points > 0 && game.Sees($"{points}") && !game.CanClick("rematch_btn"));
        Assert.Single(game.Logged, $"游戏结束 {Manager.turn} {points}");

        game.Click("loseconfirm_btn");
        game.Click("ranklist");
        // The score reaches the ranking list with a delay, so the test waits for the player's name
        // instead of looking once.
        game.RunUntil(() => game.Sees(Manager.GetQuickName()));

        string[] Holdings() =>
        [
            game.Saved.GetString("hardlist"), game.Saved.GetString("itemlist"), game.Saved.GetString("playerTaskInfo"),
            $"{Role.power} {Role.exp} {Role.silver} {Role.gold} {Manager.playermanager.GetPlayerList().Sum(hero => hero.proexp)}",
        ];
    }

    /// <summary>
    /// Stage 21 is the second of its chapter, so passing up to it opens endless fields 1 and 2,
    /// which bear the places in a chapter and not the stage numbers.
    /// </summary>
    [Fact]
    public void An_endless_field_opens_with_a_win_in_its_place_of_any_chapter()
    {
        Manager.loadingManager.groupSelectManager.AddSaveGroup(2);
        game.Pass(21, difficulty: 1);
        game.OpenPicker(2);
        game.Click("endless_btn");

        Assert.Equal([(1, 2), (2, 2)], game.Shown<ProgressPrefab>().Where(node => !node.locktype)
            .Select(node => (node.mapid, node.images.Concat(node.Starts.Select(flame => flame.sceneObject)).Count(mark => mark.active))));
    }

    [Fact]
    public void An_endless_run_that_is_left_at_once_posts_nothing()
    {
        Manager.loadingManager.groupSelectManager.AddSaveGroup(4);
        game.Picker.UpdateDifficulty(20, 0);
        game.OpenPicker(4);
        game.Click("endless_btn");
        game.Press(Key.PageDown, Key.PageDown);
        // Fields are numbered by place, so faction 4 ends at 19 here as well, though its own
        // stages have higher numbers.
        Assert.Equal([16, 17, 18, 19], game.Shown<ProgressPrefab>().Select(node => node.mapid));

        game.Press(Key.Enter, Key.Enter, Key.Enter, Key.Enter);
        game.ChooseTeam();
        Manager.QuitBattle();
        Assert.DoesNotContain(game.Logged, line => line.StartsWith("游戏结束"));

        game.Press(Key.Escape);
        game.Click("close_btn");
        Assert.True(InPicker);
    }
}
