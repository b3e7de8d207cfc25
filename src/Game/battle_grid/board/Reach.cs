namespace Halvex;

/// <summary>Where a unit can walk: the free tiles of its diamond to which a way leads that touches the diamond's rim only with its end.</summary>
public sealed class Reach
{
    /// <summary>The tiles of the rim stand here twice, and so are chosen twice as often.</summary>
    public readonly List<FloorManager> listopen = [];

    readonly Board board;
    readonly FloorManager start;
    readonly int distance;

    public Reach(Board board, PlayerInfo unit)
    {
        (this.board, start, distance) = (board, unit.PlayerFloorManager, unit.PlayerAction);
        FindPath(start);
    }

    void FindPath(FloorManager from)
    {
        if (MoveStep(from) < 1)
        {
            // A hero who can't take a step has no way at all: on his own tile he would strike himself.
            if (from != start)
                listopen.Add(from);
            return;
        }
        foreach (var tile in getNeibourhood(from).Where(tile => !listopen.Contains(tile)))
        {
            listopen.Add(tile);
            FindPath(tile);
        }
    }

    IEnumerable<FloorManager> getNeibourhood(FloorManager from) => board.Around(from, 1).Where(tile => !tile.Wall && tile.FloorState);

    int MoveStep(FloorManager tile) => distance - HalvexPathManager.getDistanceNodes(start, tile);
}
