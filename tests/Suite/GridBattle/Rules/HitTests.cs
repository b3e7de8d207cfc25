/*
 * Checks what one use of a skill does to life, shields, buffs and reports, mostly between hero A
 * and enemy a. A test builds a Drill, writes totals with Give or sets fields directly, and calls
 * Loss, which restores the target's life, lets A use the skill and returns what was lost. Numbers
 * then settles the pending answers and collects the hits reported so far. With an amount of 0 the
 * damage is worked out from attack and defence with some chance in it, while a fixed amount makes
 * the result exact. Where the target's starting life matters, SkillEffect is called without Loss.
 */
using static Halvex.HalvexStruct.FightBuffType;
using static Halvex.Tests.Drill;
using static Halvex.Tests.SmallBattles;

namespace Halvex.Tests;

public class HitTests
{
    /// <summary>
    /// Id of a skill that isn't among the usual ones of the drill; the test that uses it must add
    /// it, with a place of 9 where the others have 1.
    /// </summary>
    const int Area = 20;

    /// <summary>
    /// The base is attack less defence, not below 0, plus 20. Defence 60 gives 100 - 60 + 20 = 60,
    /// and defence 300 leaves the bare 20. Percentages change one side first: half the armour
    /// ignored gives 100 - 30 + 20 = 90, and half as much again gives 100 - 90 + 20 = 30.
    /// HP80DownAddAtk must add nothing, because the caster has full life.
    /// </summary>
    [Theory]
    [InlineData(Blow, 0, "", "", 120)]
    [InlineData(Blow, 60, "", "", 60)]
    [InlineData(Blow, 300, "", "", 20)]                                // the floor
    [InlineData(Spell, 60, "", "", 120)]                               // armour is no use against magic
    [InlineData(Blow, 60, "gear.FullHpAddAtk=50", "", 110)]
    [InlineData(Blow, 60, "gear.ActiveAtkAdd=25 gear.HP80UpAtkAdd=25 gear.HP80DownAddAtk=99", "", 110)]
    [InlineData(Blow, 60, "gear.AtkIgnoreDef=50", "", 90)]
    [InlineData(Blow, 60, "", "gear.FullHpDEFResAdd=25 gear.HPLimitAtkDefAdd=25", 30)]
    [InlineData(Blow, 60, "", "gear.DefSkillDefResAdd=50", 60)]
    [InlineData(Wrath, 60, "", "gear.DefSkillDefResAdd=50", 30)]
    [InlineData(Wrath, 60, "AngryIgnorgeDef=25 AtkPlayerIgnorgeDef=25", "", 30)]  // they strengthen the target
    public void The_base_is_attack_less_defence_give_or_take_five_percent(int skill, int defence, string caster, string target, int expected)
    {
        var drill = new Drill("Aa").Give('A', caster).Give('a', target);
        drill['a'].PlayerDEF = defence;

        // Eighty blows are enough, with the fixed seed, to come close to both ends of the range.
        // An amount of 0 is needed here, as a fixed one would skip attack and defence.
        List<int> losses = [.. Enumerable.Range(0, 80).Select(_ => Loss(drill, skill, amount: 0))];

        // Both ends are checked within two points, so a spread that is too narrow fails as well as
        // one that is too wide. For 120 the least must lie from 114 to 116 and the greatest from
        // 126 to 128.
        Assert.InRange(losses.Min(), expected * 0.95f, expected * 0.95f + 2);
        Assert.InRange(losses.Max(), expected * 1.05f, expected * 1.05f + 2);
    }

