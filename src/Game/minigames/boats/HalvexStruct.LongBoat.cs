namespace Halvex;

public static partial class HalvexStruct
{
    public enum LongBoatStatue { Wait, Move, Finish }

    /// <summary>In the order of the items' ids.</summary>
    public enum LongBoatUseItemType { Arrow, Whip, Fire, Shield }

    /// <summary>The saved document "playerlongboatlist".</summary>
    public class PlayerLongBoatInfo
    {
        public int group;           // the boat joined; 0 = none
        public int longboattype;    // LongBoatStatue, as last told
        public int encouragecount;
        public long time;           // always 0
        public long prizetime;      // when the race began that brings the prize of its day
    }
}
