namespace Halvex.Tests;

public class MonkeyTests
{
    const int Moves = 2000;

    /// <summary>A poor and a rich one for every day. For a long hunt: MONKEYS=200 dotnet test tests/Suite -c Release --filter Monkey</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("MONKEYS") ?? "2"))];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_play_breaks_nothing(int seed)
    {
        using var game = new Playtest(seed);
        if (seed % 2 == 0)
            MakeRich(game);
        new Monkey(game, seed).Play(Moves);
    }

    // A new player can afford little, and so can't reach much.
    static void MakeRich(Playtest game)
    {
        game.EnterMenu();
        game.Manager.Role.maxstageid = 19;
        foreach (var item in game.Manager.gamedata.itemlist.Keys)
            game.Manager.Items.AddItem(item, item is ItemIds.Gold or ItemIds.Diamonds ? 5_000_000 : 50);
    }
}