    // A fixed amount of 128 takes the chance out.
    [Theory]
    [InlineData(Blow, "", "", 128)]
    [InlineData(Blow, "ADamage=50 APDamage=9", "ADDamageRemit=25", 160)]
    [InlineData(Spell, "APDamage=50 ADamage=9", "APDamageRemit=25", 160)]
    [InlineData(Blow, "DamageAdd=25 Lianshui=25", "DamageRemit=25", 160)]
    [InlineData(Blow, "DamageAdd=-25", "DamageRemit=-25", 128)]                // neither counts against its holder
    [InlineData(Blow, "", "DamageRemit=95", 39)]                               // at most 70 percent off
    [InlineData(Blow, "AoeADDamage=50", "DisSkillDamageRemit=25", 128)]
    [InlineData(Area, "AoeADDamage=100 gear.AOESkillDamageAdd=25", "AOESkillDamageRemit=25 DisSkillDamageRemit=25", 256)]
    [InlineData(Spell, "", "DisSkillDamageRemit=25 LinkZhangDisDamageRemit=25", 96)]
    [InlineData(Blow, "gear.HPLimitDamageAdd=50 gear.SkillDamageAdd=25", "gear.FullHpDamageRemit=25", 192)]
    [InlineData(Blow, "", "AddAtkPlayerNormalAtkDamage=50 AddAtkPlayerAngrySkillDamage=25", 192)]
    [InlineData(Wrath, "", "AddAtkPlayerNormalAtkDamage=50 AddAtkPlayerAngrySkillDamage=25", 160)]
    [InlineData(Blow, "", "gear.DefAtkDamageRemit=100", 90)]
    [InlineData(Spell, "", "gear.DefAtkDamageRemit=100", 128)]
    [InlineData(Spell, "", "gear.DefSkillDamageRemit=100", 90)]
    [InlineData(Blow, "AtkDamageAddHpp=2", "", 148)]
    [InlineData(Blow, "", "MissNormalAtk=1", 1)]                               // a miss takes 1
    [InlineData(Wrath, "", "MissNormalAtk=1", 128)]
    [InlineData(Wrath, "AngrySkillAtkRealDamage=50", "MissSkillAngry=1", 50)]
    [InlineData(Blow, "AngerSkillDamage=50", "", 128)]
    [InlineData(Wrath, "AngerSkillDamage=50", "AngerSkillDamageRemit=25", 160)]
    [InlineData(Wrath, "Hpp50UpAddAngrySkillDamage=25 AngrySkillDamageFemale=25", "", 192)]
    [InlineData(Wrath, "FireTypeAddDamage=25 PoisoningDamage=50", "FireIgnorgeDamage=1", 160)]
    [InlineData(Wrath, "FireTypeAddDamage=25 PoisoningDamage=50", "CutHpTurn=1", 192)]
    [InlineData(Blow, "", "DamageLimitHp=5", 50)]
    [InlineData(Blow, "", "DamageSplitTeamPlayer=25", 160)]                    // it splashes on itself too
    public void What_strengthens_and_weakens_a_hit(int skill, string caster, string target, int expected) =>
        Assert.Equal(expected, Loss(new Drill("Aa", Strike(Area) with { place = 9 }).Give('A', caster).Give('a', target), skill));

    /// <summary>
    /// Each power is tried with its condition met and with it missed. A bonus of 25 percent turns
    /// 128 into 160, a reduction of 25 percent turns it into 96, and 128 means that the power
    /// stayed idle.
    /// </summary>
    [Theory]
    [InlineData("CBAa", Blow, "ThreeMaleDamage=25", "", 0, 160)]
    [InlineData("BAa", Blow, "ThreeMaleDamage=25", "", 0, 128)]
    [InlineData("BAa", Spell, "LinkXunHunagDisSkillRemit=25", "", 35, 160)]    // Xu Huang
    [InlineData("BAa", Blow, "LinkXunHunagDisSkillRemit=25", "", 35, 128)]     // not from afar
    [InlineData("Aab", Spell, "", "LinkZhangDisDamageRemit=25", 44, 96)]       // Zhang He
    [InlineData("BAa", Spell, "", "LinkZhangDisDamageRemit=25", 44, 128)]      // on the wrong side
    public void Some_powers_need_comrades(string field, int skill, string caster, string target, int comrade, int expected)
    {
        var drill = new Drill(field).Give('A', caster).Give('a', target);
        // The id goes to the one unit called B or b, so a field must hold exactly one of them, or
        // Single throws.
        drill.Battle.Units.Single(unit => unit.KeyID is 'B' or 'b').PlayerId = comrade;

        Assert.Equal(expected, Loss(drill, skill));
    }

