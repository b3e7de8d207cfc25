namespace Halvex.Tests;

public sealed class ShopScenarios : IDisposable
{
    const int Ration = 201, SilverBag = 202, AdCards = 208, Tip = 211, Stroll = 307, Dove = 412;

    readonly Playtest game = new();

    public ShopScenarios() => game.EnterMenu();

    ShopLedger Ledger => game.Shop.Ledger;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("giftdaily_btn", 202, 20002, 500, "20001x10000", RtAlertInfo.NoGold)]
    [InlineData("giftdaily_btn", 203, 20001, 6000, "30014x12", RtAlertInfo.NoSilver)]
    [InlineData("giftlimit_btn", 101, 20003, 400, "20010x8 30002x2", RtAlertInfo.NoJewel)]
    [InlineData("giftlimit_btn", 108, 20063, 20, "20127x3", RtAlertInfo.NoItem)]
    [InlineData("exclusive_btn", 1301, 20059, 15, "30111x10", RtAlertInfo.NoItem)]
    public void An_offer_takes_its_whole_price_or_nothing(string tab, int offer, int currency, int price, string goods, RtAlertInfo refusal)
    {
        game.Give($"{currency}x{price - 1}");
        game.OpenShop(tab);
        game.Buy(offer);
        Assert.True(game.SeesAlert(refusal));
        Assert.Equal((price - 1, 0), (game.Held(currency), Ledger.GetShopBuyInfo(offer).buycount));

        game.Press(Key.Escape);
        game.Give($"{currency}x1");
        game.Buy(offer);
        game.StartAgain();
        Assert.Equal((0, 1), (game.Held(currency), Ledger.GetShopBuyInfo(offer).buycount));
        Assert.All(Setups.Items(goods), item => Assert.Equal(item.itemcount, game.Held(item.itemid)));
    }

    [Theory]
    [InlineData("silverAdd_btn")]
    [InlineData("goldAdd_btn")]
    public void The_top_bars_plus_opens_the_shop_and_escape_closes_one_thing_at_a_time(string plus)
    {
        game.Click(plus);
        game.Click("gift_1");
        game.Click(game.Shop.giftDescManager.face.gifts[0].sceneObject);
        foreach (var open in new Component[] { game.Manager.alertManager, game.Shop.giftDescManager, game.Shop })
        {
            Assert.True(open.sceneObject.visible);
            game.Press(Key.Escape);
            Assert.False(open.sceneObject.visible);
        }
    }

    [Fact]
    public void A_limit_holds_at_the_till_and_through_a_restart_and_only_a_later_period_lifts_it()
    {
        foreach (var offer in new[] { Ration, Ration, Stroll })
        {
            game.Shop.BuyID = offer;
            game.Shop.AddShopItem();
        }
        Assert.Equal(1, game.Held(ItemConfig.Rations));

        (bool, bool) ListedAfter(long seconds)
        {
            game.Wait(seconds);
            game.StartAgain();
            return (Ledger.IsListed(Ration), Ledger.IsListed(Stroll));
        }
        Assert.Equal((false, false), ListedAfter(0));
        Assert.Equal((true, true), ListedAfter(7 * Util.Day));
        Ledger.AddBuyId(Ration);
        Assert.Equal((false, true), ListedAfter(-2 * Util.Day));
    }

    [Fact]
    public void A_purchase_after_midnight_counts_into_the_old_day()
    {
        Ledger.AddBuyId(SilverBag);
        game.Wait(Util.Day);
        Ledger.AddBuyId(SilverBag);
        Assert.Equal("(限定日 2/5)", Ledger.Offer(SilverBag).LimitText);

        game.StartAgain();
        Assert.Equal("(限定日 0/5)", Ledger.Offer(SilverBag).LimitText);
    }

    [Theory]
    [InlineData(AdCards, "20068x19", true)]
    [InlineData(AdCards, "20068x20", false)]
    [InlineData(Dove, "", true)]
    [InlineData(Dove, "20088x1", false)]
    public void Some_offers_leave_when_the_player_has_enough(int offer, string held, bool listed)
    {
        game.Give(held);
        Assert.Equal(listed, Ledger.IsListed(offer));
    }

    [Fact]
    public void Ceilings_windows_and_the_advertisement_setting_thin_out_a_tab()
    {
        static ShopInfo Row(int id, int pricetype = 0, int price = 0, string start = "", string end = "") =>
            new() { id = id, grouptype = 1, pricetype = pricetype, price = price, start = start, end = end, itemid1 = 20010, itemcount1 = 1 };
        game.Rewrite("shop",
            Row(1, 4, 29), Row(2, 4, 30), Row(Dove, 4, 30), Row(419), Row(3, 2, 1), Row(4, 5, 1), Row(5, start: "2998/01/01"),
            Row(6, start: "2998/01/01", end: "2999/01/01"), Row(7, start: "2000/01/01", end: "2001/01/01"),
            Row(8, 4, 89) with { grouptype = 7 }, Row(9, 4, 90) with { grouptype = 7 });
        game.StartAgain();

        Assert.Equal([1, 3, 4, 5, 8], Ledger.Listed(ShopGiftType.GiftLimit).Concat(Ledger.Listed(ShopGiftType.Skin)).Select(offer => offer.id));
        game.Manager.admode = 0;
        Assert.Equal([1, 5], Ledger.Listed(ShopGiftType.GiftLimit).Select(offer => offer.id));
    }

    [Fact]
    public void A_tab_that_is_bought_empty_says_so()
    {
        game.Give("20003x150 20063x25");
        game.OpenShop("roulette_btn");
        Assert.Equal([ItemConfig.MarketTally], game.Shop.tokens.Where(purse => purse.sceneObject.active).Select(purse => purse.item));
        foreach (var offer in new[] { 1601, 1602, 1603 })
        {
            game.Buy(offer);
            game.Press(Key.Escape);
        }
        Assert.True(game.Sees("都卖完了"));
    }

    [Fact]
    public void A_heap_of_gold_is_bought_by_a_tap_on_it()
    {
        const int SmallPurse = 601;
        game.Give("20003x10");
        game.OpenShop("gold_btn");
        game.Click(game.Shown<BuyItemPrefab>().Single(heap => heap.Buyid == SmallPurse).sceneObject);
        game.Decide("buyconfirm_btn");
        Assert.Equal((100, 0), (game.Held(ItemConfig.goldid), game.Held(20003)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hero_for_sale_who_has_joined_already_is_announced_as_fragments(bool joined)
    {
        const int GanNing = 50, Invitation = 1203;
        if (joined)
            game.Manager.playermanager.AddPlayerInfo(GanNing);
        game.OpenShop("soulhero_btn");
        game.Click(game.Shown<ShopGiftManager>().First(card => card.Giftid == Invitation).btns[0]);
        Assert.Equal(joined, game.Sees("来的是15份残卷"));
    }

    [Fact]
    public void A_skin_needs_its_hero_and_is_not_sold_twice()
    {
        const int Smock = 96276, ZhugeLiang = 138;
        void Try()
        {
            game.Click(game.Shown<SkinGiftPrefab>().First(card => card.shopid == 838).sceneObject);
            game.Decide("buyconfirm_btn");
        }
        game.Give("20063x25");
        game.OpenShop("skin_btn");
        Try();
        Assert.True(game.SeesAlert(RtAlertInfo.HeroNoExist));

        game.Press(Key.Escape);
        game.Manager.Menu.AddAitem([new(ZhugeLiang, 1), new(Smock, 1)]);
        Try();
        Assert.True(game.SeesAlert(RtAlertInfo.HeroHasSkinLimit));
        Assert.Equal(25, game.Held(ItemConfig.MarketTally));
    }

    [Fact]
    public void A_skin_card_breathes_and_only_the_finest_heroes_shine()
    {
        game.OpenShop("skin_btn");
        var card = game.Shown<SkinGiftPrefab>().First();
        card.UpdateHeroUI(138);
        Assert.True(card.BGoutFlash.sceneObject.active);

        card.UpdateUI(700);
        game.Run(0.5f);
        var frames = Enumerable.Range(0, 5).Select(_ =>
        {
            var frame = card.IdleIcon.sprite!.name[^1];
            game.Run(1);
            return frame;
        });
        Assert.Equal(("12341", false), (string.Concat(frames), card.BGoutFlash.sceneObject.active));
    }

    [Fact]
    public void The_shops_two_advertisements_pay_at_once_and_the_days_limit_stops_the_notice()
    {
        game.OpenShop("giftdaily_btn");
        game.Buy(Tip);
        Assert.Equal((2000, false), (game.Held(ItemConfig.silverid), Ledger.IsListed(Tip)));
        game.Press(Key.Escape);

        for (var view = 1; view <= 3; view++)
        {
            game.Decide("jewelAdd_btn");
            Assert.False(game.Manager.aDManager.AdLoading.active);
            game.Run(2);
            game.Press(Key.Escape);
            Assert.True(game.Sees($"今日 {view}/3") && game.Texts.Contains($"累计 {view + 1}"));
        }
        game.Decide("jewelAdd_btn");
        Assert.True(game.SeesAlert(RtAlertInfo.AdLimit));

        game.Wait(Util.Day);
        game.StartAgain();
        Assert.True(Ledger.IsListed(Tip));
    }

    [Fact]
    public void The_second_half_of_a_double_click_buys_nothing()
    {
        game.Give("20002x5000");
        game.OpenShop("blackmarket_btn");
        game.Click("refresh_btn");
        game.Click("refresh_btn");
        Assert.Equal(4500, game.Held(ItemConfig.goldid));

        game.Decide("refresh_btn");
        Assert.Equal(4000, game.Held(ItemConfig.goldid));
    }

    [Fact]
    public void The_shop_opens_where_something_is_free()
    {
        game.Click("shop_btn");
        Assert.True(game.Shop.SelectContent.Leaves[game.Shop.SelectContent.Index].dot!.IsLit);
    }

    [Fact]
    public void Double_clicks_through_a_purchase_leave_the_question_and_then_the_goods_in_view()
    {
        game.Give("20003x1000");
        game.OpenShop("giftlist_btn");
        DoubleClick("giftbuy_btn");
        Assert.True(game.CanClick("buyconfirm_btn"));

        DoubleClick("buyconfirm_btn");
        Assert.Equal((420, true), (game.Held(ItemConfig.jwewlid), game.Sees("获得")));

        void DoubleClick(string button)
        {
            game.Decide(button);
            World.Input.Press();
            World.Input.Release();
            game.Frame();
        }
    }

    [Fact]
    public void The_keys_alone_buy_an_offer()
    {
        game.OpenShop("giftdaily_btn");
        game.PressOnPad(Key.Down);
        for (var steps = 0; steps < 60 && World.Input.Focus != game.Shown<ShopGiftManager>().First().btns[0]; steps++)
            game.Press(Key.Tab);
        game.PressOnPad(Key.Enter, Key.Enter);
        Assert.Equal(0, game.Held(ItemConfig.Rations));     // twice at once is no answer
        game.Run(0.35f);
        game.PressOnPad(Key.Enter);
        Assert.Equal(1, game.Held(ItemConfig.Rations));
    }

    [Fact]
    public void Enter_alone_takes_what_is_free_and_buys_nothing()
    {
        game.Give("20002x9999 20003x9999");
        game.Press(Key.Tab);
        World.Input.Focus = game.Named("shop_btn");
        for (var press = 0; press < 20; press++)
        {
            game.Press(Key.Enter);
            game.Run(0.5f);
        }
        Assert.Equal((9999, 9999), (game.Held(ItemConfig.goldid), game.Held(ItemConfig.jwewlid)));
    }

    [Fact]
    public void The_bot_spends_what_it_has_and_ends_in_the_menu()
    {
        game.Manager.Menu.giftRewardManager.AddRewardCount(400);
        game.Give("20010x6");

        new Spending().Take(game);

        Assert.Equal((501, 2, 10), (game.Manager.Role.viplevel, game.Held(ItemConfig.TalentTicket), game.Manager.Role.lotteryHeroTotal));
        Assert.True(game.CanClick("fight_btn"));
    }

    [Fact]
    public void The_shops_own_cover_counts_down_and_goes()
    {
        game.Click("shop_btn");
        game.Shop.AdPlane.Show();
        game.Run(14.5f);
        Assert.Contains("倒计时：1", game.Texts);
        game.Run(1);
        Assert.False(game.Shop.AdPlane.sceneObject.active);
    }

    [Fact]
    public void The_browser_opens_only_when_a_picture_server_is_set()
    {
        game.Shop.CallWeb();
        game.Shop.adImageServer = "http://pictures.example";
        game.Shop.CallWeb();
        Assert.Equal([new("http://pictures.example/adimage/512.png")], game.Browsed);
    }

    [Theory]
    [InlineData("shopinfo", "{")]
    [InlineData("shopinfo", """{"list":[{"id":77777,"buycount":3}],"blackitem":[{"itemId":77777,"itemnum":1,"needitemId":20001}]}""")]
    [InlineData("shopinfo", """{"list":null,"blackitem":[null]}""")]
    [InlineData("playerwishlist", """{"heroid":[77777]}""")]
    [InlineData("playerexchangeInfo", """{"list":[{"exchangeidx":77777,"exchangenum":1}]}""")]
    [InlineData("playerlimitreward", "[")]
    [InlineData("bidoffer", "[")]
    public void A_document_that_is_damaged_or_names_what_is_gone_does_no_harm(string key, string document)
    {
        game.Saved.SetString(key, document);
        game.Restart();
        game.Ready();
        foreach (var panel in new ManagerBase[] { game.Shop, game.Manager.Menu.recruitManager, game.Manager.Menu.exchangeManager })
            panel.Show();
        game.Run(0.5f);
        Assert.Equal(30, game.Shop.Market.listblackitem.Count);
    }
}
