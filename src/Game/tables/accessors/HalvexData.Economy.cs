/*
 * Holds the tables for sign-in, tasks, activities, battle pass, shops, lottery, VIP and adverts,
 * with their getters. Most of the data sits in Tables, where a lookup by key gives the blank
 * record on a miss and a list getter copies the rows into a new list. The two lottery lists are
 * plain lists instead: they have no key, refuse no duplicates, and are handed out directly.
 */
namespace Halvex;

public partial class HalvexData
{
    /// <summary>
    /// The key is named because the table would otherwise take the record's first field. Two rows
    /// for the same day stop the loading.
    /// </summary>
    public readonly Table<SignInfo> signlist = new(key: nameof(SignInfo.day));
    /// <summary>
    /// Keyed by taskid, so that is the id that getTaskInfo expects.
    /// </summary>
    public readonly Table<TaskInfo> tasklist = new(key: nameof(TaskInfo.taskid));
    public readonly Table<ActivityInfo> activitylist = new();
    public readonly Table<LimitActivityInfo> limitactivitylsit = new();
    public readonly Table<LimitActivityTotalInfo> totalactivitylsit = new();
    public readonly Table<BattlePassListInfo> battlepasslist = new();
    public readonly Table<BattlePassRewardInfo> battlepassrewardlist = new();
    public readonly Table<PlayerOffLineRewardInfo> playerofflinerewardinfolist = new();
    public readonly Table<RecruiteInfo> recruiteInfolist = new();
    public readonly Table<LotteryBasicInfo> lotterybasiclist = new();
    public readonly Table<ShopInfo> shoplist = new();
    public readonly Table<BlackMarketTemplate> blackmarketlist = new();
    public readonly Table<ExchangeItemInfo> exchangeitemlist = new();
    public readonly Table<VipInfo> viplist = new();
    public readonly Table<LimitRewardInfo> limitrewardlist = new();
    public readonly Table<LimitRewardDescInfo> limitrewarddesclist = new();
    public readonly Table<AdInfo> adlist = new();
    public readonly Table<SelfAdInfo> selfadlist = new();
    /// <summary>
    /// Rows keep the order in which they are added, and equal rows may stand side by side, which a
    /// Table keyed by one field would refuse.
    /// </summary>
    public readonly List<LotteryMain> lotterymainlist = [];
    public readonly List<LotterySub> lotterysublist = [];

    public List<SignInfo> getSignInfoList() => [.. signlist.Rows];
    public TaskInfo getTaskInfo(int id) => tasklist[id];
    public List<TaskInfo> getTaskInfoList() => [.. tasklist.Rows];
    public ActivityInfo getActivityInfo(int id) => activitylist[id];
    /// <summary>
    /// These are the table's keys in row order, so each one can be passed to getActivityInfo.
    /// </summary>
    public List<int> getActivityInfoIds() => [.. activitylist.Keys];
    public List<LimitActivityInfo> getLimitActivityInfoList() => [.. limitactivitylsit.Rows];
    public List<LimitActivityTotalInfo> getLimitActivityTotalInfoList() => [.. totalactivitylsit.Rows];
    public BattlePassListInfo getBattlePassListInfo(int idx) => battlepasslist[idx];
    public List<BattlePassListInfo> getBattlePassListInfoList() => [.. battlepasslist.Rows];
    public BattlePassRewardInfo getBattlePassRewardInfoInfo(int idx) => battlepassrewardlist[idx];
    public List<BattlePassRewardInfo> getBattlePassRewardInfoList() => [.. battlepassrewardlist.Rows];
    public RecruiteInfo getRecruiteInfo(int id) => recruiteInfolist[id];
    public List<RecruiteInfo> getRecruiteInfoList() => [.. recruiteInfolist.Rows];
    public LotteryBasicInfo getLotteryBasicInfo(int id) => lotterybasiclist[id];
    public ShopInfo getShopInfo(int id) => shoplist[id];
    public List<ShopInfo> getShopInfoList() => [.. shoplist.Rows];
    public List<BlackMarketTemplate> getBlackMarketTemplateList() => [.. blackmarketlist.Rows];
    public ExchangeItemInfo getExchangeItemInfo(int idx) => exchangeitemlist[idx];
    public List<ExchangeItemInfo> getExchangeItemInfoList() => [.. exchangeitemlist.Rows];
    /// <summary>
    /// The idx is not clamped: a level without a row gives the blank record, not the nearest level.
    /// </summary>
    public VipInfo getVipInfo(int idx) => viplist[idx];
    public LimitRewardInfo getLimitRewardInfo(int idx) => limitrewardlist[idx];
    public LimitRewardDescInfo getLimitRewardDescInfo(int idx) => limitrewarddesclist[idx];
    public AdInfo getAdInfo(int id) => adlist[id];
    public List<int> getAdInfoIds() => [.. adlist.Keys];
    public SelfAdInfo getSelfAdInfo(int idx) => selfadlist[idx];

    /// <summary>
    /// Returns the store's own list, not a copy as the getters above do. A caller that sorts or
    /// changes it changes it for everyone who reads it later, so copy it first.
    /// </summary>
    public List<LotteryMain> getLotteryMainList() => lotterymainlist;
    public List<LotterySub> getLotterySubList() => lotterysublist;
}
