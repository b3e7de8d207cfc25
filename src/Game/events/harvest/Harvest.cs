namespace Halvex;

/// <summary>What grows while the player is away: one roll for every half minute.</summary>
public class Harvest
{
    const string Key = "playerofflinereward";
    const int SecondsARoll = 30, SecondsBetweenSaves = 61, ClaimsADay = 3;
    const int LeastAbsence = 30 * Util.Minute;      // a shorter gap is none

    readonly Dictionary<int, int> additemlist = [];
    PlayerOffLineInfo? playerOffLineInfo;

    /// <summary>What waits to be claimed, by item id. It does not grow while it waits.</summary>
    public List<PlayerItemInfo> addlist
    {
        get
        {
            List<int> items = [.. additemlist.Keys];
            items.Sort();
            return items.ConvertAll(item => new PlayerItemInfo(item, additemlist[item]));
        }
    }

    public void LoadPlayerOfflineRewardInfo(long now)
    {
        playerOffLineInfo = World.Preferences.GetDocument<PlayerOffLineInfo>(Key);
        playerOffLineInfo?.rewardmax = ClaimsADay;
        playerOffLineInfo ??= new();
        if (Util.TurnDay(ref playerOffLineInfo.todaytime))
            playerOffLineInfo.rewardcount = 0;
        CountFrom(playerOffLineInfo.time == 0 ? now : playerOffLineInfo.time);
    }

    public long SecondsAway(long now) => now - (playerOffLineInfo?.time ?? now);

    /// <summary>The player is here. The first beats after an absence leave its start alone, or it would never be paid.</summary>
    public void Beat(long now)
    {
        if (SecondsAway(now) is >= SecondsBetweenSaves and < LeastAbsence)
            CountFrom(now);
    }

    /// <summary>Rolls the harvest of so long a time, unless one waits already.</summary>
    public List<PlayerItemInfo> GetLimitRewardList(long seconds, Func<List<PlayerItemInfo>> roll)
    {
        for (var rewardcount = additemlist.Count == 0 ? seconds / SecondsARoll : 0; rewardcount > 0; rewardcount--)
            roll().ForEach(AddItemList);
        return addlist;
    }

    public List<PlayerItemInfo> Claim(long now, int times)
    {
        var rewards = addlist.ConvertAll(reward => reward with { itemcount = reward.itemcount * times });
        additemlist.Clear();
        if (rewards.Count > 0 && SecondsAway(now) > 0)
            CountFrom(now);
        return rewards;
    }

    void AddItemList(PlayerItemInfo drawn) => additemlist[drawn.itemid] = additemlist.GetValueOrDefault(drawn.itemid) + drawn.itemcount;

    void CountFrom(long time)
    {
        playerOffLineInfo!.time = time;
        World.Preferences.SetDocument(Key, playerOffLineInfo);
    }
}

public static partial class HalvexStruct
{
    /// <summary>The saved harvest, "playerofflinereward".</summary>
    public class PlayerOffLineInfo
    {
        public long todaytime;
        public long time;       // from which the absence counts
        public int rewardcount, rewardmax;
    }
}
