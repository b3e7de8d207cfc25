using static Halvex.HalvexStruct.PlayerCityReportType;

namespace Halvex;

/// <summary>Everything that is under way on the map, in the order in which it is due. Only its head counts, and a due fight blocks all behind it.</summary>
public sealed class ReportQueue(Conquest map)
{
    public const int NoTeam = -1, UsualSeconds = 10;

    const int FirstId = 1000, FirstBoxIcon = 20077, BoxIcons = 4, SecondsAfterLoading = 10;

    readonly OrderedDictionary<int, CityReportInfo> reportlist = [];

    // The last ids that were handed out.
    int reportidx = FirstId, rewardtidx = FirstId;

    public event Action<CityReportInfo>? Created;

    public List<CityReportTimeInfo> reporttimelist { get; private set; } = [];

    public IEnumerable<CityReportInfo> All => reportlist.Values;

    public int Count => reportlist.Count;

    // Rider 0 sets the pace of whoever has none of his own.
    int UsualPace => map.Tables.getCityRiderInfo(0).time;

    public CityReportInfo GetReportInfo(int idx) => reportlist.GetValueOrDefault(idx, new());

    /// <summary>True while nobody marches on the city.</summary>
    public bool CheckReportFightCity(int cityid) => !All.Any(report => report.targetcityid == cityid && report.type is PlayerFight or EnemyFight or PlayerConquerCity);

    /// <summary>The group that has lined up against the player's march, and those that stand behind it in the city.</summary>
    public EnemyCityInfo[] DefendersOf(PlayerCityInfo city) =>
    [
        .. from march in All
           where march.type == PlayerFight && march.targetcityid == city.cityid && march.enemyInfo.cityid != 0
           select march.enemyInfo with { fighttime = map.Now },
        .. city.entmyCityInfo,
    ];

    public bool CheckTip() => reporttimelist is [var head, ..] && head.starttime <= map.Now;

    /// <summary>Why the player can't deal with that report himself.</summary>
    public RtAlertInfo? Refusal(int idx) =>
        !CheckReportTime(idx) ? RtAlertInfo.ReportTimeLimit : !CheckReportFinishTime(idx) ? RtAlertInfo.ReportFinishTimeLimit : null;

    /// <summary>The id of the new report; 0 without a target. It is due <paramref name="movespeed"/> seconds after its start, which is now unless given.</summary>
    public int CreatePlayerReport(
        PlayerCityReportType reporttype, int fromcity, int targetcityid, int teamidx,
        long starttime = 0, int movespeed = 0, int boxlevel = 0, PlayerItemInfo[]? playerItemInfos = null, int carriageid = 0)
    {
        if (targetcityid == 0)
            return 0;

        var type = reporttype == PlayerFight && map.Cities.IsOwn(targetcityid) ? TeamTransfer : reporttype;
        var due = (starttime != 0 ? starttime : map.Now) + (type == PlayerFightReward ? 0 : movespeed != 0 ? movespeed : UsualPace);
        var cargo = playerItemInfos ?? [];
        return AddReport(fromcity, new()
        {
            targetcityid = targetcityid,
            type = type,
            starttime = due,
            carriageInfo = new() { carriageid = cargo.Length > 0 ? carriageid : 0 },
            enemyInfo = (type == PlayerFight ? TakeDefender(targetcityid) : new()) with { fighttime = due },
            transforlist = cargo,
            teamidx = teamidx,
            cityRewardBoxInfo = boxlevel != 0 ? CreatePlayerRewardBoxFight(boxlevel) : default,
        });
    }

    /// <summary>The group sets out when it has rested.</summary>
    public int CreateEnemyReport(PlayerCityReportType reporttype, int fromcity, int targetcityid, EnemyCityInfo enemyCityInfo) => AddReport(fromcity, new()
    {
        targetcityid = targetcityid,
        type = reporttype,
        starttime = enemyCityInfo.fighttime + (UsualPace != 0 ? UsualPace : UsualSeconds),
        enemyInfo = enemyCityInfo,
    });

    /// <summary>Starts one fight, or finishes the head with all that stand between it and the next fight, due or not.</summary>
    public void AutoFinishReport()
    {
        if (reporttimelist is not [var head, ..] || head.starttime >= map.Now)
            return;
        if (!GetReportInfo(head.reportidx).IsFight)
            reporttimelist.TakeWhile(entry => !GetReportInfo(entry.reportidx).IsFight).ToList().ForEach(entry => ConfirmReport(entry.reportidx));
        else if (!map.Player.IsFighting)
            FightReport(head.reportidx);
    }

