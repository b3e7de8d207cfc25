namespace Halvex;

/// <summary>The two team bars over the fixed map.</summary>
public class ArenaFightManager : ManagerBase
{
    /// <summary>Only shown: the lord of the abyss is as strong as those who face him.</summary>
    const int AbyssLevel = 120;

    // Bound by name from the document in assets/scenes.
    public ArenaFightHeadUIManager PlayerUI, EnemyUI;

    public void InitUI(Battle battle, FixedMapFight fight)
    {
        var player = Game.Menu.mainUIPlayerInfo;
        PlayerUI.InitUI(player.Nickname, Game.Role.level, Look.Face(player._playericon).Picture, fight.TeamLife);

        var first = fight.Enemies.FirstOrDefault();
        var (heroid, level) = fight switch
        {
            AbyssFight abyss => (abyss.Abyss.heroid, AbyssLevel),
            TowerFight tower => (first.InfoId, Game.gamedata.getClimbTowerInfo(tower.Floor).lv),
            _ => (first.InfoId, battle.EnemyList.Max(enemy => (int?)enemy.PlayerLevel) ?? 0),
        };
        var hero = Game.gamedata.getPlayerBaseInfo(heroid);
        EnemyUI.InitUI(hero.name, level, hero.id == 0 ? null : Look.Of(hero).Wearing(hero.skin).Picture, fight.EnemyLife);
    }

    public void UpdateUI(int teamLife, int enemyLife)
    {
        PlayerUI.UpdateUI(teamLife);
        EnemyUI.UpdateUI(enemyLife);
    }
}
