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
}
