namespace Halvex;

// The draws of all features: each picks a sub pool of a main pool, and an item of that.
public partial class RollInfoManager
{
    const int ShopShelves = 8;

    public PlayerItemInfo LotteryItem(int mainid) => AsReward(getItemId(getSecendId(mainid)));

    /// <summary>Never draws an item of the list; gives nothing when the drawn sub pool has no other.</summary>
    public PlayerItemInfo LotteryItemLimit(int mainid, ICollection<int>? listId) => AsReward(getItemIdLimit(getSecendId(mainid), listId));

    /// <summary>The item ids of eight draws.</summary>
    public List<int> Lottery(int mainid) => [.. Enumerable.Range(0, ShopShelves).Select(_ => LotteryItem(mainid).itemid)];

    /// <summary>Draws the model of a new piece of equipment.</summary>
    public int LotteryEquipSkillId(int part) => LotteryItem(PoolOfPart(part)).itemid;

    /// <summary>Every model that a piece of that part can be.</summary>
    public List<int> ModelsOf(int part) => getSecendIdList(PoolOfPart(part));

    int PoolOfPart(int part) => holdings.gamedata.getEquipIconInfo(part, 1).lotteryid;

    static PlayerItemInfo AsReward(Item drawn) => new(drawn.itemId, drawn.count) { needitemId = drawn.needitemId, needitemNum = drawn.needitemNum };
}
