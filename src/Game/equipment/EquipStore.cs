namespace Halvex;

/// <summary>The pieces of equipment that the player owns, each under an index of its own. Only worn ones survive a restart.</summary>
public sealed class EquipStore(HalvexData tables, Preferences saves, Func<int, int> drawForPart)
{
    const string Key = "playerequiplist";
    const int FirstIndex = 1000, LevelsPerStar = 10;

    readonly OrderedDictionary<int, PlayerEquipItemInfo> pieces = [];
    int playerequipindex = FirstIndex;

    /// <returns>The forge material that the player is owed for the pieces that nobody wore.</returns>
    public int InitEquipList()
    {
        var saved = saves.GetDocument<PlayerEquipItemInfoList>(Key) ?? new() { euiqpindex = FirstIndex };
        var worn = saved.list.Where(piece => piece.equipindex != 0 && piece.itemid != 0).ToLookup(piece => piece.equipplayerid != 0);

        playerequipindex = saved.euiqpindex;
        pieces.Clear();
        foreach (var piece in worn[true])
            pieces.TryAdd(piece.equipindex, Completed(piece));
        SaveEquipList();
        return worn[false].Sum(piece => tables.getEquipItemInfo(piece.itemid).changenum);
    }

    /// <summary>Makes a piece with the part and the star of this equipment; which kind it is, is drawn.</summary>
    /// <returns>The last index given out: the new piece's, unless the id is no equipment.</returns>
    public int AddEquip(int equipid)
    {
        if (!tables.CheckEquipItemInfo(equipid))
            return playerequipindex;

        var row = tables.getEquipItemInfo(equipid);
        var (index, kind) = (++playerequipindex, drawForPart(row.part));
        pieces[index] = new() { equipindex = index, itemid = kind, level = 1, star = row.star, levelmax = LevelsPerStar * row.star };
        SaveEquipList();
        return index;
    }

    /// <summary>The piece's row with its own values written over it; all zero when there is no such piece.</summary>
    public EquipInfo GetPlayerEquip(int equipindex) => !pieces.TryGetValue(equipindex, out var piece)
        ? default
        : new EquipTemplate(tables.getEquipItemInfo(piece.itemid)).GetItemInfo() with
        {
            id = piece.itemid,
            equipindex = piece.equipindex,
            num = piece.itemcount,
            level = piece.level,
            levelMax = piece.levelmax,
            exp = piece.exp,
            star = piece.star,
            enchantid = piece.enchantid,
            enchantquality = piece.enchantquality,
            enchanttype1 = piece.enchanttype1,
            enchantvalue1 = piece.enchantvalue1,
            enchanttype2 = piece.enchanttype2,
            enchantvalue2 = piece.enchantvalue2,
            enchanttype3 = piece.enchanttype3,
            enchantvalue3 = piece.enchantvalue3,
            equipskillid = piece.skillid,
            equipplayerid = piece.equipplayerid,
        };

    public EquipTemplate? GetPlayerEquipAItem(int equipindex) => pieces.ContainsKey(equipindex) ? new(GetPlayerEquip(equipindex)) : null;

    /// <summary>What an entry in a hero's list stands for: an owned piece, or in old saves just a row of the table.</summary>
    public EquipInfo PieceOf(PlayerEquipInfo entry) =>
        entry.equipidx != 0 ? GetPlayerEquip(entry.equipidx) : tables.getEquipItemInfo(entry.equipid);

    // Old saves know neither the level cap nor the skill.
    PlayerEquipItemInfo Completed(PlayerEquipItemInfo piece) => piece with
    {
        levelmax = piece.levelmax != 0 ? piece.levelmax : LevelsPerStar * piece.star,
        skillid = piece.skillid != 0 ? piece.skillid : tables.getEquipItemInfo(piece.itemid).buffid,
    };

    void SaveEquipList() => saves.SetDocument(Key, new PlayerEquipItemInfoList { euiqpindex = playerequipindex, list = [.. pieces.Values] });
}

public static partial class HalvexStruct
{
    /// <summary>The saved equipment.</summary>
    public class PlayerEquipItemInfoList
    {
        public int euiqpindex;  // the last index given out
        public PlayerEquipItemInfo[] list = [];
    }
}
