namespace Halvex;

/// <summary>What the player has done in a city of his. Each work tells why it is refused, or else is done.</summary>
public sealed class CityWorks(Conquest map)
{
    const int LevelsAtOnce = 10;

    /// <summary>What moving the capital costs.</summary>
    public static readonly Price Edict = new(ItemConfig.CapitalEdict, 1);

    /// <summary>The level to which the next raise would bring it.</summary>
    public int NextLevel(PlayerCityInfo city) => Math.Min(city.citylv + LevelsAtOnce, map.TopLevel);

    /// <summary>Not every raise brings more income.</summary>
    public bool NextLevelPays(PlayerCityInfo city) => map.Boxes.RowOf(NextLevel(city)).idx > map.Boxes.RowOf(city.citylv).idx;

    public RtAlertInfo? RaiseCity(int cityid)
    {
        var city = map.Cities.GetPlayerCityInfo(cityid);
        if (!map.Commander.CheckCommanderPoint())
            return RtAlertInfo.CommanderLimit;
        if (city.citylv >= map.TopLevel)
            return RtAlertInfo.CityLevelupLimit;
        map.Commander.UseCommander();
        map.Cities.UpdatePlayerCityInfo(city with { citylv = NextLevel(city) });
        return null;
    }

    public RtAlertInfo? RaiseSeat(int cityid)
    {
        var city = map.Cities.GetPlayerCityInfo(cityid);
        var seat = map.Tables.getWorldMapMainCityInfo(city.maincitylevel);
        if (seat.nextlevel == 0)
            return RtAlertInfo.MainCityLevelupTopLimit;
        if (city.citylv < seat.limitlv)
            return RtAlertInfo.MainCityLevelupLimit;
        if (!map.Player.Take(new(seat.itemid, seat.itemcount)))
            return RtAlertInfo.NoItem;
        map.Cities.UpdatePlayerCityInfo(map.Cities.WithSeat(city, seat.nextlevel));
        return null;
    }

    public RtAlertInfo? MoveCapital(int cityid)
    {
        if (!map.Cities.IsOwn(cityid))
            return RtAlertInfo.NotConquerCity;
        if (cityid == map.Commander.MainCity)
            return RtAlertInfo.SameMainCityID;
        if (!map.Player.Take(Edict))
            return RtAlertInfo.NoItem;
        map.Commander.MoveCapital(cityid);
        return null;
    }

    /// <summary>Empties the capital's store. Granting it is up to the caller, in the same frame.</summary>
    public List<PlayerItemInfo> Collect()
    {
        var capital = map.Cities.GetPlayerCityInfo(map.Commander.MainCity);
        map.Cities.UpdatePlayerCityInfo(capital with { itemList = [] });
        return [.. map.Cities.GetPlayerCityItemInfo(capital)];
    }
}
