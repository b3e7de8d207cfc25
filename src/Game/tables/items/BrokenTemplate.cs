/*
 * Presents a fragment's record as an item and keeps the count in that record.
 */
namespace Halvex;

/// <summary>A hero's fragment.</summary>
public sealed class BrokenTemplate(BrokenInfo info) : AItem
{
    public override ItemType GetItemType() => ItemType.Broken;
    public override string GetItemName() => info.name;
    public override string GetItemDesc() => info.desc;
    public override int GetItemID() => info.id;
    public override int GetItemQuality() => info.quality;
    public override int GetItemCount() => info.count;
    public override void SetItemCount(int count) => info.count = count;

    /// <summary>
    /// The copy carries the count set last, and changing it leaves this item alone.
    /// </summary>
    public BrokenInfo GetItemInfo() => info with { type = 0 };
}
