using Halvex.Net.GameProtocolClient;

namespace Halvex.Tests;

/// <summary>The auction's panel against the real backend, with a rival on a second connection.</summary>
public sealed class AuctionScenarios : IDisposable
{
    const int Fortune = 200_000;

    readonly Playtest game = new();
    readonly TestPeer rival;
    readonly BidingInfo lot;

    public AuctionScenarios()
    {
        game.Ready().GoOnline();
        game.Give($"20002x{Fortune}");
        game.OpenAuction();
        lot = Panel.getBidingInfo(Rows[0]._bidid);

        rival = new(new(game.Servers.Host, game.Servers.GamePort));
        rival.Ask<SC_TapTapLogin>(new CS_TapTapLogin(new('b', 32), 0, "曹操"));
        rival.Ask<SC_BidList>(new CS_BidList());
    }

    BiddingManager Panel => game.Manager.Menu.biddingManager;
    List<BiddingProfabInfo> Rows => [.. game.Shown<BiddingProfabInfo>()];
    HXDataMail Mailbox => game.Manager.sceneMgr.hxdata.hXDataMail;
    int Spent => Fortune - game.Manager.Role.gold;
    string Goods => $"1005 {lot.itemid}x{lot.itemnum}";

    /// <summary>All mail but the welcome.</summary>
    string Post => string.Join(", ", Mailbox.GetMailList().Where(mail => mail.title != "1001").OrderBy(mail => mail.mailId)
        .Select(mail => $"{mail.title} {mail.itemList[0].id}x{mail.itemList[0].num}"));

    public void Dispose()
    {
        rival.Dispose();
        game.Dispose();
    }

    [Fact]
    public void Outbid_the_player_gets_his_gold_back_bids_again_and_wins_at_the_hour()
    {
        Offer(Rows[0].bidofferbtn, RtAlertInfo.BidSucess);
        Assert.False(Rows[0].bidofferbtn.active);

        RivalOffers(lot.biddingmin + 1);
        game.Await(() => game.Sees($"竞拍中 {lot.biddingmin + 1}"));
        var raised = Rows[0].PriceCount.Price.Amount;
        Offer(Rows[0].bidofferbtn, RtAlertInfo.BidSucess);
        game.Wait(Util.Hour);
        game.Await(() => Post.Contains("1005") && Rows.Count == 7);

        Assert.Equal((lot.biddingmin + raised, $"1007 20002x{lot.biddingmin}, {Goods}"), (Spent, Post));
        Assert.Equal(0, Panel.Bidder.playerBidInfo.bidcount);
    }

    [Fact]
    public void Five_lots_a_day_are_bought_out_for_what_their_buttons_say()
    {
        var prices = 0;
        for (var bought = 0; bought < 5; bought++)
        {
            prices += int.Parse(Rows[0].MaxCount.amount.text);
            Offer(Rows[0].bidmaxbtn, RtAlertInfo.BidSucessLimit);
        }
        Panel.OnBidOfferMaxClick(Rows[0]._bidid);
        Assert.Equal((prices, 5, false), (Spent, Post.Split("1005").Length - 1, game.CanClick("bidmax_btn")));
        Assert.True(game.Sees("今日次数已用完"));

        game.Wait(Util.Day);
        game.StartAgain();
        Assert.Equal((true, 0), (Panel.Bidder.MayBuyOut, Panel.Bidder.playerBidInfo.bidcount));
    }

    [Fact]
    public void A_buy_out_that_comes_too_late_is_not_counted_and_returns_by_mail()
    {
        RivalOffers(lot.BuyOut);
        Panel.OnBidOfferMaxClick(lot.idx);
        Panel.OnBidOfferClick(Rows[1]._bidid);
        Assert.True(game.Sees("还没有回音"));
        game.Await(() => game.SeesAlert(RtAlertInfo.BidLimit));

        Panel.OnBidOfferClick(lot.idx);
        Assert.Equal((lot.BuyOut, $"1007 20002x{lot.BuyOut}", 0), (Spent, Post, Panel.Bidder.playerBidInfo.bidcount));
    }

    [Fact]
    public void A_lot_at_its_ceiling_takes_no_bid_and_a_button_stays_when_the_gold_is_short()
    {
        RivalOffers(lot.biddingmax);
        game.Await(() => !Rows[0].bidofferbtn.active);
        game.Manager.Role.gold = lot.BuyOut - 1;

        Offer(Rows[0].bidmaxbtn, RtAlertInfo.NoGold);

        Assert.True(Rows[0].bidmaxbtn.active);
    }

    [Fact]
    public void Without_a_connection_nothing_is_paid_and_the_panel_fills_when_it_is_back()
    {
        game.Manager.netMgr.Close();
        Panel.OnBidOfferClick(lot.idx);
        game.Press(Key.Escape);
        Assert.Equal((0, 0, true), (Spent, Rows.Count, game.Sees("还没连上拍卖行")));

        game.Manager.netMgr.Connect();
        game.Await(() => Rows.Count == 7);
    }

