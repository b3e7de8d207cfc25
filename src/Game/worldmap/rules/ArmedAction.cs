namespace Halvex;

/// <summary>The order that waits for its target: a march or a transport, from the city in which it was given.</summary>
public sealed class ArmedAction(Conquest map)
{
    public PlayerCityTypeGroup playerCityTypeGroup;

    /// <summary>The team that marches or escorts.</summary>
    public int _selectteamid = ReportQueue.NoTeam;

    /// <summary>The city from which the action starts.</summary>
    public int lastselectid { get; private set; }

    public bool WaitsForTarget => playerCityTypeGroup is PlayerCityTypeGroup.Fight or PlayerCityTypeGroup.Transport;

    public void Arm(PlayerCityTypeGroup action, int from, int teamidx = ReportQueue.NoTeam) =>
        (playerCityTypeGroup, lastselectid, _selectteamid) = (action, from, teamidx);

    public void Disarm() => Arm(PlayerCityTypeGroup.Search, 0);

    /// <summary>Carries the action out, or tells why not; either way it is used up. A tap on its own start leaves it armed.</summary>
    public RtAlertInfo? AimAt(int target)
    {
        if (!WaitsForTarget || target == lastselectid)
            return null;
        var refusal = playerCityTypeGroup == PlayerCityTypeGroup.Fight ? March(target) : Transport(target);
        Disarm();
        return refusal;
    }

    /// <summary>The first attack starts nowhere, costs nothing, needs no war and is fought at once.</summary>
    public RtAlertInfo? AttackFirst(int target, int teamidx)
    {
        if (!map.Teams.IsIdleIn(teamidx, target))
            return RtAlertInfo.FightHeroListLimit;
        if (!map.Reports.CheckReportFightCity(target))
            return RtAlertInfo.CityFightingLimit;
        map.Reports.FightReport(map.Reports.CreatePlayerReport(PlayerCityReportType.PlayerFight, 0, target, teamidx, movespeed: ReportQueue.UsualSeconds));
        return null;
    }

    RtAlertInfo? March(int target)
    {
        if (!map.Commander.CheckCommanderPoint())
            return RtAlertInfo.CommanderLimit;
        if (!map.Cities.IsOwn(lastselectid))
            return RtAlertInfo.NotConquerCity;
        if (!map.Teams.IsIdleIn(_selectteamid, lastselectid))
            return RtAlertInfo.FightHeroListLimit;
        if (!map.Reports.CheckReportFightCity(target))
            return RtAlertInfo.CityFightingLimit;
        if (!map.Cities.IsOwn(target) && !map.Commander.IsAtWar)
            return RtAlertInfo.WorldPoliticsLimit;
        if (map.TravelTime(lastselectid, target) is not { } seconds)
            return RtAlertInfo.CityPathLimit;

        map.Commander.UseCommander();
        map.Reports.CreatePlayerReport(PlayerCityReportType.PlayerFight, lastselectid, target, _selectteamid, movespeed: seconds);
        return null;
    }

    RtAlertInfo? Transport(int target)
    {
        if (map.Commander.IsAtWar)
            return RtAlertInfo.WorldFightLimit;
        if (!map.Cities.IsOwn(lastselectid) || !map.Cities.IsOwn(target))
            return RtAlertInfo.NotConquerCity;
        if (_selectteamid != ReportQueue.NoTeam && !map.Teams.IsIdleIn(_selectteamid, lastselectid))
            return RtAlertInfo.FightHeroListLimit;
        if (map.TravelTime(lastselectid, target) is not { } seconds)
            return RtAlertInfo.CityPathLimit;

        map.Carriages.Send(lastselectid, target, _selectteamid, seconds);
        return null;
    }
}
