using System.ComponentModel;

namespace Halvex.Bench;

/// <summary>Starts the real program, and watches its log.</summary>
static class StartFigures
{
    public static void Measure()
    {
        var folders = Enumerable.Range(0, 5).Select(_ => Directory.CreateTempSubdirectory("halvex")).ToList();
        var (first, later) = (folders.ConvertAll(folder => Start(folder)), folders.ConvertAll(folder => Start(folder)));
        Figure.Print("first start, with unpacking", first.Median(), "s", "below 2");
        Figure.Print("later starts", later.Median(), "s", "below 2");

        Start(folders[0], game =>
        {
            Thread.Sleep(3000);
            Memory.Print("at the title", game, "below 300");
            Figure.Print("load at the title", Load(game), "% core");
            if (Hide(game))
                Figure.Print("load with the window out of sight", Load(game), "% core", "below 5");
        });
        folders.ForEach(folder => folder.Delete(recursive: true));
    }

    // Gives the seconds until the title, or a scene of the workshop, answers and is seen.
    public static double Start(DirectoryInfo folder, Action<Process>? watch = null, string? scene = null)
    {
        var log = Path.Combine(folder.FullName, scene == null ? "" : Workshop.WorkshopScene.Folder, "log.txt");
        string[] options = scene == null ? [] : ["--scene", scene];
        string[] awaited = [scene == null ? "The title is ready." : $"The scene {scene} is ready.", "The first picture is shown."];
        if (File.Exists(log))
            File.Delete(log);

        var clock = Stopwatch.StartNew();
        using var game = Process.Start("dotnet", [Path.Combine(AppContext.BaseDirectory, "Halvex.dll"), folder.FullName, .. options]);
        while (!awaited.All(Read(log).Contains))
        {
            if (game.WaitForExit(5))
                throw new InvalidOperationException("The game ended before it was ready.");
        }
        var seconds = clock.Elapsed.TotalSeconds;

        Thread.Sleep(1000);
        watch?.Invoke(game);
        game.Kill();
        game.WaitForExit();
        return seconds;
    }

    static double Load(Process game)
    {
        var (time, before) = (TimeSpan.FromSeconds(5), game.TotalProcessorTime);
        Thread.Sleep(time);
        game.Refresh();
        return (game.TotalProcessorTime - before) / time * 100;
    }

    // A virtual screen has no window manager to minimise it, and the game treats both alike.
    static bool Hide(Process game)
    {
        try
        {
            using var tool = Process.Start("xdotool", $"search --all --pid {game.Id} --name Halvex windowunmap");
            tool.WaitForExit();
            return tool.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    static string Read(string log)
    {
        if (!File.Exists(log))
            return "";
        using var reader = new StreamReader(new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
