namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"city": a city of the world map.</summary>
    public struct WorldMapCityInfo
    {
        public int idx;
        public string name;
        public int posx, posy;
        public int show;  // 0 = not on the map
        public int lv, quality;
        public int heroid1, heroid2, heroid3, heroid4, heroid5, heroid6;  // the garrison; the first gives the faction
        public int proid1, proid2, proid3, proid4, proid5, proid6;

        public readonly Vector2 Place => new(posx, posy);
    }

    /// <summary>"cityinfo": a level of the player's seat.</summary>
    public struct WorldMapMainCityInfo
    {
        public int idx;
        public int nextlevel;  // 0 = the top
        public string name;
        public int recovertime, carriageid, riderid, teammax, limitlv, herolimit, itemid, itemcount, damage;
        public int damageremit;
        public string desc;
        public int itemid1, itemcount1, recover;
    }

    /// <summary>"citypath": the roads out of a city.</summary>
    public struct CityPathInfo
    {
        public int idx;
        public string name;
        public string path;  // its neighbours, by ","
    }

    /// <summary>"citylinepath": the course of a road.</summary>
    public struct CityLinePathInfo
    {
        public int idx;
        public string name;
        public int fromcity, targetid;
        public string path;  // "x,y;x,y;..."
    }

    /// <summary>"citycommander": what owning this many cities allows.</summary>
    public struct CityCommanderInfo
    {
        public int citynum, commandermax, recovertime, carriagemax, recovernum, fighttime, quickcount, automax;
    }

    /// <summary>"carriageinfo": a level of the supply carriage.</summary>
    public struct CityCarriageInfo
    {
        public int idx;
        public string name;
        public int lv, nextid, icon, max, randommin, ramdommax, value, itemid, itemcount, guardmax;
    }

    /// <summary>"riderinfo": a mount; row 0 is the usual pace.</summary>
    public struct RiderInfo
    {
        public int idx;
        public string name;
        public int skin, time;
    }

    /// <summary>"bonus": a find on the world map.</summary>
    public class BonusInfo
    {
        public int id;
        public string desc, name;
        public int group;
        public string groupname;
        public int itemid, itemcount;
        public string rewarddesc;
    }
}
