namespace Halvex;

/// <summary>What stands on an offer's button: its price, the views that it takes, or that it is free.</summary>
public class OfferPrice : Component
{
    // Bound by name from the document in assets/scenes.
    public PriceTag price;
    public SceneObject inViews, ShopGiftFreePrice;
    public Figure views;

    public void Show(ShopInfo offer)
    {
        (price.sceneObject.active, inViews.active) = (offer.Price.Amount > 0, offer.CostsViews);
        ShopGiftFreePrice.active = !price.sceneObject.active && !inViews.active;
        price.Show(offer.Price);
        views.Show(offer.price);
    }
}
