using TurnState = Halvex.HalvexManager.TurnState;

namespace Halvex;

/// <summary>The phases of a battle: heroes, friends, enemies, and round again. It advances in steps, and a step is at most one action.</summary>
public sealed class TurnLoop(Battle battle)
{
    const int StepsAPhase = 10_000;

    int broken;         // steps in this phase
    bool hasBegun;
    bool locked = true; // a banner or an action has yet to be followed by a step
    bool rest;          // the heroes rest one after the other

    public TurnState GameTurnType { get; private set; }
    public int turn { get; private set; } = 1;

    /// <summary>Null while the battle goes on.</summary>
    public Wintype? Result { get; private set; }

    /// <summary>All is shown, and it is the player's turn to command a hero.</summary>
    public bool WaitsForPlayer => !locked && Result == null && !battle.IsAutomatic;

    public bool CanStep => Result == null && !WaitsForPlayer && (battle.Promotions.Candidate == null || battle.IsAutomatic);

    public void TakeStep()
    {
        if (!CanStep)
            return;
        locked = true;
        if (!hasBegun)
            Begin();
        else if (battle.Promotions.Candidate != null)
            battle.Promotions.ChooseByItself();
        else if ((battle.Playerlist.Count == 0 ? Wintype.Lose : battle.Mode.CheckEnd(battle)) is { } result)
            End(result);
        else if (GameTurnType == TurnState.Player)
            LetHeroAct();
        else if (GameTurnType == TurnState.Friend)
            LetFriendAct();
        else
            LetEnemyAct();
    }

    /// <summary>Ends the battle where it stands. The heroes keep what they have gained.</summary>
    public void End(Wintype result)
    {
        Result = result;
        KeepHeroes();
    }

    /// <summary>The player has given a command: the next one must wait until it is shown.</summary>
    internal void Lock() => locked = true;

    internal void RestAll() => locked = rest = true;

    void Begin()
    {
        hasBegun = true;
        battle.Referee.Settle();  // links may have struck while the teams were set up
        BeginPhase(TurnState.Player);
    }

    void BeginPhase(TurnState phase)
    {
        (GameTurnType, broken) = (phase, 0);
        battle.Control.ClearMarks();
        if (phase != TurnState.Friend || battle.FriendList.Count > 0)
            battle.Report(new BattleReport.PhaseBegan(phase, turn));
    }

    void LetHeroAct()
    {
        if (NextOf(battle.Playerlist) is not { } hero)
            EndPlayerPhase();
        else if (rest)
            Act(hero, hero.Rest);
        else if (!battle.IsAutomatic)
            locked = false;
        else if (battle.Control.HandOver() is { } halfDone)
            Act(halfDone, () => halfDone.PlayerNextStep());
        else
            Act(hero, hero.PlayerAutoMove);
    }

    void EndPlayerPhase()
    {
        rest = false;
        KeepHeroes();
        ChangeSides(battle.Playerlist, battle.FriendList);
        battle.Mode.AfterPlayerPhase(battle);
        BeginPhase(TurnState.Friend);
    }

    void LetFriendAct()
    {
        if (ActsNext(battle.FriendList))
            return;
        battle.UpdateFriendDistance();
        ChangeSides(battle.FriendList, battle.EnemyList);
        BeginPhase(TurnState.Enemy);
    }

    void LetEnemyAct()
    {
        if (ActsNext(battle.EnemyList))
            return;
        battle.UpdateEnemyDistance();
        ChangeSides(battle.EnemyList, battle.Playerlist);
        turn++;
        BeginPhase(TurnState.Player);
    }

    bool ActsNext(List<PlayerInfo> side)
    {
        if (NextOf(side) is not { } unit)
            return false;
        Act(unit, unit.PlayerAutoMove);
        return true;
    }

    // Equipment that lets its wearer act again could keep a phase going for ever.
    PlayerInfo? NextOf(List<PlayerInfo> side) => broken < StepsAPhase ? side.Find(unit => unit.PlayerActionState != PlayerState.End) : null;

    void Act(PlayerInfo unit, Func<Deed> action)
    {
        broken++;
        battle.Referee.Act(unit, action);
    }

    static void ChangeSides(List<PlayerInfo> done, List<PlayerInfo> next)
    {
        done.ForEach(unit => unit.Thaw());
        next.ForEach(unit => unit.GetReady());
    }

    void KeepHeroes() => battle.Playerlist.ForEach(battle.Leader.Keep);
}
