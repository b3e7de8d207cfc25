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
            MakeVeteran(game);
        new Monkey(game, seed).Play(Moves);
    }

    // A new player can afford little and meets no boss.
    static void MakeVeteran(Playtest game)
    {
        game.EnterMenu();
        var (tables, research) = (game.Manager.gamedata, game.Manager.Collections.Research);
        (game.Manager.Role.maxstageid, HalvexGameSettingInfo.stagecontinue) = (49, true);
        HalvexGameSettingInfo.Save();
        foreach (var item in tables.itemlist.Keys)
            game.Manager.Items.AddItem(item, item is ItemIds.Gold or ItemIds.Diamonds ? 5_000_000 : 50);
        foreach (var line in tables.arrowinfolist.Keys.SelectMany(line => Enumerable.Repeat(line, 40)))
            research.LevelUp(line, pay: _ => true);
    }
}
