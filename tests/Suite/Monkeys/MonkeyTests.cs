using Xunit.Abstractions;

namespace Halvex.Tests;

public class MonkeyTests(ITestOutputHelper output)
{
    const int Moves = 2000;

    /// <summary>A beginner and a veteran for every day. For a long hunt: MONKEYS=1-200 dotnet test tests/Suite/Monkeys -c Release</summary>
    public static TheoryData<int> Seeds
    {
        get
        {
            var ends = Array.ConvertAll((Environment.GetEnvironmentVariable("MONKEYS") ?? "1-2").Split('-'), int.Parse);
            return [.. Enumerable.Range(ends[0], ends[^1] - ends[0] + 1)];
        }
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_breaks_nothing(int seed)
    {
        using var game = new Playtest(seed);
        if (seed % 2 == 0)
            game.BecomeVeteran();
        var monkey = new Monkey(game, seed);
        monkey.Play(Moves);
        output.WriteLine($"It saw {string.Join(' ', monkey.Seen.Select(panel => panel.Name))}");
    }
}
