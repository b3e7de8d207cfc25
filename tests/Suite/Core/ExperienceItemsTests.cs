/*
 * Checks how a need for experience is turned into items, for heroes (3000x) and for equipment
 * (3001x). With builds the calculator from a stock text and the shared Values, where an id's last
 * digit picks the worth, so 30005 and 30015 are both worth 10.
 */
namespace Halvex.Tests;

public class ExperienceItemsTests
{
    // In both families the items are worth 1000, 100, nothing, 20 and 10.
    static readonly int[] Values = [0, 1000, 100, 0, 20, 10];

    /// <summary>
    /// For 255, two of 100 and six of 10 make 260; the 1000 is left alone as too large.
    /// </summary>
    [Theory]
    [InlineData(250, "", "")]
    [InlineData(250, "30001x1 30002x9 30005x9", "30002x2 30005x5")]
    [InlineData(255, "30002x9 30005x9", "30002x2 30005x6")]     // rounded up
    [InlineData(255, "30002x9", "30002x3")]                     // with whatever is there
    public void Feeding_a_hero(int need, string stock, string expected) => Assert.Equal(expected, With(stock).ToFeedHero(need).AsText());

    /// <summary>
    /// A short stock is given whole: ten of 10 for a need of 250. For 255, 200 + 10 leave 45, which
    /// a third 100 covers.
    /// </summary>
    [Theory]
    [InlineData(250, "30015x10", "30015x10")]
    [InlineData(255, "30011x1 30012x9 30015x1", "30011x0 30012x3 30015x1")]
    [InlineData(200, "30012x9 30015x9", "30012x2")]
    public void Feeding_equipment(int need, string stock, string expected) => Assert.Equal(expected, With(stock).ToFeedEquipment(need).AsText());

    [Fact]
    public void Experience_as_items_needs_no_stock_and_drops_the_rest()
    {
        // 2 * 1000 + 2 * 20 + 10 = 2,050; the last 5 are less than the smallest item.
        var change = With("").AsHeroItems(2_055);

        Assert.Equal(("30001x2 30004x2 30005x1", 2_050), (change.AsText(), With("").Total(change)));
        Assert.Equal("30011x2 30014x2 30015x1", With("").AsEquipmentItems(2_055).AsText());
    }

    static ExperienceItems With(string stock) => new(id => Values[id % 10], id => Setups.Items(stock).Find(held => held.itemid == id).itemcount);
}
