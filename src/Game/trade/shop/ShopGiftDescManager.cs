namespace Halvex;

/// <summary>An offer in full: all its goods, what the keeper says of it, and how long it lasts.</summary>
public class ShopGiftDescManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns;
    public GiftFace face;
    public Text ShopGiftDesc, ShopGiftLimitTime;

    int Giftid;

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        face.gifts.DescribeOnClick();
    }

    public void UpdateUI(int shopid)
    {
        Show();
        var offer = Game.Menu.shopManager.Ledger.Offer(Giftid = shopid);
        face.Show(offer);
        ShopGiftDesc.text = offer.desc;

        var end = offer.end == "" ? 0 : Util.GetStringTime(offer.end);
        ShopGiftLimitTime.sceneObject.active = end > Util.GetTimeStampSecond();
        ShopGiftLimitTime.text = Util.GetGiftRemain(end);
    }

    void OnButtonClick(SceneObject widget)
    {
        Hide();
        if (widget.name == "giftbuy_btn")
            Game.Menu.shopManager.UpdateBuyAlert(Giftid);
    }
}
