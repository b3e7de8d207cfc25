/*
 * Spins a lottery wheel of twelve cells to its end in each mode, and fills its ring from cards and
 * drawn goods, to check stops, winners and amounts.
 */
namespace Halvex.Tests;

public class WheelTests
{
    const int Cells = 12, Card = 1, Goods = 2;

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 3)]
    [InlineData(2, 5)]
    public void Lights_stop_on_different_cells_and_any_cell_can_win(int mode, int lights)
    {
        HashSet<int> won = [];
        for (var i = 0; i < 200; i++)
        {
            var (spin, steps) = (WheelSpin.Lottery(Cells, mode), 0);
            var expected = spin.StepsLeft;
            // The limit of 100 lies above the longest allowed spin, 47 steps, so a wheel that
            // never stops fails the test instead of hanging it.
            for (; !spin.HasStopped && steps < 100; steps++)
                spin.Step();
            Assert.Equal(expected, steps);
            Assert.InRange(steps, Cells + 1, 4 * Cells - 1);
            Assert.Equal(lights, spin.Lit.Distinct().Count());
            won.UnionWith(spin.Lit);
        }
        Assert.Equal(Enumerable.Range(0, Cells), won.Order());
    }

    [Theory]
    [InlineData(50, 4, 12, 10)]
    [InlineData(75, 11, 6, 20)]
    [InlineData(100, 0, 12, 20)]
    [InlineData(125, 7, 10, 30)]
    [InlineData(50, 12, 0, 0)]
    [InlineData(50, 40, 0, 0)]
    public void Goods_fill_up_the_ring(int stage, int cards, int draws, int countOfEach)
    {
        var drawn = 0;
        var ring = WheelPrizes.Fill(Cells, stage, [.. Enumerable.Repeat(new PlayerItemInfo(Card, 0), cards)], () =>
        {
            drawn++;
            // Each draw yields 10, so the 20 of stage 75 and the 30 of stage 125 come from Fill.
            return new(Goods, 10);
        });
        Assert.Equal((Cells, draws), (ring.Count, drawn));
        Assert.All(ring, prize => Assert.Equal(prize.itemid == Goods ? countOfEach : 0, prize.itemcount));
    }
}
