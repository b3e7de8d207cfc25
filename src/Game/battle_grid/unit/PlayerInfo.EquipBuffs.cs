namespace Halvex;

// The effects of what a unit wears.
public partial class PlayerInfo
{
    Dictionary<int, List<EquipBuffValueInfo>> equipbuffList = [];

    /// <summary>Rolls for each worn effect of this kind, and hands out its fight buff around this unit.</summary>
    public void UseEquipBuffInfo(EquipBuffType trigger)
    {
        foreach (var effect in equipbuffList.GetValueOrDefault((int)trigger, []).Where(effect => CheckRandom(Percent.Up(effect.buffvalue))))
            battle.Search.GiveBuffAround(this, effect.fightbuffid);
    }

    void UpdateEquipBuffInfo(IReadOnlyList<EquipInfo> worn)
    {
        var effects = new WornEffects(Tables, worn);
        (equipbuffList, equipbuffAddInfo) = (effects.equipbuffList, effects.buffAddInfo);
        equipinfo.AddEffects(Gear);
    }
}
