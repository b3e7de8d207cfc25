using Halvex.Desktop;

namespace Halvex.Bench;

/// <summary>The whole game at its heaviest: a veteran's save, with every panel opened.</summary>
static class VeteranFigures
{
    public const string WriteOption = "--write-veteran";

    const int Days = 180, FramesInARoom = 30, SecondsToRest = 12, MovesOfAQuarterHour = 9000;

    // The runtime turns to the code it has compiled once a tenth of a second brings nothing new, and nobody can work meanwhile.
    // Players give it such moments; without them, the work for thousands of methods would fall into one frame at some door.
    const int MillisecondsBeforeADoor = 200;

    /// <summary>The start, the doors and the saving.</summary>
    public static void Measure()
    {
        // Another process plays his half year, so that this one meets the doors as after a start. That takes long, and is kept.
        var kept = Path.Combine(AppContext.BaseDirectory, "veteran.json");
        if (!File.Exists(kept))
            Process.Start(Environment.ProcessPath!, [WriteOption, kept]).WaitForExit();
        var (fresh, folder) = (Directory.CreateTempSubdirectory("halvex"), Directory.CreateTempSubdirectory("halvex"));
        var file = new FileInfo(kept).CopyTo(Path.Combine(folder.FullName, "progress.json"));
        Figure.Print("size of his saved game", file.Length / 1e3, "kB");

        Compiler.Prepare();
        using (var game = new Playtest(saved: new(file.FullName)))
        {
            game.Calendar.Advance(TimeSpan.FromDays(Days));
            game.EnterMenu();
            game.BackToMenu();
            foreach (var (time, aim) in new[] { ("first", "below 50"), ("later", "below 16") })
            {
                var visits = game.Ways().ConvertAll(way => Visit(game, way));
                foreach (var visit in visits.OrderByDescending(visit => visit.Slowest).Take(3))
                    Figure.Print($"{time} opening of {visit.Door}, {visit.Collecting:0} ms collecting", visit.Slowest, "ms", aim);
            }
            var saves = Enumerable.Range(0, 200).Select(_ => SaveFigures.Save(game.Manager)).ToList();
            Figure.Print("saving ten documents, the slowest in a hundred", saves.Quantile(0.99), "ms", "below 16");
        }

        var starts = Enumerable.Range(0, 7).Select(_ => (New: StartFigures.Start(fresh), His: StartFigures.Start(folder))).ToList();
        Figure.Print("start to title, a new game", starts.Select(start => start.New).Median(), "s");
        Figure.Print("start to title, his game", starts.Select(start => start.His).Median(), "s");
        Array.ForEach([fresh, folder], it => it.Delete(recursive: true));
    }

    public static void Write(string file)
    {
        File.Delete(file + ".begun");
        using (var game = new Playtest(saved: new(file + ".begun")))
        {
            game.BeginAs(group: 1);
            var career = new Career(game);
            while (career.Day < Days)
                career.PlayDay();
        }
        File.Move(file + ".begun", file);
    }

    /// <summary>In the real window, a door every second.</summary>
    public static void MeasureRooms()
    {
        Playtest game = null!;
        Queue<string[]> ways = [];
        var (frames, secondsAtRest) = (0, 0);
        Compiler.Prepare();
        using var window = new Window(Start, Frame);
        window.Run();
        game.Dispose();

        void Start()
        {
            game = new();
            game.BecomeVeteran();
            ways = new(game.Ways());
        }

        void Frame()
        {
            World.Frame();
            if (++frames % Clock.FramesPerSecond != 0)
                return;
            game.BackToMenu();
            if (ways.TryDequeue(out var way))
            {
                Array.ForEach(way, door => game.Click(door));
                return;
            }

            // Idle pictures go after ten seconds.
            if (secondsAtRest is 0 or SecondsToRest)
                Memory.Print($"{secondsAtRest} s after the last door", Process.GetCurrentProcess(), "below 450");
            if (secondsAtRest++ == SecondsToRest)
                World.Quit();
        }
    }

    /// <summary>A scene keeps every panel that was opened in it; the next one begins without them.</summary>
    public static void MeasureMonkey()
    {
        using var game = new Playtest();
        game.BecomeVeteran();
        for (var quarter = 1; quarter <= 4; quarter++)
        {
            new Monkey(game, seed: quarter).Play(MovesOfAQuarterHour);
            PrintHeap($"after {quarter * 15} minutes");
            game.Restart();
            game.EnterMenu();
            PrintHeap("  in the menu of the next scene", "no growth");
        }

        void PrintHeap(string when, string aim = "")
        {
            game.Logged.Clear();
            game.Heard.Clear();
            Figure.Print($"{when}, {World.Root.Tree().Count()} objects and", GC.GetTotalMemory(true) / 1e6, "MB", aim);
        }
    }

    // The hub is on the way to several doors, and has a line of its own. A playtest waits for the server, which the game doesn't.
    static (string Door, double Slowest, double Collecting) Visit(Playtest game, string[] way)
    {
        Array.ForEach(way[..^1], door => game.Click(door));
        game.PointAt(Targets.Reachable().First(it => it.name == way[^1]));
        Thread.Sleep(MillisecondsBeforeADoor);
        var paused = GC.GetTotalPauseDuration();
        var slowest = FrameTimer.Slowest(FramesInARoom, new Action(World.Input.Press) + World.Input.Release, FrameTimer.Drawn);
        var collecting = GC.GetTotalPauseDuration() - paused;
        game.BackToMenu();
        return (way[^1], slowest, collecting.TotalMilliseconds);
    }
}
