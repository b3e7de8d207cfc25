namespace Halvex;

// The saved records of the conquest. They are values, and their arrays are replaced, never changed. Times are Unix seconds.
public static partial class HalvexStruct
{
    /// <summary>What the next tap on a city does.</summary>
    public enum PlayerCityTypeGroup { Search, Fight, Transport, ConquerMainCity, CreateTeam }

    public struct PlayerCityInfo()
    {
        public int cityid, maincitylevel;
        public int cityowner;               // 1 = the player, 0 = the enemy
        public int citylv, brokentype, citytype;
        public long fighttime;              // from when its garrison may act
        public long rewardtime;             // the start of its running period of income
        public EnemyCityInfo[] entmyCityInfo = [];
        public int[] herouuidlist = [];     // heroes outside a team; loading makes teams of them
        public PlayerItemInfo[] itemList = [];
        public int riderId;
        public CityRewardBoxInfo[] cityRewardBoxInfos = [];
        public int carriageid;
        public int[] rewardlist = [];

        public readonly bool IsOwn => cityowner == 1;

        public readonly bool HoldsGoods => this is { itemList: [_, ..] } or { cityRewardBoxInfos: [_, ..] };
    }

    /// <summary>A group of the enemy. Wherever it stands, it fights as the garrison of its home.</summary>
    public struct EnemyCityInfo()
    {
        public int cityid;      // its home; 0 = no group
        public int entmylv;
        public long recovertime;
        public long fighttime;  // it rests until then
        public int rewardlv;
        public CityRecoverInfo[] recoverlist = [];
    }

    /// <summary>An unopened reward box of a city.</summary>
    public struct CityRewardBoxInfo
    {
        public int reboxidx, reboxlv;
        public int reboxicon;   // the item whose picture it has
    }

    public class PlayerCityInfoList
    {
        public PlayerCityInfo[] playerCityInfos = [];
        public CityRecoverInfo[] recoverlist = [];
    }

    public class PlayerCommanderInfo
    {
        public string flagname = "";
        public int worldtype;   // 0 = peace, 1 = war
        public int maincityid;  // 0 = none yet
        public int[] playerCityList = [];
        public int commanderpoint, commandermax, citynum;
        public long time;       // since when the next point grows
        public int carriageidx, robberlv;
        public long quicktime;  // the day of the two counts
        public int quickcount, quickmax, autocount, automax;
    }

    public struct PlayerCityRewardInfo
    {
        public int rewardidx, rewardcount;
    }

    public class PlayerCityRewardList
    {
        public int cityrewardmax;
        public PlayerCityRewardInfo[] playerCityRewardInfos = [];
    }

    public struct PlayerCityTeamInfo()
    {
        public int teamidx, cityid;
        public string teamname = "";
        public int[] herolist = [];
        public int type;            // 0 = idle, 1 = on the move
        public long recovertime;    // it can't be sent before
    }

    public class PlayerCityTeamInfoList
    {
        public int playerteamidx;
        public PlayerCityTeamInfo[] playerCityTeamInfos = [];
    }

    /// <summary>Something that takes time on the map.</summary>
    public struct CityReportInfo()
    {
        public int reportidx, fromcityid, targetcityid;
        public PlayerCityReportType type;
        public int status;
        public long starttime;  // when it is due
        public CarriageInfo carriageInfo = new();
        public EnemyCityInfo enemyInfo = new();
        public PlayerItemInfo[] transforlist = [];
        public int teamidx;     // below 1 = none
        public CityRewardBoxInfo cityRewardBoxInfo;
        public int riderid;

        public readonly bool IsFight => type is PlayerCityReportType.PlayerFight or PlayerCityReportType.EnemyFight or PlayerCityReportType.TransportDamage;
    }

    public struct CarriageInfo()
    {
        public int carriageid, cityfrom, citygo, transportcount, carriagelv;
        public PlayerItemInfo[] itemList = [];
        public int[] herolist = [];
    }

    public struct CityReportTimeInfo
    {
        public int reportidx;
        public long starttime;
        public int fighting;    // 1 = its fight has begun
    }

    public class CityReportInfoList
    {
        public int reportidx, rewardidx;    // the last ids that were handed out
        public CityReportInfo[] reportlist = [];
        public CityReportTimeInfo[] reporttimelist = [];
    }

    public struct PlayerWorldReward
    {
        public int bonusid;
        public int type;    // 1 = its reward is taken
    }

    public class PlayerWorldList
    {
        public PlayerWorldReward[] bonus = [];
    }
}
