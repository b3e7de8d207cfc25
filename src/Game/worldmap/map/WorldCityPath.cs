namespace Halvex;

/// <summary>Finds the way from one city to another.</summary>
public sealed class WorldCityPath(HalvexData tables)
{
    /// <summary>
    /// The shortest route through passable cities, with both its ends; of two equal ones, that by the neighbour who is listed first.
    /// Null when there is none, and from a city to itself.
    /// </summary>
    public List<int>? GetCityPath(int fromcity, int targetcity, IReadOnlyCollection<int> playercity)
    {
        HashSet<int> close = [fromcity];
        Queue<MovePoint> open = new([new(fromcity, null)]);
        while (open.TryDequeue(out var point))
        {
            foreach (var next in tables.getCityPathListInfo(point.cityid))
            {
                if (next != targetcity && !playercity.Contains(next) || !close.Add(next))
                    continue;
                if (next == targetcity)
                    return [.. point.pathlist, next];
                open.Enqueue(new(next, point));
            }
        }
        return null;
    }

    /// <summary>A city that the search has reached, and the point that it came from.</summary>
    sealed record MovePoint(int cityid, MovePoint? parent)
    {
        public List<int> pathlist => [.. parent?.pathlist ?? [], cityid];
    }

    // Nothing in the game calls these.

    public sealed class Node(string name)
    {
        public string Name => name;
        public List<Node> RelationNodes { get; } = [];
    }

    /// <summary>Lists every route between two cities that passes none twice. On a whole map these are very many.</summary>
    public sealed class Program(IEnumerable<int> cities, Func<int, IEnumerable<int>> neighbours)
    {
        /// <summary>The routes that were found, each from its end back to its start.</summary>
        public readonly List<Node[]> sers = [];

        readonly Stack<Node> stack = [];

        public void Main(int from, int target)
        {
            var nodes = cities.ToDictionary(city => city, city => new Node($"node{city}"));
            foreach (var (city, node) in nodes)
                node.RelationNodes.AddRange(neighbours(city).Select(next => nodes[next]));
            GetPaths(nodes[from], nodes[target]);
        }

        void GetPaths(Node cNode, Node eNode)
        {
            stack.Push(cNode);
            if (cNode == eNode)
                ShowAndSavePath();
            else
                cNode.RelationNodes.FindAll(next => !IsNodeInStack(next)).ForEach(next => GetPaths(next, eNode));
            stack.Pop();
        }

        bool IsNodeInStack(Node node) => stack.Contains(node);

        void ShowAndSavePath()
        {
            sers.Add([.. stack]);
            Log.Info(string.Join("->", stack.Select(node => node.Name)));
        }
    }

    /// <summary>Numbers the cities of a route, each at its place on the map.</summary>
    public void check(List<int> route, Action<Vector2, int> mark)
    {
        foreach (var (index, city) in route.Index())
            mark(tables.getWorldMapCityInfo(city).Place, index);
    }
}
