namespace Halvex;

/// <summary>The five activities, to which the features report how far the player has come.</summary>
public class ActivityManager
{
    readonly List<Action> scans = [];

    public ActivityGoals Goals { get; } = new(HalvexManager.instance.gamedata);
    public ActivityLadder Ladder { get; } = new(HalvexManager.instance.gamedata);

    public void Init()
    {
        Goals.Load();
        Ladder.Load(Util.GetTimeToday());
        Scan();
    }

    /// <summary>Enters the way in which a feature counts its goals anew. It is asked at the start and whenever the panel opens.</summary>
    public void AddScan(Action scan)
    {
        scans.Add(scan);
        if (Goals.Rows.Count > 0)
            scan();
    }

    /// <summary>Reports the present count of each goal, by the goal's id.</summary>
    public void AddActivityType(IReadOnlyDictionary<int, int> counts)
    {
        foreach (var (idx, count) in counts)
            Goals.Report(idx, count);
        UpdateActivitPoint();
    }

    /// <summary>Reports the present count of every goal of one kind.</summary>
    public void AddActivityType(ActivityFinishType kind, Func<LimitActivityInfo, int> count) =>
        AddActivityType(Goals.Rows.Where(row => row.finishtype == (int)kind).ToDictionary(row => row.idx, count));

    /// <summary>Reports iron hammered, the forge's level or an advertisement watched. No goal asks for the star.</summary>
    public void AddActivityType(ActivityFinishType activityFinishType, int value, int quality = 0, int star = 0) =>
        Goals.Report(activityFinishType, value, quality);

    void Scan()
    {
        foreach (var scan in scans)
            scan();
        UpdateActivitPoint();
    }

    void UpdateActivitPoint()
    {
        foreach (var activity in Enum.GetValues<ActivityType>())
            Ladder.Climb(activity, Goals.PointsOf(activity));
    }
}
