using Halvex.Desktop;

namespace Halvex.Tests;

/// <summary>Opens a moment in the real window, to go on by hand. When a document is saved, it plays the moment again.</summary>
sealed class Workbench(Moment moment)
{
    Playtest? game;
    volatile bool changed;

    public static void Open(Moment moment)
    {
        var bench = new Workbench(moment);
        using var watcher = new FileSystemWatcher(Assets.PathOf("scenes"), "*.xml") { IncludeSubdirectories = true, EnableRaisingEvents = true };
        watcher.Changed += (_, _) => bench.changed = true;
        watcher.Renamed += (_, _) => bench.changed = true;

        using var window = new Window(bench.Begin, bench.Frame);
        window.Run();
        bench.game?.Dispose();
    }

    void Begin()
    {
        changed = false;
        game?.Dispose();
        Documents.Forget();
        game = new();
        Forgive(() => moment.Steps(game));
    }

    void Frame()
    {
        if (changed)
            Begin();
        Forgive(game!.Frame);
    }

    static void Forgive(Action steps)
    {
        try
        {
            steps();
        }
        catch (Exception error)
        {
            Console.Error.WriteLine(error.Message);
        }
    }
}
