/*
 * Presents a material's record as an item; SetItemCount writes into the record, so both
 * GetItemCount and GetItemInfo show the count that was set last.
 */
namespace Halvex;

/// <summary>A material.</summary>
public sealed class StuffTemplate(StuffInfo info) : AItem
{
    public override ItemType GetItemType() => ItemType.Stuff;
    public override string GetItemName() => info.name;
    public override string GetItemDesc() => info.desc;
    public override int GetItemID() => info.id;
    public override int GetItemQuality() => info.quality;
    public override int GetItemCount() => info.count;
    public override void SetItemCount(int count) => info.count = count;

    public StuffInfo GetItemInfo() => info;
}
