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
    IEnumerable<RedDot?> FinishTips => tabs.Dots;

    public override void Show()
    {
        base.Show();
        Abyss.TurnDay();
        tabs.OpenAtDot();
        ShowTab();
    }

    public void GetRewardTaskInfo(int taskid) => Claim([Game.gamedata.getAbyssRewardInfo(taskid)]);

    /// <summary>From all tabs at once.</summary>
    public void AutoGetActivityReward() => Claim(Game.gamedata.getAbyssRewardInfoList());

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        tabs.Init(ShowTab);
        list.Init(GetRewardTaskInfo);
        foreach (var (index, dot) in FinishTips.Index())
            dot?.Ask(() => Tasks.Listed(TaskType.AbyssRankDesc + index).Exists(Tasks.IsFinished));
    }

    void OnButtonClick(SceneObject widget)
    {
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
        Game.Menu.Present([.. claimed.SelectMany(RewardSlots.GetRewardList)]);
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
        var listselectrewardinfo = Tasks.Listed(taskType);
        list.Show(listselectrewardinfo, (cell, row) => AbyssRewardProfabInfo.UpdateUI(cell, row, Tasks.GetPlayerTaskInfo(row.taskid)));
        claimAll.interactable = Tasks.AnyFinished();
    }
}
