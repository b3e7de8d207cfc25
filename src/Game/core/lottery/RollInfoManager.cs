namespace Halvex;

/// <summary>The weighted pools behind every random reward: a main pool picks a sub pool, and that picks an item.</summary>
public partial class RollInfoManager(Holdings holdings)
{
    const int WishPool = 100601, FragmentPool = 401201;

    /// <summary>What a draw gives; all zero for nothing.</summary>
    public readonly record struct Item(int itemId, int count, int needitemId = 0, int needitemNum = 0);

    Dictionary<int, _MItem[]> listmain = [];
    Dictionary<int, _Item[]> listsecond = [];

    public void Init() => Init(holdings.gamedata.getLotteryMainList(), holdings.gamedata.getLotterySubList());

    public void Init(IEnumerable<LotteryMain> mainRows, IEnumerable<LotterySub> subRows)
    {
        listmain = mainRows.Where(row => row.mainID != 0)
            .Select(row => new _MItem { itemIdmain = row.mainID, itemId = row.subID, itemWeight = row.weight })
            .GroupBy(entry => entry.itemIdmain).ToDictionary(pool => pool.Key, pool => pool.ToArray());
        listsecond = subRows.ToLookup(row => row.subID, row => new _Item
        {
            itemId = row.itemID,
            itemWeight = row.weight,
            itemNum = row.itemNum,
            needitemId = row.needitemid,
            needitemNum = row.needitemcount,
        }).ToDictionary(pool => pool.Key, pool => pool.ToArray());
    }

    /// <summary>Draws a sub pool; 0 when there is no such main pool.</summary>
    public int getSecendId(int mainid)
    {
        if (listmain.TryGetValue(mainid, out var pool))
            return Draw(pool, spare: 1).itemId;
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
        var drawn = Draw(pool, spare: 1);
        return new(drawn.itemId, drawn.itemNum, drawn.needitemId, drawn.needitemNum);
    }

    /// <summary>Draws among the items that are not in the list.</summary>
    public Item getItemIdLimit(int secondid, ICollection<int>? listId)
    {
        var allowed = Array.FindAll(SubPool(secondid), entry => listId?.Contains(entry.itemId) != true);
        if (allowed is [])
            return default;
        var drawn = Draw(allowed, spare: 0);
        return new(drawn.itemId, drawn.itemNum);
    }

    /// <summary>The ids of all items that a main pool can give, repeats included.</summary>
    public List<int> getSecendIdList(int mainid) =>
        [.. listmain.GetValueOrDefault(mainid, []).SelectMany(entry => SubPool(entry.itemId)).Select(entry => entry.itemId)];

    /// <summary>How many pieces of such items a draw gives on average.</summary>
    public float MeanCount(int mainid, Predicate<int> isCounted)
    {
        var pool = listmain.GetValueOrDefault(mainid, []);
        return pool.Sum(entry => ShareOf(entry, pool) * MeanOf(SubPool(entry.itemId)));

        float MeanOf(_Item[] items) => items.Where(item => isCounted(item.itemId)).Sum(item => ShareOf(item, items) * item.itemNum);
    }

    /// <summary>Favours the wished heroes. Without a wish the last weights stay.</summary>
    public void ReloadWishList(ICollection<int> wished)
    {
        if (wished.Count > 0)
            Reweigh(WishPool, entry => !wished.Contains(entry.itemId) ? 1000 : wished.Count < 2 ? 18000 : 30000);
    }

    /// <summary>Gives the fragments of the finest heroes that the player owns a weight of their own.</summary>
    public void ReloadAdList()
    {
        var fragments = holdings.playermanager.GetPlayerList()
            .Where(hero => hero.basicquality >= 5)
            .Select(hero => holdings.gamedata.getPlayerBaseInfo(hero.InfoId).brokenid)
            .ToHashSet();
        Reweigh(FragmentPool, entry => fragments.Contains(entry.itemId) ? 50 : entry.itemWeight);
    }

    _Item[] SubPool(int id) => listsecond.GetValueOrDefault(id, []);

    void Reweigh(int subPool, Func<_Item, int> weigh)
    {
        foreach (var entry in SubPool(subPool))
            entry.itemWeight = weigh(entry);
    }

    // A roll on a boundary goes to the earlier entry, so the first has one share more than its weight.
    // That share is either spare, or missing from the last entry. The tables are balanced with this in mind.
    static T Draw<T>(T[] pool, int spare) where T : Entry
    {
        var shares = spare;
        foreach (var entry in pool)
            shares += entry.itemWeight;

        var roll = Chance.Rules.Range(0, shares);
        foreach (var entry in pool)
        {
            roll -= entry.itemWeight;
            if (roll <= 0)
                return entry;
        }
        return pool[^1];
    }

    static float ShareOf(Entry entry, Entry[] pool) => (float)entry.itemWeight / pool.Sum(it => it.itemWeight);

    /// <summary>What lies in a pool. Its weight against the rest may change while the game runs.</summary>
    abstract class Entry
    {
        public int itemId, itemWeight;
    }

    /// <summary>A sub pool in a main pool.</summary>
    sealed class _MItem : Entry
    {
        public int itemIdmain;
    }

    /// <summary>An item in a sub pool.</summary>
    sealed class _Item : Entry
    {
        public int itemNum, needitemId, needitemNum;
    }

    // Nothing in the game calls these.

    Dictionary<int, float> finallist = [];

    /// <summary>
    /// Works out a designer's overview: for each item a tenth of its chance, summed over all main pools.
    /// A sub pool that several of them list counts with the last.
    /// </summary>
    public void rollgailv()
    {
        Dictionary<int, float> listmainpro = [], listsecondpro = [];
        foreach (var pool in listmain.Values)
        {
            foreach (var entry in pool)
                listmainpro[entry.itemId] = ShareOf(entry, pool);
        }
        foreach (var (secondid, pool) in listsecond)
        {
            foreach (var entry in pool)
            {
                var share = ShareOf(entry, pool) * listmainpro.GetValueOrDefault(secondid) / 10;
                listsecondpro[entry.itemId] = listsecondpro.GetValueOrDefault(entry.itemId) + share;
            }
        }
        finallist = listsecondpro;
    }

    public Dictionary<int, float> getlist() => finallist;
}