    [Fact]
    public void Two_men_and_a_woman_are_not_three_men()
    {
        var drill = new Drill("CBAa").Give('A', "ThreeMaleDamage=25");
        // This is the only difference from the row above that reaches 160 with the same field, so
        // the loss of the bonus is due to it.
        drill['C'].PlayerFemela = 1;

        Assert.Equal(128, Loss(drill, Blow));
    }

    /// <summary>
    /// Without a bonus a critical hit stays at the plain 120, give or take five percent. A bonus of
    /// 100 percent adds 120, and the critical hit makes that 180, so the middle is 300. Were the
    /// whole hit multiplied, it would be 360.
    /// </summary>
    [Theory]
    [InlineData(0, 114, 127)]
    [InlineData(100, 285, 318)]
    public void A_critical_hit_multiplies_only_the_bonus(int bonus, int least, int most)
    {
        var drill = new Drill("Aa").Give('A', $"TechniqueAddP=100 ADamage={bonus}");

        Assert.InRange(Loss(drill, Blow, amount: 0), least, most);
        // The report must mark the hit as critical even when, as with no bonus, the damage can't
        // show it.
        Assert.True(Numbers(drill).Single().tectype);
    }

    [Fact]
    public void However_nimble_the_target_two_hits_in_five_land()
    {
        var drill = new Drill("Aa");
        drill['a'].PlayerMiss = 95;

        // A miss still takes 1 life, so only a loss above 1 counts as landed. The chance to hit
        // stops at about 40 percent, although the target's 95 would leave far less.
        var landed = Enumerable.Range(0, 1000).Count(_ => Loss(drill, Blow) > 1);

        Assert.InRange(landed, 370, 450);
        // Loss doesn't clear the reports, so one call at the end sees the numbers of all thousand
        // blows.
        Assert.Equal(1000 - landed, Numbers(drill).Count(number => number.misstype));
    }

    [Fact]
    public void The_buff_that_a_blow_uses_up_still_guides_it()
    {
        // The buff lasts for a single use. It must count for the very blow that spends it, so it
        // may not be dropped before the hit is decided.
        var aim = Buff(1, AngrySkillAddHit, 100);
        (aim.turntype, aim.continuetime) = (1, 1);
        // This Blow replaces the usual one, because the drill puts added skills first and keeps
        // the first of each id. It has to be an anger skill for the buff to apply.
        var drill = new Drill("Aa", Strike(Blow) with { angryskill = 1 }, aim);
        drill['a'].PlayerMiss = 95;

        // The buff is given anew before each blow. Without it only about two blows in five would
        // land, so twenty full hits in a row can't be luck.
        for (var blow = 0; blow < 20; blow++)
        {
            drill['A'].AddFightBuff(1);
            Assert.Equal(128, Loss(drill, Blow));
        }
    }

    /// <summary>
    /// The first shield pays point for point: 200 - 128 leaves 72, and 100 lets 28 through. The
    /// second takes the whole rest however small it is, so 1 point stops all of 128, and 50 points
    /// facing 28 end at 22.
    /// </summary>
    [Theory]
    [InlineData(100, 0, 28, 0, 0)]
    [InlineData(200, 0, 0, 72, 0)]
    [InlineData(0, 1, 0, 0, 0)]       // the second shield takes a hit of any size
    [InlineData(100, 50, 0, 0, 22)]
    public void Shields_take_a_hit_first(int shield, int second, int loss, int shieldLeft, int secondLeft)
    {
        var drill = new Drill("Aa");
        (drill['a'].PlayerShield, drill['a'].PlayerResShield) = (shield, second);

        // Loss stands first in the tuple because the shields must be read after the blow.
        Assert.Equal((loss, shieldLeft, secondLeft), (Loss(drill, Blow), drill['a'].PlayerShield, drill['a'].PlayerResShield));
        // The battle's counter goes up by the life lost, not by what the shields took.
        Assert.Equal(loss, drill.Battle.EnmeyDefDamage);
    }

