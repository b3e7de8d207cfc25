/*
 * Checks how reported progress becomes a task's status and value, and what the next start or the
 * next day makes of them. Use puts a test's own rows in place of the task table, drops the saved
 * progress and starts the game again. The tests then report through AddTaskValue, or write a saved
 * record, and read the result with StateOf. xUnit builds a new instance for each case, so no case
 * sees another's game.
 */
using static Halvex.HalvexStruct.PlayerTaskStatus;
using static Halvex.HalvexTaskManager;

namespace Halvex.Tests;

public sealed class TaskCounterTests : IDisposable
{
    const int AllDone = 2, Target = 3, Tiered = 4;

    readonly Playtest game = Setups.Started();

    HalvexTaskManager Tasks => game.Manager.Menu.taskManager;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Kills add up until the target is passed and then stop: 9 + 12 = 21 passes 20, so the last 5
    /// is not added. StageMax keeps the highest report, while FinishStageID takes only the exact
    /// stage, so 21 leaves it at 0.
    /// </summary>
    [Theory]
    [InlineData(TaskType.KillEnemy, new[] { 9, 9 }, WaitFinish, 18)]
    [InlineData(TaskType.KillEnemy, new[] { 9, 12, 5 }, Finish, 21)]
    [InlineData(TaskType.CardReward, new[] { 12, 15 }, WaitFinish, 0)]      // a start reads the rank anew
    [InlineData(TaskType.StageMax, new[] { 20, 30 }, Finish, 30)]
    [InlineData(TaskType.FinishStageID, new[] { 21 }, WaitFinish, 0)]
    [InlineData(TaskType.FinishStageID, new[] { 21, 20 }, Finish, 20)]
    public void Reports_towards_a_target_of_twenty(TaskType kind, int[] reports, PlayerTaskStatus status, int value)
    {
        Use(Row(1, Target, kind, need: 20));

        Array.ForEach(reports, report => Tasks.AddTaskValue(kind, report));
        game.StartAgain();

        Assert.Equal((status, value), StateOf(1));
    }

    [Fact]
    public void Daily_tasks_finish_together_and_begin_anew_while_logins_are_counted_once_a_day()
    {
        Use(Row(1, Target, TaskType.PlayCount, 1), Row(2, Target, TaskType.AllPower, 5), Row(3, AllDone, TaskType.AllFinish, 0),
            Row(4, Target, TaskType.Login, 2) with { taskgroup = (int)TaskGroup.Login });

        // Row 2 is still open, so row 3 must wait. The login row, in another group, never holds it
        // back.
        Tasks.AddTaskValue(TaskType.PlayCount, 1);
        Assert.Equal(WaitFinish, StateOf(3).Status);
        game.Manager.Role.ConsumePower(5);
        game.StartAgain();
        Assert.Equal([(Finish, 5), (Finish, 0), (WaitFinish, 1)], [StateOf(2), StateOf(3), StateOf(4)]);

        game.Wait(Util.Day);
        game.StartAgain();
        Assert.Equal([(WaitFinish, 0), (WaitFinish, 0), (Finish, 2)], [StateOf(2), StateOf(3), StateOf(4)]);
    }

    /// <summary>
    /// The starting hour counts and the closing hour does not.
    /// </summary>
    [Theory]
    [InlineData(11, false)]
    [InlineData(12, true)]
    [InlineData(13, true)]
    [InlineData(14, false)]
    public void A_meal_from_twelve_to_fourteen(int hour, bool served) =>
        Assert.Equal(served, TaskBook.IsServed(new() { type = TaskBook.Meal, timestart = 12, timeend = 14 }, hour));

    /// <summary>
    /// After one claim the next tier lies at 2 × 10 = 20, so 19 waits and 20 finishes. After four
    /// claims the task is through, even at 99.
    /// </summary>
    [Theory]
    [InlineData(1, 19, WaitFinish)]
    [InlineData(1, 20, Finish)]
    [InlineData(4, 99, GetReward)]
    public void A_tiered_task_finds_its_status_at_the_start(int claims, int value, PlayerTaskStatus expected)
    {
        Use(Row(1, Tiered, TaskType.KillBoss, 0) with { addvalue = 10, max = 50, taskgroup = (int)TaskGroup.PlayerLevel });
        // Written after Use, which deletes this document, and before the start that reads it.
        game.Saved.SetDocument("playerTaskInfo", new PlayerTaskList { list = [new() { taskid = 1, tasklevel = claims, taskvalue = value }] });

        game.StartAgain();

        Assert.Equal((expected, value), StateOf(1));
    }

    static TaskInfo Row(int id, int type, TaskType kind, int need) =>
        new() { taskid = id, taskgroup = (int)TaskGroup.Daily, type = type, typevalue = (int)kind, needvalue = need };

    (PlayerTaskStatus Status, int Value) StateOf(int id) => (Tasks.GetPlayerTaskInfo(id).taskstatus, Tasks.GetPlayerTaskInfo(id).taskvalue);

    void Use(params TaskInfo[] rows)
    {
        game.Rewrite("taskinfo", [.. rows]);
        game.Saved.Delete("playerTaskInfo");
        game.StartAgain();
    }
}
