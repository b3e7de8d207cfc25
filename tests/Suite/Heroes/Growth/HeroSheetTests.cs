/*
 * Checks how HeroSheet adds up a hero's values from a few hand-made table rows. The two theories
 * each isolate one source, partners or worn pieces, and go through BonusOf, which builds a sheet
 * and reads the five main stats from equipinfo. The last test feeds many sources in at once and
 * also checks the base values, the side values and FightValue. The base attack is 100, so one
 * percent of attack is one point and the expected numbers can be followed by hand.
 */
using Hero = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Tests;

public class HeroSheetTests
{
    static readonly Hero Plain = new() { uuid = 101, InfoId = 9, ProfessionID = 1, quality = 3 };

    readonly HalvexData tables = SmallTables.Of(
        ("zhiye", [new ProfessionInfo { id = 1, protype = 1, hp = 1000, atk = 100, intell = 50, def = 40, res = 30, technique = 15 }]),
        ("playerinfo", [new PlayerBaseInfo { id = 9, level = 3, hpadd = 1.5f }]),
        ("playerfight", [new PlayerFightBaseInfo { idx = 1, hp = 0.1f, atk = 1, intell = 1, def = 1, res = 1, technique = 2 }]),
        ("playerlink", [new HeroLinkInfo { id = 9, link1id = 1, link2id = 2, link3id = 3, link4id = 4, quality3 = 10, quality5 = 5 }]),
        ("skin", [new SkinInfo { id = 70, addition = 5 }]),
        ("sublimation", [new SublimationInfo { lv = 1, addhp = 2, addatk = 2, addint = 2, adddef = 2, addres = 2, addtechnique = 1, damageadd = 2, damageremit = 1 }]),
        ("reborninfo", [new RebornInfo { idx = 1, type = 1, reborncount = 1, addhp = 3, addatk = 3, addintell = 3, adddef = 3, addres = 3, damage = 1, damageremit = 1 }]),
        ("equipbuffinfo", [Buff(1, EquipBuffType.AtkAddP, 4, 4), Buff(2, EquipBuffType.AtkAddP, 0, 10), Buff(3, EquipBuffType.AtkAddP, 20), Buff(4, EquipBuffType.AtkAddP, 40)]),
        ("enchantdescinfo", [new EnchantDescInfo { id = 1, buff1 = 2, buff2 = 3, buff3 = 4 }]),
        ("exclusiveweaponexp", [Weapon(5), Weapon(100)]));

    /// <summary>
    /// The base hit points are 1005, so 10 percent is 100.5 and counts as 101. In the reborn row 5
    /// percent of 50 intell is 2.5 and counts as 3. Rounding halves to even would give 100 and 2
    /// and fail here.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 101, 0, 0, 0, 0)]
    [InlineData(2, 0, 0, 10, 5, 0, 0)]      // both attacks
    [InlineData(3, 0, 0, 0, 0, 4, 0)]
    [InlineData(4, 0, 0, 0, 0, 0, 3)]       // unlike in battle, it brings no others with it
    [InlineData(2, 2, 0, 5, 3, 0, 0)]       // reborn: the column of quality 5
    public void An_owned_partner_adds_his_share(int partner, int reborn, int hp, int atk, int intell, int def, int res) =>
        Assert.Equal(new(hp, atk, intell, def, res), BonusOf(new() { Hero = Plain with { reborn = reborn }, OwnsHero = id => id == partner }));

    /// <summary>
    /// Buff 1 brings nothing below level 10, 4 at level 10 and 8 at level 25, so it grows in steps
    /// of ten levels. The set of enchantid 1 adds up with its pieces: three give 10, four give 10 +
    /// 20 = 30, five give 10 + 20 + 40 = 70. Those rows use level 1 to keep buff 1 out of the sum.
    /// </summary>
    [Theory]
    [InlineData(1, 9, 0)]
    [InlineData(1, 10, 4)]
    [InlineData(1, 25, 8)]
    [InlineData(3, 1, 10)]
    [InlineData(4, 1, 30)]
    [InlineData(5, 1, 70)]
    public void Skills_and_sets_of_worn_pieces_count_in_percent(int pieces, int level, int attack) => Assert.Equal(attack, BonusOf(new()
    {
        Hero = Plain,
        Worn = [.. Enumerable.Range(1, pieces).Select(part => new EquipInfo { equipindex = part, part = part, level = level, buffid = 1, enchantid = 1 })],
    }).Atk);

    [Fact]
    public void Everything_together_is_rounded_step_by_step()
    {
        var sheet = new HeroSheet(tables, level: 1, backing: new()
        {
            Hero = Plain with { useskin = 70, reborn = 1, exclusiveweaponlv = 5, exclusivebroken = 1 },
            OwnsHero = id => id <= 2,
            SublimationLevel = 1,
            Worn =
            [
                new() { equipindex = 1, part = 3, atk = 999 },  // the later piece of the slot hides it
                new() { equipindex = 2, part = 3, atk = 10, atkadd = 1.5f, level = 25, buffid = 1, enchanttype3 = 1, enchantvalue3 = 77 },
            ],
            Album = new() { hp = 13, atk = 3, res = 1, damage = 1, remit = 2 },
            Records = new() { hp = 7, intell = 2, def = 1, damage = 1, remit = 1 },
            TowerMastery = new() { hp = 31, hit = 9 },
            TowerSlot = new() { hp = 55, hpp = 10, atkp = 10, intellp = 10, defp = 10, resp = 10, addtechnique = 1.2f, damageadd = 1.5f, hit = 2.5f },
        });

        var bonus = sheet.equipinfo;
        // The base already holds the growth of the hero: 1000 plus 1.5 × 3 = 4.5, rounded up, is
        // 1005.
        Assert.Equal(new(1005, 100, 50, 40, 30), Stats.Of(sheet.heroBaseInfo));
        Assert.Equal(new Stats(700, 213, 120, 35, 33), new(bonus.hp, bonus.atk, bonus.intell, bonus.def, bonus.res));
        // The damage values are plain sums: damageadd is 2 + 1 + 1 + 1 and the 1.5 of the tower
        // slot rounded up to 2, together 7; damageremit is 1 + 1 + 2 + 1 = 5. The hit of 3 is the
        // slot's 2.5 rounded up, so the 9 set in TowerMastery does not enter it.
        Assert.Equal((5, 7, 5, 3), (bonus.technique, bonus.damageadd, bonus.damageremit, bonus.hit));
        Assert.Equal(853, sheet.FightValue);
    }

    static EquipBuffInfoBase Buff(int id, EquipBuffType type, float start, float growth = 0) =>
        new() { id = id, bufftype1 = (int)type, value1base = start, value1add = growth };

    static ExclusiveWeaponExpInfo Weapon(int level) => new() { id = level, lv = level, hp = 24, atk = 8, res = 2 };

    /// <summary>
    /// The var pattern matches whatever equipinfo returns and only gives it a name inside the
    /// expression, so the default branch is not reached.
    /// </summary>
    Stats BonusOf(HeroBacking backing) =>
        new HeroSheet(tables, backing, level: 1).equipinfo is var bonus ? new(bonus.hp, bonus.atk, bonus.intell, bonus.def, bonus.res) : default;
}
