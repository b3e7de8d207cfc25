/*
 * Pins down how the client-side stores for mails, auction lots and the login connection merge what
 * the server sends, without any network.
 */
using static Halvex.Net.QNDLL;

namespace Halvex.Tests;

public class OnlineStoreTests
{
    [Fact]
    public void Mails_keep_the_order_of_arrival_through_changes_and_removals()
    {
        var store = new HXDataMail();
        store.AddMailList(Mail(9));
        store.SaveMailList(new(0, [Mail(3), Mail(1), Mail(2)], 3));
        // The saved list has replaced mail 9, leaving 3, 1, 2. Removing 3 and adding 4 gives 1, 2,
        // 4, and the second mail 1 takes the place of the first. The unknown id 77 and null are
        // passed over.
        store.RemoveMailList([3, 77]);
        store.AddMailList(Mail(4));
        store.AddMailList(Mail(1) with { title = "again" });
        var held = store.GetMailHead(2)!;
        store.SetMailStatus([2, 77], MailStatus.GetAttachment);
        store.SetMailStatus(null, MailStatus.Read);
        store.RemoveMailList(null);

        Assert.Equal([(1, "again", 0), (2, "", 2), (4, "", 0)], store.GetMailList().Select(mail => (mail.mailId, mail.title, (int)mail.status)));
        // A head fetched earlier shows the later status change too.
        Assert.Equal((null, 2), (store.GetMailHead(9), held.status));

        static MailHead Mail(int id) => new(id, 0, 0, "", "", 0, 0, [], "");
    }

    [Fact]
    public void A_list_replaces_the_lots_a_notice_merges_and_only_open_ones_are_listed()
    {
        var store = new HXDataBid();
        store.NotifyBidList([Lot(9)]);
        // Lot 2 comes twice: the later price of 5 wins, in the earlier place. The notice then adds
        // lot 0 at the end and gives lot 1 type 1, which hides it.
        store.SaveBidList([Lot(2), Lot(1), Lot(3), Lot(2) with { price = 5 }]);
        store.NotifyBidList([Lot(0), Lot(1) with { type = 1 }]);
        store.NotifyBidList(null);

        Assert.Equal([(2, 5), (3, 0), (0, 0)], store.GetBidList().Select(lot => (lot.idx, lot.price)));

        static Net.QNDLL.BidingInfo Lot(int idx) => new(idx, 0, 0, 0, 0, 0, 0, 0, 0, 0);
    }

    [Fact]
    public void The_login_servers_connection_is_remembered_until_it_is_cleared()
    {
        var login = new DataNet(new() { Host = "10.0.0.7" });
        login.SetIsConnect(true);
        login.SaveSessionCloseType(3);
        Assert.Equal(("10.0.0.7", 26002, true, 3), (login.loginIP, login.loginPort, login.IsConnect(), login.GetSessionCloseType()));

        login.Clear();
        login.Init();
        Assert.Equal((false, 0), (login.IsConnect(), login.GetSessionCloseType()));
    }
}
