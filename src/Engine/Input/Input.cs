namespace Halvex.Engine;

/// <summary>Turns what the player does with pointer and keys into events of widgets. Places are in canvas units.</summary>
public sealed partial class Input
{
    const float DragThreshold = 10, DoubleClickSeconds = 0.3f;

    SceneObject? hovered, pressed, clicked;
    IDragHandler? dragged;
    Vector2 pressedAt;
    double pressedWhen = double.MinValue;

    public event Action? RightPressed;
    public event Action<float>? Wheeled;

    /// <summary>The left button, or a finger, is down.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>The last press was the second half of a double click.</summary>
    public bool IsSecondClick { get; private set; }

    public Vector2 Pointer { get; private set; } = new(float.MaxValue);

    /// <summary>The direction held on keys or a pad, for a <see cref="Stick"/>.</summary>
    public Vector2 Steering { get; set; }

    /// <summary>The direction held on a pad's cross, which never steers.</summary>
    public Vector2 Cross { get; set; }

    /// <summary>The keys were used last, not the pointer.</summary>
    public bool ByKeys => Ring.IsInUse;

    public Ring Ring { get; } = new();

    /// <summary>What is written on the pad's buttons, by the keys they stand for, while a pad was used last.</summary>
    public IReadOnlyDictionary<Key, string>? PadSigns { get; set; }

    /// <summary>The selected widget: the one pressed last, or chosen with the arrow keys.</summary>
    public SceneObject? Focus
    {
        get => Ring.Chosen;
        set => Ring.Choose(value);
    }

    public TextField? Editing => Focus?.Find<TextField>();

    /// <summary>The pointer is over something that can be clicked.</summary>
    public bool IsOverButton => hovered is { visible: true } && hovered.Find<Control>() is { interactable: true, focusable: true };

    public void MoveTo(Vector2 point)
    {
        var by = point - Pointer;
        Pointer = point;
        if (pressed != null && Vector2.Distance(point, pressedAt) > DragThreshold && pressed.FindAbove<IDragHandler>() is { CanDrag: true } handler)
        {
            Send(pressed, PointerEvent.Up);
            (pressed, dragged) = (null, handler);
        }

        if (dragged != null)
            World.Try((dragged, by), static drag => drag.dragged.OnDrag(drag.by));
        else
            Hover();
    }

    public void Press()
    {
        World.Root.Arrange();
        Hover();
        IsSecondClick = World.Clock.RealTime - pressedWhen < DoubleClickSeconds && Vector2.Distance(Pointer, pressedAt) < DragThreshold;
        pressed = hovered;
        pressedAt = Pointer;
        pressedWhen = World.Clock.RealTime;
        IsPressed = true;
        Ring.Leave(pressed);
        Send(pressed, PointerEvent.Down);
    }

    public void Release()
    {
        var released = pressed;
        World.Try(() => dragged?.OnDragEnd());
        (pressed, dragged, IsPressed) = (null, null, false);
        Send(released, PointerEvent.Up);
        clicked = released != null && released == Targets.At(Pointer) && Targets.Answers(released) && TakesClick(released) ? released : null;
        Send(clicked, PointerEvent.Click);
        Hover();
    }

    public void PressRight() => World.Try(() => RightPressed?.Invoke());

    /// <summary>Rolls the list under the pointer so many units further.</summary>
    public void Wheel(float units)
    {
        Targets.At(Pointer)?.FindAbove<Scroll>()?.Roll(units);
        World.Try(() => Wheeled?.Invoke(units));
    }

    internal void Frame()
    {
        Ring.Follow();
        StepOn();
        Send(Focus, PointerEvent.UpdateSelected);
    }

    // A double click works one button twice, or goes back twice. It never reaches what its first half has brought or uncovered.
    bool TakesClick(SceneObject it) =>
        !IsSecondClick || !Stops.IsWary(it) && (clicked == null || clicked == it || IsWayOut(clicked) && IsWayOut(it));

    static bool IsWayOut(SceneObject it) => it.Find<Control>() is { wayOut: true };

    void Hover()
    {
        var under = World.Canvas.Contains(Pointer) ? Targets.At(Pointer) : null;
        if (under == hovered)
            return;
        Send(hovered, PointerEvent.Exit);
        Send(hovered = under, PointerEvent.Enter);
    }

    internal static void Send(SceneObject? target, PointerEvent what)
    {
        // What was begun is always ended, also when the control has been switched off meanwhile.
        if (target == null || !Targets.Answers(target) && what is not (PointerEvent.Up or PointerEvent.Exit))
            return;
        for (int i = 0, count = target.Components.Count; i < count; i++)
        {
            if (target.Components[i] is IPointerHandler handler)
                World.Try((handler, what), static call => call.handler.OnPointer(call.what));
        }
    }
}
