/*
 * Checks the powers that reach beyond the unit that strikes or is struck: links between partners,
 * gifts to comrades, anger, and buffs that spread or are dispelled. Link makes the second unit the
 * partner of the first and Give sets the totals that wake the powers. After that a test either
 * calls a single hook or skill directly or has Act play a whole action and compares its report.
 * Link copies the partner's PlayerId, so a test that changes that id must do so before it links.
 */
using static Halvex.HalvexStruct.FightBuffType;
using static Halvex.Tests.Drill;
using static Halvex.Tests.SmallBattles;

namespace Halvex.Tests;

public class LinkTests
{
    [Fact]
    public void A_partner_shares_wounds_and_healing()
    {
        var drill = new Drill("BAa").Link('A', 'B').Give('A', "SplitDamage=25 ExtraCure=50");

        // SkillEffect is called on the unit that is struck, with the striker as argument. A
        // quarter of the 400 goes to B, so A loses 300 and B 100.
        drill['A'].SkillEffect(Blow, drill['a'], 400);
        Assert.Equal((700, 900), (drill['A'].PlayerHP, drill['B'].PlayerHP));

        drill['A'].SkillEffect(Cure, drill['B']);
        // B heals A for about 100, and half of that comes back to B on top of its 900, give or
        // take five percent.
        Assert.InRange(drill['B'].PlayerHP, 947, 953);
    }

    [Theory]
    [InlineData(22, 96)]
    [InlineData(23, 128)]
    public void Only_Zhao_Yun_shields_his_ward(int partner, int loss)
    {
        var drill = new Drill("BAa");
        // The id must be set before the link is made, since Link stores it. The link itself is the
        // same in both rows, so only the id decides between 128 and 96.
        drill['B'].PlayerId = partner;
        drill.Link('A', 'B').Give('A', "LinkZhaoDamageRemit=25").Give('B', "ATKAddAngerValue=1");

        drill['A'].SkillEffect(Blow, drill['a'], 128);

        Assert.Equal(1000 - loss, drill['A'].PlayerHP);
    }

    [Fact]
    public void Losses_add_up_until_the_link_answers()
    {
        var drill = new Drill("BAa", Buff(1, DefAddP, 1)).Link('A', 'B').Give('A', "RecoverAngerValueLLost20PHp=1 Hpp50AddAngryAndHp=70");

        // The partner gets the buff once the losses since the last one reach 200, a fifth of full
        // life. Then the count starts from zero and the surplus is dropped: 120 + 90 pays, 100 +
        // 70 doesn't, and the next 200 does. Had the surpluses been kept, the 60 that follows
        // would pay a third time.
        Assert.Equal([(0, 0, 880), (1, 0, 790), (1, 0, 690), (1, 0, 620), (2, 0, 420)], new[] { 120, 90, 100, 70, 200 }.Select(Suffer));
        // The blow before took A from 620 to 420, but the answer for being under half comes only
        // now: 70 anger for B, and for A 5 points and 5 percent, so 420 - 60 + 55 = 415.
        Assert.Equal((2, 70, 415), Suffer(60));

        (int, int, int) Suffer(int damage)
        {
            drill['A'].SkillEffect(Blow, drill['a'], damage);
            drill.Battle.AnswerDamage();
            return (drill['B'].fightbuffAddInfo.DefAddP, drill['B'].PlayerAngry, drill['A'].PlayerHP);
        }
    }

    [Fact]
    public void The_hooks_of_lost_life_wake_no_dead()
    {
        var drill = new Drill("BAa").Link('A', 'B').Give('A', "Hpp50AddAngryAndHp=70");
        drill['A'].PlayerHP = 1;

        // The report must hold no "A+" after the blow, since the healing for low life may not
        // reach a unit that has just died.
        Assert.Equal("a:11 A- A† a.", drill.Act('a'));
    }

