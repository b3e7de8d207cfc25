/*
 * Lets one unit act on a tiny board and compares everything that follows with a short trace. In a
 * field, capitals are heroes, small letters enemies, # a barred tile and / the start of the next
 * row. In a trace, A:11 is a cast of skill 11, A!14 the burst announced before a cast, a- a loss,
 * A+ a gain, A>1,0 a step, A† a fall and A. the end of the action. Tests that need exact numbers
 * call the Referee themselves and read Battle.Reports.
 */
using static Halvex.HalvexStruct.FightBuffType;
using static Halvex.Tests.Drill;
using static Halvex.Tests.SmallBattles;

namespace Halvex.Tests;

/// <summary>One action has one end, whatever it sets off.</summary>
public class ActionTests
{
    /// <summary>
    /// Anger bursts at 1000 and is spent to 0, while 999 stays untouched; without an anger skill of
    /// his own the hero casts 83. Three soul points burst too, before the anger. One soul point is
    /// left either way, as the blow comes after the burst and earns a new one.
    /// </summary>
    [Theory]
    [InlineData(999, Wrath, 0, "A:11 a- A.", 999)]
    [InlineData(1000, Wrath, 0, "A!14 A:14 a- A:11 a- A.", 0)]
    [InlineData(1000, 0, 0, "A!66 A:83 A:11 a- A.", 0)]
    [InlineData(0, Wrath, 3, "A!15 A:15 a- A:11 a- A.", 0)]
    [InlineData(1000, Wrath, 3, "A!15 A:15 a- A!14 A:14 a- A:11 a- A.", 0)]
    public void Bursts_come_before_the_blow_that_sets_them_off(int anger, int angerSkill, int soul, string expected, int angerLeft)
    {
        var drill = new Drill("Aa");
        var hero = drill['A'];
        (hero.PlayerAngry, hero.PlayerAngrySkillId, hero.PlayerSoulSkillId, hero.PlayerSoulSkillPoint) = (anger, angerSkill, Soul, soul);

        Assert.Equal(expected, drill.Act('A'));
        Assert.Equal((angerLeft, 1), (hero.PlayerAngry, hero.PlayerSoulSkillPoint));
    }

    [Fact]
    public void Anger_strengthens_every_cast_of_its_action_and_the_close_up_tells_the_real_damage()
    {
        var drill = new Drill("Aa");
        (drill['A'].PlayerAngry, drill['A'].PlayerAngrySkillId) = (1500, Wrath);

        drill.Battle.Referee.Act(drill['A'], drill['A'].PlayerAutoMove);

        // Losses are stored as negative changes and heals as positive ones, hence the minus sign.
        List<int> losses = [.. drill.Battle.Reports.OfType<BattleReport.Hits>().Select(hits => -hits.Changes.Single().losthp)];
        // The range holds for both casts, so the ordinary blow after the burst is strengthened as
        // well, although the anger has been spent by then.
        Assert.All(losses, loss => Assert.InRange(loss, 171, 191));
        Assert.Equal([null, new(drill['a'], losses[1])], drill.Battle.Reports.OfType<BattleReport.Cast>().Select(cast => cast.CloseUp));
    }

    [Fact]
    public void A_counter_sets_off_the_anger_of_him_who_counters_and_costs_him_no_turn()
    {
        var drill = new Drill("Aa").Give('a', "gear.DefDamage=50");
        (drill['a'].PlayerAngry, drill['a'].PlayerAngrySkillId) = (1000, Wrath);

        // The burst and the counter of a run inside A's action, which alone is closed by a mark.
        // That is why a is still waiting for his own turn.
        Assert.Equal("A:11 A- a- a!14 a:14 A- a:85 A.", drill.Act('A'));
        Assert.Equal((0, PlayerState.Wait), (drill['a'].PlayerAngry, drill['a'].PlayerActionState));
    }

    [Fact]
    public void An_extra_attack_is_part_of_the_action_that_grants_it()
    {
        var drill = new Drill("Aa", Strike(Wrath) with { addbufftype = 1, addbufflist = "1" }, Buff(1, AtkAddBuff, 1));
        (drill['A'].PlayerAngry, drill['A'].PlayerAngrySkillId) = (1000, Wrath);

        // Skill 11 is cast twice, but there is only one end mark.
        Assert.Equal("A:11 a- A!14 A:14 a- A:11 a- A.", drill.Act('A'));
    }

    /// <summary>
    /// Beside the enemy the hero strikes, and 4 turns become 2. Behind the barred tile he can only
    /// stand, and 4 become 3.
    /// </summary>
    [Theory]
    [InlineData("Aa", 2)]
    [InlineData("A#a", 3)]
    public void A_blow_ages_buffs_twice_and_standing_still_once(string field, int turnsLeft)
    {
        var buff = Buff(1, DefAddP, 1);
        buff.continuetime = 4;
        var drill = new Drill(field, buff);
        drill['A'].AddFightBuff(1);

        drill.Act('A');

        Assert.Equal(turnsLeft, drill['A'].fightbuffValueInfos.Single().continuetime);
    }

