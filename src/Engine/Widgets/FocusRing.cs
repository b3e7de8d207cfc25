namespace Halvex.Engine;

/// <summary>Lays its object around the control that the keys have chosen, unless a popup has come over it.</summary>
public sealed class FocusRing : Component
{
    const float Air = 12;

    protected internal override void Arrange()
    {
        var focus = World.Input.ByKeys ? World.Input.Focus : null;
        sceneObject.alpha = focus != null && Targets.At(focus.WorldRect.Centre) == focus ? 1 : 0;
        if (focus != null)
            (sceneObject.size, sceneObject.worldPosition) = (focus.WorldRect.Size + new Vector2(Air), focus.WorldRect.Centre);
    }
}
