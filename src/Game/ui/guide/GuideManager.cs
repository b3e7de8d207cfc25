namespace Halvex;

/// <summary>The tutorial: it stops the game and darkens all but one widget, and one of the brothers says what that is for.</summary>
public class GuideManager : ManagerBase
{
    const string Key = "playerguidelist";
    const int FirstRow = 1;
    const float Air = 6, SpeakerDistance = 150;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns, GuideRoles;
    public SceneObject[] Masks;     // they hang on the hole's corners: bottom left, top left, bottom right, top right
    public SceneObject GuideRolePlane, GuideClickBtn, GuideClickBtnEffect;
    public Text DescText;

    public PlayerGuideInfo playerGuideInfo;

    /// <summary>The guide types that have finished.</summary>
    public readonly List<int> guidelist = [];

    GuideInfo Row => Game.gamedata.getGuideInfo(playerGuideInfo.playerguideid);

    // Nobody is led to a door behind which he has heard the guide already.
    bool IsOver => playerGuideInfo.guidetype == 1 && Row.nextguide == 0 || guidelist.Contains(Row.guidetype) || Row.guide != 0 && HasRun(Row.guide);

    public void Init()
    {
        btns.OnClick(OnButtonClick);
        LoadPlayerGuideInfo();
    }

    /// <summary>Begins or goes on with the menu's own guide. That of another screen, if it was cut short, begins anew on that screen.</summary>
    public override void Show()
    {
        if (playerGuideInfo.playerguideid == 0)
            playerGuideInfo.playerguideid = FirstRow;
        if (Row.guidetype == Game.gamedata.getGuideInfo(FirstRow).guidetype)
            UpdateGuideUI();
        else
            Hide();
    }

    /// <summary>Starts the guide whose first row this is, unless it has run.</summary>
    public void SetGuideStep(int id)
    {
        if (HasRun(id))
            return;
        (playerGuideInfo.playerguideid, playerGuideInfo.guidetype) = (id, 1);
        UpdateGuideUI();
    }

    /// <summary>For a panel that says a row in a line of its own: null once it has been said.</summary>
    public string? Say(int id)
    {
        if (HasRun(id))
            return null;
        var row = Game.gamedata.getGuideInfo(id);
        guidelist.Add(row.guidetype);
        SavePlayerGuideInfo();
        return row.desc;
    }

    /// <summary>A guide that the table lacks counts as seen.</summary>
    public bool HasRun(int id) => Game.gamedata.getGuideInfo(id).guidetype is var type && (type == 0 || guidelist.Contains(type));

    /// <summary>The rectangle "x,y,width,height", whose (x, y) is its top left corner; empty for any other text.</summary>
    public static Rect HoleOf(string postion) =>
        Numbers(postion) is [var x, var y, var width, var height] ? Rect.From(new(x, y - height), new(width, height)) : default;

    /// <summary>Those of the widgets that a row speaks of which are shown.</summary>
    public static List<SceneObject> WidgetsOf(GuideInfo row) =>
        [.. World.Root.VisibleTree().IntersectBy(row.name.Split(' ', StringSplitOptions.RemoveEmptyEntries), it => it.name)];

    /// <summary>What the widgets cover together. A button counts with its caption, which may hang below it.</summary>
    public static Rect AreaOf(List<SceneObject> widgets)
    {
        var captions = widgets.Where(it => it.Find<Button>() != null).SelectMany(it => it.VisibleTree()).Where(it => it.Find<Text>() != null);
        List<Rect> areas = [.. widgets.Concat(captions).Select(it => it.WorldRect)];
        return new(areas.Select(area => area.Min).Aggregate(Vector2.Min), areas.Select(area => area.Max).Aggregate(Vector2.Max));
    }

    protected override void OnShown() => World.Clock.Hold(this);

    protected override void OnHidden() => World.Clock.Release(this);

    // A row without a place lights the widgets that its name lists, wherever they are. Its speaker may step aside by himself too.
    protected override void OnFrame()
    {
        if (Row.postion != "" || WidgetsOf(Row) is not [_, ..] widgets)
            return;
        World.Root.Arrange();
        var (area, air) = (AreaOf(widgets), new Vector2(Air));
        var hole = new Rect(area.Min - air, area.Max + air);
        UpdateMask(hole);
        if (Row.rolepostion == "")
            GuideRolePlane.position.Y = hole.Centre.Y < 0 ? hole.Max.Y + SpeakerDistance : hole.Min.Y - SpeakerDistance;
    }

    void OnButtonClick(SceneObject widget)
    {
        if (Row.nextguide != 0)
            (playerGuideInfo.playerguideid, playerGuideInfo.guidetype) = (Row.nextguide, 0);
        else
            playerGuideInfo.guidetype = 1;
        UpdateGuideUI();
        if (!sceneObject.active)
            HandOver(widget == GuideClickBtn);
    }

    // The last row's lit button is no picture: the click that ends the guide works it too, and a key leaves the ring on it, where there is one.
    void HandOver(bool byClick)
    {
        if (byClick && Targets.At(World.Input.Pointer) is { } clicked)
            Input.Click(clicked);
        else if (!byClick && World.Input.ByKeys && Targets.At(GuideClickBtn.WorldRect.Centre) is { } lit
            && Targets.Reachable() is var reachable && reachable.Contains(lit) && !reachable.Exists(Input.HasOwnCursor))
            World.Input.Focus = lit;
    }

    void UpdateGuideUI()
    {
        // A row that the table lacks has no type, and nothing to show.
        sceneObject.active = Row.guidetype != 0 && !IsOver;
        if (sceneObject.active)
            ShowRow(Row);
        else if (Row.guidetype != 0 && !guidelist.Contains(Row.guidetype))
            guidelist.Add(Row.guidetype);
        SavePlayerGuideInfo();
    }

    void ShowRow(GuideInfo row)
    {
        GuideRoles.ShowOnly(row.role);
        DescText.text = row.desc;
        UpdateMask(HoleOf(row.postion));
        UpdateRolePos(row.rolepostion);
    }

    void UpdateMask(Rect hole)
    {
        foreach (var (corner, mask) in Masks.Index())
            mask.position = hole.At(new(corner / 2, corner % 2));
        GuideClickBtn.position = GuideClickBtnEffect.position = hole.At(Vector2.UnitY);
        GuideClickBtn.size = GuideClickBtnEffect.size = hole.Size;
    }

    void UpdateRolePos(string postion)
    {
        GuideRolePlane.position = Numbers(postion) is [var x, var y, ..] ? new(x, y) : Vector2.Zero;
        GuideRolePlane.Pop();
    }

    void LoadPlayerGuideInfo()
    {
        playerGuideInfo = World.Preferences.GetDocument<PlayerGuideInfo>(Key) ?? new();
        guidelist.AddRange(playerGuideInfo.playerguideList);
        SavePlayerGuideInfo();
    }

    void SavePlayerGuideInfo()
    {
        playerGuideInfo.playerguideList = [.. guidelist];
        World.Preferences.SetDocument(Key, playerGuideInfo);
    }

    static float[] Numbers(string text) => [.. text.Split(',').Where(word => float.TryParse(word, out _)).Select(float.Parse)];
}

public static partial class HalvexStruct
{
    /// <summary>How far the tutorial has come.</summary>
    public class PlayerGuideInfo
    {
        public int playerguideid;           // the current row; 0 before the first
        public int guidetype;               // 1 = that row is confirmed, 0 = it waits for its click
        public int[] playerguideList = [];  // the guide types that have finished
    }
}
