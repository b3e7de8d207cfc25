using static Halvex.HalvexStruct.ActivityStatus;

namespace Halvex;

/// <summary>The rungs that each activity's points climb. A rung with a time limit pays more to who claims it in time.</summary>
public class ActivityLadder(HalvexData tables)
{
    const string Key = "playerlimittotallist";

    readonly OrderedDictionary<int, PlayerLimitActivityTotalInfo> playerlimittotallist = [];

    public List<LimitActivityTotalInfo> Rows { get; private set; } = [];

    public PlayerLimitActivityTotalInfo this[int idx] => playerlimittotallist.GetValueOrDefault(idx);

    /// <summary>A time limit runs from the day on which its rung is first loaded.</summary>
    public void Load(long today)
    {
        Rows = tables.getLimitActivityTotalInfoList();
        foreach (var rung in World.Preferences.GetDocument<PlayerLimitActivityTotalList>(Key)?.playertotallimitactivitylist ?? [])
            playerlimittotallist[rung.totalid] = rung;
        foreach (var row in Rows)
        {
            var limit = row.timelimit == 0 ? 0 : today + row.timelimit * Util.Day;
            playerlimittotallist.TryAdd(row.idx, new() { totalid = row.idx, totaltype = row.type, needpoint = row.needpoint, limittime = limit });
        }
        Save();
    }

    public List<LimitActivityTotalInfo> RungsOf(ActivityType activity) =>
        [.. Rows.Where(row => row.type == (int)activity).OrderBy(row => row.totalidx)];

    /// <summary>A rung that has been reached keeps the points with which it was.</summary>
    public void Climb(ActivityType activity, int activitypoint)
    {
        foreach (var row in Rows.Where(row => row.type == (int)activity && activitypoint > 0 && this[row.idx].finishtype == Open))
        {
            var rung = this[row.idx];
            playerlimittotallist[row.idx] = rung with { totalpoint = activitypoint, finishtype = activitypoint >= rung.needpoint ? Claimable : Open };
            Save();
        }
    }

    public bool IsClaimable(LimitActivityTotalInfo row) => this[row.idx].finishtype == Claimable;

    public bool IsInTime(LimitActivityTotalInfo row, long now) => row.timelimit != 0 && this[row.idx].limittime >= now;

    public List<PlayerItemInfo> getActivityItemList(LimitActivityTotalInfo row, long now) => IsInTime(row, now)
        ? RewardSlots.Filled((row.itemid2, row.itemnum2), (row.itemid3, row.itemnum3), (row.itemid4, row.itemnum4))
        : RewardSlots.Filled((row.itemid1, row.itemnum1));

    public List<PlayerItemInfo> Claim(LimitActivityTotalInfo row, long now)
    {
        if (!IsClaimable(row))
            return [];
        playerlimittotallist[row.idx] = this[row.idx] with { finishtype = Claimed };
        Save();
        return getActivityItemList(row, now);
    }

    void Save() => World.Preferences.KeepDocument(Key, () =>
        new PlayerLimitActivityTotalList { playertotallimitactivitylist = [.. playerlimittotallist.Values] });
}
