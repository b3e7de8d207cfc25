using TurnState = Halvex.HalvexManager.TurnState;

namespace Halvex;

/// <summary>The screen of the grid battle. It plays the battle's reports one after another, and so sets its pace.</summary>
public partial class GridView : ManageBase, IBattleView
{
    /// <summary>Of a stage's field, which the player can see twice as large, and of the open field.</summary>
    static readonly float[] floorscale = [1, 0.95f];

    /// <summary>Where the tips roll open: over the field, or under the player's team bar, beside the badge of the enemy.</summary>
    static readonly Vector2[] tipplace = [new(0, 400), new(-160, 310)];

    // Bound by name from the document in assets/scenes.
    public GridField field;
    public FieldCamera camera;
    public FieldHand hand;
    public Image FightBG;
    public ScreenShake screenShake;
    public Sparks sparks;
    public SkillStrokes strokes;
    public SkillManager skillmanager;
    public MapHpManager mapHpManager;
    public TurnBanner banner;
    public HalvexFigntManager fightManager;
    public ArenaFightManager arenaFightManager;
    public HeadManager playerhead, enemyhead;
    public HalvexSelectManager gameselect;
    public HalvexOptionManager halvexOptionManager;
    public HalvexProfessionManager professionManager;
    public HalvexGameSetting gamesetting;
    public TipManager tipManager;
    public SceneObject menuButton, forces;
    public Text MapNameText, phaseText, forcesText, hintText;

    public Color gold, frost, leaf;

    double busyUntil;
    TurnState phase;

    /// <summary>The battle on the screen, or the last one.</summary>
    public Battle Battle { get; private set; }

    /// <summary>False once the battle is over, when its field may still be seen behind the result.</summary>
    public bool IsOpen { get; private set; }

    public bool IsBusy => World.Clock.Time < busyUntil - Clock.FrameLength / 2;

    bool IsOpenField => Battle.Mode is FixedMapFight;

    float Zoom => IsOpenField ? floorscale[1] : floorscale[0] * (HalvexGameSettingInfo.scale ? 2 : 1);

    public void Open(Battle battle)
    {
        Battle = battle;
        IsOpen = true;
        phase = TurnState.Player;
        busyUntil = World.Clock.Time + battle.Mode.OpeningSeconds;
        field.Lay(battle.Board, IsOpenField);
        foreach (var unit in battle.Units)
            field.Add(unit);

        var first = battle.Playerlist.FirstOrDefault()?.PlayerFloorManager ?? battle.Board.Tiles[0];
        camera.Open(field.Extent, Zoom);
        hand.Begin(first);
        SetScene();
        halvexOptionManager.UpdateShowBtn();
        halvexOptionManager.UpdateUI();
        MapNameText.text = battle.Mode.NameIn(Game.gamedata);
        ShowPhase(turn: 1);
        ShowStanding();
    }

    public void Close()
    {
        IsOpen = false;
        busyUntil = 0;
        breather = 0;
        last = null;
        field.ShowLights(false);
        hand.End();
        skillmanager.SkillFinish();
        mapHpManager.HideUI();
        halvexOptionManager.CloseDrawers();
        tipManager.Hide();
        banner.Hide();
        fightManager.Hide();
        gameselect.Hide();
        professionManager.Hide();
        gamesetting.Hide();
        HideBadges();
    }

    /// <summary>Ends the banner or the close-up. False when neither runs.</summary>
    public bool Skip()
    {
        if (!banner.Holds && !fightManager.sceneObject.active)
            return false;
        busyUntil = 0;
        EndInterlude();
        return true;
    }

    public void UpdateMapScale() => camera.UpdateScale(Zoom, field.PlaceOf(hand.Cursor));

    /// <summary>Shows the whole field, or goes back to the cursor.</summary>
    public void SeeAll(bool all)
    {
        camera.SeeAll(all, field.PlaceOf(hand.Cursor));
        halvexOptionManager.UpdateUI();
    }

    public void UpdateHeadUI(PlayerInfo? unit)
    {
        if (field.FigureOf(unit) is { } figure)
            (figure.Unit.IsEnemy ? enemyhead : playerhead).UpdateUI(figure);
    }

