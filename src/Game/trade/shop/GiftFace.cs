namespace Halvex;

/// <summary>What an offer's card and its detail popup both show: name, goods, limit and price.</summary>
public class GiftFace : Component
{
    // Bound by name from the document in assets/scenes.
    public Text ShopGiftName, ShopGiftLimit;
    public EnchantPrefabInfo[] gifts;
    public OfferPrice ShopGiftPrice;

    public void Show(ShopInfo offer)
    {
        (ShopGiftName.text, ShopGiftLimit.text) = (offer.name, offer.LimitText);
        gifts.Fill(offer.Goods, (cell, item) => cell.UpdateUI(item.itemid, item.itemcount));
        ShopGiftPrice.Show(offer);
    }
}
