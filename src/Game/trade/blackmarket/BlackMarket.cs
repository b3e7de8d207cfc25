namespace Halvex;

/// <summary>The black market's stock: wares drawn from six stalls, each sold once, until the player has them drawn anew.</summary>
public class BlackMarket
{
    /// <summary>The type of a ware that is sold.</summary>
    public const int Bought = 1;

    const int refreshpricemin = 200, WaresOfAStall = 5, PaidSeconds = 4 * Util.Hour;

    readonly HalvexManager game;
    readonly ShopLedger ledger;

    // The season is chosen at the start, and holds for the whole run.
    readonly BlackMarketTemplate blackMarketTemplate;

    public BlackMarket(HalvexManager game, ShopLedger ledger)
    {
        (this.game, this.ledger) = (game, ledger);
        blackMarketTemplate = game.gamedata.getBlackMarketTemplateList().Find(row => Util.CheckTime(row.startTime, row.endTime));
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

    /// <summary>Takes the price of a refresh, and draws anew; or tells the player why not.</summary>
    public bool Refresh()
    {
        ledger.Document.blackrefreshcount++;
        if (blackmarketid == 0)
            game.alertManager.ShowContent("神秘商人出门进货去了，眼下换不了货。");
        if (blackmarketid == 0 || !RefreshPrice.Pay())
            return false;
        getFresh();
        return true;
    }

    public void Buy(BlackMarketItem ware)
    {
        if (ware.IsSold)
        {
            game.alertManager.ShowAlertType(RtAlertInfo.BuyLimit);
        }
        else if (ware.Price.Pay())
        {
            BlackMarketBuyIdx(ware);
            game.Menu.AddAitem(ware.itemId, ware.itemnum);
            game.alertManager.ShowAitemListDesc(ware.itemId, ware.itemnum);
        }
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
        ledger.UpdateShopBlackListInfo([.. getBlackMarketPoolList().Where(pool => pool != 0).Select(game.mainCityManager.LotteryItem).Select(Ware)]);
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
        needitemNum = Discounted(drawn.needitemNum, game.Role.vipInfo),
    };

    List<LotterySub> RowsOf(int stall) =>
    [
        .. from pool in game.gamedata.getLotteryMainList()
           where pool.mainID == stall && stall != 0
           join row in game.gamedata.getLotterySubList() on pool.subID equals row.subID
           select row,
    ];

    bool IsKnown(int itemid) => itemid != 0 && game.gamedata.getAItemInfo(itemid)?.GetItemID() == itemid;
}
