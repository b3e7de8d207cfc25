/*
 * Checks what the lookups of HalvexData answer: copies or shared rows, blanks on a miss, clamped
 * keys, level ranges, filters and item templates. Most tests hand a few rows to Of under a table's
 * name and question the data it returns. One goes through the lookups by reflection on the shipped
 * tables instead. The last tests follow the templates, which hold a count of their own beside the
 * row.
 */
using System.Collections;
using static Halvex.Tests.SmallTables;

namespace Halvex.Tests;

public class LookupTests
{
    [Fact]
    public void Struct_rows_are_copies_class_rows_are_shared_and_misses_are_blank()
    {
        var data = Of(("jineng", [new Skill { id = 1, cd = 2 }]), ("skin", [new SkinInfo { id = 5 }]));
        var skill = data.getskill(1);
        skill.cd++;

        // The increment reaches the local struct, which goes from 2 to 3, while a second lookup
        // still reads 2 from the table.
        Assert.Equal((3, 2), (skill.cd, data.getskill(1).cd));
        // A miss is expected to carry empty strings instead of null, in a struct row and in a
        // class row alike.
        Assert.Equal((0, "", ""), (data.getskill(2).id, data.getskill(2).name, data.getSkinInfo(6).name));
        Assert.Same(data.getSkinInfo(5), data.getSkinInfo(5));
    }

    [Fact]
    public void Every_plain_lookup_finds_all_the_rows_of_its_table()
    {
        // These choose by range, clamp or filter, so a comparison key by key or list by list does
        // not suit them. The names are plain strings: after a renaming, the method falls under the
        // check below.
        string[] choosy =
        [
            "getPlayerOffLineRewardInfo", "getExclusiveWeaponExpInfo", "getArrowSkillCardInfoList", "getArrowSpellCardListIdInfo",
            "getOpenHeroInfoList", "getOpenEquipInfoList", "getCardDeck",
        ];
        var data = ShippedTables.Data;
        // OfType drops the fields that hold something else or null. With dynamic, RowType, Rows
        // and Keys can be read whatever the row type is.
        List<dynamic> tables = [.. typeof(HalvexData).GetFields().Select(field => field.GetValue(data)).OfType<Table>()];
        List<IEnumerable> lists = [data.lotterymainlist, data.lotterysublist, .. tables.Select(it => it.Rows), .. tables.Select(it => it.Keys)];

        foreach (var lookup in typeof(HalvexData).GetMethods())
        {
            // The small "get" passes over GetType and GetHashCode, and IsSpecialName over property
            // getters, whose names begin with "get_".
            if (!lookup.Name.StartsWith("get") || lookup.IsSpecialName || choosy.Contains(lookup.Name))
                continue;

            // Several tables may have the same row type, so it is enough that one of them matches
            // in full. A lookup with one parameter and no such table goes unchecked, as does one
            // with more parameters.
            var candidates = tables.FindAll(it => it.RowType == lookup.ReturnType);
            if (lookup.GetParameters() is [])
                Assert.True(lists.Exists(it => Same(it, (IEnumerable)lookup.Invoke(data, null)!)), lookup.Name);
            else if (lookup.GetParameters() is [_] && candidates.Count > 0)
                Assert.True(candidates.Exists(it => Same(it.Rows, ((IEnumerable<int>)it.Keys).Select(key => lookup.Invoke(data, [key])))), lookup.Name);
        }

        static bool Same(IEnumerable one, IEnumerable other) => one.Cast<object>().SequenceEqual(other.Cast<object>());
    }

    [Fact]
    public void Some_keys_are_clamped()
    {
        var data = Of(
            ("climbtowerinfo", [new ClimbTowerInfo { idx = 1 }]),
            ("exclusiveweaponexp", [new ExclusiveWeaponExpInfo { id = 7, lv = 1 }]),
            ("equipicon", [new EquipIconInfo { idx = 1, part = 3, star = 1 }, new EquipIconInfo { idx = 2, part = 3, star = 10 }]));

        // Floors are clamped from below: -3 and 0 both give floor 1, but floor 2, past the end of
        // the table, is a blank with idx 0.
        Assert.Equal([1, 1, 0], new[] { -3, 0, 2 }.Select(floor => data.getClimbTowerInfo(floor).idx));
        Assert.Equal(7, data.getExclusiveWeaponExpInfo(0).id);
        // Stars are clamped at both ends, so 0 finds the row of star 1 and 15 that of star 10.
        // Between them 5 stays 5, has no row and gives a blank.
        Assert.Equal([1, 0, 2], new[] { 0, 5, 15 }.Select(star => data.getEquipIconInfo(3, star).idx));
    }

