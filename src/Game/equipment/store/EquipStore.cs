namespace Halvex;

/// <summary>The pieces of equipment that the player owns, each under an index of its own. A start melts the plain ones that nobody wears.</summary>
public sealed partial class EquipStore(Holdings holdings)
{
    public const int LevelsPerStar = 10;

    const string Key = "playerequiplist";
    const int FirstIndex = 1000;

    readonly OrderedDictionary<int, PlayerEquipItemInfo> listplayereqiupitem = [];
    readonly Dictionary<int, int> changeequiplist = [];     // how many pieces of each model the last load has melted
    int playerequipindex = FirstIndex;

    HalvexData Tables => holdings.gamedata;

    public void InitEquipList()
    {
        var saved = World.Preferences.GetDocument<PlayerEquipItemInfoList>(Key) ?? new() { euiqpindex = FirstIndex };
        playerequipindex = saved.list.Select(piece => piece.equipindex).Append(saved.euiqpindex).Max();
        listplayereqiupitem.Clear();
        changeequiplist.Clear();
        foreach (var piece in saved.list.Where(piece => piece.equipindex != 0 && piece.itemid != 0))
        {
            if (piece.equipplayerid != 0 || PieceDescription.IsForged(Merged(piece)))
                listplayereqiupitem.TryAdd(piece.equipindex, Completed(piece));
            else
                AddChangeEquip(piece.itemid);
        }
        SaveEquipList();
    }

    /// <summary>Pays for the pieces that the load has melted.</summary>
    /// <returns>The forge material that was paid.</returns>
    public int ChangeEquip()
    {
        var iron = changeequiplist.Sum(melted => Tables.getEquipItemInfo(melted.Key).changenum * melted.Value);
        changeequiplist.Clear();
        if (iron > 0)
            holdings.Items.AddItem(ItemConfig.ForgeMaterial, iron);
        return iron;
    }

    /// <summary>Makes a piece with the part and the star of this equipment; which model it is, is drawn.</summary>
    /// <returns>The last index given out: the new piece's, unless the id is no equipment.</returns>
    public int AddEquip(int equipid)
    {
        if (Tables.CheckEquipItemInfo(equipid))
        {
            var row = Tables.getEquipItemInfo(equipid);
            Add(Plain(holdings.Lottery.LotteryEquipSkillId(row.part) is not 0 and var drawn ? drawn : equipid, row.star));
        }
        return playerequipindex;
    }

    public bool CheckEquipIdx(int equipidx) => listplayereqiupitem.ContainsKey(equipidx);

    /// <summary>The piece's row with its own values written over it; all zero when there is no such piece.</summary>
    public EquipInfo GetPlayerEquip(int equipindex) => listplayereqiupitem.TryGetValue(equipindex, out var piece) ? Merged(piece) : default;

    public EquipTemplate? GetPlayerEquipAItem(int equipindex) => CheckEquipIdx(equipindex) ? new(GetPlayerEquip(equipindex)) : null;

    /// <summary>What an entry in a hero's list stands for: an owned piece, or in old saves just a row of the table.</summary>
    public EquipInfo PieceOf(PlayerEquipInfo entry) =>
        entry.equipidx != 0 ? GetPlayerEquip(entry.equipidx) : Tables.getEquipItemInfo(entry.equipid);

    /// <summary>A piece as this change would leave it.</summary>
    public EquipInfo Changed(int equipindex, Func<PlayerEquipItemInfo, PlayerEquipItemInfo> change) =>
        listplayereqiupitem.TryGetValue(equipindex, out var piece) ? Merged(change(piece)) : default;

    /// <summary>Changes a piece as it is now, so that no older copy undoes other work.</summary>
    public void Change(int equipindex, Func<PlayerEquipItemInfo, PlayerEquipItemInfo> change)
    {
        if (listplayereqiupitem.TryGetValue(equipindex, out var piece))
            UpdateEquipItemInfo(change(piece));
    }

    /// <summary>Writes a piece back, all but its skill. A record that the store doesn't know becomes a new, free piece.</summary>
    public void UpdateEquipItemInfo(PlayerEquipItemInfo playerequipinfo)
    {
        if (listplayereqiupitem.TryGetValue(playerequipinfo.equipindex, out var stored))
            Put(playerequipinfo with { skillid = stored.skillid });
        else
            Add(playerequipinfo with { enchantid = 0, skillid = 0, equipplayerid = 0 });
    }

    public void RemoveEquipList(IEnumerable<int> equiplist)
    {
        foreach (var equipindex in equiplist)
            listplayereqiupitem.Remove(equipindex);
        SaveEquipList();
    }

    void AddChangeEquip(int equipid) => changeequiplist[equipid] = changeequiplist.GetValueOrDefault(equipid) + 1;

    static PlayerEquipItemInfo Plain(int model, int star) => new() { itemid = model, level = 1, star = star, levelmax = LevelsPerStar * star };

    // Old saves know neither the level cap nor the skill.
    PlayerEquipItemInfo Completed(PlayerEquipItemInfo piece) => piece with
    {
        levelmax = piece.levelmax != 0 ? piece.levelmax : LevelsPerStar * piece.star,
        skillid = piece.skillid != 0 ? piece.skillid : Tables.getEquipItemInfo(piece.itemid).buffid,
    };

    EquipInfo Merged(PlayerEquipItemInfo piece) => new EquipTemplate(Tables.getEquipItemInfo(piece.itemid)).GetItemInfo() with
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
        equipplayerid = WearerOf(piece),
    };

    void Add(PlayerEquipItemInfo piece) => Put(piece with { equipindex = playerequipindex + 1 });

    void Put(PlayerEquipItemInfo piece)
    {
        listplayereqiupitem[piece.equipindex] = piece;
        playerequipindex = Math.Max(playerequipindex, piece.equipindex);
        SaveEquipList();
    }

    void SaveEquipList() => World.Preferences.KeepDocument(
        Key, () => new PlayerEquipItemInfoList { euiqpindex = playerequipindex, list = [.. listplayereqiupitem.Values] });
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
