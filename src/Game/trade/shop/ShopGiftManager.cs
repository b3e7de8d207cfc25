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
        btns.OnClick(OnGiftBuyClick);
        face.gifts.Select(cell => cell.Select).OnClick(OnGiftItemClick);
    }

    public void UpdateUI(ShopInfo shopinfo)
    {
        Giftid = shopinfo.id;
        face.Show(shopinfo);
        var unseen = shopinfo.Goods.Count - face.gifts.Length;
        more.sceneObject.active = unseen > 0;
        more.Show(unseen);
    }

    void OnGiftBuyClick(SceneObject _) => Shop.UpdateBuyAlert(Giftid);

    void OnGiftItemClick(SceneObject _) => Shop.giftDescManager.UpdateUI(Giftid);
}
