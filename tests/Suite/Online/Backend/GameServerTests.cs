/*
 * Plays two clients, Ann and Bob, against a real game server and checks replies, pushed news and
 * mail. `Ask` sends a request and gives its reply, while `Heard` gives what the server pushed to
 * that connection. Time moves by `backend.Pass`, so auctions and races run without waiting. A
 * restart or a second login needs a new peer, since the old connection no longer serves. `Offer`,
 * `Boats` and `NewMail` shorten the requests that the auction and race tests repeat.
 */
using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Tests;

public sealed class GameServerTests : IDisposable
{
    const int Ann = 100001, Bob = 100002;

    readonly TestBackend backend = new();
    readonly string annSecret = DeviceSecret.Create(), bobSecret = DeviceSecret.Create();
    readonly TestPeer ann, bob;

    /// <summary>
    /// Ann has to log in first, because accounts are numbered in order of arrival and the constants
    /// rely on it. Bob claims Ann's number but has his own secret, so he must still become 100002.
    /// </summary>
    public GameServerTests() => (ann, bob) = (backend.LogIn(annSecret, "Ann"), backend.LogIn(bobSecret, "Bob", claimedAccount: Ann));

    public void Dispose() => backend.Dispose();

    [Fact]
    public void The_secret_decides_who_is_logged_in()
    {
        Assert.Equal(Bob, bob.Ask<SC_PlayerInfo>(new CS_PlayerInfo()).BillBoardlist!.accountid);
        Assert.NotEqual(0, bob.Ask<SC_TapTapLogin>(new CS_TapTapLogin(annSecret, Ann, "")).result);

        var stranger = backend.Connect();
        // Asked before any login, this must claim nothing. The connection also has to survive it
        // and the refused login, as the quick login below uses the same one.
        stranger.Send(new CS_GetMailAttachment([1, 2]));
        Assert.NotEqual(0, stranger.Ask<SC_TapTapLogin>(new CS_TapTapLogin("", Ann, "")).result);
        Assert.Equal(0, stranger.Ask<SC_QuickLogin>(new CS_QuickLogin(annSecret, "", 0, "", 0)).result);
        Assert.Equal(1, stranger.Ask<SC_MailList>(new CS_MailList()).newMailNum);
    }

    [Fact]
    public void A_second_login_ends_the_first_and_gets_the_news()
    {
        var again = backend.LogIn(annSecret);
        ann.ExpectHangUp();
        // Two steps of one second reach the beat at second 2; with the one at the login that makes
        // two.
        backend.Pass(1);
        backend.Pass(1);
        Assert.Equal(2, again.Heard<SC_SESSION_HEART>().Count);
    }

    [Fact]
    public void The_heart_beats_from_the_login_on()
    {
        for (var second = 0; second < 5; second++)
            backend.Pass(1);
        // The passes end at second 5, and a beat comes every other second, so the next would be
        // due at 6.
        Assert.Equal([0, 2, 4], ann.Heard<SC_SESSION_HEART>().Select(beat => beat.time - TestBackend.Noon));
    }

