namespace Halvex;

// What a blow, a critical hit and a kill set off, and the powers that look for a certain hero.
public partial class PlayerInfo
{
    const int XunYu = 33, XuHuang = 35, ZhangHe = 44, DingFeng = 59, XunYou = 113;

    int _atkcount;  // normal attacks made

    public bool CheckLinkXuHuangLive() => CheckHeroLive(XuHuang);
    public bool CheckLinkZhangHeLive() => CheckHeroLive(ZhangHe);

    public bool ThreeMaleDamage() => Team.Count(unit => unit is { PlayerHP: > 0, PlayerFemela: 0 }) > 2;

    /// <summary>It makes a normal attack.</summary>
    public void AddAtkCount()
    {
        _atkcount++;
        AngryValueLostHpp();
        AtkUseHpp();
        PlayerSoulSkillPoint++;
        if (Buffs.AtkTwoAddLinkBuff < 1)
            Enrage([this], Buffs.ATKAddAngerValue);
        else if (PlayerTeamLinkOn != 0 && _atkcount % 2 == 0)
            AddFightBuffs(Tables.GetListInt(Link.atkbufflist));
        battle.NotifyAtkOrAngryList(PlayerMoveType);
        AtkBuffTurn();
    }

    /// <summary>It has landed a critical hit. These totals hold the ids of buffs.</summary>
    public void TecCount()
    {
        LinkHeroBuff(Buffs.TecAddLinkBuff);
        AddFightBuff(Buffs.RecAddBuff);
    }

    /// <summary>It has killed. These totals hold the ids of buffs.</summary>
    public void KillCount()
    {
        LinkHeroBuff(Buffs.KillAddLinkBuff);
        if (Buffs.KillAddSoulValue >= 1)
            PlayerSoulSkillPoint += Tables.getFightBuffInfo(Buffs.KillAddSoulValue).value1base;
    }

    /// <summary>It has suffered a critical hit.</summary>
    public void TecAddDengAiAngryValue()
    {
        if (Foe(DengAi) is { } hero)
            Enrage([hero], Buffs.TecAddDengAiAngryValue);
    }

    void AngryValueLostHpp()
    {
        if (Buffs.AngryValueLostHpp >= 1)
            PayWithLife(Math.Max(4, PlayerAngry / 50));
    }

    void AtkUseHpp() => PayWithLife(Buffs.AtkUseHpp);

    void PayWithLife(int percent)
    {
        if (percent >= 1)
            TakeLife(Percent.Of(percent, PlayerHPMax));
    }
}
