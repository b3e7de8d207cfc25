namespace Halvex;

/// <summary>The effects of what a hero wears: each piece's own from level 10 on, and those of its sets.</summary>
sealed class WornEffects
{
    static readonly EquipBuffType[] Stats =
        [EquipBuffType.HPAddP, EquipBuffType.AtkAddP, EquipBuffType.IntAddP, EquipBuffType.DefAddP, EquipBuffType.ResAddP, EquipBuffType.TechniqueAddP, EquipBuffType.AllAttributeAddP];

    readonly HalvexData tables;
    readonly Dictionary<int, int> enchantlistid = [];

    public readonly List<EquipBuffValueInfo> equipbuffValueInfos = [];

    /// <summary>The effects that hand out a fight buff, by their code.</summary>
    public readonly Dictionary<int, List<EquipBuffValueInfo>> equipbuffList = [];

    public WornEffects(HalvexData tables, IEnumerable<EquipInfo> worn)
    {
        this.tables = tables;
        foreach (var piece in worn)
        {
            if (piece.enchantid != 0)
                AddEnchantId(piece.enchantid, 1);
            if (piece.level >= PieceDescription.SkillLevel && piece.buffid != 0)
                AddBuffValueId(piece.buffid, piece.level / PieceDescription.SkillLevel - 1);
        }
        foreach (var (set, pieces) in enchantlistid)
            AddSetBuffs(tables.getEnchantDescInfo(set), pieces);
    }

    /// <summary>The totals, by code, of those that show only in battle, and in no stat.</summary>
    public Dictionary<int, int> Unseen => equipbuffValueInfos.Where(effect => !Stats.Contains((EquipBuffType)effect.bufftype))
        .GroupBy(effect => effect.bufftype).ToDictionary(kind => kind.Key, kind => kind.Sum(effect => Percent.Up(effect.buffvalue)));

    public EquipBuffAddInfo buffAddInfo => tables.buffManager.GetValue(equipbuffValueInfos);

    void AddEnchantId(int set, int pieces) => enchantlistid[set] = enchantlistid.GetValueOrDefault(set) + pieces;

    void AddSetBuffs(EnchantDescInfo set, int pieces)
    {
        if (pieces >= 2)
            AddBuffValueId(set.buff1, level: 1);
        if (pieces >= 4)
            AddBuffValueId(set.buff2, level: 1);
        if (pieces >= 5)
            AddBuffValueId(set.buff3, level: 1);
    }

    void AddBuffValueId(int id, int level)
    {
        var row = tables.getEquipBuffInfoBase(id);
        Add(row.bufftype1, row.value1base + row.value1add * level);
        Add(row.bufftype2, row.value2base + row.value2add * level);
        Add(row.bufftype3, row.value3base + row.value3add * level);

        void Add(int code, float value)
        {
            if (code == 0)
                return;
            equipbuffValueInfos.Add(new() { bufftype = code, buffvalue = value });
            AddEquipBuffId(code, value, row.addbuff);
        }
    }

    void AddEquipBuffId(int code, float chance, int fightbuffid)
    {
        if (fightbuffid == 0 || tables.getEquipBuffDesc(code).addbuff < 1)
            return;
        equipbuffList.TryAdd(code, []);
        equipbuffList[code].Add(new() { bufftype = code, buffvalue = chance, fightbuffid = fightbuffid });
    }
}
