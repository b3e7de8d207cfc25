namespace Halvex.Tests;

public class RankFeatTests
{
    [Theory]
    [InlineData(7, null, "再过3关，就满10")]
    [InlineData(40, null, "再过10关，就满50")]
    [InlineData(345, null, "再过55关，就满400")]
    [InlineData(37, 40L, "再过4关，超过赵云")]
    [InlineData(37, 37L, "再过1关，超过赵云")]     // a tie, which time has decided
    [InlineData(402, null, "再过18关，就满420")]    // as far as one can get
    [InlineData(402, 420L, "再过18关，就满420")]
    [InlineData(420, 420L, "已经到顶了。")]
    public void The_next_goal_is_whoever_is_ahead_or_a_round_number(int score, long? ahead, string expected) =>
        Assert.Equal(expected, new RankFeat("最高关卡", score, "再过{0}关", Most: 420).Goal(ahead is { } rival ? ("赵云", rival) : null));
}
