namespace Halvex;

/// <summary>
/// A stage's field as it is seen. The map only says what each square is; which picture it gets follows from its neighbours,
/// and what grows and lies about is strewn by chance, the same each time.
/// </summary>
public sealed class StageFloor
{
    const float Tile = GridField.Tile, LineWidth = 2;

    /// <summary>The open ground of each land, and how many tiles its picture covers before it repeats.</summary>
    static readonly (string Picture, int Tiles)[] Grounds = [("floor_10", 6), ("floor_11", 6), ("floor_14", 6), ("floor_18", 4), ("floor_17", 6)];

    static readonly (string Name, int X, int Y)[] Quarters = [("nw", -1, 1), ("ne", 1, 1), ("sw", -1, -1), ("se", 1, -1)];

    readonly SpriteBank grounds = SpriteBank.Named("Floor"), pieces = SpriteBank.Named("Ground");
    readonly List<Piece> flat = [], standing = [];
    readonly StageLand land;
    readonly Chance chance;

    public StageFloor(Board board)
    {
        land = new(board);
        chance = new(seed: board.Tiles.Sum(tile => tile.Picture));
        LayGround();
        ForEachTile(LayWays);
        new StageLitter(land, chance, flat).Strew();
        new StageThings(land, chance, standing).Build();
    }

    /// <summary>The pen stands in the middle of the bottom left tile.</summary>
    public void Draw(in Pen pen, Color dusk)
    {
        Draw(pen, flat);
        DrawLines(pen, dusk.Faded(0.3f));
        Draw(pen, standing);
        var (corner, strip) = (new Vector2(-Tile / 2), new Vector2(land.Columns, StageLand.RowsBeyond) * Tile);
        pen.Fill(Rect.From(corner - new Vector2(0, strip.Y), strip), dusk);
        pen.Fill(Rect.From(corner + new Vector2(0, land.Rows * Tile), strip), dusk);
    }

    static void Draw(in Pen pen, List<Piece> pieces)
    {
        Matrix3x2.Invert(pen.ToWorld, out var toField);
        var sight = World.Canvas.Transform(toField);
        foreach (var (picture, part, area) in pieces)
        {
            if (!area.Intersect(sight).IsEmpty)
                pen.Sprite(picture, part, area, area, Color.White, Blend.Normal);
        }
    }

    void DrawLines(in Pen pen, Color color)
    {
        var (corner, extent) = (new Vector2(-Tile / 2), new Vector2(land.Columns, land.Rows) * Tile);
        for (var x = 1; x < land.Columns; x++)
            pen.Fill(Rect.From(corner + new Vector2(x * Tile - LineWidth / 2, 0), extent with { X = LineWidth }), color);
        for (var y = 0; y <= land.Rows; y++)
            pen.Fill(Rect.From(corner + new Vector2(0, y * Tile - LineWidth / 2), extent with { Y = LineWidth }), color);
    }

    void LayGround()
    {
        var (picture, size) = (grounds.ByName[Grounds[land.Main].Picture], Grounds[land.Main].Tiles);
        for (var y = -StageLand.RowsBeyond; y < land.Rows + StageLand.RowsBeyond; y += size)
        {
            for (var x = 0; x < land.Columns; x += size)
                flat.Add(new(picture, Rect.From(new Vector2(x - 0.5f, y - 0.5f) * Tile, new(size * Tile))));
        }
        ForEachTile((x, y) =>
        {
            if (land.Contains(x, y) && land.LandAt(x, y) != land.Main && land.At(x, y) <= Terrain.Track)
                LayOneSquare(x, y, Grounds[land.LandAt(x, y)]);
        });
    }

    /// <summary>Ground of another land than the field's.</summary>
    void LayOneSquare(int x, int y, (string Picture, int Tiles) ground)
    {
        var picture = grounds.ByName[ground.Picture];
        var part = Rect.From(new(x % ground.Tiles, (y + StageLand.RowsBeyond) % ground.Tiles), Vector2.One);
        var scale = picture.size / ground.Tiles;
        flat.Add(new(picture, new(part.Min * scale, part.Max * scale), Rect.Around(new Vector2(x, y) * Tile, new(Tile))));
    }

    void LayWays(int x, int y)
    {
        var (terrain, name) = (land.At(x, y), land.NameAt(x, y));
        if (land.IsWet(x, y))
            Join(x, y, name + "_water", land.IsWet);
        if (terrain == Terrain.Track)
            Join(x, y, name + "_track", (x, y) => land.At(x, y) is Terrain.Track or Terrain.BridgeAcross or Terrain.BridgeDown);
        if (terrain is Terrain.BridgeAcross or Terrain.BridgeDown)
            Join(x, y, terrain == Terrain.BridgeDown ? "deck_down" : "deck_across", (x, y) => land.At(x, y) != Terrain.Water);
        if (terrain == Terrain.Wall)
            Join(x, y, name == "snow" ? "snow_wall" : "wall", (x, y) => land.At(x, y) == Terrain.Wall);
    }

    /// <summary>Lays a quarter for each corner of the square, by whether the substance goes on there.</summary>
    void Join(int x, int y, string substance, Func<int, int, bool> goesOn)
    {
        foreach (var (corner, right, up) in Quarters)
        {
            var (across, down) = (goesOn(x + right, y), goesOn(x, y + up));
            var piece = (across, down) switch
            {
                (false, false) => $"corner_{corner}",
                (true, false) => $"across_{chance.Range(1, 3)}_{corner}",
                (false, true) => $"down_{chance.Range(1, 3)}_{corner}",
                _ => goesOn(x + right, y + up) ? "full" : $"inner_{corner}",
            };
            var middle = new Vector2(x + right / 4f, y + up / 4f) * Tile;
            flat.Add(new(pieces.ByName[$"{substance}_{piece}"], Rect.Around(middle, new(Tile / 2))));
        }
    }

    void ForEachTile(Action<int, int> act)
    {
        for (var y = land.Rows + StageLand.RowsBeyond - 1; y >= -StageLand.RowsBeyond; y--)
        {
            for (var x = 0; x < land.Columns; x++)
                act(x, y);
        }
    }

    /// <summary>A picture, or a part of one, and where it lies on the field.</summary>
    public readonly record struct Piece(Sprite Picture, Rect Part, Rect Area)
    {
        public Piece(Sprite picture, Rect area) : this(picture, picture.Frame, area) { }
    }
}
