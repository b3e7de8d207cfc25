namespace Halvex;

/// <summary>One team as a row of figures.</summary>
public class FightTeamInfo : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Text? TeamName;
    public FightPlayerPrefabManager[] fightPlayerPrefabManagers;

    public static void OnLinkClick(FightPlayerPrefabManager cell) =>
        Game.alertManager.ShowAlertContent(Game.gamedata.getHeroLinkInfo(cell.Heroid) is { desc: not "" } bond ? bond.desc : "这位还没有缘分。");

    /// <summary>Records that name no slots stand in their order. One without a cell is left out.</summary>
    public void UpdateUI(List<PlayerClimbTowerHeroInfo> lineup, bool showclose)
    {
        Show();
        foreach (var cell in fightPlayerPrefabManagers)
            cell.Hide();

        var hasSlots = lineup.Exists(hero => hero.idx >= 1);
        foreach (var (order, hero) in lineup.Index())
            fightPlayerPrefabManagers.ElementAtOrDefault(hasSlots ? hero.idx : order)?.UpdateEnemyUI(hero);
        if (showclose)
            PlayerShowClose();
    }

    /// <summary>The player's team of the tower.</summary>
    public void PlayerUpdateClimbTower()
    {
        TeamName?.text = Game.Menu.mainUIPlayerInfo.Nickname;
        UpdateUI(Game.Menu.stageManager.climbTowerManager.GetPlayerClimbTowerHeroInfos(), showclose: false);
    }

    /// <summary>The guards of a floor. Above the top, the row hides.</summary>
    public void UpdateClimbTower(int climbtowerid)
    {
        var floor = Game.gamedata.getClimbTowerInfo(climbtowerid);
        if (floor.idx == 0)
        {
            Hide();
            return;
        }

        TeamName?.text = floor.name;
        UpdateUI(Lineup.Linked(Game.gamedata.GetClimbTowerHeroInfos(climbtowerid)), showclose: false);
    }

    public void PlayerShowClose()
    {
        foreach (var cell in fightPlayerPrefabManagers)
            cell.PlayerCutBtn.active = cell.Herouuid != 0;
    }

    public void OpenAdd()
    {
        foreach (var cell in fightPlayerPrefabManagers.Where(cell => cell.Heroid == 0))
            cell.OpenAdd();
    }
}
