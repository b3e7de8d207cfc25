namespace Halvex;

/// <summary>The rewards that a row of a table names in its numbered slots.</summary>
public static class RewardSlots
{
    /// <summary>A slot with the item 0 is empty.</summary>
    public static List<PlayerItemInfo> Filled(params IEnumerable<(int Item, int Count)> slots) =>
        [.. slots.Where(slot => slot.Item != 0).Select(slot => new PlayerItemInfo(slot.Item, slot.Count))];

    public static List<PlayerItemInfo> GetRewardList(TaskInfo row) => Filled(
        (row.rewarditemid1, row.rewarditemnum1), (row.rewarditemid2, row.rewarditemnum2),
        (row.rewarditemid3, row.rewarditemnum3), (row.rewarditemid4, row.rewarditemnum4));
}
