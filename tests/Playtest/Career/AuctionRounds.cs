namespace Halvex.Tests;

/// <summary>From level 25 on he bids for the dearest lot that takes no more than a quarter of the gold that he is saving.</summary>
public sealed class AuctionRounds : ICareerStep
{
    const int OpeningLevel = 25, ShareOfGold = 4;

    public void Take(Playtest game)
    {
        if (game.Manager.Role.level < OpeningLevel || !game.Manager.netMgr.isConnect)
            return;
        game.EnterByHub("bidding_btn");
        game.Await(() => game.Shown<BiddingProfabInfo>().Any());
        var lot = game.Shown<BiddingProfabInfo>().Where(row => row.bidofferbtn.active && row.PriceCount.Price.Amount <= game.Manager.Role.gold / ShareOfGold)
            .MaxBy(row => row.PriceCount.Price.Amount);
        if (lot != null)
        {
            game.Click(lot.bidofferbtn);
            game.Await(() => game.Manager.alertManager.sceneObject.active);
            game.Press(Key.Escape);
        }
        game.BackToMenu();
    }
}
