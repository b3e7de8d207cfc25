namespace Halvex;

public static partial class HalvexStruct
{
    public enum PlayerTaskStatus { WaitFinish, Finish, GetReward }

    /// <summary>The player's progress on one task.</summary>
    public struct PlayerTaskInfo
    {
        public int taskid;
        public PlayerTaskStatus taskstatus;
        public int taskvalue;
        public int tasklevel;   // how often it was claimed
        public int taskgroup;
    }

    /// <summary>The saved tasks, "playerTaskInfo".</summary>
    public class PlayerTaskList
    {
        public long time;       // the start of the day of the last daily reset
        public int week;
        public PlayerTaskInfo[] list = [];
    }
}
