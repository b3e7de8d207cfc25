namespace Halvex;

/// <summary>The player's way through the running season: a level for every hundred points, with a free and a bought reward at each.</summary>
public class SeasonPass(HalvexData tables)
{
    public const int PointsALevel = 100;

    const string Key = "playersongreward";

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
        if (Progress.daytime < today)
            (Progress.daytime, Progress.adcount) = (today, 0);

        var bonus = Progress.battlepassid == battlepasstid ? [] : TurnSeason(today);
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

    // Unclaimed levels are dropped. The bonus is more than was promised: it has no cap, and asks for no purchase.
    List<PlayerItemInfo> TurnSeason(long today)
    {
        var (ended, level) = (tables.getBattlePassListInfo(Progress.battlepassid), Level);
        playerBattlePassReward = new()
        {
            battlepassid = battlepasstid,
            daytime = today,
            adcountmax = Progress.adcountmax,
            extralv = Progress.extralv,
        };
        return level == 0 ? [] : RewardSlots.Filled((ended.itemid, ended.itemcount * level));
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
    }
}
