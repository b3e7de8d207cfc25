namespace Halvex;

/// <summary>What a lot costs, in gold. In single precision, as the server works it out.</summary>
public static class LotPrices
{
    const int SmallestRaise = 100;

    extension(BidingInfo lot)
    {
        public bool HasBid => lot.accountid != 0;

        /// <summary>A bid must beat the last, and none may pass <c>biddingmax</c>.</summary>
        public bool CanBeRaised => !lot.HasBid || lot.price < lot.biddingmax;

        public int NextBid => lot.HasBid
            ? Math.Min(lot.biddingmax, Math.Max((int)MathF.Ceiling(lot.price * 1.05f), lot.price + SmallestRaise))
            : lot.biddingmin;

        public int BuyOut => (int)(lot.biddingmax * 1.2f);
    }
}
