namespace Halvex.Tests;

public sealed class LotteryTests : IDisposable
{
    readonly Playtest game = Setups.Started();

    RollInfoManager Pools => game.Manager.mainCityManager.rollInfoManager;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(new[] { 1, 1 }, null, new[] { 2, 1 })]             // the first has a share to spare
    [InlineData(new[] { 0, 2, 0 }, null, new[] { 1, 2, 0 })]
    [InlineData(new[] { 2, 2, 2 }, new[] { 2 }, new[] { 3, 0, 1 })] // with a limit, that share is the last one's
    [InlineData(new[] { 2, 2, 2 }, new int[0], new[] { 3, 2, 1 })]
    [InlineData(new[] { 2, 0 }, new[] { 1 }, new[] { 0, 1 })]
    public void Items_are_drawn_by_their_shares(int[] weights, int[]? without, int[] shares)
    {
        Pools.Init([], weights.Select((weight, i) => new LotterySub { subID = 1, itemID = i + 1, weight = weight }));

        AssertShares([.. shares.Select((share, i) => (i + 1, share))],
            () => without == null ? Pools.getItemId(1) : Pools.getItemIdLimit(1, without));
    }

    [Fact]
    public void A_draw_goes_through_both_pools_or_gives_nothing()
    {
        var city = game.Manager.mainCityManager;
        Pools.Init(
            [new() { mainID = 1, subID = 10, weight = 5 }, new() { mainID = 1, subID = 10 }, new() { mainID = 2, subID = 404, weight = 5 }],
            [new() { subID = 10, itemID = 7, itemNum = 3, weight = 1, needitemid = 8, needitemcount = 9 }]);

        Assert.Equal(new(7, 3) { needitemId = 8, needitemNum = 9 }, city.LotteryItem(1));
        Assert.Equal(new(7, 3), city.LotteryItemLimit(1, null));
        Assert.Equal(3, city.LotteryEquipCount(1));
        Assert.Equal([7, 7], Pools.getSecendIdList(1));
        Assert.Equal([default, default, default], [city.LotteryItem(2), city.LotteryItem(3), city.LotteryItemLimit(1, [7])]);
    }

    [Fact]
    public void Wishes_and_owned_heroes_change_the_weights()
    {
        LotterySub Entry(int pool, int item) => new() { subID = pool, itemID = item, weight = 450 };
        Pools.Init([], [Entry(100601, 3), Entry(100601, 4), Entry(100601, 5), Entry(401201, 40005), Entry(401201, 40004)]);

        Pools.ReloadWishList([4]);
        Pools.ReloadWishList([]);
        AssertShares([(3, 1), (4, 18), (5, 1)], () => Pools.getItemId(100601));
        Pools.ReloadWishList([3, 5]);
        AssertShares([(3, 30), (4, 1), (5, 30)], () => Pools.getItemId(100601));

        game.Manager.Menu.AddAitem(Setups.Items("4x1 5x1"));    // of quality 5 and 4
        AssertShares([(40005, 9), (40004, 1)], () => Pools.getItemId(401201));
    }

    [Fact]
    public void The_overview_sums_an_items_chances_over_its_pools()
    {
        Pools.Init(
            [new() { mainID = 1, subID = 10, weight = 1 }, new() { mainID = 1, subID = 11, weight = 3 }],
            [new() { subID = 10, itemID = 7, weight = 5 }, new() { subID = 11, itemID = 7, weight = 1 }, new() { subID = 11, itemID = 8, weight = 2 }]);

        Pools.rollgailv();

        Assert.All([7, 8], item => Assert.Equal(0.05, Pools.getlist()[item], tolerance: 1e-6));
    }

    static void AssertShares((int Item, int Share)[] expected, Func<RollInfoManager.Item> draw)
    {
        var drawn = Enumerable.Range(0, 20_000).Select(_ => draw().itemId).ToList();
        foreach (var (item, share) in expected)
            Assert.Equal((double)share / expected.Sum(entry => entry.Share), drawn.Average(id => id == item ? 1 : 0), tolerance: 0.012);
    }
}
