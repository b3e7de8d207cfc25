namespace Halvex.Tests.Content;

/// <summary>The floor of a stage as a unit finds it. Cells are numbered column by column.</summary>
sealed class Board(MapTileBase row)
{
    public const int Width = 16;

    /// <summary>For each floor picture, whether it can be walked on.</summary>
    static readonly bool[] Roads = [.. Bank.Pictures("Floor").Select(names => names[0].Contains("road"))];

    public static readonly Ids Pictures = new("the bank Floor", Enumerable.Range(0, Roads.Length));

    readonly int[] floor = Ids.In(row.path);
    readonly int height = row.rule / Width;

    public int[] HeroCells { get; } = Ids.In(row.playerpos);

    /// <summary>Where the first hero can walk to, his own cell included.</summary>
    public HashSet<int> Reach()
    {
        HashSet<int> reached = [];
        var ahead = new Stack<int>(HeroCells.Take(1));
        while (height > 0 && ahead.TryPop(out var cell))
            if (Roads.ElementAtOrDefault(floor.ElementAtOrDefault(cell)) && cell >= 0 && cell < floor.Length && reached.Add(cell))
                foreach (var next in Neighbours(cell))
                    ahead.Push(next);
        return reached;
    }

    IEnumerable<int> Neighbours(int cell) =>
        [cell - height, cell + height, .. new[] { cell - 1, cell + 1 }.Where(next => next / height == cell / height)];
}
