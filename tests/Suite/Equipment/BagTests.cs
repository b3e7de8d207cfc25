namespace Halvex.Tests;

public class BagTests : GearTest
{
    const int WeaponBox = 20126, SelectionBox = 20118;

    EquipManager Bag => game.Manager.Menu.equipManager;

    [Theory]
    [InlineData(12, 1, 0)]
    [InlineData(13, 2, 1)]
    public void Twelve_cards_fill_a_page(int pieces, int pages, int pageAfterNext)
    {
        for (var piece = 0; piece < pieces; piece++)
            game.GivePiece(Sword);
        Tap("equip_btn");
        game.Click(Bag.pager.next.sceneObject);

        Assert.Equal((pages, pageAfterNext), (Bag.pager.Pages, Bag.pager.Page));
        Assert.Equal(pages == 1 ? 12 : 1, Bag.equipEffectManagerList.Count(card => card.sceneObject.active));
    }

    [Fact]
    public void Every_usable_item_is_spent_when_it_is_used()
    {
        foreach (var item in Tables.itemlist.Rows.Where(item => item.usetype == 1 && item.id != ItemConfig.FactionChange))
        {
            game.Give($"{item.id}x{1 - game.Held(item.id)}");
            Use(item.id);
            if (item.type == (int)AItem.ItemValueType.EnchantSelectBox)
            {
                game.TapCell(30016 + 13 * item.quality + 12);
                Tap("enchantconfirm_btn");
                Assert.True(game.Held(30016 + 13 * item.quality + 12) > 0);
            }
            Assert.Equal((item.id, 0), (item.id, game.Held(item.id)));
            Assert.False(game.SeesAlert(RtAlertInfo.NoItem));
            game.Press(Key.Escape, Key.Escape);
        }
        var now = Util.GetTimeStampSecond();
        Assert.All([game.Manager.Role.moneyTime, game.Manager.Role.eXPTime], end => Assert.InRange(end - now, 149 * 60, 150 * 60));
    }

    [Fact]
    public void Every_drawn_piece_pays_and_the_popup_shows_the_iron()
    {
        OnlyPrize(WeaponBox, Sword, count: 3);
        game.Give($"{WeaponBox}x12");
        Use(WeaponBox);
        Tap("add_btn10", "cut_btn", "cut_btn", "buyconfirm_btn");

        Holds($"{WeaponBox}x2 {Iron}x40");
        game.Run(1);
        Assert.Equal([(Iron, 40)], game.Shown<EnchantPrefabInfo>().Select(cell => (cell.Itemid, cell.ItemCount)));
    }

    [Theory]
    [InlineData(WeaponBox, 31092, "31092x2")]   // a weapon box counts one a draw
    [InlineData(20128, 31092, "31092x6")]
    [InlineData(20084, 5, "40005x30")]          // a hero who is owned
    public void Boxes_pay_by_their_kind(int box, int prize, string expected)
    {
        OnlyPrize(box, prize, count: 3);
        game.Give($"{box}x2");

        Assert.Equal(expected, new ItemUse(game.Manager.Holdings).OpenBoxes(Tables.getItemInfo(box), 5).AsText());
        Holds($"{expected} {box}x0");
    }

    [Fact]
    public void A_heap_without_end_is_opened_in_parts()
    {
        OnlyPrize(WeaponBox, Sword, count: 1);
        game.Give($"{WeaponBox}x{int.MaxValue}");

        new ItemUse(game.Manager.Holdings).OpenBoxes(Tables.getItemInfo(WeaponBox), int.MaxValue);

        Holds($"{WeaponBox}x{int.MaxValue - 10_000}");
    }

    [Fact]
    public void Backing_out_or_choosing_none_opens_nothing()
    {
        game.Give($"{WeaponBox}x5");
        Use(WeaponBox);
        Tap("buyclose_btn", "use_btn", "add_btnmin", "buyconfirm_btn");

        Holds($"{WeaponBox}x5 {Iron}x0");
        Assert.True(game.CanClick("use_btn"));
    }

