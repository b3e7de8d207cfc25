/*
 * Plays a hundred archery runs with each of eight seeds and prints their averages beside a
 * designed curve. Career plays one account from start to end and returns an Entry for each run;
 * PrintTable and the boss figures in Measure read these entries, whose index is the run's number
 * less one. FirstRun is separate: it plays a single run with a bot of a given alertness. The seeds
 * are fixed, so the same accounts are asked for each time.
 */
namespace Halvex.Bench;

/// <summary>The first hundred archery runs of new accounts, beside the curve that docs/world/archery.md designs.</summary>
static class CurveFigures
{
    const int Runs = 100, Players = 8;

    /// <summary>
    /// Run must not exceed Runs, as PrintTable uses it as an index into every career.
    /// </summary>
    static readonly (int Run, int Stage, double Minutes, int Gold, int Experience, int Choices, int Research)[] Designed =
    [
        (1, 15, 3.4, 160, 20, 5, 6),
        (2, 21, 3.9, 230, 33, 6, 13),
        (5, 28, 4.0, 340, 70, 8, 36),
        (10, 34, 3.0, 470, 130, 9, 77),
        (20, 45, 3.3, 900, 360, 12, 150),
        (30, 51, 4.2, 1300, 650, 14, 218),
        (60, 67, 6.0, 3300, 2100, 17, 384),
        (100, 101, 9.3, 10600, 8100, 23, 633),
    ];

    static readonly (int Stage, string Run)[] Bosses = [(50, "25 to 45"), (75, "about 65"), (100, "about 95")];

    static readonly (string Who, float? Alertness, int Stage)[] Temperaments =
        [("never moves", null, 5), ("is clumsy", 0.3f, 7), ("is nimble", 1, 29)];

    static IEnumerable<int> Seeds => Enumerable.Range(1, Players);

    public static void Measure()
    {
        List<Entry[]> careers = [];
        var milliseconds = Figure.Milliseconds(() => careers.AddRange(Seeds.Select(seed => Career(seed, modest: false))));
        // The modest career is played after the stopwatch has ended, so it doesn't touch the speed
        // printed last.
        PrintTable(careers, modest: Career(seed: 1, modest: true));

        foreach (var (stage, aim) in Bosses)
        {
            // Counts the runs that end at the boss's stage or before, plus one. An account that
            // never passes him gets 101, which is above Runs and printed as "over 100"; the median
            // takes it as 101.
            var runs = careers.ConvertAll(career => career.TakeWhile(entry => entry.Run.Stage <= stage).Count() + 1.0);
            var last = runs.Max() > Runs ? $"over {Runs}" : $"{runs.Max()}";
            Figure.Print($"boss {stage} falls in run {runs.Min()} to {last}, for half by run", runs.Median(), "", aim);
        }
        foreach (var (who, alertness, aim) in Temperaments)
        {
            var runs = Seeds.Select(seed => FirstRun(seed, alertness)).ToList();
            var (minutes, stage) = (runs.Average(run => run.Seconds) / 60, runs.Average(run => run.Stage));
            Figure.Print($"who {who} ends run 1 after {minutes:0.0} min at stage", stage, "", $"{aim}");
        }
        var played = careers.Sum(career => career.Sum(entry => entry.Run.Seconds));
        // Game seconds over real seconds: 400 s played in 2000 ms make 200x.
        Figure.Print("speed, with the bot and its clicks", 1000 * played / milliseconds, "x", "above 100");
    }

    static void PrintTable(List<Entry[]> careers, Entry[] modest)
    {
        Console.WriteLine($"  the average of {Players} who take all that is free / the design; last, one who takes one card and no revive");
        Print("run", "stage", "minutes", "gold", "experience", "choices", "research", "modest stage");
        foreach (var aim in Designed)
        {
            var entries = careers.ConvertAll(career => career[aim.Run - 1]);
            Print(
                $"{aim.Run}",
                $"{entries.Average(it => it.Run.Stage):0} / {aim.Stage}",
                $"{entries.Average(it => it.Run.Seconds) / 60:0.0} / {aim.Minutes:0.0}",
                $"{entries.Average(it => it.Run.Gold):0} / {aim.Gold}",
                $"{entries.Average(it => it.Run.Experience):0} / {aim.Experience}",
                $"{entries.Average(it => it.Run.Choices):0} / {aim.Choices}",
                $"{entries.Average(it => it.Research):0} / {aim.Research}",
                $"{modest[aim.Run - 1].Run.Stage}");
        }

        static void Print(params string[] cells) => Console.WriteLine(string.Concat(cells.Select(cell => cell.PadLeft(15))));
    }

    static Entry[] Career(int seed, bool modest)
    {
        using var game = new Playtest(seed);
        game.EnterMenu();
        var career = new ArcheryCareer(game, new(game, seed) { IsModest = modest });
        // Arguments are evaluated from left to right, so the research levels are those after the
        // run. The array is filled before the game is disposed of on return.
        return [.. Enumerable.Range(0, Runs).Select(_ => new Entry(career.Next(), career.ResearchLevels))];
    }

    static RunReport FirstRun(int seed, float? alertness)
    {
        using var game = new Playtest(seed);
        game.EnterMenu();
        return new ArcheryBot(game, seed, alertness).Play();
    }

    readonly record struct Entry(RunReport Run, int Research);
}
