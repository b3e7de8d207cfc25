namespace Halvex;

/// <summary>A panel: it exists for the whole run, and is only shown and hidden.</summary>
public class ManagerBase : Component
{
    protected static HalvexManager Game => HalvexManager.instance;

    public virtual void Show() => sceneObject.active = true;

    public virtual void Hide() => sceneObject.active = false;
}
