/*
 * Checks the words shown for a piece: its stats, enchant lines, skill and set. PieceDescription
 * and EnchantSet are built directly on a few table rows, so no game has to be started. The static
 * helpers of ShopManager and DictionaryManager are checked with the same data, since they must
 * agree on the numbers.
 */
using System.Text.RegularExpressions;

namespace Halvex.Tests;

public class DescriptionTests
{
    static readonly EquipBuffInfoBase Skill =
        new() { id = 6, addbuff = 9, bufftype1 = 1, value1base = 2, value1add = 0.4f, bufftype2 = 2, value2base = 10, value2add = 2 };

    readonly HalvexData tables = SmallTables.Of(
        ("equipbuffinfo", [Skill]),
        ("equipbuffdesc", [new EquipBuffDesc { equipbufftype = 1, desc = "生命+{0}%" }, new EquipBuffDesc { equipbufftype = 2, desc = "，{0}%{1}" }]),
        ("fightbuffinfo", [new FightBuffInfo { id = 9, desc = "灼烧" }]));

    [Fact]
    public void Stats_grow_with_the_level_and_are_rounded_up()
    {
        // 100 + 3 × 12.5 = 137.5 becomes 138, and 3 × 0.1 = 0.3 becomes 1%. An unset type and the
        // unknown type 99 both read "--".
        var piece = new EquipInfo { hp = 100, hpadd = 12.5f, techniqueadd = 0.1f, level = 3 };
        (piece.enchanttype2, piece.enchantvalue2, piece.enchanttype3, piece.enchantvalue3) = (8, 5, 99, 1);
        var words = new PieceDescription(tables, piece);

        Assert.Equal(["生命:138", "暴击:1%"], words.StatLines);
        Assert.Equal(["--", "攻击 5%", "--"], words.EnchantLines);
        Assert.Equal("生命值+138\n", ShopManager.GetEquipInfo(piece));
    }

    /// <summary>
    /// Growth counts full tens after the first. Level 25 has one step, 2 + 0.4 and 10 + 2; level
    /// 100 has nine, 2 + 3.6 and 10 + 18. Below level 10 the base values are shown with the hint.
    /// </summary>
    [Theory]
    [InlineData(9, "生命+2%，10%灼烧", "强化到LV10后激活", "生命增加2%,攻击增加10%")]
    [InlineData(10, "生命+2%，10%灼烧", "", "生命增加2%,攻击增加10%")]
    [InlineData(25, "生命+2.4%，12%灼烧", "", "生命增加2.4%,攻击增加12%")]
    [InlineData(100, "生命+5.6%，28%灼烧", "", "生命增加5.6%,攻击增加28%")]
    public void A_skill_wakes_at_level_10_and_grows_every_ten_levels(int level, string text, string hint, string brief)
    {
        var words = new PieceDescription(tables, new() { buffid = 6, skillname = "火", level = level });

        Assert.Equal((text, hint, hint == ""), (words.SkillText, words.SkillHint, words.SkillHeading == "火"));
        Assert.Equal(brief, DictionaryManager.GetEquipBuffDesc(Skill, level));
    }

    [Theory]
    [InlineData(1, "")]
    [InlineData(3, "[a]\nb\nc")]
    [InlineData(4, "[a\nb]\nc")]
    [InlineData(5, "[a\nb\nc]")]
    public void A_set_lights_what_works(int worn, string expected) => Assert.Equal(
        expected,
        Regex.Replace(new EnchantSet(new() { desc1 = "a", desc2 = "b", desc3 = "c" }, worn).Text, "<color[^>]*>([^<]*)</color>", "[$1]"));
}
