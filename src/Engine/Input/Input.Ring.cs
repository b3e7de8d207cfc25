namespace Halvex.Engine;

// The ring shows what the keys have chosen. It stays in the topmost window, and remembers where it was in those below.
public sealed partial class Input
{
    /// <summary>A held direction goes on after a pause, step by step.</summary>
    public const float HoldPause = 0.3f, HoldPeriod = 0.09f;

    const float LeastTilt = 0.3f, FarAway = 1e4f;

    // Where it was in the windows below the topmost one, the latest last.
    readonly List<(SceneObject Chosen, Rect Place)> way = [];

    // Without a window, no ring is in use. Its place outlasts the button that was there.
    SceneObject? chosen, window;
    Rect place;

    // The window has opened, and no key was pressed since: what the player came for may still arrive.
    bool isBeginning;

    // Where it was on the button that Enter clicks anyway. It goes with that key when another button gets it.
    SceneObject? obvious;

    Key? held;
    double stepDue;

    /// <summary>Where the keys are; nowhere while the pointer is used, or something lies over it.</summary>
    public Rect? Ring =>
        !ByKeys || chosen == null ? null
        : Focus != null ? Targets.At(Focus.WorldRect.Centre) == Focus ? Focus.WorldRect : null
        : IsOpen(chosen, place) ? place : null;

    /// <summary>For a question that leaves the chosen button in reach: the next Enter answers it.</summary>
    public void Forget()
    {
        way.Clear();
        Focus = window = null;
    }

    /// <summary>Gives a text the keys. The ring comes back to its place when the window closes.</summary>
    internal void Edit(SceneObject field)
    {
        World.Root.Arrange();
        FollowWindows();
        (Focus, isBeginning) = (field, false);
    }

    // Who steers by keys has chosen nothing, but the next window has a ring at once.
    void ExpectRing()
    {
        if (!ByKeys)
            (ByKeys, Focus, window) = (true, null, Targets.WindowAt(place.Centre));
    }

    // A window that opens takes the ring, and one that closes gives it back.
    void FollowWindows()
    {
        if (!ByKeys || chosen == null && window == null)
            return;
        if (Focus != null)
            (window, place) = (Targets.WindowOf(Focus), Focus.WorldRect);
        var top = Targets.WindowAt(place.Centre);
        if (top == window && (chosen == null || Targets.PageOf(chosen).visible))
        {
            if (chosen != Focus)
                Focus = HeirOf(chosen!) ?? chosen;
            else if (chosen != null && !HasKey(chosen, Key.Enter))
                Focus = isBeginning ? FirstOf(Targets.Reachable()) : chosen == obvious ? Obvious() ?? chosen : chosen;
            obvious = chosen != null && HasKey(chosen, Key.Enter) ? chosen : null;
            return;
        }

        if (chosen != null)
            way.Add((chosen, place));
        (window, held, isBeginning) = (top, null, false);
        way.RemoveAll(it => !Targets.PageOf(it.Chosen).visible);
        var last = way.FindLastIndex(it => IsOpen(it.Chosen, it.Place));
        if (last >= 0)
        {
            (Focus, place) = way[last];
            way.RemoveRange(last, way.Count - last);
            return;
        }
        var reachable = Targets.Reachable();
        if (reachable.Exists(HasOwnCursor))
            Focus = null;
        else
            (Focus, isBeginning) = (FirstOf(reachable), true);
    }

    static bool IsOpen(SceneObject button, Rect place) => Targets.PageOf(button).visible && Targets.WindowAt(place.Centre) == Targets.WindowOf(button);

    // What stands in the place of a used-up button now, or the nearest on which one Enter too many does no harm.
    // Without the one that Enter always clicks, the window begins anew.
    SceneObject? HeirOf(SceneObject used)
    {
        var reachable = Targets.Reachable();
        isBeginning = HasKey(used, Key.Enter);
        return isBeginning ? FirstOf(reachable)
            : Targets.At(place.Centre) is { } there && Targets.Answers(there) && IsFocusable(there) ? there
            : reachable.FindAll(it => IsFocusable(it) && it.Find<Control>() is not { wary: true }).MinBy(it => Vector2.Distance(it.WorldRect.Centre, place.Centre));
    }

    static SceneObject? Obvious() => Targets.Reachable().Find(it => HasKey(it, Key.Enter) && IsFocusable(it));

