namespace Halvex.Engine;

// Everything that the pointer can reach, the keys reach too: arrows and Tab choose, Enter and Space click.
public sealed partial class Input
{
    const float PageUnits = 320;

    // The buttons by which the keys came here, the latest last.
    readonly List<SceneObject> way = [];

    /// <summary>How often a key has been pressed, not counting the directions.</summary>
    public int Keystrokes { get; private set; }

    /// <summary>Those of J, W, A, S and D that are down.</summary>
    public HashSet<Key> Held { get; } = [];

    /// <summary>No key counts as held while the player types.</summary>
    public bool IsHeld(Key key) => Editing == null && Held.Contains(key);

    public void Type(string text) => World.Try(() => Editing?.Type(text));

    /// <summary>Where a <see cref="Stick"/> is in reach, a direction only steers. One that never does, like a pad's cross, still chooses.</summary>
    public void PressKey(Key key, bool steers = true) => World.Try(() =>
    {
        if (key.Direction == default && key is not (Key.W or Key.A or Key.S or Key.D))
            Keystrokes++;

        // A button that was used up keeps the focus, so that the next step starts from there.
        var uncovered = Targets.Uncovered();
        var reachable = uncovered.FindAll(Targets.Answers);
        ForgetAllBut(uncovered);
        if (Focus?.Find<Control>()?.OnKey(key) == true || uncovered.Exists(it => it.Find<IKeyHandler>()?.OnKey(key) == true))
            return;

        if (key is Key.Enter or Key.Space && ByKeys && Focus != null && Editing == null)
            ClickChosen(Focus);
        else if (reachable.Find(it => HasKey(it, key)) is { } shortcut)
            Click(shortcut);
        else if (key is Key.PageUp or Key.PageDown)
            (Focus ?? Targets.At(Vector2.Zero))?.FindAbove<Scroll>()?.Roll(key == Key.PageUp ? -PageUnits : PageUnits);
        else if (key is Key.Tab or Key.BackTab || key.Direction != default && !(steers && reachable.Exists(IsStick)))
            MoveFocus(key, reachable.FindAll(IsFocusable));
    });

    /// <summary>For a question that leaves the chosen button in reach: the next Enter answers it.</summary>
    public void Forget()
    {
        way.Clear();
        Focus = null;
    }

    static bool HasKey(SceneObject it, Key key) => it.Find<Control>()?.keys.Contains(key) == true;

    static bool IsStick(SceneObject it) => it.Find<Stick>() != null;

    static bool IsFocusable(SceneObject it) => it.Find<Control>()?.focusable ?? !IsStick(it);

    /// <summary>As if the player had clicked it.</summary>
    public static void Click(SceneObject target)
    {
        Send(target, PointerEvent.Down);
        Send(target, PointerEvent.Up);
        Send(target, PointerEvent.Click);
    }

    // Also what is hidden: a panel that opens again must not begin on the button that closed it.
    void ForgetAllBut(List<SceneObject> uncovered)
    {
        way.RemoveAll(it => !it.visible);
        if (Focus == null || !uncovered.Contains(Focus))
            Focus = null;
    }

    void ClickChosen(SceneObject button)
    {
        way.Remove(button);
        way.Add(button);
        Click(button);
    }

    // When a window has closed, the keys go on from the button that opened it. What was chosen in it is forgotten.
    void FindWayBack()
    {
        way.RemoveAll(it => !it.visible);
        Focus ??= way is [.., var opener] && Targets.At(opener.WorldRect.Centre) == opener ? opener : null;
    }

    void MoveFocus(Key key, List<SceneObject> topmostFirst)
    {
        if (topmostFirst.Count == 0)
            return;

        // The button that Enter clicks counts as chosen already, so that the first arrow moves.
        var obvious = topmostFirst.Find(it => HasKey(it, Key.Enter));
        var from = (ByKeys || Editing != null ? Focus : null) ?? (key.Direction != default ? obvious : null);
        ByKeys = true;
        Focus = from == null ? obvious ?? topmostFirst.FindLast(it => !HasKey(it, Key.Escape)) ?? topmostFirst[^1]
            : key.Direction != default ? NextInList(from, key.Direction, topmostFirst) ?? Neighbour(from, key.Direction, topmostFirst) ?? from
            : topmostFirst[(Math.Max(0, topmostFirst.IndexOf(from)) + (key == Key.Tab ? topmostFirst.Count - 1 : 1)) % topmostFirst.Count];
        if (Focus != null)
            ListOf(Focus)?.Reveal(Focus);
    }

    static Scroll? ListOf(SceneObject it) => it.parent?.FindAbove<Scroll>();

    // Up and down stay in a list to its end: its next row may be out of view, and further away than a button beside the list.
    static SceneObject? NextInList(SceneObject from, Vector2 direction, List<SceneObject> others) =>
        direction.Y != 0 && ListOf(from) is { } list ? Neighbour(from, direction, others.FindAll(other => ListOf(other) == list)) : null;

    // The nearest one ahead, where a step aside counts for more than a step ahead. Of another list, only what is in view.
    static SceneObject? Neighbour(SceneObject from, Vector2 direction, List<SceneObject> others)
    {
        Vector2 Way(SceneObject to) => to.WorldRect.Centre - from.WorldRect.Centre;
        float Ahead(SceneObject to) => Vector2.Dot(Way(to), direction);
        bool IsInSight(SceneObject to) => ListOf(to) is not { } list || list == ListOf(from) || list.sceneObject.WorldRect.Contains(to.WorldRect.Centre);
        return others.Where(to => Ahead(to) > 8 && IsInSight(to)).MinBy(to => Ahead(to) + 2.5f * Math.Abs(Vector2.Cross(Way(to), direction)));
    }
}
