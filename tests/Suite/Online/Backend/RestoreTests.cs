/*
 * Tests which mail a player finds after his game went back to an uploaded copy or to an older
 * start. Most tests write their story as words such as "buy upload claim", which DoAll splits and
 * Do carries out on the session in player. Fetch downloads a copy and gets a pass with it, and
 * Restore logs in with that pass. Post then lists the titles of the mails that can still be
 * claimed. Since Do, Lot and Post all work on player, a test must set that field before it looks
 * at another session.
 */
using Halvex.Backend;
using Halvex.Net;
using Halvex.Net.GameProtocolClient;
using Microsoft.Data.Sqlite;

namespace Halvex.Tests;

/// <summary>
/// A game that went back to a copy has the gold of that day. So of whatever was paid for, its mail must hold the goods if the copy had paid,
/// and nothing if it had not.
/// </summary>
public sealed class RestoreTests : IDisposable
{
    /// <summary>
    /// The title of a mail that a mailbox has from the beginning. It shows that a restored box is
    /// whole, not merely empty of goods.
    /// </summary>
    const string Welcome = "1001";

    readonly TestBackend backend = new();
    readonly string desktop = DeviceSecret.Create(), laptop = DeviceSecret.Create(), rival = DeviceSecret.Create();
    /// <summary>
    /// The session that plays at the moment. Tests replace it to change the device or the pass.
    /// </summary>
    TestPeer player;

    public RestoreTests() => player = backend.LogIn(desktop);

    /// <summary>
    /// Asks the server at each use, so price and idx are current. Once a lot is sold, the first one
    /// may be another, and a test that needs the same lot must keep it in a variable.
    /// </summary>
    QNDLL.BidingInfo Lot => player.Ask<SC_BidList>(new CS_BidList()).bidingInfolist[0];

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// The first value is what happens after an empty copy was uploaded, the second the titles
    /// still to be claimed after a restore. In "buy upload claim" the copy has paid but not
    /// claimed, so 1005 is there again. In "buy claim upload" it already has the goods, so nothing
    /// is.
    /// </summary>
    [Theory]
    [InlineData("buy", "")]
    [InlineData("buy claim", "")]
    [InlineData("buy claim delete", "")]
    [InlineData("bid", "")]
    [InlineData("bid hour", "")]
    [InlineData("bid outbid", "")]
    [InlineData("bid outbid claim", "")]
    [InlineData("buy upload", "1005")]
    [InlineData("buy upload claim", "1005")]
    [InlineData("buy upload claim delete", "1005")]
    [InlineData("buy claim upload", "")]
    [InlineData("buy claim delete upload", "")]
    [InlineData("bid upload hour claim", "1005")]
    [InlineData("bid upload outbid claim", "1007")]
    [InlineData("bid upload outbid buy claim", "1007")]
    [InlineData("bid outbid upload buy hour claim", "1007")]
    public async Task Whoever_goes_back_has_the_gold_or_the_goods(string deeds, string paidFor)
    {
        await Upload(desktop);
        await DoAll(deeds);

        // On the same machine, again, on another one, and again there.
        foreach (var device in new[] { desktop, desktop, laptop, laptop })
        {
            player = await Restore(device);
            Assert.Equal(paidFor, Post("1005", "1007"));
            Assert.Equal(Welcome, Post(Welcome));
            // This claim is made after the copy, so the next round of the loop must find the mail
            // unclaimed again.
            await Do("claim");
            Assert.Equal("", Post("1005", "1007"));
        }
    }