    [Fact]
    public void An_attachment_is_claimed_once_by_its_owner_and_only_then_can_the_mail_go()
    {
        var welcome = Assert.Single(ann.Ask<SC_MailList>(new CS_MailList()).list);
        int[] ids = [.. Enumerable.Repeat(0, 100), welcome.mailId, welcome.mailId];   // all of a full list, and the news since
        Assert.Equal((1, "1001", "1002"), (welcome.mailType, welcome.title, welcome.content));

        // Bob is refused without an error: he gets no head and no items. Ann cannot delete the
        // mail yet either, because its attachment is unclaimed.
        Assert.Null(bob.Ask<SC_ReadMail>(new CS_ReadMail(welcome.mailId)).head);
        Assert.Empty(bob.Ask<SC_GetMailAttachment>(new CS_GetMailAttachment(ids)).items);
        Assert.Empty(ann.Ask<SC_DeleteMail>(new CS_DeleteMail(ids)).mailId);
        Assert.Equal(1, ann.Ask<SC_ReadMail>(new CS_ReadMail(welcome.mailId)).head!.status);
        // The id stands twice in the list, yet the items must come only once. Status goes from 1
        // for read to 2 for claimed, and the 2 has to outlast the restart.
        Assert.Equal(welcome.itemList, ann.Ask<SC_GetMailAttachment>(new CS_GetMailAttachment(ids)).items);

        backend.Restart();
        var back = backend.LogIn(annSecret);
        Assert.Equal(2, back.Ask<SC_ReadMail>(new CS_ReadMail(welcome.mailId)).head!.status);
        Assert.NotEqual(0, back.Ask<SC_GetMailAttachment>(new CS_GetMailAttachment(ids)).result);
        Assert.Equal([welcome.mailId], back.Ask<SC_DeleteMail>(new CS_DeleteMail(ids)).mailId);
        Assert.Empty(back.Ask<SC_MailList>(new CS_MailList()).list);
    }

    [Fact]
    public void The_highest_bid_wins_at_the_full_hour_and_all_other_gold_goes_back()
    {
        var lot = ann.Ask<SC_BidList>(new CS_BidList()).bidingInfolist[0];
        var first = lot.biddingmin;
        // The offers are made from left to right, and each depends on those before. An unknown lot
        // and a price below the minimum give 139. Ann's minimum is taken, Bob's equal price gives
        // 135, and his 100 more outbids her.
        Assert.Equal([139, 139, 0, 135, 0], [Offer(ann, -1, first), Offer(ann, lot.idx, first - 1), Offer(ann, lot.idx, first),
            Offer(bob, lot.idx, first), Offer(bob, lot.idx, first + 100)]);
        Assert.Equal(lot with { accountid = Bob, price = first + 100 }, ann.Heard<SC_NotifyBidList>()[^1].bidingInfolist[0]);

        // The clock starts at noon, so 3600 seconds reach the full hour at which the lot closes.
        backend.Pass(3600);
        Assert.Equal(135, Offer(ann, lot.idx, first + 200));
        // A 135 sends the gold back by mail 1007, a 139 sends nothing. Ann therefore gets two
        // refunds, for being outbid and for coming too late, and none for her two 139s.
        Assert.Equal([$"1007 20002×{first}", $"1007 20002×{first + 200}"], NewMail(ann));
        Assert.Equal([$"1007 20002×{first}", $"1005 {lot.itemid}×{lot.itemnum}"], NewMail(bob));
        // `Single` also demands that the lots within one piece of news share one type.
        Assert.Equal([1, 0], ann.Heard<SC_NotifyBidList>().Select(news => news.bidingInfolist.Select(each => each.type).Distinct().Single()));
    }

    [Fact]
    public void A_buy_out_comes_by_mail_and_an_offer_that_is_repeated_changes_nothing()
    {
        var lot = ann.Ask<SC_BidList>(new CS_BidList()).bidingInfolist[0];
        var price = (int)(lot.biddingmax * 1.2f);
        Assert.Equal([0, 135], [Offer(ann, lot.idx, price), Offer(bob, lot.idx, price)]);

        // The same offers are repeated at once, an hour later and two days after that. The answers
        // must stay the same, and the mail counted below must not grow.
        foreach (var seconds in new[] { 0, 3600, 2 * 86400 })
        {
            backend.Pass(seconds);
            Assert.Equal([0, 135], [Offer(ann, lot.idx, price), Offer(bob, lot.idx, price)]);
        }
        Assert.Equal([$"1005 {lot.itemid}×{lot.itemnum}"], NewMail(ann));
        Assert.Equal([$"1007 20002×{price}"], NewMail(bob));
    }

