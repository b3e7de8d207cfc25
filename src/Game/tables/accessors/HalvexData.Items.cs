/*
 * Holds the tables of equipment, enchantments, items and materials, and allitemlist, an index of
 * templates across item tables. A shelf made by Items adds each row to its own table and then
 * passes its template to AddTemplate, so ids must be unique across all the tables loaded that way.
 * Getters on a single table give the blank record on a miss, whereas getAItemInfo falls back to
 * item 1.
 */
namespace Halvex;

public partial class HalvexData
{
    public readonly Table<EquipInfo> equiplist = new();
    public readonly Table<EquipBuffInfoBase> equipbufflist = new();
    public readonly Table<EquipBuffDesc> equipbuffdesclist = new();
    public readonly Table<EquipLockInfo> equiplocklist = new();
    public readonly Table<EquipIconInfo> equipiconlist = new();
    public readonly Table<EnchantBaseInfo> enchantbaselist = new();
    /// <summary>
    /// Keyed by type, so getEnchantMaxInfo compares its id with that field.
    /// </summary>
    public readonly Table<EnchantMaxInfo> enchantmaxlist = new(key: nameof(EnchantMaxInfo.type));
    public readonly Table<EnchantDescInfo> enchantdesclist = new();
    public readonly Table<WeaponBrokenInfo> weaponbrokenlist = new();
    public readonly Table<WeaponBrokenItemInfo> weaponbrokenitemlist = new();
    public readonly Table<SublimationInfo> sublimationlsit = new();
    public readonly Table<ItemInfo> itemlist = new();
    public readonly Table<StuffInfo> stufflist = new();
    public readonly Table<BrokenInfo> brokenlist = new();
    public readonly Table<ItemComposeInfo> itemcomposelist = new();
    /// <summary>
    /// Holds one row per quality, since a second row with the same key is refused.
    /// </summary>
    public readonly Table<DecomposeInfo> decomposelist = new(key: nameof(DecomposeInfo.quality));
    public readonly Dictionary<int, AItem> allitemlist = [];

    public EquipInfo getEquipItemInfo(int id) => equiplist[id];
    public List<EquipInfo> getEquipInfoList() => [.. equiplist.Rows];
    /// <summary>
    /// Needed to tell an unknown id from a real row, because getEquipItemInfo answers both with a
    /// record.
    /// </summary>
    public bool CheckEquipItemInfo(int id) => equiplist.Contains(id);
    public EquipBuffInfoBase getEquipBuffInfoBase(int id) => equipbufflist[id];
    public EquipBuffDesc getEquipBuffDesc(int idx) => equipbuffdesclist[idx];
    public EquipLockInfo getEquipLockInfo(int id) => equiplocklist[id];
    public EnchantBaseInfo getEnchantBaseInfo(int id) => enchantbaselist[id];
    public EnchantMaxInfo getEnchantMaxInfo(int id) => enchantmaxlist[id];
    public EnchantDescInfo getEnchantDescInfo(int id) => enchantdesclist[id];
    public List<int> getEnchantDescListIdInfo() => [.. enchantdesclist.Keys];
    public List<WeaponBrokenInfo> getWeaponBrokenInfoList() => [.. weaponbrokenlist.Rows];
    public WeaponBrokenItemInfo getWeaponBrokenItemInfo(int id) => weaponbrokenitemlist[id];
    public SublimationInfo getSublimationInfo(int lv) => sublimationlsit[lv];
    public ItemInfo getItemInfo(int id) => itemlist[id];
    public BrokenInfo getBrokenInfo(int id) => brokenlist[id];
    public ItemComposeInfo getItemComposeInfo(int idx) => itemcomposelist[idx];

    /// <summary>The shared template of an item. Item 1 stands in for every unknown id.</summary>
    public AItem getAItemInfo(int id) => allitemlist.GetValueOrDefault(id) ?? allitemlist[1];

    /// <summary>The equipment that old saves know under another id, by that id.</summary>
    public Dictionary<int, EquipInfo> getOpenEquipInfoList() =>
        equiplist.Rows.Where(row => row.open == 0).DistinctBy(row => row.lastid).ToDictionary(row => row.lastid);

    /// <summary>
    /// The star is held between 1 and 10, so 0 finds the icon for 1 and 14 the one for 10. The part
    /// is not adjusted, and an unknown one gives the blank record.
    /// </summary>
    public EquipIconInfo getEquipIconInfo(int part, int star) =>
        equipiconlist.Find(row => row.part == part && row.star == Math.Clamp(star, 1, 10));

    /// <summary>
    /// Id 0 is passed over without an error, so any number of rows may have it. Any other id that
    /// is already taken stops the pass, and the message names the item that holds it.
    /// </summary>
    void AddTemplate(AItem item)
    {
        var id = item.GetItemID();
        if (id != 0 && !allitemlist.TryAdd(id, item))
            throw new InvalidDataException($"The item id {id} is taken by \"{allitemlist[id].GetItemName()}\".");
    }
}
