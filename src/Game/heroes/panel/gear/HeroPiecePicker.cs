/*
 * Lists the pieces for one slot in pages and hands the chosen one to the piece panel.
 * ShowEquipList asks the wardrobe once; each sort then builds its own list from that answer, and
 * UpdateSelectItem draws the current page of it. A change in the store shows only after
 * ShowEquipList is called again.
 */
namespace Halvex;

/// <summary>All pieces that fit a slot, but for the one that the hero wears there.</summary>
public class HeroPiecePicker : HeroPart
{
    /// <summary>In the order of the drop-down.</summary>
    static readonly EquipSortType[] Sorts = [EquipSortType.LV, EquipSortType.Star, EquipSortType.Best];

    // Bound by name from the document in assets/scenes.
    public SceneObject[] closers;
    public SceneObject none, offer;
    public Dropdown HeroEquipSelectDropdown;
    public Pager pager;
    public EnchantPrefabInfo[] listselect;
    public OfferMarks[] marks;
    public Text[] values;

    /// <summary>
    /// The first keeps the wardrobe's order and is not sorted in place, so that Best can bring it
    /// back.
    /// </summary>
    List<WardrobeOffer> listitemid = [], sorted = [];

    public void ShowEquipList(EquipPartType part)
    {
        Show();
        listitemid = new Wardrobe(Game.Holdings, HeroScreen.HeroUUID).OffersFor(part);
        (none.active, offer.active, pager.Page) = (listitemid.Count == 0, listitemid.Count > 0, 0);
        // Set silently, because the sort is called directly below and the handler would do it
        // twice.
        HeroEquipSelectDropdown.SetWithoutNotify(Array.IndexOf(Sorts, EquipSortType.Best));
        ShowEquipListSort(EquipSortType.Best);
    }

    protected override void OnCreate()
    {
        closers.OnClick(_ => Hide());
        pager.Init(UpdateSelectItem);
        (HeroEquipSelectDropdown.options, HeroEquipSelectDropdown.onValueChanged) = (["按等级", "按星级", "按战力"], DropdownSelect);
        foreach (var cell in listselect)
            cell.Select.OnClick(_ => OnSelectEquipClick(cell));
    }

    void DropdownSelect(int index) => ShowEquipListSort(Sorts[index]);

    // Among equals the order of the wardrobe stays.
    void ShowEquipListSort(EquipSortType sort)
    {
        // Best gives each offer the key 0, which leaves the list as the wardrobe ordered it;
        // levels 5, 9, 7 become 9, 7, 5.
        sorted = [.. listitemid.OrderByDescending(it => sort switch { EquipSortType.LV => it.Piece.level, EquipSortType.Star => it.Piece.star, _ => 0 })];
        UpdateSelectItem();
    }

    void UpdateSelectItem()
    {
        // Taken once for cells, marks and values, so that one position means the same offer in all
        // three.
        var page = pager.PageOf(sorted);
        listselect.Fill(page, (cell, offer) =>
        {
            cell.UpdateEquipUI(new EquipTemplate(offer.Piece));
            cell.PlayerEquip.active = false;    // the wearer's face says it
        });
        marks.Fill(page, (mark, offer) => mark.Show(offer));
        values.Fill(page, (value, offer) => value.text = new PieceDescription(Tables, offer.Piece).MainLine);
    }

    void OnSelectEquipClick(EnchantPrefabInfo cell)
    {
        Hide();
        // The cell gives its store index, not the item id, as two pieces may share an id.
        Panel.SelectEquipPanel.UpdateSelectEquipInfo(cell.EquipIndexid);
    }
}

public static partial class HalvexStruct
{
    public enum EquipSortType { Best, Star, LV }
}
