/*
 * Checks buffs that reach beyond their holder: to the team, the linked partner or the enemy. The
 * units are put straight into the battle's two lists, since the buffs look up their targets there.
 * Where the question is who was reached, the buff adds to DefAddP, and Counts turns the totals
 * into one digit per unit in list order.
 */
using static Halvex.HalvexStruct.FightBuffType;
using static Halvex.Tests.SmallBattles;

namespace Halvex.Tests;

public class TeamTests
{
    /// <summary>
    /// Four digits for the team, one for the enemy. The fourth hero is dead, so Shu and AllHero
    /// pass him over, but Female still reaches him. The second and third tie for the highest
    /// attack, and AtkMax takes the earlier one. LinkHero finds the third by the hero id 7 that the
    /// first one names as partner.
    /// </summary>
    [Theory]
    [InlineData(FightBuffAddType.NoType, "1000 0")]
    [InlineData(FightBuffAddType.Shu, "1000 0")]
    [InlineData(FightBuffAddType.Wei, "0200 0")]
    [InlineData(FightBuffAddType.Fuzhu, "0010 0")]
    [InlineData(FightBuffAddType.AllHero, "1110 0")]
    [InlineData(FightBuffAddType.Female, "0001 0")]
    [InlineData(FightBuffAddType.LinkHero, "0010 0")]
    [InlineData(FightBuffAddType.AtkMax, "0100 0")]
    [InlineData(FightBuffAddType.AtkMaxQun, "0010 0")]
    [InlineData(FightBuffAddType.AllEnemy, "0000 1")]
    [InlineData(FightBuffAddType.EnemyAtkMax, "0000 1")]
    [InlineData(FightBuffAddType.PreThreeBuff, "0000 0")]
    public void Who_gets_a_buff(FightBuffAddType type, string expected)
    {
        var buff = Buff(1, DefAddP, 1);
        buff.addtype = (int)type;
        var battle = BattleWith(buff);
        battle.Playerlist.AddRange(
            new PlayerInfo(battle) { PlayerHP = 1, PlayerGroupType = PlayerGroup.Shu, PlayerTeamLinkOn = 1, PlayerTeamLinkOnHeroId = 7 },
            new PlayerInfo(battle) { PlayerHP = 1, PlayerGroupType = PlayerGroup.Wei, PlayerWuziType = 1, PlayerATK = 9 },
            new PlayerInfo(battle) { PlayerHP = 1, PlayerGroupType = PlayerGroup.Qun, PlayerProType = 3, PlayerATK = 9, PlayerId = 7 },
            new PlayerInfo(battle) { PlayerHP = 0, PlayerGroupType = PlayerGroup.Shu, PlayerFemela = 1 });
        battle.EnemyList.Add(new(battle) { PlayerMoveType = PlayerType.Enemy, PlayerATK = 1 });

        battle.Playerlist[0].AddFightBuffs([1]);

        Assert.Equal(expected, $"{Counts(battle.Playerlist)} {Counts(battle.EnemyList)}");
    }

    /// <summary>
    /// Only the first unit brings the tested buff, through row 5 of the link table. For the Wu and
    /// Shu pair, the one Shu unit gets 2, as there are two of Wu, and each of Wu gets 1. The
    /// quality row goes by the hero table and not by PlayerQuality, so the third unit, with a
    /// quality of 2 but no hero id, gets nothing.
    /// </summary>
    [Theory]
    [InlineData(NoLinkOnAddRemit, "3000")]      // once for each of the three without a link
    [InlineData(WuAddShuOrShuAddWu, "0211")]
    [InlineData(Quality2AndQuality3, "0202")]
    [InlineData(WSWQBufflist, "7000")]          // 1 for Wei, 2 for Shu, and twice 2 for Wu
    public void Buffs_at_the_start_depend_on_the_team(FightBuffType type, string expected)
    {
        var tables = SmallTables.Of(
            ("fightbuffinfo",
                [Buff(1, DefAddP, 1), Buff(2, type, 1), Buff(10201, DefAddP, 1), Buff(10202, DefAddP, 2), Buff(10203, DefAddP, 2)]),
            ("playerlinkbuff", [new PlayerTeamLinkBuffInfo { id = 5, finishinit = "2" }]),
            ("playerinfo", [new PlayerBaseInfo { id = 2, quality = 2 }, new PlayerBaseInfo { id = 3, quality = 3 }]));
        var battle = new Battle(tables, new TestLeader());
        battle.Playerlist.AddRange(
            new PlayerInfo(battle) { PlayerGroupType = PlayerGroup.Wei, PlayerTeamLinkOn = 1, PlayerTeamLinkBuffId = 5 },
            new PlayerInfo(battle) { PlayerGroupType = PlayerGroup.Shu, PlayerId = 2, PlayerQuality = 5 },
            new PlayerInfo(battle) { PlayerGroupType = PlayerGroup.Wu, PlayerQuality = 2 },
            new PlayerInfo(battle) { PlayerGroupType = PlayerGroup.Wu, PlayerId = 3 });

        // Runs only when the whole team is in the list, because these buffs count its members.
        battle.Playerlist.ForEach(unit => unit.FinishInit());

        Assert.Equal(expected, Counts(battle.Playerlist));
    }

