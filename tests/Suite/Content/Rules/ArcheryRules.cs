/*
 * Checks the archery tables in five passes that hand nothing to each other. The views ActiveCards
 * and PassiveCards feed both the recipes and the draw pools. Through BuffsOf, effects are held to
 * two lists, WhileCast for timed buffs and Always for passive ones. The ids that the battle plays
 * by number stand in arrays here, which exempt them from the rule that casting needs a buff.
 */
using static Halvex.HalvexStruct.ArrowSkillBuffType;

namespace Halvex.Tests.Content;

/// <summary>Research, cards and spells of the archery battle.</summary>
public class ArcheryRules : Rules
{
    /// <summary>
    /// The effects allowed in the bufflist of a card or spell. AddAtkSpeed, AddCrit and
    /// AddCritDamage are in the passive list too; the others here are refused there.
    /// </summary>
    static readonly ArrowSkillBuffType[] WhileCast =
    [
        AddAtkSpeed, AddCrit, AddCritDamage, DamageAdd, AddBroken, AddLuck, AddLuckStone, AddTrueDamage, OneHitKill, AddEnemyCreateSpeed,
        UseSword, DefendDeath, AddAtk, Unmatched, AsSword, AddSpeed, AllHpToAtk,
    ];

    static readonly ArrowSkillBuffType[] Always =
    [
        BoomDamage, BoomChance, BoomDis, EveryFrozenSpace, FrozenDamace, Max2ReflectChange, ReflectCount, SwordArray, SwordArrayDamage,
        ReflectShield, AtkAddHp, AddAtkSpeed, AddCrit, AddHpReq, AddMana, AddManaReq, AddAtkRange, AddHpMax, AddCritDamage, AddSpeelCount,
        RemitAndDef,
    ];

    // The battle plays these by number. All other cards and spells act through their buffs alone.
    static readonly int[] CardsOfOneValue = [21001, 21025, 21032], SpellsWithAnAct = [31012, 31015, 31018];
    /// <summary>
    /// These rows must exist and have a positive basevalue2, and an active one may go without a
    /// bufflist.
    /// </summary>
    static readonly int[] CardsOfTwoValues =
        [21002, 21003, 21009, 21014, 21023, 21024, 21027, 21031, 21033, 21035, 21036, 21037, 21038, 21039, 21040, 21042];

    Sheet<ArrowSkillCardInfo> ActiveCards => Cards.Those(card => card is { compsetype: 1, skilltype: 1 }, "ordinary active cards");

    Sheet<ArrowSkillCardInfo> PassiveCards => Cards.Those(card => card is { compsetype: 1, skilltype: 0 }, "ordinary passive cards");

    protected override void Check()
    {
        CheckResearch();
        CheckCards();
        CheckCompositions();
        CheckSpells();
        CheckDraws();
    }

    void CheckResearch()
    {
        // The unlock rule halves the number of lines in the same group with a lower unlock, rounds
        // down and adds 1. With two lines at unlock 1, a third may have 2. With a single one, 1 /
        // 2 + 1 is 1, so an unlock of 2 is refused.
        Research.Needs(Ids.From(1, 20))
            .Each(line => line.type == line.id, "type must repeat the id")
            .Within(line => line.group, 1, 3)
            .Each(line => line.unlock <= Research.Count(other => other.group == line.group && other.unlock < line.unlock) / 2 + 1,
                "it can never be unlocked: each earlier step of its tab needs two lines")
            .Each(line => line.id is not (2 or 7 or 9 or 11 or 15 or 16 or 19) || line.basevalue > 0, "no run works with this value at 0")
            .Holds(Research[(int)ArrowLevelUpType.ArrowRange].basevalue > 2, "the range must reach beyond 2, where enemies stop")
            .Holds(Cards.All(card => card.mana <= Research[(int)ArrowLevelUpType.Mana].basevalue), "the first mana must pay for any card");

        // The formula that stands in for a missing price is negative at the first levels.
        ResearchPrices.Needs(Ids.From(0, 10)).Positive(price => [price.stone, price.luck]);
    }