    /// <summary>
    /// Life may run out through the price of the own attack, through rebound or through the blow
    /// itself. In each case the fall is told after the last cast, and just one of the three units
    /// leaves the field.
    /// </summary>
    [Theory]
    [InlineData("AtkUseHpp=50", "", "A:11 A- a- A† A.")]
    [InlineData("", "gear.ReboundDamage=100", "A:11 a- A- a:85 A† A.")]
    [InlineData("", "Ridicule=98", "A:11 b- b† A.")]
    public void Whoever_has_no_life_left_falls_once_as_the_action_ends(string hero, string enemy, string expected)
    {
        var drill = new Drill("Aab").Give('A', hero).Give('a', enemy);
        drill['A'].PlayerHP = drill['b'].PlayerHP = 10;

        Assert.Equal(expected, drill.Act('A'));
        Assert.Equal(2, drill.Field.Count(char.IsLetter));
    }

    [Fact]
    public void Poison_kills_too()
    {
        // The barred tile keeps A from striking, so the poison at the end of the turn is all that
        // can kill him.
        var drill = new Drill("A#a", Buff(1, TurnFinishDamage, 0));
        drill['A'].AddFightBuff(1, amount: 5000);

        Assert.Equal(("A† A.", ".#a"), (drill.Act('A'), drill.Field));
    }

    [Fact]
    public void A_kill_pays_experience_points_and_coins()
    {
        var drill = new Drill("Aab");
        drill['a'].PlayerHP = 1;

        drill.Battle.Referee.Act(drill['A'], drill['A'].PlayerAutoMove);

        // The blow earns 3 experience and the kill 6 more.
        Assert.Equal((3 + 6, 3), (drill['A'].PlayerEXP, drill.Battle.Points.toppoint));
        Assert.Contains(new BattleReport.Fell(drill['a'], 4, 1), drill.Battle.Reports);
    }

    [Fact]
    public void What_a_hero_learns_from_a_blow_is_saved_at_once()
    {
        var drill = new Drill("Aa");

        // The enemy acts here: the hero learns by being struck, and the leader must hold the new
        // sum without any further call.
        drill.Act('a');

        Assert.Equal(5, drill.Leader.Kept[drill['A']].Experience);
    }

    /// <summary>
    /// Skill 12 reaches over two tiles, so the hero stays where he is. With only 11 chosen he must
    /// step up first, and NoSkills overrules a chosen 12.
    /// </summary>
    [Theory]
    [InlineData(0, "", "A:12 a- A.", 5)]
    [InlineData(0, "11", "A>1,0 A:11 a- A.", 3)]
    [InlineData(PlayerInfo.NoSkills, "12", "A>1,0 A:11 a- A.", 3)]
    public void Automatic_play_uses_the_skills_that_it_may(int type, string chosen, string expected, int experience)
    {
        var drill = new Drill("A.a");
        (drill['A'].skills, drill['A'].PlayerAutoATKType, drill['A'].PlayerAutoSkillList) = ("11;12", type, drill.Battle.Tables.GetSkillids(chosen));

        Assert.Equal((expected, experience), (drill.Act('A'), drill['A'].PlayerEXP));
    }

    /// <summary>
    /// A rest heals a quarter of the maximum, but at least 20 and at most 1000: 60 / 4 = 15 becomes
    /// 20, and 50000 / 4 = 12500 becomes 1000. With 1500 anger, 250 grows to 375, and the anger is
    /// used up.
    /// </summary>
    [Theory]
    [InlineData(60, 0, 20)]
    [InlineData(1000, 0, 250)]
    [InlineData(1000, 1500, 375)]
    [InlineData(50000, 0, 1000)]
    public void What_a_rest_heals(int maximum, int anger, int healed)
    {
        var drill = new Drill("Aa");
        var hero = drill['A'];
        (hero.PlayerHPMax, hero.PlayerHP, hero.PlayerAngry) = (maximum, 1, anger);

        drill.Battle.Referee.Act(hero, hero.Rest);

        Assert.Equal((1 + healed, 0, PlayerState.End), (hero.PlayerHP, hero.PlayerAngry, hero.PlayerActionState));
        Assert.Equal(healed, drill.Battle.Reports.OfType<BattleReport.Hits>().Single().Changes.Single().losthp);
    }

    [Fact]
    public void Equipment_may_heal_at_both_ends_of_a_blow()
    {
        var drill = new Drill("Aa").Give('A', "gear.FinishRecover=100");
        drill['A'].PlayerHP = 100;

        Assert.Equal("A:11 a- A+ A:65 A:65 A+ A.", drill.Act('A'));
        // Both casts of 65 together bring about 300 life on top of the 100 he began with.
        Assert.InRange(drill['A'].PlayerHP, 400, 402);
    }

    [Fact]
    public void Teams_that_feed_each_others_souls_still_come_to_an_end()
    {
        var drill = new Drill("ABCD/abcd", Strike(Soul) with { specialplace = 11, maxcount = 9, dismax = 9 });
        foreach (var unit in drill.Battle.Units)
        {
            // So much life that nobody falls; the chain of bursts and rebounds has to end by rule
            // and not for want of units.
            unit.PlayerHP = unit.PlayerHPMax = 9_999_999;
            (unit.PlayerSoulSkillId, unit.PlayerSoulSkillPoint, unit.equipbuffAddInfo.ReboundDamage) = (Soul, 3, 100);
        }

        Assert.EndsWith("A.", drill.Act('A'));
        // Nothing may stay queued, or it would spill into the next action.
        Assert.True(drill.Battle.Casts.IsEmpty);
    }
}
