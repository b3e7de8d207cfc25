namespace Halvex;

/// <summary>Passes what the pointer does to a widget on to one handler for each event.</summary>
public class EventTriggerListener : Component, IPointerHandler
{
    public delegate void VoidDelegate(SceneObject widget);

    public VoidDelegate? onClick, onDown, onEnter, onExit, onUp, onSelect, onUpdateSelect;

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
}
