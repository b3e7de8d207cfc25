/*
 * Measures frames of an archery battle that is held at a fixed number of enemies and swords.
 * Measure plays one Skirmish three times through Play: a warm-up, a drawn pass and a pass of
 * World.Frame alone. Play leaves the timing to FrameTimer, and Replenish refills the field ahead
 * of each frame. Begin and Replenish are public and need only a game or a fight, so they can serve
 * outside these figures.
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

        // This canvas belongs to FrameTimer and its count runs on, so only the difference between
        // two readings tells of the pass.
        var canvas = FrameTimer.Canvas;
        Play(fight, FrameTimer.Drawn);  // until the pools are full and the code is compiled
        var (kills, quads) = (fight.Run.KillEnemy, canvas.Shapes);
        var drawn = Play(fight, FrameTimer.Drawn);
        // Reckons with 60 frames to a second of play, so 3600 frames are a minute and 1800 kills
        // give 30.
        Figure.Print("kills a second", (fight.Run.KillEnemy - kills) * 60.0 / Frames, "");
        Figure.Print("pictures and letters a frame", (double)(canvas.Shapes - quads) / Frames, "");
        Figure.Print("a frame, drawn up to the window's door", drawn.Select(frame => frame.Milliseconds).Median(), "ms", "below 6");
        Figure.Print("the same, the slowest in a hundred", drawn.Select(frame => frame.Milliseconds).Quantile(0.99), "ms");
        Figure.Print("allocated a frame", drawn.Average(frame => frame.Bytes), "bytes", "0");
        Figure.Print("frames that allocate", 100.0 * drawn.Count(frame => frame.Bytes > 0) / Frames, "%");

        var unseen = Play(fight, World.Frame);
        Figure.Print("without a window", 1000 * Clock.FrameLength / unseen.Average(frame => frame.Milliseconds), "x", "above 100");
    }

    public static Skirmish Begin(Playtest game)
    {
        var fight = new Skirmish(game, stage: 30);
        fight.Train(ArrowAtk, 40);
        fight.Train(TowerHp, 1_000_000);
        return fight;
    }

    static (double Milliseconds, long Bytes)[] Play(Skirmish fight, Action frame) => FrameTimer.Time(Frames, () =>
    {
        Replenish(fight);
        frame();
    });

    public static void Replenish(Skirmish fight)
    {
        // Only the shortfall is put in: with 197 alive, three enemies are added.
        for (var alive = fight.Run.HeroActicve(); alive < Enemies; alive++)
            fight.Put(Chance.Rules.Direction() * Chance.Rules.Range(500f, 800f));

        var flying = 0;
        foreach (var _ in fight.Run.listarrow)
            flying++;
        for (; flying < Swords; flying++)
        {
            var sword = fight.Run.listarrow.Take().Launch(fight.Run.HeroPosition, flying % 11, damage: 120, seconds: Chance.Rules.Range(1f, 2f));
            sword.sensor.velocity = Chance.Rules.Direction() * 300;
        }
    }
}