    /// <summary>
    /// The values are the deeds before the last start, those after it, and the titles that a fall
    /// back to that start must find. With "buy" and then "claim", the game has paid but forgotten
    /// its claim, so 1005 comes back.
    /// </summary>
    [Theory]
    [InlineData("", "buy", "")]
    [InlineData("", "buy claim delete", "")]
    [InlineData("buy", "claim", "1005")]
    [InlineData("buy", "claim delete", "1005")]
    [InlineData("buy claim", "", "")]
    [InlineData("bid", "hour claim", "1005")]
    [InlineData("bid", "outbid buy claim", "1007")]
    public async Task Whoever_falls_back_to_his_last_start_has_the_gold_or_the_goods(string before, string since, string paidFor)
    {
        // The id that the server gave at the first login. The game has saved no later one, so it
        // shows this one at each fall back.
        var remembered = player.Expect<SC_SESSION_OPEN>().sessionId;
        await DoAll(before);
        // These logins bring no pass, and must not move the point to which the remembered id leads
        // back.
        foreach (var _ in Enumerable.Range(0, 3))
            player = backend.LogIn(desktop);    // the start, and a flawed line
        await DoAll(since);

        // Killed before it has saved anything, the game falls back again.
        for (var times = 0; times < 3; times++)
        {
            player = backend.LogIn(desktop, pass: remembered);
            Assert.Equal(paidFor, Post("1005", "1007"));
            await Do("claim");
            Assert.Equal("", Post("1005", "1007"));
        }
    }

    [Fact]
    public async Task A_restored_game_may_upload_before_the_game_server_is_reached()
    {
        await Upload(desktop);
        await Do("buy");
        // The pass comes from a download and no login has shown it yet. The new copy therefore
        // belongs to the state before the purchase, and a restore from it finds no goods.
        await Upload(desktop, ("pass", await Fetch(desktop, desktop)));

        player = await Restore(laptop);
        Assert.Equal("", Post("1005"));
    }

    [Fact]
    public async Task An_upload_that_the_login_has_overtaken_takes_nothing_away()
    {
        await Upload(desktop);
        var pass = await Fetch(desktop, desktop);
        player = backend.LogIn(desktop, pass: pass);
        await Do("buy");
        // The login has already used this pass and the game has bought something since. The late
        // upload must not set its mailbox back.
        await Upload(desktop, ("pass", pass));
        Assert.Equal("1005", Post("1005"));
    }

    [Fact]
    public async Task An_older_file_that_uploads_before_its_login_takes_nothing_from_the_game_that_is_played()
    {
        // Three logins in a row, each with the id from the one before. The purchase belongs to the
        // last, so "newer" leads to the goods and "older" to a state without them.
        var older = player.Expect<SC_SESSION_OPEN>().sessionId;
        var newer = backend.LogIn(desktop, pass: older).Expect<SC_SESSION_OPEN>().sessionId;
        player = backend.LogIn(desktop, pass: newer);
        newer = player.Expect<SC_SESSION_OPEN>().sessionId;
        await Do("buy");

        await Upload(desktop, ("pass", older));
        // The upload with the older id ends the connection of the game that is being played, but
        // its goods are still there when it logs in with its own id.
        player.ExpectHangUp();
        foreach (var (pass, post) in new[] { (newer, "1005"), (older, "") })
        {
            player = backend.LogIn(desktop, pass: pass);
            Assert.Equal(post, Post("1005"));
        }
    }

    [Fact]
    public async Task Two_games_with_one_save_folder_that_take_turns_all_day_keep_their_own_goods_and_fill_no_disk()
    {
        string[] remembered = [CS_SESSION_OPEN.None, CS_SESSION_OPEN.None];
        for (var login = 0; login < 100; login++)
        {
            // Even logins are one game and odd logins the other, each with the id from its own
            // last turn. Login 50 is even and buys, so from then on 1005 shows at 50, 52 and so
            // on, but not at 51.
            player = backend.LogIn(desktop, pass: remembered[login % 2]);
            remembered[login % 2] = player.Expect<SC_SESSION_OPEN>().sessionId;
            if (login == 50)
                await Do("buy");
            Assert.Equal(login >= 50 && login % 2 == 0 ? "1005" : "", Post("1005"));
        }

        // Reads the file of the running backend. Without pooling the connection really closes at
        // the end, and an open handle cannot get in the way when the folder is deleted.
        using var database = new SqliteConnection($"Data Source={Path.Combine(backend.Folder, "backend.db")};Pooling=False");
        database.Open();
        // At least one row shows that the table is in use, and 200 is the limit for these 100
        // logins.
        Assert.InRange((long)new SqliteCommand("SELECT COUNT(*) FROM past", database).ExecuteScalar()!, 1, 200);
    }

