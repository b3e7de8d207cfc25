using static Halvex.HalvexStruct.PlayerTaskStatus;

namespace Halvex.Tests;

public class AbyssScenarios : TowerTest
{
    const int DayDamage = 11, DayFight = 21, ThreeFights = 22, WeekFights = 31, WeekDamage = 34;

    PlayerAbyssInfo Saved => game.Abyss.playerAbyssInfo;

    [Fact]
    public void A_fight_returns_to_the_panel_and_its_place_is_paid_the_next_day()
    {
        game.Follow("stage_btn", "abyss_btn");
        game.FightInAbyss();
        game.Run(2);
        Assert.True(Saved.abyssdamage > 0 && game.Sees($"{Saved.abyssdamage}") && game.Abyss.newBest.active && game.Abyss.FinishTip.IsLit);
        Assert.Equal((1, 1), (Saved.abyssidx, Saved.abyssdaycount));

        game.Press(Key.Escape);
        Assert.True(Manager.Menu.stageManager.modes.Single(card => card.sceneObject.name == "abyss_btn").dot.IsLit);
        game.Calendar.Advance(TimeSpan.FromDays(1));
        game.Servers = game.Backend.Addresses;
        Restart();
        game.Follow("mail_btn");
        game.Await(() => game.Sees("深渊榜赏"));
    }

    [Theory]
    [InlineData(0, 900_000, 3, 3)]
    [InlineData(1, 7, 1, 3)]
    [InlineData(7, 7, 1, 1)]
    [InlineData(-7, 900_000, 3, 3)]
    public void A_fight_counts_for_the_day_and_week_in_which_it_ends(int daysLater, int best, int today, int thisWeek)
    {
        Strike(900_000);
        Strike(5);
        game.Calendar.Advance(TimeSpan.FromDays(daysLater));
        Strike(7);

        Assert.Equal((best, 7, today, thisWeek), (Saved.abyssdamage, Saved.abysslastdamage, Saved.abyssdaycount, Saved.abyssweekcount));
        Assert.Equal((today > 1 ? Finish : WaitFinish, thisWeek > 1 ? Finish : WaitFinish), (Task(DayDamage).taskstatus, Task(WeekDamage).taskstatus));
        Assert.Equal(thisWeek, Task(WeekFights).taskvalue);
    }

    [Fact]
    public void A_retreat_keeps_its_damage_and_is_no_fight()
    {
        game.Follow("stage_btn", "abyss_btn", "fight_btn");
        game.Manager.Battle!.EnmeyDefDamage = 900;
        game.Manager.QuitBattle();

        Assert.Equal((900, 900, 0, 0), (Saved.abyssdamage, Saved.abysslastdamage, Saved.abyssdaycount, Saved.abyssweekcount));
        Assert.Equal(WaitFinish, Task(DayFight).taskstatus);
    }

    [Fact]
    public void One_press_pays_all_tabs_and_only_what_is_finished_once_and_not_after_its_day()
    {
        Array.ForEach([int.MaxValue, int.MaxValue], Strike);
        game.Follow("reward_btn");
        var (merit, panel) = (game.Held(ItemConfig.Merit), game.Abyss.abyssRewardManager);
        game.Follow("autoreward_btn");
        Array.ForEach([12, WeekFights, 1], panel.GetRewardTaskInfo);
        Assert.Equal((int.MaxValue, GetReward, GetReward), (Task(DayDamage).taskvalue, Task(WeekDamage).taskstatus, Task(DayFight).taskstatus));

        Strike(1);
        Assert.Equal(Finish, Task(ThreeFights).taskstatus);
        game.Calendar.Advance(TimeSpan.FromDays(1));
        panel.GetRewardTaskInfo(ThreeFights);
        Assert.Equal(merit + 2 + 3 + 4 + 5 + 6 + 15 + 2, game.Held(ItemConfig.Merit));
    }

    [Fact]
    public void A_value_from_outside_fills_only_a_task_without_progress()
    {
        game.Saved.Delete("playerAbyssRewardInfo");
        var (tasks, row) = (new AbyssTasks(Manager.gamedata), Manager.gamedata.getAbyssRewardInfo(DayDamage));
        tasks.LoadTaskInfo();
        tasks.AddTaskValue((AbyssRewardManager.TaskType)row.typevalue, row.needvalue);
        tasks.AddTaskValue((AbyssRewardManager.TaskType)row.typevalue, int.MaxValue);

        Assert.Equal((Finish, WaitFinish), (tasks.GetPlayerTaskInfo(DayDamage).taskstatus, tasks.GetPlayerTaskInfo(DayDamage + 1).taskstatus));
    }

