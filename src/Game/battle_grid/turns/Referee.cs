namespace Halvex;

/// <summary>What a unit has done with its turn. After <see cref="None"/> it still has it.</summary>
public enum Deed { None, Stood, Struck, Rested }

/// <summary>Sees an action through to its one end: all casts, the fallen, spent anger, a promotion.</summary>
public sealed class Referee(Battle battle)
{
    const int KillExperience = 6;

    /// <summary>The unit whose action has begun and not ended.</summary>
    public PlayerInfo? Actor { get; private set; }

    public void Act(PlayerInfo unit, Func<Deed> action)
    {
        Actor = unit;
        var deed = action();
        if (deed == Deed.None)
        {
            Actor = null;
            return;
        }

        Settle();
        switch (deed)
        {
            case var _ when unit.PlayerHP < 1: Close(unit); break;
            case Deed.Rested: RestFinish(unit); break;
            case Deed.Struck when unit.HasSpentSoul: SoulSkillFinish(unit); break;
            case Deed.Struck when unit.ShowAngrySkillType: AngrySkillFinish(unit); break;
            case Deed.Struck: AtkFinish(unit); break;
            default: Conclude(unit); break;
        }
    }

    /// <summary>Plays out whatever waits, and whatever that sets off.</summary>
    public void Settle()
    {
        do
        {
            battle.Casts.PlayAll();
            battle.AnswerDamage();
            battle.Units.ToList().ForEach(TakeOffIfSlain);
        }
        while (!battle.Casts.IsEmpty || battle.DamageList.Count > 0);
    }

    /// <summary>A blow or skill has finished the action once already. What that sets off comes twice, and the tables count on that.</summary>
    internal void EndTurn(PlayerInfo unit)
    {
        unit.FinishAction();
        Settle();
        Close(unit);
    }

    void AtkFinish(PlayerInfo unit)
    {
        unit.AtkFinishAddFuZhuAngerValue();
        Conclude(unit);
    }

    void AngrySkillFinish(PlayerInfo unit) => AtkFinish(unit);

    // After this one the supporters get nothing.
    void SoulSkillFinish(PlayerInfo unit) => Conclude(unit);

    // It has finished its action already.
    void RestFinish(PlayerInfo unit) => Close(unit);

    void Conclude(PlayerInfo unit)
    {
        SpendAnger();
        unit.CheckLostLife();
        if (!battle.Promotions.Offer(unit))
            EndTurn(unit);
    }

    void Close(PlayerInfo unit)
    {
        SpendAnger();
        Actor = null;
        battle.Report(new BattleReport.ActionEnded(unit));
    }

    void SpendAnger()
    {
        foreach (var unit in battle.Units)
            unit.SpendAnger();
    }

    // What there was to tell of its life is told.
    void TakeOffIfSlain(PlayerInfo unit)
    {
        if (unit.PlayerHP < 1)
            Death(unit);
    }

    void Death(PlayerInfo unit)
    {
        if (unit.ReviveByLink())
            return;
        Actor?.GainExperience(KillExperience);
        if (unit.IsEnemy)
            battle.Points.AddPoint(battle.Mode.PointsForKill);
        Leave(unit);
    }

    void Leave(PlayerInfo unit)
    {
        if (unit.PlayerMoveType == PlayerType.Player)
            battle.Leader.Keep(unit);

        var (silver, gold) = battle.Type == HalvexManager.GameType.Normal ? battle.Leader.Loot(paid: unit.IsEnemy) : default;
        battle.PlayerQuit(unit);
        battle.Report(new BattleReport.Fell(unit, silver, gold));
    }
}
