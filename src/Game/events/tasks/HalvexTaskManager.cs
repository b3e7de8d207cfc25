namespace Halvex;

/// <summary>The task panel. It counts at once whatever the game reports, and draws only while it shows.</summary>
public class HalvexTaskManager : ManagerBase
{
    public enum TaskGroup { Daily = 1, Login, PlayerLevel, AutoAdd }

    public enum TaskType
    {
        AllFinish = 2, ExpUse, Random, Soldier, Equip, Gold, Exp, BaseMap, Enchant, ActivityPower, AllPower, Login, LeaderLv, LotteryHero,
        LotteryEquip, FinishStage, ADReward, FinishStageID, CardReward, StageMax, LevelUpCard, UnlockCard, KillEnemy, UseSKill, PlayCount,
        KillShu, KillWei, KillWu, KillQun, KillBoss,
    }

    const int Guide = 14;

    static readonly TaskGroup[] Groups = Enum.GetValues<TaskGroup>();

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Tabs tabs;
    public TaskList list;
    public Button claimAll;
    public RedDot claimAllTip;

    List<TaskInfo> listselecttaskinfo = [];
    SaveWatch save;
    int hourShown;

    public TaskBook Book { get; } = new(Game.gamedata);

    TaskGroup taskGroup => TaskGroup.Daily + tabs.Index;
    static RedDot FinishTip => Game.Menu.Dot("task_btn");
    IEnumerable<RedDot?> FinishTips => tabs.Dots;

    public void Init()
    {
        Book.Load(Util.GetTimeToday());
        Game.Holdings.Reported += Count;
        CountStipend();
        FinishTip.Ask(() => Groups.Any(AnyFinished));
    }

    public void AddTaskValue(TaskType tasktype, int value) => Book.Report(tasktype, value);

    public override void Show()
    {
        base.Show();
        Game.guideManager.SetGuideStep(Guide);
        CountStipend();
        tabs.OpenAtDot();
        ShowTab();
    }

    public void GetRewardTaskInfo(int taskid)
    {
        var row = Game.gamedata.getTaskInfo(taskid);
        if (!Book.MayClaim(row, Util.GetHour()))
            return;
        Book.Claim(row);
        Pay([row]);
    }

    /// <summary>From all tabs at once.</summary>
    public void AutoGetActivityReward() => Pay([.. Groups.SelectMany(group => Book.ClaimAll(group, Game.Role.viplevel))]);

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        tabs.Init(ShowTab);
        list.Init(OnRewardClick);
        claimAllTip.Ask(() => Groups.Any(AnyFinished));
        foreach (var (index, dot) in FinishTips.Index())
            dot?.Ask(() => AnyFinished(TaskGroup.Daily + index));
    }

    protected override void OnFrame()
    {
        if (save.HasChanged() || hourShown != Util.GetHour())
            UpdateSelectItem();
    }

    static void Pay(List<TaskInfo> claimed)
    {
        Game.Menu.Present([.. claimed.SelectMany(RewardSlots.GetRewardList)]);
        Game.Menu.songManager.AddPoint(claimed.Sum(row => row.point));
    }

    void CountStipend() => AddTaskValue(TaskType.CardReward, Game.Role.viplevel);

    void Count(Feat feat)
    {
        if (feat.Task is { } task)
            AddTaskValue(task, feat.Count);
    }

    bool AnyFinished(TaskGroup group) => Book.AnyFinished(group, Game.Role.viplevel);

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "autoreward_btn": AutoGetActivityReward(); break;
        }
    }

    void OnRewardClick(int taskid)
    {
        Log.Info($"reward_btn {taskid}");
        GetRewardTaskInfo(taskid);
    }

    // A veteran's claims would fill the first screens.
    void ShowTab()
    {
        UpdateSelectItem();
        list.ScrollTo(Math.Max(0, listselecttaskinfo.FindIndex(row => Book[row.taskid].taskstatus != PlayerTaskStatus.GetReward)));
    }

    void UpdateSelectItem()
    {
        hourShown = Util.GetHour();
        listselecttaskinfo = Book.Listed(taskGroup, Game.Role.viplevel);
        list.Show(listselecttaskinfo, (cell, row) => cell.UpdateUI(row.taskid));
        claimAllTip.Refresh();
        claimAll.interactable = claimAllTip.IsLit;
    }

    // Nothing in the game calls this.
    public PlayerTaskInfo GetPlayerTaskInfo(int taskid) => Book[taskid];
}