    [Fact]
    public async Task The_prize_for_a_day_in_the_abyss_follows_the_player_who_moves_that_night()
    {
        await backend.Post(WebCall.AbyssRankUpdate, desktop, ("list", """{"fightvalue":5}"""));
        await Upload(desktop);
        player = await Restore(laptop);
        backend.Pass(86400);
        Assert.Equal("1013", Post("1013"));
    }

    [Fact]
    public async Task A_lot_whose_highest_bid_is_forgotten_is_put_up_anew_for_everybody()
    {
        // The lot is read before any bid, so the comparison below also demands that price and
        // bidder are as they were at first.
        var (lot, other) = (Lot, backend.LogIn(rival));
        await Upload(desktop);
        Offer(other, lot.biddingmin);
        Offer(player, lot.biddingmin + 100);
        player = await Restore(desktop);

        var lots = player.Ask<SC_BidList>(new CS_BidList()).bidingInfolist;
        var again = lots[^1];
        // The lot has come back at the end of the list under a new idx, with all its other values
        // unchanged.
        Assert.Equal((7, lot with { idx = again.idx }), (lots.Length, again));
        Assert.DoesNotContain(lots, each => each.idx == lot.idx);
        Assert.Equal(0, other.Ask<SC_BidOfferInfo>(new CS_BidOfferInfo(again.idx, 0, lot.biddingmin)).result);
        backend.Pass(3600);
        // The rival first gets back his bid that was outbid, then wins the lot that was put up
        // again.
        Assert.Equal(["1007", "1005"], other.Heard<SC_NewMailNotify>().Select(news => news.mailHead!.title));
    }

    [Theory]
    [InlineData("buy upload", 0, "1005")]       // only its answer was lost
    [InlineData("upload buy", 135, "1007")]     // it arrived after the copy, and the game that made it has the goods
    [InlineData("upload", 0, "1005")]           // it never arrived
    public async Task An_offer_that_was_under_way_is_repeated_by_the_copy(string deeds, int result, string post)
    {
        // Kept from before the purchase, because Lot may name another one afterwards.
        var lot = Lot;
        await DoAll(deeds);

        player = await Restore(laptop);
        // Repeats the price that "buy" pays. Result 0 with a single 1005 in the box means that the
        // repeated offer did not buy twice.
        Assert.Equal(result, player.Ask<SC_BidOfferInfo>(new CS_BidOfferInfo(lot.idx, 0, (int)(lot.biddingmax * 1.2f))).result);
        Assert.Equal(post, Post("1005", "1007"));
    }

    [Fact]
    public async Task Of_two_machines_that_restored_a_copy_one_gets_the_goods()
    {
        await Do("buy");
        await Upload(desktop);
        // Both devices have their pass before anybody claims. Whoever claims first takes the goods
        // from the other, and from the desktop too.
        var (first, second) = (await Restore(laptop), await Restore(DeviceSecret.Create()));

        player = first;
        await Do("claim");
        foreach (var other in new[] { second, backend.LogIn(desktop) })
        {
            player = other;
            Assert.Equal("", Post("1005"));
        }
    }

