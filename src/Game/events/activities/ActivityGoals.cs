using static Halvex.HalvexStruct.ActivityStatus;

namespace Halvex;

/// <summary>The goals of the five activities. Each pays once for every unit of progress, one claim after another.</summary>
public class ActivityGoals(HalvexData tables)
{
    const string Key = "playerlimitlist";
    const int LastSublimation = 100;

    readonly OrderedDictionary<int, PlayerLimitActivityInfo> playerlimitlist = [];
    Func<PlayerLimitActivityList>? document;

    /// <summary>Empty until the goals are loaded, so that an earlier report finds nothing to count.</summary>
    public List<LimitActivityInfo> Rows { get; private set; } = [];

    public PlayerLimitActivityInfo this[int idx] => playerlimitlist.GetValueOrDefault(idx);

    public void Load()
    {
        Rows = tables.getLimitActivityInfoList();
        foreach (var goal in World.Preferences.GetDocument<PlayerLimitActivityList>(Key)?.playerlimitactivitylist ?? [])
            playerlimitlist[goal.activityid] = goal with { rewardcount = Math.Max(0, Math.Min(goal.rewardcount, goal.maxcount)) };
        foreach (var row in Rows)
            playerlimitlist[row.idx] = this[row.idx] with { activityid = row.idx, maxcount = row.max };
        Save();
    }

    /// <summary>Sets a goal's progress, which may also fall. It earns one reward at most; the others follow by claiming.</summary>
    public void Report(int idx, int count)
    {
        if (!playerlimitlist.TryGetValue(idx, out var goal))
            return;
        goal.finishcount = Math.Min(count, goal.maxcount);
        playerlimitlist[idx] = goal.finishtype == Open ? EarnNext(goal) : goal;
        Save();
    }

    /// <summary>Counts an event. Only three kinds come as events; the others are counted anew by their feature.</summary>
    public void Report(ActivityFinishType kind, int value, int quality)
    {
        foreach (var row in Rows.Where(row => row.finishtype == (int)kind))
        {
            if (kind == ActivityFinishType.Sublimation)
                Report(row.idx, value);
            else if (kind == ActivityFinishType.AdReward || (kind == ActivityFinishType.Decompose && row.quality == quality))
                Report(row.idx, this[row.idx].finishcount + value);
        }
    }

    public bool IsClaimable(LimitActivityInfo row) => this[row.idx].finishtype == Claimable;

    /// <summary>Takes the reward that waits, if one does.</summary>
    public List<PlayerItemInfo> Claim(LimitActivityInfo row)
    {
        if (!IsClaimable(row))
            return [];
        var reward = NextReward(row);
        var goal = this[row.idx];
        playerlimitlist[row.idx] = EarnNext(goal);
        Save();
        return [reward];
    }

    public List<PlayerItemInfo> ClaimAll(ActivityType activity)
    {
        List<PlayerItemInfo> rewards = [];
        foreach (var row in RowsOf(activity))
        {
            while (IsClaimable(row))
                rewards.AddRange(Claim(row));
        }
        return rewards;
    }

    public IEnumerable<LimitActivityInfo> RowsOf(ActivityType activity) => Rows.Where(row => row.activitytype == (int)activity);

    public IEnumerable<LimitActivityInfo> RowsOf(ActivityGroupType group) => Rows.Where(row => row.type == (int)group);

    /// <summary>What the next claim pays.</summary>
    public PlayerItemInfo NextReward(LimitActivityInfo row) => new(row.itemid, IsSublimation(row) ? NextSublimation(row).addmoney : row.itemnum);

    /// <summary>The level of the forge that the next claim pays for.</summary>
    public SublimationInfo NextSublimation(LimitActivityInfo row) =>
        SublimationAt(this[row.idx].rewardcount + (this[row.idx].finishtype == Open ? 1 : 0));

    /// <summary>Every reward earned counts, claimed or not.</summary>
    public int PointsOf(ActivityType activity) => RowsOf(activity).CappedSum(row => this[row.idx].rewardcount switch
    {
        < 1 => 0,
        var earned => IsSublimation(row) ? SublimationAt(earned).totalpoint : row.addpoint * earned,
    });

    public static bool IsSublimation(LimitActivityInfo row) => row.type == (int)ActivityGroupType.Sublimation;

    static PlayerLimitActivityInfo EarnNext(PlayerLimitActivityInfo goal) => goal.finishcount > goal.rewardcount
        ? goal with { rewardcount = goal.rewardcount + 1, finishtype = Claimable }
        : goal with { finishtype = goal.rewardcount < goal.maxcount ? Open : Claimed };

    SublimationInfo SublimationAt(int level) => tables.getSublimationInfo(Math.Min(LastSublimation, level));

    void Save() => World.Preferences.KeepDocument(Key, document ??= () => new() { playerlimitactivitylist = [.. playerlimitlist.Values] });
}
