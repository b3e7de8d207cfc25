using Unit = Halvex.HalvexStruct.PlayerInfo;

namespace Halvex.Workshop;

/// <summary>The stage map editor: paints the tiles of one map, and places, edits and removes its units.</summary>
public partial class MapEditorManager : Component, IKeyHandler, IPointerHandler
{
    const int MarkRoad = 1, ClearRoad = 2;
    const float WriteBackSeconds = 1, PalettePitch = 90;
    const int PaletteColumns = 7;

    static readonly string[] RoadModes = ["路标:关", "路标:画", "路标:擦"];
    static readonly Vector2 FloorBaseLocation = new(10, -8);

    public static MapEditorManager instance;

    // Bound by name from the document in assets/scenes.
    public Toggle PaintFloor, CreatePlayer, SelectPlayer, RemovePlayer, Scroll;
    public SceneObject[] Buttons;
    public SceneObject PalettePlane, FloorPosition, BrushMark, Unsaved;
    public Image FloorPrefab, Brush;
    public TextField inputtext;
    public Text text, BrushText, RoadText;
    public MapView Mapcontent;
    public MapPlayerInfo playerinfo;
    public TileImport import;

    public readonly HalvexData gamedata = new();

    /// <summary>The brush, as an index of the palette.</summary>
    public int floorid;

    /// <summary>The next click on a tile takes its picture for the brush.</summary>
    public bool select;

    /// <summary>What a stroke does to the road marks: 0 nothing, 1 sets them, 2 clears them.</summary>
    public int road;

    int? selected;
    string status = "";

    public MapEditorManager() => instance = this;

    public EditedMap Map { get; private set; } = new([]);

    Toggle[] Modes => [PaintFloor, CreatePlayer, SelectPlayer, RemovePlayer];

    /// <summary>The left button is held over the editor.</summary>
    bool change => World.Input.IsPressed && Targets.At(World.Input.Pointer) != null;

    public static int GetInt(string? text) => int.TryParse(text, out var number) ? number : 0;

    public bool OnKey(Key key)
    {
        if (World.Input.Editing is { } field && key == Key.Enter)
            EndTyping(field);
        else if (key == Key.Q)
            SwitchPicking();
        else if (key == Key.W)
            Scroll.isOn = !Scroll.isOn;
        else if (key == Key.R)
            Say(WriteBack() ? $"已写回第{selected}格的单位" : "没有选中的单位");
        else
            return false;
        return true;
    }

    public void OnPointer(PointerEvent what)
    {
        if (what == PointerEvent.Exit)
            Log.Info("mouse exit");
        else if (what == PointerEvent.Enter && change)
            Log.Info("mouse enter");
    }

    public void RefreshPlayer() => Mapcontent.ShowUnits(Map, gamedata, selected);

    protected override void OnCreate()
    {
        gamedata.EditorInit(WorkshopFiles.TableTexts(), World.Device.DataFolder);
        playerinfo.Init(gamedata);
        InitFloor();
        Lay(Map);
        Say("输入地图编号后“载入”，或“新建”一张");
        LoadXml();

        Buttons.OnClick(OnLoadClick);
        (Mapcontent.onClick, Mapcontent.onEnter, import.onImport) = (OnButtonClick, OnButtonEnter, DataLoad);
        Scroll.onValueChanged = _ => OnToggleClick(Scroll);
        foreach (var mode in Modes)
            mode.onValueChanged = isOn => SetMode(isOn ? mode : PaintFloor);
        SetMode(PaintFloor);

        SceneFrame.instance.BeforeLeaving = AskToDiscard;
        World.Input.RightPressed += () => Log.Info("鼠标右键按下");
        World.Input.Wheeled += units => Log.Info($"{units}");
        Repeat(WriteBackSeconds, autosave, WriteBackSeconds);
        inputtext.Edit();
    }

    protected override void OnFrame()
    {
        text.text = !World.Input.IsPressed ? status
            : Targets.At(World.Input.Pointer) is { } touched ? $"当前触摸在UI {touched.name} 上"
            : "当前没有触摸在UI上";
        Unsaved.active = Map.IsUnsaved;
    }

