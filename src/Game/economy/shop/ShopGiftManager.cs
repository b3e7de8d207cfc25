namespace Halvex;

/// <summary>An offer's card on the shelf. It has room for two of the goods, and counts the rest.</summary>
public class ShopGiftManager : Component
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public GiftFace face;
    public Figure more;

    public int Giftid;

    static GameShopManager Shop => HalvexManager.instance.Menu.shopManager;

    protected override void OnCreate()
    {
        btns.OnClick(_ => Shop.UpdateBuyAlert(Giftid));
        face.gifts.Select(cell => cell.Select).OnClick(_ => Shop.giftDescManager.UpdateUI(Giftid));
    }

    public void UpdateUI(ShopInfo shopinfo)
    {
        Giftid = shopinfo.id;
        face.Show(shopinfo);
        var unseen = shopinfo.Goods.Count - face.gifts.Length;
        more.sceneObject.active = unseen > 0;
        more.Show(unseen);
    }
}