    [Fact]
    public void A_full_mailbox_still_takes_the_gold_that_goes_back()
    {
        // The lot with the widest range of prices leaves room for 1001 falling offers that stay
        // under Bob's bid without dropping below the minimum.
        var lot = ann.Ask<SC_BidList>(new CS_BidList()).bidingInfolist.MaxBy(lot => lot.biddingmax - lot.biddingmin)!;
        Assert.Equal(0, Offer(bob, lot.idx, lot.biddingmax));

        // A thousand mails fill it. Who asks too much at once is thrown out, so he comes back now and then.
        var (price, reader) = (lot.biddingmax, ann);
        for (var mails = 0; mails <= 1000; mails++)
        {
            reader = mails % 150 == 0 ? backend.LogIn(annSecret) : reader;
            // Each offer needs a new price, because a repeated one is answered again without
            // another refund.
            Assert.Equal(135, Offer(reader, lot.idx, --price));
        }
        // `reader` is the connection opened at offer 900, and it has heard only the mail since
        // then.
        Assert.Equal($"1007 20002×{price}", NewMail(reader).Last());
    }

    [Fact]
    public void A_race_from_the_boarding_to_the_prize()
    {
        var waiting = Boats(ann);
        Boats(bob);
        ann.Ask<SC_JoinLongBoat>(new CS_JoinLongBoat(2, Ann, ""));
        ann.Ask<SC_LongBoatQuick>(new CS_LongBoatQuick(2, Ann, ""));
        // Index 1 is boat 2. The state before comes from Ann's own list, the state after from news
        // pushed to Bob, so the test also shows that others learn of her joining.
        var (before, after) = (waiting.longBoatInfolist[1], bob.Heard<SC_NotifyBoatInfoList>()[^1].longBoatInfolist[1]);
        Assert.Equal((0, before.playercount + 1, before.quickcount + 1), (waiting.longboattype, after.playercount, after.quickcount));

        backend.Pass(RaceTimetable.Boarding);
        // The message names Bob as the thrower, but the news must name Ann: the connection decides
        // who acts.
        ann.Ask<SC_LongBoatFight>(new CS_LongBoatFight(3, Bob, 20091, 10, "Bob"));
        Assert.Equal(new(0, 3, Ann, 20091, "Ann", 10), bob.Expect<SC_NotifyLongBoatFight>());

        while (Boats(ann).longBoatInfolist[1].enemyhp == 0)
            backend.Pass(1);
        // `Battle` reads the hit points before it lets a second pass, so the 2 lost in that second
        // show up in the next reading. That gives 100 - 25 = 75, 75 - 2 - 50 = 23, 23 - 2 - 10 =
        // 11 and 11 - 2 = 9. The damage that the client names is not what is taken off: 1000 costs
        // 25, and 1 costs 10.
        Assert.Equal([100 - 25, 75 - 2 - 50, 23 - 2 - 10, 9], new long[] { 1000, long.MaxValue, 1, 0 }.Select(Battle));
        Assert.Equal((1, 0), (ann.Heard<SC_NotifyPlayerFailBoatInfo>().Count, bob.Heard<SC_NotifyPlayerFailBoatInfo>().Count));

        backend.Pass(370);
        Assert.Equal(2, Boats(ann).longboattype);
        // The title depends on how the race ended, so both are accepted. Bob rowed in no boat and
        // gets nothing.
        Assert.Matches("^10(09|11) 20059×", Assert.Single(NewMail(ann)));
        Assert.Empty(NewMail(bob));

        long Battle(long damage)
        {
            ann.Ask<SC_LongBoatDamage>(new CS_LongBoatDamage(2, 0, damage, ""));
            var left = Boats(ann).longBoatInfolist[1].enemyhp;
            backend.Pass(1);
            return left;
        }
    }