    [Theory]
    [InlineData(0, 0, 1)]   // offline rewards begin at level 1
    [InlineData(1, 1, 1)]
    [InlineData(10, 1, 2)]  // only the records include the upper end
    [InlineData(20, 2, 0)]
    public void The_first_range_that_holds_a_level_wins(int level, int record, int offline)
    {
        // The ranges of both tables meet at 10. A record row includes both ends, so level 10 fits
        // two rows and the first is taken. An offline row stops short of its upper end, so 10 goes
        // to the second row and 20 finds none.
        var data = Of(
            ("recordslvbaseinfo", [new RecordBasicItemInfo { idx = 1, lvmin = 1, lvmax = 10 },
                new RecordBasicItemInfo { idx = 2, lvmin = 10, lvmax = 20 }]),
            ("playerofflinereward", [new PlayerOffLineRewardInfo { idx = 1, levelmin = 1, levelmax = 10 },
                new PlayerOffLineRewardInfo { idx = 2, levelmin = 10, levelmax = 20 }]));

        Assert.Equal((record, offline), (data.getRecordBasicItemInfo(0, level).idx, data.getPlayerOffLineRewardInfo(level).idx));
    }

    [Fact]
    public void Filters()
    {
        var data = Of(
            ("playerinfo", [new PlayerBaseInfo { id = 3, quality = 3, group = 3, open = 1 },
                new PlayerBaseInfo { id = 2, quality = 3, group = 1 }, new PlayerBaseInfo { id = 4, quality = 4, group = 3 }]),
            ("equipinfo", [new EquipInfo { id = 5, lastid = 9 }, new EquipInfo { id = 6, lastid = 9 },
                new EquipInfo { id = 7, lastid = 8, open = 1 }]));

        // Hero 3 stands before hero 2 in the table, so a list sorted upwards by id would fail
        // here.
        Assert.Equal([3, 2], data.getPlayerBaseInfoList(HeroSelectPlayer.GroupType.All, 3).Select(hero => hero.id));
        Assert.Equal([3], data.getPlayerBaseInfoList(HeroSelectPlayer.GroupType.Wu, 3).Select(hero => hero.id));
        Assert.Equal([3], data.getOpenHeroInfoList().Keys);
        // Equipment reads open the other way round from heroes: piece 7, with open 1, is left out.
        // Pieces 5 and 6 share the key 9, their lastid, and the first one keeps it.
        Assert.Equal([(9, 5)], data.getOpenEquipInfoList().Select(entry => (entry.Key, entry.Value.id)));
        Assert.False(data.CheckProfessionBasic(1, basicpro: 0));
    }

