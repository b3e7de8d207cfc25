namespace Halvex;

// The hero's values, and the cards and spells that raise them.
public partial class AutoRotation
{
    const int SpellCard = CardRules.SpellCard, LifeIntoAttack = 10056, StepsBetweenTicks = 5;

    int skillcoutinuetime;  // physics steps until the timed buffs are counted down

    public HeroValues Values { get; private set; } = new(Game.gamedata, default, _ => 0);

    public ArrowSkillBuff skillbuff => Values.skillValueInfos.Totals;
    public ArrowSkillBuff passivebuff => Values.passiveValueInfos.Totals;
    public float Arrowatk => Values.Arrowatk;
    public float ArrowRange => Values.ArrowRange;

    public float GetArrowInfo(int type) => Values[(ArrowLevelUpType)type];

    /// <summary>Takes in the passive cards that the run holds now.</summary>
    public void UpdatePassiveData()
    {
        Values.passiveValueInfos.Clear();
        foreach (var card in fightSkillManager.passivelist.Values)
        {
            foreach (var buff in Game.gamedata.GetListInt(Game.gamedata.getArrowSkillCardInfo(card.cardid).passivebufflist))
                Values.passiveValueInfos.Add(buff, card.level);
        }
        Values.UpdateArrowPassiveSkillBuff();
    }

    public void AddSkillBuff(int cardid)
    {
        var (card, level) = (Game.gamedata.getArrowSkillCardInfo(cardid), LevelInRun(cardid));
        var seconds = card.SecondsAt(level);
        var buffs = Game.gamedata.GetListInt(card.bufflist);
        foreach (var buff in buffs)
            Values.skillValueInfos.Add(buff, level, seconds, buff == LifeIntoAttack ? Sacrifice((int)card.SecondValueAt(level)) : null);
        if (buffs.Count > 0)
            arrowUIManager.AddArrowSkillCard(cardid, seconds);
        Empowered(buffs);
    }

    public void AddSpellBuff(int cardid)
    {
        var (spell, level) = (Game.gamedata.getArrowSpellCardInfo(cardid), fightSkillManager.getPlayerArrowPassiveCardInfo(SpellCard).level);
        var seconds = spell.timebase + spell.timeadd * level;
        var buffs = Game.gamedata.GetListInt(spell.bufflist);
        foreach (var buff in buffs)
            Values.skillValueInfos.Add(buff, level, seconds);
        if (buffs.Count > 0)
            arrowUIManager.AddArrowSpellSkill(cardid, seconds);
        Empowered(buffs);
    }

    /// <summary>This one grows with the leader's talent, not with the card's level in the run.</summary>
    public void AddSpellRandomLevel(int cardid)
    {
        var spell = Game.gamedata.getArrowSpellCardInfo(cardid);
        var talent = Game.Collections.Talents.getPlayerArrowSkillCardInfo(SpellCard).level;
        var line = Chance.Rules.Range(1, (int)ArrowLevelUpType.LuckStonePass + 1);
        Values.AddBattleLevels(line, (int)(spell.basevalue + spell.addvalue * talent));
        Empowered(buffs: []);
    }

    void InitArrowInfo(PlayerInfo unit)
    {
        var records = Game.Collections.Records.playerRecordAddInfo;
        HeroGifts gifts = new(unit.PlayerATK, unit.PlayerHP, unit.PlayerTechnique, unit.PlayerCityDamage, unit.PlayerDamageAdd, unit.PlayerDamageRemit)
        {
            TowerDef = TowerDef,
            RecordAttack = records.atk,
            RecordLife = records.hp,
        };
        Values = new(Game.gamedata, gifts, static line => Game.Collections.Research.GetPlayerArrowInfo(line).level);
        skillcoutinuetime = StepsBetweenTicks;
        UpdatePassiveData();
    }

    int LevelInRun(int cardid) => fightSkillManager.getPlayerArrowSkillCardInfo(cardid).level;

    // All his life but one point, for so many per cent of it.
    float Sacrifice(int percent)
    {
        var gained = MathF.Floor((TowerHp - 1) * percent / 100);
        TowerHp = 1;
        return gained;
    }

    // The first buff is the one that a card is known for.
    void Empowered(List<int> buffs)
    {
        Values.UpdateArrowSkillBuff();
        drama.Empower(Effect.OfBuff((ArrowSkillBuffType)Game.gamedata.getArrowBuffInfo(buffs.FirstOrDefault()).bufftype1));
    }

    void SkillBuffTurn()
    {
        if (--skillcoutinuetime > 0)
            return;
        skillcoutinuetime = StepsBetweenTicks;
        if (Values.skillValueInfos.CountDown(StepsBetweenTicks * Clock.StepLength))
            Values.UpdateArrowSkillBuff();
    }

    // Nothing in the game calls these.

    public PlayerArrowInfo GetFightPlayerArrowInfo(int arrowidx) => Values.BattleLevelOf(arrowidx);

    /// <summary>Adds levels for this run.</summary>
    public void SetFightPlayerArrowLevel(int arrowidx, int level) => Values.AddBattleLevels(arrowidx, level);
    public void RefreshArrowInfo(int type) => Values.Refresh(type);
}