    /// <summary>
    /// A quarter of the 40 gained goes to the partner, and the giver keeps his full gain: 50 + 40 =
    /// 90 and 50 + 10 = 60. Both hold the buff, yet the 10 do not echo back. A loss stays with its
    /// owner, and a dead partner gets nothing.
    /// </summary>
    [Theory]
    [InlineData(40, 1, 90, 60)]
    [InlineData(-40, 1, 10, 50)]   // what a burst costs is not shared
    [InlineData(40, 0, 90, 50)]
    public void Partners_share_the_anger_that_they_gain(int change, int partnerHp, int own, int partners)
    {
        var battle = BattleWith(Buff(1, SplitAngryValue, 25));
        battle.Playerlist.AddRange(Linked(battle, hero: 1, partner: 2), Linked(battle, hero: 2, partner: 1));
        battle.Playerlist.ForEach(unit => unit.AddFightBuff(1));
        battle.Playerlist[1].PlayerHP = partnerHp;

        battle.Playerlist[0].PlayerAngry += change;

        Assert.Equal([own, partners], battle.Playerlist.Select(unit => unit.PlayerAngry));
    }

    /// <summary>
    /// Takes 8 from each of the two other heroes and gives their sum to the drainer: 50 + 16 = 66.
    /// The enemy with the drainer's own hero id keeps his 50.
    /// </summary>
    [Fact]
    public void Anger_is_drained_from_every_opponent_but_the_same_hero()
    {
        var battle = BattleWith(Buff(1, FinishSuckAngryValue, 8));
        var drainer = Linked(battle, hero: 1);
        battle.EnemyList.AddRange(Linked(battle, hero: 1), Linked(battle, hero: 2), Linked(battle, hero: 3));
        drainer.AddFightBuff(1);

        drainer.FightBuffTurn();

        Assert.Equal(66, drainer.PlayerAngry);
        Assert.Equal([50, 42, 42], battle.EnemyList.Select(unit => unit.PlayerAngry));
    }

    /// <summary>
    /// Both buffs are given while the guard is alive, and only then may he die. With him dead the
    /// ward is not healed, and the buff is gone after the turns.
    /// </summary>
    [Theory]
    [InlineData(1, 25, true)]
    [InlineData(0, 1, false)]
    public void ZhaoYun_heals_his_ward_for_as_long_as_he_lives(int guardHp, int wardHp, bool stillHeld)
    {
        var battle = BattleWith(Buff(1, LinkZhaoRecoverPHp, 4), Buff(2, ATKAddAngerValue, 60));
        var (ward, guard) = (Linked(battle, hero: 25, partner: 22), Linked(battle, hero: 22));
        battle.Playerlist.AddRange(ward, guard);
        ward.AddFightBuff(1);
        guard.AddFightBuff(2);
        guard.PlayerHP = guardHp;

        // Three turns are one more than the buff normally lasts, so finding it still held shows
        // that the living guard keeps it up.
        for (var turn = 0; turn < 3; turn++)
            ward.FightBuffTurn();

        Assert.Equal((wardHp, stillHeld), (ward.PlayerHP, ward.CheckBuffId(1)));
    }

    /// <summary>
    /// One point of life is enough to count as alive, and anger at 50 of 100 leaves room to rise
    /// and to fall without touching a limit. A partner of 0 means none.
    /// </summary>
    static PlayerInfo Linked(Battle battle, int hero, int partner = 0) => new(battle)
    {
        PlayerId = hero,
        PlayerTeamLinkOn = 1,
        PlayerTeamLinkOnHeroId = partner,
        PlayerHP = 1,
        PlayerHPMax = 100,
        PlayerAngryMax = 100,
        PlayerAngry = 50,
    };

    /// <summary>
    /// Readable only while each total stays between 0 and 9, so the buffs in these tests have to be
    /// small.
    /// </summary>
    static string Counts(List<PlayerInfo> units) => string.Concat(units.Select(unit => unit.fightbuffAddInfo.DefAddP));
}