    /// <summary>
    /// The price is 100 but leaves the partner at least 1 life, so 5 becomes 1. A partner without
    /// life can't pay, and the fallen stays dead. The one who returns has a fifth of full life and
    /// 300 anger.
    /// </summary>
    [Theory]
    [InlineData(1000, 900, 200)]
    [InlineData(5, 1, 200)]      // the price never kills
    [InlineData(0, 0, 0)]
    public void A_partner_buys_the_fallen_back(int partnerLife, int partnerLeft, int life)
    {
        var drill = new Drill("BAa").Link('A', 'B').Give('A', "DeathLinkRevice20HpP300=1");
        (drill['A'].PlayerHP, drill['B'].PlayerHP) = (1, partnerLife);

        drill.Act('a');

        Assert.Equal((partnerLeft, life, life > 0), (drill['B'].PlayerHP, drill['A'].PlayerHP, drill.Battle.Playerlist.Contains(drill['A'])));
        Assert.Equal(life > 0 ? 300 : 0, drill['A'].PlayerAngry);
    }

    [Fact]
    public void Every_second_blow_calls_on_the_link_and_the_joint_skill_falls_once()
    {
        // The joint buff carries the id of Spell, the skill that the partners use together.
        var joint = new FightBuffInfo { id = Spell, addtype = (int)FightBuffAddType.SelfLinkHeroUseSkill };
        var cast = new FightBuffInfo { id = 2, addtype = (int)FightBuffAddType.UseSkill, random = 100, value1base = Cure };
        var drill = new Drill("BAab", joint, cast, new PlayerTeamLinkBuffInfo { id = 1, atkbufflist = $"{Spell},2" });
        drill.Link('A', 'B').Give('A', "AtkTwoAddLinkBuff=1");

        // The second and fourth actions call on the link. Both end with the cure of buff 2, but b
        // is struck in the second alone, which shows that the joint skill isn't used again.
        Assert.Equal(
            ["A:11 a- A.", "A:11 a- b- a- a- A:13 A+ A.", "A:11 a- A.", "A:11 a- A:13 A+ A."],
            Enumerable.Range(0, 4).Select(_ => drill.Act('A')));
        Assert.Equal(960, drill['b'].PlayerHP);
    }

    [Fact]
    public void Critical_hits_and_kills_reward_the_partner_and_Deng_Ai()
    {
        var drill = new Drill("BAa", Buff(1, DefAddP, 1), Buff(2, DefAddP, 10));
        (drill['B'].PlayerId, drill['a'].PlayerHP) = (87, 1);
        // The two buffs add 1 and 10, so a sum of 11 proves that the critical hit and the kill
        // were each rewarded once.
        drill.Link('A', 'B').Give('A', "TechniqueAddP=100 TecAddLinkBuff=1 KillAddLinkBuff=2").Give('a', "TecAddDengAiAngryValue=40");

        drill.Act('A');

        Assert.Equal((11, 40), (drill['B'].fightbuffAddInfo.DefAddP, drill['B'].PlayerAngry));
    }

    /// <summary>
    /// The settings are chosen so that each sum tells its sources: 100 + 20 + 3 = 123 for the
    /// striker, 500 + 3 for the supporter, 3 for a comrade who watches. The target gets 7 for each
    /// time it is struck, so 14 means twice.
    /// </summary>
    [Theory]
    [InlineData(0, 7, 503)]
    [InlineData(3, 14, 3)]     // a soul skill leaves the supporter without his gift
    public void Anger_comes_from_striking_watching_and_being_struck(int soul, int struck, int supporter)
    {
        var drill = new Drill("1BAab").Give('A', "AtkFinishAddFuZhuAngerValue=500");
        (drill['B'].PlayerProType, drill['A'].PlayerSoulSkillId, drill['A'].PlayerSoulSkillPoint) = (3, Soul, soul);
        foreach (var unit in drill.Battle.Units)
            unit.angryInfo = unit.angryInfo with { atk = 100, atkadd = 20, def = 7, herodef = 3 };

        drill.Act('A');

        Assert.Equal([123, supporter, 3, struck, 0], "AB1ab".Select(sign => drill[sign].PlayerAngry));
    }

    [Fact]
    public void A_buff_for_the_neighbours_goes_one_tile_far()
    {
        var drill = new Drill("CBAa", new FightBuffInfo { id = 1, random = 100, addtype = (int)FightBuffAddType.OneDis });

        drill['A'].AddFightBuffs([1]);

        // A keeps the buff too and B is next to it. C is two tiles away, and the enemy a is left
        // out although it is adjacent.
        Assert.Equal("AB", Signs(drill.Battle.Units.Where(unit => unit.CheckBuffId(1))));
    }

