namespace Halvex.Workshop;

/// <summary>A tool, a prototype or a demo that opens by name, beside the game.</summary>
/// <param name="Name">What follows --scene.</param>
/// <param name="Document">What stands in the frame.</param>
/// <param name="Title">Over the scene.</param>
/// <param name="Keys">One line under it.</param>
/// <param name="About">Its line in --help.</param>
public sealed record WorkshopScene(string Name, string Document, string Title, string Keys, string About)
{
    /// <summary>Inside the save folder: the scenes' files, their log and their lock.</summary>
    public const string Folder = "workshop";

    public static IReadOnlyList<WorkshopScene> All { get; } =
    [
        new("cards", "CardScene", "牌馆", "点选或拖动手牌　蓝色按钮条可左右拖动", "the card room, with buttons in place of a server"),
        new("editor", "MapEditorManager", "地图编辑器", "Q 吸取图块　W 拖动时滚动　R 写回单位", "the stage map editor"),
        new("roads", "RoadScene", "道路工具", "点城池看邻城　点空地加路点　P C R X 按钮", "the world map with the tools for its roads"),

        // Prototypes and demos.
        new("knight", "KnightManager", "骑士", "摇杆、方向键或 WASD 移动　J 射击", "a knight who walks the first map and shoots"),
        new("astar", "AStarManager", "寻路棋盘", "点击选目标　F 寻路　R 清除　Q 距离", "paths and movement ranges on a board with walls"),
        new("grid", "FindPath", "寻路网格", "拖动起点与终点　F 寻路", "the same search on a grid of points"),
        new("shop", "ShopDay", "小店", "", "an early shop game: customers, stock and the day's list"),
        new("fight", "FightManager", "探险", "", "the shop game's fight, whose finds stock the shop"),
        new("party", "FindMapManager", "队伍", "", "the shop game's party, which walks off"),
        new("checks", "Checks", "自检", "", "checks of the log, the network, JSON, XML and widgets"),
        new("motion", "Motion", "运动", "方向键或 WASD 移动　A S D 换曲线", "demos of dragging, tweens, contacts, curves and a long list"),
    ];

    public static WorkshopScene? Named(string? name) => All.FirstOrDefault(scene => scene.Name == name);

    /// <summary>Documents call the workshop's components "Workshop.Name", so that none can take the place of the game's.</summary>
    public static void UseScripts()
    {
        Documents.UseScriptsOf(typeof(HalvexManager).Assembly);
        Documents.UseScriptsOf(typeof(WorkshopScene).Assembly, "Workshop.");
    }

    public void Build(SceneObject root)
    {
        UseScripts();
        Documents.Create<SceneFrame>(nameof(SceneFrame), root).Open(this);
    }
}
