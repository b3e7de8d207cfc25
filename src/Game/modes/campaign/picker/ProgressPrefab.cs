namespace Halvex;

/// <summary>A stage on the picker's road: a building, its number and name, three stars and two flames for the difficulties that are open.</summary>
public class ProgressPrefab : Component
{
    const int ExtraStages = 10, BeforeExtra = 100;
    const float FlickerPeriod = 0.1f;

    // Bound by name from the document in assets/scenes.
    public Image Building;
    public Button Sign;             // hangs over the next stage, beyond the node's own edge
    public SceneObject Lock, Marks, Pointer;
    public SceneObject[] images;    // the stars
    public Image[] Starts;          // the flames
    public Text idtext, Name;
    public Sprite[] soulbgs;

    /// <summary>The kind of building at each place of a chapter.</summary>
    public string[] buildings;

    public int mapid;
    public bool locktype;

    int colorindex;

    static HalvexManager Game => HalvexManager.instance;

    /// <summary>A stage without a row, or beyond the last one, hides the node.</summary>
    public void UpdateUI(int stage, int last, GameHard progress)
    {
        var row = Game.gamedata.getMapBaseinfo(mapid = stage);
        if (row.mapid == 0 || row.mapid > last)
            Hide();
        else
            Show(row.showmapid, row.name, Chapter.Of(stage).Group, progress);
    }

    /// <summary>The next stage to win is pointed at, and answers to Enter.</summary>
    public void Advise(bool advised) => (Pointer.active, sceneObject.Get<Button>().keys) = (advised, advised ? [Key.Enter] : []);

    public void Hide() => sceneObject.active = false;

    protected override void OnCreate() => Sign.onClick = () => Input.Click(sceneObject);

    protected override void OnShown() => Repeat(FlickerPeriod, ChangeImage, realTime: true);

    protected override void OnHidden() => CancelAll();

    void Show(int number, string name, int group, GameHard progress)
    {
        sceneObject.active = true;
        locktype = progress.gameid == 0;
        (idtext.text, Name.text) = ($"{number}", name);
        (Lock.active, Marks.active, Pointer.active) = (locktype, !locktype, false);
        Building.sprite = Game.gameresource.MainUI.LoadImage($"building_{buildings[(number - 1) % buildings.Length]}_{group}");
        Building.color = locktype ? Palette.Get("ash") : Color.White;

        foreach (var (place, mark) in images.Concat(Starts.Select(flame => flame.sceneObject)).Index())
            mark.active = place < progress.hardtype;
    }

    void ChangeImage()
    {
        colorindex %= soulbgs.Length;
        foreach (var flame in Starts)
            flame.sprite = soulbgs[colorindex];
        colorindex++;
    }

    // Nothing in the game calls this.
    /// <summary>The value 100 shows stage 101 as number 1.</summary>
    public void UpdateExtraUI(int value)
    {
        mapid = value + 1;
        if (mapid > BeforeExtra + ExtraStages)
            Hide();
        else
            Show(mapid - BeforeExtra, Game.gamedata.getMapExtrainfo(mapid).name, Game.Factions.Chapter.Group, Game.loadingManager.halvexGameProgess.HardList[mapid]);
    }
}
