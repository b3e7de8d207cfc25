namespace Halvex.Tests;

public sealed class ExchangeScenarios
{
    static readonly ExchangeItemInfo Trade = new()
    {
        idx = 1,
        name = "换帖",
        neednum = 300,
        echangeitemid = ItemConfig.RecruitTicket,
        echangenum = 2,
        limit = 3,
        start = "2000/01/01",
        end = "2999/01/01",
    };

    [Theory]
    [InlineData(int.MaxValue, 1000, 9, 3)]
    [InlineData(int.MaxValue, 1000, 1, 1)]
    [InlineData(2, 1000, 9, 2)]
    [InlineData(-6, 1000, 9, 0)]
    [InlineData(1, 299, 9, 0)]
    [InlineData(1, -900, 9, 0)]
    public void The_count_stays_within_purse_and_limit(int wanted, int balance, int left, int units)
    {
        var order = new ExchangeOrder(Trade, left);
        order.Choose(wanted, balance);
        Assert.Equal((Price.Silver(300 * units), 2 * units), (order._price, order.Goods.itemcount));
    }

    [Fact]
    public void A_trade_is_counted_for_good_and_leaves_the_list_at_its_limit()
    {
        using var game = Opened(Trade, Trade with { idx = 2, showtype = 1 }, Trade with { idx = 3, end = "2001/01/01" });
        var menu = game.Manager.Menu;
        game.Give("20001x9000");
        Assert.Single(game.Shown<ExchangePrefabManager>());

        Take(game, "add_btn");
        Assert.True(game.Texts.Contains("2/3") && menu.Dot("exchange_btn").IsLit && !menu.Dot("more_btn").IsLit);
        Take(game, "add_btn10");
        Assert.True(game.Sees("没有可换的东西") && !menu.Dot("exchange_btn").IsLit);

        game.Wait(30 * Util.Day);
        game.Restart();
        game.EnterMenu();
        game.Manager.Menu.itemBuyPlaneManager.UpdateExchangeItemUI(Trade.idx);
        game.Decide("buyconfirm_btn");
        Assert.Equal((8100, 6), (game.Held(ItemConfig.silverid), game.Held(ItemConfig.RecruitTicket)));
    }

    [Theory]
    [InlineData(299, null, true)]
    [InlineData(900, "add_btnmin", false)]
    [InlineData(900, "cut_btn10", false)]
    public void Too_little_money_or_a_count_of_nothing_buys_nothing(int silver, string? button, bool refused)
    {
        using var game = Opened(Trade);
        game.Give($"20001x{silver}");
        game.Click("reward_btn");
        if (button != null)
            game.Click(button);
        game.Decide("buyconfirm_btn");

        Assert.Equal((refused, refused), (game.Manager.alertManager.sceneObject.active, game.SeesAlert(RtAlertInfo.NoSilver)));
        Assert.Equal((silver, default), (game.Held(ItemConfig.silverid), game.Manager.Menu.exchangeManager.GetPlayerExchangeInfo(Trade.idx)));
    }

    [Fact]
    public void The_dialog_also_sells_a_plain_item_at_its_own_price()
    {
        using var game = Opened();
        var item = game.Manager.gamedata.getItemInfo(ItemConfig.Rations);
        game.Give($"20001x{3 * item.price}");

        game.Manager.Menu.itemBuyPlaneManager.UpdateUI(item.id, 3);
        game.Decide("buyconfirm_btn");

        Assert.Equal((0, 3), (game.Held(ItemConfig.silverid), game.Held(item.id)));
    }

    static Playtest Opened(params object[] trades)
    {
        var game = new Playtest().Ready();
        game.Rewrite("exchangeitem", trades);
        game.Restart();
        game.EnterMenu();
        game.Click("more_btn");
        game.Click("exchange_btn");
        return game;
    }

    static void Take(Playtest game, string more)
    {
        game.Click("reward_btn");
        game.Click(more);
        game.Decide("buyconfirm_btn");
        game.Press(Key.Escape);
    }
}
