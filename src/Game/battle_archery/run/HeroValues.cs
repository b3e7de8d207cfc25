using Line = Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex;

/// <summary>What the hero brings into a run besides research: the stats of his combat unit, and the bonus of the records.</summary>
public readonly record struct HeroGifts(int Attack, int Life, int Technique, int CritDamage, int ArrowDamageAdd, int ArrowDamageRemit)
{
    public int TowerDef { get; init; }
    public int RecordAttack { get; init; }
    public int RecordLife { get; init; }
}

/// <summary>The hero's values in one run, one for each line of research, from its levels, his gifts and his buffs.</summary>
public sealed partial class HeroValues(HalvexData tables, HeroGifts gifts, Func<int, int> researchLevel)
{
    const int Lines = (int)Line.ArrowBrokenItem;

    public readonly HeldBuffs skillValueInfos = new(tables), passiveValueInfos = new(tables);

    readonly float[] values = new float[Lines + 1];
    readonly int[] playerarrowlist = new int[Lines + 1];    // the levels gained in this run
    readonly int[] purchases = new int[Lines + 1];

    /// <summary>0 for what is no line of research.</summary>
    public float this[Line line] => IsLine((int)line) ? values[(int)line] : 0;

    public PlayerArrowInfo BattleLevelOf(int line) => IsLine(line) ? new() { arrowidx = line, level = playerarrowlist[line] } : default;

    public void AddBattleLevels(int line, int levels)
    {
        if (IsLine(line))
            playerarrowlist[line] += levels;
    }

    public int PurchasesOf(int line) => IsLine(line) ? purchases[line] : 0;

    /// <summary>One level of research is too little to be felt in a run, so that he gets several at once.</summary>
    public void Buy(int line)
    {
        if (!IsLine(line))
            return;
        purchases[line]++;
        AddBattleLevels(line, LevelsOfPurchase(line));
        Refresh(line);
    }

    /// <summary>By how much the next purchase would raise the line's value.</summary>
    public float GainOf(int line) => IsLine(line) ? ValueWith(line, playerarrowlist[line] + LevelsOfPurchase(line)) - values[line] : 0;

    /// <summary>After a change of the timed buffs.</summary>
    public void UpdateArrowSkillBuff()
    {
        skillValueInfos.Fold();
        RefreshArrowSkillBuffInfo();
    }

    /// <summary>After a change of the passive cards. They count at once.</summary>
    public void UpdateArrowPassiveSkillBuff()
    {
        passiveValueInfos.Fold();
        RefreshArrowSkillBuffInfo();
    }

    public void RefreshArrowSkillBuffInfo()
    {
        for (var line = 1; line <= Lines; line++)
            Refresh(line);
    }

    public void Refresh(int line)
    {
        if (IsLine(line))
            values[line] = ValueWith(line, playerarrowlist[line]);
    }

    float ValueWith(int line, int gained) => Raised((Line)line, tables.getArrowInfo(line).ValueAt(researchLevel(line) + gained));

    int LevelsOfPurchase(int line)
    {
        var row = tables.getArrowInfo(line);
        var brought = row.ValueAt(researchLevel(line)) + GiftFor((Line)line);
        return Math.Max(1, (int)MathF.Round(row.runshare / 100f * brought / row.addvalue));
    }

    static bool IsLine(int line) => line is >= 1 and <= Lines;

    int GiftFor(Line line) => line switch
    {
        Line.ArrowAtk => gifts.RecordAttack + gifts.Attack,
        Line.TowerHp => gifts.Life,
        _ => 0,
    };

    // The cap of a line holds for what is learnt; buffs go beyond it.
    float Raised(Line line, float learnt)
    {
        var (skill, passive) = (skillValueInfos.Totals, passiveValueInfos.Totals);
        return line switch
        {
            Line.ArrowAtk => MathF.Ceiling((learnt + gifts.RecordAttack) * (1 + skill.AddAtk / 100f)) + gifts.Attack + skill.AllHpToAtk,
            Line.ArrowSpeed => Plus(skill.AddAtkSpeed + passive.AddAtkSpeed),
            Line.ArrowRange => Plus(passive.AddAtkRange),
            Line.ArrowCrit => learnt + passive.AddCrit + skill.AddCrit + gifts.Technique,
            Line.ArrowCritDamage => learnt + passive.AddCritDamage / 100f + skill.AddCritDamage / 100f + gifts.CritDamage,
            Line.TowerHp => learnt + (learnt + gifts.RecordLife) * passive.AddHpMax / 100 + gifts.Life,
            Line.TowerHpReq => Plus(passive.AddHpReq),
            Line.Mana => Plus(passive.AddMana),
            Line.ManaReq => Plus(passive.AddManaReq),
            _ => learnt,
        };

        float Plus(int percent) => learnt + learnt * percent / 100;
    }
}