    void InitFloor()
    {
        for (var index = 0; index < EditedMap.PaletteSize; index++)
        {
            var entry = Documents.Copy(FloorPrefab);
            (entry.sprite, entry.sceneObject.name, entry.sceneObject.active) = (MapView.Picture(index), $"{index}", true);
            entry.sceneObject.position = PlaceInPalette(index);
            entry.sceneObject.OnClick(OnFloorClick);
        }
        FloorPosition.size = FloorPosition.size with { Y = PalettePitch * MathF.Ceiling((float)EditedMap.PaletteSize / PaletteColumns) + 6 };
    }

    static Vector2 PlaceInPalette(int index) => FloorBaseLocation + PalettePitch * new Vector2(index % PaletteColumns, -(index / PaletteColumns));

    void OnToggleClick(Toggle toggle)
    {
        Log.Info($"{toggle.sceneObject.name} {toggle.isOn}");
        Mapcontent.Scrolls = toggle.isOn;
        Say(toggle.isOn ? "拖动时滚动地图" : "拖动时绘制");
    }

    void OnFloorClick(SceneObject entry)
    {
        Log.Info(entry.name);
        floorid = GetInt(entry.name);
        SetMode(PaintFloor);
    }

    void OnButtonClick(int key)
    {
        if (CreatePlayer.isOn)
        {
            Map.Put(new Unit { Postion = key, ProfessionID = playerinfo.playerinfo.ProfessionID, Type = playerinfo.playerinfo.Type });
            Say($"已在第{key}格放置单位");
        }
        else if (SelectPlayer.isOn)
            Select(key);
        else if (RemovePlayer.isOn)
            Say(Map.Remove(key) ? $"已移除第{key}格的单位" : $"第{key}格没有单位");
        else if (select)
            Pick(key);
        else
            Paint(key);
        RefreshPlayer();
    }

    void OnButtonEnter(int key)
    {
        if (!PaintFloor.isOn || select)
            return;
        Log.Info("mouse enter");
        if (road is MarkRoad or ClearRoad)
            Map.listmap[key].road = road == MarkRoad ? 1 : 0;
        Paint(key);
    }

    void Paint(int key)
    {
        Map.Paint(key, floorid);
        Mapcontent.ShowTile(Map.listmap[key]);
        Say($"第{key}格已画成图块{floorid}");
    }

    void Pick(int key)
    {
        floorid = Map.listmap[key].index;
        SetMode(PaintFloor);
        FloorPosition.FindAbove<Scroll>()!.Reveal(BrushMark);
        Say($"已吸取图块{floorid}");
    }

    void Select(int key)
    {
        WriteBack();
        if (Map.listplayer.TryGetValue(key, out var unit))
        {
            (selected, playerinfo.playerinfo) = (key, unit);
            RefreshTools();
        }
        Say(selected == key ? $"已选中第{key}格的单位" : $"第{key}格没有单位");
    }

    void SwitchPicking()
    {
        SetMode(PaintFloor, picking: !select);
        Say(select ? "点一格，吸取它的图块" : "已取消吸取");
    }

    void SetMode(Toggle chosen, bool picking = false)
    {
        WriteBack();
        foreach (var mode in Modes)
            mode.SetWithoutNotify(mode == chosen);
        (selected, select) = (null, picking);
        RefreshTools();
        RefreshPlayer();
    }

    void autosave() => WriteBack();

    /// <summary>What the unit panel holds goes to the unit that is selected, if one is.</summary>
    bool WriteBack()
    {
        if (selected != null)
            Map.Put(playerinfo.playerinfo);
        RefreshPlayer();
        return selected != null;
    }

    void EndTyping(TextField field)
    {
        World.Input.Focus = null;
        if (field == inputtext)
            AskToDiscard(LoadMap);
    }

    void RefreshTools()
    {
        (Brush.sprite, BrushText.text, RoadText.text) = (MapView.Picture(floorid), select ? "吸取" : $"{floorid}", RoadModes[road]);
        (BrushMark.position, PalettePlane.active) = (PlaceInPalette(floorid), PaintFloor.isOn);
        playerinfo.Show(
            CreatePlayer.isOn ? UnitPanelUse.NewUnit : selected != null ? UnitPanelUse.Unit : UnitPanelUse.None,
            CreatePlayer.isOn ? "选好职阶和阵营，点一格放置"
            : RemovePlayer.isOn ? "点一个单位，把它移除"
            : selected == null ? "点一个单位，在这里修改它"
            : $"第{selected}格的单位");
        playerinfo.sceneObject.active = !PaintFloor.isOn;
    }

    void Say(string news, bool refused = false) => (status, text.color) = (news, Palette.Get(refused ? "cinnabar" : "ink"));
}
