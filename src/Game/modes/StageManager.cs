namespace Halvex;

/// <summary>The hub of the modes that are played stage by stage.</summary>
public class StageManager
{
    public readonly ClimbTowerManager climbTowerManager = new();

    public void Init() => climbTowerManager.Init();
}
