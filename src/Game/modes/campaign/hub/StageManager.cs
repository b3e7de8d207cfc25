/*
 * Routes the hub's buttons to the modes behind them. A press passes the widget's name through
 * Enter, which pairs the level from LevelGates with the action from Behind and leaves the decision
 * to Door.Pass. The same names drive the cards' locks and the red dots, so a renamed widget must
 * be renamed in each of these places. The story and activity pages open as tabs in place of the
 * planes, and Show puts the hub back.
 */
namespace Halvex;

/// <summary>The stage hub: the door to the campaign and to every mode that is fought on the grid.</summary>
public class StageManager : ManagerBase
{
    /// <summary>
    /// The leader's level at which each mode opens, by widget name. A name that is missing here
    /// counts as level 0, so "story_btn" is never locked. The hub's own dot asks only about these
    /// keys.
    /// </summary>
    static readonly Dictionary<string, int> LevelGates =
        new() { ["climbtower_btn"] = 5, ["worldmap_btn"] = 10, ["abyss_btn"] = 15, ["longboat_btn"] = 20, ["bidding_btn"] = 25 };

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, Planes;
    public ModeCard[] modes;
    public StageMainStoryManager stageMainStoryManager;
    public StageActivityManager stageActivityManager;

    public ClimbTowerManager climbTowerManager => Game.Menu.climbTowerManager;

    public void Init()
    {
        climbTowerManager.Init();
        Game.Menu.activityManager.AddScan(Game.loadingManager.halvexGameProgess.UpdateStageActivity);
        Game.Menu.Dot("stage_btn").Ask(() => LevelGates.Keys.Any(Calls));
    }

    public override void Show()
    {
        base.Show();
        // ShowTab hides the planes but not the other tab, so both tabs are closed here before the
        // first plane returns.
        stageMainStoryManager.Hide();
        stageActivityManager.Hide();
        Planes.ShowOnly(0);
        Game.Menu.abyssManager.TurnDay();
        foreach (var card in modes)
            card.Show(LevelGates.GetValueOrDefault(card.sceneObject.name));
    }

    public void HideAllPanel() => Planes.ShowOnly();

    /// <summary>Opens the mode of that card, or tells the player why not.</summary>
    public void Enter(string mode) => Door.Pass(LevelGates.GetValueOrDefault(mode), Behind(mode));

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        // Each dot keeps its own card's name and asks Calls anew, so a level gained later counts
        // without another binding.
        foreach (var card in modes)
            card.dot.Ask(() => Calls(card.sceneObject.name));
    }

    /// <summary>Whether something waits in that mode.</summary>
    static bool Calls(string mode) => Game.Role.level >= LevelGates.GetValueOrDefault(mode) && mode switch
    {
        "climbtower_btn" => Game.Menu.climbTowerManager.Progress.Calls,
        "worldmap_btn" => Game.Menu.worldMapManager.Map.Calls || Game.Menu.worldMapManager.Finds.AnyWaits,
        "abyss_btn" => Game.Menu.abyssManager.Calls,
        _ => false,
    };

    void OnButtonClick(SceneObject widget) => Enter(widget.name);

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
