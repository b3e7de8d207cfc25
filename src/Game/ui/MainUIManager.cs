namespace Halvex;

/// <summary>The main menu: it holds every feature, starts them all and opens them.</summary>
public partial class MainUIManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public MainUIPlayerInfo mainUIPlayerInfo;
    public ADManager aDManager;
    public ArrowManager arrowManager;

    public readonly GameShopManager shopManager = new(Game);
    public readonly HalvexTaskManager taskManager = new(Game);
    public readonly StageManager stageManager = new();
    public readonly LongBoatManager longBoatManager = new();

    /// <summary>The order is fixed: a feature may rely on those before it.</summary>
    public void Init()
    {
        Game.Collections.Init();
        shopManager.Init();
        aDManager.Init();
        taskManager.Init();
        mainUIPlayerInfo.Init();
        stageManager.Init();
        arrowManager.Init();
    }

    public override void Show()
    {
        base.Show();
        mainUIPlayerInfo.UpdateUI();
        Game.UpdateMusic();
    }
}
