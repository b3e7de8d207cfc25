/*
 * Holds the tables of the world map's cities and the paths between them. Rows are read by key,
 * except that a line path can also be found by its two ends. Neighbours take a second route:
 * AddCityPath stores a path row and also parses its path text into citypath, which
 * getCityPathListInfo reads. A path row put straight into citypathlist would therefore leave its
 * city without neighbours.
 */
namespace Halvex;

public partial class HalvexData
{
    public readonly Table<WorldMapCityInfo> citylist = new();
    public readonly Table<WorldMapMainCityInfo> maincitylist = new();
    public readonly Table<CityPathInfo> citypathlist = new();
    public readonly Table<CityLinePathInfo> citylinepathlist = new();
    public readonly Table<CityCommanderInfo> citycommanderlist = new();
    public readonly Table<CityCarriageInfo> carriagelist = new();
    public readonly Table<RiderInfo> riderlist = new();
    public readonly Table<BonusInfo> bonuslist = new();
    /// <summary>
    /// Shares its row type with climbtowerrewarlist, but the two are filled and looked up
    /// separately.
    /// </summary>
    public readonly Table<ClimbTowerRewardInfo> cityrewardlist = new();
    public readonly Table<ClimbTowerEnemyAddInfo> cityenemyaddlist = new();
    /// <summary>
    /// Holds only cities with at least one neighbour; the getter turns a missing entry into an
    /// empty list.
    /// </summary>
    readonly Dictionary<int, List<int>> citypath = [];

    public WorldMapCityInfo getWorldMapCityInfo(int idx) => citylist[idx];
    public List<WorldMapCityInfo> getWorldMapCityInfoList() => [.. citylist.Rows];
    public WorldMapMainCityInfo getWorldMapMainCityInfo(int idx) => maincitylist[idx];
    public List<CityLinePathInfo> getCityLinePathInfoList() => [.. citylinepathlist.Rows];
    public CityCommanderInfo getCityCommanderInfo(int idx) => citycommanderlist[idx];
    public CityCarriageInfo getCityCarriageInfo(int idx) => carriagelist[idx];
    public RiderInfo getCityRiderInfo(int idx) => riderlist[idx];
    public BonusInfo getBonuInfo(int id) => bonuslist[id];
    public ClimbTowerRewardInfo getCityRewardInfo(int idx) => cityrewardlist[idx];

    /// <summary>The neighbours of a city.</summary>
    public List<int> getCityPathListInfo(int idx) => citypath.GetValueOrDefault(idx) ?? [];

    /// <summary>
    /// Direction counts: a row from city 3 to city 5 does not answer a search from 5 to 3. Without
    /// a match the result is the blank record.
    /// </summary>
    public CityLinePathInfo getCityLinePathInfo(int fromcityid, int targetcityid) =>
        citylinepathlist.Find(row => row.fromcity == fromcityid && row.targetid == targetcityid);

    void AddCityPath(CityPathInfo row)
    {
        // This comes first because Table.Add reports a repeated key with InvalidDataException,
        // which Blame turns into a TableException. The ArgumentException of Dictionary.Add would
        // pass through Blame.
        citypathlist.Add(row);
        if (GetListInt(row.path) is [_, ..] neighbours)
            citypath.Add(row.idx, neighbours);
    }
}
