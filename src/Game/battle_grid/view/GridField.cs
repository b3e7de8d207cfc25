namespace Halvex;

/// <summary>The board as it is seen: its tiles, their lights, and the figures on them. Its middle is (0, 0).</summary>
public class GridField : Component
{
    public const float Tile = 80;
    const float LightSeconds = 0.15f, SheenSeconds = 2, BeltHeight = 33;

    // Bound by name from the document in assets/scenes.
    public SceneObject PlayerPosition, lifeBars;

    public Sprite Lighting, rim, LightingShow;     // a tile's light, its edge, and the sheen that sweeps it
    public Color moveLight, attackLight, allyLight, reachLight, beyond, chequer;

    /// <summary>The first tile of the open field, which lies low, on the ground of its scene.</summary>
    public Vector2 ArenaStartPos;

    readonly Dictionary<PlayerInfo, UnitFigure> figures = [];
    Pool<UnitFigure> pool;
    Board board = Board.None;
    List<FloorManager> reach = [];
    StageFloor? floor;
    Since? lit;

    public Vector2 Extent => new Vector2(board.line, board.row) * Tile;

    public Dictionary<PlayerInfo, UnitFigure>.ValueCollection Figures => figures.Values;

    Vector2 MapStartPos => (new Vector2(Tile) - Extent) / 2;

    Vector2 StartPos => floor == null ? ArenaStartPos : MapStartPos;

    /// <summary>An open field has no floor of its own.</summary>
    public void Lay(Board tiles, bool open)
    {
        ClearPostion();
        (board, floor, lit) = (tiles, open ? null : new(tiles), null);
    }

    public UnitFigure Add(PlayerInfo unit)
    {
        var figure = figures[unit] = pool.Take();
        figure.Enter(unit, PlaceOf(unit.PlayerFloorManager));
        return figure;
    }

    /// <summary>Null once it has fallen.</summary>
    public UnitFigure? FigureOf(PlayerInfo? unit) => unit == null ? null : figures.GetValueOrDefault(unit);

    public void Remove(PlayerInfo unit) => figures.Remove(unit);

    public Vector2 PlaceOf(FloorManager tile) => StartPos + new Vector2(tile.PostionX, tile.PostionY) * Tile;

    /// <summary>A tile's rectangle on the canvas.</summary>
    public Rect AreaOf(FloorManager tile) => Rect.Around(PlaceOf(tile), new(Tile)).Transform(sceneObject.ToWorld);

    /// <summary>The tile at a point of the canvas. A figure is taller than its tile, and counts with its head. What waits for a tap comes first.</summary>
    public FloorManager? TileAt(Vector2 point)
    {
        var cell = (sceneObject.ToLocal(point) - StartPos) / Tile;
        var (x, y) = ((int)MathF.Round(cell.X), (int)MathF.Round(cell.Y));
        var (tile, inFront) = (board.At(x, y), board.At(x, y - 1));
        if (inFront is not { FloorState: false } || tile is { LightingShow: true } && !inFront.LightingShow)
            return tile;

        // How far his head reaches, from the middle of the tile behind: where somebody stands, no further than that one's life bar.
        var top = (tile is { FloorState: false } ? -0.15f : 0) + (inFront.LightingShow ? 0.1f : 0);
        return cell.Y < y + top ? inFront : tile;
    }

    /// <summary>Hints at where a hero could walk, while his commands are open.</summary>
    public void ShowReach(List<FloorManager> tiles) => reach = tiles;

    public bool IsInReach(FloorManager tile) => reach.Contains(tile);

    /// <summary>The rules light tiles before the walk that leads there has been seen, so the lights wait for this.</summary>
    public void ShowLights(bool on) => lit = on ? Since.Now : null;

    protected override void OnCreate() => pool = new(() =>
    {
        var figure = Documents.Create<UnitFigure>(nameof(UnitFigure), PlayerPosition);
        figure.trappings.SetParent(lifeBars);
        return figure;
    });

    // Where the next in his column hides a unit's feet, his life bar rises to his belt: over that one's brow it would pass for the other's.
    protected override void Arrange()
    {
        foreach (var figure in Figures)
        {
            var lift = 0f;
            foreach (var other in Figures)
                lift = Math.Max(lift, LiftOver(other.Place - figure.Place));
            figure.trappings.position.Y += lift;
        }
    }

    protected override void Draw(in Pen pen)
    {
        if (floor == null)
            DrawChequer(pen);
        else
            floor.Draw(pen.Moved(StartPos), beyond);
        foreach (var tile in reach)
        {
            pen.Sprite(Lighting, Rect.Around(PlaceOf(tile), new(Tile)), reachLight);
            pen.Sprite(rim, Rect.Around(PlaceOf(tile), new(Tile)), Color.White.Faded(0.6f));
        }
        if (lit is { } since)
            DrawLights(pen, Ease.Out.At(1 - since.Left(LightSeconds)));
    }

    // Only for one below him, and smoothly as that one walks by.
    static float LiftOver(Vector2 other) =>
        other.Y >= 0 ? 0 : Math.Clamp(other.Y + Tile + BeltHeight, 0, BeltHeight) * Math.Clamp(2 - 2 * Math.Abs(other.X) / Tile, 0, 1);

    void ClearPostion()
    {
        figures.Clear();
        reach = [];
        pool.HideAll();
    }

    void DrawChequer(in Pen pen)
    {
        foreach (var tile in board.Nodelist)
        {
            var area = Rect.Around(PlaceOf(tile), new(Tile));
            pen.Sprite(Lighting, area, chequer.Faded((tile.PostionX + tile.PostionY) % 2 == 0 ? 1 : 0.45f));
            pen.Sprite(rim, area, beyond.Faded(0.2f));
        }
    }

    void DrawLights(in Pen pen, float grown)
    {
        var beat = 0.85f + 0.15f * float.CosPi((float)(World.Clock.RealTime % 2) * 2);
        var swept = new Vector2(Tile * ((float)(World.Clock.RealTime / SheenSeconds % 1) * 2.5f - 1.25f), 0);
        foreach (var tile in board.Nodelist)
        {
            if (tile.Light == TileLight.None)
                continue;
            var color = tile.Light switch { TileLight.Move => moveLight, TileLight.Attack => attackLight, _ => allyLight };

            // Within a skill's reach, those whom it can be aimed at stand out.
            var strength = tile.Light == TileLight.Move ? 1 : tile.FloorState ? 0.5f : 1.3f * beat;
            var area = Rect.Around(PlaceOf(tile), new(Tile * grown));
            pen.Sprite(Lighting, area, color.Faded(strength));
            if (tile.LightingShow)
            {
                var inside = area.Inset(new(6, 6, 6, 6));
                pen.Sprite(LightingShow, LightingShow.Frame, Rect.Around(area.Centre + swept, area.Size), inside, Color.White.Faded(0.35f), Blend.Normal);
            }
            pen.Sprite(rim, area, Color.White.Faded(Math.Min(1, strength)));
            DrawFigures(pen.Moved(area.Centre), tile.StateText);
        }
    }

    static void DrawFigures(in Pen pen, string figures)
    {
        const float Size = 32, Width = 0.6f * Size;
        for (var i = 0; i < figures.Length; i++)
            pen.Letter(Typeface.Reading, new(figures[i]), Size, edge: 0, new((i - figures.Length / 2f) * Width, -Size / 3), Color.White);
    }
}
