namespace Halvex;

/// <summary>The picture of a stage's tiles, and of the dusky land above and below them.</summary>
public sealed class StageFloor
{
    // A land of the bank "Floor": open ground, track, water, bridges, trees. Track and water count the sides on which they go on.
    const int LandSquares = 48, Track = 4, Water = 20, BridgeAcross = 36, BridgeDown = 37, Trees = 38, Up = 1, Down = 4;
    const int RowsBeyond = 5;

    /// <summary>A spot of a water square that has neither bank nor wave.</summary>
    static readonly Rect StillWater = Rect.Around(new(28, 21), new(2));

    readonly IReadOnlyList<Sprite> floors = SpriteBank.Named("Floor").All;
    readonly Board board;
    readonly int[,] pictures;

    public StageFloor(Board board)
    {
        (this.board, pictures) = (board, new int[board.line, board.row + 2 * RowsBeyond]);
        for (var x = 0; x < board.line; x++)
        {
            for (var y = -RowsBeyond; y < board.row + RowsBeyond; y++)
                pictures[x, y + RowsBeyond] = board.At(x, y)?.Picture ?? PictureBeyond(x, y);
        }
    }

    /// <summary>Plain, autumn, snow, town or ash, from 0.</summary>
    public static int LandOf(Board board) => board.Tiles[0].Picture / LandSquares;

    /// <summary>The pen stands in the middle of the bottom left tile.</summary>
    public void Draw(in Pen pen, Color dusk)
    {
        for (var x = 0; x < board.line; x++)
        {
            for (var y = -RowsBeyond; y < board.row + RowsBeyond; y++)
            {
                var area = Rect.Around(new Vector2(x, y) * GridField.Tile, new(GridField.Tile));
                pen.Sprite(floors[PictureAt(x, y)], area, Color.White);

                // Where four squares of water meet, the corners of their banks would be left as an islet.
                if (x > 0 && y > -RowsBeyond && IsWet(x, y) && IsWet(x - 1, y) && IsWet(x, y - 1) && IsWet(x - 1, y - 1))
                {
                    var islet = Rect.Around(area.Min, new(22));
                    pen.Sprite(floors[LandOf(board) * LandSquares + Water + Up + Down], StillWater, islet, islet, Color.White, Blend.Normal);
                }
            }
        }
        var (corner, strip) = (new Vector2(-GridField.Tile / 2), new Vector2(board.line, RowsBeyond) * GridField.Tile);
        pen.Fill(Rect.From(corner - new Vector2(0, strip.Y), strip), dusk);
        pen.Fill(Rect.From(corner + new Vector2(0, board.row * GridField.Tile), strip), dusk);
    }

    int PictureAt(int x, int y) => pictures[x, y + RowsBeyond];

    bool IsWet(int x, int y) => PictureAt(x, y) % LandSquares is >= Water and <= BridgeDown;

    // It is wood, through which tracks, rivers and bridges go on.
    int PictureBeyond(int x, int y)
    {
        var square = board.Nodelist[x, y < 0 ? 0 : board.row - 1].Picture % LandSquares;
        var (outward, whim) = (y < 0 ? Down : Up, (x * 73_856_093 ^ y * 19_349_663) >> 5 & 0xFF);
        return LandOf(board) * LandSquares + square switch
        {
            >= Track and < Water when (square - Track & outward) != 0 => Track + Up + Down,
            >= Water and < BridgeAcross when (square - Water & outward) != 0 => Water + (square - Water | Up | Down),
            BridgeAcross => Water + Up + Down,
            BridgeDown => BridgeDown,
            _ => (whim % 5 < 3 ? Trees : 0) + whim / 5 % 4,
        };
    }
}
