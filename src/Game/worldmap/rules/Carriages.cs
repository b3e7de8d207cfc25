namespace Halvex;

/// <summary>Carts goods from one of the player's cities to another. Whether robbers wait is drawn at the start.</summary>
public sealed class Carriages(Conquest map)
{
    const int SilverLoads = 10;
    const float SavedFromRobbers = 0.8f;

    /// <summary>A roll from 0 to 99 that is no higher than this meets robbers.</summary>
    public static int Danger(CityCarriageInfo carriage, int escorts) =>
        Math.Max(Math.Min(100 - escorts * carriage.value, carriage.ramdommax), carriage.randommin);

    /// <summary>How much of one kind fits on a carriage.</summary>
    public static int Room(CityCarriageInfo carriage, int itemid) => carriage.max * (itemid == ItemConfig.silverid ? SilverLoads : 1);

    public static PlayerItemInfo Robbed(PlayerItemInfo item) => item with { itemcount = (int)MathF.Floor(item.itemcount * SavedFromRobbers) };

    /// <summary>Also when it would set out in vain.</summary>
    public RtAlertInfo? ConvoyRefusal => map.Commander.AutoTransportRefusal
        ?? (Stores.Length == 0 ? RtAlertInfo.NothingToCart
        : Array.TrueForAll(Stores, city => TimeHome(city) == null) ? RtAlertInfo.CityPathLimit
        : null);

    /// <summary>The income is in, so that one convoy fetches all of it.</summary>
    public bool ConvoyWaits => map.Player.TakesNotices && !map.Tick.IncomeIsDue && ConvoyRefusal == null;

    int[] Stores => [.. map.Cities.Own.Where(city => city.cityid != map.Commander.MainCity && city.HoldsGoods).Select(city => city.cityid)];

    /// <summary>Sends what fits on the carriage of the start city.</summary>
    public void Send(int from, int target, int teamidx, int seconds)
    {
        var carriage = map.Tables.getCityCarriageInfo(map.Cities.GetCarriageId(from));
        Dispatch(map.Cities.GetPlayerCityInfo(from), target, teamidx, seconds, item => Math.Min(item.itemcount, Room(carriage, item.itemid)));
    }

    /// <summary>Opens the boxes of every city that has a route to the capital, and sends all its goods there, however many.</summary>
    public (List<PlayerItemInfo> Opened, List<int> CutOff) AutoTranssport()
    {
        var (opened, cutOff) = (new List<PlayerItemInfo>(), new List<int>());
        foreach (var cityid in Stores)
        {
            if (TimeHome(cityid) is not { } seconds)
            {
                cutOff.Add(cityid);
                continue;
            }
            opened.AddRange(map.Boxes.OpenAll(cityid));
            if (map.Cities.GetPlayerCityInfo(cityid) is { itemList: [_, ..] } city)
                Dispatch(city, map.Commander.MainCity, ReportQueue.NoTeam, seconds, item => item.itemcount);
        }
        map.Commander.CountAutoTransport();
        return (map.Tables.PlayerItemListChange(opened), cutOff);
    }

    int? TimeHome(int cityid) => map.TravelTime(cityid, map.Commander.MainCity);

    void Dispatch(PlayerCityInfo city, int target, int teamidx, int seconds, Func<PlayerItemInfo, int> loaded)
    {
        var goods = map.Cities.GetPlayerCityItemInfo(city);
        PlayerItemInfo[] Share(Func<PlayerItemInfo, int> count) => [.. goods.Select(item => item with { itemcount = count(item) }).Where(item => item.itemcount >= 1)];

        var danger = Danger(map.Tables.getCityCarriageInfo(city.carriageid), map.Teams.GetPlayerCityTeamInfo(teamidx).herolist.Length);
        var type = map.Player.Chance.Range(0, 100) > danger ? PlayerCityReportType.TransportFinish : PlayerCityReportType.TransportDamage;
        map.Cities.UpdatePlayerCityInfo(city with { itemList = Share(item => item.itemcount - loaded(item)) });
        map.Reports.CreatePlayerReport(type, city.cityid, target, teamidx, movespeed: seconds, playerItemInfos: Share(loaded), carriageid: city.carriageid);
    }
}
