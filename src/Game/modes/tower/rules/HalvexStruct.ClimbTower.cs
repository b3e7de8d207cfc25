namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>The saved progress in the tower, "playerclimbtower".</summary>
    public class PlayerClimbTowerInfo
    {
        public int climbtowerid;    // the last floor cleared
        public long quicktime;      // the start of the day that the quick counters belong to
        public long time;           // the idle reward grows from here
        public long rewardtime;
        public int quickcount, quickmax, quickadcount, quickfightcount, quickfightmax;
        public PlayerHeroIndexInfo[] list = [];
    }

    /// <summary>A hero's place in a team.</summary>
    public class PlayerHeroIndexInfo
    {
        public int herouuid, idx;
    }
}
