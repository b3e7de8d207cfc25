namespace Halvex;

/// <summary>Where a unit of automatic play goes when it has nobody to strike.</summary>
public sealed class Marching(Battle battle)
{
    HalvexPathManager Paths => battle.halvexpathmanager;

    /// <summary>Into range of an opponent if it can, else as far towards one as it gets. Null: it stays.</summary>
    public FloorManager? AutoMove(PlayerInfo unit)
    {
        var listopen = new Reach(battle.Board, unit).listopen;
        var autolist = listopen.FindAll(tile => battle.Search.SearchEnemy(tile, unit).Count > 0);
        if (autolist.Count > 0)
            return MoverRandom(autolist);
        if (listopen.Count == 0 || (unit.IsEnemy && unit.PlayerMoveMode != PlayerInfo.Approaches))
            return null;

        var way = WayToOpponent(unit, Paths.FindingPath) ?? WayToOpponent(unit, Paths.FindingPathIgnorePlayer);
        return way?.FindLast(listopen.Contains);
    }

    static FloorManager MoverRandom(List<FloorManager> autolist) => Chance.Rules.OneOf(autolist);

    // Enemies all make for the first hero. Heroes take the first enemy to whom a way leads, and rally when there is none left.
    List<FloorManager>? WayToOpponent(PlayerInfo unit, Func<FloorManager, FloorManager, List<FloorManager>?> search) =>
        (unit.IsEnemy || battle.EnemyList.Count == 0 ? battle.Playerlist.Take(1) : battle.EnemyList)
            .Select(goal => search(unit.PlayerFloorManager, goal.PlayerFloorManager))
            .FirstOrDefault(way => way is { Count: > 0 });
}
