using Halvex.Net;

namespace Halvex.Tests;

/// <summary>The auction, with a connection and without.</summary>
public static class AuctionMoments
{
    [Moment]
    public static void Lots(Playtest game)
    {
        game.EnterMenu();
        game.EnterAuction();
        game.Check(game.Sees("还没连上拍卖行"), "the empty hall says why");
        game.Picture("offline");

        game.GoOnline();
        game.Give("20002x12000");
        game.OpenAuction();
        game.Click("bidoffer_btn");
        game.Await(() => game.SeesAlert(RtAlertInfo.BidSucess));
        game.Press(Key.Escape);
        game.Check(game.Sees("已竞拍"), "the player leads");
        game.Picture("leading");
        game.Click("tips_btn");
        game.Picture("help");
    }

    [Moment]
    public static void ThreePages(Playtest game)
    {
        void Tell(int lots) => HalvexManager.cmd.game.RtBidList(new(0,
        [
            .. Enumerable.Range(1, lots).Select(idx => new QNDLL.BidingInfo(idx, idx % 2 * 7, 12_345, 0, 9000, 99_999, 40029, 9999, 0, time: 1)),
        ]));
        game.EnterMenu();
        game.EnterAuction();
        Tell(15);
        game.Check(game.Sees("0分0秒"), "the countdown stops at 0");
        game.Picture("dear");

        game.Click("pro_btn");
        game.Check(game.Sees("3/3"), "before the first page comes the last");
        Tell(8);
        game.Check(game.Sees("2/2"), "a page that is gone becomes the last");
    }
}
