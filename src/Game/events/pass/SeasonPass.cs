namespace Halvex;

/// <summary>The player's way through the running season: a level for every hundred points, with a free and a bought reward at each.</summary>
public class SeasonPass(HalvexData tables)
{
    public const int PointsALevel = 100;

    const string Key = "playersongreward", EarlierKey = "playersongrewards";

    /// <summary>The season that ran at the start; all zero when none did.</summary>
    public BattlePassListInfo battlePassListInfo { get; private set; }
    public PlayerBattlePassRewardInfo playerBattlePassReward { get; private set; } = new();
    public List<BattlePassRewardInfo> Levels { get; private set; } = [];

    public bool IsRunning => battlepasstid != 0;
    public bool IsBought => Progress.battlepasstype > 0;
    public bool MayAdvance => Progress.adcount < Progress.adcountmax;
    public int Level => Progress.battlepasslv;

    /// <summary>The bonus for the levels reached, as the panel promises it.</summary>
    public int Bonus => IsBought ? Math.Min(battlePassListInfo.itemcount * Level, battlePassListInfo.itemmax) : 0;

    public bool AnyClaimable => IsRunning && Levels.Exists(row => FreeWaits(row) || BoughtWaits(row));

    int battlepasstid => battlePassListInfo.id;

    PlayerBattlePassRewardInfo Progress => playerBattlePassReward;

    /// <returns>The bonus of a season that has ended since the last start.</returns>
    public List<PlayerItemInfo> Load(BattlePassListInfo running, long today)
    {
        (battlePassListInfo, Levels) = (running, tables.getBattlePassRewardInfoList());
        playerBattlePassReward = World.Preferences.GetDocument<PlayerBattlePassRewardInfo>(Key) ?? new();
        var seasons = World.Preferences.GetDocument<PlayerBattlePassRewardList>(EarlierKey)?.list ?? [];
        var bonus = Progress.battlepassid == battlepasstid ? [] : TurnSeason(seasons);
        if (Progress.daytime < today)
            (Progress.daytime, Progress.adcount) = (today, 0);
        if (IsRunning)
            Progress.adcountmax = running.quickcount;
        Save();
        return bonus;
    }

    public void AddPoint(int point)
    {
        if (Progress.battlepassid == 0)
            return;
        Progress.allpoint += point;
        Progress.battlepasslv = Progress.allpoint / PointsALevel;
        Save();
    }

    /// <summary>The daily level: straight to the start of the next one.</summary>
    public void AddAdPoint()
    {
        if (Progress.battlepassid == 0)
            return;
        Progress.adcount++;
        AddPoint(PointsALevel - Progress.allpoint % PointsALevel);
    }

    public void Buy()
    {
        Progress.battlepasstype = 1;
        Save();
    }

    public List<PlayerItemInfo> ClaimAll()
    {
        List<PlayerItemInfo> rewards = [];
        foreach (var row in Levels)
        {
            if (FreeWaits(row))
            {
                rewards.AddRange(FreeRewards(row));
                Progress.normalrewardtype = row.lv;
            }
            if (BoughtWaits(row))
            {
                rewards.AddRange(BoughtRewards(row));
                Progress.viprewardtype = row.lv;
            }
        }
        Save();
        return rewards;
    }

    public static List<PlayerItemInfo> FreeRewards(BattlePassRewardInfo row) =>
        RewardSlots.Filled((row.itemid1, row.itemnum1), (row.itemid2, row.itemnum2));

    public static List<PlayerItemInfo> BoughtRewards(BattlePassRewardInfo row) =>
        RewardSlots.Filled((row.vipitemid1, row.vipitemnum1), (row.vipitemid2, row.vipitemnum2));

    bool FreeWaits(BattlePassRewardInfo row) => Progress.normalrewardtype < row.lv && row.lv <= Level;

    bool BoughtWaits(BattlePassRewardInfo row) => IsBought && Progress.viprewardtype < row.lv && row.lv <= Level;

    // The date may be wrong, so each season's progress waits for its return. The bonus is more than was promised:
    // it has no cap, and asks for no purchase.
    List<PlayerItemInfo> TurnSeason(PlayerBattlePassRewardInfo[] seasons)
    {
        var (left, row) = (Progress, tables.getBattlePassListInfo(Progress.battlepassid));
        var unpaid = left.battlepasslv - left.bonuslv;
        left.bonuslv = left.battlepasslv;

        playerBattlePassReward = Array.Find(seasons, season => season.battlepassid == battlepasstid)
            ?? new() { battlepassid = battlepasstid, adcountmax = left.adcountmax, extralv = left.extralv };
        World.Preferences.SetDocument(EarlierKey, new PlayerBattlePassRewardList
        {
            list = [.. seasons.Where(season => season.battlepassid != battlepasstid), .. left.battlepassid != 0 ? [left] : Array.Empty<PlayerBattlePassRewardInfo>()],
        });
        return unpaid <= 0 ? [] : RewardSlots.Filled((row.itemid, row.itemcount * unpaid));
    }

    void Save() => World.Preferences.SetDocument(Key, Progress);
}

public static partial class HalvexStruct
{
    /// <summary>The saved season, "playersongreward".</summary>
    public class PlayerBattlePassRewardInfo
    {
        public int battlepassid;                    // 0 = none
        public int battlepasstype;                  // 1 = the second track is bought
        public int battlepasslv;
        public int normalrewardtype, viprewardtype; // the highest level claimed on each track
        public long daytime;                        // the start of the day that adcount counts
        public int adcount, allpoint, adcountmax, extralv;
        public int bonuslv;                         // the levels for which the bonus has been paid
    }

    /// <summary>The seasons that were left, "playersongrewards".</summary>
    public class PlayerBattlePassRewardList
    {
        public PlayerBattlePassRewardInfo[] list = [];
    }
}
