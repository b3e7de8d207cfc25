namespace Halvex;

/// <summary>The tower: its next floors one above the other, and the doors to all that belongs to it.</summary>
public partial class ClimbTowerManager : ManagerBase
{
    const float DescentSeconds = 0.6f;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject shaft;
    public TowerStorey[] TeamInfos;     // from the next floor up
    public Text record;
    public ClimbRewardPlaneManager climbRewardPlaneManager;
    public ClimbTowerFightManager climbTowerFightManager;
    public ClimbTowerTeamInfoManager climbTowerTeamInfo;
    public ClimbTowerEquipManager climbTowerEquipManager;

    // The floor at the foot of the shaft, and the one that the player last saw there.
    int drawn, seen;

    public void Init()
    {
        LoadPlayerClimbTowerInfo();
        Rate(Progress.Team.Places);
        seen = Progress.Next;
        Game.adRewards[AdType.ClimbTowerQuickReward] = ClimbQuickAdReward;
        Game.adRewards[AdType.ClimbTowerQuickFight] = ClimbTowerQuickFight;
        Game.Menu.activityManager.AddScan(ClimbTowerEquipManager.UpdateClimbEquipActivity);
        Game.Menu.Dot("climbequip_btn").Ask(EquipTips.Any);
        Game.Menu.Dot("more_btn").Ask(EquipTips.Any);
    }

    public override void Show()
    {
        base.Show();
        climbTowerEquipManager.Hide();
        climbTowerFightManager.Hide();
        climbTowerTeamInfo.Hide();
        climbRewardPlaneManager.HideAlert();
        DrawFloors();
    }

    /// <summary>From the main menu's drawer, to which it closes again.</summary>
    public void ShowEquipment()
    {
        Show();
        climbTowerEquipManager.Open(ClimbTowerEquipManager.CloseType.ToMenu);
    }

    protected override void OnCreate() => btns.OnClick(OnButtonClick);

    // The floors move down only when the player can see it.
    protected override void OnFrame()
    {
        if (drawn != Progress.Next)
            DrawFloors();
        if (seen == drawn || climbTowerFightManager.sceneObject.active)
            return;

        var from = seen < drawn ? TeamInfos[0].sceneObject.size.Y : 0;
        seen = drawn;
        shaft.KillTweens();
        shaft.position.Y = from;
        shaft.MoveYTo(0, DescentSeconds).InRealTime();
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "fight_btn": climbTowerFightManager.Show(); break;
            case "close_btn": Hide(); break;
        }
    }

    void DrawFloors()
    {
        drawn = Progress.Next;
        record.text = Progress.IsAtTop ? "已登顶" : $"已过{Progress.Cleared}层";
        foreach (var (above, storey) in TeamInfos.Index())
            storey.Show(drawn + above, isNext: above == 0);
        climbRewardPlaneManager.UpdateUI();
    }
}
