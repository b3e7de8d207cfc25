/*
 * Checks the queue that hands out swords by number: how many there are, how long one rests after
 * its return, and that a reload time parts two launches.
 */
namespace Halvex.Tests;

public class SwordQueueTests
{
    /// <summary>
    /// Vip 1 with two limit breaks earns 6 swords, but where most is 4 he gets only 4.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 8, 1)]
    [InlineData(3, 0, 8, 2)]
    [InlineData(1, 2, 8, 6)]
    [InlineData(1, 2, 4, 4)]
    public void How_many_swords_he_has(int vip, int limitBreaks, int most, int swords) =>
        Assert.Equal(swords, SwordQueue.CountFor(vip, limitBreaks, most));

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(1, 4, 0.6f)]
    [InlineData(4, 4, 0.3f)]
    public void A_sword_rests_after_its_return(int swords, float speed, float seconds)
    {
        var queue = new SwordQueue(swords);
        queue.TryTake(out var sword);
        queue.PutToRest(sword, speed);
        var steps = 1;
        for (; !queue.IsReady(sword); steps++)
            queue.ShortenRests();
        Assert.Equal(seconds, steps * Clock.StepLength, 0.021f);
    }

    [Fact]
    public void They_leave_one_at_a_time_and_only_once()
    {
        var queue = new SwordQueue(2);
        Assert.Equal((true, 0), (queue.TryTake(out var first), first));
        Assert.False(queue.TryTake(out _));
        // Clears the wait after a launch by hand; the last take still fails, as both swords are
        // out.
        queue.Arrowreload = 0;
        Assert.Equal((true, 1), (queue.TryTake(out var second), second));
        queue.Arrowreload = 0;
        Assert.False(queue.TryTake(out _));
    }
}
