namespace Halvex.Engine;

// Everything that the pointer can reach, the keys reach too: arrows and Tab choose, Enter and Space click.
public sealed partial class Input
{
    double enteredWhen = double.MinValue;
    bool isSecondEnter;

    /// <summary>How often a key has been pressed, not counting the directions.</summary>
    public int Keystrokes { get; private set; }

    /// <summary>Those of J, W, A, S and D that are down.</summary>
    public HashSet<Key> Held { get; } = [];

    /// <summary>No key counts as held while the player types.</summary>
    public bool IsHeld(Key key) => Editing == null && Held.Contains(key);

    public void Type(string text) => World.Try(() => Editing?.Type(text));

    /// <summary>Where a <see cref="Stick"/> is in reach, a direction only steers. One that never does, like a pad's cross, still chooses.</summary>
    public void PressKey(Key key, bool steers = true)
    {
        if (!Steers(key))
            Keystrokes++;
        if (IsEnter(key))
            (isSecondEnter, enteredWhen) = (World.Clock.RealTime - enteredWhen < DoubleClickSeconds, World.Clock.RealTime);
        Pass(key, steers);
        Hold(key);
    }

    static bool Steers(Key key) => key.Direction != default || key is Key.W or Key.A or Key.S or Key.D;

    static bool IsEnter(Key key) => key is Key.Enter or Key.Space;

    static bool HasKey(SceneObject it, Key key) => it.Find<Control>()?.keys.Contains(key) == true;

    static bool IsStick(SceneObject it) => it.Find<Stick>() != null;

    /// <summary>There the keys steer, or move about a board, and no ring is needed.</summary>
    public static bool HasOwnCursor(SceneObject it) => IsStick(it) || it.Find<IKeyHandler>() != null;

    static bool IsFocusable(SceneObject it) => it.Find<Control>()?.focusable ?? !IsStick(it);

    /// <summary>As if the player had clicked it.</summary>
    public static void Click(SceneObject target)
    {
        Send(target, PointerEvent.Down);
        Send(target, PointerEvent.Up);
        Send(target, PointerEvent.Click);
    }

    void Pass(Key key, bool steers) => World.Try(() =>
    {
        FollowWindows();
        isBeginning = false;
        var uncovered = Targets.Uncovered();
        if (Focus != null && !uncovered.Contains(Focus))
            Focus = null;
        if (Focus?.Find<Control>()?.OnKey(key) == true || uncovered.Exists(it => it.Find<IKeyHandler>()?.OnKey(key) == true))
            return;

        var reachable = uncovered.FindAll(Targets.Answers);
        if (IsEnter(key) && ByKeys && chosen != null && Editing == null)
            ClickByKey(chosen, key);
        else if (reachable.Find(it => HasKey(it, key)) is { } shortcut)
        {
            if (IsEnter(key) && Editing == null)
                ExpectRing();
            ClickByKey(shortcut, key);
        }
        else if (key is Key.PageUp or Key.PageDown or Key.Home or Key.End)
            Leaf(key, reachable.FindAll(IsFocusable));
        else if (steers && Steers(key) && reachable.Exists(IsStick))
            ExpectRing();
        else if (key is Key.Tab or Key.BackTab || key.Direction != default)
            MoveFocus(key, reachable.FindAll(IsFocusable));
        else if (IsEnter(key) && Editing == null)
            Begin(reachable.FindAll(IsFocusable));
    });

    void ClickByKey(SceneObject button, Key key)
    {
        // As with the pointer, drumming never gets through: it would answer the very question that it has raised.
        var isRefused = IsEnter(key) && isSecondEnter && button.Find<Control>() is { wary: true };
        if (!isRefused && button.visible)   // what was used up keeps the ring, and answers no more
            Click(button);
    }
}
