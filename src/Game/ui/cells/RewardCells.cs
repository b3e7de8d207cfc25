namespace Halvex;

/// <summary>Item cells that show what something pays.</summary>
[KnowsPanels]
public static class RewardCells
{
    /// <summary>A tap on the cell then tells what the item is.</summary>
    public static void ShowReward(this EnchantPrefabInfo cell, PlayerItemInfo reward)
    {
        cell.UpdateUI(reward.itemid, reward.itemcount);
        cell.Select.OnClick(_ => OnSelectRewardClick(reward));
    }

    public static void OnSelectRewardClick(PlayerItemInfo reward) => HalvexManager.instance.alertManager.ShowAitemDesc(reward.itemid);

    public static void ShowRewards(this IEnumerable<EnchantPrefabInfo> cells, IReadOnlyList<PlayerItemInfo> rewards) =>
        cells.Fill(rewards, ShowReward);
}
