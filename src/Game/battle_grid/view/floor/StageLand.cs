namespace Halvex;

/// <summary>What the squares of a map stand for, in the order of their pictures.</summary>
public enum Terrain { Ground, Track, Water, BridgeAcross, BridgeDown, Tree, Rock, Boulder, Tent, House, Fence, Wall }

/// <summary>A stage's squares, and the wood above and below them, through which tracks, rivers and bridges go on.</summary>
public sealed class StageLand(Board board)
{
    public const int Autumn = 1, Town = 3, Ash = 4, SquaresOfLand = 48, RowsBeyond = 5;

    static readonly string[] Names = ["plain", "autumn", "snow", "town", "ash"];

    const int Up = 1, Down = 4;

    /// <summary>Where each terrain begins within its land. Track and water count the sides on which they go on.</summary>
    static readonly int[] Beginnings = [0, 4, 20, 36, 37, 38, 42, 43, 44, 45, 46, 47];

    public int Columns => board.line;

    public int Rows => board.row;

    /// <summary>The land to which most of it belongs. Lands are plain, autumn, snow, town and ash, from 0.</summary>
    public int Main { get; } = LandOf(board);

    public string NameAt(int x, int y) => Names[LandAt(x, y)];

    public static int LandOf(Board board) => board.Tiles.CountBy(LandOf).MaxBy(land => land.Value).Key;

    public int LandAt(int x, int y) => LandOf(Nearest(x, y));

    /// <summary>Whether it is on the field itself.</summary>
    public bool Contains(int x, int y) => board.At(x, y) != null;

    public Terrain At(int x, int y)
    {
        var edge = Nearest(x, y);
        var terrain = TerrainOf(edge);
        if (y >= 0 && y < board.row)
            return terrain;
        var sides = SquareOf(edge) - Beginnings[(int)terrain];
        return terrain switch
        {
            Terrain.Track or Terrain.Water when (sides & (y < 0 ? Down : Up)) == 0 => Terrain.Ground,
            Terrain.BridgeAcross => Terrain.Water,
            Terrain.Track or Terrain.Water or Terrain.BridgeDown => terrain,
            _ => Terrain.Ground,
        };
    }

    /// <summary>Which of its land's four plants grows here.</summary>
    public int PlantAt(int x, int y) => SquareOf(Nearest(x, y)) - Beginnings[(int)Terrain.Tree];

    public bool IsWet(int x, int y) => At(x, y) is Terrain.Water or Terrain.BridgeAcross or Terrain.BridgeDown;

    public bool IsNear(int x, int y, Terrain terrain) =>
        At(x - 1, y) == terrain || At(x + 1, y) == terrain || At(x, y - 1) == terrain || At(x, y + 1) == terrain;

    FloorManager Nearest(int x, int y) => board.Nodelist[Math.Clamp(x, 0, board.line - 1), Math.Clamp(y, 0, board.row - 1)];

    static int LandOf(FloorManager tile) => tile.Picture / SquaresOfLand;

    static int SquareOf(FloorManager tile) => tile.Picture % SquaresOfLand;

    static Terrain TerrainOf(FloorManager tile) => (Terrain)Array.FindLastIndex(Beginnings, first => SquareOf(tile) >= first);
}
