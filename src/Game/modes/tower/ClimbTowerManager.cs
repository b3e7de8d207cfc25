namespace Halvex;

/// <summary>The player's progress in the tower, which some items change.</summary>
public class ClimbTowerManager
{
    const string Key = "playerclimbtower";
    const int FloorsOfTier = 5;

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

    /// <summary>Moves on by a floor, and tells what the won one pays: every fifth pays more. Granting it is up to the caller.</summary>
    public List<PlayerItemInfo> GetClimbFinishReward()
    {
        var (game, cleared) = (HalvexManager.instance, playerClimbTowerInfo.climbtowerid);
        var row = game.gamedata.getClimbTowerRewardInfo((cleared + 1) / FloorsOfTier);
        var endsTier = (cleared + 1) % FloorsOfTier == 0;
        var rewards = game.gamedata.GetClimbFinishReward(row, endsTier);

        // The tables announce the gift with a tier's last floor; the others offer it too.
        if (!endsTier)
            game.Menu.giftRewardManager.AddReward(row.limitreward);
        if (game.gamedata.getClimbTowerInfo(cleared).nextid is >= 1 and var next)
            SetFloor(next);
        return rewards;
    }

    public void RestartIdleTime()
    {
        playerClimbTowerInfo.time = Util.GetTimeStampSecond();
        SavePlayerClimbTowerInfo();
    }

    public void SavePlayerClimbTowerInfo() => World.Preferences.SetDocument(Key, playerClimbTowerInfo);
}
