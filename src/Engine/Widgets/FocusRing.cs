namespace Halvex.Engine;

/// <summary>Lays its object around what the keys have chosen, unless a popup has come over it.</summary>
public sealed class FocusRing : Component
{
    const float Air = 12;

    // Also above the options that a drop-down has unfolded over everything.
    protected internal override void OnFrame()
    {
        if (World.Root.Children[^1] != sceneObject)
            sceneObject.SetParent(World.Root);
    }

    protected internal override void Arrange()
    {
        var ring = World.Input.Ring.Area;
        sceneObject.alpha = ring != null ? 1 : 0;
        if (ring is { } area)
            (sceneObject.size, sceneObject.worldPosition) = (area.Size + new Vector2(Air), area.Centre);
    }
}
