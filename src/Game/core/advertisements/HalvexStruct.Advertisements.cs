namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>What an advertisement is watched for.</summary>
    public enum AdType
    {
        StageReward, ShopReward, AutoReward, ClimbTowerQuickReward, GiftReward, BattlePassReward, ShopItemReward, CommanderReward,
        ClimbTowerQuickFight, AutoTransport, AutoSign, OfflineReward, UnlockArrowInfo, UnlockArrowCardIdx, RouletteRestart, RouletteAll,
        RevoverGame,
        Notice,     // read in the market for its own sake
    }

    /// <summary>How often the game's own advertisement was opened today, "playeradinfo".</summary>
    public class PlayerSelfAdInfo
    {
        public int opencount, openmax;
        public long time;   // the start of the counted day
    }

    /// <summary>The advertisements watched, "playeradtotallist".</summary>
    public class PlayerAdInfo
    {
        public int totalcount;  // ever
        public int totaldayadcount;
        public int daycount;    // today, of those that have a limit
        public int stagecount;  // doubled stage rewards today
        public long time;       // the start of the counted day
    }
}
