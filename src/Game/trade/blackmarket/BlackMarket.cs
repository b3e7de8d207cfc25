namespace Halvex;

/// <summary>The black market's stock: wares drawn from six stalls, each sold once, until the player has them drawn anew.</summary>
public class BlackMarket
{
    /// <summary>The type of a ware that is sold.</summary>
    public const int Bought = 1;

    const int refreshpricemin = 200, WaresOfAStall = 5, PaidSeconds = 4 * Util.Hour;

    readonly Holdings holdings;
    readonly ShopLedger ledger;

    // The season is chosen at the start, and holds for the whole run.
    readonly BlackMarketTemplate blackMarketTemplate;

    public BlackMarket(Holdings holdings, ShopLedger ledger)
    {
        (this.holdings, this.ledger) = (holdings, ledger);
        blackMarketTemplate = holdings.gamedata.getBlackMarketTemplateList().Find(row => Util.CheckTime(row.startTime, row.endTime));
        listblackitem.RemoveAll(ware => !IsKnown(ware.itemId) || !IsKnown(ware.needitemId));
        if (listblackitem.Count == 0)
            getFresh();
    }

    public List<BlackMarketItem> listblackitem => ledger.Document.blackitem;

    /// <summary>Until then a refresh costs gold.</summary>
    public long blackpricetime => ledger.Document.blackpricetime;

    public Price RefreshPrice => Price.Gold(Now >= blackpricetime ? 0 : Math.Max(blackMarketTemplate.freshPrice, refreshpricemin));

    // 0 = out of season.
    int blackmarketid => blackMarketTemplate.id;

    // By the device's clock, like the countdown.
    static long Now => Util.GetTimeStampMilliseconds() / 1000;

    /// <summary>A price after the discount of a rank of honour.</summary>
    public static int Discounted(int price, VipInfo rank) => rank.id != 0 ? (int)MathF.Ceiling(rank.sale * price) : price;

    /// <summary>Takes the price of a refresh, and draws anew.</summary>
    public RtAlertInfo? Refresh()
    {
        ledger.Document.blackrefreshcount++;    // asked for, also in vain
        if ((blackmarketid != 0 ? holdings.Pay(RefreshPrice) : RtAlertInfo.MerchantAway) is { } refusal)
            return refusal;
        getFresh();
        return null;
    }

    public RtAlertInfo? Buy(BlackMarketItem ware)
    {
        if ((ware.IsSold ? RtAlertInfo.BuyLimit : holdings.Pay(ware.Price)) is { } refusal)
            return refusal;
        BlackMarketBuyIdx(ware);
        holdings.Grant(ware.itemId, ware.itemnum);
        return null;
    }

    /// <summary>All that the stalls can offer, at the price that a new draw would ask. The largest stall comes last.</summary>
    public List<BlackMarketItem> listsoulbox =>
    [
        .. blackMarketTemplate.Stalls.Distinct().Select(RowsOf).OrderBy(rows => rows.Count).SelectMany(rows => rows)
            .Select((row, index) => Ware(new(row.itemID, row.itemNum) { needitemId = row.needitemid, needitemNum = row.needitemcount }, index)),
    ];

    List<int> getBlackMarketPoolList() => [.. Enumerable.Repeat(blackMarketTemplate.Stalls, WaresOfAStall).SelectMany(stalls => stalls)];

    void getFresh()
    {
        var (saved, now) = (ledger.Document, Util.GetTimeStampSecond());
        saved.blackpricetime = Now + PaidSeconds;
        if (saved.blackrefreshtime <= now)
            saved.blackrefreshtime = now + blackMarketTemplate.freshTime * Util.Minute;
        ledger.UpdateShopBlackListInfo([.. getBlackMarketPoolList().Where(pool => pool != 0).Select(holdings.Lottery.LotteryItem).Select(Ware)]);
    }

    void BlackMarketBuyIdx(BlackMarketItem ware)
    {
        ware.type = Bought;
        ledger.SaveShopInfo();
    }

    BlackMarketItem Ware(PlayerItemInfo drawn, int index) => new()
    {
        index = index,
        itemId = drawn.itemid,
        itemnum = drawn.itemcount,
        needitemId = drawn.needitemId,
        needitemNum = Discounted(drawn.needitemNum, holdings.Role.vipInfo),
    };

    List<LotterySub> RowsOf(int stall) =>
    [
        .. from pool in holdings.gamedata.getLotteryMainList()
           where pool.mainID == stall && stall != 0
           join row in holdings.gamedata.getLotterySubList() on pool.subID equals row.subID
           select row,
    ];

    bool IsKnown(int itemid) => itemid != 0 && holdings.gamedata.getAItemInfo(itemid)?.GetItemID() == itemid;
}
