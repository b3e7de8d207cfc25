namespace Halvex;

/// <summary>A panel over the archery battle. The battle stands still for as long as it is shown.</summary>
public abstract class BattlePanel : ManagerBase
{
    protected static AutoRotation Battle => AutoRotation.instance;

    protected override void OnShown() => World.Clock.Hold(this);

    protected override void OnHidden() => World.Clock.Release(this);
}
