/*
 * Plays a real game against its own backend and checks what the player ends up with: mail,
 * account, clock, auction and boats. The constructor points the game at the backend, restarts it
 * and waits until the welcome mail is there, so each test begins logged in with exactly one mail.
 * Requests go out through Ask, and their effects are awaited in Data, since the replies arrive
 * some frames later. Time is moved by advancing game.Calendar.
 */
namespace Halvex.Tests;

/// <summary>The game and the backend, over a real socket.</summary>
public sealed class OnlineScenarios : IDisposable
{
    readonly Playtest game = new();

    public OnlineScenarios()
    {
        game.Servers = game.Backend.Addresses;
        game.Restart();
        game.RunUntil(() => game.Manager.IsReady);
        game.Await(() => Data.hXDataMail.GetMailList() is [_]);
    }

    static CommandGame Ask => HalvexManager.cmd.game;
    /// <summary>
    /// Looked up anew on each use, because a restart may put another manager in place.
    /// </summary>
    HXData Data => game.Manager.sceneMgr.hxdata;
    int Account => game.Manager.Role.accountid;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_player_is_logged_in_and_claims_the_welcome_mail()
    {
        var (mail, before) = (Data.hXDataMail, game.Manager.Items.GetPlayerItemCount(20010));
        Assert.InRange(game.Calendar.GetUtcNow().ToUnixTimeSeconds() - Util.timenow, 0, 15);
        Assert.Equal("欢迎主公", game.Manager.gamedata.getMailDescInfo(int.Parse(mail.GetMailList()[0].title)).desc);

        Ask.ReadMail(mail.GetMailListId()[0]);
        game.Await(() => mail.GetMailList() is [{ status: 1 }]);
        Ask.GetMailAttachment(mail.GetMailListId());
        // The second claim must pay nothing: the count below rises by 3, not 6.
        Ask.GetMailAttachment(mail.GetMailListId());
        Ask.DeleteMail(mail.GetMailListId());
        game.Await(() => mail.GetMailList() is []);

        Assert.Equal(before + 3, game.Manager.Items.GetPlayerItemCount(20010));
        Assert.DoesNotContain(game.Logged, line => line.Contains(game.Manager.GetDeviceId()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_game_that_falls_back_to_its_last_start_finds_the_mail_that_it_has_claimed_since(int starts)
    {
        var file = Path.Combine(game.DataFolder, "progress.json");
        for (var start = 0; start < starts; start++)
            StartFrom(file);
        Ask.GetMailAttachment(Data.hXDataMail.GetMailListId());
        game.Await(() => game.Held(20010) == 3);

        game.Saved.Flush();
        // Makes the current progress unreadable, so the next start has to fall back to the state
        // kept from the start before, which knows nothing of the claim.
        File.WriteAllText(file, "?");
        StartFrom(file);
        // The items are gone with the lost progress, but the mail is back with status 0, so it can
        // be claimed again.
        Assert.Equal((0, true), (game.Held(20010), Data.hXDataMail.GetMailList() is [{ status: 0 }]));
    }

    void StartFrom(string file)
    {
        // Flushed first, since the new Preferences reads only what is in the file.
        game.Saved.Flush();
        game.Restart(new Preferences(file));
        game.Await(() => Data.hXDataMail.GetMailList() is [_]);
    }

    [Fact]
    public void An_account_id_from_another_server_gives_way_to_this_one()
    {
        var own = Account;
        game.Manager.Role.accountid = 7;
        game.Manager.Role.Save();
        game.Restart();
        // Right after the restart the saved 7 still stands; it changes only when the server has
        // answered.
        Assert.Equal(7, Account);
        game.Await(() => Account == own);
    }

    [Fact]
    public void An_account_id_that_this_server_told_is_not_asked_for_again()
    {
        var asked = game.Logged.Count(line => line.StartsWith("account_open"));
        // A second login success within the same game must add no further account_open line to the
        // log.
        game.Manager.LoginSuccess();
        game.Run(1);
        Assert.Equal(asked, game.Logged.Count(line => line.StartsWith("account_open")));
    }

    [Theory]
    [InlineData(15)]            // a night's sleep
    [InlineData(-24 * 400)]     // a wrong date, put right
    public void When_the_machines_clock_jumps_the_game_clock_follows_within_a_heartbeat(int hours)
    {
        game.Calendar.Advance(TimeSpan.FromHours(hours));
        var now = game.Calendar.GetUtcNow().ToUnixTimeSeconds();
        // The comparison is with the time just after the jump, so the game clock has to be
        // corrected within ten seconds of it.
        game.Await(() => Math.Abs(Util.GetTimeStampSecond() - now) < 10);
        Assert.Equal((true, Util.DayStartOf(now)), (game.Manager.netMgr.isConnect, Util.GetTimeToday()));
    }

    [Fact]
    public void One_lot_is_bought_out_and_another_won_at_the_hammer()
    {
        Ask.BidList();
        game.Await(() => Data.hXDataBid.GetBidList().Count == 7);
        var (bought, won) = (Data.hXDataBid.GetBidList()[0], Data.hXDataBid.GetBidList()[1]);

        // A bid of 1.2 times biddingmax, for example 120 for 100, buys the lot at once. It leaves
        // the list, which is why the other lot is then found at index 0.
        Ask.BidOfferInfo(Account, (int)(bought.biddingmax * 1.2f), bought.idx);
        Ask.BidOfferInfo(Account, won.biddingmin, won.idx);
        game.Await(() => Data.hXDataBid.GetBidList()[0].Equals(won with { accountid = Account, price = won.biddingmin }));
        Assert.Equal(bought.itemid, Data.hXDataMail.GetMailList().Single(mail => mail.title == "1005").itemList[0].id);

        // The hour brings the hammer down: the second item arrives by mail, and a later bid is
        // answered with a text only.
        game.Calendar.Advance(TimeSpan.FromHours(1));
        game.Await(() => Data.hXDataMail.GetMailList().Count(mail => mail.title == "1005") == 2);
        Ask.BidOfferInfo(Account, won.biddingmax, won.idx);
        game.Await(() => game.Texts.Contains("这件拍品已收锤。"));
    }

    [Fact]
    public void The_player_joins_a_boat_and_sees_it_row()
    {
        Ask.JoinLongBoat(Account, 3);
        Ask.LongBoatList();
        game.Await(() => game.Manager.Menu.longBoatManager.playerLongBoatInfo is { group: 3, longboattype: 0 });

        game.Calendar.Advance(TimeSpan.FromMinutes(3));
        game.Await(() => game.Manager.Menu.longBoatManager.playerLongBoatInfo.longboattype == 1);
        // All four groups have moved, not just group 3, which the player joined.
        Assert.Equal([1, 2, 3, 4], Data.hXDataLongBoat.GetLongBoatInfoList().Where(boat => boat.distance > 0).Select(boat => boat.group));
    }
}
