/*
 * Draws one row of the auction list. BiddingManager fills its pooled rows through UpdateUI, which
 * keeps the lot's number and end time. The click handlers and the countdown read those fields
 * later, so a reused row acts for the lot it was last given.
 */
namespace Halvex;

/// <summary>A lot of the auction. Each of its buttons shows the gold that it will take.</summary>
public class BiddingProfabInfo : Component
{
    // Bound by name from the document in assets/scenes.
    public EnchantPrefabInfo Reward;
    public Text Name, BidType;
    public Countdown Time;
    public SceneObject bidofferbtn, bidmaxbtn, leading;
    public PriceTag PriceCount, MaxCount;

    public int _bidid;

    long bidtime;

    static HalvexManager Game => HalvexManager.instance;

    protected override void OnCreate()
    {
        Reward.DescribeOnClick();
        bidofferbtn.OnClick(_ => Game.Menu.biddingManager.OnBidOfferClick(_bidid));
        bidmaxbtn.OnClick(_ => Game.Menu.biddingManager.AskToBuyOut(_bidid));
    }

    public void UpdateUI(BidingInfo lot)
    {
        var (bidder, look) = (Game.Menu.biddingManager.Bidder, Look.Of(Game.gamedata.getAItemInfo(lot.itemid)));
        // HasBid keeps a lot without a bidder, account 0, from matching a role whose accountid is
        // 0.
        var (isOpen, isMine) = (lot.type == 0, lot.HasBid && lot.accountid == Game.Role.accountid);
        (_bidid, bidtime) = (lot.idx, lot.time);

        Reward.UpdateUI(lot.itemid, lot.itemnum);
        (Name.text, Name.color) = (Game.gamedata.getAItemInfo(lot.itemid).GetItemName(), look.InkColor);
        BidType.text = !isOpen ? "竞拍完成" : !lot.HasBid ? "还没人出价" : $"{(isMine ? "已竞拍" : "竞拍中")} {lot.price}";
        Time.Run(InvokTime);

        PriceCount.Show(Price.Gold(lot.NextBid));
        MaxCount.Show(Price.Gold(lot.BuyOut));
        // With no offer under way the left side is null, which differs from every idx, so an open
        // lot keeps its buttons.
        var takesOffers = isOpen && bidder.UnderWay?.idx != lot.idx;
        (bidofferbtn.active, bidmaxbtn.active) = (takesOffers && !isMine && lot.CanBeRaised, takesOffers && bidder.MayBuyOut);
        leading.active = isOpen && isMine;
    }

    /// <summary>
    /// Past the end time the remainder stays at 0 seconds instead of turning negative.
    /// </summary>
    string InvokTime() => Util.GetLongBoatRemain(Math.Max(0, bidtime - Util.GetTimeStampSecond()));
}
