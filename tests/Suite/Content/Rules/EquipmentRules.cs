/*
 * Checks equipment along its references: a piece leads to its buff, a buff to effect texts and
 * fight buffs, and a grade of star 1 to the pool that hands out pieces of its part. Enchanting
 * rests on the Affixes table, which holds two kinds of rows told apart by id, and on the caps and
 * locks that go with it.
 */
namespace Halvex.Tests.Content;

/// <summary>Equipment, its grades, its buffs and its enchantments.</summary>
public class EquipmentRules : Rules
{
    /// <summary>
    /// Affix rows are numbered in blocks of this size, one for each of the five qualities 0 to 4.
    /// So ids 1 to 60 are affixes, and 61 to 65 are the scroll rows.
    /// </summary>
    const int AffixTypes = 12;

    /// <summary>The effects that do nothing, or harm the wearer.</summary>
    static readonly int[] Useless = [6, 7, 12, 17, 18, 33, 34, 37, 40, 42, 43, 47, 48, 50, 53, 54, 56, 57, 58, 59, 60, 61, 64, 65];

    protected override void Check()
    {
        CheckPieces();
        CheckGrades();
        CheckBuffs();
        CheckEnchanting();
        Sublimation.Needs(Ids.From(1, 100));
    }

    void CheckPieces()
    {
        // skillname is a copy of the buff's buffname, so renaming a buff means changing its pieces
        // too. A piece with hp, atk and def set has three stats and is refused.
        Equipment.Within(piece => piece.part, 1, 5)
            .Within(piece => piece.star, 1, 10)
            .Positive(piece => [piece.changenum, piece.open])
            .Written(piece => [piece.name, piece.icon, piece.skilldesc])
            .Refers(piece => piece.buffid, EquipmentBuffs.OrNone)
            .Each(piece => piece.skillname == EquipmentBuffs[piece.buffid].buffname, "skillname must be the buffname of its buff")
            .Each(piece => new[] { piece.hp, piece.atk, piece.intell, piece.def, piece.res, piece.technique }.Count(stat => stat != 0) <= 2,
                "enchantments are shown over every stat after the second");

        // The starter pieces.
        Equipment.Covers(piece => (piece.id, piece.part), Parts.Select(part => (50204 + 10 * part, part)));
    }

    void CheckGrades()
    {
        // Only the rows of star 1 have their pool checked, and a prize of another part is refused
        // in it.
        EquipmentGrades.Covers(grade => (grade.part, grade.star), Pairs(Parts, Ids.From(1, 10))).Refers(grade => grade.weaponid, Equipment);
        foreach (var grade in EquipmentGrades.Those(grade => grade.star == 1).Refers(grade => grade.lotteryid, Pools))
            Prizes(grade.lotteryid).Refers(model => model.itemID, Equipment.Those(piece => piece.part == grade.part, $"part {grade.part}"));

        // Nine steps join ten stars, so no row is asked for star 10.
        Breaks.Covers(step => (step.part, step.star), Pairs(Parts, Ids.From(1, 9))).Refers(step => step.itemid, BreakCosts);
        BreakCosts.Refers(cost => cost.replaceitemid, Goods).Refers(cost => [cost.itemid1, cost.itemid2, cost.itemid3], Goods.OrNone);
    }

    void CheckBuffs()
    {
        var effects = EquipmentBuffTexts.Those(effect => !Useless.Contains(effect.equipbufftype), "useful effects");
        // The first effect is required, while the second and third may be none. If one of the
        // three has an addbuff in the effect texts, the buff itself must name a fight buff. The
        // text of a first effect is held to one value here, although the check after this chain
        // gives effect texts two.
        EquipmentBuffs.Refers(buff => buff.bufftype1, effects)
            .Refers(buff => [buff.bufftype2, buff.bufftype3], effects.OrNone)
            .Refers(buff => buff.addbuff, FightBuffs.OrNone)
            .Each(buff => buff.addbuff != 0 || new[] { buff.bufftype1, buff.bufftype2, buff.bufftype3 }.All(id => effects[id].addbuff == 0),
                "its effect sets off a fight buff, but addbuff names none")
            .Formats(buff => effects[buff.bufftype1].desc, _ => 1, "the text of its first effect");
        EquipmentBuffTexts.Formats(effect => effect.desc, _ => 2);
    }

    void CheckEnchanting()
    {
        Affixes.Needs(Ids.From(1, 5 * AffixTypes + 5)).Each(affix => affix.valuemin <= affix.valuemax && affix.valuesplit >= 2,
            "valuemin must not pass valuemax, and valuesplit is 2 or more");
        // Quality 2 and type 3 give 2 * 12 + 3 = 27.
        Affixes.Those(affix => affix.id <= 5 * AffixTypes)
            .Each(affix => affix.id == affix.quality * AffixTypes + affix.type, "its id must be 12 times its quality plus its type")
            .Each(affix => affix.type != 1 || affix.price > 0, "type 1 carries the price of its quality");

        // The last five rows tell how many lines a scroll of each quality writes.
        Affixes.Those(lines => lines.id > 5 * AffixTypes).Within(lines => lines.valuemin, 1, 3).Within(lines => lines.valuemax, 1, 3);

        // Repeats do not help: the types 1, 2, 3, 4 and 4 count as four, too few for five
        // different lines.
        AffixCaps.Needs(Parts)
            .Lists(caps => caps.randomtype, new("the affix types 1 to 12", Ids.From(1, AffixTypes)))
            .Each(caps => Ids.In(caps.randomtype).Distinct().Count() >= 5, "three new lines beside two locked ones need five types")
            .Positive(caps => [caps.hp, caps.atk, caps.intell, caps.def, caps.res, caps.technique])
            .Positive(caps => [caps.hpp, caps.atkp, caps.intp, caps.defp, caps.resp, caps.techniquep]);
        AffixLocks.Needs(1, 2).Within(locks => locks.num, 1, 2).Refers(locks => locks.itemid, Goods);
        Sets.Refers(set => [set.buff1, set.buff2, set.buff3], EquipmentBuffs);
    }
}
