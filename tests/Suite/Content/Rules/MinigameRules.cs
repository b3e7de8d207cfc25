/*
 * Checks the tables of two separate minigames. The wheel has levels, experience, skills, buffs,
 * equipment and talents that refer to one another, and CheckWheelBuffs follows those references.
 * The powder-keg game needs its cards and its other players, who must also be heroes.
 */
namespace Halvex.Tests.Content;

/// <summary>The wheel of thunder and the powder-keg game.</summary>
public class MinigameRules : Rules
{
    const int FirstRow = 3001;

    /// <summary>
    /// The highest turn of any level decides how many rows are needed: with 10 turns at most, rows
    /// 3001 to 3011. DefaultIfEmpty keeps Max from throwing on an empty table, and row 3001 is then
    /// still demanded.
    /// </summary>
    protected override void Check()
    {
        // The levels serve as turns too: turn n reads row 3001 + n.
        WheelLevels.Needs(Ids.From(FirstRow, FirstRow + WheelLevels.Select(level => level.turn).DefaultIfEmpty().Max()))
            .Written(level => [level.name, level.desc])
            .Positive(level => [level.damage, level.turn, level.addpoint])
            .Within(level => level.limitmin, 1, 7);
        WheelExperience.Needs(FirstRow).Refers(row => row.nextlevel, WheelExperience.OrNone).Positive(row => [row.exp, row.hp, row.mp]);
        WheelSkills.Needs(Ids.From(10001, 10004)).Written(skill => [skill.name, skill.desc]);
        CheckWheelBuffs();
        Items.Needs(20096);  // the stake

        PowderKegCards.Needs(Ids.From(10001, 10012)).Written(card => [card.name, card.desc, card.news]).Within(card => card.color, 0, 5).Positive(card => [card.num]);
        // The table must have one row fewer than there are seats, so a change of KegGame.Seats
        // needs a change here too.
        PowderKegPlayers.Holds(PowderKegPlayers.Count() == KegGame.Seats - 1, "one sits on each of the other seats")
            .Refers(player => player.id, Heroes)
            .Written(player => [player.sits, player.strikes, player.covers, player.douses, player.falls, player.wins]);
    }

    void CheckWheelBuffs()
    {
        WheelBuffs.Within(buff => buff.bufftype1, 1, 30).Positive(buff => [buff.value1base]);
        // The reference must run both ways: a missdeath buff 25 with value1base 4005 needs 25 in
        // the bufflist of piece 4005.
        WheelBuffs.Those(buff => buff.bufftype1 == (int)RouletteSkillBuffType.missdeath)
            .Each(doll => Ids.In(WheelEquipment[doll.value1base].bufflist).Contains(doll.id), "value1base is the piece that bears it and breaks");

        WheelEquipment.Needs(Ids.From(4001, 4040))
            .Written(piece => [piece.name, piece.desc])
            .Lists(piece => piece.bufflist, WheelBuffs)
            .Within(piece => piece.part, 1, 5)
            .Each(piece => piece.sell < piece.price, "it must sell for less than its price");
        // Position is compared as a pair, so talents may share a posx or a posy but not both.
        WheelTalents.Holds(WheelTalents.Any(), "the panel needs a talent to open")
            .Written(talent => [talent.name, talent.desc])
            .Unique(talent => (talent.posx, talent.posy))
            .Lists(talent => talent.bufflist, WheelBuffs.OrNone)
            .Lists(talent => talent.unlock, WheelTalents.OrNone)
            .Refers(talent => talent.skill, WheelSkills.OrNone);
    }
}
