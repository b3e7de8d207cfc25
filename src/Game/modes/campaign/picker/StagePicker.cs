namespace Halvex;

/// <summary>A road of stages on three pages, and the window in which a stage's difficulty is chosen.</summary>
public abstract class StagePicker : ManagerBase
{
    const int LastPage = 2;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, selectbtn;
    public SceneObject Panel;
    public Button previous, next;
    public Image Road;
    public ProgressPrefab[] selectgame;
    public DifficultyRow[] difficulties;
    public StageBanner banner;
    public Text maptext;
    public TipManager tipmanager;

    /// <summary>The page, from 0.</summary>
    public int index;

    /// <summary>The stage whose window was open last.</summary>
    public int gameid;

    /// <summary>The stage of the first page's first node, and the last one that is shown.</summary>
    protected abstract (int First, int Last) Stages { get; }

    /// <summary>The stage to which the player is pointed; 0 for none.</summary>
    protected virtual int Advised => 0;

    protected abstract string RoadName { get; }

    /// <summary>All zero for a locked stage.</summary>
    protected abstract GameHard ProgressOn(int stage);

    public override void Show()
    {
        base.Show();
        Panel.active = false;
        tipmanager.Hide();
        UpdateSelectProcess();
    }

    public void UpdateSelectGame()
    {
        if (!sceneObject.active)
            return;
        foreach (var (place, node) in selectgame.Index())
        {
            var stage = Stages.First + index * selectgame.Length + place;
            node.UpdateUI(stage, Stages.Last, ProgressOn(stage));
            node.Advise(node.mapid == Advised);
        }
    }

    public virtual void OnProgessClick(SceneObject widget)
    {
        switch (widget.name)
        {
            case "btn_next": TurnTo(index + 1); break;
            case "btn_pre": TurnTo(index - 1); break;
            case "btn_close": Panel.active = false; break;
            case ['h', 'a', 'r', 'd', var number]: Choose(number - '1'); break;
        }
    }

    /// <summary>Turns to a stage of this road, and goes on as if it had been clicked.</summary>
    public void LeadTo(int stage)
    {
        TurnTo((stage - Stages.First) / selectgame.Length);
        OnGameClick(selectgame.First(node => node.mapid == stage).sceneObject);
    }

    protected override void OnCreate()
    {
        btns.OnClick(OnProgessClick);
        selectgame.Select(node => node.sceneObject).OnClick(OnGameClick);
    }

    /// <summary>Fills the window of the stage <see cref="gameid"/>, whose heroes are so many.</summary>
    protected abstract void ShowDifficulties(IEnumerable<(DifficultyRow Row, Bout Bout)> rows, int heroes);

    /// <summary>The player has clicked this difficulty of the stage <see cref="gameid"/>.</summary>
    protected abstract void Choose(int difficulty);

    protected void TurnTo(int page)
    {
        index = Math.Clamp(page, 0, LastPage);
        UpdateSelectProcess();
    }

    void UpdateSelectProcess()
    {
        selectbtn.ShowOnly(index);
        Road.sprite = Game.gameresource.Campaign.LoadImage(RoadName);
        UpdateSelectGame();

        var advisedPage = Advised == 0 ? index : (Advised - Stages.First) / selectgame.Length;
        ShowArrow(previous, Key.PageUp, leads: index > 0, advised: advisedPage < index);
        ShowArrow(next, Key.PageDown, leads: index < LastPage, advised: advisedPage > index);
    }

    // When the next stage to win is on another page, the arrow towards it glows and answers to Enter.
    static void ShowArrow(Button arrow, Key key, bool leads, bool advised)
    {
        arrow.sceneObject.alpha = leads ? 1 : 0.35f;
        arrow.sceneObject.Children[0].active = advised;
        arrow.keys = advised ? [key, Key.Enter] : [key];
    }

    void OnGameClick(SceneObject widget)
    {
        var node = widget.Get<ProgressPrefab>();
        if (node.locktype)
        {
            tipmanager.SetLocked(Game.gamedata.getMapBaseinfo(node.mapid).name);
            tipmanager.OpenTip();
            return;
        }
        tipmanager.Hide();
        ShowDifficulties(node.mapid);
    }

    /// <summary>Opens the stage's window.</summary>
    public void ShowDifficulties(int mapid)
    {
        var stage = Game.gamedata.getMapBaseinfo(gameid = mapid);
        (Panel.active, maptext.text) = (true, stage.name);
        banner.Show(gameid, HeroesAdmitted(stage));
        ShowDifficulties(difficulties.Select((row, difficulty) => (row, new Bout(gameid, difficulty))), HeroesAdmitted(stage));
    }

    protected virtual int HeroesAdmitted(MapBase stage) => stage.playercount;
}