    [Fact]
    public void Every_kind_of_item_answers_from_its_row_and_some_are_always_one()
    {
        AItem[] items =
        [
            new StuffTemplate(new() { id = 1, name = "铁", desc = "生铁", quality = 2, count = 3 }),
            new ItemTemplate(new() { id = 2, name = "酒", desc = "村酒", quality = 1, count = 4 }),
            new BrokenTemplate(new() { id = 3, name = "碎片", desc = "关羽的", quality = 5, count = 6 }),
            new EquipTemplate(new() { id = 4, name = "刀", skilldesc = "快", quality = 3, num = 7 }),
            new HeroTemplate(new() { id = 5, name = "关羽", quality = 5 }),
            new SkinTemplate(new() { id = 6, name = "锦袍", desc = "新的", quality = 4 }),
            new ProfessionTemplate(new() { id = 7, name = "刀卒", desc = "持刀" }),
            new ArrowSkillTemplate(new() { id = 8, name = "剑雨", quality = 2 }),
        ];

        Assert.Equal(
            [
                "Stuff 1 铁 生铁 2 3→9", "Item 2 酒 村酒 1 4→9", "Broken 3 碎片 关羽的 5 6→9", "Equip 4 刀 快 3 7→9",
                "Hero 5 关羽 将领：关羽 5 1→1", "Skin 6 锦袍 新的 4 1→1", "Profession 7 刀卒 持刀 0 1→1", "ArrowSkill 8 剑雨 将领：剑雨 2 1→1",
            ],
            items.Select(item =>
            {
                // The count has to be read before SetItemCount, or the left side of the arrow
                // would show the new one. The last four kinds ignore the 9 and stay at 1.
                var (told, before) = ($"{item.GetItemType()} {item.GetItemID()} {item.GetItemName()} {item.GetItemDesc()}", item.GetItemCount());
                item.SetItemCount(9);
                return $"{told} {item.GetItemQuality()} {before}→{item.GetItemCount()}";
            }));
        Assert.Equal((9, "刀卒"), (((StuffTemplate)items[0]).GetItemInfo().count, ((ProfessionTemplate)items[6]).GetItemInfo().name));
    }

    [Fact]
    public void Tables_that_ship_empty_are_read_too()
    {
        // An empty table has no keys to try, so the sweep over the shipped tables proves nothing
        // about its lookup. These rows make up for that.
        var data = Of(
            ("stuff", [new StuffInfo { id = 7 }]), ("decompose", [new DecomposeInfo { quality = 3 }]),
            ("cityenemyadd", [new ClimbTowerEnemyAddInfo { idx = 4 }]));

        Assert.Equal((7, 3, 4), (data.getStuffInfo(7).id, data.getDecomposeInfo(3).quality, data.getCityEnemyAddInfo(4).idx));
        Assert.IsType<StuffTemplate>(data.getAItemInfo(7));
    }

    [Fact]
    public void Templates_are_shared_and_item_1_stands_in()
    {
        var data = Of(("playerinfo", [new PlayerBaseInfo { id = 2, name = "关羽", group = 1, hp = 9 }]), ("item", [new ItemInfo { id = 1, value = 60 }]));
        var hero = (HeroTemplate)data.getAItemInfo(2);
        hero.SetItemCount(5);
        // No table has 404, so this sets the count on the shared template of item 1, where it is
        // read back below as 5.
        data.getAItemInfo(404).SetItemCount(5);

        // The hero ignores the count of 5. His info has group 0 although the row says 1, while hp
        // comes through unchanged.
        Assert.Equal((1, "将领：关羽", 0, 9), (hero.GetItemCount(), hero.GetItemDesc(), hero.GetHeroInfo().group, hero.GetHeroInfo().hp));
        Assert.Equal((5, 60), (data.getAItemInfo(1).GetItemCount(), ((ItemTemplate)data.getAItemInfo(1)).GetItemValue()));
        // The count belongs to the template, and the row in the table keeps its 0.
        Assert.Equal(0, data.getItemInfo(1).count);
        Assert.Equal((true, false), (data.CheckItemInfo(1), data.CheckItemInfo(2)));
    }

    [Fact]
    public void An_equipment_template_turns_into_a_piece_but_keeps_its_count()
    {
        var template = new EquipTemplate(new() { id = 5, num = 2, changenum = 4, hit = 3, lastid = 9 });
        template.SetPlayerEquipInfo(new() { id = 6, num = 7, level = 12, levelMax = 20, equipindex = 1001, equipskillid = 8, skilllevel = 3 });

        // The counts 2 and 4 stay, while id, levels and index come from the piece. Fields not
        // listed must be at their defaults, so hit and lastid are gone and the skill is missing
        // here.
        Assert.Equal(new() { id = 6, num = 2, changenum = 4, level = 12, levelMax = 20, equipindex = 1001 }, template.GetItemInfo());
        Assert.Equal(new() { equipindex = 1001, itemid = 6, itemcount = 2, level = 12, levelmax = 20, skillid = 8 },
            template.GetPlayerEquipItemInfo());
    }
}
