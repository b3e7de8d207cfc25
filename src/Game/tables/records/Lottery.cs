namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"recruit": a page of recruiting.</summary>
    public struct RecruiteInfo
    {
        public int id;
        public string title, name1, name2;
        public int icon1, icon2;
        public string desc1, desc2;
        public int quality1, quality2, type, money1, money2, rolltype;
        public string remaintitle, title1, title2, start, end;
        public int lotterypoolid1, lotterypoolid2, count1, count2, paperid;
        public string tips;
    }

    /// <summary>"lotterybasicinfo": a lottery.</summary>
    public struct LotteryBasicInfo
    {
        public int type;                  // its id
        public int mainpool1, mainpool2, mainpool3, mainpool4, mainpool5;  // 0 = unused
        public int mainpool6, mainpool7, mainpool8, mainpool9, mainpool10;
        public int price;
        public int rolltype;              // LotteryRollType
        public int rollpaper, count;
        public int minimum, replacepool;  // the pity draw
        public string name;

        /// <summary>The main pool of each slot that is used. The first slot is always there, for the pity draw to take.</summary>
        public readonly List<int> GetLotteryPoolList()
        {
            int[] others = [mainpool2, mainpool3, mainpool4, mainpool5, mainpool6, mainpool7, mainpool8, mainpool9, mainpool10];
            return [mainpool1, .. others.Where(pool => pool != 0)];
        }
    }

    /// <summary>"lotteryheromainpool": a sub-pool's chance within a main pool.</summary>
    public struct LotteryMain
    {
        public int mainID, subID, weight;
    }

    /// <summary>"lotteryherosubpool": an item's chance within a sub-pool.</summary>
    public struct LotterySub
    {
        public int subID, itemID, itemNum, weight;
        public int needitemid, needitemcount;  // its price in a shop
    }

    public enum LotteryRollType { Hero = 1, Equip, WishList = 4 }
}