    /// <summary>
    /// The first letter protects a, the second b, the third c. With "bcb" the hit passes from a to
    /// b to c and back to b, who is met again and takes it. The chain must end there, or it would
    /// run for ever.
    /// </summary>
    [Theory]
    [InlineData("b", 'b')]
    [InlineData("bc", 'c')]
    [InlineData("ba", 'a')]    // round in a circle: the one who is met again
    [InlineData("bcb", 'b')]
    [InlineData("a", 'a')]
    public void A_protector_takes_the_hit_and_shows_the_number(string protectors, char expected)
    {
        var drill = new Drill("Aabc");
        // Ridicule holds the key of the protector, which in a drill is the code of its sign. Zip
        // stops at the shorter text, so the units left over have no protector.
        foreach (var (unit, protector) in "abc".Zip(protectors))
            drill.Give(unit, $"Ridicule={(int)protector}");

        // The returned loss is ignored, since it measures only a, and another unit may have taken
        // the hit.
        Loss(drill, Blow);

        Assert.Equal(new(drill[expected], -128, 872), Numbers(drill).Single());
    }

    /// <summary>
    /// Both sides hold the same power, so an answer that set off another would cost A more or hurt
    /// a again. The sums are 50 percent of a defence of 50, 25 percent of 128, and for the rebound
    /// 64, half the hit.
    /// </summary>
    [Theory]
    [InlineData("gear.DefDamage=50", 25)]
    [InlineData("BounceDamage=25", 32)]
    [InlineData("gear.ReboundDamage=100", 64)]
    public void An_answer_is_not_answered(string both, int answer)
    {
        var drill = new Drill("Aa").Give('A', both).Give('a', both);
        drill['a'].PlayerDEF = 50;

        Assert.Equal((128, 1000 - answer), (Loss(drill, Blow), drill['A'].PlayerHP));
    }

    /// <summary>
    /// A blow of 1050 leaves the target 50 short. Its rebound deals 525 and steals 1 percent,
    /// rounded up to 6, which heals 6 points and 6 percent of 1,000, so 66 - 50 = 16 remain. At
    /// 1500 it steals 88 against a debt of 500 and dies.
    /// </summary>
    [Theory]
    [InlineData(1050, 16)]
    [InlineData(1500, 0)]
    public void A_deadly_blow_weighs_on_the_life_that_its_answer_steals(int blow, int left)
    {
        var drill = new Drill("Aa").Give('a', "AtkAddHp=1 gear.ReboundDamage=100");

        Assert.Equal(1000 - left, Loss(drill, Blow, blow));
    }

    [Fact]
    public void Bounce_and_the_gift_to_the_weakest_go_by_their_holders_percent()
    {
        var drill = new Drill("BAa").Give('A', "gear.FinishRecoverMinNeighbourInt=50").Give('a', "BounceDamage=25");
        // B has to be wounded, both to be the weakest neighbour and to have room for the gift.
        drill['B'].PlayerHP = 100;

        Loss(drill, Blow);

        // B gains 50, and A pays 25 percent of 128, which is 32.
        Assert.Equal((150, 968), (drill['B'].PlayerHP, drill['A'].PlayerHP));
    }

    /// <summary>
    /// A heal starts from the healer's magic of 100 without the extra 20 of a blow. The two bonuses
    /// are added before they multiply, so 50 and 50 make 200 and not 225. The last row shows that a
    /// rebound doesn't answer a heal.
    /// </summary>
    [Theory]
    [InlineData("", "", 100)]
    [InlineData("Hpp50DownAddCure=50", "CuredAdd=50", 200)]
    [InlineData("", "FireIgnorgeDamageCutCured=50", 50)]
    [InlineData("", "gear.ReboundDamage=100", 100)]
    public void A_heal_goes_by_the_healers_magic(string healer, string patient, int expected)
    {
        var drill = new Drill("ABa").Give('A', healer).Give('B', patient);
        // Low life leaves room for the whole heal and puts the patient under half, while the
        // healer stays at full life.
        drill['B'].PlayerHP = 100;

        drill['B'].SkillEffect(Cure, drill['A']);

        Assert.InRange(drill['B'].PlayerHP - 100, expected * 0.95f, expected * 1.05f + 2);
        Assert.Equal(1000, drill['A'].PlayerHP);
    }

