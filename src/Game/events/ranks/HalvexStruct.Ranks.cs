namespace Halvex;

/// <summary>What the rank boards share.</summary>
public static class HXDataRank
{
    public enum RankType { HeroFight = 1, PlayerLV, HeroCount, HeroFightSix, AbyssPoint, StagePoint, RoulettePoint }
}

public static partial class HalvexStruct
{
    /// <summary>A player's entry on a board. What its numbers mean is up to whoever posted it.</summary>
    public record RankInfo
    {
        public int accountid;
        public HXDataRank.RankType ranktype;
        public int rankidx;     // the place
        public int fightvalue, herocount, heroid, heroelv, heroexp, leadlv, leadexp, leadicon;
        public string nickname = "";
        public long time;
    }

    /// <summary>The entries of all boards, as the backend lists them.</summary>
    public class AccountRankInfolist
    {
        public RankInfo[] accountRankInfolist = [];
    }
}
