namespace Halvex.Bench;

/// <summary>The first hundred archery runs of new accounts, beside the curve that docs/world/archery.md designs.</summary>
static class CurveFigures
{
    const int Runs = 100, Players = 4;

    static readonly (int Run, int Stage, float Minutes, int Gold, int Choices, int Attack, int Research)[] Designed =
    [
        (1, 15, 3.4f, 160, 5, 143, 6),
        (2, 21, 3.9f, 230, 6, 166, 13),
        (5, 28, 4.0f, 340, 8, 197, 36),
        (10, 34, 3.0f, 470, 9, 241, 77),
        (20, 45, 3.3f, 900, 12, 312, 150),
        (30, 51, 4.2f, 1300, 14, 375, 218),
        (60, 67, 6.0f, 3300, 17, 537, 384),
        (100, 101, 9.3f, 10600, 23, 752, 633),
    ];

    public static void Measure()
    {
        var careers = new List<List<(RunReport Report, int Research)>>();
        var milliseconds = Figure.Milliseconds(() => careers.AddRange(Enumerable.Range(1, Players).Select(Career)));

        Console.WriteLine($"  the average of {Players} players, and after the stroke the design");
        Console.WriteLine($"  {"run",4}{"stage",14}{"minutes",14}{"gold",16}{"choices",12}{"attack",14}{"research",14}");
        foreach (var aim in Designed)
        {
            Console.WriteLine($"  {aim.Run,4}{Mean(it => it.Report.Stage),8:0} /{aim.Stage,4}{Mean(it => it.Report.Seconds / 60),8:0.0} /{aim.Minutes,4:0.0}"
                + $"{Mean(it => it.Report.Gold),8:0} /{aim.Gold,6}{Mean(it => it.Report.Choices),7:0} /{aim.Choices,3}"
                + $"{Mean(it => it.Report.Attack),8:0} /{aim.Attack,4}{Mean(it => it.Research),8:0} /{aim.Research,4}");

            float Mean(Func<(RunReport Report, int Research), float> figure) => careers.Average(career => figure(career[aim.Run - 1]));
        }

        foreach (var (boss, aim) in (ReadOnlySpan<(int, string)>)[(50, "25 to 45"), (75, "about 65"), (100, "about 95")])
            Figure.Print($"the boss of stage {boss} falls in run", careers.Average(career => career.TakeWhile(it => it.Report.Stage <= boss).Count() + 1), "", aim);
        var played = careers.Sum(career => career.Sum(it => it.Report.Seconds));
        Figure.Print("speed, with the bot and its clicks", 1000 * played / milliseconds, "x", "above 100");
    }

    static List<(RunReport, int)> Career(int seed)
    {
        using var game = new Playtest(seed);
        game.EnterMenu();
        var career = new ArcheryCareer(game, new(game, seed));
        return [.. Enumerable.Range(0, Runs).Select(_ => (career.Next(), career.ResearchLevels))];
    }
}
