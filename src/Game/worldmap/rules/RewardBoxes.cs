namespace Halvex;

/// <summary>The boxes that victories leave in a city. What is in them joins the city's goods.</summary>
public sealed class RewardBoxes(Conquest map)
{
    const int LevelsOfRow = 5, Milestone = 5;

    readonly OrderedDictionary<int, PlayerCityRewardInfo> playerrewardlist = [];

    // How often "open all" pays the first-clear part of one row.
    int rewardmax;

    /// <summary>The city's boxes, and after them that of the report, if it carries one.</summary>
    public static CityRewardBoxInfo[] GetCityRewardBoxInfoList(PlayerCityInfo city, CityReportInfo report) =>
        report.cityRewardBoxInfo.reboxidx != 0 ? [.. city.cityRewardBoxInfos, report.cityRewardBoxInfo] : city.cityRewardBoxInfos;

    /// <summary>The city's boxes without that one.</summary>
    public static CityRewardBoxInfo[] GetCityRewardBoxInfoList(PlayerCityInfo city, int reboxidx) =>
        Array.FindAll(city.cityRewardBoxInfos, box => box.reboxidx != reboxidx);

    /// <summary>What a city or a box of that level yields.</summary>
    public ClimbTowerRewardInfo RowOf(int level) => map.Tables.getCityRewardInfo(level / LevelsOfRow);

    /// <summary>Here every fifth row is a milestone, and is not counted.</summary>
    public List<PlayerItemInfo> Open(int cityid, int reboxidx)
    {
        var city = map.Cities.GetPlayerCityInfo(cityid);
        if (Array.FindAll(city.cityRewardBoxInfos, box => box.reboxidx == reboxidx) is not [var opened, ..])
            return [];

        var items = map.Tables.GetClimbFinishReward(RowOf(opened.reboxlv), (opened.reboxlv / LevelsOfRow + 1) % Milestone == 0);
        map.Cities.UpdatePlayerCityInfo(city with
        {
            itemList = [.. map.Cities.GetPlayerCityItemInfo(city), .. items],
            cityRewardBoxInfos = GetCityRewardBoxInfoList(city, reboxidx),
        });
        return map.Tables.PlayerItemListChange(items);
    }

    /// <summary>Here every fifth level is a milestone, as long as its row's counter allows.</summary>
    public List<PlayerItemInfo> OpenAll(int cityid)
    {
        var city = map.Cities.GetPlayerCityInfo(cityid);
        List<PlayerItemInfo> items = [];
        foreach (var box in city.cityRewardBoxInfos)
        {
            var row = RowOf(box.reboxlv);
            var isMilestone = (box.reboxlv + 1) % Milestone == 0 && CheckReward(row.idx);
            items.AddRange(map.Tables.GetClimbFinishReward(row, isMilestone));
            if (isMilestone)
                AddReward(row.idx);
        }
        map.Cities.UpdatePlayerCityInfo(city with { itemList = map.Cities.GetPlayerCityCollectItemInfo(city, items), cityRewardBoxInfos = [] });
        return map.Tables.PlayerItemListChange(items);
    }

    public void LoadPlayerRewardInfo()
    {
        playerrewardlist.Clear();
        foreach (var counter in map.Read<PlayerCityRewardList>(Conquest.MilestonesKey)?.playerCityRewardInfos ?? [])
            playerrewardlist.TryAdd(counter.rewardidx, counter);
        rewardmax = map.Cities.showcitylist.Count();
        SavePlayerRewardInfo();
    }

    bool CheckReward(int reward) => playerrewardlist.GetValueOrDefault(reward).rewardcount < rewardmax;

    void AddReward(int rewardidx)
    {
        playerrewardlist[rewardidx] = new() { rewardidx = rewardidx, rewardcount = playerrewardlist.GetValueOrDefault(rewardidx).rewardcount + 1 };
        SavePlayerRewardInfo();
    }

    void SavePlayerRewardInfo() =>
        map.Keep(Conquest.MilestonesKey, () => new PlayerCityRewardList { cityrewardmax = rewardmax, playerCityRewardInfos = [.. playerrewardlist.Values] });
}
