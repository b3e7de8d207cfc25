namespace Halvex;

/// <summary>The quick run: floor after floor is fought unseen, until one is lost, the top is reached or the player calls a halt.</summary>
public class AutoManager : ManagerBase
{
    const float PauseSeconds = 1;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;  // halt, and done
    public AutoPrefabManager[] Items;
    public Text status;

    // The last floors of this run, the oldest first.
    readonly List<int> climblist = [];

    bool waitclose, isFighting;
    int won;

    static ClimbTowerManager Tower => Game.Menu.climbTowerManager;

    /// <summary>Begins one of the day's runs.</summary>
    public void Run()
    {
        if (sceneObject.active || Game.alertManager.Refuses(Tower.Progress.QuickRunRefusal))
            return;
        Show();
        climblist.Clear();
        (waitclose, won) = (false, 0);
        btns.ShowOnly(0);
        UpdateUI();
        Tower.Progress.CountQuickRun();
        OpenFight();
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    // However the panel goes, no fight outlives it.
    protected override void OnHidden()
    {
        CancelAll();
        if (isFighting && Game.QuickFight)
            Game.DropBattle();
        isFighting = false;
    }

    void OnButtonClick(SceneObject widget)
    {
        if (isFighting)
        {
            waitclose = true;
            Game.alertManager.ShowAlertType(RtAlertInfo.ClimbTowerQuickFightClose);
        }
        else
        {
            Tower.climbTowerFightManager.Show();
        }
    }

    void OpenFight()
    {
        if (Game.adPayout.TakeClickBonus() is [_, ..] bonus)
            Game.Menu.Present(bonus);
        status.text = $"正在攻打第{Tower.Progress.Next}层……";
        isFighting = Tower.StartFloor(quick: true, Result);
        if (!isFighting)
            End();
    }

    void Result(BattleOutcome outcome)
    {
        isFighting = false;
        if (outcome.IsWon)
        {
            AddItem();
            AddList(Tower.Progress.Cleared);
        }

        if (outcome.IsWon && !waitclose)
            After(PauseSeconds, OpenFight, realTime: true);
        else
            End(outcome.IsWon ? "" : "战斗失败。");
    }

    void End(string why = "")
    {
        status.text = won > 0 ? $"{why}连过{won}层，收兵。" : $"{why}第{Tower.Progress.Next}层：{Tower.Progress.Condition}";
        btns.ShowOnly(1);
    }

    // What the floor pays, which the tower counts as won with it.
    static void AddItem() => Game.Menu.AddAitem(Tower.GetClimbFinishReward());

    void AddList(int floor)
    {
        if (climblist.Count == Items.Length)
            climblist.RemoveAt(0);
        climblist.Add(floor);
        status.text = $"已连过{++won}层";
        UpdateUI();
        Items[climblist.Count - 1].sceneObject.Pop();
        World.Audio.Play("coin");
    }

    void UpdateUI() => Items.Fill(climblist, (row, floor) => row.UpdateClimbUI(floor));

    // Nothing in the game calls these.

    const int LastTestRow = 3200;

    int idx = 1;

    /// <summary>For trying the rows out: draws one floor more with each call, and neither fights nor pays.</summary>
    public void Test()
    {
        if (idx > LastTestRow)
            CancelAll();
        else
            AddList(idx++);
    }
}

/// <summary>A row of the quick run: a floor that was won, and what it paid.</summary>
public class AutoPrefabManager : Component
{
    // Bound by name from the document in assets/scenes.
    public Text Name;
    public EnchantPrefabInfo[] Items;

    static HalvexManager Game => HalvexManager.instance;

    public void UpdateClimbUI(int floor) =>
        Show("通关" + Game.gamedata.getClimbTowerInfo(floor).name, Game.Menu.climbTowerManager.Progress.RewardOf(floor));

    void Show(string name, List<PlayerItemInfo> goods)
    {
        Name.text = name;
        Items.ShowRewards(goods);
    }

    // Nothing in the game calls this.
    public void UpdateUI(ShopInfo offer) => Show(offer.name, [.. offer.Goods]);
}
