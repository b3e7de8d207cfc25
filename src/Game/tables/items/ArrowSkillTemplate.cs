/*
 * Presents a talent card's record as an item; the description is built from the name, so the
 * record's own desc is not shown here.
 */
namespace Halvex;

/// <summary>A talent card as an item.</summary>
public sealed class ArrowSkillTemplate(ArrowSkillCardInfo info) : AItem
{
    public override ItemType GetItemType() => ItemType.ArrowSkill;
    public override string GetItemName() => info.name;
    public override string GetItemDesc() => "将领：" + info.name;
    public override int GetItemID() => info.id;
    public override int GetItemQuality() => info.quality;

    public ArrowSkillCardInfo GetArrowSkillCardInfo() => info;
}
