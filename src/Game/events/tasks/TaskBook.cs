using static Halvex.HalvexStruct.PlayerTaskStatus;
using static Halvex.HalvexTaskManager;

namespace Halvex;

/// <summary>The player's progress on every task: it counts what is reported, and knows what may be claimed.</summary>
public class TaskBook(HalvexData tables)
{
    // Values of a row's `type`. A chore is a target for which the day's crown does not wait.
    public const int Meal = 1, AllDailyDone = 2, Target = 3, Tiered = 4, Chore = 5;

    const string Key = "playerTaskInfo";

    // Of one task. Only a number that somebody has written into the saved game leaves more.
    const int MostClaimsAtOnce = 1000;

    readonly OrderedDictionary<int, PlayerTaskInfo> playertasklist = [];
    PlayerTaskList playerTaskList = new();
    Dictionary<TaskType, TaskInfo[]>? listeners;
    TaskInfo[] dailyTargets, dailyCrowns;
    Func<PlayerTaskList>? document;

    public List<TaskInfo> listtaskinfo { get; private set; } = [];

    public PlayerTaskInfo this[int taskid] => playertasklist.GetValueOrDefault(taskid);

    /// <summary>Loads the progress. The day turns only here, so several starts on one day count as one login.</summary>
    public void Load(long today)
    {
        var rows = listtaskinfo = tables.getTaskInfoList();
        listeners = rows.GroupBy(row => (TaskType)row.typevalue).ToDictionary(group => group.Key, group => group.ToArray());
        dailyTargets = [.. rows.Where(row => IsDaily(row) && row.type == Target)];
        dailyCrowns = [.. rows.Where(row => IsDaily(row) && row.type == AllDailyDone)];

        playerTaskList = World.Preferences.GetDocument<PlayerTaskList>(Key) ?? new();
        foreach (var task in playerTaskList.list.Length > 0 ? playerTaskList.list : rows.Select(Untouched))
            playertasklist[task.taskid] = task with { tasklevel = Math.Max(0, task.tasklevel) };

        foreach (var row in rows)
        {
            playertasklist[row.taskid] = playertasklist.TryGetValue(row.taskid, out var task)
                ? AtStart(row, task, newDay: playerTaskList.time < today)
                : Untouched(row);
        }
        playerTaskList.time = Math.Max(playerTaskList.time, today);
        Save();
    }

    /// <summary>Reports an event. It allocates nothing, for it comes with every kill of a battle.</summary>
    public void Report(TaskType tasktype, int value)
    {
        if (listeners == null)
            return;
        foreach (var row in listeners.GetValueOrDefault(tasktype, []))
            playertasklist[row.taskid] = AfterReport(row, playertasklist[row.taskid], value);

        if (!AnyWaits(dailyTargets) && AnyWaits(dailyCrowns))
        {
            foreach (var row in dailyCrowns.Where(IsWaiting))
                playertasklist[row.taskid] = playertasklist[row.taskid] with { taskstatus = Finish };
        }
        Save();
    }

    /// <summary>The tasks of a tab, those that are finished first.</summary>
    public List<TaskInfo> Listed(TaskGroup group, int viplevel) =>
    [
        .. listtaskinfo.Where(row => (TaskGroup)row.taskgroup == group && IsListed(row, viplevel))
            .OrderByDescending(IsFinished).ThenBy(row => row.taskid),
    ];

    public bool AnyFinished(TaskGroup group, int viplevel)
    {
        foreach (var row in listtaskinfo)
        {
            if ((TaskGroup)row.taskgroup == group && IsListed(row, viplevel) && IsFinished(row))
                return true;
        }
        return false;
    }

    /// <summary>A meal is never finished: it is served by the hour.</summary>
    public bool MayClaim(TaskInfo row, int hour) => IsFinished(row) || (IsServed(row, hour) && IsWaiting(row));

    /// <summary>Marks one claim as made. To pay it is up to the caller.</summary>
    public void Claim(TaskInfo row)
    {
        var task = playertasklist[row.taskid];
        task.tasklevel++;
        task.taskstatus = row.type == Tiered ? StatusOfTier(row, task) : GetReward;
        playertasklist[row.taskid] = task;
        Save();
    }

    /// <returns>A task once for each claim: a tiered one may come several times.</returns>
    public List<TaskInfo> ClaimAll(TaskGroup group, int viplevel)
    {
        List<TaskInfo> claimed = [];
        foreach (var row in Listed(group, viplevel))
        {
            for (var claims = 0; claims < MostClaimsAtOnce && IsFinished(row); claims++)
            {
                Claim(row);
                claimed.Add(row);
            }
        }
        return claimed;
    }

    public static bool IsServed(TaskInfo row, int hour) => row.type == Meal && row.timestart <= hour && hour < row.timeend;

    public static int GoalOf(TaskInfo row, PlayerTaskInfo task) =>
        row.type == Tiered ? int.CreateSaturating((task.tasklevel + 1L) * row.addvalue) : row.needvalue;

    static PlayerTaskInfo Untouched(TaskInfo row) => new() { taskid = row.taskid, taskgroup = row.taskgroup };

    static PlayerTaskInfo AtStart(TaskInfo row, PlayerTaskInfo task, bool newDay)
    {
        if (newDay && IsDaily(row))
            (task.taskstatus, task.taskvalue) = (WaitFinish, 0);

        if (row.type == Tiered)
            task.taskstatus = StatusOfTier(row, task);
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

    static PlayerTaskStatus StatusOfTier(TaskInfo row, PlayerTaskInfo task) =>
        row.max != 0 && GoalOf(row, task) >= row.max ? GetReward : task.taskvalue >= GoalOf(row, task) ? Finish : WaitFinish;

    // Of the stipends, only that of the player's own rank.
    static bool IsListed(TaskInfo row, int viplevel) => (TaskType)row.typevalue != TaskType.CardReward || row.needvalue == viplevel;

    static bool IsDaily(TaskInfo row) => (TaskGroup)row.taskgroup == TaskGroup.Daily;

    bool IsWaiting(TaskInfo row) => this[row.taskid].taskstatus == WaitFinish;

    bool IsFinished(TaskInfo row) => this[row.taskid].taskstatus == Finish;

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
