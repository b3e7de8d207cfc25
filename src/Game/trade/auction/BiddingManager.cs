using Halvex.Net;

namespace Halvex;

/// <summary>The auction: the hour's lots as the server tells them, each with a bid and a buy-out.</summary>
public class BiddingManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public SceneObject RankContent, TipTitle, emptyHall;
    public Text why, status;
    public Pager Page;
    public BuyAlert AlertPlane;

    public readonly Bidder Bidder = new(Game.Holdings, () => Game.cloud.IsUploading,
        note => HalvexManager.cmd.game.BidOfferInfo(Game.Role.accountid, note.price, note.idx));

    Pool<BiddingProfabInfo> listselectprefab;

    // The list is one that this connection has told since the panel opened. An older one has old prices.
    bool isTold;
    bool wasConnected;

    List<BidingInfo> listrank => isTold ? Game.sceneMgr.hxdata.hXDataBid.GetBidList() : [];

    public void Init() => Bidder.Load();

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        Page.Init(UpdateSelectItem);
        listselectprefab = new(() => Documents.Create<BiddingProfabInfo>("Prefab/BiddingPrefab", RankContent));
    }

    public override void Show()
    {
        base.Show();
        (Page.Page, TipTitle.active) = (0, false);
    }

    protected override void OnShown()
    {
        (isTold, wasConnected) = (false, Game.netMgr.isConnect);
        HalvexManager.cmd.game.BidList();
        UpdateSelectItem();
    }

    protected override void OnFrame()
    {
        if (wasConnected == Game.netMgr.isConnect)
            return;
        (isTold, wasConnected) = (false, Game.netMgr.isConnect);
        UpdateSelectItem();
    }

    /// <summary>A new session knows nothing of the last: neither of an offer that was on its way, nor that the panel is open.</summary>
    public void OnLogin()
    {
        Bidder.Send();
        if (sceneObject.visible)
            OnShown();
    }

    public void OnList()
    {
        isTold = true;
        UpdateSelectItem();
    }

    public void OnAnswer(int result)
    {
        if (Bidder.Settle(result) is { } news)
            Game.alertManager.ShowAlertType(news);
        UpdateSelectItem();
    }

    public void UpdateSelectItem()
    {
        if (!sceneObject.visible)
            return;
        var lots = Page.PageOf(listrank);
        listselectprefab.Fill(lots, (row, lot) => row.UpdateUI(lot));

        emptyHall.active = lots.Count == 0;
        why.text = !Game.netMgr.isConnect ? "还没连上拍卖行。\n一连上，拍品自会摆出来。" : isTold ? "这一场都拍完了，\n下一个整点再开。" : "伙计正在摆拍品……";
        status.text = Bidder.UnderWay != null ? "出价已送出，正等回音" : $"今日一口价 {Bidder.playerBidInfo.bidcount}/{Bidder.BuyOutsADay}";
    }

    /// <summary>The open lot of that number, or one of zeros.</summary>
    public BidingInfo getBidingInfo(int bididx) => listrank.Find(lot => lot.idx == bididx);

    public void OnBidOfferClick(int bididx) => Offer(bididx, buyout: false);

    public void OnBidOfferMaxClick(int bididx) => Offer(bididx, buyout: true);

    /// <summary>A buy-out takes far more than the bid beside it, and for good.</summary>
    public void AskToBuyOut(int bididx)
    {
        var lot = getBidingInfo(bididx);
        AlertPlane.Ask("一口价", "当场成交，东西随邮件送到。", Price.Gold(lot.BuyOut), [new(lot.itemid, lot.itemnum)], () => OnBidOfferMaxClick(bididx));
    }

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "close_btn": Hide(); break;
            case "tips_btn": TipTitle.active = true; break;
            case "tipsclose_btn": TipTitle.active = false; break;
            case "refresh_btn": HalvexManager.cmd.game.BidList(); break;
        }
    }

    void Offer(int bididx, bool buyout)
    {
        Game.alertManager.Refuses(Bidder.Offer(getBidingInfo(bididx), buyout));
        UpdateSelectItem();
    }

    public sealed class Listing
    {
        public int result;
        public string list;     // a BidingInfoList as a text
    }

    // Nothing in the game calls this.
    /// <summary>Bids over the web, and gives the lots that its reply lists. The rows still follow what the socket has told.</summary>
    public async Task<BidingInfo[]> Bidingoffer(int price, int bididx)
    {
        var reply = await Game.web.Post<Listing>(WebCall.BidOffer, ("accountid", Game.Role.accountid), ("price", price), ("bididx", bididx));
        if (reply is not { result: 0 })
            return [];
        UpdateSelectItem();
        return RecordJson.Read<BidingInfoList>(reply.list).bidingInfolist;
    }
}
