namespace Halvex;

/// <summary>Passes what the pointer does to a widget on to one handler for each event.</summary>
public class EventTriggerListener : Component, IPointerHandler
{
    public delegate void VoidDelegate(SceneObject widget);
    public delegate void DragleDelegate(SceneObject widget, Vector2 position, Vector2 delta);
    public delegate void ToggleDelegate(SceneObject widget, bool select);

    public VoidDelegate? onClick, onDown, onEnter, onExit, onUp, onSelect, onUpdateSelect;

    // The input never raises these four, so that a drag across a button stays with the list around it.
    public VoidDelegate? onBeginDrag, OnEndDragClick;
    public DragleDelegate? OnDragClick;
    public ToggleDelegate? onValueChanged;

    public bool select;

    /// <summary>The widget's one listener, added when it has none yet.</summary>
    public static EventTriggerListener Get(SceneObject widget) => widget.Find<EventTriggerListener>() ?? widget.Add<EventTriggerListener>();

    public void OnPointer(PointerEvent what)
    {
        var handler = what switch
        {
            PointerEvent.Click => onClick,
            PointerEvent.Down => onDown,
            PointerEvent.Enter => onEnter,
            PointerEvent.Exit => onExit,
            PointerEvent.Up => onUp,
            PointerEvent.Select => onSelect,
            _ => onUpdateSelect,
        };
        handler?.Invoke(sceneObject);
    }

    // Nothing in the game calls these.

    public void OnBeginDrag() => onBeginDrag?.Invoke(sceneObject);
    public void OnDrag(Vector2 position, Vector2 delta) => OnDragClick?.Invoke(sceneObject, position, delta);
    public void OnEndDrag() => OnEndDragClick?.Invoke(sceneObject);
    public void OnSubmit() => onValueChanged?.Invoke(sceneObject, select);
}
