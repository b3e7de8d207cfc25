using static Halvex.Net.QNDLL;

namespace Halvex;

/// <summary>The auction's lots as the game server last told them, in the order of telling.</summary>
public class HXDataBid
{
    const int Open = 0;

    readonly OrderedDictionary<int, BidingInfo> bidlist = [];

    public void SaveBidList(BidingInfo[] lots)
    {
        bidlist.Clear();
        NotifyBidList(lots);
    }

    public void NotifyBidList(BidingInfo[] lots) => Array.ForEach(lots, lot => bidlist[lot.idx] = lot);

    /// <summary>The lots that can still be bid for.</summary>
    public List<BidingInfo> GetBidList() => [.. bidlist.Values.Where(lot => lot.type == Open)];
}
