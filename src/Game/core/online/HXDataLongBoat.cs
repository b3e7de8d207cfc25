using static Halvex.Net.QNDLL;

namespace Halvex;

/// <summary>The boats of the race as the game server last told them, in the order of telling.</summary>
public class HXDataLongBoat
{
    readonly OrderedDictionary<int, LongBoatInfo> longboatlist = [];

    public void SaveLongBoatList(LongBoatInfo[] boats)
    {
        longboatlist.Clear();
        NotifyLongBoatList(boats);
    }

    public void NotifyLongBoatList(LongBoatInfo[] boats) => Array.ForEach(boats, boat => longboatlist[boat.idx] = boat);

    public List<LongBoatInfo> GetLongBoatInfoList() => [.. longboatlist.Values];
}
