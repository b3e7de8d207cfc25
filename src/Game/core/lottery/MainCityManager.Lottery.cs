namespace Halvex;

// The draws of all features: each picks a sub pool of a main pool, and an item of that.
public partial class MainCityManager
{
    const int ShopShelves = 8;

    public PlayerItemInfo LotteryItem(int mainid) => AsReward(rollInfoManager.getItemId(rollInfoManager.getSecendId(mainid)));

    /// <summary>Never draws an item of the list; gives nothing when the drawn sub pool has no other.</summary>
    public PlayerItemInfo LotteryItemLimit(int mainid, ICollection<int>? listId) =>
        AsReward(rollInfoManager.getItemIdLimit(rollInfoManager.getSecendId(mainid), listId));

    /// <summary>The item ids of eight draws.</summary>
    public List<int> Lottery(int mainid) => [.. Enumerable.Range(0, ShopShelves).Select(_ => LotteryItem(mainid).itemid)];

    public int LotteryEquipCount(int mainid) => LotteryItem(mainid).itemcount;

    /// <summary>Draws the model of a new piece of equipment.</summary>
    public int LotteryEquipSkillId(int part) => LotteryItem(PoolOfPart(part)).itemid;

    /// <summary>Every model that a piece of that part can be.</summary>
    public List<int> getSecendIdList(int part) => rollInfoManager.getSecendIdList(PoolOfPart(part));

    static int PoolOfPart(int part) => HalvexManager.instance.gamedata.getEquipIconInfo(part, 1).lotteryid;

    static PlayerItemInfo AsReward(RollInfoManager.Item drawn) =>
        new(drawn.itemId, drawn.count) { needitemId = drawn.needitemId, needitemNum = drawn.needitemNum };
}
