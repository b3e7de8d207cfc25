namespace Halvex;

/// <summary>A panel of the grid battle or the endless mode. It is no <see cref="ManagerBase"/>, so the menu never closes it.</summary>
public class ManageBase : Component
{
    protected static HalvexManager Game => HalvexManager.instance;

    public virtual void Show() => sceneObject.active = true;

    public virtual void Hide() => sceneObject.active = false;
}
