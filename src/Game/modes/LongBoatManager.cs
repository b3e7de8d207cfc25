namespace Halvex;

public static partial class HalvexStruct
{
    public struct PlayerLongBoatInfo
    {
        public int group;           // the boat joined; 0 = none
        public int longboattype;    // 0 boarding, 1 under way, 2 over
    }
}

/// <summary>The player's part in the long-boat race.</summary>
public class LongBoatManager
{
    public PlayerLongBoatInfo playerLongBoatInfo;
}
