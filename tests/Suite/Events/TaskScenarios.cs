/*
 * Plays the task screen as a player does, by clicks and keys, and checks what is paid, what is
 * saved and which dots stay lit. The constructor enters the menu first, because Tasks and DotIsLit
 * reach through it. StartAgain shows what survives a new start, while Restart alone leaves the
 * manager not ready until EnterMenu is called; two tests use that gap to look at or to damage the
 * saved documents.
 */
using static Halvex.HalvexTaskManager;

namespace Halvex.Tests;

public sealed class TaskScenarios : IDisposable
{
    readonly Playtest game = new();

    public TaskScenarios() => game.EnterMenu();

    HalvexTaskManager Tasks => game.Manager.Menu.taskManager;

    bool DotIsLit => game.Manager.Menu.Dot("task_btn").IsLit;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// One report may span many tiers, and a single Enter claims them all: 6500 kills take task
    /// 1401 to its third tier. The screen opens on the daily tab, yet tasks of other tabs are paid
    /// too.
    /// </summary>
    [Theory]
    [InlineData(TaskType.KillEnemy, 6500, 1401, 3, 15, 35)]
    [InlineData(TaskType.PlayCount, 5000, 1408, 20, 600, 120)]      // it ends
    [InlineData(TaskType.LevelUpCard, 310, 1415, 31, 0, 320)]       // to the last level of all
    public void Claim_all_pays_every_tab_tier_after_tier_and_a_restart_finds_nothing(TaskType kind, int value, int task, int tiers, int diamonds, int points)
    {
        var before = game.Manager.Role.diamond;
        Tasks.AddTaskValue(kind, value);
        game.Click("task_btn");     // which opens on the daily ones
        game.Press(Key.Enter);

        // The tier is read after a new start, so it must have been saved; a tier left unclaimed
        // would light the dot again.
        game.StartAgain();

        Assert.Equal((tiers, diamonds), (Tasks.GetPlayerTaskInfo(task).tasklevel, game.Manager.Role.diamond - before));
        Assert.Equal(points, game.Manager.Menu.songManager.Pass.playerBattlePassReward.allpoint);
        Assert.False(DotIsLit);
    }

    [Fact]
    public void A_tab_begins_with_what_is_not_yet_claimed()
    {
        Tasks.AddTaskValue(TaskType.LeaderLv, 30);
        game.Follow("task_btn", "lv_btn");
        Assert.Equal(0, Tasks.list.ScrollRect.offset.Y);

        // The tab is left and entered again, since it picks its scroll position on opening. With
        // the reached levels claimed, it now begins further down.
        game.Press(Key.Enter, Key.Escape);
        game.Follow("daily_btn", "lv_btn");
        Assert.True(Tasks.list.ScrollRect.offset.Y > 500);
    }

    [Fact]
    public void A_tapped_reward_tells_what_it_is()
    {
        game.Click("task_btn");
        var reward = game.Shown<EnchantPrefabInfo>().First();
        game.Click(reward.Select);
        // The expected text comes from the game's own item table, so the test holds whatever
        // reward happens to be shown first.
        Assert.True(game.Sees(game.Manager.gamedata.getAItemInfo(reward.Itemid).GetItemDesc()));
    }

    [Fact]
    public void Only_the_stipend_of_the_own_rank_is_paid_and_lights_the_dot()
    {
        game.Manager.Role.viplevel = 502;
        var (silver, diamonds) = (game.Manager.Role.silver, game.Manager.Role.diamond);
        game.Click("task_btn");
        // The stipend is matched by rank, but its progress must read 1/1 and not show the rank's
        // number.
        Assert.True(game.Sees("1/1") && !game.Sees("502"));

        // Enter is pressed in two tabs, and both together may bring no more than 15 diamonds.
        game.Press(Key.Enter, Key.Escape, Key.Two, Key.Enter, Key.Escape, Key.Escape);

        Assert.Equal((silver, diamonds + 15, false), (game.Manager.Role.silver, game.Manager.Role.diamond, DotIsLit));

        // A new day makes the stipend claimable again without any report.
        game.Calendar.Advance(TimeSpan.FromDays(1));
        game.StartAgain();
        Assert.True(Tasks.Book.AnyFinished(TaskGroup.Daily, game.Manager.Role.viplevel));
    }

