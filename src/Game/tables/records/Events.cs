namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"signreward": a day's gift for signing in.</summary>
    public struct SignInfo
    {
        public int month, day, itemid, itemnum, ifDouble;
    }

    /// <summary>"taskinfo" and "abyssreward": a task, an achievement or a reward of the abyss.</summary>
    public struct TaskInfo
    {
        public int taskidx, taskid;
        public string name;
        public int taskgroup;
        public string desc;
        public int type, point, finishtype, typevalue, levellimit, needvalue, addvalue, max;
        public int rewarditemid1, rewarditemnum1, rewarditemid2, rewarditemnum2;
        public int rewarditemid3, rewarditemnum3, rewarditemid4, rewarditemnum4;
        public int timestart, timeend;
    }

    /// <summary>"activity": an announcement; the first row is the title's banner.</summary>
    public struct ActivityInfo
    {
        public int id;
        public string desc;
        public string start, end;  // "yyyy/MM/dd HH:mm:ss", as all dates in the tables
    }

    /// <summary>"limitactivity": a goal of an activity.</summary>
    public struct LimitActivityInfo
    {
        public int idx;
        public int type;          // ActivityGroupType
        public int activitytype;  // ActivityType
        public string name, desc;
        public int quality, star;
        public int finishtype;    // ActivityFinishType
        public int max, addpoint, money, allmoney, allpoint, itemid, itemnum;
    }

    /// <summary>"limitactivitytotal": a rung of an activity's ladder.</summary>
    public struct LimitActivityTotalInfo
    {
        public int idx;
        public int type;  // ActivityType
        public int totalidx, finishpoint;
        public string desc;
        public int finishtype, max, needpoint, addmoney, allmoney, allpoint, timelimit;
        public int itemid1, itemnum1, itemid2, itemnum2, itemid3, itemnum3, itemid4, itemnum4;
    }

    /// <summary>"battlepasslist": a season, and what its pass costs.</summary>
    public struct BattlePassListInfo
    {
        public int id;
        public string name;
        public int passid, price, skin;
        public string startTime, endTime, buydesc, quickdesc;
        public int quickcount, levellimit, itemid, itemcount, itemmax;
    }

    /// <summary>"battlepassreward": a level of the season pass.</summary>
    public struct BattlePassRewardInfo
    {
        public int idx, lv, point, total;
        public int itemid1, itemnum1, itemid2, itemnum2;
        public int vipitemid1, vipitemnum1, vipitemid2, vipitemnum2;
    }

    /// <summary>"playerofflinereward": the harvest of an absence, for a range of levels.</summary>
    public struct PlayerOffLineRewardInfo
    {
        public int idx, group;
        public int levelmin, levelmax;  // without the upper end
        public int group1, group2, group3, group4;
    }

    public enum ActivityType { TanLang = 1, PoJun, WenQu, WuQu, ZhenLian }

    public enum ActivityGroupType
    {
        GoodHero = 2, RareHero, EpicHero, LegendaryHero, EpicEquip, Decomposequip, Sublimation, AdReward, Stage, StageHard,
        Enchant, Strength, Make, Refine, Inscriptions, Awake, CityLevel, CityMainLevel,
    }

    /// <summary>What a goal of the activities counts.</summary>
    public enum ActivityFinishType
    {
        HeroBroken = 1, EquipUp, Decompose, Sublimation, AdReward, FinishStage, EnchantPart, Strength, Make, Refine,
        Inscriptions, Awake, CityLevel, CityMainLevel,
    }
}
