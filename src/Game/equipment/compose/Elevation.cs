namespace Halvex;

/// <summary>What raising scrolls and souls into their next quality would cost and give.</summary>
public sealed record Elevation(List<PlayerItemInfo> Cost, List<PlayerItemInfo> Gain, int Silver)
{
    /// <summary>Each item in turn is raised as often as its heap and the silver that is left allow.</summary>
    public static Elevation Of(HalvexData tables, IEnumerable<int> itemids, Func<int, int> held, int silver)
    {
        List<PlayerItemInfo> cost = [], gain = [];
        var spent = 0;
        foreach (var itemid in itemids)
        {
            var row = tables.getItemComposeInfo(itemid);
            var times = row.silver > 0 ? Math.Min((silver - spent) / row.silver, held(itemid) / (row.itemid == itemid ? row.num + 1 : 1)) : 0;
            if (times < 1)
                continue;
            cost.AddRange(new(row.itemid, row.num * times), new(itemid, times));
            gain.Add(new(row.changeitem, times));
            spent += row.silver * times;
        }
        return new(tables.PlayerItemListChange(cost), tables.PlayerItemListChange(gain), spent);
    }
}
