namespace Halvex;

/// <summary>The field of tiles: <see cref="line"/> columns of <see cref="row"/> rows, with 0, 0 at the bottom left.</summary>
public sealed class Board
{
    public readonly int line, row;
    public readonly FloorManager[,] Nodelist;

    public Board(int line, int row, IEnumerable<MapInfo> cells, Predicate<int> isWallPicture)
    {
        (this.line, this.row, Nodelist) = (line, row, new FloorManager[line, row]);
        foreach (var cell in cells)
            Nodelist[cell.X, cell.Y] = new(cell.X, cell.Y) { Picture = cell.index, Wall = isWallPicture(cell.index) };
        Tiles = [.. Nodelist.Cast<FloorManager>()];
    }

    public static Board None { get; } = new(0, 0, [], _ => false);

    /// <summary>Column by column, each from the bottom.</summary>
    public IReadOnlyList<FloorManager> Tiles { get; }

    /// <summary>Null beyond the edge.</summary>
    public FloorManager? At(int x, int y) => x >= 0 && x < line && y >= 0 && y < row ? Nodelist[x, y] : null;

    /// <summary>The tile of a cell number, as the tables count: down the columns from the top left.</summary>
    public FloorManager Cell(int key)
    {
        var (x, y) = HalvexData.PlaceOfCell(key, row);
        return Nodelist[x, y];
    }

    /// <summary>
    /// The tiles at most <paramref name="steps"/> from the centre, itself too, column by column from the bottom left.
    /// With <paramref name="square"/>, only those that are no more columns or rows away than that.
    /// </summary>
    public IEnumerable<FloorManager> Diamond(FloorManager centre, int steps, int square = int.MaxValue)
    {
        var columns = Math.Min(steps, square);
        for (var i = -columns; i <= columns; i++)
        {
            var rows = Math.Min(steps - Math.Abs(i), square);
            for (var j = -rows; j <= rows; j++)
            {
                if (At(centre.PostionX + i, centre.PostionY + j) is { } tile)
                    yield return tile;
            }
        }
    }

    /// <summary>A diamond without its centre.</summary>
    public IEnumerable<FloorManager> Around(FloorManager centre, int steps, int square = int.MaxValue) =>
        Diamond(centre, steps, square).Where(tile => tile != centre);
}
