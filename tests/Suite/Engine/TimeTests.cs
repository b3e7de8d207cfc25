namespace Halvex.Tests;

public sealed class TimeTests : IDisposable
{
    readonly Playtest game = Stage.With();
    int calls;

    Probe Probe => game.Find<Probe>();

    SceneObject Thing => Probe.sceneObject;

    public void Dispose() => game.Dispose();

    void Count() => calls++;

    [Theory]
    [InlineData(1, false, 50)]
    [InlineData(2, false, 100)]
    [InlineData(2, true, 0)]
    public void A_second_has_sixty_frames_and_steps_by_the_speed(float speed, bool held, int steps)
    {
        World.Clock.Speed = speed;
        if (held)
            World.Clock.Hold(this);
        game.Run(1);
        Assert.Equal((60, steps), (Probe.frames, Probe.steps));
    }

    [Fact]
    public void The_game_stands_until_the_last_holder_lets_go()
    {
        World.Clock.Speed = 2;
        World.Clock.Hold("wheel");
        World.Clock.Hold("cards");
        World.Clock.Release("wheel");
        Assert.Equal(0, World.Clock.Scale);
        World.Clock.Release("cards");
        Assert.Equal(2, World.Clock.Scale);
        Assert.Throws<ArgumentOutOfRangeException>(() => World.Clock.Speed = 0);
    }

    [Theory]
    [InlineData(0.2f, 0, 1, 6)]
    [InlineData(0.2f, 0.5f, 0, 3)]
    [InlineData(0.01f, 0, 1, 101)]  // shorter than a frame
    public void A_repeat_calls_once_for_each_period_also_while_hidden(float period, float delay, int atOnce, int afterASecond)
    {
        Thing.active = false;
        Probe.Repeat(period, Count, delay);
        Assert.Equal(atOnce, calls);
        game.Run(1);
        Assert.Equal(afterASecond, calls);
    }

    [Fact]
    public void Starting_a_call_again_replaces_it()
    {
        Probe.After(0.1f, Count);
        Probe.After(0.5f, Count);
        game.Run(0.4f);
        Assert.Equal(0, calls);
        game.Run(1);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void A_repeat_can_cancel_itself_in_its_first_call()
    {
        Probe.Repeat(0.1f, Once);
        game.Run(1);
        Assert.Equal(1, calls);

        void Once()
        {
            calls++;
            Probe.Cancel(Once);
        }
    }

    [Fact]
    public void A_call_that_throws_ends_only_itself()
    {
        game.ExpectError("broken");
        Probe.Repeat(0.1f, () => throw new InvalidOperationException("broken"), delay: 0.1f);
        Probe.Repeat(0.1f, Count, delay: 0.1f);
        game.Run(1);
        Assert.Equal((10, 1), (calls, game.Logged.Count(line => line.Contains("broken"))));
    }

    [Fact]
    public void Only_real_time_passes_while_the_clock_is_held()
    {
        World.Clock.Hold(this);
        Probe.After(0.5f, () => calls += 10);
        Probe.After(0.5f, Count, realTime: true);
        Thing.MoveXTo(100, 0.5f);
        Thing.MoveYTo(100, 0.5f).InRealTime();
        game.Run(1);
        Assert.Equal((1, new Vector2(0, 100)), (calls, Thing.position));
    }

    [Theory]
    [InlineData(1, false, 0.5f, 50, 0)]
    [InlineData(1, false, 1, 100, 1)]
    [InlineData(2, false, 1.25f, 25, 0)]
    [InlineData(2, true, 1.25f, 75, 0)]
    [InlineData(2, true, 3, 0, 1)]
    [InlineData(Tween.Forever, true, 9.25f, 75, 0)]
    public void A_tween_completes_after_all_its_loops(int loops, bool thereAndBack, float seconds, float x, int completions)
    {
        Thing.MoveXTo(100, 1).Eased(Ease.Linear).Looped(loops, thereAndBack).Then(Count);
        game.Run(seconds);
        Assert.Equal(x, Thing.position.X, 0.1f);
        Assert.Equal(completions, calls);
    }

    [Fact]
    public void A_killed_tween_does_not_complete_and_its_handle_never_reaches_a_later_one()
    {
        var first = Thing.MoveXTo(100, 1).Then(Count);
        Thing.KillTweens();
        game.Frame();
        Thing.MoveYTo(100, 1);
        first.Kill();
        game.Run(2);
        Assert.Equal((0, new Vector2(0, 100)), (calls, Thing.position));
    }

    [Fact]
    public void A_path_is_walked_at_an_even_pace()
    {
        Thing.MoveAlong([new(100, 0), new(100, 300)], 2);
        game.Run(1);
        Assert.True(Vector2.Distance(new(100, 100), Thing.position) < 0.1f);
    }

    [Fact]
    public void A_routine_begins_at_once_and_gets_even_a_ready_reply_in_a_later_frame()
    {
        var (thread, trace) = (Environment.CurrentManagedThreadId, new List<(long, int)>());
        Probe.After(0, async () =>
        {
            trace.Add((World.Clock.Frame, await World.Reply(Task.FromResult(thread))));
            await World.Reply(Task.Delay(30).ContinueWith(_ => 0, TaskScheduler.Default));
            trace.Add((World.Clock.Frame, Environment.CurrentManagedThreadId));
        });
        game.Run(0.1f);
        Assert.Equal([(1, thread), (3, thread)], trace);
        Assert.Empty(game.Logged);
    }

    [Fact]
    public void Nothing_of_a_scene_outlives_its_reload()
    {
        var old = Probe;
        old.After(0.1f, Count);
        old.After(0, async () =>
        {
            await World.Seconds(0.1f);
            calls++;
        });
        World.Clock.Hold(this);
        World.ReloadScene();
        game.Run(1);
        Assert.Equal((0, 1), (calls, World.Clock.Scale));
        Assert.NotSame(old, Probe);
    }
}
