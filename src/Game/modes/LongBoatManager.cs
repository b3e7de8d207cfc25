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
    const float SecondsOverboard = 10;

    public PlayerLongBoatInfo playerLongBoatInfo;

    static HalvexManager Game => HalvexManager.instance;

    /// <summary>A player who lost against a pirate is out of the race for a while, and then runs after the boat.</summary>
    public void PlayerFailLongBoat() => Game.After(SecondsOverboard, RunAfterBoat, realTime: true);

    static void RunAfterBoat() => HalvexManager.cmd.game.RunLongBoat(Game.Role.accountid, Game.Factions.playergroup);
}
