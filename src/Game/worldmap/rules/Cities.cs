namespace Halvex;

/// <summary>Who holds each city, and what stands and lies in it.</summary>
public sealed class Cities(Conquest map)
{
    const int FirstRider = 2001, FirstCarriage = 1001, MostGoods = 100_000_000;

    readonly OrderedDictionary<int, PlayerCityInfo> playercitylist = [];

    public IEnumerable<PlayerCityInfo> All => playercitylist.Values;

    public IEnumerable<PlayerCityInfo> Own => All.Where(city => city.IsOwn);

    public IEnumerable<WorldMapCityInfo> showcitylist => map.Tables.citylist.Rows.Where(row => row.show != 0);

    /// <summary>The city's groups, and after them one more, if it is one.</summary>
    public static EnemyCityInfo[] GetEnemyCityInfoList(PlayerCityInfo city, EnemyCityInfo arriving) =>
        [.. GetCityEnemyInfoList(city, 0), .. arriving.cityid != 0 ? [arriving with { rewardlv = 0, recoverlist = [] }] : Array.Empty<EnemyCityInfo>()];

    /// <summary>The city's groups, without those whose home is <paramref name="cityid"/>.</summary>
    public static EnemyCityInfo[] GetCityEnemyInfoList(PlayerCityInfo city, int cityid) =>
        [.. city.entmyCityInfo.Where(group => cityid == 0 || group.cityid != cityid).Select(group => group with { recoverlist = [] })];

    public PlayerCityInfo GetPlayerCityInfo(int cityid) => playercitylist.GetValueOrDefault(cityid, new());

    public bool IsOwn(int cityid) => GetPlayerCityInfo(cityid).IsOwn;

    public int GetCarriageId(int cityid) => GetPlayerCityInfo(cityid).carriageid;

    public List<int> GetPlayerCityListId() => [.. Own.Select(city => city.cityid)];

    public List<int> GetEnemyCityListId() => [.. playercitylist.Keys.Where(id => !IsOwn(id))];

    public int GetPlayerCityId() => GetPlayerCityListId().FirstOrDefault(map.Commander.MainCity);

    public int GetEnemyCityId() => GetEnemyCityListId().FirstOrDefault();

    public int GetEnemyCityCount() => GetEnemyCityListId().Count;

    /// <summary>A neighbour that the enemy holds, by lot; without one, his first city.</summary>
    public int GetEnemyNextCity(int fromcityid) =>
        map.Tables.getCityPathListInfo(fromcityid).FindAll(id => !IsOwn(id)) is [_, ..] held ? map.Player.Chance.OneOf(held) : GetEnemyCityId();

    public int GetPlayerNextCity(int fromcityid) => map.Tables.getCityPathListInfo(fromcityid).FirstOrDefault(IsOwn, GetPlayerCityId());

    /// <summary>The city's goods and further items, one entry for each kind, so many times over.</summary>
    public PlayerItemInfo[] GetPlayerCityCollectItemInfo(PlayerCityInfo city, IEnumerable<PlayerItemInfo> items, int scale = 1) =>
    [
        .. from sum in map.Tables.PlayerItemListChange([.. city.itemList, .. items])
           where sum.itemid != 0 && sum.itemcount * scale != 0
           select new PlayerItemInfo(sum.itemid, sum.itemcount * scale),
    ];

    public PlayerItemInfo[] GetPlayerCityItemInfo(PlayerCityInfo city) => GetPlayerCityCollectItemInfo(city, []);

    /// <summary>What was spent on raising the seats of all cities. A level's row holds the price of the next.</summary>
    public List<PlayerItemInfo> GetUseMainCityItem() => map.Tables.PlayerItemListChange(
    [
        .. from city in All
           from level in map.Tables.maincitylist.Rows
           where level.idx < city.maincitylevel
           select new PlayerItemInfo(level.itemid, level.itemcount),
    ]);

    /// <summary>A city that the map lacks is ignored.</summary>
    public void UpdatePlayerCityInfo(PlayerCityInfo city)
    {
        if (!playercitylist.ContainsKey(city.cityid))
            return;
        playercitylist[city.cityid] = city with { citylv = Math.Min(city.citylv, map.TopLevel) };
        SavePlayerCityInfo();
    }

