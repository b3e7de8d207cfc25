namespace Halvex.Engine;

// Everything that the pointer can reach, the keys reach too: arrows and Tab choose, Enter and Space click.
public sealed partial class Input
{
    // A held direction goes on after a pause, step by step.
    const float HoldPause = 0.3f, HoldPeriod = 0.09f, LeastTilt = 0.3f;

    double enteredWhen = double.MinValue, stepDue;
    bool isSecondEnter;
    (Key Key, SceneObject? Window)? held;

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

    static bool IsStick(SceneObject it) => it.Find<Stick>() != null;

    /// <summary>There the keys steer, or move about a board, and no ring is needed.</summary>
    public static bool HasOwnCursor(SceneObject it) => IsStick(it) || it.Find<IKeyHandler>() != null;

    /// <summary>As if the player had clicked it.</summary>
    public static void Click(SceneObject target)
    {
        Send(target, PointerEvent.Down);
        Send(target, PointerEvent.Up);
        Send(target, PointerEvent.Click);
    }

    void Pass(Key key, bool steers) => World.Try(() =>
    {
        Ring.Settle();
        var uncovered = Targets.Uncovered();
        if (Focus != null && !uncovered.Contains(Focus))
            Focus = null;
        if (Focus?.Find<Control>()?.OnKey(key) == true || uncovered.Exists(it => it.Find<IKeyHandler>()?.OnKey(key) == true))
            return;

        var reachable = uncovered.FindAll(Targets.Answers);
        if (IsEnter(key) && ByKeys && Ring.Button is { } chosen && Editing == null)
            ClickByKey(chosen, key);
        else if (reachable.Find(it => Stops.HasKey(it, key)) is { } shortcut)
        {
            if (IsEnter(key) && Editing == null)
                Ring.TakeOver();
            ClickByKey(shortcut, key);
        }
        else if (key is Key.PageUp or Key.PageDown or Key.Home or Key.End)
            Ring.Leaf(key, reachable.FindAll(Stops.IsStop));
        else if (steers && Steers(key) && reachable.Exists(IsStick))
            Ring.TakeOver();
        else if (key is Key.Tab or Key.BackTab || key.Direction != default)
            Ring.Move(key, reachable.FindAll(Stops.IsStop));
        else if (IsEnter(key) && Editing == null)
            Ring.GoHome();
    });

    void ClickByKey(SceneObject button, Key key)
    {
        // As with the pointer, drumming never gets through: it would answer the very question that it has raised.
        var isRefused = IsEnter(key) && isSecondEnter && button.Find<Control>() is { wary: true };
        if (!isRefused && button.visible)   // what was used up keeps the ring, and answers no more
            Click(button);
    }

    // Neither where it steers, nor in a text, which the system's own repeating serves, nor on into another window.
    void Hold(Key key)
    {
        held = key.Direction != default && Editing == null && !Targets.Reachable().Exists(IsStick) ? (key, Ring.Window) : null;
        stepDue = World.Clock.RealTime + HoldPause;
    }

    void StepOn()
    {
        if (held is not var (key, window) || window != Ring.Window || Vector2.Dot(Steering + Cross, key.Direction) < LeastTilt)
            held = null;
        else if (World.Clock.RealTime >= stepDue)
        {
            stepDue = World.Clock.RealTime + HoldPeriod;
            Pass(key, steers: true);
        }
    }
}
