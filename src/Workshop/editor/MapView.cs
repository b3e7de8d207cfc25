namespace Halvex.Workshop;

/// <summary>Shows the edited map, and tells which tiles are clicked or crossed by a stroke.</summary>
public class MapView : Component, IDragHandler
{
    public const float Side = 40;

    static readonly Vector2 BaseLocation = new(Side / 2, -Side / 2);
    static readonly Color WallTint = new(1, 0.76f, 0.82f, 1), RoadTint = new(1, 0.35f, 0.3f, 1), FriendTint = new(0.6f, 1, 0.6f, 1);

    // Bound by name from the document in assets/scenes. The view's own object is the scrolled content.
    public Image Prefab, PlayerPrefab;
    public SceneObject SelectMark;

    /// <summary>Each is told the tile's key.</summary>
    public Action<int>? onClick, onEnter;

    Pool<Image> tiles, markers;
    int row, entered;
    Vector2 strokeAt;

    /// <summary>A drag moves the map, and is no stroke.</summary>
    public bool Scrolls { get; set; }

    public IReadOnlyList<Image> Tiles => tiles.All;

    Scroll mapscrollrect => sceneObject.FindAbove<Scroll>()!;

    public static Sprite Picture(int index) => SpriteBank.Named("Floor").All[index];

    public void ShowTiles(EditedMap map)
    {
        row = map.row;
        sceneObject.size = Side * new Vector2(EditedMap.line, row);
        mapscrollrect.offset = Vector2.Zero;
        tiles.Fill(map.listmap, (tile, info) =>
        {
            (tile.sceneObject.name, tile.sceneObject.position) = ($"{info.key}", PlaceOf(info.X, info.Y));
            var listener = EventTriggerListener.Get(tile.sceneObject);
            listener.onClick = _ => onClick?.Invoke(info.key);
            listener.onDown = _ => (strokeAt, entered) = (World.Input.Pointer, -1);
            ShowTile(info);
        });
    }

    public void ShowTile(EditedMap.MapInfo info)
    {
        Tiles[info.key].sprite = Picture(info.index);
        Tiles[info.key].color = info.road == 1 ? RoadTint : StageFight.IsWall(info.index) ? WallTint : Color.White;
    }

    public void ShowUnits(EditedMap map, HalvexData gamedata, int? selected)
    {
        var playericons = SpriteBank.Named("Player");
        markers.Fill([.. map.listplayer.Values], (marker, unit) =>
        {
            var side = (PlayerType)unit.Type;
            var icon = (side == PlayerType.Enemy ? "enemy_" : "player_") + gamedata.getProfessionInfo(unit.ProfessionID).mapicon;
            (marker.sprite, marker.color) = (playericons.Find(icon) ?? PlayerPrefab.sprite, side == PlayerType.Friend ? FriendTint : Color.White);
            marker.sceneObject.position = PlaceOf(unit.X, unit.Y);
        });
        SelectMark.active = selected != null;
        if (selected is { } key)
            SelectMark.position = Tiles[key].sceneObject.position;
    }

    public void OnDrag(Vector2 by)
    {
        if (Scrolls)
            mapscrollrect.OnDrag(by);
        else
            Stroke(World.Input.Pointer);
    }

    public void OnDragEnd() => mapscrollrect.OnDragEnd();

    protected override void OnCreate() => (tiles, markers) = (new(() => Documents.Copy(Prefab)), new(() => Documents.Copy(PlayerPrefab)));

    static Vector2 PlaceOf(int x, int y) => BaseLocation + Side * new Vector2(x, y);

    // Unit by unit, so that a fast hand skips no tile. What is scrolled out of view is not touched.
    void Stroke(Vector2 to)
    {
        var (window, area) = (mapscrollrect.sceneObject.WorldRect.Inset(new(0, 1, 0, 1)), sceneObject.WorldRect);
        var steps = Math.Max(1, (int)Vector2.Distance(strokeAt, to));
        for (var step = 0; step <= steps; step++)
        {
            var point = Vector2.Lerp(strokeAt, to, (float)step / steps);
            var (column, down) = ((int)((point.X - area.Min.X) / Side), (int)((area.Max.Y - point.Y) / Side));
            if (window.Contains(point) && column < EditedMap.line && down < row && column * row + down != entered)
                onEnter?.Invoke(entered = column * row + down);
        }
        strokeAt = to;
    }
}
