namespace Halvex;

// What ties a unit to its link partner.
public partial class PlayerInfo
{
    const int ZhaoYun = 22;

    bool _selfLinkHeroUseSkill;  // the joint skill is spent

    PlayerTeamLinkBuffInfo Link => Tables.getPlayerTeamLinkBuffInfo(PlayerTeamLinkBuffId);
    PlayerInfo? LinkPartner => PlayerTeamLinkOn >= 1 ? NamedPartner : null;

    // Some links hold whether they are switched on or not.
    PlayerInfo? NamedPartner => Comrade(PlayerTeamLinkOnHeroId);

    public bool ChekcLinkZhaoBuff() => PlayerId == ZhaoYun && Buffs.ATKAddAngerValue >= 1;

    public bool CheckLinkZhaoDamageRemit() => Buffs.LinkZhaoDamageRemit >= 1 && LinkPartner?.ChekcLinkZhaoBuff() == true;

    public bool CheckLinkZhaoRecoverPHp() => Buffs.LinkZhaoRecoverPHp >= 1 && LinkPartner?.ChekcLinkZhaoBuff() == true;

    /// <summary>Its partner takes a share of a hit.</summary>
    /// <returns>The rest.</returns>
    public int SplitDamage(int damage, bool critical = false)
    {
        if (damage < 2 || Buffs.SplitDamage == 0 || LinkPartner is not { } partner)
            return damage;
        var share = Percent.Up(damage * Buffs.SplitDamage / 100f);
        partner.ChangeLife(-share, critical);
        return damage - share;
    }

    /// <summary>A hit splashes on its neighbours, and on itself once more.</summary>
    public void SplitTeamDamage(int damage, bool critical = false)
    {
        if (damage < 2 || Buffs.DamageSplitTeamPlayer == 0)
            return;
        foreach (var unit in Neighbours.Where(unit => unit.PlayerHP > 0))
            unit.ChangeLife(-Percent.Up(Buffs.DamageSplitTeamPlayer * damage / 100f), critical);
    }

    /// <summary>Its partner is healed by a share of its own healing.</summary>
    public void ExtraDamage(int cure, bool critical = false)
    {
        if (Buffs.ExtraCure != 0)
            LinkPartner?.Heal(Percent.Up(cure * Buffs.ExtraCure / 100f), critical);
    }

    /// <summary>Once a battle, it and its partner strike all opponents around either. Whoever stands near both is struck twice.</summary>
    public void SelfLinkHeroUseSkill(int skillid)
    {
        if (_selfLinkHeroUseSkill || !IsOnBoard || LinkPartner is not { } partner)
            return;
        _selfLinkHeroUseSkill = true;
        var skill = Tables.getskill(skillid);
        foreach (var unit in Around(this).Concat(Around(partner)))
        {
            unit.SkillEffect(skillid, this, Percent.Up((PlayerATK + partner.PlayerATK) * 0.2f));
            battle.Casts.UseSkill(unit.PlayerFloorManager, skill.atkshow, this);
        }

        List<PlayerInfo> Around(PlayerInfo striker) => battle.Search.SearchDisEnemy(striker.PlayerFloorManager, skill.dismax, striker, skill);
    }

    /// <summary>After each number over it, and at the end of its action. Losses add up until a link answers them.</summary>
    public void CheckLostLife()
    {
        if (PlayerHP < 1 || NamedPartner is not { } partner)
            return;
        RecoverAngerValueLLost20PHp(partner);
        RecoverAngerValueLLost50PHp(partner);
    }

    /// <summary>True when its partner has bought it back from death.</summary>
    public bool ReviveByLink()
    {
        if (PlayerTeamLinkOn < 1 || Buffs.DeathLinkRevice20HpP300 < 1 || !DeathLinkRevice20HpP300())
            return false;
        PlayerHP = 0;
        ChangeLife(Percent.Up(PlayerHPMax * 0.2f));
        ChangeAnger(300);
        return true;
    }

    void LinkHeroBuff(int id) => LinkPartner?.AddFightBuff(id);

    // The buff's value is a skill, which it casts while its partner lives.
    void LinkHeroUseSkillBuff(int id)
    {
        var buff = Tables.getFightBuffInfo(id);
        if (IsOnBoard && LinkPartner != null && CheckRandom(buff.random))
            battle.Casts.UseSkill(PlayerFloorManager, buff.value1base, this);
    }

    // The price never kills.
    bool DeathLinkRevice20HpP300()
    {
        if (NamedPartner is not { } partner)
            return false;
        partner.ChangeLife(-Math.Min(Percent.Tenth(partner.PlayerHPMax), partner.PlayerHP - 1));
        return true;
    }

    void RecoverAngerValueLLost20PHp(PlayerInfo partner)
    {
        if (Buffs.RecoverAngerValueLLost20PHp == 0 || PlayerLostHPP < 20)
            return;
        partner.AddFightBuff(Buffs.RecoverAngerValueLLost20PHp);
        _playerlasthpp = GetHpPercent();
    }

    void RecoverAngerValueLLost50PHp(PlayerInfo partner)
    {
        if (Buffs.Hpp50AddAngryAndHp == 0 || CheckHpPercent(50) || PlayerLostHPP < 5)
            return;
        partner.ChangeAnger(Buffs.Hpp50AddAngryAndHp);
        AddAtkHp(5);
    }
}
