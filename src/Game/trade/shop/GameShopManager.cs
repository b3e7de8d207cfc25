namespace Halvex;

/// <summary>The game shop: sixteen tabs of offers, among them the black market and the ranks of honour.</summary>
public partial class GameShopManager : ManagerBase
{
    const int FirstGuideRow = 17;

    static readonly string[] gifttitles =
    [
        "空的", "限时礼包", "每日礼包", "每周礼包", "特惠礼包", "特惠月卡", "小金库", "皮肤兑换", "神秘商店",
        "装备突破", "将领转职", "武器限定", "武将限定", "专属武器", "粮草押运", "天赋宝箱", "天劫礼包",
    ];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public Tabs SelectContent;      // in the order of ShopGiftType
    public ShopAisle[] aisles;
    public Text GiftTitleText;
    public Purse[] tokens;          // for what a tab takes besides money
    public ShopShelves shelves;
    public BlackmarketManager blackmarketManager;
    public ProveCard proveCard;
    public Text TipText, noticeName;
    public SceneObject TipPlane, NoticeBoard;
    public Figure AdCountText, TotalAdCountText;
    public RedDot noticeTip;
    public ShopGiftDescManager giftDescManager;
    public BuyAlert AlertPlane;
    public ShopAdPlane AdPlane;

    /// <summary>The server that has the advertisement's picture; empty for none.</summary>
    public string adImageServer = "";

    public readonly ShopLedger Ledger = new(Game.Holdings);
    public readonly Honours Honours = new(Game.Holdings);

    /// <summary>The offer that is being bought; 0 = none.</summary>
    public int BuyID;

    List<ShopInfo> listshopselect = [];

    public BlackMarket Market { get; private set; }

    bool PaysForNotices => Game.admode != 0 && NoticesLeft > 0;

    ShopGiftType shopGiftType
    {
        get => (ShopGiftType)SelectContent.Index + 1;
        set => SelectContent.Index = (int)value - 1;
    }

    public void Init()
    {
        Ledger.LoadShopInfo();
        Market = new(Game.Holdings, Ledger);
        allowance.LoadPlayerAdInfo();
        Game.adRewards[AdType.ShopReward] = Game.aDManager.ShowAdReward;
        Game.adRewards[AdType.ShopItemReward] = ShopIdAdReward;
        Game.Menu.Dot("shop_btn").Ask(() => PaysForNotices || Ledger.GivesAway());
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        SelectContent.Init(UpdateShopPlane);
        foreach (var aisle in aisles)
        {
            aisle.sign.OnClick(_ =>
            {
                SelectContent.Index = Array.FindIndex(SelectContent.Leaves, aisle.Holds);
                UpdateShopPlane();
            });
        }
        foreach (var (index, leaf) in SelectContent.Leaves.Index())
        {
            bool GivesAway() => Ledger.GivesAway((ShopGiftType)index + 1);
            leaf.dot!.Ask(GivesAway);
            Array.Find(aisles, aisle => aisle.Holds(leaf))!.dot.Ask(GivesAway);
        }
        noticeTip.Ask(() => PaysForNotices);
    }

    public override void Show()
    {
        base.Show();
        giftDescManager.Hide();
        AlertPlane.Hide();
        NoticeBoard.active = Game.admode != 0;
        shopGiftType = ShopGiftType.GiftList;
        UpdateShopPlane();
        UpdateMoneyValue();
        Game.guideManager.SetGuideStep(FirstGuideRow);

        // The guide speaks of the first tab. Afterwards the shop opens where something is free.
        if (!Game.guideManager.sceneObject.active)
        {
            SelectContent.OpenAtDot((int)ShopGiftType.GiftList - 1);
            UpdateShopPlane();
        }
    }

    /// <summary>The purses follow the saved game by themselves; only what it says of advertisements needs telling.</summary>
    public void UpdateMoneyValue()
    {
        if (!sceneObject.visible)
            return;
        var total = Game.Role.vipInfo.total;
        AdCountText.Show(getTotal() - NoticesLeft, getTotal());
        TotalAdCountText.Show(adtotalcount, adtotalcount < total ? total : null);
        noticeName.text = NextNoticeTakesCard ? "用告示券" : "看告示";
    }

    public List<PlayerItemInfo> getGiftItemList(int shopid) => Ledger.Offer(shopid).Goods;

    /// <summary>Whether the player has the hero for every skin among the goods.</summary>
    public static bool CheckSkinItem(List<PlayerItemInfo> goods) => goods.TrueForAll(item =>
        Game.gamedata.getSkinInfo(item.itemid).heroid is var hero && (hero == 0 || Game.playermanager.CheckHeroId(hero)));

    /// <summary>Whether none of the goods is a skin that he has already.</summary>
    public static bool CheckHasSkinItem(List<PlayerItemInfo> goods) => !goods.Exists(item => Game.playermanager.CheckSkinId(item.itemid));