    [Fact]
    public void A_race_outlives_the_server_and_pays_once_a_day()
    {
        backend.Pass(RaceTimetable.Boarding + 100);
        // Ann has not joined a boat. Using the item on boat 1 puts her aboard, as `joingroup`
        // shows after the restart.
        ann.Ask<SC_LongBoatFight>(new CS_LongBoatFight(1, Ann, 20092, 1, ""));
        backend.Pass(100);
        var seen = Boats(ann);
        backend.Restart();
        var again = Boats(backend.LogIn(annSecret));
        Assert.Equal(seen.longBoatInfolist, again.longBoatInfolist);
        Assert.Equal(1, again.joingroup);

        backend.Stop();
        // The race ends while the server is down, so the prize has to be settled after the
        // restart.
        backend.Pass(3 * 3600);
        backend.Restart();
        var back = backend.LogIn(annSecret);
        Assert.Equal(0, back.Ask<SC_JoinLongBoat>(new CS_JoinLongBoat(1, Ann, "")).result);
        backend.Pass(3600);
        // One is the welcome and one the prize of the first race; the second race adds none.
        Assert.Equal(2, back.Ask<SC_MailList>(new CS_MailList()).list.Length);
    }

    /// <summary>
    /// A frame starts with two bytes of length and two of id, and the length counts these four. So
    /// 0 and 3 are too short to be true.
    /// </summary>
    [Theory]
    [InlineData("0000")]
    [InlineData("0003 01")]
    [InlineData("FFFF 0114")]
    [InlineData("0004 01CC", 1000)]     // a flood of what goes unread, or a slow machine would never reach the limit
    public void Nonsense_costs_the_sender_its_connection(string bytes, int times = 1)
    {
        bob.Send(ProtocolTests.Hex(string.Concat(Enumerable.Repeat(bytes, times))));
        bob.ExpectHangUp();
        Assert.Single(ann.Ask<SC_MailList>(new CS_MailList()).list);
    }

    /// <summary>
    /// The lengths here are true, so the server can skip the frame and stay in step with the
    /// stream. That is why the connection lives on and answers the next request, unlike above.
    /// </summary>
    [Theory]
    [InlineData("0006 0116 0000")]                                  // cut short
    [InlineData("000A 0118 7FFF 00000002")]                         // a count without end
    [InlineData("0010 01BB 00000001 00000000 0002 BDA3")]           // a name in another encoding
    [InlineData("0008 01C8 00000000")]                              // a reply
    public void A_broken_frame_has_no_effect(string frame)
    {
        bob.Send(ProtocolTests.Hex(frame));
        Assert.Equal((1, 0), (bob.Ask<SC_MailList>(new CS_MailList()).newMailNum, Boats(bob).joingroup));
    }

    [Fact]
    public void A_hundred_thousand_random_frames_touch_nobody_else()
    {
        // Fewer on each connection than would count as a flood, so that every frame is looked at.
        foreach (var frames in RandomFrames.Of<Request>(100_000).Chunk(190))
        {
            using var vandal = backend.LogIn(DeviceSecret.Create());
            // The two zeros at the end are a frame of length 0, which costs the connection. The
            // hang-up therefore tells that the frames before it have been read.
            vandal.Send([.. frames.SelectMany(frame => frame), 0, 0]);
            vandal.ExpectHangUp();
            // 100,000 frames make 527 connections, and 7 seconds for each come to 3689, so the
            // clock also crosses a full hour.
            backend.Pass(7);
        }
        Assert.Equal(0, Assert.Single(ann.Ask<SC_MailList>(new CS_MailList()).list).status);
    }

    /// <summary>
    /// Ann's number is sent for Bob too; the server has to go by the connection.
    /// </summary>
    static int Offer(TestPeer bidder, int lot, int price) => bidder.Ask<SC_BidOfferInfo>(new CS_BidOfferInfo(lot, Ann, price)).result;

    static SC_LongBoatList Boats(TestPeer watcher) => watcher.Ask<SC_LongBoatList>(new CS_LongBoatList(0));

    /// <summary>
    /// Gives title, item and number, such as "1007 20002×500". Only the first item is read, so a
    /// mail without items would throw here.
    /// </summary>
    static IEnumerable<string> NewMail(TestPeer reader) =>
        reader.Heard<SC_NewMailNotify>().Select(news => news.mailHead!)
            .Select(mail => $"{mail.title} {mail.itemList[0].id}×{mail.itemList[0].num}");
}
