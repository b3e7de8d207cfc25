namespace Halvex;

/// <summary>A skin or a portrait as an item.</summary>
public sealed class SkinTemplate(SkinInfo info) : AItem
{
    public override ItemType GetItemType() => ItemType.Skin;
    public override string GetItemName() => info.name;
    public override string GetItemDesc() => info.desc;
    public override int GetItemID() => info.id;
    public override int GetItemQuality() => info.quality;

    /// <summary>A copy that the caller may change, without <c>idlepos</c>.</summary>
    public SkinInfo GetItemInfo() => new()
    {
        id = info.id,
        name = info.name,
        icon = info.icon,
        heroid = info.heroid,
        icontype = info.icontype,
        desc = info.desc,
        quality = info.quality,
        type = info.type,
        idle = info.idle,
        price = info.price,
        skintype = info.skintype,
        addition = info.addition,
    };
}
