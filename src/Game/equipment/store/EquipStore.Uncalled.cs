namespace Halvex;

// Nothing in the game calls these.
public sealed partial class EquipStore
{
    IEnumerable<int> playerhasequiplist => listplayereqiupitem.Values.Select(piece => piece.itemid);

    public List<AItem> GetEquipList(IEnumerable<int> equiplist) => [.. equiplist.Select(GetPlayerEquipAItem).OfType<AItem>()];

    /// <summary>The souls of a quality and the other free pieces of a model, by falling id.</summary>
    public List<AItem> ChoiceWeaponBrokenList(int equipid, int equipindex, int quality) =>
    [
        .. ChoiceItemList(AItem.ItemValueType.WeaponBrokenItem).Where(soul => soul.GetItemQuality() == quality)
            .Concat(GetABrokenEquipList(equipid, equipindex))
            .OrderByDescending(item => item.GetItemID()),
    ];

    public List<AItem> GetABrokenEquipList(int equipid, int equipidx) =>
    [
        .. from piece in GetEquipList()
           where piece.id == equipid && piece.equipindex != equipidx && piece.equipplayerid == 0
           select new EquipTemplate(piece),
    ];

    /// <summary>Makes one piece of exactly each of these models.</summary>
    public void AddEquip(List<PlayerItemInfo> addequiplist)
    {
        foreach (var entry in addequiplist.Where(entry => Tables.CheckEquipItemInfo(entry.itemid)))
            Add(Plain(entry.itemid, Tables.getEquipItemInfo(entry.itemid).star));
    }

    public bool CheckHasEquip(int equipid) => playerhasequiplist.Contains(equipid);
    public void UpdateEquipAItemInfo(EquipTemplate item) => Put(item.GetPlayerEquipItemInfo());

    /// <summary>Removes a piece. False when there is none.</summary>
    public bool UseEquipItem(int equipidx)
    {
        var held = CheckEquipIdx(equipidx);
        RemoveEquipList([equipidx]);
        return held;
    }
}