    [Fact]
    public void A_meal_is_served_in_its_hours_once_and_is_no_part_of_claim_all()
    {
        game.Click("task_btn");
        // A function and not a value, so that each use finds the cell as it is shown at that
        // moment.
        var lunch = () => game.Shown<HalvexTaskProfabInfo>().Single(cell => cell.taskid == 1111);
        Tasks.GetRewardTaskInfo(1111);
        Assert.False(lunch().rewardbtn.active);

        // An hour later the meal is served. Enter claims everything else, and the meal's own
        // button must still work afterwards; the second direct claim then changes nothing, so the
        // level stays at 1.
        game.Wait(Util.Hour);
        game.Press(Key.Enter, Key.Escape);
        game.Click(lunch().rewardbtn);
        Tasks.GetRewardTaskInfo(1111);

        Assert.Equal((1, true), (Tasks.GetPlayerTaskInfo(1111).tasklevel, lunch().finishbtn.active));
    }

    [Fact]
    public void A_report_before_loading_saves_nothing()
    {
        Tasks.AddTaskValue(TaskType.KillEnemy, 7);
        // Without EnterMenu nothing is loaded yet. A report that saved now would write over the 7
        // kills with a nearly empty list.
        game.Restart();
        var saved = game.Saved.All.ToList();

        Tasks.AddTaskValue(TaskType.KillEnemy, 1);
        game.Manager.Menu.activityManager.AddActivityType(ActivityFinishType.Sublimation, 3);
        game.Manager.Menu.activityManager.AddActivityType(new Dictionary<int, int> { [1] = 3 });
        game.Manager.Menu.offLineRewardManager.OnLineTime();

        Assert.False(game.Manager.IsReady);
        Assert.Equal(saved, game.Saved.All);
    }

    [Fact]
    public void Damaged_documents_start_anew_and_records_without_a_row_light_no_dot()
    {
        // The forge's first level is a new player's only reward.
        game.Manager.Menu.activityManager.Goals.ClaimAll(ActivityType.PoJun);
        var goals = game.Saved.GetString("playerlimitlist");
        game.Saved.SetString("playerlimitlist", goals.Replace("[", """[{"activityid":999,"finishtype":1},"""));
        // The list carries today's time, so that it is not simply renewed as a past day's and
        // record 9, which has no row, is really met.
        game.Saved.SetString("playerTaskInfo", $$"""{"time":{{Util.GetTimeToday()}},"list":[{"taskid":9,"taskstatus":1,"taskgroup":1}]}""");
        string[] damaged = ["playerlimittotallist", "playerSignInfo", "playersongreward", "playerofflinereward", "cdklist"];
        Array.ForEach(damaged, key => game.Saved.SetString(key, "{"));

        game.Restart();
        game.EnterMenu();

        // Each broken text is kept under a second key and a whole document takes its place; "{"
        // itself would fail the test for the closing brace.
        Assert.All(damaged, key => Assert.True(game.Saved.Has($"{key}.unreadable1") && game.Saved.GetString(key).EndsWith('}')));
        Assert.Single(Tasks.Book.ClaimAll(TaskGroup.Daily, viplevel: 0));     // the daily bowl of who has no rank
        game.Frame();
        Assert.False(DotIsLit || game.Manager.Menu.Dot("activity_btn").IsLit);
    }

    [Fact]
    public void Who_follows_every_dot_puts_them_out_for_the_day()
    {
        Tasks.AddTaskValue(TaskType.KillEnemy, 5000);
        game.Manager.Menu.activityManager.AddActivityType(ActivityFinishType.FinishStage, _ => 4);
        game.GoOnline();
        string[] doors = ["sign_btn", "mail_btn", "task_btn", "activity_btn"];
        // The doors must be lit first, or finding them dark at the end would prove nothing.
        Assert.All(doors, door => Assert.True(game.Manager.Menu.Dot(door).IsLit));

        // The pass's daily level is an advertisement, which tasks and activities count.
        new DailyRounds().Take(game);
        // The first round makes progress of its own through that advertisement, so a second one is
        // needed to collect it.
        new DailyRounds().Take(game);
        game.GoOnline();

        Assert.DoesNotContain([.. doors, "song_btn"], (string door) => game.Manager.Menu.Dot(door).IsLit);
    }
}
