namespace Halvex;

/// <summary>The finds that the stories leave on the world map.</summary>
public class WorldMapManager
{
    const string Key = "playerWorldList";

    public readonly OrderedDictionary<int, PlayerWorldReward> worldlist = [];

    public void Init() => LoadWorldInfo();

    /// <summary>Records a find. False when the table lacks it, or the player has it already.</summary>
    public bool AddWorldInfo(int bonusid)
    {
        var known = HalvexManager.instance.gamedata.getBonuInfo(bonusid) is { id: not 0 };
        if (!known || !worldlist.TryAdd(bonusid, new() { bonusid = bonusid }))
            return false;
        SaveWorldInfo();
        return true;
    }

    void LoadWorldInfo()
    {
        worldlist.Clear();
        foreach (var find in World.Preferences.GetDocument<PlayerWorldList>(Key)?.bonus ?? [])
            worldlist.TryAdd(find.bonusid, find);
        SaveWorldInfo();
    }

    void SaveWorldInfo() => World.Preferences.SetDocument(Key, new PlayerWorldList { bonus = [.. worldlist.Values] });
}

public static partial class HalvexStruct
{
    public struct PlayerWorldReward
    {
        public int bonusid;
        public int type;    // 1 = its reward is taken
    }

    public class PlayerWorldList
    {
        public PlayerWorldReward[] bonus = [];
    }
}