    public void HideBadges()
    {
        playerhead.Hide();
        enemyhead.Hide();
    }

    /// <summary>The heroes have been given something.</summary>
    public void Hearten()
    {
        foreach (var figure in field.Figures.Where(figure => figure.Unit.PlayerMoveType == PlayerType.Player))
            sparks.Ring(figure.Place, GridField.Tile, gold);
    }

    protected override void OnCreate()
    {
        mapHpManager.Content = field.sceneObject;
        menuButton.OnClick(_ => OpenUnitPanel());
    }

    protected override void OnFrame()
    {
        if (!IsBusy)
            EndInterlude();
        forces.active = !(playerhead.sceneObject.active && playerhead.uiplace == HeadManager.UIPlace.LeftDown);
        hintText.text = !IsOpen ? "战斗结束" : Battle.IsAutomatic ? "众将自行作战" : Battle.Loop.WaitsForPlayer ? "点选一位武将下令" : "两军交锋中";
    }

    // What lies just beside the screen is kept ready: so no badge and no close-up begins with an empty frame.
    protected override void Draw(in Pen pen)
    {
        foreach (var figure in field.Figures)
            KeepReady(pen, figure.Face);
        if (!HalvexGameSettingInfo.fight)
            return;
        KeepReady(pen, FightBG.sprite);
        foreach (var head in (ReadOnlySpan<HeadManager>)[playerhead, enemyhead])
        {
            if (head.Unit is not { } unit)
                continue;
            KeepReady(pen, UnitLook.Frames("attack", unit.PlayerProfession).FirstOrDefault());
            KeepReady(pen, unit.Head("face"));
        }
    }

    void KeepReady(in Pen pen, Sprite? picture)
    {
        if (picture != null)
            pen.Sprite(picture, Rect.Around(new(sceneObject.size.X / 2 + 8, 0), Vector2.One), Color.White);
    }

    void OpenUnitPanel()
    {
        var unit = (field.FigureOf(hand.Cursor.playerinfo) ?? field.FigureOf(playerhead.Unit))?.Unit ?? Battle.Units.FirstOrDefault();
        if (IsOpen && unit != null)
            gamesetting.ShowInfo(unit);
    }

    void EndInterlude()
    {
        if (banner.Holds)
            banner.Hide();
        fightManager.Hide();
    }

    // A stage borrows the scene of its land for the close-up; on the open field the scene is the ground itself.
    void SetScene()
    {
        ReadOnlySpan<int> sceneOfLand = [1, 2, 3, 6, 4];
        var scene = Battle.Mode switch
        {
            TowerFight tower => Game.gamedata.getClimbTowerInfo(tower.Floor).scene,
            FixedMapFight => Chance.Looks.Range(1, 7),
            _ => sceneOfLand[StageLand.LandOf(Battle.Board)],
        };
        sceneObject.Get<Season>().Land = scene - 1;
        (FightBG.sprite, FightBG.sceneObject.active) = (Game.gameresource.MainUI.LoadImage($"Scene_{scene}_1"), IsOpenField);
        fightManager.SetGround(FightBG.sprite);

        playerhead.OnFixedMap = enemyhead.OnFixedMap = arenaFightManager.sceneObject.active = IsOpenField;
        tipManager.sceneObject.position = tipplace[IsOpenField ? 1 : 0];
        if (Battle.Mode is FixedMapFight fight)
            arenaFightManager.InitUI(Battle, fight);
    }

    void ShowPhase(int turn) =>
        phaseText.text = $"第{turn}回合 · {phase switch { TurnState.Player => "我方", TurnState.Friend => "友军", _ => "敌方" }}行动";

    /// <summary>How the two sides stand, by the figures.</summary>
    void ShowStanding()
    {
        var sides = field.Figures.ToLookup(figure => figure.Unit.IsEnemy);
        forcesText.text = $"我军 {sides[false].Count()} · 敌军 {sides[true].Count()}";
        arenaFightManager.UpdateUI(sides[false].CappedSum(figure => figure.Life), sides[true].CappedSum(figure => figure.Life));
        UpdateHeadUI(playerhead.Unit);
        UpdateHeadUI(enemyhead.Unit);
    }
}
