namespace Halvex;

/// <summary>What raising scrolls and souls into their next quality would cost and give.</summary>
public sealed record Elevation(List<PlayerItemInfo> Cost, List<PlayerItemInfo> Gain, int Silver)
{
    /// <summary>Each item in turn is raised as often as its heap, and what the others leave of the fire and the silver, allow.</summary>
    public static Elevation Of(HalvexData tables, IEnumerable<int> itemids, Func<int, int> held, int silver)
    {
        List<PlayerItemInfo> cost = [], gain = [];
        var spent = 0;
        foreach (var itemid in itemids)
        {
            var row = tables.getItemComposeInfo(itemid);
            if (row.silver == 0)
                continue;
            var heap = row.itemid == itemid ? held(itemid) / (row.num + 1) : Math.Min(held(itemid), Left(row.itemid) / row.num);
            var times = Math.Min((silver - spent) / row.silver, heap);
            if (times < 1)
                continue;
            cost.AddRange(new(row.itemid, row.num * times), new(itemid, times));
            gain.Add(new(row.changeitem, times));
            spent += row.silver * times;
        }
        return new(tables.PlayerItemListChange(cost), tables.PlayerItemListChange(gain), spent);

        int Left(int item) => held(item) - cost.Where(taken => taken.itemid == item).Sum(taken => taken.itemcount);
    }
}
