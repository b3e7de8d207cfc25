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
        Assert.InRange(game.Picker.HardList.NextToWin(Chapter.Current), 6, Chapter.Length);
        Assert.InRange(career.Runs.Max(run => run.Stage), 35, 74);
    }
}
