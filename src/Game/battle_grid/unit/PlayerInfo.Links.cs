namespace Halvex;

// What ties a unit to its link partner.
public partial class PlayerInfo
{
    // Some links hold whether they are switched on or not.
    PlayerInfo? NamedPartner => Living(Team, PlayerTeamLinkOnHeroId);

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
        PlayerAngry += 300;
        return true;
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
        partner.PlayerAngry += Buffs.Hpp50AddAngryAndHp;
        AddAtkHp(5);
    }
}
