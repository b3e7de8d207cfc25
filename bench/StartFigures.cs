namespace Halvex.Bench;

/// <summary>Starts the real program, and watches its log.</summary>
static class StartFigures
{
    public static void Measure()
    {
        var folders = Enumerable.Range(0, 5).Select(_ => Directory.CreateTempSubdirectory("halvex")).ToList();
        var (first, later) = (folders.ConvertAll(Start), folders.ConvertAll(Start));
        folders.ForEach(folder => folder.Delete(recursive: true));

        Figure.Print("first start, with unpacking", first.Select(run => run.Seconds).Median(), "s", "below 2");
        Figure.Print("later starts", later.Select(run => run.Seconds).Median(), "s", "below 2");
        Figure.Print("memory at the title", later.Select(run => run.Megabytes).Median(), "MB", "below 400");
    }

    static (double Seconds, double Megabytes) Start(DirectoryInfo folder)
    {
        var log = Path.Combine(folder.FullName, "log.txt");
        File.Delete(log);

        var watch = Stopwatch.StartNew();
        using var game = Process.Start("dotnet", [Path.Combine(AppContext.BaseDirectory, "Halvex.dll"), folder.FullName]);
        while (!Read(log).Contains("The title is ready."))
        {
            if (game.WaitForExit(5))
                throw new InvalidOperationException("The game ended before its title was ready.");
        }
        var seconds = watch.Elapsed.TotalSeconds;

        Thread.Sleep(1000);
        var megabytes = game.WorkingSet64 / 1e6;
        game.Kill();
        game.WaitForExit();
        return (seconds, megabytes);
    }

    static string Read(string log)
    {
        if (!File.Exists(log))
            return "";
        using var reader = new StreamReader(new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
