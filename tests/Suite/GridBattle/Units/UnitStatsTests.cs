using GameType = Halvex.HalvexManager.GameType;

namespace Halvex.Tests;

public class UnitStatsTests
{
    // A profession with 1000 life and 100 of everything else, so that percentages can be read off.
    static readonly HalvexData Tables = SmallTables.Of(
        ("zhiye", [new ProfessionInfo { id = 1, protype = 1, hp = 1000, atk = 100, intell = 100, def = 100, res = 100 },
            new ProfessionInfo { id = 2, protype = 1, hp = 1000, atk = 100, proadvantagebuffid = "1" }]),
        ("fightbuffinfo", [new FightBuffInfo { id = 1, random = 100, bufftype1 = (int)FightBuffType.AtkAddP, value1base = 50 }]),
        ("playerlink", [new HeroLinkInfo { id = 9, link1id = 1, link2id = 2, link3id = 3, link4id = 4, quality2 = 2, quality3 = 5 }]),
        ("heroqualitybasicinfo", [new HeroQualityBasicInfo { idx = 1, quality = 5, star = 7, atk = 300 }]),
        ("skin", [new SkinInfo { id = 70, addition = 4 }]),
        ("sublimation", [new SublimationInfo { lv = 2, addatk = 10, damageadd = 3, damageremit = 2, miss = 4, hit = 1 }]),
        ("reborninfo", [new RebornInfo { idx = 1, type = 1, reborncount = 1, adddef = 7, damage = 6 }]),
        ("exclusiveweaponexp", [new ExclusiveWeaponExpInfo { id = 1, lv = 5, hp = 30, atk = 5, res = 3 },
            new ExclusiveWeaponExpInfo { id = 2, lv = 100, hp = 40, atk = 6, res = 4 }]),
        ("equipinfo", [new EquipInfo { id = 50, hp = 20, atk = 7, atkadd = 9 }]),
        ("enchantdescinfo", [new EnchantDescInfo { id = 1, buff1 = 1, buff2 = 2, buff3 = 3 }]),
        ("equipbuffinfo", [AttackPercent(1, 1, 1), AttackPercent(2, 10, 0), AttackPercent(3, 20, 0)]),
        ("map_enemy_add", [new MapEnemyAddInfo { hardtype = 2, addhp = 500, addatk = 30, techniquedamage = 20, star = 7, quality = 5 }]));

    static readonly HalvexStruct.PlayerInfo Hero = new() { uuid = 101, InfoId = 9, ProfessionID = 1, quality = 3 };

    readonly TestLeader leader = new();

    [Theory]
    [InlineData(0, 0, 0, 110)]
    [InlineData(0, 8, 20, 132)]
    [InlineData(3, 2, 5, 120)]    // 10 + 3 × 1.5, rounded up, + 5
    [InlineData(0, 13, 5, 110)]   // no such affix
    public void Attack_with_a_piece(int level, int affix, int value, int expected) => Assert.Equal(expected,
        Unit(Hero, new() { Worn = [new() { atk = 10, atkadd = 1.5f, level = level, enchanttype2 = affix, enchantvalue2 = value }] }).PlayerATK);

    [Theory]
    [InlineData(1, 1001)]
    [InlineData(7, 1010)]   // in percent
    public void Five_affixes_raise_the_five_stats(int first, int life)
    {
        EquipInfo[] worn = [.. Enumerable.Range(0, 5).Select(place => new EquipInfo { enchanttype1 = first + place, enchantvalue1 = 1 + place })];
        Assert.Equal(new(life, 102, 103, 104, 105), StatsOf(Unit(Hero, new() { Worn = worn })));
    }

    [Theory]
    [InlineData(1, 9, 100)]
    [InlineData(1, 10, 101)]
    [InlineData(1, 25, 102)]
    [InlineData(2, 1, 102)]
    [InlineData(3, 1, 102)]
    [InlineData(4, 1, 112)]
    [InlineData(5, 1, 132)]
    public void Attack_with_skills_of_pieces_and_sets(int pieces, int level, int expected) => Assert.Equal(expected,
        Unit(Hero, new() { Worn = [.. Enumerable.Repeat(new EquipInfo { enchantid = 1, buffid = 1, level = level }, pieces)] }).PlayerATK);

    [Theory]
    [InlineData(0, 1000, 100, 100, 100)]
    [InlineData(1, 1050, 100, 100, 100)]
    [InlineData(2, 1000, 105, 100, 100)]
    [InlineData(3, 1000, 100, 105, 100)]
    [InlineData(4, 1050, 100, 105, 105)]
    public void Links(int owned, int hp, int attack, int def, int res) =>
        Assert.Equal(new(hp, attack, attack, def, res), StatsOf(Unit(Hero, new() { Hero = Hero, OwnsHero = id => id == owned })));

