namespace Halvex.Tests;

/// <summary>Midnight comes while the game is open.</summary>
public sealed class DaybreakScenarios : IDisposable
{
    readonly Playtest game = new();

    public DaybreakScenarios() => game.EnterMenu();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_new_day_comes_when_the_player_is_back_before_the_gate_and_not_before()
    {
        foreach (var (enter, leave) in ((Action, Action)[])
        [
            (() => game.Click("sign_btn"), () => game.Press(Key.Escape)),
            (() => game.Manager.alertManager.ShowContent("一封家书"), () => game.Press(Key.Escape)),
            (() => game.StartRun(), () => game.Manager.Menu.Show()),
        ])
        {
            var scene = game.Manager;
            game.Tower.Progress.TakeQuickReward();
            enter();
            game.Wait(Util.Day);
            game.Run(1);
            Assert.Same(scene, game.Manager);

            leave();
            game.RunUntil(() => game.Sees("天亮了"));
            Assert.NotSame(scene, game.Manager);
            Assert.Equal((0, Util.GetTimeToday()), (game.Tower.Progress.Saved.quickcount, game.Tower.Progress.Saved.quicktime));
            game.Press(Key.Escape);
            game.Run(1);
            Assert.True(game.CanClick("more_btn"));
        }
    }

    [Fact]
    public void The_luck_of_the_runs_is_his_until_he_closes_the_game()
    {
        game.Battle.LuckValue = 500;
        game.Wait(Util.Day);
        game.RunUntil(() => game.Sees("天亮了"));
        Assert.Equal(500, game.Battle.LuckValue);
    }

    [Fact]
    public void It_waits_for_the_end_of_a_race()
    {
        game.GoOnline();
        var (scene, rower) = (game.Manager, game.Boats.Rower);
        rower.Told((int)LongBoatStatue.Move, joined: 1);
        game.Wait(Util.Day);
        game.Run(1);
        Assert.Same(scene, game.Manager);

        rower.Told((int)LongBoatStatue.Finish, joined: 1);
        game.RunUntil(() => game.Sees("天亮了"));
    }

    [Fact]
    public void A_date_that_is_put_right_counts_at_once()
    {
        game.Wait(30 * Util.Day);
        game.RunUntil(() => game.Sees("天亮了"));
        game.Press(Key.Escape);
        game.Wait(-30 * Util.Day);
        game.RunUntil(() => game.Sees("日期改回了"));
        Assert.Equal(Util.GetTimeToday(), game.Tower.Progress.Saved.quicktime);
    }
}
