using Halvex.Net;

namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>A faction's boat in the race.</summary>
    public struct LongBoatInfo(QNDLL.LongBoatInfo told)
    {
        public int idx = told.idx, group = told.group;
        public double speed = told.speed;
        public int quickcount = told.quickcount;    // cheers
        public int playercount = told.playercount, distance = told.distance, type = told.type;
        public long time = told.time;
        public long enemyhp = told.enemyhp, enemyhpmax = told.enemyhpmax;   // of the pirate in its way; 0 = none
    }
}

/// <summary>The boats of the race as the game server last told them, in the order of telling.</summary>
public class HXDataLongBoat
{
    readonly OrderedDictionary<int, QNDLL.LongBoatInfo> longboatlist = [];

    public void SaveLongBoatList(QNDLL.LongBoatInfo[]? boats)
    {
        longboatlist.Clear();
        NotifyLongBoatList(boats);
    }

    public void NotifyLongBoatList(QNDLL.LongBoatInfo[]? boats) => Array.ForEach(boats ?? [], boat => longboatlist[boat.idx] = boat);

    public List<LongBoatInfo> GetLongBoatInfoList() => [.. longboatlist.Values.Select(boat => new LongBoatInfo(boat))];
}
