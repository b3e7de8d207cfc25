namespace Halvex.Bench;

/// <summary>The grid battle by its rules: how the campaign's fights go, and what they cost.</summary>
static class GridRulesFigures
{
    const int Seeds = 20, LastTurn = 60, Team = 6, InARow = 200;

    public static void MeasureLineUps()
    {
        List<Fight> fights =
        [
            .. from difficulty in Enumerable.Range(0, LineUps.Difficulties)
               from stage in Enumerable.Range(1, LineUps.Stages)
               from seed in Enumerable.Range(1, Seeds)
               let loop = LineUps.SetUp(stage, difficulty, seed).Fought(LastTurn).Loop
               select new Fight(stage, difficulty, seed, loop.Result, loop.turn),
        ];
        foreach (var difficulty in fights.GroupBy(fight => fight.Difficulty))
        {
            var turns = difficulty.Select(fight => (double)fight.Turns).ToList();
            var hardest = difficulty.GroupBy(fight => fight.Stage).OrderBy(Wins).Take(3).Select(stage => $"{stage.Key} ({Wins(stage):0}%)");
            Figure.Print($"difficulty {difficulty.Key}: won", Wins(difficulty), "%");
            Figure.Print($"  turns, nine in ten {turns.Quantile(0.05)} to {turns.Quantile(0.95)}, at most {turns.Max()}", turns.Median(), "");
            Console.WriteLine($"    hardest stages: {string.Join(", ", hardest)}");
        }

        var endless = fights.FindAll(fight => fight.Result == null);
        Figure.Print($"fights of {fights.Count} that pass turn {LastTurn} or stand still", endless.Count, "", "0");
        endless.ForEach(fight => Console.WriteLine($"    stage {fight.Stage}, difficulty {fight.Difficulty}, seed {fight.Seed}"));

        var mirrored = Enumerable.Range(0, 1000).Select(AgainstItself).ToList();
        Figure.Print("on the fixed map a team beats its copy", mirrored.Average(battle => battle.EnemyList.Count == 0 ? 100 : 0), "%");
        Figure.Print("  turns", mirrored.Select(battle => (double)battle.Loop.turn).Median(), "");

        static double Wins(IEnumerable<Fight> fights) => fights.Average(fight => fight.Result == Wintype.Win ? 100 : 0);
    }

    public static void MeasureQuickFights()
    {
        using var game = new Playtest();
        game.EnterMenu();
        var quick = Enumerable.Range(0, 2 * InARow).Select(seed => FightQuickly(game, seed)).Skip(InARow).ToList();
        Figure.Print("a quick fight of six against six", quick.Select(fight => fight.Milliseconds).Median(), "ms", "below 20");
        Figure.Print("its longest frame, in 99 of a hundred", quick.Select(fight => fight.LongestFrame).Quantile(0.99), "ms", "below 16");
        Figure.Print("the longest that the player waits for one", quick.Max(fight => fight.Frames) * Clock.FrameLength, "s", "below 2");

        var memory = GC.GetTotalMemory(forceFullCollection: true);
        for (var seed = 0; seed < InARow; seed++)
            FightQuickly(game, seed);
        Figure.Print($"memory gained in {InARow} more", (GC.GetTotalMemory(forceFullCollection: true) - memory) / 1024.0, "KB", "about 0");
    }

    static (double Milliseconds, double LongestFrame, int Frames) FightQuickly(Playtest game, int seed)
    {
        var team = LineUps.TeamFor(LineUps.Stages, 4, seed).Take(Team).Select(hero => hero with { uuid = 0 }).ToList();
        game.Manager.QuickFight = true;
        List<double> frames = [Figure.Milliseconds(() => game.Manager.OpenClimbTowerFightPlane(new(1, team, team, default), _ => { }))];
        while (!game.Manager.finish)
            frames.Add(Figure.Milliseconds(game.Frame));
        return (frames.Sum(), frames.Max(), frames.Count);
    }

    static Battle AgainstItself(int seed)
    {
        var team = LineUps.TeamFor(stage: 1 + seed % LineUps.Stages, difficulty: 2, seed);
        Chance.Seed(seed);
        return new TowerFight(1, team, team, default).SetUp(ShippedTables.Data, new TestLeader { PlaysAutomatically = true }).Fought();
    }

    readonly record struct Fight(int Stage, int Difficulty, int Seed, Wintype? Result, int Turns);
}
