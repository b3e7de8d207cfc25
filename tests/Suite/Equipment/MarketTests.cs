namespace Halvex.Tests;

public class MarketTests : GearTest
{
    public MarketTests() => game.EnterByDrawer("city_btn");

    List<ItemPrefabManager> Offers => [.. game.Shown<ItemPrefabManager>()];

    [Fact]
    public void The_shelves_fill_for_ten_coins_and_are_bare_after_leaving()
    {
        game.Give($"{Silver}x19 {ItemConfig.goldid}x123456");
        Tap("item_btn", "refresh_btn");
        Assert.True(game.Sees("123456"));
        var offered = Offers.ConvertAll(offer => offer.itemid);
        Tap("refresh_btn");
        Assert.True(game.Sees("银币不足"));
        Assert.Equal(offered, Offers.Select(offer => offer.itemid));
        Assert.Equal((8, 9), (offered.Count, game.Held(Silver)));

        game.Press(Key.Escape);
        Tap("back_btn", "equip_btn", "help_btn", "close_btn", "help_btn");
        Assert.Empty(Offers);
        Assert.Contains(Tables.getHelpInfo(1).desc, game.Texts);
    }

    [Theory]
    [InlineData("item_btn")]
    [InlineData("equip_btn")]
    public void Only_a_paid_offer_is_sold_and_only_once(string shop)
    {
        game.Give($"{Silver}x10");
        Tap(shop, "refresh_btn");
        var (offer, price) = (Offers[0], Offers[0].ItemPrice.Price);
        game.Click(offer.sceneObject);
        Tap("buy_btn");
        Assert.Equal((true, false), (game.Sees("币不足"), offer.issell));

        game.Press(Key.Escape);
        game.Give($"{price.Item}x{2 * price.Amount}");
        game.Click(offer.sceneObject);
        Tap("buy_btn");
        if (shop == "equip_btn")
            Tap("close_btn");
        game.Click(offer.sceneObject);

        Assert.Equal((price.Amount, false), (game.Held(price.Item), game.CanClick("buy_btn")));
        Assert.Equal(1, game.Held(offer.itemid) + Store.GetEquipList().Count(piece => piece.part == Tables.getEquipItemInfo(offer.itemid).part));
    }

    [Fact]
    public void A_notice_pays_no_earlier_reward_again()
    {
        var paid = 0;
        game.Manager.adRewards[game.Manager.adType = AdType.RevoverGame] = () => paid++;
        Tap("reward_btn");
        var advertisement = game.Manager.aDManager;
        game.RunUntil(() => advertisement.AdSelfClose.visible);
        game.Click(advertisement.AdSelfClose);

        Assert.Equal(0, paid);
        Assert.True(game.CanClick("exit_btn"));
    }

    [Fact]
    public void The_gift_codes_open_over_the_street()
    {
        Tap("rank_btn");
        Assert.True(game.Manager.mainCityManager.cDKManager.sceneObject.visible);
        game.Press(Key.Escape);
        Assert.True(game.CanClick("exit_btn"));
    }

    [Fact]
    public void Taking_off_frees_one_piece_and_no_work_is_lost()
    {
        var (sword, axe, cap) = (game.GivePiece(Sword, piece => piece with { star = 2 }), game.GivePiece(Axe), game.GivePiece(51001));
        Store.EquipUp(50234, sword, Companion);
        Store.EquipUp(51001, cap, Companion);
        Tap("warehouse_btn");
        game.TapHero(Companion);

        Tap("slot_3");
        Assert.Equal("倚天剑", game.Manager.alertManager.ItemName.text);
        game.DoubleClick("unload_btn");
        Assert.Equal(0, game.Piece(sword).equipplayerid);
        game.TapCell(Axe);
        Assert.False(game.CanClick("sell_btn"));
        Tap("setup_btn", "slot_1", "unload_btn");
        Assert.Equal([axe], Roster.GetPlayerInfo(Companion).equiplist.Select(entry => entry.equipidx));
        Assert.Equal([0, Companion, 0], Store.GetEquipList().Select(piece => piece.equipplayerid));

        game.Restart();
        game.EnterMenu();
        Assert.Equal([sword, axe], Store.GetEquipList().Select(piece => piece.equipindex));
    }

