namespace Halvex;

/// <summary>The player's teams. One is on the move exactly while a queued report names it.</summary>
public sealed class CityTeams(Conquest map)
{
    public const int playermax = 6;

    const int Idle = 0, Moving = 1;

    readonly OrderedDictionary<int, PlayerCityTeamInfo> playerteamlist = [];

    /// <summary>The id of the next team.</summary>
    public int playerteamidx { get; private set; } = 1;

    public IEnumerable<PlayerCityTeamInfo> All => playerteamlist.Values;

    /// <summary>The heroes who are in a team.</summary>
    public List<int> listusetuuid { get; private set; } = [];

    public PlayerCityTeamInfo GetPlayerCityTeamInfo(int teamidx) => playerteamlist.GetValueOrDefault(teamidx, new());

    /// <summary>Also those who have marched out of it. Until the first conquest, every city lists all teams.</summary>
    public List<PlayerCityTeamInfo> GetPlayerCityAllTeamInfoList(int cityid) => [.. All.Where(team => team.cityid == cityid || !map.Commander.HasMainCity)];

    /// <summary>The idle ones.</summary>
    public List<PlayerCityTeamInfo> GetPlayerCityTeamInfoList(int cityid) => GetPlayerCityAllTeamInfoList(cityid).FindAll(team => team.type == Idle);

    public bool IsIdleIn(int teamidx, int cityid) => GetPlayerCityTeamInfoList(cityid).Exists(team => team.teamidx == teamidx && team.herolist.Length > 0);

    public bool IsResting(int teamidx) => GetPlayerCityTeamInfo(teamidx).recovertime >= map.Now;

    public bool CanBeFormedIn(int cityid) => !map.Commander.HasMainCity || cityid == map.Commander.MainCity;

    public PlayerCityTeamInfo CreatePlayerCityTeamInfo(int cityid, IEnumerable<int> herouuidlist, string teamname = "")
    {
        PlayerCityTeamInfo team = new()
        {
            teamidx = playerteamidx,
            cityid = cityid,
            teamname = teamname != "" ? teamname : $"阵容{playerteamidx}",
            herolist = [.. herouuidlist],
        };
        playerteamidx++;
        UpdatePlayerCityTeamInfo(team);
        return team;
    }

    public void RemovePlayerCityInfo(int teaamidx)
    {
        if (playerteamlist.Remove(teaamidx))
            SavePlayerTeamListInfo();
    }

    /// <summary>Puts a team down in a city or, if that has fallen, in the player's next. While he has none, it stays.</summary>
    public void UpdatePlayerCityTeamCityInfo(int teamidx, int cityid)
    {
        if (map.Commander.HasMainCity)
            Change(teamidx, team => team with { cityid = map.Cities.IsOwn(cityid) ? cityid : map.Cities.GetPlayerNextCity(cityid) });
    }

    public void Rest(int teamidx, long until) => Change(teamidx, team => team with { recovertime = until });

    /// <summary>The queue calls it after each of its changes, with the teams that it names.</summary>
    public void Follow(HashSet<int> named)
    {
        foreach (var team in All.Where(team => team.type != (named.Contains(team.teamidx) ? Moving : Idle)).ToList())
            UpdatePlayerCityTeamCityType(team.teamidx, named.Contains(team.teamidx) ? Moving : Idle);
    }

    public void LoadPlayerTeamListInfo()
    {
        var saved = map.Read<PlayerCityTeamInfoList>(Conquest.TeamsKey) ?? new();
        playerteamlist.Clear();
        foreach (var team in saved.playerCityTeamInfos.Where(team => team.teamidx >= 1))
            playerteamlist.TryAdd(team.teamidx, team);
        playerteamidx = saved.playerteamidx;
    }

    /// <summary>After loading: heroes who stand in a city alone become teams, and teams in the enemy's cities come home.</summary>
    public void ChangeTeamInfo()
    {
        var highest = playerteamlist.Keys.Concat(map.Reports.All.Select(report => report.teamidx)).Append(0).Max();
        playerteamidx = Math.Max(playerteamidx, highest + 1);
        foreach (var city in map.Cities.Own.Where(city => city.herouuidlist.Length > 0).ToList())
        {
            foreach (var heroes in city.herouuidlist.Chunk(playermax))
                CreatePlayerCityTeamInfo(city.cityid, heroes);
            map.Cities.UpdatePlayerCityInfo(city with { herouuidlist = [] });
        }
        foreach (var team in All.Where(team => map.Commander.HasMainCity && !map.Cities.IsOwn(team.cityid)).ToList())
            UpdatePlayerCityTeamInfo(team with { cityid = map.Commander.MainCity, recovertime = map.Now });
        SavePlayerTeamListInfo();
    }

    void UpdatePlayerCityTeamCityType(int teamidx, int type) => Change(teamidx, team => team with { type = type });

    void Change(int teamidx, Func<PlayerCityTeamInfo, PlayerCityTeamInfo> change)
    {
        if (playerteamlist.TryGetValue(teamidx, out var team))
            UpdatePlayerCityTeamInfo(change(team));
    }

    void UpdatePlayerCityTeamInfo(PlayerCityTeamInfo team)
    {
        playerteamlist[team.teamidx] = team;
        SavePlayerTeamListInfo();
    }

    void UpdateUseList() => listusetuuid = [.. All.SelectMany(team => team.herolist)];

    void SavePlayerTeamListInfo()
    {
        UpdateUseList();
        map.Keep(Conquest.TeamsKey, () => new PlayerCityTeamInfoList { playerteamidx = playerteamidx, playerCityTeamInfos = [.. All] });
    }
}
