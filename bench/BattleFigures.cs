/*
 * Times the archery battle with the field kept full and prints what a frame costs. Measure opens a
 * game, has Begin set up the fight, and plays the same Skirmish three times: once to warm up, once
 * drawn to a counting canvas and once undrawn. Play is the stopwatch round a frame, and tops the
 * field up through Replenish so that the load stays level. The passes share one fight, so a later
 * one starts from the state the earlier one left.
 */
using static Halvex.HalvexStruct.ArrowLevelUpType;

namespace Halvex.Bench;

/// <summary>The archery battle at its fullest: enemies fall and come, swords cut through them, numbers jump and orbs fly.</summary>
static class BattleFigures
{
    const int Enemies = 200, Swords = 40, Frames = 3600;

    public static void Measure()
    {
        using var game = new Playtest();
        game.EnterMenu();
        var fight = Begin(game);

        var canvas = new CountingCanvas();
        Play(fight, () => World.Draw(canvas));  // until the pools are full and the code is compiled
        // Both counters run on from the warm-up, so their values are kept here and subtracted
        // below.
        var (kills, quads) = (fight.Run.KillEnemy, canvas.Shapes);
        var drawn = Play(fight, () => World.Draw(canvas));
        Figure.Print("kills a second", (fight.Run.KillEnemy - kills) * 60.0 / Frames, "");
        Figure.Print("pictures and letters a frame", (double)(canvas.Shapes - quads) / Frames, "");
        Figure.Print("a frame, drawn up to the window's door", drawn.Median(frame => frame.Milliseconds), "ms", "below 6");
        Figure.Print("the same, the slowest in a hundred", drawn.Select(frame => frame.Milliseconds).Quantile(0.99), "ms");
        Figure.Print("allocated a frame", drawn.Average(frame => frame.Bytes), "bytes", "0");
        Figure.Print("frames that allocate", 100.0 * drawn.Count(frame => frame.Bytes > 0) / Frames, "%");

        // An empty draw leaves the rules alone to be timed. The figure is game time over real
        // time.
        var unseen = Play(fight, () => { });
        Figure.Print("without a window", 1000 * Clock.FrameLength / unseen.Average(frame => frame.Milliseconds), "x", "above 100");
    }

    public static Skirmish Begin(Playtest game)
    {
        var fight = new Skirmish(game, stage: 30);
        fight.Train(ArrowAtk, 40);
        fight.Train(TowerHp, 1_000_000);
        return fight;
    }

    static double Median<T>(this T[] frames, Func<T, double> figure) => frames.Select(figure).Median();

    static (double Milliseconds, long Bytes)[] Play(Skirmish fight, Action draw)
    {
        var frames = new (double, long)[Frames];
        for (var i = 0; i < Frames; i++)
        {
            // Both readings come before Replenish, so new enemies and swords count towards the
            // frame; the array above doesn't.
            var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            Replenish(fight);
            World.Frame();
            draw();
            frames[i] = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - allocated);
        }
        return frames;
    }

    public static void Replenish(Skirmish fight)
    {
        for (var alive = fight.Run.HeroActicve(); alive < Enemies; alive++)
            fight.Put(Chance.Rules.Direction() * Chance.Rules.Range(500f, 800f));

        var flying = 0;
        foreach (var _ in fight.Run.listarrow)
            flying++;
        for (; flying < Swords; flying++)
        {
            // With 38 swords in flight the loop launches two, passing 38 % 11 = 5 and 39 % 11 = 6.
            var sword = fight.Run.listarrow.Take().Launch(fight.Run.HeroPosition, flying % 11, damage: 120, seconds: Chance.Rules.Range(1f, 2f));
            sword.sensor.velocity = Chance.Rules.Direction() * 300;
        }
    }
}
