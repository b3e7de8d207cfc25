using System.Globalization;

namespace Halvex;

/// <summary>The player as a warlord: his capital, peace or war, and the points that his orders cost.</summary>
public sealed class Commander(Conquest map)
{
    const int Peace = 0, War = 1, UsualRecovery = 120;

    /// <summary>Stands in for a point when none is left.</summary>
    public static readonly Price Tally = new(ItemConfig.CommanderTally, 1);

    public PlayerCommanderInfo playerCommanderInfo { get; private set; } = new();

    public int MainCity => Saved.maincityid;

    public bool HasMainCity => MainCity != 0;

    public bool IsAtWar => Saved.worldtype == War;

    /// <summary>When the next point comes, or all go that a refill has heaped above the cap; null while they are just full.</summary>
    public long? NextPoint => NextChange != 0 ? Saved.time + Period : null;

    public int NextChange => Math.Min(1, Saved.commandermax - Saved.commanderpoint);

    public RtAlertInfo? PeaceRefusal => IsAtWar ? RtAlertInfo.WorldFightLimit : null;

    public RtAlertInfo? RefillRefusal => Saved.quickcount < Saved.quickmax ? null : RtAlertInfo.AddCommanderLimit;

    public RtAlertInfo? AutoTransportRefusal => PeaceRefusal ?? (Saved.autocount < Saved.automax ? null : RtAlertInfo.AutoTransportLimit);

    /// <summary>The points of a refill. Their row is that of the cap, not of the number of cities.</summary>
    public int Refill => map.Tables.getCityCommanderInfo(Saved.commandermax).recovernum;

    PlayerCommanderInfo Saved => playerCommanderInfo;

    int Period => getRecoverTime() * Util.Minute;

    /// <summary>The minutes that a point takes, and the seconds in which a fallen hero heals.</summary>
    public int getRecoverTime() => map.Tables.getCityCommanderInfo(Saved.citynum).recovertime is not 0 and var time ? time : UsualRecovery;

    /// <summary>Brings the points up to date, and tells whether an order can be paid.</summary>
    public bool CheckCommanderPoint()
    {
        if ((map.Now - Saved.time) / Period is >= 1 and var grown)
        {
            Saved.time = grown + Saved.commanderpoint < Saved.commandermax ? Saved.time + grown * Period : map.Now;
            Saved.commanderpoint = (int)Math.Min(Saved.commanderpoint + grown, Saved.commandermax);
            SavePlayerCommanderInfo();
        }
        return Saved.commanderpoint > 0 || map.Player.Holds(Tally);
    }

    public void UseCommander()
    {
        if (Saved.commanderpoint > 0)
            Change(() => Saved.commanderpoint--);
        else
            map.Player.Take(Tally);
    }

    public void UpdateCommanderMax()
    {
        if (!HasMainCity)
            return;
        var cities = map.Cities.Own.Count();
        var row = map.Tables.getCityCommanderInfo(cities);
        Change(() => (Saved.citynum, Saved.commandermax, Saved.quickmax, Saved.automax) = (cities, row.commandermax, row.quickcount, row.automax));
    }

    /// <summary>It may pass the cap, until the next point grows.</summary>
    public void AddCommanderPoint() => Change(() => (Saved.quickcount, Saved.commanderpoint) = (Saved.quickcount + 1, Saved.commanderpoint + Refill));

    public void RecoverCommanderInfo() => Change(() => Saved.commanderpoint = Math.Max(0, Saved.commandermax));

    public void MoveCapital(int cityid) => Change(() => Saved.maincityid = cityid);

    public void Declare(bool war) => Change(() => Saved.worldtype = war ? War : Peace);

    public void NameFlag(string nickname) => Change(() => Saved.flagname = StringInfo.GetNextTextElement(nickname));

    public void CountAutoTransport() => Change(() => Saved.autocount++);

    public void EmboldenRobbers() => Change(() => Saved.robberlv++);

    public void LoadPlayerCommanderInfo()
    {
        playerCommanderInfo = map.Read<PlayerCommanderInfo>(Conquest.CommanderKey) ?? new();
        Saved.robberlv = Math.Max(1, Saved.robberlv);
        if (Saved.quicktime < Util.DayStartOf(map.Now))
            (Saved.quicktime, Saved.quickcount, Saved.autocount) = (Util.DayStartOf(map.Now), 0, 0);
        if (!map.Cities.IsOwn(MainCity))
            Saved.maincityid = map.Cities.GetPlayerCityListId().FirstOrDefault();
        SavePlayerCommanderInfo();
    }

    void Change(Action change)
    {
        change();
        SavePlayerCommanderInfo();
    }

    void SavePlayerCommanderInfo()
    {
        Saved.robberlv = Math.Min(Saved.robberlv, map.TopLevel);
        map.Keep(Conquest.CommanderKey, () => Saved);
    }

    // Nothing in the game calls this.
    public static int getFightTime() => 180;
}
