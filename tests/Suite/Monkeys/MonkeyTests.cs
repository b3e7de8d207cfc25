namespace Halvex.Tests;

public class MonkeyTests
{
    const int Moves = 2000;

    /// <summary>A beginner and a veteran for every day. For a long hunt: MONKEYS=200 dotnet test tests/Suite/Monkeys -c Release</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("MONKEYS") ?? "2"))];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_breaks_nothing(int seed)
    {
        using var game = new Playtest(seed);
        if (seed % 2 == 0)
            game.BecomeVeteran();
        new Monkey(game, seed).Play(Moves);
    }
}
