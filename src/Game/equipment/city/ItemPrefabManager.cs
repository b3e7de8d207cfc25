namespace Halvex;

/// <summary>A cell of the warehouse, or an offer of a shop.</summary>
public class ItemPrefabManager : Component
{
    const float FlashReach = 34, FlashSeconds = 2;

    // Bound by name from the document in assets/scenes.
    public Image Icon, Out;
    public SceneObject WeaponFlash, Sell;
    public PriceTag ItemPrice;
    public Text Count;
    public StarBar stars;

    /// <summary>The part that belongs here, where the cell is a hero's slot.</summary>
    public EquipPartType equipPart;

    public ShopManager.ItemType itemtype;
    public int itemid, equipuid;
    public int selectidx;   // its place in the shop, from 1
    public bool issell;

    /// <summary>Item 0 empties the cell; an item with a count of 0 hides it.</summary>
    public void UpdateUI(int itemid, ShopManager.ItemType itemtype, bool priceshow, int count)
    {
        this.itemid = itemid;
        this.itemtype = itemtype;
        equipuid = 0;
        issell = false;
        var isItem = itemtype == ShopManager.ItemType.Item;
        sceneObject.active = itemid == 0 || !isItem || count != 0;
        (Sell.active, Count.text, Out.sprite, Icon.sprite) = (false, "", null, null);
        (Icon.sceneObject.active, ItemPrice.sceneObject.active) = (true, priceshow && itemid != 0);
        stars.Hide();
        CloseWeaponFlash();
        if (itemid == 0)
            return;

        var look = Look.Of(HalvexManager.instance.gamedata.getAItemInfo(itemid));
        look.ShowIn(Icon, portraitMargin: 12, margin: 16);
        Out.sprite = look.Slot;
        if (priceshow)
            ItemPrice.Show(ShopManager.PriceOf(itemid, itemtype));
        if (isItem)
            Count.text = Util.GetCountValue(count);
        else
            OpenWeaponFlash();
    }

    /// <summary>An owned piece, with its level and its stars.</summary>
    public void UpdateUI(EquipInfo piece)
    {
        UpdateUI(piece.id, ShopManager.ItemType.Equip, priceshow: false, 1);
        if (piece.id == 0)
            return;
        equipuid = piece.equipindex;
        Count.text = string.Format(ChineseConfig.PlayerInfo[0], piece.level);
        stars.ShowLevel(piece.star);
    }

    public void SellType()
    {
        Sell.active = issell;
        Icon.sceneObject.active = !issell;
        ItemPrice.sceneObject.active = !issell;
        Count.text = "";
        CloseWeaponFlash();
    }

    void OpenWeaponFlash()
    {
        WeaponFlash.active = true;
        WeaponFlash.MoveXTo(FlashReach, FlashSeconds).Eased(Ease.Linear).Looped().InRealTime();
    }

    void CloseWeaponFlash()
    {
        WeaponFlash.KillTweens();
        (WeaponFlash.active, WeaponFlash.position) = (false, new(-FlashReach, 0));
    }
}
