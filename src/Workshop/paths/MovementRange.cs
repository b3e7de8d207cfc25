using NodeItem = Halvex.Workshop.AStarManager.NodeItem;

namespace Halvex.Workshop;

/// <summary>The tiles that a unit reaches. The budget is measured from the start as if there were no walls, so it reaches behind them.</summary>
public sealed class MovementRange
{
    /// <summary>The range; the tiles at its edge are in it twice.</summary>
    public readonly List<NodeItem> listopen = [];

    public readonly List<NodeItem> listclose = [];

    /// <summary>Neighbours visited.</summary>
    public int cout;

    readonly NodeItem[,] nodelist;
    readonly NodeItem start;
    readonly int distance;

    public MovementRange(NodeItem[,] nodelist, NodeItem start, int distance)
    {
        (this.nodelist, this.start, this.distance) = (nodelist, start, distance);
        start.movestep = distance;
        listclose.Add(start);
        FindPath(start.x, start.y);
    }

    void FindPath(int x, int y)
    {
        foreach (var next in getNeibourhood(x, y))
        {
            cout++;
            if (listopen.Contains(next))
                continue;
            listopen.Add(next);
            FindPath(next.x, next.y);
        }
    }

    List<NodeItem> getNeibourhood(int x, int y)
    {
        var own = nodelist[x, y];
        Log.Info("movestep " + Remaining(own));
        if (Remaining(own) < 1 && !own.isWall)
        {
            listopen.Add(own);
            return [];
        }

        var around = nodelist.At((x - 1, y), (x, y - 1), (x, y), (x, y + 1), (x + 1, y)).Where(node => !node.isWall).ToList();
        around.ForEach(node => node.movestep = Remaining(node));
        listclose.AddRange(around);
        return around.FindAll(node => node.movestep >= 0);
    }

    int Remaining(NodeItem node) => distance - PathNode.getDistanceNodes(node, start);
}