    /// <summary>An attacked city is defended by the idle team that has rested longest.</summary>
    public void FightReport(int idx)
    {
        if (!reportlist.TryGetValue(idx, out var report))
            return;
        if (report.teamidx == 0 && map.Teams.GetPlayerCityTeamInfoList(report.targetcityid) is [_, ..] idle)
            reportlist[idx] = report with { teamidx = idle.MinBy(team => team.recovertime).teamidx };
        TimeReportFight(idx);
        map.Player.CreatePlayerCityFight(reportlist[idx], fight => map.Resolution.FightFinishReport(idx, fight));
    }

    public void ConfirmReport(int idx) => map.Resolution.FinishReport(idx, Wintype.Win);

    /// <summary>Calls a march off: the defenders are back in their city, and the team in the one that it left.</summary>
    public void BackReport(int idx)
    {
        if (!reportlist.TryGetValue(idx, out var report))
            return;
        reportlist[idx] = report with { type = PlayerBack, teamidx = NoTeam };
        map.Teams.UpdatePlayerCityTeamCityInfo(report.teamidx, report.fromcityid);
        ConfirmReport(idx);
    }

    public void RemoveReportList(int idx)
    {
        reportlist.Remove(idx);
        RemoveTimeReport(idx);
        Refreshreport();
    }

    public void LoadPlayerCityReportInfo()
    {
        var saved = map.Read<CityReportInfoList>(Conquest.ReportsKey) ?? new();
        HashSet<int> named = [];
        reportlist.Clear();
        foreach (var report in saved.reportlist.Where(report => report.reportidx != 0).DistinctBy(report => report.reportidx))
        {
            var teamidx = report.teamidx < 1 || named.Add(report.teamidx) ? report.teamidx : NoTeam;
            reportlist[report.reportidx] = report with { starttime = Math.Min(report.starttime, map.Now + SecondsAfterLoading), teamidx = teamidx };
        }

        var boxes = map.Cities.All.SelectMany(city => city.cityRewardBoxInfos).Concat(All.Select(report => report.cityRewardBoxInfo));
        reportidx = reportlist.Keys.Concat([saved.reportidx, FirstId]).Max();
        rewardtidx = boxes.Select(box => box.reboxidx).Concat([saved.rewardidx, FirstId]).Max();
        reporttimelist = [.. All.Select(EntryOf)];
        Refreshreport();
    }

    static CityReportTimeInfo EntryOf(CityReportInfo report) => new() { reportidx = report.reportidx, starttime = report.starttime };

    bool CheckReportTime(int idx) => reporttimelist is not [var head, ..] || head.reportidx == idx;

    bool CheckReportFinishTime(int idx) => reportlist.TryGetValue(idx, out var report) && map.Now >= report.starttime;

    int AddReport(int fromcity, CityReportInfo report)
    {
        (report.reportidx, report.fromcityid, report.riderid) = (++reportidx, fromcity, map.Cities.GetPlayerCityInfo(fromcity).riderId);
        reportlist.Add(report.reportidx, report);
        reporttimelist.Add(EntryOf(report));
        Refreshreport();
        Created?.Invoke(report);
        return report.reportidx;
    }

    // The city's first ready group leaves its list, and waits in the report.
    EnemyCityInfo TakeDefender(int cityid)
    {
        var city = map.Cities.GetPlayerCityInfo(cityid);
        var groups = Cities.GetCityEnemyInfoList(city, 0);
        if (Array.FindIndex(groups, group => group.fighttime <= map.Now) is not (>= 0 and var ready))
            return new();
        map.Cities.UpdatePlayerCityInfo(city with { entmyCityInfo = [.. groups[..ready], .. groups[(ready + 1)..]] });
        return groups[ready];
    }

    CityRewardBoxInfo CreatePlayerRewardBoxFight(int level) =>
        new() { reboxidx = ++rewardtidx, reboxlv = level, reboxicon = FirstBoxIcon + map.Player.Chance.Range(0, BoxIcons) };

    void TimeReportFight(int idx)
    {
        reporttimelist = reporttimelist.ConvertAll(entry => entry.reportidx == idx ? entry with { fighting = 1 } : entry);
        Refreshreport();
    }

    void RemoveTimeReport(int idx) => reporttimelist.RemoveAll(entry => entry.reportidx == idx);

    // Every change ends here.
    void Refreshreport()
    {
        reporttimelist = [.. reporttimelist.OrderBy(entry => entry.starttime)];
        map.Teams.Follow([.. All.Select(report => report.teamidx)]);
        SavePlayerCityReportInfo();
    }

    void SavePlayerCityReportInfo() => map.Keep(Conquest.ReportsKey, () =>
        new CityReportInfoList { reportidx = reportidx, rewardidx = rewardtidx, reportlist = [.. All], reporttimelist = [.. reporttimelist] });
}
