using static Halvex.HalvexStruct.PlayerTaskStatus;
using static Halvex.HalvexTaskManager;

namespace Halvex;

/// <summary>One task: what it asks, how far it is, and what it pays.</summary>
public class HalvexTaskProfabInfo : Component
{
    // Bound by name from the document in assets/scenes.
    public Text Name, Desc, PointCount, waiting;
    public Figure ValueCount;
    public Bar ValueSlider;
    public EnchantPrefabInfo[] Rewards;
    public SceneObject rewardbtn, finishbtn, pointTag;

    public int taskid;

    /// <summary>Is given the id of the task when its button is pressed.</summary>
    public Action<int>? claim;

    /// <summary>Shows a task of the task book as the player stands with it.</summary>
    public void UpdateUI(int taskid)
    {
        var game = HalvexManager.instance;
        var (row, book) = (game.gamedata.getTaskInfo(taskid), game.Menu.taskManager.Book);
        var task = book[taskid];
        var status = book.MayClaim(row, Util.GetHour()) ? Finish : task.taskstatus;

        // One that is done names the last goal that was paid.
        var goal = TaskBook.GoalOf(row, status == GetReward ? task with { tasklevel = task.tasklevel - 1 } : task);

        Show(row, status, row.type switch
        {
            // Their values are ids, which mean nothing to the player.
            _ when (TaskType)row.typevalue is TaskType.FinishStageID or TaskType.CardReward => (status == WaitFinish ? 0 : 1, 1),
            TaskBook.Tiered when status == GetReward => (goal, goal),
            TaskBook.Target or TaskBook.Tiered or TaskBook.Chore => (task.taskvalue, goal),
            _ => null,
        });
        if (row.type == TaskBook.Tiered)
            Desc.text = string.Format(row.desc, goal);
    }

    /// <summary>Shows a row as it is before any progress.</summary>
    public void UpdateUI(TaskInfo row)
    {
        var isTarget = row.type == TaskBook.Target;
        var ready = TaskBook.IsServed(row, Util.GetHour()) || (isTarget && row.needvalue <= 0);
        Show(row, ready ? Finish : WaitFinish, isTarget ? (0, row.needvalue) : null);
    }

    /// <summary>Shows a row of any table of tasks. Without progress it has no bar; without a status it only informs.</summary>
    public void Show(TaskInfo row, PlayerTaskStatus? status, (long Value, long Goal)? progress)
    {
        taskid = row.taskid;
        (Name.text, Desc.text) = (row.name, row.desc);
        (pointTag.active, PointCount.text) = (row.point > 0, $"+{row.point}");
        (rewardbtn.active, finishbtn.active) = (status == Finish, status == GetReward);
        waiting.text = status != WaitFinish ? "" : row.type == TaskBook.Meal ? "非饭点" : "未办完";
        Rewards.ShowRewards(RewardSlots.GetRewardList(row));

        ValueSlider.sceneObject.active = progress != null;
        if (progress is var (value, goal))
        {
            ValueSlider.value = (float)value / goal;
            ValueCount.Show(value, goal);
        }
    }

    protected override void OnCreate() => rewardbtn.OnClick(_ => claim?.Invoke(taskid));
}
