namespace Halvex;

/// <summary>One roll of a lottery whose rare pool comes by a counter: that of stages, of the time away and of the advertisement box.</summary>
public class RewardDraw(Holdings holdings)
{
    /// <summary>The pools of one roll. Once the counter has passed the row's minimum, the guaranteed pool joins them.</summary>
    public static List<int> Pools(LotteryBasicInfo row, IEnumerable<int> slots, ref int counter)
    {
        List<int> pools = [.. slots];
        if (counter > row.minimum)
        {
            pools.Add(row.replacepool);
            counter -= row.minimum;
        }
        counter++;
        pools.RemoveAll(pool => pool == 0);
        return pools;
    }

    /// <summary>A reward from each of the row's pools, or of <paramref name="slots"/>. Saving the counter is up to the caller.</summary>
    public List<PlayerItemInfo> Roll(LotteryBasicInfo row, ref int counter, IEnumerable<int>? slots = null)
    {
        List<PlayerItemInfo> rewards = [];
        foreach (var pool in Pools(row, slots ?? row.GetLotteryPoolList(), ref counter))
        {
            if (Draw(pool) is { itemid: not 0 } reward)
                rewards.Add(reward);
        }
        return rewards;
    }

    // Equipment is melted down as it is drawn, so that the player is shown what he gets.
    PlayerItemInfo Draw(int pool)
    {
        var drawn = holdings.Lottery.LotteryItem(pool);
        return holdings.gamedata.getEquipItemInfo(drawn.itemid) is { id: not 0 } piece ? new(ItemConfig.ForgeMaterial, piece.changenum) : drawn;
    }
}
