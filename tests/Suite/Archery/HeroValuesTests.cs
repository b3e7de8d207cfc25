using Code = Halvex.HalvexStruct.ArrowSkillBuffType;
using Line = Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex.Tests;

public class HeroValuesTests
{
    // Every line is 10 + 1 a level, but for those that the blows need; buff n has code n, and its level is its value.
    static readonly HalvexData Tables = SmallTables.Of(
        ("arrowinfo", [.. Enum.GetValues<Line>().Select(line => (object)RowOf(line))]),
        ("arrowfightbuffinfo", [.. Enum.GetValues<Code>().Select(code => new ArrowBuffInfo { id = (int)code, bufftype1 = (int)code, valueadd = 1 })]));

    static readonly HeroGifts Gifts = new(Attack: 100, Life: 400, Technique: 3, CritDamage: 0, ArrowDamageAdd: 10, ArrowDamageRemit: 20)
    {
        TowerDef = 60,
        RecordAttack = 5,
        RecordLife = 90,
    };

    readonly HeroValues hero = new(Tables, Gifts, line => line == (int)Line.ArrowRange ? 5 : 0);

    [Theory]
    [InlineData(Line.ArrowAtk, Code.AddAtk, 10, 0, 117)]            // ceil(15 × 1.1) + 100
    [InlineData(Line.ArrowAtk, Code.AllHpToAtk, 50, 0, 165)]
    [InlineData(Line.ArrowSpeed, Code.AddAtkSpeed, 30, 20, 15)]
    [InlineData(Line.ArrowRange, Code.AddAtkRange, 99, 10, 3.85f)]  // only the passive one counts
    [InlineData(Line.ArrowCrit, Code.AddCrit, 4, 5, 22)]
    [InlineData(Line.ArrowCritDamage, Code.AddCritDamage, 30, 20, 2.5f)]
    [InlineData(Line.TowerHp, Code.AddHpMax, 0, 20, 430)]           // the records count only through the buff
    [InlineData(Line.TowerHpReq, Code.AddHpReq, 0, 50, 15)]
    [InlineData(Line.Mana, Code.AddMana, 0, 20, 12)]
    [InlineData(Line.ManaReq, Code.AddManaReq, 0, 40, 14)]
    public void A_value_with_its_buffs(Line line, Code code, int skill, int passive, float expected) =>
        Assert.Equal(expected, With(code, skill, passive)[line], 1e-4f);

    [Theory]
    [InlineData(2, 4.07f)]
    [InlineData(100, 5.5f)]     // capped at 5 before the buff
    public void Research_and_battle_levels_add_up(int levels, float range)
    {
        hero.AddBattleLevels((int)Line.ArrowRange, levels);
        Assert.Equal(range, With(Code.AddAtkRange, passive: 10)[Line.ArrowRange], 1e-4f);
    }

    [Theory]
    [InlineData(Line.ArrowAtk, 12)]         // a tenth of 10 + 5 + 100, in whole levels
    [InlineData(Line.ArrowRange, 0.4f)]
    [InlineData(Line.ArrowSpeed, 1)]
    public void A_purchase_adds_what_was_promised(Line line, float gain)
    {
        var before = With(Code.AddAtk)[line];
        var promised = hero.GainOf((int)line);
        hero.Buy((int)line);
        Assert.Equal((gain, gain), (MathF.Round(promised, 4), MathF.Round(hero[line] - before, 4)));
    }

    [Theory]
    [InlineData(100, false, Code.AddTrueDamage, 0, 34)]
    [InlineData(100, false, Code.AddTrueDamage, 50, 67)]
    [InlineData(100, false, Code.DamageAdd, 25, 42)]
    [InlineData(50, false, Code.DamageAdd, 25, 1)]
    [InlineData(200, true, Code.AddTrueDamage, 0, 328)]     // 1.1 × floor(2 × (200 − 56 × 0.9))
    [InlineData(200, true, Code.AddTrueDamage, 50, 390)]
    [InlineData(100, true, Code.AddTrueDamage, 0, 108)]
    public void A_sword_on_defence_66(int carried, bool critical, Code code, int buff, int damage) =>
        Assert.Equal(damage, With(code, buff).SwordHit(carried, 66, critical));

    [Theory]
    [InlineData(50, false, 1)]
    [InlineData(100, false, 34)]
    [InlineData(100, true, 68)]
    [InlineData(50, true, 1)]
    public void A_card_on_defence_66(int force, bool critical, int damage) =>
        Assert.Equal(damage, With(Code.DamageAdd, skill: 50).CardHit(force, 66, critical));

    [Theory]
    [InlineData(160, Code.ReflectShield, 0, 80, 0)]
    [InlineData(10, Code.ReflectShield, 0, 1, 0)]
    [InlineData(72, Code.ReflectShield, 50, 5, 5)]
    [InlineData(160, Code.ReflectShield, 100, 1, 80)]
    [InlineData(160, Code.RemitAndDef, 25, 60, 0)]
    public void A_blow_on_the_hero(int attack, Code code, int buff, int taken, int reflected) =>
        Assert.Equal((taken, reflected), With(code, passive: buff).BlowOf(attack));

    [Fact]
    public void A_far_shot_is_heavier() => Assert.Equal(173, With(Code.AddAtk).ShotOver(steps: 5));

    [Fact]
    public void A_buff_runs_out_with_the_tick_that_passes_its_time()
    {
        hero.skillValueInfos.Add((int)Code.AddCrit, 7, seconds: 0.25f);
        Assert.Equal([false, false, true], Enumerable.Range(0, 3).Select(_ => hero.skillValueInfos.CountDown(0.1f)));
        hero.UpdateArrowSkillBuff();
        Assert.Equal(0, hero.skillValueInfos.Totals.AddCrit);
    }

    [Fact]
    public void Two_saviours_are_still_one_card()
    {
        hero.skillValueInfos.Add((int)Code.DefendDeath, 21016);
        Assert.Equal(21016, With(Code.DefendDeath, skill: 21016).skillValueInfos.Saviour);
    }

    [Fact]
    public void Life_comes_back_in_one_lump_a_second()
    {
        var life = new Gauge(10);
        var seen = Enumerable.Range(0, 14).Select(_ =>
        {
            life.Regenerate(lump: 4, most: 20, seconds: 0.25f);
            return life.Value;
        });
        Assert.Equal([10, 10, 10, 10, 14, 14, 14, 14, 18, 18, 18, 18, 20, 20], seen);
    }

    static ArrowInfo RowOf(Line line) => line switch
    {
        Line.ArrowRange => new() { id = (int)line, basevalue = 3, addvalue = 0.1f, max = 5, runshare = 10 },
        Line.ArrowCritDamage => new() { id = (int)line, basevalue = 2 },
        _ => new() { id = (int)line, basevalue = 10, addvalue = 1, runshare = 10 },
    };

    HeroValues With(Code code, int skill = 0, int passive = 0)
    {
        hero.skillValueInfos.Add((int)code, skill);
        hero.passiveValueInfos.Add((int)code, passive);
        hero.UpdateArrowSkillBuff();
        hero.UpdateArrowPassiveSkillBuff();
        return hero;
    }
}
