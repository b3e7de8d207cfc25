namespace Halvex;

/// <summary>The free pieces that fit an empty slot.</summary>
public class HeroPiecePicker : HeroPart
{
    /// <summary>In the order of the drop-down.</summary>
    static readonly EquipSortType[] Sorts = [EquipSortType.LV, EquipSortType.Star, EquipSortType.Quality];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] closers;
    public SceneObject SelectConent, none, offer;
    public Dropdown HeroEquipSelectDropdown;
    public Pager pager;

    Pool<EnchantPrefabInfo> listselect;
    List<EquipTemplate> listitemid = [];

    public void ShowEquipList(EquipPartType part)
    {
        Show();
        listitemid = [.. Game.Collections.Equipment.ChoiceEquipList(part, showplayerequip: false).OfType<EquipTemplate>()];
        (none.active, offer.active, pager.Page) = (listitemid.Count == 0, listitemid.Count > 0, 0);
        HeroEquipSelectDropdown.SetWithoutNotify(Array.IndexOf(Sorts, EquipSortType.Quality));
        ShowEquipListSort(EquipSortType.Quality);
    }

    protected override void OnCreate()
    {
        closers.OnClick(_ => Hide());
        pager.Init(UpdateSelectItem);
        (HeroEquipSelectDropdown.options, HeroEquipSelectDropdown.onValueChanged) = (["按等级", "按星级", "按品质"], DropdownSelect);
        listselect = new(() =>
        {
            var cell = Documents.Create<EnchantPrefabInfo>("Prefab/Enchant/enchantprefab", SelectConent);
            cell.Select.OnClick(_ => OnSelectEquipClick(cell));
            return cell;
        });
    }

    void DropdownSelect(int index) => ShowEquipListSort(Sorts[index]);

    void ShowEquipListSort(EquipSortType sort)
    {
        listitemid = [.. listitemid.OrderByDescending(item => (Rank(item.GetItemInfo()), item.GetItemQuality())).ThenBy(item => item.GetItemID())];
        UpdateSelectItem();

        int Rank(EquipInfo piece) => sort switch { EquipSortType.LV => piece.level, EquipSortType.Star => piece.star, _ => 0 };
    }

    void UpdateSelectItem() => listselect.Fill(pager.PageOf(listitemid), (cell, piece) => cell.UpdateEquipUI(piece));

    void OnSelectEquipClick(EnchantPrefabInfo cell)
    {
        Hide();
        Panel.SelectEquipPanel.UpdateSelectEquipInfo(cell.EquipIndexid);
    }
}

public static partial class HalvexStruct
{
    public enum EquipSortType { Quality, Star, LV }
}
