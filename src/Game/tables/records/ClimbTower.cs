namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"climbtowerinfo": a floor.</summary>
    public struct ClimbTowerInfo
    {
        public int idx;
        public int nextid;           // 0 = the top
        public string name;
        public float quality, star;  // of its enemies, rounded down
        public int scene;
        public int limit;            // the index of its condition
        public string herolist;      // "hero,profession;hero,profession"
        public int lv, rewardid;
    }

    /// <summary>"climbtowerreward" and "cityreward": what a floor or a city pays.</summary>
    public struct ClimbTowerRewardInfo
    {
        public int idx;
        public string name;
        public int nextid;
        public int minslilver, minitem1, minitem2;  // for every five minutes
        public float minitem3;
        public int finishslilver, finishitem1, finishitem2, finishitem3;  // for each victory
        public int rewardslilver, rewarditem1, rewarditem2, rewarditem3, rewarditem4;  // for the first victory
        public int limitreward;                     // the gift that it announces, or 0
    }

    /// <summary>"climbtowerenemyadd" and "cityenemyadd": how enemies grow with the floors.</summary>
    public struct ClimbTowerEnemyAddInfo
    {
        public int idx;
        public float lv, addhp, quality, star;
        public float addatk, addint, adddef, addres, addtechnique;
        public float deftechnique, techniquedamage, ignoredef, damageadd, damageremit, hit, miss, reborn;
    }

    /// <summary>"climbtowerlimit": the condition for clearing a floor.</summary>
    public struct ClimbTowerLimitInfo
    {
        public int index;
        public int type;   // ClimbTowerFinishLimitType
        public string desc;
        public int value;  // its threshold
    }

    /// <summary>"climbtowerquickreward": the price of a quick reward.</summary>
    public struct ClimbTowerQuickRewardInfo
    {
        public int idx, next, max;
        public string name, desc;
        public int pricetype;  // 0 gold, 1 diamonds, 2 an advertisement
        public int count;      // the price
        public int fightmax;
    }

    public enum ClimbTowerFinishLimitType { Norlmal, PlayerLimit, HPPercentLimit, TurnLimit }
}
