namespace Halvex;

/// <summary>The pot into which archery runs pour diamonds, and the gifts that call the player to it.</summary>
public class GiftPot(Holdings holdings)
{
    public const int Row = 344, Brim = 648;

    const string Key = "playerlimitreward";
    const int OpeningsADay = 3, Shown = 1;
    const float OrdinaryGift = 43.2f;   // diamonds

    // Not saved: they hold nothing, and only choose the words over the pot.
    readonly OrderedDictionary<int, PlayerGiftRewardInfo> playergiftrewardlist = [];

    public PlayerGiftRewardInfo playerGiftRewardInfo { get; private set; } = new();

    public int Diamonds => playerGiftRewardInfo.itemcount;

    public bool HasOpeningLeft => playerGiftRewardInfo.openlimit < playerGiftRewardInfo.openlimitmax;

    public bool CanOpen => Diamonds > 0 && HasOpeningLeft && holdings.admode == 1;

    /// <summary>The announced gifts, oldest first.</summary>
    public IReadOnlyList<int> playeropenlist => playergiftrewardlist.Keys;

    /// <summary>A gift that the player has not seen yet, or the pot itself the first time; 0 for none.</summary>
    public int Caller => playergiftrewardlist.Values.Append(playerGiftRewardInfo).FirstOrDefault(gift => gift.showtype != Shown)?.rewardid ?? 0;

    /// <summary>What so many diamonds are worth beside an ordinary gift.</summary>
    public static int Percent(int diamonds) => (int)(diamonds / OrdinaryGift * 100f);

    public void LoadPlayerGiftRewardInfo()
    {
        var pot = playerGiftRewardInfo = World.Preferences.GetDocument<PlayerGiftRewardInfo>(Key) ?? new();
        if (Util.TurnDay(ref pot.time))
            pot.openlimit = 0;
        (pot.rewardid, pot.openlimitmax, pot.itemcount) = (Row, OpeningsADay, Math.Clamp(pot.itemcount, 0, Brim));
        SavePlayerGiftRewardInfo();
    }

    public void Announce(LimitRewardInfo row)
    {
        if (row.idx == 0)
            return;
        var ends = Util.GetTimeStampSecond() + row.time * Util.Hour;
        if (!playergiftrewardlist.TryGetValue(row.idx, out var gift))
            playergiftrewardlist[row.idx] = new() { rewardid = row.idx, time = ends, openlimit = 1, limit = row.limit };
        else if (gift.openlimit < gift.limit)
            gift.openlimit++;
    }

    /// <summary>A pot that can't be opened again today takes nothing.</summary>
    /// <returns>How many of the diamonds have gone in.</returns>
    public int Pour(int diamonds)
    {
        var before = Diamonds;
        playerGiftRewardInfo.itemcount = HasOpeningLeft ? Math.Min(Brim, before + diamonds) : before;
        SavePlayerGiftRewardInfo();
        return Diamonds - before;
    }

    /// <summary>Spends an opening and gives what was in it. An empty pot costs none.</summary>
    public int Empty()
    {
        if (Diamonds == 0 || !HasOpeningLeft)
            return 0;
        var diamonds = Diamonds;
        playerGiftRewardInfo.itemcount = 0;
        playerGiftRewardInfo.openlimit++;
        SavePlayerGiftRewardInfo();
        return diamonds;
    }

    public void UpdateShowType(int rewardid)
    {
        playergiftrewardlist.GetValueOrDefault(rewardid)?.showtype = Shown;
        playerGiftRewardInfo.showtype = Shown;
        SavePlayerGiftRewardInfo();
    }

    void SavePlayerGiftRewardInfo() => World.Preferences.SetDocument(Key, playerGiftRewardInfo);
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
