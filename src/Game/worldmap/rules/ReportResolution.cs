namespace Halvex;

/// <summary>Turns a report into its consequences, and takes it off the queue.</summary>
public sealed class ReportResolution(Conquest map)
{
    /// <summary>A fight has ended, and the map shows what came of it.</summary>
    public event Action<CityReportInfo, Wintype>? Fought;

    /// <summary>A city has been taken or lost.</summary>
    public event Action<PlayerCityInfo>? ChangedHands;

    public void FightFinishReport(int idx, CityFightResult fight)
    {
        if (map.Reports.GetReportInfo(idx) is not { reportidx: not 0 } report)
            return;
        map.Wounds.UpdatePlayerRecover(fight, report.targetcityid, report.teamidx);

        // Who comes to a city that has fallen meanwhile finds friends.
        var isFight = report.type != PlayerCityReportType.EnemyFight || map.Cities.IsOwn(report.targetcityid);
        FinishReport(idx, fight.Wintype);
        if (isFight)
            Fought?.Invoke(report, fight.Wintype);
    }

    public void FinishReport(int idx, Wintype wintype)
    {
        if (map.Reports.GetReportInfo(idx) is { reportidx: not 0 } report)
        {
            var wasOwn = map.Cities.IsOwn(report.targetcityid);
            new Arrival(map, report).Resolve(won: wintype == Wintype.Win);
            map.Commander.UpdateCommanderMax();
            if (wasOwn != map.Cities.IsOwn(report.targetcityid))
                ChangedHands?.Invoke(map.Cities.GetPlayerCityInfo(report.targetcityid));
        }
        map.Reports.RemoveReportList(idx);
    }
}
