/*
 * Checks the rules inside the unit's own properties: what is added when a stat is read, and what
 * is cut, raised or refused when a value is written. The battles have empty tables, so the numbers
 * come from the test alone. As a setter works on the change from the old value, the tests first
 * set a starting value, then the buff, and only then write the value that counts.
 */
namespace Halvex.Tests;

public class UnitPropertyTests
{
    static PlayerInfo Unit(FightBuffAddInfo buffs) => new(new Battle(new(), new TestLeader())) { fightbuffAddInfo = buffs };

    /// <summary>
    /// Attack is 101 plus 10 + 5 percent, 116.15, and is rounded up to 117. The damage bonus is the
    /// plain 3 plus 10 scaled by anger at 55 of 100: 8.5, read as 9.
    /// </summary>
    [Fact]
    public void Stats_are_read_with_the_buffs_on_top()
    {
        var unit = Unit(new()
        {
            AtkAddP = 10,
            LuanJinTuo = 5,
            TechniqueAddP = 2,
            DamageAdd = 3,
            AngerDamageAdd = 10,
            AngerSkillDamageRemitDefDouble = 4,
        });
        unit.equipbuffAddInfo = new() { TechniqueAddP = 1 };
        (unit.PlayerATK, unit.PlayerTechnique, unit.PlayerAngryMax, unit.PlayerAngry, unit.PlayerProType) = (101, 41, 100, 55, 4);

        Assert.Equal((117, 8, 9, 8), (unit.PlayerATK, unit.PlayerTechnique, unit.PlayerDamageAdd, unit.PlayerAngryDamageRemit));
    }

    /// <summary>
    /// The written value is taken as a change from 10. To write 20 gains 10, which becomes 15 with
    /// half as much again and 5 with half cut off. The same cut halves a loss, so writing 0 leaves
    /// 5. Frozen anger does not move at all, and without a buff it may go below zero.
    /// </summary>
    [Theory]
    [InlineData(nameof(FightBuffAddInfo.AngryValueMax), 20, 150, 120)]
    [InlineData(nameof(FightBuffAddInfo.AddAngerRecover), 50, 20, 25)]
    [InlineData(nameof(FightBuffAddInfo.RemitAngryAdd), 50, 20, 15)]
    [InlineData(nameof(FightBuffAddInfo.RemitAngryAdd), 50, 0, 5)]
    [InlineData(nameof(FightBuffAddInfo.FrozenAngrySkil), 1, 0, 10)]
    [InlineData(nameof(FightBuffAddInfo.FrozenAngrySkil), 0, -5, -5)]
    public void Anger_from_10(string buff, int value, int written, int expected)
    {
        var unit = Unit(new());
        (unit.PlayerAngryMax, unit.PlayerAngry) = (100, 10);
        // Needs a public field of a class: with a property GetField would find nothing, and with a
        // struct the value would go into a boxed copy.
        typeof(FightBuffAddInfo).GetField(buff)!.SetValue(unit.fightbuffAddInfo, value);

        unit.PlayerAngry = written;

        Assert.Equal(expected, unit.PlayerAngry);
    }

    /// <summary>
    /// Of the gain of 50 a fifth is lost, which leaves 140. The loss of 60 goes through whole.
    /// </summary>
    [Theory]
    [InlineData(150, 140)]
    [InlineData(40, 40)]
    public void Only_gains_of_shield_are_cut(int written, int expected)
    {
        var unit = Unit(new());
        unit.PlayerShield = 100;
        unit.fightbuffAddInfo.ShieldAddRemit = 20;

        unit.PlayerShield = written;

        Assert.Equal(expected, unit.PlayerShield);
    }

    /// <summary>
    /// The limit itself still counts as low: 100 is exactly a fifth of 500, and 101 is above it.
    /// </summary>
    [Theory]
    [InlineData(100, true)]
    [InlineData(101, false)]
    public void A_fifth_of_500_life_is_low(int hp, bool low)
    {
        var unit = Unit(new());
        (unit.PlayerHPMax, unit.PlayerHP) = (500, hp);

        Assert.Equal(low, unit.CheckHp());
    }

    /// <summary>
    /// Only the enemy in place 0 is spared. His life can still rise, or the starting 100 could not
    /// be set.
    /// </summary>
    [Theory]
    [InlineData(PlayerType.Enemy, 0, 100)]
    [InlineData(PlayerType.Enemy, 1, 10)]
    [InlineData(PlayerType.Player, 0, 10)]
    public void The_boss_of_the_abyss_loses_no_life(PlayerType side, int place, int expected)
    {
        var abyss = new Battle(new(), new TestLeader()) { Type = HalvexManager.GameType.AbyssFight };
        var unit = new PlayerInfo(abyss) { PlayerMoveType = side, PlayerCityIdx = place, PlayerHP = 100 };

        unit.PlayerHP = 10;

        Assert.Equal(expected, unit.PlayerHP);
    }

    /// <summary>
    /// 5 × 1.5 is 7.5 and counts as 8. Doubling comes before the rounding, so it gives 15 and not
    /// 16. A negative amount or a friend's gain adds nothing to either account.
    /// </summary>
    [Theory]
    [InlineData(PlayerType.Player, false, 5, 8)]
    [InlineData(PlayerType.Player, true, 5, 15)]
    [InlineData(PlayerType.Player, false, -5, 0)]
    [InlineData(PlayerType.Friend, false, 5, 0)]
    public void Experience_goes_to_the_unit_and_the_leader(PlayerType side, bool doubled, int written, int gain)
    {
        var leader = new TestLeader { HasDoubleExperience = doubled };
        var battle = new Battle(new(), leader);
        // PlayerEXP has to come last, since its setter already needs the side and the factor set
        // before it.
        var unit = new PlayerInfo(battle) { PlayerMoveType = side, enemyAddInfo = new() { expadd = 1.5f }, PlayerEXP = written };

        Assert.Equal((gain, gain), (unit.PlayerEXP, leader.Experience));
    }
}
