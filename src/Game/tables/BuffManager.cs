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

    public EquipBuffAddInfo GetValue(List<EquipBuffValueInfo>? buffs) =>
        Totals<EquipBuffType, EquipBuffAddInfo>.Of(buffs?.Select(buff => (buff.bufftype, Up(buff.buffvalue))));

    public FightBuffAddInfo GetFightBuffValue(List<FightBuffValueInfo>? buffs) =>
        Totals<FightBuffType, FightBuffAddInfo>.Of(buffs?.SelectMany(EffectsOf));

    public ArrowSkillBuff GetArrowSkillBuff(List<ArrowBuffValueInfo>? buffs) =>
        Totals<ArrowSkillBuffType, ArrowSkillBuff>.Of(buffs?.Select(buff => (buff.bufftype, Down(buff.buffvalue))));

    public RouletteSkillBuff GetRouletteSkillBufflBuff(List<RouletteBuffValueInfo>? buffs) =>
        Totals<RouletteSkillBuffType, RouletteSkillBuff>.Of(buffs?.Select(buff => (buff.bufftype, Down(buff.buffvalue))));

    /// <summary>A copy of a record that shares no array or record with it.</summary>
    public T DeepClone<T>(T record) => RecordJson.Read<T>(RecordJson.Write(record));

    static IEnumerable<(int, int)> EffectsOf(FightBuffValueInfo buff) =>
        Compounds.TryGetValue((FightBuffType)buff.bufftype, out var compound)
            ? compound.Totals.Select(total => ((int)total, compound.Sign * Up(buff.buffvalue)))
            : [(buff.bufftype, Up(buff.buffvalue))];

    static int Up(float value) => (int)MathF.Ceiling(value);
    static int Down(float value) => (int)MathF.Floor(value);

    /// <summary>A code adds to the field of its own name; an unknown code changes nothing.</summary>
    static class Totals<TCode, TRecord> where TCode : struct, Enum where TRecord : class, new()
    {
        static readonly Dictionary<int, FieldInfo> Fields =
            Enum.GetValues<TCode>().ToDictionary(code => (int)(object)code, code => typeof(TRecord).GetField(code.ToString())!);

        public static TRecord Of(IEnumerable<(int Code, int Value)>? effects)
        {
            var totals = new TRecord();
            foreach (var (code, value) in effects ?? [])
            {
                if (Fields.TryGetValue(code, out var field))
                    field.SetValue(totals, (int)field.GetValue(totals)! + value);
            }
            return totals;
        }
    }
}
