namespace Halvex;

/// <summary>The panel for achievements. No table lists any, so the menu has no door to it, and it pays nothing.</summary>
public class HalvexAchievementManager : ManagerBase
{
    public enum TaskType { AllFinish = 2, ExpUse, Random, Soldier, Equip, Gold, Exp, BaseMap, Enchant, ActivityPower, AllPower }

    // Bound by name from the document in assets/scenes.
    public SceneObject close;
    public Tabs tabs;
    public TaskList list;

    public readonly List<TaskInfo> listtaskinfo = [];

    protected override void OnCreate()
    {
        close.OnClick(_ => Hide());
        tabs.Init(UpdateSelectItem);
        list.Init(OnRewardClick);
    }

    static void OnRewardClick(int taskid) => Log.Info($"reward_btn {taskid}");

    void UpdateSelectItem() => list.Show(listtaskinfo, (cell, row) => cell.UpdateUI(row));

    // Nothing in the game calls these.

    public int tasktype => tabs.Index + 1;

    public void Init()
    {
        Log.Info($"{listtaskinfo.Count}");
        UpdateSelectItem();
    }
}