    void CheckCards()
    {
        // Both arrays are part of the required ids, so a row taken out of the table must leave its
        // array too. A buff that averts death holds one card's id in value1base, so two cards
        // cannot share it: a buff with 21004 there is refused in the list of 21013.
        Cards.Needs([21004, 21013, 21022, 21044, .. CardsOfOneValue, .. CardsOfTwoValues])
            .Written(card => [card.name, card.desc, card.desc1])
            .Within(card => card.skilltype, 0, 1)
            .Within(card => card.quality, 0, 5)
            .Each(card => card is { compsetype: 1, showtype: 0 } or { compsetype: 0, showtype: 1, skilltype: 1 },
                "a card is ordinary (compsetype 1), or composed, active and hidden (showtype 1)")
            .Positive(card => [card.skillcd, card.brokennum])
            .Refers(card => card.brokenid, Goods)
            .Formats(card => card.desc, _ => 0)
            .Formats(card => card.desc1, ValuesShown)
            .Lists(card => card.bufflist, BuffsOf(WhileCast, "timed effects"))
            .Lists(card => card.passivebufflist, BuffsOf(Always, "passive effects"))
            .Each(card => card.bufflist == "" || card is { skilltype: 1, timebase: > 0 }, "a bufflist needs an active card and a time")
            .Each(card => card.passivebufflist != "" == (card.skilltype == 0), "passive cards, and only they, have a passivebufflist")
            .Each(card => Ids.In(card.bufflist).All(id => CardBuffs[id].bufftype1 != (int)DefendDeath || CardBuffs[id].value1base == card.id),
                "a buff that averts death holds the id of its card as its value");

        Cards.Those(card => CardsOfTwoValues.Contains(card.id)).Positive(card => [card.basevalue2]);
        // With an empty bufflist a card acts through its number alone, so a new card that the
        // battle plays this way has to be entered in one of the two arrays.
        Cards.Those(card => card.skilltype == 1 && card.bufflist == "")
            .Each(card => CardsOfOneValue.Contains(card.id) || CardsOfTwoValues.Contains(card.id), "casting it does nothing");
        CardBuffs.Needs(10044, 10045, 10056);
        // Level 9 leads to 10, and level 10 ends the chain with 0.
        CardLevels.Needs(Ids.From(1, 10)).Each(step => step.next == (step.level < 10 ? step.level + 1 : 0), "levels follow each other up to 10");
    }

    void CheckCompositions()
    {
        var composed = Cards.Those(card => card.compsetype == 0, "composed cards");
        // Unique and Covers on targetid together ask for one recipe per composed card: without
        // Covers a card could have none, without Unique it could have two.
        Compositions.Refers(recipe => recipe.composeid1, ActiveCards)
            .Refers(recipe => recipe.composeid2, PassiveCards)
            .Refers(recipe => recipe.targetid, composed)
            .Unique(recipe => recipe.targetid)
            .Covers(recipe => recipe.targetid, composed.Keys);
    }

    /// <summary>
    /// Spells draw on the same timed effects as cards. Their desc1 gets a second value when
    /// basevalue2 is not 0, whereas an active card gets two either way.
    /// </summary>
    void CheckSpells() =>
        Spells.Needs(SpellsWithAnAct)
            .Lists(spell => spell.bufflist, BuffsOf(WhileCast, "timed effects"))
            .Formats(spell => spell.desc1, spell => spell.basevalue2 != 0 ? 2 : 1)
            .Each(spell => SpellsWithAnAct.Contains(spell.id) || spell is { bufflist: not "", timebase: > 0 }, "casting it does nothing");

    void CheckDraws()
    {
        // A drawn enemy or boss is looked up among the heroes, and one whose skin is 0 is refused.
        var withALook = Heroes.Those(hero => hero.skin != 0, "heroes with a skin");
        Pools.Needs(5034, 5035, 5041, 5044, 5045, 5046, 5047);
        Prizes(5034).Refers(enemy => enemy.itemID, withALook);
        Prizes(5035).Refers(boss => boss.itemID, withALook);
        Prizes(5041).Refers(card => card.itemID, Cards.Those(card => card.showtype == 0, "cards on offer"));
        Prizes(5044).Refers(spell => spell.itemID, Spells);
        Prizes(5047).Refers(prize => prize.itemID, Goods);

        // Cards already held are left out within one sub-pool only; an exhausted one yields card 0.
        foreach (var (pool, cards) in new[] { (5045, ActiveCards), (5046, PassiveCards) })
            Prizes(pool).Refers(card => card.itemID, cards)
                .Holds(Pools.Group(pool).Count() == 1 && Prizes(pool).Count() >= 12, $"pool {pool} needs one sub-pool of twelve cards or more");
    }

    /// <summary>
    /// A buff is judged by its bufftype1 alone, so an id can be refused although its row exists,
    /// when the effect belongs to the other list.
    /// </summary>
    Ids BuffsOf(ArrowSkillBuffType[] effects, string name) =>
        CardBuffs.Those(buff => effects.Contains((ArrowSkillBuffType)buff.bufftype1), name);

    /// <summary>
    /// A passive card with basevalue2 at 0 gets one value. An active card gets two even then.
    /// </summary>
    static int ValuesShown(ArrowSkillCardInfo card) => card is { skilltype: 0, basevalue2: 0 } ? 1 : 2;
}
