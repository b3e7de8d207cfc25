/*
 * Presents a plain item's record and writes the count back into it, so GetItemInfo shows the count
 * set last. It returns the whole record, with no field cleared as BrokenTemplate does.
 */
namespace Halvex;

/// <summary>A plain item.</summary>
public sealed class ItemTemplate(ItemInfo info) : AItem
{
    public override ItemType GetItemType() => ItemType.Item;
    public override string GetItemName() => info.name;
    public override string GetItemDesc() => info.desc;
    public override int GetItemID() => info.id;
    public override int GetItemQuality() => info.quality;
    public override int GetItemCount() => info.count;
    public override void SetItemCount(int count) => info.count = count;

    public ItemInfo GetItemInfo() => info;

    // Nothing in the game calls this.
    public int GetItemValue() => info.value;
}
