using System.Diagnostics;
using Halvex.Backend;
using Xunit.Runner.InProc.SystemConsole;

namespace Halvex.Tests;

/// <summary>Kills a real process. That process is this assembly, run as a program.</summary>
public static class KillTests
{
    const int Kills = 12, Token = 30001;
    const string Victim = "victim";

    [Fact]
    public static void A_game_that_is_killed_at_any_moment_loses_nothing_that_it_had_saved()
    {
        var folder = Directory.CreateTempSubdirectory("halvex").FullName;
        var chance = new Chance(1);
        KillWhileUnpacking(folder);
        for (var kill = 0; kill < Kills; kill++)
        {
            var promised = KillWhileSaving(folder, afterMilliseconds: chance.Range(0, 40));

            var saved = new Preferences(SaveIn(folder));
            var tokens = saved.GetDocument<PlayerItemInfoList>("itemlist")?.list.Sum(item => item.itemid == Token ? item.itemcount : 0) ?? 0;
            Assert.InRange(saved.GetInt("Gold"), promised, promised + 1);
            Assert.Equal(saved.GetInt("Gold"), tokens);
        }
        Assert.Empty(Directory.GetFiles(folder, "*unreadable*"));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Runs the tests, or the victim if a folder is named.</summary>
    static int Main(string[] args)
    {
        if (args is not [Victim, var folder])
            return ConsoleRunner.Run(args).GetAwaiter().GetResult();

        Earn(folder);
        return 0;
    }

    /// <summary>Earns a coin and a token in every frame, saves, and prints what it has.</summary>
    static void Earn(string folder)
    {
        using var backend = LocalBackend.Start(null, Assets.PathOf("package"));
        World.Start(new() { DataFolder = folder, WaitsForReplies = true }, new(SaveIn(folder)),
            root => HalvexManager.Build(root, backend.Addresses with { GamePort = 0 }));
        World.Preferences.Flush();
        World.Frame();

        var game = HalvexManager.instance;
        while (game.IsReady && World.Clock.Frame < 100_000)
        {
            game.Menu.AddAitem([new(ItemConfig.goldid, 1), new(Token, 1)]);
            World.Frame();
            World.Preferences.Flush();
            Console.WriteLine(game.Role.gold);
        }
    }

    static string SaveIn(string folder) => Path.Combine(folder, "save.json");

    static void KillWhileUnpacking(string folder)
    {
        using var victim = Start(folder);
        SpinWait.SpinUntil(() => victim.HasExited || File.Exists(Path.Combine(folder, "loading", "config", "alert")));
        victim.Kill();
        victim.WaitForExit();
    }

    /// <summary>Gives the gold that the game had last called saved.</summary>
    static int KillWhileSaving(string folder, int afterMilliseconds)
    {
        using var victim = Start(folder);
        var first = int.Parse(victim.StandardOutput.ReadLine()!);
        Thread.Sleep(afterMilliseconds);
        victim.Kill();
        victim.WaitForExit();
        return victim.StandardOutput.ReadToEnd().Split('\n')[..^1].Select(int.Parse).LastOrDefault(first);
    }

    static Process Start(string folder) =>
        Process.Start(new ProcessStartInfo("dotnet", [typeof(KillTests).Assembly.Location, Victim, folder]) { RedirectStandardOutput = true })!;
}
