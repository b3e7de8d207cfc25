namespace Halvex;

// What is worked out from the rows, and from the texts that they hold.
public partial class HalvexData
{
    const int TopQuality = 5, TopStar = 13, TopLevel = 120;

    /// <summary>A first victory in the tower or over a city announces the gift with this id; 0 is none.</summary>
    public event Action<int>? LimitRewardEarned;

    /// <summary>"1,2,3"</summary>
    public List<int> GetListInt(string? value) => Numbers(value, ',');

    /// <summary>"1;2;3"</summary>
    public List<int> GetSkillids(string? skills) => Numbers(skills, ';');

    public int GetInt(string? value) => string.IsNullOrEmpty(value) ? 0 : int.Parse(value);

    /// <summary>A hero's base stats. The tables hold them in tenths.</summary>
    public HeroFightBaseInfo GetHeroInfo(int star, int protype, int quality, int herolv, int reborn)
    {
        var (byQuality, byType) = (getHeroQualityBasicInfo(quality, star), getHeroProBasicInfo(protype, quality));
        var (topByQuality, topByType) = (getHeroQualityBasicInfo(TopQuality, TopStar), getHeroProBasicInfo(protype, TopQuality));
        var rebornShare = reborn >= 1 ? getRebornInfo(reborn).basevalue : 0;
        var byStar = getHeroStarBasicInfo(protype, star);

        return new()
        {
            hp = Stat(row => row.hp, row => row.hp + herolv * row.addhp),
            atk = Stat(row => row.atk, row => row.atk + herolv * row.addatk),
            intell = Stat(row => row.intell, row => row.intell + herolv * row.addintell),
            def = Stat(row => row.def, row => row.def + herolv * row.adddef),
            res = Stat(row => row.res, row => row.res + herolv * row.addres),
            damage = byStar.damage,
            damageremit = byStar.damageremit,
        };

        int Stat(Func<HeroQualityBasicInfo, int> flat, Func<HeroProBasicInfo, int> grown)
        {
            var own = Ceil(flat(byQuality)) + Ceil(grown(byType));
            var fromRebirth = Ceil(rebornShare * flat(topByQuality)) + Ceil(rebornShare * grown(topByType));
            return Ceil((own + fromRebirth) / 10f);
        }

        static int Ceil(float value) => (int)MathF.Ceiling(value);
    }

    /// <summary>What a victory pays; with <paramref name="finish"/>, the first one. An item may come twice.</summary>
    public List<PlayerItemInfo> GetClimbFinishReward(ClimbTowerRewardInfo row, bool finish)
    {
        var rewards = NonZero(
            new(ItemConfig.silverid, row.finishslilver), new(ItemConfig.CloudStone, row.finishitem1),
            new(ItemConfig.StarIron, row.finishitem2), new(ItemConfig.MoonSand, row.finishitem3));
        if (!finish || row.idx == 0)
            return rewards;

        rewards.AddRange(GetClimbBlockReward(row));
        LimitRewardEarned?.Invoke(row.limitreward);
        return rewards;
    }

    public List<PlayerItemInfo> GetClimbBlockReward(ClimbTowerRewardInfo row) => NonZero(
        new(ItemConfig.silverid, row.rewardslilver), new(ItemConfig.CloudStone, row.rewarditem1),
        new(ItemConfig.StarIron, row.rewarditem2), new(ItemConfig.MoonSand, row.rewarditem3), new(ItemConfig.SunStone, row.rewarditem4));

    /// <summary>What has gathered in so many units of time. The rare sand is rounded down, unless another way is given.</summary>
    public List<PlayerItemInfo> GetClimbTimeReward(ClimbTowerRewardInfo row, int timemin, Func<float, float>? round = null)
    {
        var rewards = NonZero(new(ItemConfig.silverid, row.minslilver), new(ItemConfig.CloudStone, row.minitem1), new(ItemConfig.StarIron, row.minitem2))
            .ConvertAll(rate => rate with { itemcount = rate.itemcount * timemin });
        var rare = (int)(round ?? MathF.Floor)(row.minitem3 * timemin);
        if (rare >= 1)
            rewards.Add(new(ItemConfig.MoonSand, rare));
        return rewards;
    }

    /// <summary>One entry for each item, in the order of first appearance.</summary>
    public List<PlayerItemInfo> PlayerItemListChange(List<PlayerItemInfo> list) =>
    [
        .. list.AggregateBy(item => item.itemid, 0, (sum, item) => sum + item.itemcount).Select(sum => new PlayerItemInfo(sum.Key, sum.Value)),
    ];

    public List<PlayerClimbTowerHeroInfo> GetClimbTowerHeroInfos(int climbtowerid)
    {
        var floor = getClimbTowerInfo(climbtowerid);

        // A lone hero without a ";" is a boss, whatever the floor says.
        return floor.herolist.Contains(';')
            ? LineUp(floor.herolist, floor.lv, (int)MathF.Floor(floor.quality), (int)MathF.Floor(floor.star))
            : LineUp(floor.herolist, floor.lv, quality: 4, TopStar);
    }

    public List<PlayerClimbTowerHeroInfo> GetAbyssHeroInfos(string abyssherolist) => LineUp(abyssherolist, TopLevel, TopQuality, TopStar);

    List<PlayerClimbTowerHeroInfo> LineUp(string herolist, int level, int quality, int star) =>
    [
        .. from entry in herolist.Split(';')
           let pair = entry.Split(',')
           where pair.Length > 1
           select new PlayerClimbTowerHeroInfo
           {
               heroid = GetInt(pair[0]), heropro = GetInt(pair[1]), herolv = level, heroquality = quality, herostar = star,
           },
    ];

    static List<int> Numbers(string? text, char separator) => string.IsNullOrEmpty(text) ? [] : [.. text.Split(separator).Select(int.Parse)];

    static List<PlayerItemInfo> NonZero(params PlayerItemInfo[] items) => [.. items.Where(item => item.itemcount != 0)];
}
