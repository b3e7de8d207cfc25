namespace Halvex;

/// <summary>What the abyss pays for damage and for fights, and what its ranks bring by mail.</summary>
public class AbyssRewardManager : ManagerBase
{
    public enum TaskGroupType { AbyssRankDesc = 1, AbyssDay, AbyssWeek }

    public enum TaskType { AbyssRankDesc = 1, AbyssPointReward, AbyssDayCountReward, AbyssWeekCountReward }

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Tabs tabs;
    public TaskList list;
    public Button claimAll;

    static AbyssManager Abyss => Game.Menu.abyssManager;
    static AbyssTasks Tasks => Abyss.Tasks;

    TaskType taskType => TaskType.AbyssRankDesc + tabs.Index;

    public override void Show()
    {
        base.Show();
        Abyss.TurnDay();
        ShowTab();
    }

    public void GetRewardTaskInfo(int taskid) => Claim([Game.gamedata.getAbyssRewardInfo(taskid)]);

    public void AutoGetActivityReward() => Claim(Tasks.Listed(taskType));

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        tabs.Init(ShowTab);
        list.Init(GetRewardTaskInfo);
        foreach (var (index, tab) in tabs.Leaves.Index())
            tab.dot?.Ask(() => Tasks.Listed(TaskType.AbyssRankDesc + index).Exists(Tasks.IsFinished));
    }

    static void Draw(HalvexTaskProfabInfo cell, TaskInfo row)
    {
        var task = Tasks.GetPlayerTaskInfo(row.taskid);
        if ((TaskType)row.type == TaskType.AbyssRankDesc)
            cell.Show(row, status: null, progress: null);
        else
            cell.Show(row, task.taskstatus, (Math.Min(task.taskvalue, row.needvalue), row.needvalue));
    }

    void OnButtonClick(SceneObject widget)
    {
        Log.Info(widget.name);
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "autoreward_btn": AutoGetActivityReward(); break;
        }
    }

    void Claim(List<TaskInfo> rows)
    {
        Abyss.TurnDay();
        var claimed = Tasks.Claim(rows);
        Game.Menu.Present([.. claimed.SelectMany(RewardSlots.Of)]);
        Game.Menu.songManager.AddPoint(claimed.Sum(row => row.point));
        UpdateSelectItem();
    }

    void ShowTab()
    {
        list.ScrollToTop();
        UpdateSelectItem();
    }

    void UpdateSelectItem()
    {
        var rows = Tasks.Listed(taskType);
        list.Show(rows, Draw);
        claimAll.interactable = rows.Exists(Tasks.IsFinished);
    }
}
