namespace Halvex;

/// <summary>The doors for which the main menu has no room.</summary>
public class DoorDrawer : ManagerBase
{
    public SceneObject[] closers;

    public void Init() => closers.OnClick(_ => Hide());
}
