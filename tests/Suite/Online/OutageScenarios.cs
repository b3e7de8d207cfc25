namespace Halvex.Tests;

/// <summary>A veteran whose line to the backend breaks, and comes back.</summary>
public sealed class OutageScenarios : IDisposable
{
    readonly Playtest game = new();
    readonly Cable cable;

    public OutageScenarios()
    {
        game.BecomeVeteran();
        cable = new(game.Backend.Addresses);
        game.Servers = cable.Addresses;
        game.Restart();
        game.Ready();
    }

    HalvexManager Manager => game.Manager;
    HXDataMail Mailbox => Manager.sceneMgr.hxdata.hXDataMail;

    public void Dispose()
    {
        game.Dispose();
        cable.Dispose();
    }

    [Fact]
    public void Down_from_the_title_on_every_door_opens_both_battles_are_fought_and_the_mail_comes_later()
    {
        cable.Cut();
        game.EnterMenu();
        game.OpenEveryDoor();

        HalvexGameSettingInfo.stagecontinue = false;
        game.StartRun();
        game.RunUntil(() => game.Battle.KillEnemy > 0);
        game.QuitRun();
        game.GoHome();
        game.BackToMenu();

        game.OpenPicker();
        game.StartStage(1);
        game.MarchOut();
        Assert.True(game.FightOut());

        Mend(until: () => !Mailbox.IsEmpty);
    }

    [Theory]
    [InlineData("mail_btn", "连不上服务器")]
    [InlineData("rank_btn", "连不上服务器")]
    [InlineData("stage_btn abyss_btn rank_btn", "连不上服务器")]
    [InlineData("stage_btn longboat_btn", "连不上服务器")]
    [InlineData("stage_btn bidding_btn", "还没连上拍卖行")]
    public void A_list_that_is_cut_off_says_why_and_fills_by_itself(string way, string why)
    {
        EnterOnline();
        Mailbox.RemoveMailList(Mailbox.GetMailListId());
        game.Follow(way.Split(' ')[..^1]);

        cable.Fray();
        game.Follow(way.Split(' ')[^1]);
        game.Await(() => game.Sees(why));
        game.Run(25);
        game.Await(() => game.Sees(why));

        Mend(until: () => !game.Sees(why) && !game.Sees("驿马还在路上") && !game.Sees("伙计正在摆拍品"));
    }

    [Fact]
    public void The_endless_board_does_so_too()
    {
        game.EnterTitle();
        cable.Fray();
        Manager.loadingManager.rankListManager.Show();
        game.Await(() => game.SeesAlert(RtAlertInfo.NoConnection));

        Mend(until: () => game.Sees(Manager.loadingManager.rankListManager.notice.whenEmpty));
    }

    [Fact]
    public void A_claim_that_is_cut_off_is_paid_once_when_the_line_is_back()
    {
        EnterOnline();
        var goods = Mailbox.GetMailList().Single().itemList[0];
        var before = game.Held(goods.id);
        game.Click("mail_btn");
        game.Await(() => game.Logged.Count(line => line == nameof(CommandGame.RtMailList)) == 2);

        CutUnder(() => game.Click("getall_btn"));
        Assert.Equal(before, game.Held(goods.id));

        Mend(until: () => game.Sees("已领取"));
        Assert.Equal(before + goods.num, game.Held(goods.id));
    }

    [Fact]
    public void A_buy_out_that_is_cut_off_is_paid_for_once_and_delivered_once()
    {
        EnterOnline();
        game.OpenAuction();
        var (gold, price) = (Manager.Role.gold, game.Shown<BiddingProfabInfo>().First().MaxCount.Price.Amount);

        game.Click("bidmax_btn");
        CutUnder(() => game.Decide("buyconfirm_btn"));
        Assert.True(game.Sees("还没连上拍卖行") && game.Sees("正等回音"));

        Mend(until: () => game.SeesAlert(RtAlertInfo.BidSucessLimit));
        Assert.Equal((gold - price, 1), (Manager.Role.gold, Mailbox.GetMailList().Count(mail => mail.title == "1005")));
    }

    [Fact]
    public void A_rower_who_is_cut_off_as_he_boards_finds_himself_aboard()
    {
        EnterOnline();
        game.OpenRace();

        CutUnder(() => game.Click("join_btn"));

        Mend(until: () => game.CanClick("encourage_btn"));
        Assert.True(Manager.Menu.longBoatManager.Rower.HasJoined);
    }

    [Fact]
    public void An_upload_that_is_cut_off_costs_no_pigeon_and_goes_through_later()
    {
        EnterOnline();
        var pigeons = game.Held(ItemConfig.CloudSave);
        game.Click("info_btn");

        CutUnder(() => game.Click("updateplayerinfo_btn"));
        Assert.Equal((true, pigeons), (game.SeesAlert(RtAlertInfo.UpdateFail), game.Held(ItemConfig.CloudSave)));

        cable.Mend();
        game.Follow("cancel_btn", "updateplayerinfo_btn");
        game.Await(() => game.SeesAlert(RtAlertInfo.UpdateSucess));
        Assert.Equal(pigeons - 1, game.Held(ItemConfig.CloudSave));
    }

    [Fact]
    public void A_gift_code_that_is_cut_off_waits_in_its_field()
    {
        EnterOnline();
        game.Follow("info_btn", "applykey_btn");
        game.Type("鸡肋");

        CutUnder(() => game.Click("cdkconfirm_btn"));
        Assert.True(game.SeesAlert(RtAlertInfo.NoConnection));

        cable.Mend();
        game.Follow("cancel_btn", "cdkconfirm_btn");
        game.Await(() => Manager.mainCityManager.cDKManager.CheckCDK(7));
    }

    void EnterOnline()
    {
        game.EnterMenu();
        game.Await(() => Mailbox.WasListed);
    }

    void CutUnder(Action request)
    {
        cable.Fray();
        request();
        game.Await(() => cable.IsCut && !Manager.netMgr.isConnect);
    }

    /// <summary>The player does nothing but wait.</summary>
    void Mend(Func<bool> until)
    {
        cable.Mend();
        game.Run(ListNotice.SecondsBetweenAttempts);
        game.Await(until);
    }
}
