namespace Halvex;

/// <summary>A heap of gold on the shop's shelf.</summary>
public class BuyItemPrefab : Component
{
    // From so many coins on, the heap has one more row.
    static readonly int[] Heaps = [500, 1000, 3000];

    // Bound by name from the document in assets/scenes.
    public Image Icon;
    public Text Name, Count;
    public OfferPrice Price;

    /// <summary>The offer's row in the table "shop".</summary>
    public int Buyid;

    public void UpdateUI(ShopInfo shopinfo)
    {
        Buyid = shopinfo.id;
        (Name.text, Count.text) = (shopinfo.name, $"{shopinfo.itemcount1}");
        Icon.sprite = SpriteBank.At($"Trade/gold_heap_{1 + Heaps.Count(coins => coins <= shopinfo.itemcount1)}");
        Price.Show(shopinfo);
    }
}
