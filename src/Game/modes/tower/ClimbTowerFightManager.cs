namespace Halvex;

/// <summary>The next floor's guards against the player's team, with what the floor asks and pays.</summary>
public class ClimbTowerFightManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject quickFight, summit, prizeTitle;
    public Text DescText, runsLeft;
    public FightTeamInfo EnemyTeamInfo, PlayerTeamInfo;
    public EnchantPrefabInfo[] prizes;
    public RedDot equipTip;
    public AutoManager autoManager;

    static ClimbTowerManager Tower => Game.Menu.climbTowerManager;
    static TowerProgress Progress => Tower.Progress;

    /// <summary>It opens at the top too: the abyss still needs the team.</summary>
    public override void Show()
    {
        base.Show();
        autoManager.Hide();
        EnemyTeamInfo.UpdateClimbTower(Progress.Next);
        DescText.text = Progress.IsAtTop ? "塔已登顶，队伍还能去深渊。" : "通关条件：" + Progress.Condition;
        prizes.ShowRewards(Progress.IsAtTop ? [] : Progress.RewardOf(Progress.Next));
        PlayerTeamInfo.PlayerUpdateClimbTower();
        PlayerTeamInfo.OpenAdd();
        (summit.active, prizeTitle.active, quickFight.active) = (Progress.IsAtTop, !Progress.IsAtTop, Game.admode != 0);
        runsLeft.text = $"连战 {Math.Max(0, Progress.Saved.quickfightmax - Progress.Saved.quickfightcount)}/{Progress.Saved.quickfightmax}";
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        foreach (var cell in PlayerTeamInfo.fightPlayerPrefabManagers)
            cell.add = Tower.climbTowerTeamInfo.Show;
        equipTip.Ask(Tower.EquipTips.Any);
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "quickfight_btn" or "fight_btn" when Progress.Refusal == RtAlertInfo.EmpeyTeamLimit: AskForTeam(); break;
            case "quickfight_btn": AskForQuickRun(); break;
            case "fight_btn": Tower.FightFloor(); break;
            case "team_btn": Tower.climbTowerTeamInfo.Show(); break;
            case "equip_btn": Tower.climbTowerEquipManager.Open(ClimbTowerEquipManager.CloseType.ToTower); break;
            case "close_btn": Hide(); break;
        }
    }

    /// <summary>Opens the editor below the notice, so that whoever goes on finds himself where a team is made.</summary>
    static void AskForTeam()
    {
        Tower.climbTowerTeamInfo.Show();
        Game.alertManager.ShowAlertType(RtAlertInfo.EmpeyTeamLimit);
    }

    static void AskForQuickRun()
    {
        if (!Game.alertManager.Refuses(Progress.QuickRunRefusal))
            Game.Menu.shopManager.OpenAd(AdType.ClimbTowerQuickFight);
    }
}
