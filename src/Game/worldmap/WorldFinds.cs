namespace Halvex;

/// <summary>The finds that the stories leave on the world map.</summary>
public sealed class WorldFinds(HalvexData tables)
{
    const string Key = "playerWorldList";

    public readonly OrderedDictionary<int, PlayerWorldReward> worldlist = [];

    public bool AnyWaits => worldlist.Keys.Any(Waits);

    /// <summary>It is on the map, and its reward is not yet taken.</summary>
    public bool Waits(int bonusid) => worldlist.TryGetValue(bonusid, out var find) && find.type == 0;

    /// <summary>Records a find. False when the table lacks it, or the player has it already.</summary>
    public bool AddWorldInfo(int bonusid)
    {
        if (tables.getBonuInfo(bonusid) is not { id: not 0 } || !worldlist.TryAdd(bonusid, new() { bonusid = bonusid }))
            return false;
        SaveWorldInfo();
        return true;
    }

    /// <summary>Its reward, once. Granting that is up to the caller, in the same frame.</summary>
    public List<PlayerItemInfo> Take(int bonusid)
    {
        if (!Waits(bonusid))
            return [];
        worldlist[bonusid] = new() { bonusid = bonusid, type = 1 };
        SaveWorldInfo();
        var row = tables.getBonuInfo(bonusid);
        return [new(row.itemid, row.itemcount)];
    }

    public void LoadWorldInfo()
    {
        worldlist.Clear();
        foreach (var find in World.Preferences.GetDocument<PlayerWorldList>(Key)?.bonus ?? [])
            worldlist.TryAdd(find.bonusid, find);
        SaveWorldInfo();
    }

    void SaveWorldInfo() => World.Preferences.SetDocument(Key, new PlayerWorldList { bonus = [.. worldlist.Values] });

    // Nothing in the game calls this.
    public bool CheckWorldMap() => worldlist.Count > 0;
}
