/*
 * Checks how a unit gains, holds, applies and loses fight buffs. Each test builds a battle whose
 * table has just the buffs it needs, gives them to one unit and then fires turn events by hand.
 * The expected numbers rest on the unit made at the end of the class and on the defaults of Buff:
 * never failing, up to nine at once, lasting two turns.
 */
using static Halvex.HalvexStruct.FightBuffType;
using static Halvex.Tests.SmallBattles;

namespace Halvex.Tests;

public class FightBuffTests
{
    /// <summary>
    /// A chance of c wins c + 1 times in a hundred, so 1 gives about 200 of 10000 and 99 gives all
    /// of them. 0 is the exception and never wins. The seed keeps the count the same on each run.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 150, 250)]    // two in a hundred
    [InlineData(99, 10000, 10000)]
    public void A_chance_wins_one_more_than_it_says(int chance, int least, int most)
    {
        Chance.Seed(1);
        Assert.InRange(Enumerable.Range(0, 10000).Count(_ => PlayerInfo.CheckRandom(chance)), least, most);
    }

    /// <summary>
    /// With a limit of 3, a later gain also raises the entries already held: the first goes to 10
    /// and then to 20, cut to 15 by the maximum, the second to 10, and the third stays at 0. The
    /// total takes the plain 10 each time and so reaches 30, past that maximum. With a limit of 1
    /// the second and third gains are refused.
    /// </summary>
    [Theory]
    [InlineData(1, 100, 10, "0×0")]
    [InlineData(3, 100, 30, "15×2 10×1 0×0")]
    [InlineData(3, 0, 0, "")]
    public void Gaining_a_buff_three_times(int samelimit, int chance, int total, string held)
    {
        var buff = Buff(1, AtkAddP, 10);
        (buff.samelimit, buff.random, buff.value1max) = (samelimit, chance, 15);
        var unit = Unit(BattleWith(buff));

        unit.AddFightBuffs([1, 1, 1]);

        Assert.Equal(total, unit.fightbuffAddInfo.AtkAddP);
        Assert.Equal(held, string.Join(' ', unit.fightbuffValueInfos.Select(entry => $"{entry.value}×{entry.count}")));
    }

    /// <summary>
    /// The healing is 60 whatever life is left, but stops at the maximum of 500. The Lost50 kind
    /// needs less than half: 250 of 500 gets nothing, 245 gets 60. Anger may fall below zero.
    /// </summary>
    [Theory]
    [InlineData(Shield, 300, 300, 50, 0)]
    [InlineData(ShieldInt, 300, 300, 20, 0)]
    [InlineData(RecoverAngerValue, 300, 300, 0, 10)]
    [InlineData(RemitAngry, 300, 300, 0, -10)]
    [InlineData(RecoverHPPValue, 300, 360, 0, 0)]
    [InlineData(RecoverHPPValue, 490, 500, 0, 0)]
    [InlineData(RecoverHPPValueLost50, 250, 250, 0, 0)]
    [InlineData(RecoverHPPValueLost50, 245, 305, 0, 0)]
    public void Some_buffs_act_at_once_and_are_not_held(FightBuffType type, int hp, int expectedHp, int shield, int anger)
    {
        var unit = Unit(BattleWith(Buff(1, type, 10)));
        unit.PlayerHP = hp;

        unit.AddFightBuff(1, source: unit);

        Assert.Equal((expectedHp, shield, anger), (unit.PlayerHP, unit.PlayerShield, unit.PlayerAngry));
        Assert.Empty(unit.fightbuffValueInfos);
    }

    /// <summary>
    /// CutHpTurn takes a tenth of the life that is left, 50 and then 45, while DamageHp10 takes 5
    /// percent of the maximum, 25 both times. The third turn must change nothing, as the buffs last
    /// two.
    /// </summary>
    [Theory]
    [InlineData(TurnFinishDamage, 3, 440, 380)]   // 30% of the source's skill attack
    [InlineData(FireIgnorgeDamage, 1, 439, 378)]  // 200 × 0.3 is a hair above 60 in single precision
    [InlineData(CutHpTurn, 10, 450, 405)]
    [InlineData(RecoverHpTurn, 2, 510, 520)]
    [InlineData(DamageHp10, 5, 475, 450)]
    public void Effects_over_time_last_their_turns(FightBuffType type, int value, int afterOne, int afterTwo)
    {
        var unit = Unit(BattleWith(Buff(1, type, value)));
        unit.AddFightBuff(1, source: unit);

        Assert.Equal([afterOne, afterTwo, afterTwo], [Turn(), Turn(), Turn()]);

        int Turn()
        {
            unit.FightBuffTurn();
            return unit.PlayerHP;
        }
    }

