namespace Halvex;

/// <summary>A ware of the black market: on a stall with its button, or in the catalogue without one.</summary>
public class BlackMarketItemProfab : Component
{
    // Bound by name from the document in assets/scenes.
    public Text Name;
    public EnchantPrefabInfo Icon;
    public SceneObject BuyBtn, sold;
    public PriceTag PriceText, listPrice;

    public BlackMarketItem Blackitem = new();

    protected override void OnCreate()
    {
        Icon.Select.OnClick(OnBlackItemClick);
        BuyBtn.OnClick(OnBlackItemBuyClick);
    }

    public void UpdateUI(BlackMarketItem ware) => Show(ware, forSale: true);

    public void UpdateItemUI(BlackMarketItem ware) => Show(ware, forSale: false);

    void OnBlackItemClick(SceneObject _) => HalvexManager.instance.alertManager.ShowAitemDesc(Blackitem.itemId);

    void OnBlackItemBuyClick(SceneObject _)
    {
        var (alerts, market) = (HalvexManager.instance.alertManager, HalvexManager.instance.Menu.shopManager.Market);
        if (!alerts.Refuses(market.Buy(Blackitem)))
            alerts.ShowAitemListDesc(Blackitem.itemId, Blackitem.itemnum);
        UpdateUI(Blackitem);
        HalvexManager.instance.Menu.shopManager.UpdateMoneyValue();
    }

    void Show(BlackMarketItem ware, bool forSale)
    {
        var (game, item) = (HalvexManager.instance, HalvexManager.instance.gamedata.getAItemInfo(ware.itemId));
        Blackitem = ware;
        Name.text = item.GetItemName();
        Icon.UpdateUI(ware.itemId, ware.itemnum);

        // The pages about a hero who is here show him as he dresses now.
        if (item is BrokenTemplate pages && game.playermanager.getPlayerInfoForHeroID(pages.GetItemInfo().targetid) is { useicon: not 0 } hero)
            Icon.EnchantIcon.sprite = Look.Of(hero).Picture;
        Icon.sceneObject.alpha = ware.IsSold ? 0.5f : 1;
        (BuyBtn.active, sold.active, listPrice.sceneObject.active) = (forSale && !ware.IsSold, ware.IsSold, !forSale);
        (forSale ? PriceText : listPrice).Show(ware.Price);
    }
}
