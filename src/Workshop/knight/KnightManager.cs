/*
 * Gives the player his target, then builds one named tile object with picture and collider for
 * each cell of the map.
 */
namespace Halvex.Workshop;

/// <summary>Lays the first map of the campaign for the knight to walk on.</summary>
public class KnightManager : Component
{
    const int MapId = 1, TileSize = 40;

    // Bound by name from the document in assets/scenes.
    public KnightFloorManager Prefab;
    public SceneObject Position, target;
    public KnightPlayerManager playerManager;

    public Vector2 MapStartPos;
    public OrderedDictionary<int, MapInfo> listmap = [];

    protected override void OnCreate()
    {
        playerManager.Enemy = target;
        CreateMap();
    }

    void CreateMap()
    {
        listmap = WorkshopFiles.Tables.LoadMap(MapId)!;
        foreach (var cell in listmap.Values)
        {
            var (tile, isRoad) = (Documents.Copy(Prefab, Position), !StageFight.IsWall(cell.index));
            tile.Floor.sprite = MapView.Picture(cell.index);
            // With TileSize 40, cell (2, 3) lies at MapStartPos + (80, 120).
            tile.sceneObject.position = MapStartPos + new Vector2(cell.X, cell.Y) * TileSize;
            (tile.sceneObject.name, tile.sceneObject.active) = (cell.key + (isRoad ? "_road" : "_wall"), true);
            // A road's collider is only a trigger, while a wall's is not, so the two differ for
            // bodies that meet them.
            tile.sceneObject.Add<Collider>().isTrigger = isRoad;
        }
    }
}
