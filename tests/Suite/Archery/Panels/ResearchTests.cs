using static Halvex.HalvexStruct.UIPlaneType;

namespace Halvex.Tests;

public class ResearchTests : SmallWorld
{
    const string Key = "playerarrowlist";

    // One tab with the steps 1, 1, 2, 2, 3, 3, 4, and a line of step 0 in another. Line 2 reaches its cap at level 4.
    static readonly HalvexData Tables = SmallTables.Of(
        ("arrowinfo", [.. Enumerable.Range(1, 7).Select(id => Line(id, Arrow, step: (id + 1) / 2)), Line(8, Tower, step: 0)]),
        ("arrowgold", [new ArrowGoldInfo { level = 0, stone = 18 }, new ArrowGoldInfo { level = 2, luck = 20 }]));

    [Theory]
    [InlineData(0, 18, -44)]    // listed, and the curve where the table has 0
    [InlineData(1, 7, -25)]
    [InlineData(2, 57, 20)]
    [InlineData(4, 176, 40)]
    [InlineData(5, 245, 64)]
    [InlineData(10, 680, 204)]
    public void Price_of_a_level(int level, int gold, int luck) => Assert.Equal((gold, luck), (Tables.GoldPrice(level), Tables.LuckPrice(level)));

    [Theory]
    [InlineData(1, 22.5f, null, "22")]
    [InlineData(7, 12_600f, null, "12.6K")]
    [InlineData(2, 1.0100001f, "倍", "1.01倍")]
    [InlineData(8, 10_070f, null, "10.0K")]
    [InlineData(13, 0.101f, "倍", "0.101倍")]     // one level more than 0.1
    public void Value_as_it_is_written(int type, float value, string? unit, string text) =>
        Assert.Equal(text, new ArrowInfo { type = type, unit = unit! }.Format(value));

    [Fact]
    public void A_new_player_owns_the_first_step_and_it_is_saved_at_once()
    {
        Load();
        Assert.Equal("""{"playerArrowInfos":[{"arrowidx":1,"level":0,"max":0},{"arrowidx":2,"level":0,"max":0}]}""", saves.GetString(Key));
    }

    [Fact]
    public void Of_two_saved_entries_the_first_wins_and_an_unknown_line_is_kept_unseen()
    {
        var research = Load("""{"arrowidx":2,"level":3},{"arrowidx":2,"level":9},{"arrowidx":77,"level":5}""");
        Assert.Equal(3, research.GetPlayerArrowInfo(2).level);
        Assert.Equal([1, 2], research.Owned(Arrow).Select(row => row.id));
        Assert.Contains("\"arrowidx\":77", saves.GetString(Key));
    }

    [Fact]
    public void Each_unlock_opens_the_next_step_of_its_own_tab()
    {
        var research = Load();
        foreach (var owned in (int[])[4, 6, 7])
        {
            research.UnlockArrowInfo(Arrow);
            Assert.Equal(owned, Load().Owned(Arrow).Count);
        }
        Assert.Empty(research.Locked(Arrow));
        Assert.Empty(research.Owned(Tower));
        research.UnlockArrowInfo(Tower);
        Assert.Single(research.Owned(Tower));
    }

    [Theory]
    [InlineData("""{"arrowidx":1,"level":4}""", 1, 176, 5, 0)]
    [InlineData("""{"arrowidx":1,"level":4}""", 1, 175, 4, 175)]
    [InlineData("""{"arrowidx":2,"level":3}""", 2, 999, 4, 885)]
    [InlineData("""{"arrowidx":2,"level":4}""", 2, 999, 4, 999)]            // at its cap
    [InlineData("""{"arrowidx":1,"level":4,"max":1}""", 1, 999, 4, 999)]    // marked as finished
    [InlineData("", 3, 999, 0, 999)]                                        // not owned
    public void Buying_a_level(string saved, int line, int gold, int level, int goldLeft)
    {
        var research = Load(saved);
        var offer = research.Offer(Tables.getArrowInfo(line), gold);
        var bought = research.LevelUp(line, price => price <= gold && (gold -= price) >= 0);
        Assert.Equal((offer.Affordable, level, goldLeft), (bought, Load().GetPlayerArrowInfo(line).level, gold));
        Assert.Equal(offer.Value + (bought ? offer.Gain : 0), research.Offer(Tables.getArrowInfo(line), gold).Value);
    }

    ResearchStore Load(string? lines = null)
    {
        if (lines != null)
            saves.SetString(Key, $$"""{"playerArrowInfos":[{{lines}}]}""");
        var research = new ResearchStore(Tables);
        research.LoadPlayerArrowInfo();
        return research;
    }

    static object Line(int id, UIPlaneType tab, int step) =>
        new ArrowInfo { id = id, group = (int)tab, unlock = step, basevalue = 1, addvalue = 0.6f, max = id == 2 ? 3 : 0 };
}
