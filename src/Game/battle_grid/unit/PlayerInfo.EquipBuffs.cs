namespace Halvex;

// The effects of what a unit wears.
public partial class PlayerInfo
{
    List<EquipBuffValueInfo> equipbuffValueInfos = [];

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
        var effects = new WornEffects(Tables, worn);
        (equipbuffValueInfos, equipbuffAddInfo) = (effects.buffValueInfos, effects.Totals);
        additions.AddEffects(Gear);
    }
}
