namespace Halvex;

/// <summary>A fight beside all else: nobody sees it, and the player goes about his business.</summary>
public sealed class UnseenFight(Battle battle, Action<BattleOutcome> ended)
{
    readonly BattleRunner runner = new(battle, view: null);

    /// <summary>True once it is over, and its outcome told.</summary>
    public bool Advance()
    {
        runner.Advance();
        if (battle.Loop.Result is not { } result)
            return false;
        ended(new(battle, result, GaveUp: false));
        return true;
    }
}
