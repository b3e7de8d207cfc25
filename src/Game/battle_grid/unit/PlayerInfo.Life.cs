namespace Halvex;

// Hits and heals, as the unit that takes them knows them.
public partial class PlayerInfo
{
    public void SkillEffect(int skillid, PlayerInfo atkplayer) => SimpleSkillEffect(skillid, atkplayer);

    /// <summary>The hit of the instant fight: no floor, no protector, no shield, and nothing follows from it.</summary>
    public void SimpleSkillEffect(int skillid, PlayerInfo atkplayer)
    {
        var (skill, theirs) = (Tables.getskill(skillid), atkplayer.Buffs);
        var armour = 1 - (atkplayer.PlayerIgnoreDef + theirs.AtkPlayerIgnorgeDef) * 0.01f;
        var (blow, bonus) = (SkillType)skill.damagetype switch
        {
            SkillType.APDamage => (Blow(atkplayer.PlayerSkillAtk, PlayerSkillDef), theirs.APDamage - Buffs.APDamageRemit),
            SkillType.AdDamage => (Blow(atkplayer.PlayerATK, PlayerDEF), theirs.ADamage - Buffs.ADDamageRemit),
            _ => (0, 0),
        };
        blow = Percent.Varied(blow);

        var critical = Percent.Roll(atkplayer.PlayerTechnique - PlayerDEFTechnique);
        var total = Math.Max(0, blow + Percent.Bonus(blow, bonus, critical ? CriticalPercentOf(atkplayer) : null));
        PlayerDefValue += total;
        ChangeLife(-total, critical);

        int Blow(int attack, int defence) => Percent.Up(skill.damagevalue * (skill.damage + attack - armour * defence)) + 20;
    }

    /// <summary>Heals. The value counts twice: as points, and as percent of the maximum. The cap is a percent too; 0 is none.</summary>
    public void AddAtkHp(int value, int cap = 0, bool critical = false)
    {
        var healed = value + Percent.Of(value, PlayerHPMax);
        healed += Percent.Of(healed, Buffs.CuredAdd - Math.Max(0, Buffs.FireIgnorgeDamageCutCured));
        ChangeLife(Math.Max(0, cap != 0 ? Math.Min(healed, Percent.Of(PlayerHPMax, cap)) : healed), critical);
        _playerlasthpp = GetHpPercent();
    }

    /// <summary>A plain blow, which no shield stops.</summary>
    public void RegularDamage(int attack) => TakePlainBlow(attack - PlayerDEF, Math.Max(0, Buffs.BounceDamageRemit));

    public void ReBackIntDamage(int attack) => TakePlainBlow(attack - PlayerSkillDef, extraRemit: 0);

    /// <summary>By how many percent the bonus of that unit's critical hits on this one counts.</summary>
    internal int CriticalPercentOf(PlayerInfo attacker) => Math.Max(0, attacker.PlayerTechniqueDamage - PlayerTechniqueDamageRemit);

    /// <summary>Changes its life, within 0 and the maximum, and has the number shown.</summary>
    internal void ChangeLife(int amount, bool critical = false, bool missed = false) =>
        battle.DamageListAdd(ApplyToLife(amount) with { Critical = critical, Missed = missed });

    LifeChange ApplyToLife(int amount)
    {
        (PlayerLostHP, PlayerHP) = (amount, Math.Clamp(PlayerHP + amount, 0, Math.Max(0, PlayerHPMax)));
        return new(this, amount, PlayerHP, Critical: false, Missed: false);
    }

    void TakePlainBlow(int strength, int extraRemit)
    {
        var blow = strength + 20;
        ChangeLife(-Math.Max(1, blow + Percent.Bonus(blow, -Math.Max(0, PlayerDamageRemit) - extraRemit)));
    }
}
