namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"shop": an offer of the shop.</summary>
    public struct ShopInfo
    {
        public int id;
        public string name;
        public int grouptype, type, icon;
        public string start, end, desc;
        public int pricetype, price, limit;
        public int itemid1, itemcount1, itemid2, itemcount2, itemid3, itemcount3;
        public int itemid4, itemcount4, itemid5, itemcount5, itemid6, itemcount6;
        public int buygiftcount;    // not in the table: how often the player has bought it

        public readonly List<PlayerItemInfo> Goods => RewardSlots.Filled(
            (itemid1, itemcount1), (itemid2, itemcount2), (itemid3, itemcount3), (itemid4, itemcount4), (itemid5, itemcount5), (itemid6, itemcount6));
    }

    /// <summary>"blackmarket": a season of the black market.</summary>
    public struct BlackMarketTemplate
    {
        public int id;
        public string startTime, endTime;
        public int maxFresh, freshPrice, freshTime;
        public int mainId1, mainId2, mainId3, mainId4, mainId5, mainId6;
        public bool buy;

        /// <summary>The lottery pool of each stall; 0 = none.</summary>
        public readonly int[] Stalls => [mainId1, mainId2, mainId3, mainId4, mainId5, mainId6];
    }

    /// <summary>"exchangeitem": a trade of one item for another.</summary>
    public struct ExchangeItemInfo
    {
        public int idx;
        public string name, desc;
        public int pricetype, needitemid, neednum, echangeitemid, echangenum, limit, showtype;
        public string start, end;
    }

    /// <summary>"vip": a rank of honour: 0 for none, then from 501 on.</summary>
    public struct VipInfo
    {
        public int id;
        public string name;
        public int next;    // 0 = the top
        public int climbfloor, autoclimb, nextprice, pool;
        public string desc;
        public int daylimit, total, price, totalcount, stagecount, clickcount, cardcount, addexp, itemid, num;
        public float sale;  // the factor on black-market prices
        public int offtime;
    }

    /// <summary>"limitreward": a gift that calls the player to the pot.</summary>
    public struct LimitRewardInfo
    {
        public int idx;
        public int time;   // hours
        public int limit;  // 0 = never again
        public string name;
        public int descid;
        public string desc, start, end;
        public int pricetype, count;
        public int itemid1, itemcount1, itemid2, itemcount2, itemid3, itemcount3, itemid4, itemcount4;

        public readonly List<PlayerItemInfo> Goods =>
            RewardSlots.Filled((itemid1, itemcount1), (itemid2, itemcount2), (itemid3, itemcount3), (itemid4, itemcount4));
    }

    /// <summary>"limitrewarddesc": what stands over the pot for such a gift.</summary>
    public struct LimitRewardDescInfo
    {
        public int idx;
        public string basedesc;
        public int quality;
        public string desc;
        public int type;
        public string color;
    }

    /// <summary>"ad": what advertisements pay.</summary>
    public struct AdInfo
    {
        public int id, totalcount, addcount, clickcount, cardcount, daylimit, total;
        public string title, desc, url;
        public int poolid, basesilver, basegold, addsilver, addgold;
    }

    /// <summary>"selfad": the game's own advertisement.</summary>
    public struct SelfAdInfo
    {
        public int id, open;
        public int openmax;   // times a day
        public int time;      // seconds until it can be skipped
        public string name, desc;
        public string image;  // a picture of the MainUI bank
    }
}
