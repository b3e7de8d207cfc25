namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>How a goal or a rung of an activity stands.</summary>
    public enum ActivityStatus { Open, Claimable, Claimed }

    /// <summary>The player's progress on one goal of an activity.</summary>
    public struct PlayerLimitActivityInfo
    {
        public int activityid;
        public int finishcount;     // the progress
        public int rewardcount;     // rewards earned, with the one that waits
        public int maxcount;
        public ActivityStatus finishtype;
    }

    /// <summary>The saved goals, "playerlimitlist".</summary>
    public class PlayerLimitActivityList
    {
        public PlayerLimitActivityInfo[] playerlimitactivitylist = [];
    }

    /// <summary>The player's progress on one rung of an activity's ladder.</summary>
    public struct PlayerLimitActivityTotalInfo
    {
        public int totalid, totaltype, totalpoint, needpoint;
        public ActivityStatus finishtype;
        public long limittime;      // until when it pays the richer reward; 0 = it has none
    }

    /// <summary>The saved ladders, "playerlimittotallist".</summary>
    public class PlayerLimitActivityTotalList
    {
        public PlayerLimitActivityTotalInfo[] playertotallimitactivitylist = [];
    }
}
