namespace Halvex;

/// <summary>A stage at one difficulty: what it is called, what it costs and what it pays.</summary>
public readonly record struct Bout(int Stage, int Difficulty)
{
    public static readonly string[] DifficultyNames = ["菜鸟", "熟练", "高手", "极难", "噩梦"];

    static HalvexData Tables => HalvexData.Current;

    MapBaseReward Row => Tables.getMapBaseReward(Stage);

    public string StageName => $"第{Tables.getMapBaseinfo(Stage).showmapid}关 · {Tables.getMapBaseinfo(Stage).name}";

    public string DifficultyName => DifficultyNames.ElementAtOrDefault(Difficulty) ?? "";

    public Price Price => Price.Stamina(Pick(Row.easypower, Row.normalpower, Row.hardpower, Row.veryhardpower, Row.nightmarepower));

    public LotteryBasicInfo Lottery =>
        Tables.getLotteryBasicInfo(Pick(Row.easypool, Row.normalpool, Row.hardpool, Row.veryhardpool, Row.nightmarepool));

    /// <summary>Whose fragments it may drop. The leader's turn up on every stage, and are not counted.</summary>
    public IEnumerable<int> HeroesIn(RollInfoManager pools) => Lottery.GetLotteryPoolList().SelectMany(pools.getSecendIdList)
        .Select(item => Tables.getBrokenInfo(item).targetid).Where(hero => hero is not (0 or Collections.LeaderHeroId)).Distinct();

    /// <summary>How many of these fragments ten victories bring on average.</summary>
    public int FragmentsOfTen(RollInfoManager pools)
    {
        int[] fragments = [.. HeroesIn(pools).Select(hero => Tables.getPlayerBaseInfo(hero).brokenid)];
        return (int)MathF.Round(10 * Lottery.GetLotteryPoolList().Sum(pool => pools.MeanCount(pool, fragments.Contains)));
    }

    /// <summary>What the heroes take home of the experience that they gathered in the battle.</summary>
    public int Experience(int gathered, int vipPercent)
    {
        var exp = gathered + (int)MathF.Ceiling(Row.expbase * gathered);
        return exp + (int)MathF.Ceiling((long)exp * vipPercent * 0.01f);
    }

    // A difficulty that doesn't exist costs and pays nothing.
    int Pick(params int[] byDifficulty) => byDifficulty.ElementAtOrDefault(Difficulty);
}
