namespace Halvex;

/// <summary>The list of a tab's offers: gift cards, skin cards, or heaps of gold.</summary>
public class ShopShelves : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public Scroll view;
    public SceneObject GiftPostion, SkinPostion, GoldPlane;

    Pool<ShopGiftManager> listselectprefab;
    Pool<SkinGiftPrefab> listskinprefab;
    Pool<BuyItemPrefab> buyItemPrefabs;

    protected override void OnCreate()
    {
        listselectprefab = new(() => Documents.Create<ShopGiftManager>("Prefab/GiftPrefab", GiftPostion));
        listskinprefab = Cards<SkinGiftPrefab>("Prefab/SkinPrefab", SkinPostion, OnSkinClick);
        buyItemPrefabs = Cards<BuyItemPrefab>("Prefab/BuyItemPrefab", GoldPlane, OnBuyItemClick);
    }

    /// <summary>With <paramref name="reset"/>, the list goes back to its top.</summary>
    public void Stock(ShopGiftType tab, List<ShopInfo> offers, bool reset)
    {
        (SkinPostion.active, GoldPlane.active) = (tab == ShopGiftType.Skin, tab == ShopGiftType.Gold);
        GiftPostion.active = !SkinPostion.active && !GoldPlane.active;

        if (SkinPostion.active)
            UpdateSkinList(offers);
        else if (GoldPlane.active)
            buyItemPrefabs.Fill(offers, (card, offer) => card.UpdateUI(offer));
        else
            UpdateGiftList(offers);

        if (reset)
            view.offset = Vector2.Zero;
    }

    // What is free stands in front, where the red dot leads the player.
    void UpdateGiftList(List<ShopInfo> offers) =>
        listselectprefab.Fill([.. offers.OrderByDescending(offer => offer.IsGift)], (card, offer) => card.UpdateUI(offer));

    void UpdateSkinList(List<ShopInfo> offers) => listskinprefab.Fill(offers, (card, offer) => card.UpdateUI(offer.id));

    static void OnSkinClick(SkinGiftPrefab card) => Game.Menu.shopManager.UpdateBuyAlert(card.shopid);

    static void OnBuyItemClick(BuyItemPrefab card) => Game.Menu.shopManager.UpdateBuyAlert(card.Buyid);

    /// <summary>Cards that are one large button for their offer.</summary>
    static Pool<T> Cards<T>(string template, SceneObject shelf, Action<T> clicked) where T : Component => new(() =>
    {
        var card = Documents.Create<T>(template, shelf);
        card.sceneObject.OnClick(_ => clicked(card));
        return card;
    });
}
