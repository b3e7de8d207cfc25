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

    /// <summary>The day's convoy is still to come, and would find something.</summary>
    public bool ConvoyWaits => map.Commander.AutoTransportRefusal == null && map.Cities.Own.Any(city =>
        city.cityid != map.Commander.MainCity && city.HoldsGoods && map.TravelTime(city.cityid, map.Commander.MainCity) != null);

    /// <summary>Sends what fits on the carriage of the start city.</summary>
    public void Send(int from, int target, int teamidx, int seconds)
    {
        var carriage = map.Tables.getCityCarriageInfo(map.Cities.GetCarriageId(from));
        Dispatch(map.Cities.GetPlayerCityInfo(from), target, teamidx, seconds, item => Math.Min(item.itemcount, Room(carriage, item.itemid)));
    }

    /// <summary>Opens the boxes of every city that has a route to the capital, and sends all its goods there, however many.</summary>
    public (List<PlayerItemInfo> Opened, List<int> CutOff) AutoTranssport()
    {
        var (capital, opened, cutOff) = (map.Commander.MainCity, new List<PlayerItemInfo>(), new List<int>());
        foreach (var cityid in map.Cities.GetPlayerCityListId().Where(id => id != capital))
        {
            if (map.TravelTime(cityid, capital) is not { } seconds)
            {
                cutOff.Add(cityid);
                continue;
            }
            opened.AddRange(map.Boxes.OpenAll(cityid));
            if (map.Cities.GetPlayerCityInfo(cityid) is { itemList: [_, ..] } city)
                Dispatch(city, capital, ReportQueue.NoTeam, seconds, item => item.itemcount);
        }
        map.Commander.CountAutoTransport();
        return (map.Tables.PlayerItemListChange(opened), cutOff);
    }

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
