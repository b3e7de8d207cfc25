using System.Reflection;

namespace Halvex;

/// <summary>
/// Sums a list of buffs into a new record with a total for each effect. Each value is rounded by itself:
/// up for equipment and in the grid battle, down in the archery battle and the wheel.
/// </summary>
public sealed class BuffManager
{
    // These codes feed other totals than their own.
    static readonly Dictionary<FightBuffType, (int Sign, FightBuffType[] Totals)> Compounds = new()
    {
        [FightBuffType.OneceDamageRemit] = (+1, [FightBuffType.DamageRemit]),
        [FightBuffType.AddTechniqueAndDamage] = (+1, [FightBuffType.TechniqueDamageAdd, FightBuffType.DamageAdd]),
        [FightBuffType.AddAtkAndDefAndDamageAndRemit] = (+1, [.. Prowess, FightBuffType.IntAddP]),
        [FightBuffType.AtkDefResDamageRemitAddP] = (-1, Prowess),
    };

    static FightBuffType[] Prowess =>
        [FightBuffType.AtkAddP, FightBuffType.DefAddP, FightBuffType.ResAddP, FightBuffType.DamageAdd, FightBuffType.DamageRemit];

    public EquipBuffAddInfo GetValue(List<EquipBuffValueInfo>? buffs)
    {
        var equipbuffInfo = new EquipBuffAddInfo();
        foreach (var buff in buffs ?? [])
            AddBuffInfo(equipbuffInfo, buff.bufftype, Up(buff.buffvalue));
        return equipbuffInfo;
    }

    public FightBuffAddInfo GetFightBuffValue(List<FightBuffValueInfo>? buffs)
    {
        var fightbuffInfo = new FightBuffAddInfo();
        foreach (var buff in buffs ?? [])
            AddFightBuffInfo(fightbuffInfo, buff.bufftype, Up(buff.buffvalue));
        return fightbuffInfo;
    }

    public ArrowSkillBuff GetArrowSkillBuff(List<ArrowBuffValueInfo>? buffs)
    {
        var arrowSkillBuff = new ArrowSkillBuff();
        foreach (var buff in buffs ?? [])
            AddArrowBuffInfo(arrowSkillBuff, buff.bufftype, Down(buff.buffvalue));
        return arrowSkillBuff;
    }

    public RouletteSkillBuff GetRouletteSkillBufflBuff(List<RouletteBuffValueInfo>? buffs)
    {
        var rouletteSkillBuff = new RouletteSkillBuff();
        foreach (var buff in buffs ?? [])
            AddRouletteBuffInfo(rouletteSkillBuff, buff.bufftype, Down(buff.buffvalue));
        return rouletteSkillBuff;
    }

    static void AddBuffInfo(EquipBuffAddInfo totals, int code, int value) => Totals<EquipBuffType, EquipBuffAddInfo>.Add(totals, code, value);

    static void AddFightBuffInfo(FightBuffAddInfo totals, int code, int value)
    {
        var (sign, fed) = Compounds.GetValueOrDefault((FightBuffType)code, (+1, [(FightBuffType)code]));
        foreach (var total in fed)
            Totals<FightBuffType, FightBuffAddInfo>.Add(totals, (int)total, sign * value);
    }

    static void AddArrowBuffInfo(ArrowSkillBuff totals, int code, int value) => Totals<ArrowSkillBuffType, ArrowSkillBuff>.Add(totals, code, value);

    static void AddRouletteBuffInfo(RouletteSkillBuff totals, int code, int value) =>
        Totals<RouletteSkillBuffType, RouletteSkillBuff>.Add(totals, code, value);

    static int Up(float value) => (int)MathF.Ceiling(value);
    static int Down(float value) => (int)MathF.Floor(value);

    /// <summary>A code adds to the field of its own name; an unknown code changes nothing.</summary>
    static class Totals<TCode, TRecord> where TCode : struct, Enum where TRecord : class
    {
        static readonly Dictionary<int, FieldInfo> Fields =
            Enum.GetValues<TCode>().ToDictionary(code => (int)(object)code, code => typeof(TRecord).GetField(code.ToString())!);

        public static void Add(TRecord totals, int code, int value)
        {
            if (Fields.TryGetValue(code, out var field))
                field.SetValue(totals, (int)field.GetValue(totals)! + value);
        }
    }

    // Nothing in the game calls this.
    /// <summary>A copy of a record that shares no array or record with it.</summary>
    public T DeepClone<T>(T record) => RecordJson.Read<T>(RecordJson.Write(record));
}
