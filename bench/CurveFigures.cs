namespace Halvex.Bench;

/// <summary>The first hundred archery runs of new accounts, beside the curve that docs/world/archery.md designs.</summary>
static class CurveFigures
{
    const int Runs = 100, Players = 4;

    static readonly (int Run, int Stage, double Minutes, int Gold, int Choices, int Research)[] Designed =
    [
        (1, 15, 3.4, 160, 5, 6),
        (2, 21, 3.9, 230, 6, 13),
        (5, 28, 4.0, 340, 8, 36),
        (10, 34, 3.0, 470, 9, 77),
        (20, 45, 3.3, 900, 12, 150),
        (30, 51, 4.2, 1300, 14, 218),
        (60, 67, 6.0, 3300, 17, 384),
        (100, 101, 9.3, 10600, 23, 633),
    ];

    static readonly (int Stage, string Run)[] Bosses = [(50, "25 to 45"), (75, "about 65"), (100, "about 95")];

    public static void Measure()
    {
        List<Entry[]> careers = [];
        var milliseconds = Figure.Milliseconds(() => careers.AddRange(Enumerable.Range(1, Players).Select(seed => Career(seed, modest: false))));
        PrintTable(careers, modest: Career(seed: 1, modest: true));

        foreach (var (stage, aim) in Bosses)
        {
            var runs = careers.Select(career => career.TakeWhile(entry => entry.Run.Stage <= stage).Count() + 1.0);
            Figure.Print($"the boss of stage {stage} falls in run", runs.Average(), "", aim);
        }
        var played = careers.Sum(career => career.Sum(entry => entry.Run.Seconds));
        Figure.Print("speed, with the bot and its clicks", 1000 * played / milliseconds, "x", "above 100");
    }

    static void PrintTable(List<Entry[]> careers, Entry[] modest)
    {
        Console.WriteLine($"  the average of {Players} who take all that is free / the design; last, one who takes one card and no revive");
        Print("run", "stage", "minutes", "gold", "choices", "research", "modest stage");
        foreach (var aim in Designed)
        {
            var entries = careers.ConvertAll(career => career[aim.Run - 1]);
            Print(
                $"{aim.Run}",
                $"{entries.Average(it => it.Run.Stage):0} / {aim.Stage}",
                $"{entries.Average(it => it.Run.Seconds) / 60:0.0} / {aim.Minutes:0.0}",
                $"{entries.Average(it => it.Run.Gold):0} / {aim.Gold}",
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
        return [.. Enumerable.Range(0, Runs).Select(_ => new Entry(career.Next(), career.ResearchLevels))];
    }

    readonly record struct Entry(RunReport Run, int Research);
}