    [Fact]
    public async Task The_mail_of_the_game_that_is_replaced_stays_with_its_own_copy()
    {
        await Upload(desktop);
        player = backend.LogIn(laptop);
        await Do("buy");
        await Upload(laptop);

        // The laptop takes over the desktop's copy, which has no purchase. Its own goods come back
        // only with the copy that it uploaded itself.
        player = await Restore(laptop);
        Assert.Equal((Welcome, ""), (Post(Welcome), Post("1005")));

        player = await Restore(laptop, from: laptop);
        Assert.Equal((Welcome, "1005"), (Post(Welcome), Post("1005")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_login_that_is_repeated_takes_nothing_away(bool isCopy)
    {
        await Upload(desktop);
        var pass = await Fetch(desktop, laptop);
        if (!isCopy)
        {
            // In this case the pass is a session id, and one more login without a pass comes
            // before it is used.
            pass = backend.LogIn(laptop).Expect<SC_SESSION_OPEN>().sessionId;
            backend.LogIn(laptop);
        }
        player = backend.LogIn(laptop, pass: pass);
        player.Ask<SC_JoinLongBoat>(new CS_JoinLongBoat(1, 0, ""));
        backend.Pass(RaceTimetable.Every);
        // The race may end either way, so one of two titles is accepted. The second login with the
        // same pass must still find that mail.
        Assert.Matches("1009|1011", Post("1009", "1011"));

        player = backend.LogIn(laptop, pass: pass);
        Assert.Matches("1009|1011", Post("1009", "1011"));
    }

    /// <summary>
    /// Numbers in the form of an account number, the same below zero, the smallest long, whose
    /// negation does not fit into a long, and a text that is no number. With each of them the rival
    /// gets a mailbox of his own.
    /// </summary>
    [Theory]
    [InlineData("100001")]
    [InlineData("-100001")]
    [InlineData("-9223372036854775808")]
    [InlineData("what is this")]
    public async Task A_made_up_pass_opens_no_mailbox(string pass)
    {
        await Do("buy");
        await Upload(desktop);
        player = backend.LogIn(rival, pass: pass);
        Assert.Equal((Welcome, ""), (Post(Welcome), Post("1005")));
    }

    async Task DoAll(string deeds)
    {
        // An empty text splits into one empty word, for which Do has no case, so nothing happens.
        foreach (var deed in deeds.Split(' '))
            await Do(deed);
    }

    async Task Do(string deed)
    {
        switch (deed)
        {
            case "bid": Offer(player, Lot.biddingmin); break;
            case "buy": Offer(player, (int)(Lot.biddingmax * 1.2f)); break;
            // Logs the rival in anew and bids 1 more than the price at that moment, so somebody
            // must have bid before.
            case "outbid": Offer(backend.LogIn(rival), Lot.price + 1); break;
            case "hour": backend.Pass(3600); break;
            case "claim": player.Ask<SC_GetMailAttachment>(new CS_GetMailAttachment(Ids("1005", "1007"))); break;
            case "delete": player.Ask<SC_DeleteMail>(new CS_DeleteMail(Ids("1005", "1007"))); break;
            // Uploads for the desktop, whichever device is playing.
            case "upload": await Upload(desktop); break;
        }
    }

    void Offer(TestPeer bidder, int price) => Assert.Equal(0, bidder.Ask<SC_BidOfferInfo>(new CS_BidOfferInfo(Lot.idx, 0, price)).result);

    /// <summary>
    /// Sends no pass unless the test adds one.
    /// </summary>
    Task Upload(string device, params (string, object)[] more) =>
        backend.Post(WebCall.SaveUpload, device, [("content", """{"clientinfolist":[]}"""), .. more]);

    async Task<TestPeer> Restore(string device, string? from = null) => backend.LogIn(device, pass: await Fetch(from ?? desktop, device));

    async Task<string> Fetch(string from, string device)
    {
        var code = CloudSaves.CodeOf(from);
        return (string)(await backend.Post(WebCall.SaveDownload, device, ("uuid", code)))["pass"]!;
    }

    QNDLL.MailHead[] Mails(string[] letters) => [.. player.Ask<SC_MailList>(new CS_MailList()).list.Where(mail => letters.Contains(mail.title))];

    int[] Ids(params string[] letters) => [.. Mails(letters).Select(mail => mail.mailId)];

    /// <summary>What can still be claimed.</summary>
    string Post(params string[] letters) => string.Join(' ', Mails(letters).Where(mail => mail.status < 2).Select(mail => mail.title));
}