    [Fact]
    public void Dispelling_takes_a_good_buff_and_leaves_the_bad()
    {
        var curse = Buff(2, MoveAdd, -1);
        curse.debufftype = 1;
        var unit = new Drill("Aa", Buff(1, DefAddP, 5), curse, Buff(3, RemoverBuff, 0))['A'];

        // The dispelling buff comes twice on purpose: the first takes buff 1, and the second finds
        // only the curse and must leave it.
        unit.AddFightBuffs([1, 2, 3, 3]);

        Assert.Equal(2, unit.fightbuffValueInfos.Single().buffid);
    }

    [Theory]
    [InlineData('b', 610)]
    [InlineData('B', 500)]      // no comrade
    public void A_frozen_unit_feeds_the_enemy_whom_its_curse_names(char hero, int life)
    {
        const int Name = 10;
        // Here the buff's value is the id of the hero to feed, not an amount. The healing is 10
        // points and 10 percent of 1,000, which takes 500 to 610.
        var frost = Buff(2, FrozenAndRecover10Hp, Name);
        frost.debufftype = 1;
        // The frost is the only buff marked as a debuff, so the random choice has just one
        // outcome.
        var drill = new Drill("BAab", Buff(1, RandomAddDebuff, 0), frost);
        (drill[hero].PlayerId, drill[hero].PlayerHP) = (Name, 500);
        drill['A'].AddFightBuff(1);

        drill['A'].FightBuffTurn();

        Assert.Equal(life, drill[hero].PlayerHP);
    }

    /// <summary>
    /// Both powers are switched on in every row, so the adviser's id and the profession of A decide
    /// which one works. The heal of 5 gives 5 points and 5 percent, so 155.
    /// </summary>
    [Theory]
    [InlineData(33, 3, 40, 100)]    // Xun Yu: a supporter's anger spreads to the attackers
    [InlineData(33, 1, 0, 100)]
    [InlineData(113, 1, 0, 155)]    // Xun You: an attacker's heals the supporters
    [InlineData(113, 3, 0, 100)]
    public void Two_advisers_pass_an_anger_skill_on(int adviser, int profession, int anger, int life)
    {
        var drill = new Drill("DCBAa").Give('A', "LinkXunYuFuzhuAddGongjiAngry=40 LinkXunAngrySkillRecoverFuZhuPHp=5");
        (drill['D'].PlayerId, drill['A'].PlayerProType) = (adviser, profession);
        (drill['B'].PlayerProType, drill['C'].PlayerProType, drill['C'].PlayerHP) = (1, 3, 100);

        drill['A'].AngryAtk();

        Assert.Equal((anger, life), (drill['B'].PlayerAngry, drill['C'].PlayerHP));
    }

    [Fact]
    public void The_follow_ups_of_anger_skills_work_when_asked()
    {
        var drill = new Drill("BAa", Buff(1, DefAddP, 1), Buff(1005, DefAddP, 1), new PlayerTeamLinkBuffInfo { id = 1, angrybufflist = "1" });
        drill.Link('A', 'B').Give('A', "GongJiAngryAtkAddFuzhuHp=5 AngrySkillUseHpp=10 AngryCutTeamMateAngryValue=30");
        drill.Give('A', "EnemyAtkSkillAngryAdd=8 AtkFinishAddFuZhuAngerValue=1");
        var (hero, partner) = (drill['A'], drill['B']);
        (hero.PlayerProType, partner.PlayerProType, partner.PlayerHP, partner.PlayerGroupType) = (1, 3, 100, PlayerGroup.Wu);

        // The hooks are called by hand, outside an action, so the totals, professions and link
        // must be in place before the first of them.
        hero.EnemyAtkOrAngry();
        hero.AddFinishBuff();
        hero.AngryAtk();
        hero.AngryFinishAddBuff();

        Assert.Equal((900, 8, 2, false), (hero.PlayerHP, hero.PlayerAngry, hero.fightbuffAddInfo.DefAddP, hero.ChekcFireType()));
        // The partner's anger starts at 0 and may go below it, so the cut of 30 shows in full.
        Assert.Equal((155, -30, true), (partner.PlayerHP, partner.PlayerAngry, partner.CheckBuffId(1005)));
    }
}
