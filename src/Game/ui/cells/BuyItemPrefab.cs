namespace Halvex;

/// <summary>An offer on a shop's shelf.</summary>
public class BuyItemPrefab : Component
{
    // Bound by name from the document in assets/scenes.
    public Image Icon;
    public Text Name, Price, Count;

    /// <summary>The offer's row in the table "shop".</summary>
    public int Buyid;

    public void UpdateUI(ShopInfo shopinfo) =>
        (Buyid, Name.text, Price.text, Count.text) = (shopinfo.id, shopinfo.name, $"{shopinfo.price}", $"{shopinfo.itemcount1}");
}
