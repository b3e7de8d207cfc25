/*
 * Fixes by tables what a stage number leads to: enemy strength, size and pace of a wave, bosses,
 * land and hour. Waves counts spawns and boss deaths and moves on with Advance. EnemyStats takes
 * the values of Waves.EnemyOf and changes them by profession, boss rank and spells, and the Enemy
 * helper joins the two.
 */
namespace Halvex.Tests;

public class WaveTests
{
    /// <summary>
    /// Luck fits a tenth of the stage in whole numbers, at least 1, and the stones are twice that.
    /// </summary>
    [Theory]
    [InlineData(1, 61, 202, 66, 1, 2)]
    [InlineData(30, 101, 710, 90, 3, 6)]
    [InlineData(50, 141, 1550, 114, 5, 10)]
    [InlineData(100, 285, 5400, 200, 10, 20)]
    [InlineData(101, 346, 6840, 290, 10, 20)]   // from here on it is steeper
    [InlineData(200, 1110, 30800, 1028, 20, 40)]
    public void The_enemy_of_a_stage(int stage, int attack, int life, int defence, float luck, float stones)
    {
        var enemy = Waves.EnemyOf(stage);
        Assert.Equal((attack, life, defence, luck, stones), (enemy.atk, enemy.hp, enemy.def, enemy.luckvalue, enemy.luckstonevalue));
    }

    /// <summary>
    /// Admits still says yes at the cap itself. The caps fit stage + 5, held to 200 in the first
    /// wave and to 50 afterwards.
    /// </summary>
    [Theory]
    [InlineData(1, 5, 6, 7)]
    [InlineData(60, 18, 65, 50)]    // only the first stage of a run may be that crowded
    [InlineData(300, 90, 200, 50)]
    public void Size_and_cap_of_a_wave(int stage, int size, int cap, int nextCap)
    {
        var waves = new Waves(stage);
        Assert.Equal((size, true, false), (waves.remainenemy, waves.Admits(cap), waves.Admits(cap + 1)));
        waves.Advance();
        Assert.Equal((stage + 1, stage, nextCap), (waves.stage, waves.finishstage, waves.stageenemymax));
    }

    /// <summary>
    /// The rows fit 1 - 0.05 * stage, at least 0.5, divided by 1 + haste / 100: stage 2 with haste
    /// 50 gives 0.9 / 1.5 = 0.6.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0.95f)]
    [InlineData(2, 50, 0.6f)]
    [InlineData(30, 0, 0.5f)]
    public void Seconds_between_spawns(int stage, int haste, float seconds) => Assert.Equal(seconds, new Waves(stage).enemytime(haste), 1e-5f);

    [Theory]
    [InlineData(25, 0)]
    [InlineData(50, 1)]
    [InlineData(60, 0)]
    [InlineData(75, 1)]
    [InlineData(100, 2)]
    public void A_boss_is_the_last_of_his_wave_and_holds_it_up(int stage, int tally)
    {
        var waves = new Waves(stage);
        while (waves.remainenemy > 0)
        {
            Assert.False(waves.bosscreate || waves.IsCleared);
            waves.CountSpawn();
        }
        // With a boss about, Admits refuses even an empty field, and the wave is not cleared until
        // CountBossDeath.
        Assert.Equal((tally > 0, tally == 0, tally == 0), (waves.bosscreate, waves.IsCleared, waves.Admits(0)));

        if (waves.bosscreate)
            waves.CountBossDeath();
        Assert.Equal((tally, true), (waves.bosscount, waves.IsCleared));
    }

    /// <summary>
    /// A profession raises its own value by half, or doubles the speed for Tuji. A boss has 4 times
    /// the attack and defence and 50 times the life: 1550 * 1.5 * 50 = 116250.
    /// </summary>
    [Theory]
    [InlineData(1, ProGroup.Gongji, false, 91, 202, 66, 64)]
    [InlineData(1, ProGroup.Tuji, false, 61, 202, 66, 128)]
    [InlineData(1, ProGroup.Fuzhu, false, 61, 303, 66, 64)]
    [InlineData(1, ProGroup.Fangyu, false, 61, 202, 99, 64)]
    [InlineData(50, ProGroup.Fuzhu, true, 564, 116_250, 456, 64)]
    public void Each_profession_has_its_strength(int stage, ProGroup group, bool boss, int attack, int life, int defence, int speed)
    {
        var enemy = Enemy(stage, group, boss);
        Assert.Equal((attack, life, defence, speed), (enemy.HeroAtk, enemy.HeroHp, enemy.HeroDef, enemy.HeroSpeed));
    }

    /// <summary>
    /// The Fuzhu spell heals 8 percent of the full life: 1550 * 1.5 = 2325, of which 186 are added
    /// to the 100 left.
    /// </summary>
    [Theory]
    [InlineData(ProGroup.Gongji, 212, 100, 114, 64)]
    [InlineData(ProGroup.Tuji, 184, 100, 114, 77)]
    [InlineData(ProGroup.Fuzhu, 141, 286, 114, 64)]
    [InlineData(ProGroup.Fangyu, 141, 100, 171, 64)]
    public void The_spells_of_a_boss(ProGroup spell, int attack, int life, int defence, int speed)
    {
        var enemy = Enemy(50, ProGroup.Fuzhu, boss: false);
        enemy.HeroHp = 100;
        enemy.TakeSpell(spell);
        Assert.Equal((attack, life, defence, speed), (enemy.HeroAtk, enemy.HeroHp, enemy.HeroDef, enemy.HeroSpeed));
    }

    [Fact]
    public void Nothing_of_a_spell_stays_when_it_is_over()
    {
        var boss = Enemy(50, ProGroup.Tuji, boss: true);
        boss.TakeSpell(ProGroup.Gongji);
        boss.TakeSpell(ProGroup.Fangyu);
        boss.Enrage();
        boss.CutDef(10);
        boss.ClearBuff();
        // ClearBuff leaves what Enrage and CutDef did: 10 percent of 456 is 45.6, so 46 stay lost.
        Assert.Equal((564 + 5, 456 - 46), (boss.HeroAtk, boss.HeroDef));
    }

    /// <summary>
    /// The hour fits the tens of stage - 1 within its hundred: 351 gives 350, then 50, then 5.
    /// </summary>
    [Theory]
    [InlineData(1, "floor_10", 0)]
    [InlineData(10, "floor_10", 0)]
    [InlineData(99, "floor_10", 9)]
    [InlineData(150, "floor_11", 4)]
    [InlineData(351, "floor_13", 5)]
    [InlineData(1000, "floor_11", 9)]
    public void The_land_and_the_hour_of_a_stage(int stage, string floor, int hour) =>
        Assert.Equal((floor, hour), (Daylight.FloorOf(stage), Daylight.HourOf(stage)));

    static EnemyStats Enemy(int stage, ProGroup group, bool boss)
    {
        var enemy = new EnemyStats();
        enemy.Init(Waves.EnemyOf(stage), group, boss);
        return enemy;
    }
}
