/*
 * Checks the random draw of enchant lines against small tables whose limits are easy to tell
 * apart. Lines fills the unlocked places of a piece, while SimpleLottery and Lottery draw a single
 * value from one row. Because results are random, the tests repeat a draw many times and check
 * rules or frequencies, except where the best draw is asked for and the values are fixed.
 */
namespace Halvex.Tests;

public class EnchantDrawTests
{
    static readonly EquipInfo Piece =
        new() { part = 3, enchanttype1 = 2, enchantvalue1 = 7, enchanttype2 = 3, enchantvalue2 = 8, enchanttype3 = 8, enchantvalue3 = 1 };

    /// <summary>
    /// Row 61 sets how many lines may be drawn; rows 1 to 12 give values from 10 to 50. The cap of
    /// 12 binds type 8, whereas the caps of 60 lie above the range and change nothing.
    /// </summary>
    static HalvexData Tables(string types = "2,3,8,9", int leastLines = 1, int mostLines = 3) => SmallTables.Of(
        ("enchantmaxinfo", [new EnchantMaxInfo { id = 1, type = 3, randomtype = types, atk = 60, intell = 60, atkp = 12, intp = 60 }]),
        ("enchantbaseinfo",
        [
            .. Enumerable.Range(1, 12).Select(type => new EnchantBaseInfo { id = type, valuemin = 10, valuemax = 50, valuesplit = 4 }),
            new EnchantBaseInfo { id = 61, valuemin = leastLines, valuemax = mostLines },
        ]));

    [Theory]
    [InlineData(false, false, false)]
    [InlineData(false, true, false)]
    [InlineData(true, false, true)]
    public void Locked_lines_stay_and_no_type_comes_twice(bool first, bool second, bool third)
    {
        bool[] locks = [first, second, third];
        var (draw, old) = (new EnchantDraw(Tables(), new(1)), EnchantLine.Of(Piece));
        for (var round = 0; round < 200; round++)
        {
            var lines = draw.Lines(Piece, quality: 0, locks);
            var drawn = lines.Where((_, place) => !locks[place]).ToList();

            Assert.All(lines.Index(), line => Assert.True(!locks[line.Index] || line.Item == old[line.Index]));
            Assert.Distinct(lines.Select(line => line.Type).Where(type => type != 0));
            Assert.NotEqual(0, drawn[0].Type);
            // Drawn lines fill the unlocked places from the front: after the first empty one the
            // rest must be empty too.
            Assert.All(drawn.SkipWhile(line => line.Type != 0), line => Assert.Equal(default, line));
            Assert.All(drawn.Where(line => line.Type != 0), line => Assert.InRange(line.Value, 10, line.Type == 8 ? 12 : 50));
        }
    }

    /// <summary>
    /// The best draw takes the highest number of lines and the highest value of each, yet type 8
    /// stops at its cap of 12. With only two candidate types the third line stays empty. Sorting
    /// makes the order of the lines irrelevant.
    /// </summary>
    [Theory]
    [InlineData("2,3,8", 3, "12 50 50")]    // the cap still holds
    [InlineData("2,3,9", 1, "0 0 50")]
    [InlineData("2,3", 3, "0 50 50")]       // too few candidates
    public void The_draw_that_is_owed_is_the_best(string types, int mostLines, string values) => Assert.Equal(
        values,
        string.Join(' ', new EnchantDraw(Tables(types, 1, mostLines), new(1), best: true).Lines(Piece, 0, new bool[3]).Select(line => line.Value).Order()));

    [Fact]
    public void Every_value_of_a_range_is_drawn()
    {
        var draw = new EnchantDraw(Tables(), new(1));
        // The range has 41 values with both ends included, so 2000 draws give each about 49
        // chances to turn up.
        Assert.Equal(Enumerable.Range(10, 41), Enumerable.Range(0, 2000).Select(_ => draw.SimpleLottery(1)).Distinct().Order());
    }

    [Fact]
    public void The_draw_by_bands_favours_the_lowest()
    {
        var draw = new EnchantDraw(Tables(), new(1));
        // An unknown row, 404, gives 0, and so does row 61, which has no split into bands.
        var values = Enumerable.Range(0, 4000).Select(_ => draw.Lottery(1)).ToList();

        // The weights are 4600, 3200, 1800 and 400.
        Assert.Equal((10, 50, 0, 0), (values.Min(), values.Max(), draw.Lottery(404), draw.Lottery(61)));
        // The weights add up to 10000, so 46% of 4000 draws, about 1840, fall in the lowest band.
        // The window lies a little lower because a drawn 20 isn't counted here.
        Assert.InRange(values.Count(value => value < 20), 1560, 1780);
        Assert.InRange(values.Count(value => value > 40), 100, 190);
    }
}
