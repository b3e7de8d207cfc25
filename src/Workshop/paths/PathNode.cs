namespace Halvex.Workshop;

/// <summary>A square of the board or of the grid, with what the searches have noted on it.</summary>
public class PathNode(int x, int y, bool wall)
{
    public readonly int x = x, y = y;
    public bool isWall = wall;
    public int gCost, hCost;
    public PathNode? parent;

    public int fCost => gCost + hCost;

    /// <summary>Manhattan distance.</summary>
    public static int getDistanceNodes(PathNode a, PathNode b) => Math.Abs(a.x - b.x) + Math.Abs(a.y - b.y);
}

public static class PathNodes
{
    extension<T>(T[,] nodes) where T : PathNode
    {
        public IEnumerable<T> Each => nodes.Cast<T>();

        /// <summary>Those of these places that lie on the board.</summary>
        public IEnumerable<T> At(params (int X, int Y)[] places) =>
            from place in places
            where place.X >= 0 && place.X < nodes.GetLength(0) && place.Y >= 0 && place.Y < nodes.GetLength(1)
            select nodes[place.X, place.Y];

        public IEnumerable<T> getNeibourhood(T node) => nodes.At((node.x - 1, node.y), (node.x, node.y - 1), (node.x, node.y + 1), (node.x + 1, node.y));
    }
}
