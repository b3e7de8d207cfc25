namespace Halvex.Tests;

public class LotPricesTests
{
    [Theory]
    [InlineData(0, 500, true)]
    [InlineData(1000, 1100, true)]      // a hundred more beats five percent
    [InlineData(4000, 4200, true)]
    [InlineData(4900, 5000, true)]
    [InlineData(5000, 5000, false)]
    public void The_next_bid(int standing, int next, bool possible)
    {
        var lot = new BidingInfo { accountid = standing > 0 ? 7 : 0, price = standing, biddingmin = 500, biddingmax = 5000 };
        Assert.Equal((next, possible, 6000), (lot.NextBid, lot.CanBeRaised, lot.BuyOut));
    }
}
