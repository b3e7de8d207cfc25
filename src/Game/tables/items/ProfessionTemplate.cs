namespace Halvex;

/// <summary>A profession as an item. Nothing in the game uses it: their ids are those of heroes too.</summary>
public sealed class ProfessionTemplate(ProfessionInfo info) : AItem
{
    public override ItemType GetItemType() => ItemType.Profession;
    public override string GetItemName() => info.name;
    public override string GetItemDesc() => info.desc;
    public override int GetItemID() => info.id;
    public override int GetItemQuality() => 0;

    public ProfessionInfo GetItemInfo() => info;
}
