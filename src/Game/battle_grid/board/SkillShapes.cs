/*
 * Turns a skill and the tile it is aimed at into the list of tiles to strike. A specialplace of 0
 * takes a plain area by place; other values lay a shape around the aim, or let the target search
 * pick units and take their tiles. The order of the list matters, and a tile may stand in it
 * twice.
 */
using static Halvex.HalvexStruct.SkillSpecialPlace;

namespace Halvex;

/// <summary>The tiles on which a skill lands, in the order in which it strikes them.</summary>
public sealed class SkillShapes(Battle battle)
{
    Board Board => battle.Board;

    public List<FloorManager> TilesOf(Skill skill, FloorManager aim, PlayerInfo caster)
    {
        // The second row lies beyond the aim as the caster sees it: from row 2 at row 5 it is row
        // 6. A caster level with the aim gets the row below.
        var behind = caster.PostionY < aim.PostionY ? 1 : -1;
        IEnumerable<FloorManager> tiles = (SkillSpecialPlace)skill.specialplace switch
        {
            0 => Plain(skill.place, aim),
            Line => [aim],
            SkillSpecialPlace.Row => Beside(aim, (-1, 0), (0, 0), (1, 0)),
            DoubleRow => Beside(aim, (-1, 0), (0, 0), (1, 0), (-1, behind), (0, behind), (1, behind)),
            OneDis => Beside(aim, (-1, 0), (0, -1), (0, 1)),  // never to the right
            TwoDis => Board.Around(aim, 2),
            AtkDis => Board.Around(aim, caster.PlayerAtkAction),
            SelfAndHpMin => Chosen().SelectMany(weakest => new[] { weakest, caster.PlayerFloorManager }),
            _ => Chosen(),
        };
        // The shapes are lazy until here. Copying them runs searches and random picks just once,
        // before any strike can move or remove a unit.
        return [.. tiles];

        IEnumerable<FloorManager> Chosen() => Choose(skill, aim, caster).Select(unit => unit.PlayerFloorManager);
    }

    /// <summary>
    /// 4 is the four neighbours, 5 adds the centre, and 8 is the ring of eight. What is left, 2 and
    /// 3 included, covers the full three by three.
    /// </summary>
    IEnumerable<FloorManager> Plain(int place, FloorManager aim) => place switch
    {
        <= 1 => [aim],
        4 => Board.Around(aim, 1),
        5 => Board.Diamond(aim, 1),
        8 => Board.Around(aim, 2, square: 1),
        _ => Board.Diamond(aim, 2, square: 1),
    };

    /// <summary>
    /// Places beyond the edge drop out and the others keep their order.
    /// </summary>
    IEnumerable<FloorManager> Beside(FloorManager aim, params (int X, int Y)[] offsets) =>
        offsets.Select(offset => Board.At(aim.PostionX + offset.X, aim.PostionY + offset.Y)).OfType<FloorManager>();

    // The shapes that pick units instead of covering an area.
    IEnumerable<PlayerInfo> Choose(Skill skill, FloorManager aim, PlayerInfo caster)
    {
        // Sorting is stable, so equals stay nearest first. TwoDisRandom draws anew each time and
        // can hit one unit repeatedly; with nobody near it falls through to the empty case.
        return (SkillSpecialPlace)skill.specialplace switch
        {
            MaxAtk => Strongest().Take(1),
            MaxTwoAtk => Strongest().Take(2),
            TwoDisMin or OneDisMin => Nearest(skill.dismax).Take(1),
            TwoDisLimit => Nearest(skill.dismax).Take(skill.maxcount),
            MaxAtkAndMaxHp => Nearest(2).OrderByDescending(unit => (unit.PlayerHP, unit.PlayerATK)).Take(2),
            MaxDamage => Nearest(1).OrderByDescending(unit => unit.PlayerATK).Take(1),
            SelfAndHpMin or OneDisMinHp => Nearest(1).OrderBy(unit => unit.PlayerHP).Take(1),
            TwoDisRandom when Nearest(2) is [_, ..] near => Enumerable.Range(0, skill.maxcount).Select(_ => Chance.Rules.OneOf(near)),
            TwoDisMinHp => Nearest(2).OrderBy(unit => unit.PlayerHP).Take(skill.maxcount),
            _ => [],
        };

        List<PlayerInfo> Strongest() => battle.Search.SearchMaxAtkEnemy(aim, skill.dismax, caster, skill);
        // The range limits columns and rows, while skill.dismax limits steps. Nearest(1) with a
        // dismax of 2 therefore includes the diagonal tiles.
        List<PlayerInfo> Nearest(int range) => battle.Search.SearchDisEnemy(aim, range, caster, skill);
    }
}
