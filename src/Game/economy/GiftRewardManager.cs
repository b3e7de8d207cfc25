namespace Halvex;

/// <summary>The gift pot, into which archery runs pour diamonds.</summary>
public class GiftRewardManager
{
    const string Key = "playerlimitreward";
    const int PotRow = 344, OpeningsADay = 3, Brim = 648;

    readonly OrderedDictionary<int, PlayerGiftRewardInfo> playergiftrewardlist = [];

    public PlayerGiftRewardInfo playerGiftRewardInfo { get; private set; } = new();

    public void Init()
    {
        HalvexManager.instance.gamedata.LimitRewardEarned += AddReward;
        var pot = playerGiftRewardInfo = World.Preferences.GetDocument<PlayerGiftRewardInfo>(Key) ?? new();
        if (pot.time < Util.GetTimeToday())
            (pot.time, pot.openlimit) = (Util.GetTimeToday(), 0);
        (pot.rewardid, pot.openlimitmax) = (PotRow, OpeningsADay);
        World.Preferences.SetDocument(Key, pot);
    }

    /// <summary>Announces a gift by its row of the table "limitreward". It holds nothing itself, and only calls the player to the pot.</summary>
    public void AddReward(int rewardid)
    {
        var row = HalvexManager.instance.gamedata.getLimitRewardInfo(rewardid);
        if (row.idx == 0)
            return;
        if (!playergiftrewardlist.TryGetValue(rewardid, out var gift))
            playergiftrewardlist[rewardid] = new() { rewardid = rewardid, time = Util.GetTimeStampSecond() + row.time * Util.Hour, openlimit = 1, limit = row.limit };
        else if (gift.openlimit < gift.limit)
            gift.openlimit++;
    }

    /// <summary>A pot that can't be opened again today takes nothing.</summary>
    public void AddRewardCount(int itemcount)
    {
        var pot = playerGiftRewardInfo;
        if (pot.openlimit >= pot.openlimitmax)
            return;
        pot.itemcount = Math.Min(Brim, pot.itemcount + itemcount);
        World.Preferences.SetDocument(Key, pot);
    }
}

public static partial class HalvexStruct
{
    /// <summary>The saved gift pot, "playerlimitreward".</summary>
    public class PlayerGiftRewardInfo
    {
        public int rewardid;
        public long time;                       // the start of the counted day
        public int showtype, rewardtype, adcount;
        public int openlimit, openlimitmax;     // openings on that day, and how many it allows
        public int limit, finishlimit;
        public int itemcount;                   // diamonds
    }
}
