namespace Halvex;

/// <summary>A board to try the marks on, without any battle: two units that walk where they are sent, each once a round.</summary>
public class FloorCreateManager : Component, IPointerHandler
{
    public enum Type { None, Select, Abandon }

    const int line = 8, row = 8, distance = 4, range = 1;

    // Bound by name from the document in assets/scenes.
    public GridField field;

    public readonly List<PlayerInfo> listplayer = [];

    FloorManager? lastmanager;

    public Board floors { get; private set; }

    public void OnPointer(PointerEvent what)
    {
        if (what == PointerEvent.Click && field.TileAt(World.Input.Pointer) is { } tile)
            PlayerClick(tile);
    }

    public void PlayerClick(FloorManager tile)
    {
        var tapped = tile.playerinfo;
        if (tapped == null && tile.Type == (int)Type.Select && lastmanager?.playerinfo is { } unit)
            Walk(unit, tile);
        Clear();
        if (tapped == null)
            return;
        lastmanager = tile;
        Select(tile, Type.Select);
    }

    /// <summary>All that a unit can walk to.</summary>
    public void Select(FloorManager pos, Type type) => Mark(floors.Around(pos, distance), type);

    public void Clear()
    {
        foreach (var tile in floors.Tiles)
            tile.GetType((int)Type.None);
    }

    protected override void OnCreate()
    {
        Create();
        CreatePlayer();
    }

    void Create()
    {
        floors = new(line, row, from x in Enumerable.Range(0, line) from y in Enumerable.Range(0, row) select new MapInfo { X = x, Y = y }, _ => false);
        field.Lay(floors, open: true);
    }

    void CreatePlayer()
    {
        foreach (var (hero, y) in new[] { (3, 5), (4, 6) })
        {
            var unit = new PlayerInfo(HalvexManager.instance.Holdings);
            unit.UpdateUI(new() { InfoId = hero, ProfessionID = 1, level = 1, quality = 2 });
            floors.Nodelist[5, y].AddPlayerInfo(unit);
            listplayer.Add(unit);
            field.Add(unit);
        }
    }

    void Walk(PlayerInfo unit, FloorManager tile)
    {
        unit.RemovePlayer();
        tile.AddPlayerInfo(unit);
        unit.FinishAction();
        field.FigureOf(unit)!.Walk([field.PlaceOf(tile)]);
        CheckPlayer();
    }

    void CheckPlayer()
    {
        if (listplayer.TrueForAll(unit => unit.PlayerActionState == PlayerState.End))
            listplayer.ForEach(unit => unit.GetReady());
        foreach (var figure in field.Figures)
            figure.ShowState(hasActed: figure.Unit.PlayerActionState == PlayerState.End, isFrozen: false);
    }

    void Mark(IEnumerable<FloorManager> tiles, Type type)
    {
        foreach (var tile in tiles.Where(tile => tile.FloorState))
            tile.GetType((int)type);
        field.ShowLights(true);
    }

    // Nothing in the game calls these.

    /// <summary>Of all that a unit can walk to, the diagonal from the upper left to the lower right.</summary>
    public void AtkRange(FloorManager pos, Type type) =>
        Mark(floors.Around(pos, distance).Where(tile => tile.PostionX + tile.PostionY == pos.PostionX + pos.PostionY), type);

    /// <summary>The ring just outside of that.</summary>
    public void SelectRange(FloorManager pos, Type type) => Mark(floors.Around(pos, distance + range).Except(floors.Around(pos, distance)), type);

    public void SelectMove(FloorManager pos, Type type) => Mark(CheckPosition(pos), type);
    public IEnumerable<FloorManager> CheckPosition(FloorManager pos) => floors.Around(pos, 1).Where(tile => tile.FloorState);
}
