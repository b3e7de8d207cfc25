namespace Halvex;

/// <summary>Casts the run's active cards and spells as they fall due, and knows which effect each of them has on the field.</summary>
[KnowsPanels]
public sealed class CardCaster
{
    const int LastStand = 21044;
    const int SpellPool = 5044, FreezeSpell = 31012, SpoiltSpell = 31015, InsightSpell = 31018;
    const float SecondsAfterSpoiltSpell = 1;

    readonly CardRota rota = new(AutoUseSkill);
    float _spellautotime;

    static HalvexData Tables => HalvexManager.instance.gamedata;
    static AutoRotation Battle => AutoRotation.instance;

    public void Reset()
    {
        rota.Reset();
        _spellautotime = 0;
    }

    public void Refill(CardHand hand) => rota.Refill(
        from held in hand.skilllist.Values
        let card = Tables.getArrowSkillCardInfo(held.cardid)
        select new PlayerUseSkillInfo { skillid = held.cardid, skilltime = card.skillcd, mana = card.mana, level = held.level });

    public void Advance(float seconds)
    {
        rota.Advance(seconds);
        if (Battle.passivebuff.AddSpeelCount < 1)
            return;
        if (_spellautotime > 0)
            _spellautotime -= seconds;
        else
            AutoUseSpell();
    }

    // A lack of mana uses up the turn; a last stand that must wait leaves it to the next card.
    static bool AutoUseSkill(PlayerUseSkillInfo turn)
    {
        var card = Tables.getArrowSkillCardInfo(turn.skillid);
        if (Battle.Mana < turn.mana)
        {
            Battle.Announce($"{card.ColouredName} 法力不足");
            return true;
        }
        if (card.id == LastStand && MathF.Ceiling(card.ValueAt(turn.level)) is var least && Battle.GetHpPercent() < least)
        {
            Battle.Announce($"{card.ColouredName} 生命值低于:{least}%");
            return false;
        }

        Cast(card, turn.level);
        Battle.Announce($"{card.ColouredName} LV:{turn.level}");
        return true;
    }

    public static void Cast(ArrowSkillCardInfo card, int level)
    {
        Battle.Mana -= card.mana;
        Log.Info($"AddSkill {card.name} {level}");
        AddSkill(card.id, (int)card.ValueAt(level), (int)card.SecondValueAt(level), (int)card.SecondsAt(level), card.swordid);
    }

    static void AddSkill(int card, int first, int second, int seconds, int sword)
    {
        switch (card)
        {
            case 21001: Battle.CardSkillSwordAllEnemy(first, 10, 0); break;
            case 21002: Battle.CardSkillLinkAllEnemy(first, second, sword); break;
            case 21003: Battle.CardSkillBoomAllEnemy(first, second, sword); break;
            case 21009: Battle.CardSkillPushEnemy(first, second); break;
            case 21014: Battle.CardSkillSwordOutEnemy(first, second, sword); break;
            case 21023: Battle.CardSkillSwordAllEnemy(first, second, 0); goto default;
            case 21024 or 21038 or 21039: Battle.CardLinkSwordEnemy(card, first, second, sword); break;
            case 21025: Battle.CardSkillFireSwordAllEnemy(first); break;
            case 21027: Battle.CardSkillTornadoEnemy(first, second, seconds); break;
            case 21031 or 21032 or 21033 or 21035 or 21036 or 21037: Battle.CardSkillSwordAllEnemy(first, second, sword); break;
            case 21040: Battle.CardSkillSwordAllOutEnemy(first, second, sword); break;
            case 21042: Battle.CardSkillSwordAllBigEnemy(first, second); break;
            default: Battle.AddSkillBuff(card); break;
        }
    }

    public static int DrawSpell() => HalvexManager.instance.mainCityManager.LotteryItem(SpellPool).itemid;

    void AutoUseSpell()
    {
        var spell = DrawSpell();
        _spellautotime = spell == SpoiltSpell ? SecondsAfterSpoiltSpell : Tables.getArrowSkillCardInfo(CardRules.SpellCard).skillcd;
        CastSpell(spell);
    }

    public static void CastSpell(int spellid)
    {
        var (card, spell) = (Tables.getArrowSkillCardInfo(CardRules.SpellCard), Tables.getArrowSpellCardInfo(spellid));
        Battle.Announce($"{card.ColouredName} ：{string.Format(ChineseConfig.TextColor[spell.quality], spell.name)}");
        switch (spell.id)
        {
            case 0 or SpoiltSpell: break;
            case FreezeSpell: Battle.FrozenAllEnemy(); break;
            case InsightSpell: Battle.AddSpellRandomLevel(spell.id); break;
            default: Battle.AddSpellBuff(spell.id); break;
        }
    }
}