    /// <summary>
    /// The same buff is oil without a source and fire with one. Oil marks the unit as burning but
    /// costs no life. Fire takes its place despite the limit of 1, and oil that comes later does
    /// not push the fire out again: the turn still costs 61.
    /// </summary>
    [Fact]
    public void Oil_burns_nobody_and_gives_way_to_fire()
    {
        var fire = Buff(1, FireIgnorgeDamage, 1);
        fire.samelimit = 1;
        var unit = Unit(BattleWith(fire));

        unit.AddFightBuff(1);
        unit.FightBuffTurn();
        Assert.Equal((500, true), (unit.PlayerHP, unit.IsBurning));

        unit.AddFightBuff(1, source: unit);
        unit.AddFightBuff(1);
        unit.FightBuffTurn();
        Assert.Equal(439, unit.PlayerHP);
        Assert.Single(unit.fightbuffValueInfos);
    }

    /// <summary>
    /// With turn type 1 only AtkBuffTurn counts this buff down. The other three events would have
    /// ended it at once, since it has a single turn to live.
    /// </summary>
    [Fact]
    public void A_buff_is_counted_down_only_by_its_own_event()
    {
        var buff = Buff(1, AtkAddP, 10);
        (buff.turntype, buff.continuetime) = (1, 1);
        var unit = Unit(BattleWith(buff));
        unit.AddFightBuff(1);

        unit.FightBuffTurn();
        unit.AngryFightBuffTurn();
        unit.DamageLimitHpTurn();
        Assert.Equal(10, unit.fightbuffAddInfo.AtkAddP);

        unit.AtkBuffTurn();
        Assert.Equal(0, unit.fightbuffAddInfo.AtkAddP);
    }

    /// <summary>
    /// The first call brings the three entries of buff 1 down to one turn. The second removes the
    /// first entry, whereupon the next moves into its place and is skipped, and then removes the
    /// third. One is left with a turn to go. The total stays at 3 × 10 + 5 = 35, because this way
    /// of counting takes nothing back.
    /// </summary>
    [Fact]
    public void Counted_down_by_its_id_a_buff_keeps_its_totals_and_one_that_moves_up_is_passed_over()
    {
        var unit = Unit(BattleWith(Buff(1, AtkAddP, 10), Buff(2, AtkAddP, 5)));
        unit.AddFightBuffs([1, 1, 1, 2]);

        unit.BuffTurnId(1);
        Assert.Equal(4, unit.fightbuffValueInfos.Count);
        unit.BuffTurnId(1);

        Assert.Equal([(1, 1), (2, 2)], unit.fightbuffValueInfos.Select(held => (held.buffid, held.continuetime)));
        Assert.Equal(35, unit.fightbuffAddInfo.AtkAddP);
    }

    /// <summary>
    /// Buff 3 is no debuff and is not drawn, so both draws give the slow one: 2 × -2 = -4. Its
    /// limit of 1 does not stop the second, because a drawn debuff leaves no entry to be counted.
    /// </summary>
    [Fact]
    public void A_random_debuff_is_drawn_from_the_debuffs_and_never_counts_as_held()
    {
        var slow = Buff(2, MoveAdd, -2);
        (slow.debufftype, slow.samelimit) = (1, 1);
        var unit = Unit(BattleWith(Buff(1, RandomAddDebuff, 0), slow, Buff(3, DefAddP, 5)));

        unit.AddFightBuffs([1, 1]);

        Assert.Equal((-4, 0, false), (unit.PlayerAction, unit.fightbuffAddInfo.DefAddP, unit.CheckBuffId(2)));
    }

    static PlayerInfo Unit(Battle battle) => new(battle) { PlayerHP = 500, PlayerHPMax = 500, PlayerSkillAtk = 200, PlayerAngryMax = 100 };
}
