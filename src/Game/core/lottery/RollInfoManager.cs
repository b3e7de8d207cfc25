namespace Halvex;

/// <summary>The weighted pools behind every random reward: a main pool picks a sub pool, and that picks an item.</summary>
public class RollInfoManager(HalvexManager game)
{
    const int WishPool = 100601, FragmentPool = 401201;

    /// <summary>What a draw gives; all zero for nothing.</summary>
    public readonly record struct Item(int itemId, int count, int needitemId = 0, int needitemNum = 0);

    // Copies of the tables' rows, whose weights change while the game runs.
    Dictionary<int, LotteryMain[]> listmain = [];
    Dictionary<int, LotterySub[]> listsecond = [];

    Dictionary<int, float> finallist = [];

    public void Init() => Init(game.gamedata.lotterymainlist, game.gamedata.lotterysublist);

    public void Init(IEnumerable<LotteryMain> mainRows, IEnumerable<LotterySub> subRows)
    {
        listmain = mainRows.Where(row => row.mainID != 0).GroupBy(row => row.mainID).ToDictionary(pool => pool.Key, pool => pool.ToArray());
        listsecond = subRows.GroupBy(row => row.subID).ToDictionary(pool => pool.Key, pool => pool.ToArray());
    }

    /// <summary>Draws a sub pool; 0 when there is no such main pool.</summary>
    public int getSecendId(int mainid)
    {
        if (listmain.TryGetValue(mainid, out var pool))
            return Draw(pool, row => row.weight, spare: 1).subID;
        Log.Info($"getSecendId {mainid}");
        return 0;
    }

    public Item getItemId(int secondid)
    {
        if (!listsecond.TryGetValue(secondid, out var pool))
        {
            Log.Info($"getItemId {secondid}");
            return default;
        }
        var drawn = Draw(pool, row => row.weight, spare: 1);
        return new(drawn.itemID, drawn.itemNum, drawn.needitemid, drawn.needitemcount);
    }

    /// <summary>Draws among the items that are not in the list.</summary>
    public Item getItemIdLimit(int secondid, ICollection<int>? listId)
    {
        var allowed = Array.FindAll(SubPool(secondid), row => listId?.Contains(row.itemID) != true);
        var drawn = Draw(allowed, row => row.weight, spare: 0);
        return new(drawn.itemID, drawn.itemNum);
    }

    /// <summary>The ids of all items that a main pool can give, repeats included.</summary>
    public List<int> getSecendIdList(int mainid) =>
        [.. listmain.GetValueOrDefault(mainid, []).SelectMany(row => SubPool(row.subID)).Select(row => row.itemID)];

    /// <summary>Favours the wished heroes. Without a wish the last weights stay.</summary>
    public void ReloadWishList(ICollection<int> wished)
    {
        if (wished.Count > 0)
            Reweigh(WishPool, row => !wished.Contains(row.itemID) ? 1000 : wished.Count < 2 ? 18000 : 30000);
    }

    /// <summary>Gives the fragments of the finest heroes that the player owns a weight of their own.</summary>
    public void ReloadAdList()
    {
        var fragments = game.playermanager.GetPlayerList()
            .Where(hero => hero.basicquality >= 5)
            .Select(hero => game.gamedata.getPlayerBaseInfo(hero.InfoId).brokenid)
            .ToHashSet();
        Reweigh(FragmentPool, row => fragments.Contains(row.itemID) ? 50 : row.weight);
    }

    /// <summary>
    /// Works out a designer's overview: for each item a tenth of its chance, summed over all main pools.
    /// A sub pool that several of them list counts with the last.
    /// </summary>
    public void rollgailv()
    {
        Dictionary<int, float> listmainpro = [];
        foreach (var pool in listmain.Values)
        {
            foreach (var row in pool)
                listmainpro[row.subID] = (float)row.weight / pool.Sum(entry => entry.weight);
        }

        float ShareOf(LotterySub row) =>
            (float)row.weight / listsecond[row.subID].Sum(entry => entry.weight) * listmainpro.GetValueOrDefault(row.subID) / 10;

        var listsecondpro = listsecond.Values.SelectMany(pool => pool).AggregateBy(row => row.itemID, 0f, (sum, row) => sum + ShareOf(row));
        finallist = listsecondpro.ToDictionary();
    }

    public Dictionary<int, float> getlist() => finallist;

    LotterySub[] SubPool(int id) => listsecond.GetValueOrDefault(id, []);

    void Reweigh(int subPool, Func<LotterySub, int> weigh)
    {
        foreach (ref var row in SubPool(subPool).AsSpan())
            row.weight = weigh(row);
    }

    // A roll on a boundary goes to the earlier entry, so the first has one share more than its weight.
    // That share is either spare, or missing from the last entry. The tables are balanced with this in mind.
    static T Draw<T>(T[] pool, Func<T, int> weight, int spare) where T : struct
    {
        var shares = spare;
        foreach (var entry in pool)
            shares += weight(entry);

        var roll = Chance.Rules.Range(0, shares);
        foreach (var entry in pool)
        {
            roll -= weight(entry);
            if (roll <= 0)
                return entry;
        }
        return default;
    }
}
