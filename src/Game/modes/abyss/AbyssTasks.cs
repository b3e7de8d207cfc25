using static Halvex.AbyssRewardManager;
using static Halvex.HalvexStruct.PlayerTaskStatus;

namespace Halvex;

/// <summary>The player's progress on the rewards of the abyss. What he leaves unclaimed lapses with its day or week.</summary>
public sealed class AbyssTasks(HalvexData tables)
{
    const string Key = "playerAbyssRewardInfo";

    readonly OrderedDictionary<int, PlayerTaskInfo> playertasklist = [];
    PlayerTaskList playerTaskList = new();
    List<TaskInfo> listrewardinfo = [];

    public void LoadTaskInfo()
    {
        (listrewardinfo, playerTaskList) = (tables.getAbyssRewardInfoList(), World.Preferences.GetDocument<PlayerTaskList>(Key) ?? new());
        foreach (var task in playerTaskList.list)
            playertasklist[task.taskid] = task with { tasklevel = 0, taskgroup = 0 };
    }

    public PlayerTaskInfo GetPlayerTaskInfo(int taskid) => playertasklist.GetValueOrDefault(taskid);

    public bool AnyFinished() => listrewardinfo.Exists(IsFinished);

    /// <summary>The rows of a tab, those that can be claimed first.</summary>
    public List<TaskInfo> Listed(TaskType tab) =>
        [.. listrewardinfo.Where(row => (TaskType)row.type == tab).OrderByDescending(IsFinished).ThenBy(row => row.taskid)];

    public bool IsFinished(TaskInfo row) => GetPlayerTaskInfo(row.taskid).taskstatus == Finish;

    /// <summary>Follows the abyss into its day and week, and takes over its counts; with <paramref name="add"/>, its last damage too.</summary>
    public void UpdatePlayerReward(PlayerAbyssInfo abyss, bool add)
    {
        var (isNewDay, isNewWeek) = (playerTaskList.time < abyss.abyssdaytime, playerTaskList.week != abyss.abyssweektime);
        foreach (var row in listrewardinfo)
        {
            var lapses = (TaskGroupType)row.taskgroup switch { TaskGroupType.AbyssDay => isNewDay, TaskGroupType.AbyssWeek => isNewWeek, _ => false };
            var task = (lapses ? default : GetPlayerTaskInfo(row.taskid)) with { taskid = row.taskid };
            task.taskvalue = (TaskType)row.type switch
            {
                TaskType.AbyssPointReward when add => int.CreateSaturating((long)task.taskvalue + abyss.abysslastdamage),
                TaskType.AbyssDayCountReward => abyss.abyssdaycount,
                TaskType.AbyssWeekCountReward => abyss.abyssweekcount,
                _ => task.taskvalue,
            };
            if ((TaskType)row.type != TaskType.AbyssRankDesc && task.taskstatus == WaitFinish && task.taskvalue >= row.needvalue)
                (task.taskstatus, task.taskvalue) = (Finish, row.needvalue);
            playertasklist[row.taskid] = task;
        }
        (playerTaskList.time, playerTaskList.week) = (Math.Max(playerTaskList.time, abyss.abyssdaytime), (int)abyss.abyssweektime);
        SaveTaskInfo();
    }

    /// <summary>Marks those of the rows as claimed that are finished, and returns them. To pay them is up to the caller.</summary>
    public List<TaskInfo> Claim(List<TaskInfo> rows)
    {
        var claimed = rows.FindAll(IsFinished);
        foreach (var row in claimed)
            playertasklist[row.taskid] = playertasklist[row.taskid] with { taskstatus = GetReward };
        SaveTaskInfo();
        return claimed;
    }

    void SaveTaskInfo()
    {
        playerTaskList.list = [.. playertasklist.Values];
        World.Preferences.SetDocument(Key, playerTaskList);
    }

    // Nothing in the game calls this.
    /// <summary>Only a row without progress takes the value; the others are just looked at again.</summary>
    public void AddTaskValue(TaskType tasktype, int value)
    {
        foreach (var row in listrewardinfo.Where(row => (TaskType)row.typevalue == tasktype))
        {
            var task = playertasklist.GetValueOrDefault(row.taskid, new() { taskid = row.taskid, taskvalue = value });
            playertasklist[row.taskid] = task.taskstatus == WaitFinish && task.taskvalue >= row.needvalue ? task with { taskstatus = Finish } : task;
        }
        SaveTaskInfo();
    }
}
