namespace Halvex;

// What a blow, a critical hit and a kill set off, and the powers that look for a certain hero.
public partial class PlayerInfo
{
    const int XunYu = 33, XuHuang = 35, ZhangHe = 44, DingFeng = 59, XunYou = 113;

    int _atkcount;  // normal attacks made

    public bool CheckLinkXunYULive() => CheckHeroLive(XunYu);
    public bool CheckLinkXuHuangLive() => CheckHeroLive(XuHuang);
    public bool CheckLinkZhangHeLive() => CheckHeroLive(ZhangHe);
    public bool CheckLinkXunYOULive() => CheckHeroLive(XunYou);

    public bool ThreeMaleDamage() => Team.Count(unit => unit is { PlayerHP: > 0, PlayerFemela: 0 }) > 2;

    public bool ChekcFireType() => Buffs.FireIgnorgeDamage >= 1;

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

    /// <summary>What could follow an anger skill. No battle runs it, and no hero's text promises it.</summary>
    public void AngryAtk()
    {
        // Whatever its own side, it is the player's heroes who profit.
        var attackers = battle.Playerlist.FindAll(unit => unit.PlayerProType == Gongji);
        var supporters = battle.Playerlist.FindAll(unit => unit.PlayerProType == Fuzhu);
        if (PlayerProType == Gongji)
            HealEach(supporters, Buffs.GongJiAngryAtkAddFuzhuHp);
        AngrySkillUseHpp();
        AngryValueLostHpp();
        AngryCutTeamMateAngryValue();
        if (PlayerProType == Gongji && CheckLinkXunYOULive())
            HealEach(supporters, Buffs.LinkXunAngrySkillRecoverFuZhuPHp);
        if (PlayerProType == Fuzhu && CheckLinkXunYULive())
            Enrage(attackers, Buffs.LinkXunYuFuzhuAddGongjiAngry);
        if (Buffs.LinkSunCeUseSkillBoth >= 1)
            SelfLinkHeroUseSkill(Buffs.LinkSunCeUseSkillBoth);
        if (Buffs.WuLinkXuShengDoubleDingfeng >= 1)
            AddFightBuffs(CheckHeroLive(DingFeng) ? [10199, 10200, 10199, 10200] : [10199, 10200]);
        if (PlayerTeamLinkOn != 0)
            AddFightBuffs(Tables.GetListInt(Link.angrybufflist));
        battle.NotifyAtkOrAngryList(PlayerMoveType);
    }

    public void AngryFinishAddBuff()
    {
        if (PlayerTeamLinkOn >= 1 && PlayerTeamLinkOnHeroId != 0)
            AddFightBuffs(Tables.GetListInt(Link.angrybufflist));
    }

    public void AddFinishBuff()
    {
        List<PlayerInfo> wu = [.. Team.Where(unit => unit is { PlayerHP: > 0, PlayerGroupType: PlayerGroup.Wu })];
        if (IsEnemy)
            Enrage(wu, Buffs.AtkFinishAddFuZhuAngerValue);
        else if (Buffs.AtkFinishAddFuZhuAngerValue >= 1)
            GiveEach(wu, 1005);
    }

    static void HealEach(List<PlayerInfo> units, int value)
    {
        if (value >= 1)
            units.ForEach(unit => unit.AddAtkHp(value));
    }

    void AngryValueLostHpp()
    {
        if (Buffs.AngryValueLostHpp >= 1)
            PayWithLife(Math.Max(4, PlayerAngry / 50));
    }

    void AtkUseHpp() => PayWithLife(Buffs.AtkUseHpp);

    void AngrySkillUseHpp() => PayWithLife(Buffs.AngrySkillUseHpp);

    void PayWithLife(int percent)
    {
        if (percent >= 1)
            TakeLife(Percent.Of(percent, PlayerHPMax));
    }

    void AngryCutTeamMateAngryValue()
    {
        foreach (var unit in Team.Where(unit => Buffs.AngryCutTeamMateAngryValue >= 1 && unit.PlayerId != PlayerId))
            unit.ChangeAnger(-Buffs.AngryCutTeamMateAngryValue);
    }
}
