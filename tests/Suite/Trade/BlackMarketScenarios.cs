namespace Halvex.Tests;

/// <summary>The black market, and the ranks of honour that lower its prices.</summary>
public sealed class BlackMarketScenarios : IDisposable
{
    readonly Playtest game = new();

    public BlackMarketScenarios() => game.EnterMenu();

    BlackMarket Market => game.Shop.Market;
    HXDataRole Role => game.Manager.Role;
    string Stock => RecordJson.Write(Market.listblackitem);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(501, 0.9f, 33, 30)]
    [InlineData(501, 0.95f, 250, 238)]
    [InlineData(501, 0.85f, 20, 17)]    // in double precision it would be 18
    [InlineData(0, 0.5f, 33, 33)]
    public void A_rank_lowers_a_price(int rank, float sale, int price, int expected) =>
        Assert.Equal(expected, BlackMarket.Discounted(price, new() { id = rank, sale = sale }));

    [Fact]
    public void A_ware_is_sold_once_and_a_restart_keeps_the_stock()
    {
        Assert.Equal(Enumerable.Range(0, 30), Market.listblackitem.Select(ware => ware.index));
        var ware = Market.listblackitem[0];
        game.Give($"{ware.needitemId}x{2 * ware.needitemNum}");

        Market.Buy(ware);
        Market.Buy(ware);
        var stock = Stock;
        game.Wait(2 * Util.Day);
        game.StartAgain();

        Assert.Equal((ware.needitemNum, ware.itemnum), (game.Held(ware.needitemId), game.Held(ware.itemId)));
        Assert.Equal((stock, true), (Stock, Market.listblackitem[0].IsSold));
    }

    [Fact]
    public void A_ware_can_be_stamped_as_sold_on_the_page_alone()
    {
        var stock = Stock;
        game.OpenShop("blackmarket_btn");
        BlackMarketItemProfab Stall() => game.Shown<BlackMarketItemProfab>().First();

        game.Shop.blackmarketManager.UpdateBlackItemBuy(Stall().Blackitem.index);
        Assert.Equal((true, stock), (Stall().Blackitem.IsSold, Stock));

        game.Shop.blackmarketManager.Show();
        Assert.False(Stall().Blackitem.IsSold);
    }

    [Theory]
    [InlineData(4 * 3600 - 60, 500, true, 0)]
    [InlineData(4 * 3600 - 60, 499, false, 499)]
    [InlineData(4 * 3600, 499, true, 499)]
    public void A_refresh_costs_gold_for_four_hours(int waited, int gold, bool drawn, int left)
    {
        var stock = Stock;
        game.Give($"20002x{gold}");
        game.OpenShop("blackmarket_btn");
        game.Wait(waited);

        game.Click("refresh_btn");

        Assert.Equal((drawn, left, 500), (Stock != stock, Role.gold, Market.RefreshPrice.Amount));
    }

    [Fact]
    public void Out_of_season_a_refresh_takes_nothing_and_leaves_the_stalls()
    {
        game.Rewrite("blackmarket", new BlackMarketTemplate { id = 1, startTime = "2000/01/01", endTime = "2001/01/01" });
        game.StartAgain();
        game.Give("20002x500");
        game.EnterMenu();

        game.OpenShop("blackmarket_btn");
        game.Click("refresh_btn");

        Assert.Equal((500, 30), (Role.gold, Market.listblackitem.Count));
    }

    [Fact]
    public void Without_advertisements_no_ware_costs_diamonds()
    {
        game.Manager.admode = 0;
        game.OpenShop("blackmarket_btn");
        Assert.Equal(
            Market.listblackitem.Where(ware => ware.needitemId != ItemConfig.jwewlid),
            game.Shown<BlackMarketItemProfab>().Select(cell => cell.Blackitem));
    }

    [Fact]
    public void The_pages_about_a_hero_show_him_as_he_dresses()
    {
        const int Swordsman = 96298;
        game.OpenShop("blackmarket_btn");
        var cell = game.Shown<BlackMarketItemProfab>().First();
        Sprite? Portrait()
        {
            cell.UpdateUI(new() { itemId = HeroSteps.LeaderFragment, itemnum = 1, needitemId = ItemConfig.silverid });
            return cell.Icon.EnchantIcon.sprite;
        }
        var plain = Portrait();

        game.Manager.Menu.AddAitem([new(Swordsman, 1), new(Swordsman + 1, 1)]);
        game.Manager.playermanager.UsePlayerSkin(Swordsman, game.Leader.uuid);

        Assert.NotEqual(plain, Portrait());
        Assert.Equal(Look.Of(game.Leader).Picture, Portrait());
    }

    [Theory]
    [InlineData(0, 0, 300, 501, 31, 40)]
    [InlineData(501, 10, 600, 502, 10, 40)]     // a promotion adds no days
    [InlineData(502, 10, 1200, 503, 10, 40)]
    [InlineData(503, 10, 500, 503, 41, 100)]
    [InlineData(502, -1, 300, 501, 31, 40)]     // it ran out while the game was open
    public void A_rank_is_bought_raised_or_renewed(int rank, int days, int price, int newRank, int newDays, int draws)
    {
        var now = Util.GetTimeStampSecond();
        (Role.viplevel, Role.viptime, Role.diamond, Role.lotteryHeroTotal) = (rank, now + days * Util.Day, 2000, 40);

        game.Shop.Honours.Buy();
        game.StartAgain();

        Assert.Equal((2000 - price, newRank, now + newDays * Util.Day, draws), (Role.diamond, Role.viplevel, Role.viptime, Role.lotteryHeroTotal));
    }

    [Fact]
    public void A_term_that_ends_over_the_question_brings_a_new_question()
    {
        (Role.viplevel, Role.viptime, Role.diamond) = (502, Util.GetTimeStampSecond() + 60, 2000);
        game.OpenShop("giftcard_btn");
        game.Click("provecard_btn");
        game.Wait(120);

        game.Decide("buyconfirm_btn");

        Assert.Equal((2000, true), (Role.diamond, game.Sees("2000/300")));
    }
}
