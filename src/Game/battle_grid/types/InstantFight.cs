/*
 * Decides a fight by looping over the two unit lists, with no turn loop or referee. In each bout
 * the heroes strike first, then the enemies, and the fallen of a side are removed from the
 * battle's own lists just before that side's turn to strike.
 */
namespace Halvex;

/// <summary>A city fight without a board: the teams trade normal attacks, and all blows fall on the first who stands.</summary>
public sealed class InstantFight(Battle battle)
{
    const int Bouts = 30;

    public Wintype SimpleFight()
    {
        for (var bout = 0; bout < Bouts; bout++)
        {
            ClearSimplePlayer();
            if (battle.Playerlist.Count == 0)
                return Wintype.Lose;
            // False means that an attacker was left without a target. If the last attacker fells
            // the last enemy, Strike returns true and the count after ClearSimpleEnemy finds the
            // win.
            if (!Strike(battle.Playerlist, getSimpleEnemyInfo))
                return Wintype.Win;

            ClearSimpleEnemy();
            if (battle.EnemyList.Count == 0)
                return Wintype.Win;
            if (!Strike(battle.EnemyList, getSimplePlayerInfo))
                return Wintype.Lose;
        }
        // Enemies who hold out through all the bouts have won.
        return Wintype.Lose;
    }

    /// <summary>False when an attacker finds nobody left.</summary>
    static bool Strike(List<PlayerInfo> attackers, Func<PlayerInfo?> front)
    {
        foreach (var attacker in attackers)
        {
            // Looked up anew for each blow, so once the front unit falls the next attacker hits
            // the one behind it.
            if (front() is not { } target)
                return false;
            target.SimpleSkillEffect(attacker.PlayerAtkSkillId, attacker);
        }
        return true;
    }

    void ClearSimplePlayer() => battle.Playerlist.RemoveAll(unit => unit.PlayerHP < 1);
    void ClearSimpleEnemy() => battle.EnemyList.RemoveAll(unit => unit.PlayerHP < 1);

    PlayerInfo? getSimplePlayerInfo() => battle.Playerlist.Find(unit => unit.PlayerHP > 0);
    PlayerInfo? getSimpleEnemyInfo() => battle.EnemyList.Find(unit => unit.PlayerHP > 0);
}
