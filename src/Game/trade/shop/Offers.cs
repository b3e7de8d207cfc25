namespace Halvex;

/// <summary>What the codes in a row of the table "shop" mean.</summary>
public static class Offers
{
    const int Daily = 2, Weekly = 3, InViews = 5;

    extension(ShopInfo offer)
    {
        public ShopGiftType Tab => (ShopGiftType)offer.grouptype;

        public bool IsDaily => offer.type == Daily;

        public bool IsWeekly => offer.type == Weekly;

        public bool CostsViews => offer.pricetype == InViews;

        /// <summary>Nothing for an offer that is free, or costs views.</summary>
        public Price Price => offer.pricetype switch
        {
            1 => Price.Gold(offer.price),
            2 => Price.Diamonds(offer.price),
            3 => new(ItemConfig.Merit, offer.price),
            4 => new(ItemConfig.MarketTally, offer.price),
            6 => Price.Silver(offer.price),
            _ => default,
        };

        /// <summary>It costs nothing but a look at a notice, or not even that, and does not lie there for ever.</summary>
        public bool IsGift => offer.limit > 0 && offer.Price.Amount == 0;

        /// <summary>The player who has switched advertisements off is not tempted with these.</summary>
        public bool NeedsAdMode => offer.price >= 1 && (offer.CostsViews || offer.Price.Item == ItemConfig.jwewlid);

        public string LimitText => (offer.IsDaily ? 0 : offer.IsWeekly ? 1 : offer.limit >= 1 ? 2 : -1) is >= 0 and var wording
            ? string.Format(ChineseConfig.ShopInfo[wording], offer.buygiftcount, offer.limit)
            : "";
    }
}
