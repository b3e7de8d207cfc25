namespace Halvex;

/// <summary>
/// A piece in words. Its name comes from part and star, its stats and skill from the model, and its lines from the piece itself.
/// To see it at another level or as another model, describe a changed copy of the record.
/// </summary>
public sealed class PieceDescription(HalvexData tables, EquipInfo piece)
{
    public const int SkillLevel = 10;
    public const int FinestPlain = 1;    // the quality up to which a model is nothing special
    public const string MeltingNotice = "无人穿戴的凡品，下次进入游戏时熔成百炼铁";

    static readonly int[] MainStats = [3, 0, 1, 4, 2];     // among the values, by part

    const int NoLine = 12, SkillLocked = 13;     // rows of ChineseConfig.EnchantInfo

    public EquipIconInfo Grade => tables.getEquipIconInfo(piece.part, piece.star);

    /// <summary>Life, attack, magic, defence, resistance and critical chance.</summary>
    public int[] Values => StatsOf(piece) is var (stats, technique) ? [stats.Hp, stats.Atk, stats.Intell, stats.Def, stats.Res, technique] : [];

    /// <summary>A line for each stat that the piece has.</summary>
    public string[] StatLines => [.. from stat in Values.Index() where stat.Item != 0 select LineOf(stat.Index)];

    /// <summary>The line of the stat for which one wears such a part. A fan has magic where a sword has attack.</summary>
    public string MainLine => MainStats[piece.part - 1] is var main && Values[main] != 0 ? LineOf(main) : StatLines.FirstOrDefault("");

    /// <summary>Always three.</summary>
    public string[] EnchantLines => Array.ConvertAll(EnchantLine.Of(piece), line =>
        line.Value != 0 && line.IsKnown ? string.Format(ChineseConfig.EnchantInfo[line.Type - 1], line.Value) : ChineseConfig.EnchantInfo[NoLine]);

    public string SkillName => piece.skillname;

    /// <summary>Empty once the skill works, and where there is none.</summary>
    public string SkillHint => SkillName != "" && piece.level < SkillLevel ? ChineseConfig.EnchantInfo[SkillLocked] : "";

    /// <summary>The name as the smith writes it, with the hint in one line.</summary>
    public string SkillHeading =>
        piece.buffid == 0 ? "" : SkillName + (piece.level < SkillLevel ? " 强化至<color=\"#00ffffff\">LV10</color>激活" : "");

    /// <summary>What the skill does at the piece's level, or will do from level 10. Without a skill, a word on the model.</summary>
    public string SkillText
    {
        get
        {
            if (piece.buffid == 0)
                return piece.skilldesc;
            var buff = tables.getEquipBuffInfoBase(piece.buffid);
            var granted = tables.getFightBuffInfo(buff.addbuff).desc;
            return string.Concat(
                from effect in EffectsOf(buff, piece.level)
                where effect.Type != 0
                select string.Format(tables.getEquipBuffDesc(effect.Type).desc, InDigits(effect.Value), granted));
        }
    }

    string LineOf(int stat) => string.Format(ChineseConfig.PlayerInfo[stat + 1], Values[stat]);

    /// <summary>What a piece adds to its wearer at its level, in battle as on every screen.</summary>
    public static (Stats Stats, int Technique) StatsOf(EquipInfo piece)
    {
        var stats = new Stats(
            Grown(piece.hp, piece.hpadd), Grown(piece.atk, piece.atkadd), Grown(piece.intell, piece.intelladd),
            Grown(piece.def, piece.defadd), Grown(piece.res, piece.resadd));
        return (stats, Grown(piece.technique, piece.techniqueadd));

        int Grown(int stat, float growth) => Percent.Up(growth * piece.level + stat);
    }

    /// <summary>Whether a piece has cost work or luck: such a one melts only when the player says so. Its model may have been re-forged.</summary>
    public static bool IsForged(EquipInfo piece) => HasWorkInIt(piece) || piece.quality > FinestPlain;

    public static bool HasWorkInIt(EquipInfo piece) => piece.exp > 0 || piece.star > 1 || piece.enchantid != 0;

    /// <summary>The three effects of a skill. They grow with every tenth level after the tenth.</summary>
    public static (int Type, float Value)[] EffectsOf(EquipBuffInfoBase buff, int equiplevel)
    {
        var level = Math.Max(SkillLevel, equiplevel);
        return
        [
            (buff.bufftype1, GetEquipBuffValue(buff.value1base, buff.value1add, level)),
            (buff.bufftype2, GetEquipBuffValue(buff.value2base, buff.value2add, level)),
            (buff.bufftype3, GetEquipBuffValue(buff.value3base, buff.value3add, level)),
        ];
    }

    /// <summary>As many digits as single precision is sure of: 5.6, not 5.6000004.</summary>
    public static string InDigits(float value) => value.ToString("G7");

    public static float GetEquipBuffValue(float valuebase, float valueadd, int equiplevel) =>
        equiplevel < SkillLevel ? 0 : valuebase + valueadd * (equiplevel / SkillLevel - 1);
}
