namespace Halvex.Tests;

/// <summary>Battles that know only the buffs that a test names.</summary>
static class SmallBattles
{
    /// <summary>It never fails, stacks, and lasts two actions.</summary>
    public static FightBuffInfo Buff(int id, FightBuffType type, int value) =>
        new() { id = id, bufftype1 = (int)type, value1base = value, random = 100, samelimit = 9, continuetime = 2 };

    public static Battle BattleWith(params FightBuffInfo[] buffs) => new(SmallTables.Of(("fightbuffinfo", [.. buffs])), new TestLeader());
}
