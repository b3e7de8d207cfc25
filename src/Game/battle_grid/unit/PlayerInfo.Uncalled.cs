namespace Halvex;

// Nothing in the game calls these.
public partial class PlayerInfo
{
    public int PlayerDebuffDefence { get => field + Buffs.DebuffDefence; set; }

    /// <summary>The profession's bare stats plus these. Life keeps its share of the maximum.</summary>
    public void InitEquip(StrengthenInfo by)
    {
        UpdateProInfoValue(Tables.getProfessionInfo(PlayerProfession));
        var share = (float)PlayerHP / PlayerHPMax;
        Raise(by);
        PlayerHP = Math.Min(Percent.Up(share * PlayerHPMax), PlayerHPMax);
    }

    public void AngryFightBuffTurn() => CountDown(ByAngerSkill);

    /// <summary>Counts down one buff. The totals stay as they are until the next change, and an entry that moves up is passed over.</summary>
    public void BuffTurnId(int id)
    {
        for (var i = 0; i < fightbuffValueInfos.Count; i++)
        {
            if (fightbuffValueInfos[i].buffid == id && --fightbuffValueInfos[i].continuetime <= 0)
                fightbuffValueInfos.RemoveAt(i);
        }
    }

    public void EnemyAtkOrAngry() => Enrage([this], Buffs.EnemyAtkSkillAngryAdd);
    public bool CheckLinkXunYULive() => CheckHeroLive(XunYu);
    public bool CheckLinkXunYOULive() => CheckHeroLive(XunYou);
    public bool ChekcFireType() => Buffs.FireIgnorgeDamage >= 1;

    /// <summary>What could follow an anger skill. No hero's text promises it.</summary>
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

    public List<string> GetSkillNameList() => KnownSkills().ConvertAll(skill => skill.name);

    static void HealEach(List<PlayerInfo> units, int value)
    {
        if (value >= 1)
            units.ForEach(unit => unit.AddAtkHp(value));
    }

    void AngrySkillUseHpp() => PayWithLife(Buffs.AngrySkillUseHpp);

    void AngryCutTeamMateAngryValue()
    {
        foreach (var unit in Team.Where(unit => Buffs.AngryCutTeamMateAngryValue >= 1 && unit.PlayerId != PlayerId))
            unit.ChangeAnger(-Buffs.AngryCutTeamMateAngryValue);
    }
}
