namespace Halvex;

// The draws, as the panels ask for them.
public partial class MainCityManager
{
    public PlayerItemInfo LotteryItem(int mainid) => rollInfoManager.LotteryItem(mainid);
    public PlayerItemInfo LotteryItemLimit(int mainid, ICollection<int>? listId) => rollInfoManager.LotteryItemLimit(mainid, listId);
    public List<int> Lottery(int mainid) => rollInfoManager.Lottery(mainid);

    /// <summary>Every model that a piece of that part can be.</summary>
    public List<int> getSecendIdList(int part) => rollInfoManager.ModelsOf(part);

    // Nothing in the game calls these.

    public int LotteryEquipCount(int mainid) => LotteryItem(mainid).itemcount;
    public int LotteryEquipSkillId(int part) => rollInfoManager.LotteryEquipSkillId(part);
}
