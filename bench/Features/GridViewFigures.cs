namespace Halvex.Bench;

/// <summary>The grid battle as it is shown.</summary>
static class GridViewFigures
{
    const int Frames = 3600, Battles = 200;

    public static void Measure()
    {
        using var game = new Playtest();
        game.EnterAmongEquals();
        FirstStage(game);
        LargestLineUp(game);
        OneAfterAnother(game);
    }

    static void FirstStage(Playtest game)
    {
        HalvexGameSettingInfo.auto = true;
        var seconds = Enumerable.Range(0, 20).Select(_ =>
        {
            var start = World.Clock.RealTime;
            game.Manager.OpenBattle(new StageFight(1, 0, [.. game.Manager.playermanager.GetPlayerList().Take(3)]), _ => { });
            game.RunUntil(() => game.Manager.finish, seconds: 600);
            return World.Clock.RealTime - start;
        }).ToList();
        Figure.Print("stage 1, automatic at speed 1", seconds.Median(), "s", "about 60 at most");
        Figure.Print("the same, the longest of 20", seconds.Max(), "s");
    }

    static void LargestLineUp(Playtest game)
    {
        var setUps = Enumerable.Range(0, 9).Select(_ => Figure.Milliseconds(Begin)).ToList();
        Figure.Print("set-up of stage 76 at its hardest", setUps.Median(), "ms", "below 50");
        Play();
        Begin();
        var fought = Play();
        Figure.Print("a frame of it, drawn up to the window's door", fought.Select(frame => frame.Milliseconds).Median(), "ms", "below 2");
        Figure.Print("the same, the slowest in a hundred", fought.Select(frame => frame.Milliseconds).Quantile(0.99), "ms");

        HalvexGameSettingInfo.auto = false;
        Begin();
        game.AwaitTurn();
        game.Command(game.View.Battle.Playerlist[0], "Move");
        Play();
        Figure.Print("allocated a frame while it waits", Play().Average(frame => frame.Bytes), "bytes", "0");

        void Begin() => game.ShowStage(76, difficulty: 4, level: 110, rank: 4);
    }

    static void OneAfterAnother(Playtest game)
    {
        (HalvexGameSettingInfo.auto, HalvexGameSettingInfo.speed) = (true, 4);
        Fight(Battles);  // until the pools hold as much as a battle ever needs
        var (objects, bytes) = Held();
        Fight(Battles);
        Figure.Print($"scene objects gained in {Battles} battles", Held().Objects - objects, "", "0");
        Figure.Print("memory gained in them", (Held().Bytes - bytes) / 1024.0, "KB", "about 0");

        void Fight(int battles)
        {
            for (var i = 0; i < battles; i++)
            {
                game.ShowStage(1 + i % 20, level: 60, rank: 4);
                game.RunUntil(() => game.Manager.finish, seconds: 600);
            }
        }

        (int Objects, long Bytes) Held()
        {
            game.Logged.Clear();
            game.Heard.Clear();
            return (World.Root.Tree().Count(), GC.GetTotalMemory(forceFullCollection: true));
        }
    }

    static (double Milliseconds, long Bytes)[] Play() => FrameTimer.Time(Frames, FrameTimer.Drawn);
}