    [Fact]
    public void A_selection_box_is_spent_before_it_pays()
    {
        game.Give($"{SelectionBox}x4");
        Use(SelectionBox);
        game.TapCell(30042);
        Tap("enchantconfirm_btn", "add_btn", "add_btn", "buyconfirm_btn");
        Holds($"{SelectionBox}x1 30042x3");

        game.Press(Key.Escape);
        Tap("use_btn");
        game.TapCell(30054);
        game.Manager.Items.UseItem(SelectionBox, 1);
        Tap("enchantconfirm_btn");
        Told(RtAlertInfo.NoItem);
        Holds("30054x0");
    }

    [Fact]
    public void Memoirs_raise_the_level_in_the_top_bar()
    {
        game.Give($"{ItemConfig.expid}x5000");
        Use(ItemConfig.expid);

        Assert.Equal(5000, game.Manager.Role.exp);
        Assert.True(game.Manager.Role.level > 1 && game.Sees($"LV:{game.Manager.Role.level}"));
    }

    [Fact]
    public void A_new_flag_leads_through_the_faction_choice_to_the_stages()
    {
        Use(ItemConfig.FactionChange);
        game.Press(Key.Enter);      // keeps it
        Assert.Equal(1, game.Held(ItemConfig.FactionChange));
        Tap("use_btn", "confirm_btn");
        Told(RtAlertInfo.GroupRestartSucess);
        game.Join(3);

        Assert.Equal((3, 0), (game.Manager.Factions.playergroup, game.Held(ItemConfig.FactionChange)));
        Assert.True(game.Manager.loadingManager.halvexGameProgess.sceneObject.visible);
    }

    [Fact]
    public void Who_keeps_his_flag_keeps_the_order()
    {
        Use(ItemConfig.FactionChange);
        Tap("confirm_btn");
        game.DismissAlert();
        game.Join(1);
        Assert.Equal((1, 1), (game.Manager.Factions.playergroup, game.Held(ItemConfig.FactionChange)));
    }

    [Fact]
    public void What_can_be_opened_comes_before_what_is_only_dear()
    {
        game.Give($"{ItemConfig.Merit}x1 20121x1");
        Tap("bag_btn");
        Assert.True(game.CanClick("use_btn"));
    }

    [Fact]
    public void Enough_fragments_summon_a_hero_and_stay()
    {
        game.Give("40004x20 40003x19");
        game.Frame();
        Assert.True(game.Manager.Menu.Dot("bag_btn").IsLit);
        Tap("bag_btn", "broke_btn");
        game.ChooseInBag(40003);
        Assert.False(game.CanClick("call_btn"));

        game.ChooseInBag(40004);
        Tap("call_btn");
        game.Press(Key.Escape);
        Assert.Equal((1, 20, false), (Roster.getPlayerInfoForHeroID(4).star, game.Held(40004), game.CanClick("call_btn")));
        Assert.Equal(RtAlertInfo.HeroHaveExist, new ItemUse(game.Manager.Holdings).Summon(40004));
    }

    [Fact]
    public void The_catalogue_lists_only_what_is_marked_for_it()
    {
        game.EnterByDrawer("dictionary_btn");
        Tap("next_btn");

        Assert.True(game.Sees("共13件") && !game.Sees("前朝武库"));
        Assert.Null(game.Manager.Menu.dictionaryManager.GetPlayerEquipItem(1001));
    }

    void Use(int item)
    {
        Tap("bag_btn");
        game.ChooseInBag(item);
        Tap("use_btn");
    }

    void OnlyPrize(int box, int prize, int count) => game.Manager.mainCityManager.rollInfoManager.Init(
        [new LotteryMain { mainID = Tables.getItemInfo(box).value, subID = 1, weight = 1 }],
        [new LotterySub { subID = 1, itemID = prize, itemNum = count, weight = 1 }]);
}
