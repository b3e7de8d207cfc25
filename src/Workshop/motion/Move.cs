namespace Halvex.Workshop;

/// <summary>Lets the pointer drag its object by the spot where it was taken, as far as the parent reaches.</summary>
public class Move : Component, IPointerHandler
{
    Vector2? offset;

    public void OnPointer(PointerEvent what)
    {
        if (what == PointerEvent.Down && !World.Input.ByKeys)
        {
            offset = sceneObject.worldPosition - World.Input.Pointer;
            Log.Info("down");
        }
        else if (what == PointerEvent.Up)
        {
            OnStep();
            offset = null;
        }
    }

    protected override void OnStep()
    {
        if (offset is { } held && sceneObject.parent!.WorldRect is var (min, max))
            sceneObject.worldPosition = Vector2.Clamp(World.Input.Pointer + held, min, max);
    }
}
