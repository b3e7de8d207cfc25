namespace Halvex;

// What the screens offer to choose from.
public sealed partial class EquipStore
{
    /// <summary>The finest first; among pieces of one quality, more stars and worn ones; among fragments, the larger heap.</summary>
    public static List<AItem> InBagOrder(IEnumerable<AItem> items) =>
    [
        .. items.OrderByDescending(item => item.GetItemQuality())
            .ThenByDescending(item => item switch
            {
                EquipTemplate piece => (piece.GetItemInfo().star, piece.GetEquipPlayerID()),
                BrokenTemplate fragments => (fragments.GetItemCount(), 0),
                _ => (0, 0),
            })
            .ThenBy(item => item.GetItemID()),
    ];

    public List<EquipInfo> GetEquipList() => [.. listplayereqiupitem.Keys.Select(GetPlayerEquip)];

    /// <summary>The pieces of a part in the order of the bag, with or without the worn ones.</summary>
    public List<AItem> ChoiceEquipList(EquipPartType equippart, bool showplayerequip) => InBagOrder(
        from piece in GetEquipList()
        where (equippart == EquipPartType.All || piece.part == (int)equippart) && (showplayerequip || piece.equipplayerid == 0)
        select new EquipTemplate(piece));

    /// <summary>What the player holds of one use, by id: the shared templates, with the held count set.</summary>
    public List<AItem> ChoiceItemList(AItem.ItemValueType valuetype) =>
        [.. holdings.Items.ChoiceItemList(valuetype).Select(Counted).OrderBy(item => item.GetItemID())];

    AItem Counted(PlayerItemInfo held)
    {
        var template = Tables.getAItemInfo(held.itemid);
        template.SetItemCount(held.itemcount);
        return template;
    }
}
