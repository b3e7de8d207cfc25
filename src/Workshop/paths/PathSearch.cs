namespace Halvex.Workshop;

/// <summary>The A* of the board and of the grid. A way of more than <paramref name="longest"/> steps counts as none.</summary>
public sealed class PathSearch<T>(T[,] nodes, int longest = int.MaxValue) where T : PathNode
{
    /// <summary>Nodes that the last search has examined.</summary>
    public int looktime;

    /// <summary>The path without its start, empty when there is none; and the nodes that were left open.</summary>
    public (List<T> Path, List<T> Open) FindingPath(T start, T end)
    {
        (looktime, start.gCost) = (0, 0);
        List<T> open = [start];
        HashSet<T> closed = [];
        while (open.Count > 0)
        {
            // Not quite the cheapest: a later node must also be nearer to the end.
            var current = open.Aggregate((best, node) => node.fCost <= best.fCost && node.hCost < best.hCost ? node : best);
            looktime++;
            open.Remove(current);
            closed.Add(current);
            if (current == end)
                return (generatePath(start, end.gCost > longest ? null : end), open);

            foreach (var next in nodes.getNeibourhood(current).Where(node => !node.isWall && !closed.Contains(node)))
                Reach(next, current, end, open);
        }
        return (generatePath(start, null), open);
    }

    void Reach(T next, T current, T end, List<T> open)
    {
        looktime++;
        var (cost, isOpen) = (current.gCost + PathNode.getDistanceNodes(current, next), open.Contains(next));
        if (cost < next.gCost || !isOpen)
            (next.gCost, next.hCost, next.parent) = (cost, PathNode.getDistanceNodes(next, end), current);
        if (!isOpen)
            open.Add(next);
    }

    List<T> generatePath(T start, T? end)
    {
        Log.Info(looktime + " ");
        List<T> path = [];
        for (var node = end; node != null && node != start; node = (T?)node.parent)
            path.Insert(0, node);
        Log.Info(end == null ? "无路径可用" : "寻找路径成功");
        return path;
    }
}