    /// <summary>
    /// A value of 5 heals 5 points and 5 percent of 1,000, so 55. Bonuses and cuts work on that
    /// sum, and 27.5 is rounded up to 28. A cap of 2 limits the whole to 2 percent of full life,
    /// which is 20.
    /// </summary>
    [Theory]
    [InlineData("", 0, 55)]
    [InlineData("CuredAdd=100", 0, 110)]
    [InlineData("FireIgnorgeDamageCutCured=50", 0, 28)]
    [InlineData("", 2, 20)]
    public void Healing_by_a_value_counts_it_as_points_and_as_percent(string totals, int cap, int expected)
    {
        var unit = new Drill("Aa").Give('A', totals)['A'];
        unit.PlayerHP = 100;

        unit.AddAtkHp(5, cap);

        Assert.Equal(100 + expected, unit.PlayerHP);
    }

    /// <summary>
    /// Skill 97 strikes again as long as its target lives, while 160 does so at 500 life but not at
    /// 1,000.
    /// </summary>
    [Theory]
    [InlineData(97, 1000, 2)]
    [InlineData(97, 100, 1)]     // nobody is left to charge again
    [InlineData(160, 1000, 1)]
    [InlineData(160, 500, 2)]
    public void Some_skills_strike_twice(int skill, int life, int hits)
    {
        var drill = new Drill("Aa", Strike(skill), Strike(118), Strike(193));
        drill['a'].PlayerHP = life;

        // Loss can't be used here, because it would set the life back to 1,000 before the skill.
        drill['a'].SkillEffect(skill, drill['A']);

        Assert.Equal(hits, Numbers(drill).Count);
    }

    /// <summary>
    /// One hit is about 120. A life of 150 outlasts the first and falls to the second, while 50 is
    /// gone at the first. Either way the kill may be rewarded once only.
    /// </summary>
    [Theory]
    [InlineData(97, 150)]
    [InlineData(160, 50)]
    public void A_double_strike_kills_once(int skill, int life)
    {
        var drill = new Drill("Aa", Strike(skill), Strike(118), Strike(193), Buff(1, AddSoulValue, 1)).Give('A', "KillAddSoulValue=1");
        (drill['a'].PlayerHP, drill['A'].PlayerSoulSkillId) = (life, Soul);

        drill['a'].SkillEffect(skill, drill['A']);

        Assert.Equal((0, 1), (drill['a'].PlayerHP, drill['A'].PlayerSoulSkillPoint));
    }

    [Fact]
    public void Named_skills_and_buff_lists_leave_their_buffs()
    {
        var drill = new Drill(
            "Aa", Strike(125) with { buff1 = 1 }, Strike(126) with { angryskill = 1, enemyaddbuff = "2", addbufftype = 1 }, Strike(127),
            Buff(1, 0, 0), Buff(2, 0, 0), Buff(10133, 0, 0), Buff(10194, 0, 0), Buff(10196, 0, 0), Buff(10197, 0, 0));

        // The order of the casts matters, because the list below is compared in the order in which
        // the buffs arrived.
        Array.ForEach([125, 126, 127], skill => Loss(drill, skill));

        // Buff 1 comes from the row of skill 125 and buff 2 from the list of 126. No skill row
        // names the others, so they hang on the skill ids alone.
        Assert.Equal([10194, 1, 10197, 10197, 2, 10133], drill['a'].fightbuffValueInfos.Select(held => held.buffid));
        // Buff 10196 goes to the caster and not to the target. The last buff keeps a value of 64,
        // half of the hit of 128.
        Assert.Equal((true, 64), (drill['A'].CheckBuffId(10196), drill['a'].fightbuffValueInfos[^1].value));
    }

