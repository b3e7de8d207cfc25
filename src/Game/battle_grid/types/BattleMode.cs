using GameType = Halvex.HalvexManager.GameType;
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex;

/// <summary>What differs from one type of grid battle to the next: its field and teams, and when it is over.</summary>
public abstract class BattleMode
{
    public abstract GameType Type { get; }

    /// <summary>For the plate over the field.</summary>
    public abstract string NameIn(HalvexData tables);

    /// <summary>The heroes fight by themselves, whatever the player's option says.</summary>
    public virtual bool IsAlwaysAutomatic => false;

    /// <summary>How long the field is shown before the first banner.</summary>
    public virtual float OpeningSeconds => 1;

    /// <summary>0 where kill points play no part.</summary>
    public virtual int PointsForKill => 0;

    /// <summary>No result is shown over the field: the player is back in the menu at once.</summary>
    public virtual bool EndsInMenu => false;

    /// <summary>Lays the field and sets the teams on it, ready for the first step.</summary>
    /// <exception cref="InvalidDataException">The tables don't describe a field that can be played.</exception>
    public Battle SetUp(HalvexData tables, ILeader leader)
    {
        var battle = CreateMap(tables, leader);
        battle.UpdateEnemyDistance();
        battle.UpdateFriendDistance();
        battle.FriendList.ForEach(friend => friend.FinishAction());
        battle.ClearMpInfo();
        return battle;
    }

    /// <summary>Asked before every step while a hero stands. Null: the fight goes on.</summary>
    public virtual Wintype? CheckEnd(Battle battle) => battle.EnemyList.Count == 0 ? Wintype.Win : null;

    public virtual void AfterPlayerPhase(Battle battle) { }

    protected abstract Battle CreateMap(HalvexData tables, ILeader leader);

    /// <summary>The team, with the links switched on that hold within it.</summary>
    protected static List<Hero> Linked(Battle battle, IReadOnlyList<Hero> team)
    {
        var links = battle.Tables.teamLinkManager.getPlayerTeamLinkInfo(team);
        return [.. team.Select(hero => links.TryGetValue(hero.InfoId, out var link) ? hero with { herolinkon = link.linkon } : hero)];
    }
}

/// <summary>How a grid battle has ended. To give up is to lose.</summary>
public sealed record BattleOutcome(Battle Battle, Wintype Result, bool GaveUp)
{
    public bool IsWon => Result == Wintype.Win;

    /// <summary>What the enemies have taken: the score of the boat race.</summary>
    public long Damage => Battle.EnmeyDefDamage;

    public int AbyssScore => int.CreateSaturating(Damage);

    /// <summary>The condition of a tower's floor, if it was the condition that decided.</summary>
    public string LimitText =>
        Battle.Mode is TowerFight tower && !GaveUp && Battle.Playerlist.Count > 0 ? tower.LimitIn(Battle.Tables).desc : "";
}
