namespace Halvex;

/// <summary>The stage hub: the door to the campaign and to every mode that is fought on the grid.</summary>
public class StageManager : ManagerBase
{
    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Planes;
    public ModeCard[] modes;
    public RedDot abyssTip;
    public StageMainStoryManager stageMainStoryManager;
    public StageActivityManager stageActivityManager;

    public ClimbTowerManager climbTowerManager => Game.Menu.climbTowerManager;

    public void Init()
    {
        climbTowerManager.Init();
        Game.Menu.activityManager.AddScan(Game.loadingManager.halvexGameProgess.UpdateStageActivity);
    }

    public override void Show()
    {
        base.Show();
        stageMainStoryManager.Hide();
        stageActivityManager.Hide();
        Planes.ShowOnly(0);
        Game.Menu.abyssManager.TurnDay();
        foreach (var card in modes)
            card.Show();
    }

    public void HideAllPanel() => Planes.ShowOnly();

    /// <summary>Opens the mode of that card, or tells the player why not. The hub must have been shown.</summary>
    public void Enter(string mode) => Door.Pass(Array.Find(modes, card => card.sceneObject.name == mode)?.level ?? 0, Behind(mode));

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        abyssTip.Ask(Game.Menu.abyssManager.Tasks.AnyFinished);
    }

    void OnButtonClick(SceneObject widget)
    {
        Log.Info(widget.name);
        Enter(widget.name);
    }

    /// <summary>What a card opens.</summary>
    Action? Behind(string mode) => mode switch
    {
        "story_btn" => () => ShowTab(stageMainStoryManager),
        "climbtower_btn" => climbTowerManager.Show,
        "abyss_btn" => Game.Menu.abyssManager.Show,
        "bidding_btn" => Game.Menu.biddingManager.Show,
        "longboat_btn" => Game.Menu.longBoatManager.Show,
        "worldmap_btn" => Game.Menu.worldMapManager.Show,
        "close_btn" => Game.Menu.OpenMainUI,
        _ when mode.StartsWith("activity") => () => ShowTab(stageActivityManager),
        _ => null,
    };

    void ShowTab(ManagerBase tab)
    {
        HideAllPanel();
        tab.Show();
    }
}