    /// <summary>
    /// Stealing 1 percent of 128 rounds up to 2, which heals 2 points and 2 percent of 1,000, so
    /// 22. Costs are percent of full life: 11 percent is 110, and 100 - 110 + 22 leaves 12. The two
    /// are settled together, so a debt may pass through zero if the theft covers it.
    /// </summary>
    [Theory]
    [InlineData(Blow, "AtkAddHp=1", 122)]
    [InlineData(Blow, "AtkUseHpp=5", 50)]
    [InlineData(Blow, "AtkUseHpp=11 AtkAddHp=1", 12)]
    [InlineData(Blow, "AtkUseHpp=15 AtkAddHp=1", 0)]    // the 22 that it steals don't cover what it owes
    [InlineData(Blow, "AngryValueLostHpp=1", 60)]
    [InlineData(120, "", 500)]   // at most two fifths of his life
    public void A_hit_may_heal_or_cost_its_caster(int skill, string totals, int expected)
    {
        var drill = new Drill("Aa", Strike(120)).Give('A', totals);
        drill['A'].PlayerHP = 100;

        Loss(drill, skill);

        Assert.Equal(expected, drill['A'].PlayerHP);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("DefControl=1", false)]
    [InlineData("DebuffDefence=100", false)]
    public void Frost_shows_no_number(string target, bool frozen)
    {
        var drill = new Drill("Aa").Give('a', target);

        // The cast comes first in the tuple, so IsFrozen is read after it. The loss is 0 whether
        // or not the target resists.
        Assert.Equal((0, frozen), (Loss(drill, Frost), drill['a'].IsFrozen));
        Assert.Empty(Numbers(drill));
    }

    /// <summary>
    /// The instant fight has no floor under the difference: 100 - 500 + 20 is below zero and counts
    /// as no damage. The shield of 999 is there to show that this way of striking passes it by.
    /// </summary>
    [Theory]
    [InlineData(0, 114, 127)]
    [InlineData(500, 0, 0)]     // it never heals
    public void The_hit_of_the_instant_fight(int defence, int least, int most)
    {
        var drill = new Drill("Aa");
        (drill['a'].PlayerDEF, drill['a'].PlayerHP, drill['a'].PlayerShield) = (defence, 500, 999);

        drill['a'].SimpleSkillEffect(Blow, drill['A']);

        Assert.InRange(500 - drill['a'].PlayerHP, least, most);
    }

    [Fact]
    public void Plain_blows_pass_shields_but_not_reductions()
    {
        var unit = new Drill("Aa").Give('a', "DamageRemit=25 BounceDamageRemit=25")['a'];
        (unit.PlayerShield, unit.PlayerDEF) = (999, 20);

        unit.RegularDamage(100);
        unit.ReBackIntDamage(100);

        // The two blows of 100 take 50 and 90, so both are reduced, while the shield, which could
        // have held them, stops nothing.
        Assert.Equal(1000 - 50 - 90, unit.PlayerHP);
    }

    /// <summary>
    /// Only the life of a is restored. Shields, buffs, reports and the life of A carry over from
    /// one call to the next, which some tests rely on. An amount of 0 asks for the calculated
    /// damage.
    /// </summary>
    static int Loss(Drill drill, int skill, int amount = 128)
    {
        drill['a'].PlayerHP = 1000;
        drill['a'].SkillEffect(skill, drill['A'], amount);
        return 1000 - drill['a'].PlayerHP;
    }

    static List<ShowHpInfo> Numbers(Drill drill)
    {
        // Pending answers have to be settled first, so that their numbers are among the reports.
        // The reports are read but not cleared.
        drill.Battle.AnswerDamage();
        return [.. drill.Battle.Reports.OfType<BattleReport.Hits>().SelectMany(hits => hits.Changes)];
    }
}
