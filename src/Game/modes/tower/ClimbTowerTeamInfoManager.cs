namespace Halvex;

/// <summary>The editor of the tower's team. It works on a copy, which counts only when it is confirmed.</summary>
public class ClimbTowerTeamInfoManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public FightTeamInfo PlayerTeamInfo;
    public HeroSelectPlayer heroSelectPlayer;
    public Text placed;

    TowerTeam playerClimbTowerHeroInfoList = new([]);

    static ClimbTowerManager Tower => Game.Menu.climbTowerManager;

    public override void Show()
    {
        base.Show();
        playerClimbTowerHeroInfoList = Tower.GetPlayerClimbTowerHeroInfoList();
        heroSelectPlayer.Show();
        UpdateSelfTeam();
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        heroSelectPlayer.selectPlayerClick = AddPlayerClick;
        heroSelectPlayer.marks = (card, hero) =>
        {
            card.UpdatePlayerFight(true);
            card.UpdatePlayerSelect(playerClimbTowerHeroInfoList.SlotOf(hero.uuid) != null);
        };
        foreach (var cell in PlayerTeamInfo.fightPlayerPrefabManagers)
        {
            cell.cut = () => OnFightPlayerClick(cell);
            cell.add = () => Game.alertManager.ShowContent("点下面的武将，就能上阵。");
        }
    }

    void OnButtonClick(SceneObject widget)
    {
        if (widget.name == "confirm_btn")
        {
            Tower.SetPlayerClimbTowerHeroInfoList(playerClimbTowerHeroInfoList);
            Tower.climbTowerFightManager.Show();
        }
        Hide();
    }

    void AddPlayerClick(int uuid)
    {
        if (playerClimbTowerHeroInfoList.AddPlayerInfo(uuid))
            UpdateSelfTeam();
        if (playerClimbTowerHeroInfoList.SlotOf(uuid) is { } slot)
            PlayerTeamInfo.fightPlayerPrefabManagers[slot].PlayerIdleBg.Bump();
        else
            Game.alertManager.ShowAlertType(RtAlertInfo.TeamFull);
    }

    void OnFightPlayerClick(FightPlayerPrefabManager cell)
    {
        playerClimbTowerHeroInfoList.RemovePlayerInfo(cell.Herouuid);
        UpdateSelfTeam();
    }

    void UpdateSelfTeam()
    {
        PlayerTeamInfo.TeamName?.text = Game.Menu.mainUIPlayerInfo.Nickname;
        PlayerTeamInfo.UpdateUI(Lineup.Of(playerClimbTowerHeroInfoList.HeroesIn(Game.playermanager)), showclose: true);
        PlayerTeamInfo.OpenAdd();
        placed.text = $"上阵 {playerClimbTowerHeroInfoList.Count}/{TowerTeam.Slots}";
        heroSelectPlayer.UpdatePlayerinfo();
    }
}
