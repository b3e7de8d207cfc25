using static Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex;

/// <summary>What the hero brings into a run besides research: the stats of his combat unit, and the bonus of the records.</summary>
public readonly record struct HeroGifts(int Attack, int Life, int Technique, int CritDamage, int DamageAdd, int DamageRemit)
{
    public int Defence { get; init; }
    public int RecordAttack { get; init; }
    public int RecordLife { get; init; }
}

/// <summary>The hero's values in one run, one for each line of research, from its levels, his gifts and his buffs.</summary>
public sealed partial class HeroValues(HalvexData tables, HeroGifts gifts, Func<int, int> researchLevel)
{
    const int Lines = (int)ArrowBrokenItem;

    public readonly HeldBuffs Skills = new(tables), Passives = new(tables);

    readonly float[] values = new float[Lines + 1];
    readonly int[] battleLevels = new int[Lines + 1];

    /// <summary>0 for what is no line of research.</summary>
    public float this[ArrowLevelUpType line] => IsLine((int)line) ? values[(int)line] : 0;

    public PlayerArrowInfo BattleLevelOf(int line) => IsLine(line) ? new() { arrowidx = line, level = battleLevels[line] } : default;

    public void AddBattleLevels(int line, int levels)
    {
        if (IsLine(line))
            battleLevels[line] += levels;
    }

    public void Refresh()
    {
        for (var line = 1; line <= Lines; line++)
            Refresh(line);
    }

    public void Refresh(int line)
    {
        if (!IsLine(line))
            return;
        var row = tables.getArrowInfo(line);
        var learnt = row.basevalue + row.addvalue * (researchLevel(line) + battleLevels[line]);
        values[line] = Raised((ArrowLevelUpType)line, row.max == 0 ? learnt : Math.Min(row.max, learnt));
    }

    static bool IsLine(int line) => line is >= 1 and <= Lines;

    // The cap of a line holds for what is learnt; buffs go beyond it.
    float Raised(ArrowLevelUpType line, float learnt)
    {
        var (skill, passive) = (Skills.Totals, Passives.Totals);
        return line switch
        {
            ArrowAtk => MathF.Ceiling((learnt + gifts.RecordAttack) * (1 + skill.AddAtk / 100f)) + gifts.Attack + skill.AllHpToAtk,
            ArrowSpeed => Plus(skill.AddAtkSpeed + passive.AddAtkSpeed),
            ArrowRange => Plus(passive.AddAtkRange),
            ArrowCrit => learnt + passive.AddCrit + skill.AddCrit + gifts.Technique,
            ArrowCritDamage => learnt + passive.AddCritDamage / 100f + skill.AddCritDamage / 100f + gifts.CritDamage,
            TowerHp => learnt + (learnt + gifts.RecordLife) * passive.AddHpMax / 100 + gifts.Life,
            TowerHpReq => Plus(passive.AddHpReq),
            Mana => Plus(passive.AddMana),
            ManaReq => Plus(passive.AddManaReq),
            _ => learnt,
        };

        float Plus(int percent) => learnt + learnt * percent / 100;
    }
}
