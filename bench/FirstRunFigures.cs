namespace Halvex.Bench;

/// <summary>The first archery run of a new account, as four kinds of player live it.</summary>
static class FirstRunFigures
{
    const int Players = 12;

    static readonly (string Who, float? Alertness, string Aim)[] Temperaments =
        [("never moves", null, ""), ("is clumsy", 0.3f, ""), ("is watchful", 0.7f, "30 to 40 after 3 to 4 min"), ("is nimble", 1, "")];

    public static void Measure()
    {
        foreach (var (who, alertness, aim) in Temperaments)
        {
            var runs = Enumerable.Range(1, Players).Select(seed => FirstRun(seed, alertness)).ToList();
            var (minutes, stage) = (runs.Average(run => run.Seconds) / 60, runs.Average(run => run.Stage));
            Figure.Print($"who {who} falls after {minutes:0.0} min at stage", stage, "", aim);
        }
    }

    static RunReport FirstRun(int seed, float? alertness)
    {
        using var game = new Playtest(seed);
        game.EnterMenu();
        return new ArcheryBot(game, seed, alertness).Play();
    }
}
