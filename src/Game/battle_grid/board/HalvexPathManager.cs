namespace Halvex;

/// <summary>Finds ways over the board, without diagonal steps. It prefers what is nearer the goal, so its way is not always the shortest.</summary>
public sealed class HalvexPathManager
{
    Board board = Board.None;

    public static int getDistanceNodes(FloorManager a, FloorManager b) => Math.Abs(a.PostionX - b.PostionX) + Math.Abs(a.PostionY - b.PostionY);

    public void SetPath(Board field) => board = field;

    /// <summary>The tiles after the start, up to the end, on which somebody may stand. Null when walls and units bar every way.</summary>
    public List<FloorManager>? FindingPath(FloorManager startNode, FloorManager endNode) =>
        Search(startNode, endNode, tile => getNeibourhood(tile, endNode));

    public List<FloorManager>? FindingPathIgnorePlayer(FloorManager startNode, FloorManager endNode) => Search(startNode, endNode, getEnemy);

    /// <summary>The tiles within a range on which an opponent of that side stands.</summary>
    public IEnumerable<FloorManager> SearchEnemy(FloorManager from, int range, PlayerType playertype) =>
        board.Around(from, range).Where(tile => tile.playerinfo is { } unit && unit.IsEnemy != (playertype == PlayerType.Enemy));

    IEnumerable<FloorManager> getNeibourhood(FloorManager tile, FloorManager targetNode) =>
        getEnemy(tile).Where(next => next.FloorState || next == targetNode);

    IEnumerable<FloorManager> getEnemy(FloorManager tile) => getNeibourhood(tile).Where(next => !next.Wall);

    IEnumerable<FloorManager> getNeibourhood(FloorManager node) => board.Around(node, 1);

    static List<FloorManager>? Search(FloorManager start, FloorManager end, Func<FloorManager, IEnumerable<FloorManager>> neighbours)
    {
        List<FloorManager> open = [start];
        HashSet<FloorManager> closed = [];
        start.gCost = 0;
        while (open.Count > 0)
        {
            var current = MostPromising(open);
            if (current == end)
                return generatePath(start, end);
            open.Remove(current);
            closed.Add(current);

            foreach (var next in neighbours(current))
            {
                var isOpen = open.Contains(next);
                if (closed.Contains(next) || (isOpen && current.gCost + 1 >= next.gCost))
                    continue;
                (next.gCost, next.hCost, next.parent) = (current.gCost + 1, getDistanceNodes(next, end), current);
                if (!isOpen)
                    open.Add(next);
            }
        }
        return null;
    }

    static FloorManager MostPromising(List<FloorManager> open) =>
        open.Aggregate((best, tile) => tile.fCost <= best.fCost && tile.hCost < best.hCost ? tile : best);

    static List<FloorManager> generatePath(FloorManager start, FloorManager end)
    {
        List<FloorManager> path = [];
        for (var tile = end; tile != start; tile = tile.parent!)
            path.Add(tile);
        path.Reverse();
        return path;
    }

    // Nothing in the game calls these.

    /// <summary>Lights a way and numbers its steps, to look at it.</summary>
    public static void updatePath(List<FloorManager> path)
    {
        Log.Info($"updatePath {string.Join(' ', path)}");
        updatePath2(path);
    }

    static void updatePath2(List<FloorManager> path)
    {
        foreach (var tile in path)
        {
            tile.GetType(FloorManager.MoveMark);
            tile.FCost();
        }
    }
}
