namespace Halvex;

/// <summary>What the heroes carry from one city fight into the next. It is not saved.</summary>
public sealed class Wounds(Conquest map)
{
    const int Whole = 100;

    readonly Dictionary<int, CityRecoverInfo> playerrecoverlist = [];

    public CityRecoverInfo GetCityRecoverInfo(int herouuid) => playerrecoverlist.GetValueOrDefault(herouuid);

    /// <summary>A victory heals a little. The last survivor decides how long the team rests.</summary>
    public void UpdatePlayerRecover(CityFightResult fight, int cityid, int teamidx)
    {
        var (now, seconds) = (map.Now, map.Commander.getRecoverTime());
        var seat = map.Tables.getWorldMapMainCityInfo(map.Cities.GetPlayerCityInfo(cityid).maincitylevel);
        var (bonus, rested) = (fight.Wintype == Wintype.Win ? seat.recover : 0, now + seconds);

        foreach (var uuid in fight.Entered)
            playerrecoverlist[uuid] = new() { herouuid = uuid, recovertime = now };
        foreach (var (uuid, life) in fight.Survivors)
        {
            var healed = life < Whole ? life + bonus : life;
            rested = now + Percent.Up(seconds * Math.Max(0, Whole - healed) / 100f);
            playerrecoverlist[uuid] = new() { herouuid = uuid, recovertime = rested, recovervalue = healed };
        }
        map.Teams.Rest(teamidx, rested);
    }
}
