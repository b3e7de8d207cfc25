using Halvex.Net;

namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>A lot of the auction.</summary>
    public struct BidingInfo(QNDLL.BidingInfo told)
    {
        public int idx = told.idx;
        public int accountid = told.accountid, price = told.price;  // of the highest bid; 0 = none yet
        public int type = told.type;                                // 0 open, 1 knocked down
        public int biddingmin = told.biddingmin, biddingmax = told.biddingmax;
        public int itemid = told.itemid, itemnum = told.itemnum, group = told.group;
        public long time = told.time;                               // its end
    }
}

/// <summary>The auction's lots as the game server last told them, in the order of telling.</summary>
public class HXDataBid
{
    const int Open = 0;

    readonly OrderedDictionary<int, QNDLL.BidingInfo> bidlist = [];

    public void SaveBidList(QNDLL.BidingInfo[]? lots)
    {
        bidlist.Clear();
        NotifyBidList(lots);
    }

    public void NotifyBidList(QNDLL.BidingInfo[]? lots) => Array.ForEach(lots ?? [], lot => bidlist[lot.idx] = lot);

    /// <summary>The lots that can still be bid for.</summary>
    public List<BidingInfo> GetBidList() => [.. bidlist.Values.Where(lot => lot.type == Open).Select(lot => new BidingInfo(lot))];
}