    [Fact]
    public void All_that_the_player_owns_adds_up()
    {
        var hero = Hero with { useskin = 70, reborn = 1, exclusiveweaponlv = 5, exclusivebroken = 1 };
        var unit = Unit(hero, new()
        {
            Hero = hero,
            SublimationLevel = 2,
            Worn = [new() { technique = 300, enchanttype1 = 12, enchantvalue1 = 15 }],
            Album = new() { hp = 11, atk = 2, damage = 1, remit = 10 },
            Records = new() { hp = 4, atk = 3, damage = 20 },
            TowerMastery = new() { atk = 11 },
            TowerSlot = new() { atk = 25, atkp = 6, techniquedamage = 5, damageremit = 0.5f },
        });

        // Life (1000 + 15 + 415) + 4%; attack (100 + 5 + 5 + 63) + 20%; skill 163 + 4%; defence (100 + 42) + 11% and + 4%.
        Assert.Equal(new(1488, 208, 170, 158, 148), StatsOf(unit));
        Assert.Equal((1488, 33, 15), (unit.PlayerHPMax, unit.PlayerDamageAdd, unit.PlayerDamageRemit));
        Assert.Equal((5, 155, 1, 8), (unit.PlayerTechnique, unit.PlayerTechniqueDamage, unit.PlayerHit, unit.PlayerMiss));
    }

    [Fact]
    public void A_buff_of_the_profession_is_summed_in_and_counts_again_when_read() =>
        Assert.Equal(225, Unit(Hero with { ProfessionID = 2 }, new()).PlayerATK);

    [Theory]
    [InlineData(GameType.Normal, 137)]
    [InlineData(GameType.EndLess, 107)]
    [InlineData(GameType.ClimbTowerFight, 137)]
    [InlineData(GameType.CityFight, 167)]   // takes the bonus row's star and quality too
    public void An_enemy_gets_the_fights_bonus_and_nothing_of_the_players(GameType type, int attack)
    {
        leader.Backing = new() { SublimationLevel = 2, Album = new() { atk = 50 } };
        var bonus = Tables.getMapEnemyAddInfo(2);
        var unit = new PlayerInfo(new Battle(Tables, leader) { Type = type, Difficulty = 1, EnemyDefence = 12, ModeBonus = _ => bonus });

        unit.UpdateUI(Hero with { Type = 1, quality = 1, equiplist = [new() { equipid = 50 }] });

        Assert.Equal(new(type == GameType.EndLess ? 1020 : 1520, attack, 100, 112, type == GameType.CityFight ? 100 : 102), StatsOf(unit));
    }

    [Theory]
    [InlineData(GameType.CityFight, 1000, 400)]
    [InlineData(GameType.CityFight, 940, 900)]
    [InlineData(GameType.CityFight, 0, 1000)]
    [InlineData(GameType.Normal, 1000, 1000)]
    public void Wounds_from_a_city_fight_heal_with_time(GameType type, long since, int expected)
    {
        var wound = new CityRecoverInfo { herouuid = 101, recovervalue = 40, recovertime = since };
        var unit = new PlayerInfo(new Battle(Tables, leader) { Type = type, Wounded = [wound] });

        unit.UpdateUI(Hero);

        Assert.Equal(expected, unit.PlayerHP);
    }

    [Fact]
    public void Strengthening_is_capped_and_equipping_keeps_the_share_of_life()
    {
        var (capped, equipped) = (Unit(Hero, new()), Unit(Hero, new()));
        equipped.PlayerHP = 500;

        capped.Strengthen(new() { atk = 900, def = 900 });
        equipped.InitEquip(new() { atk = 900, hp = 201 });

        Assert.Equal((600, 400, 1000, 800), (capped.PlayerATK, capped.PlayerDEF, capped.PlayerHP, capped.PlayerHPMax));
        Assert.Equal((1000, 601, 1201), (equipped.PlayerATK, equipped.PlayerHP, equipped.PlayerHPMax));
    }

    PlayerInfo Unit(HalvexStruct.PlayerInfo hero, HeroBacking backing)
    {
        leader.Backing = backing;
        var unit = new PlayerInfo(new Battle(Tables, leader));
        unit.UpdateUI(hero);
        return unit;
    }

    static Stats StatsOf(PlayerInfo unit) => new(unit.PlayerHP, unit.PlayerATK, unit.PlayerSkillAtk, unit.PlayerDEF, unit.PlayerSkillDef);

    static EquipBuffInfoBase AttackPercent(int id, int value, int perLevel) =>
        new() { id = id, bufftype2 = (int)EquipBuffType.AtkAddP, value2base = value, value2add = perLevel };
}
