namespace Halvex;

/// <summary>The player's hand on the field: a cursor that pointer, keys and pad move from tile to tile, and what a tap there does.</summary>
public class FieldHand : Component, IPointerHandler, IKeyHandler
{
    const int FirstGuide = 60;

    // Bound by name from the document in assets/scenes.
    public SceneObject cursor;

    readonly HeldDirection held = new();
    Vector2 pointer;
    bool hovered, byKeys, waited;

    public FloorManager Cursor { get; private set; }

    static GridView View => HalvexManager.instance.gridView;
    static Battle Battle => View.Battle;
    static HalvexSelectManager Menu => View.gameselect;

    bool IsCovered => World.Clock.IsHeld || View.halvexOptionManager.HasOpenDrawer || View.professionManager.sceneObject.active;

    public void Begin(FloorManager tile)
    {
        waited = false;
        Put(tile);
    }

    public void End() => cursor.active = false;

    protected override void OnCreate() => World.Input.Wheeled += Wheel;

    public void OnPointer(PointerEvent what)
    {
        hovered = what == PointerEvent.Enter || hovered && what != PointerEvent.Exit;
        if (what != PointerEvent.Click || !View.IsOpen)
            return;
        byKeys = false;

        // A tap on a tile within his reach lights it: a double click must not send the hero there.
        if (World.Input.IsSecondClick && Battle.Control.HasMarks)
            return;
        if (View.field.TileAt(World.Input.Pointer) is { } tile)
            OnClickPlayer(tile);
        else if (!View.Skip())
            Menu.CloseSelect();
    }

    public bool OnKey(Key key)
    {
        if (!View.IsOpen)
            return false;
        byKeys = true;
        switch (key)
        {
            case Key.Enter or Key.Space when Menu.IsOpen: Menu.Confirm(); break;
            case Key.Enter or Key.Space: OnClickPlayer(Cursor); break;
            case Key.Tab or Key.BackTab: Jump(key == Key.Tab ? 1 : -1); break;
            case Key.Escape: return Menu.StepBack();
            case Key.Left or Key.Right or Key.Up or Key.Down: Step(held.Press(key.Direction)); break;
            default: return false;
        }
        return true;
    }

    /// <summary>The cursor goes there, and the view and the badge with it.</summary>
    public void Go(FloorManager tile)
    {
        Put(tile);
        View.camera.Reveal(cursor.position);
        View.UpdateHeadUI(tile.playerinfo);
    }

    /// <summary>Tiles have been lit: the keys begin on the first who can be aimed at. Who is asked again stays with his choice.</summary>
    public void Aim()
    {
        if (byKeys && Battle.Control.HasMarks && Targets() is [var first, ..] targets && !(Battle.Control.MustPick && targets.Contains(Cursor)))
            Go(first);
    }

    protected override void OnFrame()
    {
        if (!View.IsOpen)
            return;
        var step = held.Frame(World.Input.Steering + World.Input.Cross);
        if (step != Vector2.Zero && !IsCovered)
            Step(step);
        FollowPointer();

        var waits = Battle.Loop.WaitsForPlayer;
        if (waits && !waited)
            TakeOver();
        else if (!waits)
            Menu.CloseSelect();
        cursor.active = waited = waits;
    }

    void Wheel(float units)
    {
        if (View.IsOpen && hovered && !IsCovered)
            View.SeeAll(units > 0);
    }

    void FollowPointer()
    {
        var moved = pointer != World.Input.Pointer;
        pointer = World.Input.Pointer;
        if (!moved || !hovered || Menu.IsOpen || View.field.TileAt(pointer) is not { } tile)
            return;
        byKeys = false;
        Put(tile);
    }

    /// <summary>The battle has begun to wait: the cursor goes to whom it waits for.</summary>
    void TakeOver()
    {
        if (Battle.Control.HasMarks)
        {
            Aim();
            return;
        }
        if (Waiting() is not [var next, ..] waiting)
            return;
        Put(next);
        View.camera.Follow(cursor.position);
        if (waiting.Exists(LiesUnderBadge))
            View.enemyhead.Hide();
        View.UpdateHeadUI(next.playerinfo);
        if (Battle.Type == HalvexManager.GameType.Normal && HalvexManager.instance.guideManager is var guide && !guide.HasRun(FirstGuide))
        {
            cursor.active = true;
            View.halvexOptionManager.CloseDrawers();
            OnClickPlayer(next);
            guide.SetGuideStep(FirstGuide);
        }
    }

    void OnClickPlayer(FloorManager tile)
    {
        if (View.Skip())
            return;
        var (unit, isInReach) = (tile.playerinfo, View.field.IsInReach(tile));
        Put(tile);
        Menu.CloseSelect();
        if (isInReach)
        {
            Battle.Control.LookMovePath();
            return;
        }
        var tap = Battle.Control.OnClickPlayer(tile);
        if (tap == Tap.Cleared)
            View.HideBadges();
        View.UpdateHeadUI(unit);
        if (tap != Tap.Selected)
            return;
        World.Audio.Play("tab");
        Menu.OpenSelect(unit!);
    }

    void Step(Vector2 step)
    {
        byKeys = true;
        if (Menu.IsOpen)
            Menu.Move(-(int)step.Y);
        else if (Battle.Board.At(Cursor.PostionX + (int)step.X, Cursor.PostionY + (int)step.Y) is { } tile && Battle.Loop.WaitsForPlayer)
            Go(tile);
    }

    void Jump(int way)
    {
        var stops = !Battle.Control.HasMarks ? Waiting() : Targets() is [_, ..] targets ? targets : Approaches();
        if (stops.Count == 0)
            return;
        Menu.CloseSelect();
        var at = stops.IndexOf(Cursor);
        Go(stops[at < 0 ? 0 : (at + way + stops.Count) % stops.Count]);
    }

    void Put(FloorManager tile) => (Cursor, cursor.position) = (tile, View.field.PlaceOf(tile));

    // By the middle of who stands there.
    static bool LiesUnderBadge(FloorManager tile) =>
        View.enemyhead.sceneObject.WorldRect.Contains(View.camera.SeenAt(View.field.PlaceOf(tile) + new Vector2(0, GridField.Tile / 4)));

    static List<FloorManager> Waiting() => [.. Battle.Playerlist.Where(Battle.Control.CanCommand).Select(hero => hero.PlayerFloorManager)];

    static List<FloorManager> Targets() => [.. Battle.Board.Tiles.Where(tile => tile is { Light: TileLight.Attack or TileLight.Help, FloorState: false })];

    /// <summary>The tiles to which the hero can walk, those nearest to an enemy first.</summary>
    static List<FloorManager> Approaches() =>
    [
        .. Battle.Board.Tiles.Where(tile => tile.Light == TileLight.Move)
            .OrderBy(tile => Battle.EnemyList.Min(enemy => (int?)HalvexPathManager.getDistanceNodes(tile, enemy.PlayerFloorManager))),
    ];
}
