namespace Halvex.Tests;

public class DerivedValueTests
{
    [Theory]
    [InlineData(10, 0, 20)]
    [InlineData(11, 0, 21)]   // 205 tenths
    [InlineData(10, 1, 43)]
    [InlineData(10, 2, 25)]   // 0.1 × 300 is 30 in single precision, not 31
    [InlineData(10, 3, 20)]   // no such row
    public void Life_of_a_hero(int level, int reborn, int expected)
    {
        var data = SmallTables.Of(
            ("heroqualitybasicinfo", [new HeroQualityBasicInfo { idx = 1, quality = 3, star = 2, hp = 100 },
                new HeroQualityBasicInfo { idx = 2, quality = 5, star = 13, hp = 300 }]),
            ("heroprobasicinfo", [new HeroProBasicInfo { idx = 1, type = 1, quality = 3, hp = 50, addhp = 5 },
                new HeroProBasicInfo { idx = 2, type = 1, quality = 5, hp = reborn == 2 ? 120 : 80, addhp = 8 }]),
            ("herostarbasicinfo", [new HeroStarBasicInfo { idx = 1, type = 1, star = 2, hp = 999, damage = 4, damageremit = 6 }]),
            ("reborninfo", [new RebornInfo { idx = 1, basevalue = 0.5f }, new RebornInfo { idx = 2, basevalue = 0.1f }]));

        var hero = data.GetHeroInfo(star: 2, protype: 1, quality: 3, level, reborn);

        Assert.Equal((expected, 0, 4, 6), (hero.hp, hero.atk, hero.damage, hero.damageremit));
    }

    [Theory]
    [InlineData(1, false, "20001×5 20070×2", 0)]
    [InlineData(0, true, "20001×5 20070×2", 0)]
    [InlineData(1, true, "20001×5 20070×2 20001×7 20072×1", 33)]
    public void Only_a_first_victory_pays_more_and_opens_the_offer(int idx, bool first, string expected, int expectedOffer)
    {
        var (data, offer) = (new HalvexData(), 0);
        data.LimitRewardEarned += id => offer = id;
        var row = new ClimbTowerRewardInfo
        {
            idx = idx,
            finishslilver = 5,
            finishitem2 = 2,
            rewardslilver = 7,
            rewarditem4 = 1,
            limitreward = 33,
        };

        Assert.Equal((expected, expectedOffer), (Show(data.GetClimbFinishReward(row, first)), offer));
    }

    [Theory]
    [InlineData(0, "20069×0")]
    [InlineData(3, "20069×6")]
    [InlineData(4, "20069×8 20071×1")]
    public void Rewards_by_the_minute(int minutes, string expected) =>
        Assert.Equal(expected, Show(new HalvexData().GetClimbTimeReward(new() { minitem1 = 2, minitem3 = 0.25f }, minutes)));

    [Fact]
    public void Merged_rewards_keep_their_first_order() =>
        Assert.Equal("20069×12 20001×0", Show(new HalvexData().PlayerItemListChange([new(20069, 5), new(20001, 0), new(20069, 7)])));

    [Theory]
    [InlineData("", "")]
    [InlineData("1001", "")]
    [InlineData("1001,2", "1001/2 L30 Q4 S13")]
    [InlineData("1001,2;", "1001/2 L30 Q2 S6")]
    [InlineData("1001,2;;abc;1002,3,9", "1001/2 L30 Q2 S6, 1002/3 L30 Q2 S6")]
    public void Enemies_of_a_floor(string herolist, string expected)
    {
        var data = SmallTables.Of(
            ("climbtowerinfo", [new ClimbTowerInfo { idx = 1, herolist = herolist, lv = 30, quality = 2.9f, star = 6.5f }]));

        Assert.Equal(expected, Show(data.GetClimbTowerHeroInfos(0)));
    }

    [Fact]
    public void Enemies_of_the_abyss_are_at_the_top() => Assert.Equal("7/1 L120 Q5 S13", Show(new HalvexData().GetAbyssHeroInfos("7,1")));

    static string Show(List<PlayerItemInfo> items) => string.Join(' ', items.Select(item => $"{item.itemid}×{item.itemcount}"));

    static string Show(List<PlayerClimbTowerHeroInfo> heroes) =>
        string.Join(", ", heroes.Select(hero => $"{hero.heroid}/{hero.heropro} L{hero.herolv} Q{hero.heroquality} S{hero.herostar}"));
}
