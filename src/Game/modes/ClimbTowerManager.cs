namespace Halvex;

/// <summary>The player's progress in the tower, which some items change.</summary>
public class ClimbTowerManager
{
    const string Key = "playerclimbtower";

    public PlayerClimbTowerInfo playerClimbTowerInfo = new();

    public void Init()
    {
        playerClimbTowerInfo = World.Preferences.GetDocument<PlayerClimbTowerInfo>(Key)
            ?? new() { time = Util.GetTimeStampSecond(), quicktime = Util.GetTimeToday() };
        SavePlayerClimbTowerInfo();
    }

    public void SetFloor(int cleared)
    {
        playerClimbTowerInfo.climbtowerid = cleared;
        SavePlayerClimbTowerInfo();
    }

    public void RestartIdleTime()
    {
        playerClimbTowerInfo.time = Util.GetTimeStampSecond();
        SavePlayerClimbTowerInfo();
    }

    public void SavePlayerClimbTowerInfo() => World.Preferences.SetDocument(Key, playerClimbTowerInfo);
}
