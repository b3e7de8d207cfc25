using static Halvex.HalvexStruct.PlayerTaskStatus;

namespace Halvex;

/// <summary>The counters behind tasks and achievements. Every part of the game reports to them.</summary>
public class HalvexTaskManager(HalvexManager game)
{
    public enum TaskGroup { Daily = 1, Login, PlayerLevel, AutoAdd }

    public enum TaskType
    {
        AllFinish = 2, ExpUse, Random, Soldier, Equip, Gold, Exp, BaseMap, Enchant, ActivityPower, AllPower, Login, LeaderLv, LotteryHero,
        LotteryEquip, FinishStage, ADReward, FinishStageID, CardReward, StageMax, LevelUpCard, UnlockCard, KillEnemy, UseSKill, PlayCount,
        KillShu, KillWei, KillWu, KillQun, KillBoss,
    }

    const string Key = "playerTaskInfo";

    // Values of a row's `type`.
    const int AllDailyDone = 2, Target = 3, Tiered = 4;

    readonly OrderedDictionary<int, PlayerTaskInfo> playertasklist = [];
    PlayerTaskList playerTaskList = new();
    Dictionary<TaskType, TaskInfo[]> listeners;
    TaskInfo[] dailyTargets, dailyCrowns;
    Func<PlayerTaskList>? document;

    /// <summary>Loads the progress. The day turns only here, so several starts on one day count as one login.</summary>
    public void Init()
    {
        var rows = game.gamedata.getTaskInfoList();
        listeners = rows.GroupBy(row => (TaskType)row.typevalue).ToDictionary(group => group.Key, group => group.ToArray());
        dailyTargets = [.. rows.Where(row => IsDaily(row) && row.type == Target)];
        dailyCrowns = [.. rows.Where(row => IsDaily(row) && row.type == AllDailyDone)];

        playerTaskList = World.Preferences.GetDocument<PlayerTaskList>(Key) ?? new();
        foreach (var task in playerTaskList.list.Length > 0 ? playerTaskList.list : rows.Select(Untouched))
            playertasklist[task.taskid] = task;

        var today = Util.GetTimeToday();
        foreach (var row in rows)
        {
            playertasklist[row.taskid] = playertasklist.TryGetValue(row.taskid, out var task)
                ? AtStart(row, task, newDay: playerTaskList.time < today)
                : Untouched(row);
        }
        playerTaskList.time = Math.Max(playerTaskList.time, today);
        Save();
    }

    public PlayerTaskInfo GetPlayerTaskInfo(int taskid) => playertasklist.GetValueOrDefault(taskid);

    /// <summary>Reports an event. It allocates nothing, for it comes with every kill of a battle.</summary>
    public void AddTaskValue(TaskType tasktype, int value)
    {
        foreach (var row in listeners.GetValueOrDefault(tasktype, []))
            playertasklist[row.taskid] = AfterReport(row, playertasklist[row.taskid], value);

        if (!AnyWaits(dailyTargets) && AnyWaits(dailyCrowns))
        {
            foreach (var row in dailyCrowns.Where(IsWaiting))
                playertasklist[row.taskid] = playertasklist[row.taskid] with { taskstatus = Finish };
        }
        Save();
    }

    static PlayerTaskInfo Untouched(TaskInfo row) => new() { taskid = row.taskid, taskgroup = row.taskgroup };

    static PlayerTaskInfo AtStart(TaskInfo row, PlayerTaskInfo task, bool newDay)
    {
        if (newDay && IsDaily(row))
            (task.taskstatus, task.taskvalue) = (WaitFinish, 0);

        if (row.type == Tiered)
        {
            var goal = GoalOf(row, task);
            task.taskstatus = row.max != 0 && goal >= row.max ? GetReward : task.taskvalue >= goal ? Finish : WaitFinish;
        }
        if (task.taskstatus != WaitFinish)
            return task;

        var login = newDay && (TaskType)row.typevalue == TaskType.Login;
        if (login)
            task.taskvalue++;
        if ((login || (row.needvalue != 0 && row.type != Tiered)) && task.taskvalue >= row.needvalue)
            task.taskstatus = Finish;
        return task;
    }

    static PlayerTaskInfo AfterReport(TaskInfo row, PlayerTaskInfo task, int value)
    {
        var kind = (TaskType)row.typevalue;

        // These three go on after the task is done, and can finish it again.
        var neverRests = kind is TaskType.StageMax or TaskType.LevelUpCard or TaskType.UnlockCard;
        if (task.taskstatus != WaitFinish && !neverRests)
            return task;

        task.taskvalue = kind switch
        {
            _ when neverRests => value,
            TaskType.LeaderLv or TaskType.CardReward => value,
            TaskType.FinishStageID => value == row.needvalue ? value : task.taskvalue,
            _ => int.CreateSaturating((long)task.taskvalue + value),
        };
        return task.taskvalue >= GoalOf(row, task) ? task with { taskstatus = Finish } : task;
    }

    static int GoalOf(TaskInfo row, PlayerTaskInfo task) => row.type == Tiered ? (task.tasklevel + 1) * row.addvalue : row.needvalue;

    static bool IsDaily(TaskInfo row) => (TaskGroup)row.taskgroup == TaskGroup.Daily;

    bool IsWaiting(TaskInfo row) => playertasklist[row.taskid].taskstatus == WaitFinish;

    bool AnyWaits(TaskInfo[] rows)
    {
        foreach (var row in rows)
        {
            if (IsWaiting(row))
                return true;
        }
        return false;
    }

    void Save() => World.Preferences.KeepDocument(Key, document ??= () =>
        new PlayerTaskList { time = playerTaskList.time, week = playerTaskList.week, list = [.. playertasklist.Values] });
}
