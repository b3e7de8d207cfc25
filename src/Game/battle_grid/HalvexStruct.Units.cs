namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>A unit's side. Friends fight beside the player, but belong to no team.</summary>
    public enum PlayerType { Player, Enemy, Friend }

    public enum PlayerState { Wait, End, Npc, Frozen }

    public enum Wintype { Win, Lose }

    /// <summary>What a report of the world map stands for. The first three are fought out.</summary>
    public enum PlayerCityReportType
    {
        PlayerFight, EnemyFight, TransportDamage, TransportFinish, Citycollect, PlayerBack, PlayerFightReward, PlayerConquerCity,
        TeamTransfer, EnemyConquerCity, Fighting,
    }

    /// <summary>A cell of a map.</summary>
    public struct MapInfo
    {
        public int key, X, Y;
        public int index;  // its picture in the bank "Floor"
    }

    /// <summary>What the endless battle adds to a unit.</summary>
    public struct StrengthenInfo
    {
        public int atk, def, move, recover, hp;
    }

    /// <summary>A hero's wounds from a city fight.</summary>
    public struct CityRecoverInfo
    {
        public int herouuid, enemyheroid;
        public long recovertime;  // when he had recovervalue percent of his life
        public int recovervalue, extravalue;
    }
}
