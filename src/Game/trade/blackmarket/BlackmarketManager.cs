namespace Halvex;

/// <summary>The shop's page of the black market: the wares of the hour, and a catalogue of all that it may ever have.</summary>
public class BlackmarketManager : ManagerBase
{
    const int Wares = 0;

    // Bound by name from the document in assets/scenes.
    public Tabs Panel;
    public Scroll view;
    public SceneObject stalls, RefreshBar, CatalogueNote, refresh, empty, FreeRefresh;
    public Text BlackTime;
    public PriceTag BlackPriceText;

    Pool<BlackMarketItemProfab> BlackItem;

    static GameShopManager Shop => Game.Menu.shopManager;

    protected override void OnCreate()
    {
        Panel.Init(ShowPage);
        refresh.OnClick(_ => OnRefreshClick());
        BlackItem = new(() => Documents.Create<BlackMarketItemProfab>("Prefab/BlackMarketItemProfab", stalls));
    }

    public override void Show()
    {
        base.Show();
        Panel.Index = Wares;
        ShowPage();
    }

    protected override void OnShown() => Repeat(1, RefreshBlackTime, realTime: true);

    protected override void OnHidden() => CancelAll();

    void OnRefreshClick()
    {
        if (Game.alertManager.Refuses(Shop.Market.Refresh()))
            return;
        ShowPage();
        World.Audio.Play("coin");
        foreach (var (index, cell) in BlackItem.All.Where(cell => cell.sceneObject.active).Take(12).Index())
            cell.sceneObject.Pop(index * 0.03f);
        RefreshBlackTime();
    }

    void ShowPage()
    {
        view.offset = Vector2.Zero;
        if (Panel.Index == Wares)
            UpdateBlackItem();
        else
            getFreshSoulBox();
    }

    void UpdateBlackItem() => Lay(Shop.Market.listblackitem, (cell, ware) => cell.UpdateUI(ware));

    void getFreshSoulBox() => Lay(Shop.Market.listsoulbox, (cell, ware) => cell.UpdateItemUI(ware));

    void Lay(List<BlackMarketItem> wares, Action<BlackMarketItemProfab, BlackMarketItem> show)
    {
        var listblackmarket = wares.FindAll(ware => ware.itemId != 0 && (Game.admode != 0 || ware.needitemId != ItemConfig.jwewlid));
        BlackItem.Fill(listblackmarket, show);
        (empty.active, RefreshBar.active, CatalogueNote.active) = (listblackmarket.Count == 0, Panel.Index == Wares, Panel.Index != Wares);
        Shop.ShowTokens(listblackmarket.Select(ware => ware.Price));
    }

    void RefreshBlackTime()
    {
        var price = Shop.Market.RefreshPrice;
        (FreeRefresh.active, BlackPriceText.sceneObject.active) = (price.Amount == 0, price.Amount > 0);
        BlackPriceText.Show(price);
        BlackTime.text = price.Amount == 0 ? "新货已到，\n这一回不收钱" : "免费换货还要\n" + Util.GetBlackMarketRemain(Shop.Market.blackpricetime);
    }

    // Nothing in the game calls this.
    /// <summary>Stamps a ware as sold on this page alone. The saved stock still has it, and the next look at the page shows that.</summary>
    public void UpdateBlackItemBuy(int index)
    {
        foreach (var cell in BlackItem.All.Where(cell => cell.sceneObject.active && cell.Blackitem.index == index))
            cell.UpdateUI(cell.Blackitem with { type = BlackMarket.Bought });
        Shop.Ledger.SaveShopInfo();
    }
}