    [Theory]
    [InlineData(1, 5, 0, 24, true)]     // served at this hour
    [InlineData(1, 5, 0, 0, false)]
    [InlineData(3, 0, 0, 0, true)]      // asks for nothing
    [InlineData(3, 5, 0, 24, false)]
    public void A_row_without_a_player_can_be_claimed_only_if_it_asks_for_nothing(int type, int needvalue, int from, int until, bool claimable)
    {
        var cell = Documents.Create<HalvexTaskProfabInfo>("Prefab/Task", Manager.sceneObject);
        AbyssRewardProfabInfo.UpdateUI(cell, new() { type = type, needvalue = needvalue, timestart = from, timeend = until });

        Assert.Equal(claimable, cell.rewardbtn.active);
    }

    [Fact]
    public void A_reply_redraws_the_marked_board_and_a_broken_one_changes_nothing()
    {
        game.Follow("stage_btn", "abyss_btn", "rank_btn", "herocount_btn");
        var board = game.Abyss.abyssRankManager;
        var list = new AccountRankInfolist
        {
            accountRankInfolist =
            [
                new() { ranktype = HXDataRank.RankType.AbyssPoint, rankidx = 1, nickname = "重手" },
                new() { ranktype = HXDataRank.RankType.HeroCount, rankidx = 4, nickname = "<b>多将", leadicon = 987654 },
            ],
        };
        board.AnsysRankJson(System.Text.Json.JsonSerializer.Serialize(new { result = "0", playeridx = 101, list = RecordJson.Write(list) }));
        Array.ForEach([null, "{", """{"result":0,"playeridx":3,"list":"["}"""], board.AnsysRankJson);

        Assert.True(game.Sees("<b>多将") && !game.Sees("重手") && game.Sees("100+"));
    }

    [Fact]
    public void It_plays_without_a_backend_and_a_damaged_document_is_begun_anew()
    {
        Strike(50);
        game.Saved.SetString("playerAbyssInfo", "{broken");
        using var deaf = new FakeWeb();
        deaf.TakeOver(game);
        Restart();
        Strike(9);
        game.Abyss.abyssRankManager.Show();
        game.RunUntil(() => game.SeesAlert(RtAlertInfo.NoConnection));

        Assert.Equal((9, 0, true), (Saved.abyssdamage, Saved.abyssidx, game.Saved.Has("playerAbyssInfo.unreadable1")));
    }

    [Fact]
    public void The_cat_plays_dead_and_heeds_no_tap_until_it_is_back()
    {
        game.Follow("stage_btn", "abyss_btn");
        var cat = game.Abyss.prefabManager;
        cat.UpdateAnimationType(PetAnimationType.death);
        game.Run(2.1f);
        Assert.InRange(cat.PerImage.sceneObject.position.Y, 230, 270);

        game.Run(1.5f);
        game.Click("cat_btn");
        game.Run(0.5f);
        Assert.Equal((PetAnimationType.idle, 462), (cat.petAnimationType, cat.PerImage.sceneObject.position.Y));
    }

    [Fact]
    public void The_cats_punch_blazes_until_its_pictures_are_through()
    {
        game.Follow("stage_btn", "abyss_btn");
        var cat = game.Abyss.prefabManager;
        cat.UpdateAnimationType(PetAnimationType.atk);
        Assert.Equal((true, "fire_punch_1"), (cat.PerSkillImage.sceneObject.active, cat.PerSkillImage.sprite!.name));
        game.Run(0.5f);
        Assert.Equal("fire_punch_3", cat.PerSkillImage.sprite!.name);
        game.Run(1);
        Assert.Equal((false, PetAnimationType.atk), (cat.PerSkillImage.sceneObject.active, cat.petAnimationType));
        game.Run(0.7f);
        Assert.Equal(PetAnimationType.idle, cat.petAnimationType);
    }

    // The report of a new best takes a frame.
    void Strike(int damage)
    {
        game.Abyss.UpdateDamage(damage);
        game.Run(0.1f);
    }

    PlayerTaskInfo Task(int taskid) => game.Abyss.Tasks.GetPlayerTaskInfo(taskid);
}
