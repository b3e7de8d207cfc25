namespace Halvex;

/// <summary>The lines of research that the player owns, and the levels that they keep from run to run.</summary>
public sealed class ResearchStore(HalvexData tables)
{
    const string Key = "playerarrowlist";

    readonly OrderedDictionary<int, PlayerArrowInfo> playerarrowlist = [];

    public void LoadPlayerArrowInfo()
    {
        playerarrowlist.Clear();
        foreach (var line in World.Preferences.GetDocument<PlayerArrowInfoList>(Key)?.playerArrowInfos ?? [])
            playerarrowlist.TryAdd(line.arrowidx, line with { level = Math.Max(0, line.level) });
        Own(tables.getArrowInfoList().Where(row => row.unlock == 1));
    }

    /// <summary>All zero for a line that is not owned.</summary>
    public PlayerArrowInfo GetPlayerArrowInfo(int id) => playerarrowlist.GetValueOrDefault(id);

    /// <summary>A line that is not owned stays so.</summary>
    public void SetPlayerArrowInfo(PlayerArrowInfo line)
    {
        if (!playerarrowlist.ContainsKey(line.arrowidx))
            return;
        playerarrowlist[line.arrowidx] = line;
        SavePlayerArrowInfo();
    }

    public List<ArrowInfo> Owned(UIPlaneType tab) => [.. Rows(tab).Where(row => playerarrowlist.ContainsKey(row.id))];

    public List<ArrowInfo> Locked(UIPlaneType tab) => [.. Rows(tab).Where(row => !playerarrowlist.ContainsKey(row.id))];

    /// <summary>Every second line that a tab owns brings its next step of lines within reach.</summary>
    public void UnlockArrowInfo(UIPlaneType tab)
    {
        var step = Owned(tab).Count / 2 + 1;
        Own(Rows(tab).Where(row => row.unlock <= step));
    }

    public LevelOffer Offer(ArrowInfo row, int gold)
    {
        var level = GetPlayerArrowInfo(row.id).level;
        return new(level, row.ValueAt(level), row.ValueAt(level + 1) - row.ValueAt(level), PriceOf(row.id), Affordable: PriceOf(row.id) <= gold);
    }

    public bool AnyAffordable(int gold) => playerarrowlist.Keys.Any(id => tables.arrowinfolist.Contains(id) && PriceOf(id) <= gold);

    /// <summary>Buys the next level, if there is one and <paramref name="pay"/> finds the gold for it.</summary>
    public bool LevelUp(int id, Predicate<int> pay)
    {
        if (PriceOf(id) is not { } price || !pay(price))
            return false;
        SetPlayerArrowInfo(playerarrowlist[id] with { level = playerarrowlist[id].level + 1 });
        return true;
    }

    int? PriceOf(int id)
    {
        var row = tables.getArrowInfo(id);
        var rises = playerarrowlist.TryGetValue(id, out var line) && line.max != 1 && !row.IsCapped(row.ValueAt(line.level));
        return rises ? tables.GoldPrice(line.level) : null;
    }

    IEnumerable<ArrowInfo> Rows(UIPlaneType tab) => tables.getArrowInfoList().Where(row => row.group == (int)tab);

    void Own(IEnumerable<ArrowInfo> rows)
    {
        foreach (var row in rows)
            playerarrowlist.TryAdd(row.id, new() { arrowidx = row.id });
        SavePlayerArrowInfo();
    }

    void SavePlayerArrowInfo() => World.Preferences.SetDocument(Key, new PlayerArrowInfoList { playerArrowInfos = [.. playerarrowlist.Values] });
}

public static partial class HalvexStruct
{
    /// <summary>The saved research.</summary>
    public class PlayerArrowInfoList
    {
        public PlayerArrowInfo[] playerArrowInfos = [];
    }

    /// <summary>The levels of one line: researched for good, or bought for a run.</summary>
    public struct PlayerArrowInfo
    {
        public int arrowidx, level;
        public int max;     // 1 = it rises no further
    }
}
