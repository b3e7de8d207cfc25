namespace Halvex;

// The effects of what a unit wears.
public partial class PlayerInfo
{
    readonly List<EquipBuffValueInfo> equipbuffValueInfos = [];

    /// <summary>Rolls for each worn effect of this kind that hands out a fight buff.</summary>
    /// <returns>The fight buffs that the battle is to grant around this unit.</returns>
    public List<int> UseEquipBuffInfo(EquipBuffType trigger) =>
    [
        .. from effect in equipbuffValueInfos
           where effect.bufftype == (int)trigger && effect.fightbuffid != 0 && Percent.Roll(Percent.Up(effect.buffvalue))
           select effect.fightbuffid,
    ];

    void UpdateEquipBuffInfo(IReadOnlyList<EquipInfo> worn)
    {
        equipbuffValueInfos.Clear();
        foreach (var piece in worn.Where(piece => piece.level >= 10 && piece.buffid != 0))
            AddBuffValueId(piece.buffid, piece.level / 10 - 1);
        foreach (var (set, pieces) in worn.Where(piece => piece.enchantid != 0).CountBy(piece => piece.enchantid))
            AddSetBuffs(Tables.getEnchantDescInfo(set), pieces);
        equipbuffAddInfo = Tables.buffManager.GetValue(equipbuffValueInfos);

        additions.Percents += new Stats(Gear.HPAddP, Gear.AtkAddP, Gear.IntAddP, Gear.DefAddP, Gear.ResAddP) + Stats.All(Gear.AllAttributeAddP);
        additions.TechniquePercent += Gear.TechniqueAddP + Gear.AllAttributeAddP;
    }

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
        var row = Tables.getEquipBuffInfoBase(id);
        Add(row.bufftype1, row.value1base + row.value1add * level);
        Add(row.bufftype2, row.value2base + row.value2add * level);
        Add(row.bufftype3, row.value3base + row.value3add * level);

        void Add(int code, float value)
        {
            var isTrigger = Tables.getEquipBuffDesc(code).addbuff >= 1;
            if (code != 0)
                equipbuffValueInfos.Add(new() { bufftype = code, buffvalue = value, fightbuffid = isTrigger ? row.addbuff : 0 });
        }
    }
}