    public void Change(int cityid, Func<PlayerCityInfo, PlayerCityInfo> change) => UpdatePlayerCityInfo(change(GetPlayerCityInfo(cityid)));

    /// <summary>The city with the seat of that level, and the rider and the carriage that go with it.</summary>
    public PlayerCityInfo WithSeat(PlayerCityInfo city, int level)
    {
        var seat = map.Tables.getWorldMapMainCityInfo(level);
        return city with { maincitylevel = level, riderId = seat.riderid, carriageid = seat.carriageid };
    }

    public void LoadPlayerCityInfo()
    {
        playercitylist.Clear();
        foreach (var city in map.Read<PlayerCityInfoList>(Conquest.CitiesKey)?.playerCityInfos.Where(city => city.cityid != 0) ?? [])
            playercitylist[city.cityid] = Repaired(city);
        foreach (var row in showcitylist)
        {
            playercitylist.TryAdd(row.idx, new()
            {
                cityid = row.idx,
                maincitylevel = 1,
                citylv = 1,
                fighttime = map.Now,
                rewardtime = map.Now,
                entmyCityInfo = [NewGroup(row.idx)],
                riderId = FirstRider,
                carriageid = FirstCarriage,
            });
        }
        SavePlayerCityInfo();
    }

    /// <summary>A city whose group is nowhere gets a new one, which sets out from the enemy's first city.</summary>
    public void UpdateEnemyinfo()
    {
        var groups = All.SelectMany(city => city.entmyCityInfo).Concat(map.Reports.All.Select(report => report.enemyInfo));
        if (showcitylist.Select(row => row.idx).Except(groups.Select(group => group.cityid)).ToList() is [_, ..] missing)
            Change(GetEnemyCityId(), city => city with { entmyCityInfo = [.. GetCityEnemyInfoList(city, 0), .. missing.Select(NewGroup)] });
    }

    EnemyCityInfo NewGroup(int home) => new() { cityid = home, entmylv = 1, recovertime = map.Now, fighttime = map.Now - 2 * Util.Hour };

    PlayerCityInfo Repaired(PlayerCityInfo city) => WithSeat(city, Math.Max(1, city.maincitylevel)) with
    {
        fighttime = Recent(city.fighttime),
        rewardtime = Recent(city.rewardtime),
        entmyCityInfo = [.. city.entmyCityInfo.Select(group => group with { fighttime = Recent(group.fighttime), recovertime = Recent(group.recovertime) })],
        herouuidlist = [.. city.herouuidlist.Distinct()],
        itemList = [.. city.itemList.Select(item => item.itemcount is < 0 or > MostGoods ? item with { itemcount = 0 } : item)],
    };

    // At most a day is owed. Single precision is meant: loaded times are multiples of 128 seconds.
    long Recent(long time) => (long)MathF.Max(map.Now - Util.Day, time);

    void SavePlayerCityInfo() => map.Keep(Conquest.CitiesKey, () => new PlayerCityInfoList { playerCityInfos = [.. All] });

    // Nothing in the game calls these.

    public static EnemyCityInfo GetGetEnemyCityInfo(EnemyCityInfo enemyInfo) => enemyInfo with { recoverlist = [.. enemyInfo.recoverlist] };
    public static List<int> GetPlayerHeroList(PlayerCityInfo city) => [.. city.herouuidlist];

    public static List<int> GetPlayerRemainHeroList(PlayerCityInfo city, List<int> removeherolist) =>
        [.. city.herouuidlist.Where(uuid => !removeherolist.Contains(uuid))];

    public static List<int> GetPlayerFightHeroList(PlayerCityInfo city) => [.. city.herouuidlist.Take(CityTeams.playermax)];
    public List<int> GetAllCityListId() => [.. playercitylist.Keys];
    public void AddPlayerHerolist(int cityid, int[] herolist) => Change(cityid, city => city with { herouuidlist = [.. city.herouuidlist, .. herolist] });

    public void AddPlayerCityItemInfo(int cityid, CityReportInfo report) =>
        Change(cityid, city => city with { itemList = [.. city.itemList, .. report.carriageInfo.itemList, .. report.transforlist] });

    public void AddPlayerCarriagelist(CarriageInfo carriage)
    {
        AddPlayerCityItemInfo(carriage.citygo, new() { carriageInfo = carriage });
        AddPlayerHerolist(carriage.citygo, carriage.herolist);
    }
}