    [Fact]
    public void A_book_levels_any_hero_and_the_list_keeps_its_page()
    {
        Tables.brokenlist.Rows.Take(12).ToList().ForEach(fragment => Roster.AddPlayerInfo(fragment.targetid));
        game.Give("20106x1 30005x1000");
        game.ReachLevel(6);
        Tap("warehouse_btn", "item_btn", "btn_hero_next");
        var shelves = game.Find<WareHouseItemManager>();
        var hero = Roster.GetPlayerInfo(shelves.playerherolist[0].uuid);

        game.TapHero(hero.uuid);
        Tap("use_btn");
        var fed = Roster.GetPlayerInfo(hero.uuid);
        Assert.Equal((6, hero.ProfessionID, 1), (fed.level, fed.ProfessionID, shelves.heroes.Page));
        game.TapHero(hero.uuid);
        Tap("use_btn");
        Told(RtAlertInfo.LevelLimit);

        // A scroll is of no use to a hero.
        Assert.Equal(30005, Assert.Single(shelves.itemlist, cell => cell.sceneObject.active).itemid);
    }

    [Fact]
    public void A_great_hero_stands_before_a_grown_one_on_the_day_he_comes()
    {
        int Recruit(int quality)
        {
            var heroid = Tables.brokenlist.Rows.Select(fragment => fragment.targetid).First(id => Tables.getPlayerBaseInfo(id).quality == quality && !Roster.CheckHeroId(id));
            Roster.AddPlayerInfo(heroid);
            return game.HeroOf(heroid).uuid;
        }
        game.Give("30005x99999");
        game.ReachLevel(50);
        var (good, great) = (Recruit(quality: 2), Recruit(quality: 5));
        game.Manager.Heroes.LevelUp(good, max: true);

        int[] ranked = [.. WareHouseManager.Ranked(Roster.GetPlayerList).Select(hero => hero.uuid)];

        Assert.True(Roster.GetPlayerInfo(good).fightvalue > Roster.GetPlayerInfo(great).fightvalue);
        Assert.True(Array.IndexOf(ranked, great) < Array.IndexOf(ranked, good));
        game.Manager.Heroes.LevelUp(great, max: true);
        Assert.Equal(Roster.GetPlayerInfo(great).fightvalue, game.Manager.Heroes.PromiseOf(great));
    }

    [Fact]
    public void When_the_last_book_of_a_kind_is_read_the_next_kind_lies_open()
    {
        game.Give("30004x1 30005x9");
        game.ReachLevel(3);
        Tap("warehouse_btn", "item_btn");
        var shelves = game.Find<WareHouseItemManager>();

        game.TapHero(shelves.playerherolist[1].uuid);
        Assert.True(game.Sees("从1级升到3级"));
        Tap("use_btn");
        Assert.True(game.Sees(game.Manager.gamedata.getItemInfo(30005).name));

        game.TapHero(shelves.playerherolist[2].uuid);
        Assert.True(game.Sees("一本不剩"));
        Tap("use_btn");
        Assert.True(game.Sees("没有兵书") && !shelves.HeroPlane.active);
    }

    [Theory]
    [InlineData(20054, 1, 60)]
    [InlineData(10008, 40, 40)]
    public void An_order_is_offered_to_one_kind_of_hero(int order, int basic, int profession)
    {
        game.Give($"{order}x1");
        Tap("warehouse_btn", "item_btn");
        game.TapCell(order);
        int[] offered = [.. game.Find<WareHouseItemManager>().playerherolist.Where(row => row.sceneObject.active).Select(row => row.uuid)];
        Assert.Equal(Roster.GetPlayerBasicproList(basic).Select(hero => hero.uuid).Order(), offered.Order());

        game.TapHero(offered[0]);
        Tap("use_btn");
        Assert.Equal((profession, 0), (Roster.GetPlayerInfo(offered[0]).ProfessionID, game.Held(order)));
    }

    [Fact]
    public void The_bot_dresses_forges_and_smelts_with_what_he_has()
    {
        game.BackToMenu();
        game.Give($"{Silver}x400000 20126x9 20121x3 30015x45 20111x2 30003x50 30005x99 40004x20");
        game.ReachLevel(6);
        for (var visit = 0; visit < 3; visit++)
            new GearRounds().Take(game);

        var gear = Store.GetEquipList();
        Assert.True(game.CanClick("fight_btn"));
        Assert.Equal((6, 3), (gear.Count(piece => piece.star == 2), gear.Count(piece => piece.enchantid != 0)));
        Assert.InRange(gear.Count(piece => piece.equipplayerid != 0), 20, 25);
    }
}
