namespace Halvex;

// How anger is earned, what it is worth, and how it is spent.
public partial class PlayerInfo
{
    const int Gongji = 1, Fuzhu = 3;

    bool _getangrydamage;  // its anger has strengthened something in this action

    /// <summary>It has burst in this action.</summary>
    public bool ShowAngrySkillType { get; set; }

    /// <summary>Its soul has burst in this action.</summary>
    public bool HasSpentSoul { get; set; }

    /// <summary>Gains anger, or loses it. Buffs scale both, a link partner may gain a share, and it can fall below 0.</summary>
    public void ChangeAnger(int amount)
    {
        CappedAnger();
        ApplyToAnger(amount);
    }

    /// <summary>Whether its anger is full.</summary>
    public bool CheckAngryType() => Buffs.AngerDamageAdd <= 0 && Buffs.NoAngrySkill <= 0 && PlayerAngry >= Math.Max(1, angryInfo.fightvalue);

    /// <summary>The percent that anger beyond the full measure adds. To ask is to spend it when the action ends.</summary>
    public int GetAngryDamage()
    {
        if (PlayerAngry < 1 || PlayerAngry <= angryInfo.fightvalue)
            return 0;
        _getangrydamage = true;
        return angryInfo.damage + Percent.Up((PlayerAngry - angryInfo.fightvalue) / 100f * angryInfo.adddamage);
    }

    /// <summary>An action is over, whoever's it was.</summary>
    public void SpendAnger()
    {
        HasSpentSoul = false;
        if (!_getangrydamage && !ShowAngrySkillType)
            return;
        _getangrydamage = ShowAngrySkillType = false;
        PlayerAngry = 0;
    }

    /// <summary>Two gains, each rounded by itself.</summary>
    public void AtkAngryAdd()
    {
        ChangeAnger(angryInfo.atk);
        ChangeAnger(angryInfo.atkadd);
    }

    public void DefAngryAdd() => ChangeAnger(angryInfo.def);

    public void HeroDef() => ChangeAnger(angryInfo.herodef);

    /// <summary>It has struck, which angers those who support it.</summary>
    public void AtkFinishAddFuZhuAngerValue() =>
        Enrage(Team.Where(unit => unit is { PlayerHP: > 0, PlayerProType: Fuzhu }), Buffs.AtkFinishAddFuZhuAngerValue);

    static void Enrage(IEnumerable<PlayerInfo> units, int anger)
    {
        if (anger < 1)
            return;
        foreach (var unit in units)
            unit.ChangeAnger(anger);
    }

    // The maximum may have fallen since.
    int CappedAnger() => _playerangry = Math.Min(PlayerAngryMax, _playerangry);

    void ApplyToAnger(int change, bool share = true)
    {
        if (Buffs.FrozenAngrySkil > 0)
            return;
        change += Percent.Of(Buffs.AddAngerRecover + Buffs.NoDebuffAngryAndAddRecoverAngry, change);
        if (share && change > 0 && Buffs.SplitAngryValue >= 1)
            SplitAngry(change);
        _playerangry = Math.Min(PlayerAngryMax, _playerangry + change - Percent.Of(Buffs.RemitAngryAdd, change));
    }

    // A share is not shared again: two partners would pass it back and forth for ever.
    void SplitAngry(int gain) => LinkPartner?.ApplyToAnger(Percent.Of(gain, Buffs.SplitAngryValue), share: false);
}
