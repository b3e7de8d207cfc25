/*
 * Plays the server's side of a session by hand: Deliver passes packets to the game, and
 * server.Expect takes the next packet that the game has sent. Expect follows the order of sending,
 * so a test can prove that nothing was sent by asking for something else and finding that first.
 * The tests cover the login sequence, the content of requests, the method that each reply reaches,
 * and above all the rules by which items are paid out. Amounts are compared with a value taken
 * before the packets arrive.
 */
using Halvex.Net;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Tests;

// What the game asks for, and what the answers do.
public sealed partial class SessionScenarios
{
    [Fact]
    public void The_session_is_opened_then_the_player_logged_in_then_the_mail_asked_for()
    {
        Deliver(new SC_SESSION_OPEN(0, "", []));
        Assert.Equal(new(game.Manager.GetDeviceId(), game.Manager.Role.accountid, game.Manager.Role.nickname), server.Expect<CS_TapTapLogin>());

        Deliver(new SC_TapTapLogin(5));
        // The refused login, result 5, must not ask for the mail. This bid is sent only to be the
        // next packet; a mail request would come before it.
        HalvexManager.cmd.game.BidOfferInfo(accountid: 1, price: 2, idx: 3);
        Assert.Equal(new CS_BidOfferInfo(3, 1, 2), server.Expect<Packet>());

        Deliver(new SC_TapTapLogin(0));
        Assert.IsType<CS_MailList>(server.Expect<Packet>());
    }

    [Fact]
    public void Each_request_carries_what_it_was_given_and_who_asks()
    {
        var (ask, role) = (HalvexManager.cmd.game, game.Manager.Role);
        role.nickname = "赵云";
        (bool Sent, Packet Message)[] requests =
        [
            (ask.QuickLogin(), new CS_QuickLogin(game.Manager.GetDeviceId(), game.Manager.GetQuick(), 0, "", 0)),
            (ask.Playerinfo(), new CS_PlayerInfo()),
            (ask.LongBoatList(), new CS_LongBoatList(role.accountid)),
            (ask.JoinLongBoat(accountid: 1, group: 2), new CS_JoinLongBoat(2, 1, "赵云")),
            (ask.LongBoatQuick(accountid: 1, group: 2), new CS_LongBoatQuick(2, 1, "")),
            (ask.LongBoatFight(accountid: 1, group: 2, itemid: 3, itemnum: 4), new CS_LongBoatFight(2, 1, 3, 4, "")),
            (ask.LongBoatDamage(group: 2, damage: 1000), new CS_LongBoatDamage(2, 0, 1000, "")),
            (ask.RunLongBoat(accountid: 1, group: 2), new CS_RunLongBoat(2, 1, "")),
        ];
        Assert.All(requests, request => Assert.Equal((true, request.Message), (request.Sent, server.Expect<Packet>())));
    }

    [Fact]
    public void Each_reply_reaches_its_method()
    {
        var before = game.Logged.Count;
        // Most replies carry a result other than 0 or empty content, so that they are noted in the
        // log and change little else.
        Deliver(
            new SC_SESSION_OPEN(0, "", []), new SC_TapTapLogin(1), new SC_QuickLogin(1, []), new SC_PlayerInfo(0, null),
            new SC_PlayerItemChange(1, [], 0), new SC_MailList(1, [], 0), new SC_ReadMail(1, null, "", []), new SC_GetMailAttachment(1, [], []),
            new SC_DeleteMail(1, []), new SC_BidList(1, []), new SC_NotifyBidList(1, []), new SC_BidOfferInfo(0), new SC_LongBoatList(1, 0, [], 0),
            new SC_NotifyBoatInfoList(1, [], 0), new SC_JoinLongBoat(1), new SC_LongBoatQuick(1), new SC_LongBoatFight(1), new SC_LongBoatDamage(1),
            new SC_RunLongBoat(0), new SC_NotifyLongBoatFight(1, 0, 0, 0, "", 0), new SC_GameStart(0, 0), new SC_GameOver(0, 0, 0));

        // RtBidList stands here twice because the list and the notice end in the same method. The
        // names are compared letter for letter and in order.
        string[] noted =
        [
            "RtSessionOpen", "SC_TapTapLogin", "RtQuickLogin", "RtPlayerinfo", "RtPlayerItemChange", "RtMailList", "RtReadMail",
            "RtGetMailAttachment", "RtDeleteMail", "RtBidList", "RtBidList", "SC_BidOfferInfot", "RtLongBoatList", "RtNotifyBoatInfoList",
            "RtJoinLongBoat", "RtLongBoatQuick", "RtLongBoatFight", "RtLongBoatDamage", "RtRunLongBoat", "RtNotifyLongBoatFight", "RtGameStart",
            "RtGameOver", "RtNewMailNotify",
        ];
        Assert.Equal(noted, game.Logged.Skip(before).Where(line => line.StartsWith("Rt") || line.StartsWith("SC_")));
    }

