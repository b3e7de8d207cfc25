/*
 * Plays a tower floor on the fixed field and judges it by the floor's limit record. CheckEnd
 * returns null until the guards are gone or LastTurn has passed, and then turns the condition into
 * a win or a loss. A team without heroes has already lost before the turn loop asks.
 */
using GameType = Halvex.HalvexManager.GameType;
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>The guards of a floor of the tower. Its condition decides, when they have fallen or the turns have run out.</summary>
public sealed class TowerFight(int floor, IReadOnlyList<Hero> team, IReadOnlyList<Hero> guards, MapEnemyAddInfo bonus) : FixedMapFight(team, guards)
{
    const int NoneLeft = 0, FewLost = 1, LifeKept = 2, InTime = 3;

    /// <summary>The one that is fought for.</summary>
    public int Floor => floor;

    public override GameType Type => GameType.ClimbTowerFight;

    public override string NameIn(HalvexData tables) => tables.getClimbTowerInfo(floor).name;

    public ClimbTowerLimitInfo LimitIn(HalvexData tables) => tables.getClimbTowerLimitInfo(tables.getClimbTowerInfo(floor).limit);

    public override Wintype? CheckEnd(Battle battle)
    {
        if (battle.EnemyList.Count > 0 && battle.Loop.turn <= LastTurn)
            return null;
        var limit = LimitIn(battle.Tables);
        // With a limit value of 1, a team of five passes FewLost with four standing, even if
        // guards remain. LifeKept compares fractions, hence the cast: 500 of 1000 life is 0.5 and
        // meets a value of 50. An unlisted type counts as met.
        var isMet = limit.type switch
        {
            NoneLeft => battle.EnemyList.Count == 0,
            FewLost => Team.Count - battle.Playerlist.Count <= limit.value,
            LifeKept => (float)battle.Playerlist.CappedSum(hero => hero.PlayerHP) / TeamLife >= limit.value * 0.01f,
            InTime => battle.Loop.turn <= limit.value,
            _ => true,
        };
        return isMet ? Wintype.Win : Wintype.Lose;
    }

    protected override void Prepare(Battle battle) => battle.ModeBonus = _ => bonus;
}