    public void UpdateBuyAlert(int shopid)
    {
        var offer = Ledger.Offer(BuyID = shopid);
        AlertPlane.Ask(offer.name, offer.desc + WarningOf(offer.Goods), offer.Price, offer.Goods, AddShopItem);
    }

    // A hero who is here already comes as his fragments.
    static string WarningOf(List<PlayerItemInfo> goods) =>
        goods.Select(item => Game.gamedata.getAItemInfo(item.itemid)).OfType<HeroTemplate>().FirstOrDefault(hero => Game.playermanager.CheckHeroId(hero.GetItemID())) is { } comrade
            ? $"\n<color=red>人已在帐下，来的是{Game.gamedata.getBrokenInfo(comrade.GetHeroInfo().brokenid).targetcount}份残卷。</color>"
            : "";

    /// <summary>Pays for the offer <see cref="BuyID"/>, and grants it.</summary>
    public void AddShopItem()
    {
        if (BuyID == 0)
            return;

        var offer = Ledger.Offer(BuyID);
        if (ObjectionTo(offer) is { } alert)
        {
            Game.alertManager.ShowAlertType(alert);
        }
        else if (offer.CostsViews)
        {
            OpenAd(AdType.ShopItemReward);
        }
        else if (!Game.alertManager.Refuses(Game.Holdings.Pay(offer.Price)))
        {
            Ledger.AddBuyId(BuyID);
            Deliver(offer.Goods);
        }
    }

    /// <summary>The reward for a view that pays for <see cref="BuyID"/>.</summary>
    public void ShopIdAdReward()
    {
        if (Ledger.Offer(BuyID).CostsViews && Ledger.IsListed(BuyID))
            Deliver(Ledger.AddView(BuyID) ? getGiftItemList(BuyID) : []);
    }

    /// <summary>Shows what the player holds of the items among these prices.</summary>
    public void ShowTokens(IEnumerable<Price> prices) => tokens.Fill(
        [.. prices.Select(price => price.Item).Except([0, ItemConfig.silverid, ItemConfig.goldid, ItemConfig.jwewlid])],
        (purse, item) => purse.Show(item));

    void OnButtonClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "jewelAdd_btn": OnNoticeClick(); break;
            case "close_btn": Hide(); break;
        }
    }

    RtAlertInfo? ObjectionTo(ShopInfo offer) =>
        !Ledger.IsListed(offer.id) ? RtAlertInfo.BuyLimit
        : !CheckSkinItem(offer.Goods) ? RtAlertInfo.HeroNoExist
        : !CheckHasSkinItem(offer.Goods) ? RtAlertInfo.HeroHasSkinLimit
        : null;

    void Deliver(List<PlayerItemInfo> goods)
    {
        BuyID = 0;
        Game.Menu.Present(goods);
        if (!sceneObject.visible)
            return;
        UpdateMoneyValue();
        UpdateShopListInfo();
        UpdateSelectItem(reset: false);
    }

    void UpdateShopPlane()
    {
        foreach (var aisle in aisles)
            aisle.leaves.active = aisle.Holds(SelectContent.Leaves[SelectContent.Index]);
        GiftTitleText.text = gifttitles[(int)shopGiftType];
        UpdateShopListInfo();
        UpdateSelectItem(reset: true);
    }

    void UpdateShopListInfo() => listshopselect = Ledger.Listed(shopGiftType);

    void UpdateSelectItem(bool reset)
    {
        ManagerBase? page = shopGiftType switch
        {
            ShopGiftType.BlackMarket => blackmarketManager,
            ShopGiftType.GiftCard => Game.admode == 1 ? proveCard : null,
            _ => listshopselect.Count > 0 ? shelves : null,
        };
        foreach (var other in new ManagerBase[] { shelves, blackmarketManager, proveCard }.Where(other => other != page))
            other.Hide();

        ShowTokens(listshopselect.Select(offer => offer.Price));
        page?.Show();
        if (page == shelves)
            shelves.Stock(shopGiftType, listshopselect, reset);

        if (page == null)
            ExplainEmptyTab();
        else
            TipPlaneClose();
    }

    void TipPlaneClose() => TipPlane.active = false;

    void ExplainEmptyTab()
    {
        TipPlane.active = true;
        TipText.text = Ledger.InStock(shopGiftType).Count > 0 ? "设置里选了清爽模式，\n这里的货也收起来了。" : "这里的货都卖完了，\n多谢主公照顾生意。";
    }

    // Nothing in the game calls these.

    const string AdImagePath = "/adimage/512.png";

    string url => adImageServer != "" ? adImageServer + AdImagePath : "";

    public void CallWeb()
    {
        if (url != "")
            World.Device.Browse(new(url));
    }
}