    [Fact]
    public void What_the_server_tells_unasked_shows_in_its_panel()
    {
        game.EnterMenu();
        Deliver(new SC_QuickLogin(0, []));
        // The successful quick login asks for the mail; the request is taken out of the way here.
        Assert.IsType<CS_MailList>(server.Expect<Packet>());

        game.Click("mail_btn");
        Deliver(new SC_NewMailNotify(new(1, 1, 0, "", "捷报", 0, 0, [], "")));
        Assert.True(game.Sees("捷报"));
        Deliver(new SC_DeleteMail(0, [1]));
        Assert.False(game.Sees("捷报"));

        game.BackToMenu();
        game.EnterRiver();
        Deliver(new SC_NotifyPlayerFailBoatInfo(0, 0));
        Assert.True(game.Boats.FailPlane.visible);

        Deliver(new SC_GameStart(1, 0));
        Assert.True(game.Manager.mainCityManager.mainCityGamePlayerManager.bcGameMgr.sceneObject.visible);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_heartbeat_tells_the_harvest_that_the_player_is_here(int result, bool tells)
    {
        var before = Since();
        // Moves the clock on, so that a newly stored time differs from the old one. Only result 0
        // stores it.
        game.Wait(5 * Util.Minute);

        Deliver(new SC_SESSION_HEART(result, DeviceTime));

        Assert.Equal(tells, Since() > before);

        long Since() => game.Saved.GetDocument<PlayerOffLineInfo>("playerofflinereward")!.time;
    }

    [Fact]
    public void The_older_commands_leave_in_their_own_frame_and_answer_to_their_own_number()
    {
        var commands = new OlderCommands();
        var manager = new CmdMgr { login = commands };
        // Group 1 belongs to login. A call for group 3 must not reach it even with a name that it
        // has, and an unknown name in its own group is passed over without an error.
        manager.Analytical(3, nameof(commands.RtOpen), "another group's");
        manager.Analytical(1, "RtAbsent");
        Assert.Null(commands.Told);
        manager.Analytical(1, nameof(commands.RtOpen), "its own");

        Assert.True(commands.Open());
        Assert.Equal(("its own", "00000009" + "00E1" + "000000"), (commands.Told, Convert.ToHexString(server.Read(9))));
    }

    /// <summary>
    /// Both failed replies, with result 1, pay nothing, so silver grows by 50 and not by 53. The
    /// negative gold is skipped without stopping the grants after it. A hero granted int.MaxValue
    /// times ends as 999 times targetcount pieces, for example 9990 for a targetcount of 10,
    /// instead of overflowing.
    /// </summary>
    [Fact]
    public void Only_sound_grants_are_paid()
    {
        var (role, mail) = (game.Manager.Role, new QNDLL.MailHead(12, 0, 0, "", "", 0, 0, [], ""));
        // Has to be a hero with pieces that the player does not own yet.
        var hero = ShippedTables.Data.playerbaselist.Rows.First(row => row.brokenid != 0 && !game.Manager.playermanager.CheckHeroId(row.id));
        var before = (role.silver, role.gold);
        Deliver(
            new SC_NewMailNotify(mail),
            new SC_GetMailAttachment(1, [12], [new(20001, 1, 0, 0)]),
            new SC_PlayerItemChange(1, [new(20001, 2, 0, 0)], 0),
            new SC_PlayerItemChange(0, [new(20001, 50, 0, 0), new(20002, -7, 0, 0), new(hero.id, int.MaxValue, 0, 0)], 0));

        Assert.Equal((before.silver + 50, before.gold), (role.silver, role.gold));
        // The refused claim must leave the mail open to another try.
        Assert.Equal(0, Mail.GetMailHead(12)!.status);
        Assert.Equal(999 * ShippedTables.Data.getBrokenInfo(hero.brokenid).targetcount, game.Manager.Items.GetPlayerItemCount(hero.brokenid));
    }

    /// <summary>
    /// Each mail holds ten to the power of its number in silver, so the sum tells which were paid:
    /// 110 is 10 for Answered and 100 for Lost. NeverArrived is still unclaimed in the list, and
    /// NeverAsked is marked as claimed although this game never asked for it, so neither pays.
    /// </summary>
    [Fact]
    public void A_claim_whose_reply_is_lost_is_paid_from_the_next_list_and_no_claim_twice()
    {
        const int Answered = 1, Lost = 2, NeverArrived = 3, NeverAsked = 4;
        var before = game.Manager.Role.silver;
        Deliver(List(claimed: []));
        HalvexManager.cmd.game.GetMailAttachment([Answered]);
        HalvexManager.cmd.game.GetMailAttachment([Lost, NeverArrived]);
        Deliver(new SC_GetMailAttachment(0, [Answered], Silver(Answered)));
        // Claimed once more after it was paid, and left without a reply. The list after the
        // restart shows it as claimed, yet it must not pay again.
        HalvexManager.cmd.game.GetMailAttachment([Answered]);

        // The open claims have to outlive the restart, or Lost would never be paid.
        game.Restart();
        Accept();
        // The list comes twice to show that the first one settles the claim.
        Deliver(List(claimed: [Answered, Lost, NeverAsked]), List(claimed: [Answered, Lost, NeverAsked]));
        Assert.Equal(before + 110, game.Manager.Role.silver);
        // The notice about the late payment waits until the player is in the menu.
        Assert.False(game.Sees("迟来的附件"));
        game.EnterMenu();
        Assert.True(game.Sees("迟来的附件"));

        static QNDLL.ItemInfo[] Silver(int mail) => [new(20001, (int)Math.Pow(10, mail), 0, 0)];

        static QNDLL.MailHead Head(int id, bool claimed) => new(id, 0, 0, "", "", 0, (sbyte)(claimed ? 2 : 0), Silver(id), "");

        static SC_MailList List(int[] claimed) => new(0, [.. Enumerable.Range(1, 4).Select(id => Head(id, claimed.Contains(id)))], 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_claim_that_is_refused_or_never_sent_is_not_paid_from_a_list(bool connected)
    {
        var before = game.Manager.Role.silver;
        Deliver(new SC_MailList(0, [Head(status: 0)], 0));
        if (!connected)
            game.Manager.netMgr.Close();

        HalvexManager.cmd.game.GetMailAttachment([1]);
        if (connected)
            Deliver(new SC_GetMailAttachment(1, [], []));
        // Called directly, since in one of the two cases the connection is closed. The status
        // becomes 2 as the server says, but without an open claim no silver is paid, neither from
        // the list nor from the single mail.
        HalvexManager.cmd.game.RtMailList(new(0, [Head(status: 2)], 0));
        HalvexManager.cmd.game.RtReadMail(new(0, Head(status: 2), "", []));

        Assert.Equal((before, 2), (game.Manager.Role.silver, Mail.GetMailHead(1)!.status));

        static QNDLL.MailHead Head(sbyte status) => new(1, 0, 0, "", "", 0, status, [new(ItemConfig.silverid, 3, 0, 0)], "");
    }

    [Fact]
    public void A_reward_of_thousands_is_granted_whole_and_shown_in_part()
    {
        var before = game.Manager.Role.silver;

        Deliver(new SC_GetMailAttachment(0, [], [.. Enumerable.Repeat(new QNDLL.ItemInfo(ItemConfig.silverid, 1, 0, 0), 2000)]));

        Assert.Equal(before + 2000, game.Manager.Role.silver);
        // All 2000 are paid, but the panel builds at most 200 children for them.
        Assert.InRange(game.Manager.alertManager.rewards.Content.sceneObject.Children.Count, 1, 200);
    }

    [Fact]
    public void Ten_seconds_after_a_fall_the_player_runs_after_the_boat()
    {
        game.Manager.Factions.playergroup = 3;
        Deliver(new SC_NotifyPlayerFailBoatInfo(0, 0));
        game.Run(9);
        // Marks the ninth second: as the bid list is the first packet found, the boat request
        // cannot have left earlier. It must follow within the next second, with the group set
        // above.
        HalvexManager.cmd.game.BidList();
        game.Run(1);
        Assert.IsType<CS_BidList>(server.Expect<Packet>());
        Assert.Equal(new CS_RunLongBoat(3, game.Manager.Role.accountid, ""), server.Expect<Packet>());
    }

    [Fact]
    public void A_reply_that_fails_holds_up_no_other()
    {
        game.ExpectError(nameof(NullReferenceException));
        // Without the alert manager the handler throws after noting its name. The single log line
        // shows that the reply is not handled a second time.
        game.Manager.alertManager = null!;
        Deliver(new SC_BidOfferInfo(135));
        Assert.Single(game.Logged, line => line == "SC_BidOfferInfot");
    }

    /// <summary>
    /// A command group that still sends the older frame with its four-byte length. Told keeps the
    /// last reply, so null means that none has reached it.
    /// </summary>
    sealed class OlderCommands : CmdLogin
    {
        public string? Told { get; private set; }

        public bool Open() => SendCmd(new CS_SESSION_OPEN(0, ""));

        public void RtOpen(string reply) => Told = reply;
    }
}
