namespace Halvex.Tests;

/// <summary>The pace of a whole month is the bench's to measure. This only keeps its beginning from running away, and the bot on his feet.</summary>
public class CareerTests
{
    [Fact]
    public void The_first_two_days_open_the_game_and_leave_most_of_it()
    {
        using var game = new Playtest();
        game.EnterMenu();
        var career = new Career(game);
        career.PlayDay();
        career.PlayDay();

        Assert.InRange(game.Manager.Role.level, 11, 18);
        Assert.InRange(game.Manager.playermanager.GetPlayerCount(), 15, 45);
        Assert.InRange(game.Tower.Progress.Cleared, 8, 29);
        Assert.InRange(game.Picker.HardList.NextToWin(game.Manager.Factions.Chapter), 6, Chapter.Length);
        Assert.InRange(career.Runs.Max(run => run.Stage), 35, 74);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(900, 1)]    // enough for the whole way back
    public void He_is_reborn_only_with_the_price_of_the_way_back(int fragments, int rebirths)
    {
        using var game = new Playtest();
        game.EnterMenu();
        game.ShapeLeader(hero => hero with { star = Breakthrough.TopStar });
        game.Give($"{HeroSteps.LeaderFragment}x{fragments} {HeroSteps.Pill}x9");

        new HeroRounds().Take(game);

        Assert.Equal((rebirths, Breakthrough.TopStar), (game.Leader.reborn, game.Leader.star));
    }
}
