namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>The tabs of the shop, as an offer's <c>grouptype</c> names them.</summary>
    public enum ShopGiftType
    {
        Nothing, GiftLimit, GiftDaily, GiftWeek, GiftList, GiftCard, Gold, Skin, BlackMarket,
        EquipBroken, PrefessChange, ClimbEquip, SoulHero, Exclusive, LongBoat, Chest, Roulette,
    }

    /// <summary>How often an offer has been bought.</summary>
    public struct ShopBuyInfo
    {
        public int id;
        public long buytime;    // the period: the start of a day, the number of a week, or 0
        public int adcount;     // views towards the next grant; a restart forgets them
        public int buycount;
    }

    /// <summary>A ware of the black market.</summary>
    public record BlackMarketItem
    {
        public int type;        // 0 on sale, 1 bought
        public int index, itemId, itemnum, needitemId, needitemNum;

        public bool IsSold => type != 0;

        public Price Price => new(needitemId, needitemNum);
    }

    /// <summary>The saved shop, "shopinfo".</summary>
    public class PlayerShopBuyInfoList
    {
        public int soulbox;
        public int blackrefreshcount;   // refreshes asked for today
        public long blackrefreshtime;
        public long blackpricetime;     // a refresh costs gold until then
        public List<BlackMarketItem> blackitem = [];
        public ShopBuyInfo[] list = [];
    }
}
