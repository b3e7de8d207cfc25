namespace Halvex;

/// <summary>The tower.</summary>
public partial class ClimbTowerManager
{
    static HalvexManager Game => HalvexManager.instance;

    public void Init()
    {
        LoadPlayerClimbTowerInfo();
        Rate(Progress.Team.Places);
    }
}