    [Theory]
    [InlineData(false, 0, "goods")]
    [InlineData(false, Util.Hour, "refund")]
    [InlineData(false, 2 * Util.Day, "gold")]   // the server no longer knows the lot
    [InlineData(true, 0, "goods")]
    [InlineData(true, Util.Hour, "goods")]
    [InlineData(true, 2 * Util.Day, "goods")]
    public void Killed_with_an_offer_on_the_wire_the_player_ends_with_exactly_one_of_gold_and_goods(bool arrives, int absence, string end)
    {
        if (!arrives)
            game.Manager.netMgr.Service!.StopSocket();
        Panel.OnBidOfferMaxClick(lot.idx);
        if (arrives)
            rival.Expect<SC_NotifyBidList>();

        World.Stop();
        game.Wait(absence);
        game.StartAgain();
        game.Await(() => Panel.Bidder.UnderWay == null);

        var expected = end switch { "goods" => (lot.BuyOut, Goods, 1), "refund" => (lot.BuyOut, $"1007 20002x{lot.BuyOut}", 0), _ => (0, "", 0) };
        Assert.Equal(expected, (Spent, Post, Panel.Bidder.playerBidInfo.bidcount));
        Assert.False(game.Saved.Has(Bidder.NoteKey));
    }

    [Fact]
    public void Who_uploads_his_game_buys_a_lot_and_restores_the_copy_has_the_gold_and_not_the_goods()
    {
        Upload();
        for (var times = 1; times <= 2; times++)
        {
            Offer(Rows[times].bidmaxbtn, RtAlertInfo.BidSucessLimit);
            game.Await(() => Post.StartsWith("1005"));
            HalvexManager.cmd.game.GetMailAttachment(Mailbox.GetMailListId());

            Restore(game.Manager.Role.clientuuid);
            game.OpenAuction();
            Assert.Equal((0, "", times), (Spent, Post, Panel.Bidder.playerBidInfo.bidcount));
            Assert.Equal(0, game.Held(lot.itemid));
        }
    }

    [Fact]
    public void Who_moves_to_another_computer_finds_what_he_has_won_in_his_new_mailbox_once()
    {
        Offer(Rows[0].bidmaxbtn, RtAlertInfo.BidSucessLimit);
        Upload();
        var code = game.Manager.Role.clientuuid;
        game.Restart(new Preferences());
        game.GoOnline();

        for (var times = 1; times <= 2; times++)
        {
            Restore(code);
            Assert.Equal((lot.BuyOut, Goods, 0), (Spent, Post, game.Held(lot.itemid)));
            HalvexManager.cmd.game.GetMailAttachment(Mailbox.GetMailListId());
            game.Await(() => game.Held(lot.itemid) == lot.itemnum);
        }
    }

    [Fact]
    public void A_restored_game_may_make_a_copy_before_the_game_server_is_reached()
    {
        Upload();
        game.Manager.DownLoadClientPlayerinfo(game.Manager.Role.clientuuid);
        game.RunUntil(() => World.HasQuit);
        game.Servers = game.Servers with { GamePort = FakeWeb.FreePort() };
        game.Restart();
        game.EnterMenu();
        game.Give("20088x1");

        game.Manager.GetClientPlayerinfo();

        game.Frame();
        Assert.Equal((true, 0), (game.SeesAlert(RtAlertInfo.UpdateSucess), game.Held(ItemConfig.CloudSave)));
    }

    [Fact]
    public async Task A_bid_over_the_web_comes_back_in_its_list()
    {
        var listed = Panel.Bidingoffer(lot.biddingmin, lot.idx);
        game.Await(() => listed.IsCompleted && game.Sees("已竞拍"));
        Assert.Contains(await listed, told => (told.idx, told.price) == (lot.idx, lot.biddingmin));
    }

    void Upload()
    {
        game.Give("20088x1");
        game.Manager.GetClientPlayerinfo();
        game.Await(() => game.SeesAlert(RtAlertInfo.UpdateSucess));
        game.Press(Key.Escape);
    }

    void Restore(string code)
    {
        game.Manager.DownLoadClientPlayerinfo(code);
        game.RunUntil(() => World.HasQuit);
        game.GoOnline();
    }

    void Offer(SceneObject button, RtAlertInfo answer)
    {
        game.Run(0.35f);
        game.Click(button);
        if (game.CanClick("buyconfirm_btn"))
            game.Decide("buyconfirm_btn");
        game.Await(() => game.SeesAlert(answer));
        game.Press(Key.Escape);
    }

    void RivalOffers(int price) => Assert.Equal(0, rival.Ask<SC_BidOfferInfo>(new CS_BidOfferInfo(lot.idx, 0, price)).result);
}
