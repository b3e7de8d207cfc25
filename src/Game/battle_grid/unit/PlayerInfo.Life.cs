namespace Halvex;

// Hits and heals, as the unit that takes them knows them.
public partial class PlayerInfo
{
    /// <summary>The hero who last hit it.</summary>
    public int AtkPlayerId;

    /// <summary>A skill lands on this unit, or on whoever protects it. An amount other than 0 replaces what attack and defence would give.</summary>
    public void SkillEffect(int skillid, PlayerInfo atkplayer, int amount = 0)
    {
        var target = Protector();
        if (target != this)
            battle.Report(new BattleReport.Shielded(this, target));
        new Hit(battle, Tables.getskill(skillid), atkplayer, target) { Fixed = amount }.Land();
    }

    /// <summary>The hero of that id, if he is of its team and alive.</summary>
    public PlayerInfo? Ridicule(int heroId) => Comrade(heroId);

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

        var critical = CheckRandom(atkplayer.PlayerTechnique - PlayerDEFTechnique);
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
        Heal(Math.Max(0, cap != 0 ? Math.Min(healed, Percent.Of(PlayerHPMax, cap)) : healed), critical);
    }

    /// <summary>A plain blow, which no shield stops.</summary>
    public void RegularDamage(int attack) => TakePlainBlow(attack - PlayerDEF, Math.Max(0, Buffs.BounceDamageRemit));

    public void ReBackIntDamage(int attack) => TakePlainBlow(attack - PlayerSkillDef, extraRemit: 0);

    /// <summary>Who takes what is meant for this unit. Where protectors protect each other, it is the one who is met again.</summary>
    internal PlayerInfo Protector()
    {
        var (unit, met) = (this, new HashSet<PlayerInfo>());
        while (met.Add(unit) && unit.Ridicule(unit.Buffs.Ridicule) is { } next)
            unit = next;
        return unit;
    }

    /// <summary>Its links count losses from here on.</summary>
    internal void Heal(int life, bool critical)
    {
        ChangeLife(life, critical);
        _playerlasthpp = GetHpPercent();
    }

    /// <summary>By how many percent the bonus of that unit's critical hits on this one counts.</summary>
    internal int CriticalPercentOf(PlayerInfo attacker) => Math.Max(0, attacker.PlayerTechniqueDamage - PlayerTechniqueDamageRemit);

    /// <summary>Changes its life, within 0 and the maximum, and has the number shown.</summary>
    internal void ChangeLife(int amount, bool critical = false)
    {
        ApplyToLife(amount);
        TellChange(amount, critical);
    }

    /// <summary>Takes life, more than is left too: what heals it before the hit is over has to make up for that first.</summary>
    internal void TakeLife(int amount, bool critical = false, bool missed = false)
    {
        PlayerHP -= amount;
        TellChange(-amount, critical, missed);
    }

    /// <summary>Has the number of a change shown that has been made already.</summary>
    internal void TellChange(int amount, bool critical = false, bool missed = false)
    {
        (PlayerLostHP, PlayerLostHPTecType, PlayerMissHPType) = (amount, critical, missed);
        battle.DamageListAdd(this);
    }

    /// <summary>Within 0 and the maximum.</summary>
    internal void BoundLife() => ApplyToLife(0);

    void ApplyToLife(int amount) => PlayerHP = Math.Clamp(PlayerHP + amount, 0, Math.Max(0, PlayerHPMax));

    void TakePlainBlow(int strength, int extraRemit)
    {
        var blow = strength + 20;
        ChangeLife(-Math.Max(1, blow + Percent.Bonus(blow, -Math.Max(0, PlayerDamageRemit) - extraRemit)));
    }
}