    // The button that Enter clicks anyway. Where the player is about to type, it is the field that has the keys.
    static SceneObject? FirstOf(List<SceneObject> reachable)
    {
        if (reachable.Exists(it => it.Find<TextField>() is { eager: true }))
            return null;
        return reachable.Find(it => HasKey(it, Key.Enter)) is { } obvious && !IsFocusable(obvious) ? null : StartOf(reachable.FindAll(IsFocusable));
    }

    // What counts from one begins there, wherever it lies; else it is the first thing that the player may have come for.
    // Where there is none, it is what Enter can do no harm on: a tab, and at last the way out.
    static SceneObject? StartOf(List<SceneObject> topmostFirst)
    {
        var inside = topmostFirst.FindAll(it => !HasKey(it, Key.Escape) && Neighbours.IsInView(it));
        return topmostFirst.Find(it => HasKey(it, Key.Enter)) ?? topmostFirst.Find(it => HasKey(it, Key.One))
            ?? inside.FindLast(it => it.Find<Control>() is not { aside: true }) ?? inside.FindLast(it => it.Find<Control>() is { wary: false })
            ?? topmostFirst.Find(it => HasKey(it, Key.Escape)) ?? topmostFirst.LastOrDefault();
    }

    void MoveFocus(Key key, List<SceneObject> topmostFirst)
    {
        if (topmostFirst.Count == 0)
            return;

        // The button that Enter clicks counts as chosen already, so that the first arrow moves.
        var first = StartOf(topmostFirst)!;
        var from = (ByKeys || Editing != null ? chosen : null) ?? (key.Direction != default && HasKey(first, Key.Enter) ? first : null);
        ByKeys = true;
        Focus = from == null ? first
            : key.Direction != default ? Neighbours.Next(from, from.visible ? from.WorldRect : place, key.Direction, topmostFirst) ?? from
            : topmostFirst[(Math.Max(0, topmostFirst.IndexOf(from)) + (key == Key.Tab ? topmostFirst.Count - 1 : 1)) % topmostFirst.Count];
        if (Focus != null)
            Neighbours.ListOf(Focus)?.Reveal(Focus);
    }

    // Where the keys steer, there is no ring.
    void Begin(List<SceneObject> topmostFirst)
    {
        if (StartOf(topmostFirst) is { } start && !Targets.Reachable().Exists(HasOwnCursor))
            (ByKeys, Focus) = (true, start);
    }

    // The ring keeps its place in the view, unless the list ends before. A list may fill its rows only as they come into view.
    void Leaf(Key key, List<SceneObject> topmostFirst)
    {
        var list = (Focus == null ? null : Neighbours.ListOf(Focus))
            ?? topmostFirst.Select(Neighbours.ListOf).FirstOrDefault(it => it != null) ?? Targets.At(Vector2.Zero)?.FindAbove<Scroll>();
        if (list == null)
        {
            if (key == Key.Home)
                Begin(topmostFirst);
            return;
        }
        var from = (Focus != null && Neighbours.ListOf(Focus) == list ? Focus : list.sceneObject).WorldRect.Centre;
        var rest = list.Leaf(key switch { Key.PageUp => -1, Key.PageDown => 1, Key.Home => -FarAway, _ => FarAway });

        var rows = Targets.Reachable().FindAll(it => IsFocusable(it) && Neighbours.ListOf(it) == list);
        if (rows.Count == 0)
            return;
        ByKeys = true;
        Focus = rows.MinBy(row => (Math.Abs(row.WorldRect.Centre.Y - from.Y + rest), Math.Abs(row.WorldRect.Centre.X - from.X)))!;
        list.Reveal(Focus);
    }

    // Neither where it steers, nor in a text, which the system's own repeating serves.
    void Hold(Key key) => (held, stepDue) = (key.Direction != default && Editing == null && !Targets.Reachable().Exists(IsStick) ? key : null, World.Clock.RealTime + HoldPause);

    void StepOn()
    {
        if (held is not { } key || Vector2.Dot(Steering + Cross, key.Direction) < LeastTilt)
            held = null;
        else if (World.Clock.RealTime >= stepDue)
        {
            stepDue = World.Clock.RealTime + HoldPeriod;
            Pass(key, steers: true);
        }
    }
}
