using System.Collections.Concurrent;
using Halvex.Workshop;

namespace Halvex.Tests;

/// <summary>
/// The whole game without a window, on the real content, in the hands of a player who never tires.
/// The same seed and the same inputs give the same run. An error in the log ends the playtest, unless it is expected.
/// </summary>
public sealed partial class Playtest : IDisposable
{
    readonly ConcurrentQueue<string> errors = [];
    readonly List<string> expectedErrors = [];
    readonly Action<SceneObject> scene;
    WorkshopScene? opened;

    /// <param name="seed">Of all chance.</param>
    /// <param name="saved">A saved game to start from.</param>
    /// <param name="scene">Something else to build than the game.</param>
    public Playtest(int seed = 1, Preferences? saved = null, Action<SceneObject>? scene = null)
    {
        Log.Written += Note;
        Chance.Seed(seed);
        Saved = saved ?? new();
        this.scene = scene ?? (root => HalvexManager.Build(root, Servers));
        WorkshopScene.UseScripts();
        Start();
    }

    public Preferences Saved { get; private set; }
    public Calendar Calendar { get; } = new();
    public string DataFolder { get; } = Directory.CreateTempSubdirectory("halvex").FullName;
    public string WorkshopFolder => Path.Combine(DataFolder, WorkshopScene.Folder);
    public ConcurrentQueue<string> Logged { get; } = [];
    public List<string> Heard { get; } = [];
    public List<Uri> Browsed { get; } = [];

    /// <summary>What was put on the clipboard, which holds the last.</summary>
    public List<string> Copied { get; } = [];

    /// <summary>Whoever has a window saves the pictures that a moment asks for.</summary>
    public Action<string>? Camera { get; set; }

    /// <summary>The same for films: which of how many frames comes now.</summary>
    public Action<string, int, int>? FilmCamera { get; set; }

    /// <summary>Looks on between two frames, where a saved game is written.</summary>
    public Action? Witness { get; set; }

    /// <summary>Ends the program and starts it again on the same machine, from what it saved or from another saved game.</summary>
    public void Restart(Preferences? saved = null)
    {
        World.Stop();
        Saved = saved ?? Saved;
        Start();
    }

    /// <summary>Ends the program and starts it with --scene, as every restart does from now on.</summary>
    public void OpenScene(string name)
    {
        opened = WorkshopScene.Named(name) ?? throw new PlaytestException($"There is no scene {name}.");
        Directory.CreateDirectory(WorkshopFolder);
        Restart();
        Frame();
    }

    public void Frame()
    {
        Calendar.Advance(TimeSpan.FromSeconds(1) / Clock.FramesPerSecond);
        World.Frame();
        FailOnError();
        Witness?.Invoke();
    }

    /// <summary>Real seconds: at double speed, twice as much happens.</summary>
    public void Run(float seconds)
    {
        for (var frames = MathF.Round(seconds * Clock.FramesPerSecond); frames > 0; frames--)
            Frame();
    }

    /// <summary>These seconds pass in a moment. For what another thread or a socket brings, flush the saved game or <see cref="Await"/> it.</summary>
    public void RunUntil(Func<bool> done, float seconds = 30)
    {
        for (var frames = seconds * Clock.FramesPerSecond; !done(); frames--)
        {
            Check(frames > 0, $"it happens within {seconds} s");
            Frame();
        }
    }

    /// <summary>Errors that contain this text are part of the scenario.</summary>
    public void ExpectError(string text) => expectedErrors.Add(text);

    public void Check(bool holds, string what)
    {
        if (!holds)
            throw new PlaytestException($"Expected that {what}. The player sees: {string.Join(" | ", Texts)}");
    }

    /// <summary>Lets motion settle, looks for flaws, and has the picture saved under this name.</summary>
    public void Picture(string name, float settle = 0.5f)
    {
        Run(settle);
        Camera?.Invoke(name);
        var flaws = string.Join("\n", Flaws.OnScreen());
        Check(flaws == "", $"the picture \"{name}\" has no flaws, but:\n{flaws}\n");
    }

    /// <summary>Has every third frame of the next seconds saved, side by side in one picture, so that motion can be judged.</summary>
    public void Film(string name, float seconds)
    {
        const int Stride = 3;
        var frames = (int)(seconds * Clock.FramesPerSecond / Stride);
        for (var frame = 0; frame < frames; frame++)
        {
            Run((float)Stride / Clock.FramesPerSecond);
            FilmCamera?.Invoke(name, frame, frames);
        }
    }

    public void Dispose()
    {
        World.Stop();
        backend?.Dispose();
        Log.Written -= Note;
        Directory.Delete(DataFolder, recursive: true);
    }

    void Start()
    {
        var (folder, preferences, build) = opened == null ? (DataFolder, Saved, scene) : (WorkshopFolder, new(), opened.Build);
        var device = new Device
        {
            DataFolder = folder,
            Time = Calendar,
            WaitsForReplies = true,
            Browse = Browsed.Add,
            ReadClipboard = () => Copied.LastOrDefault(""),
            WriteClipboard = Copied.Add,
        };
        World.Start(device, preferences, build);
        World.Audio.Played += cue => Heard.Add(cue.Effect);
    }

    void Note(LogLine line)
    {
        Logged.Enqueue(line.Text);
        if (line.Level == LogLevel.Error || line.Text.StartsWith("LoadImage "))
            errors.Enqueue(line.Text);
    }

    void FailOnError()
    {
        if (errors.IsEmpty)
            return;
        var unexpected = errors.Where(error => !expectedErrors.Exists(error.Contains)).Distinct().ToList();
        errors.Clear();
        if (unexpected.Count > 0)
            throw new PlaytestException("The log has errors:\n" + string.Join("\n", unexpected));
    }
}

public sealed class PlaytestException(string message) : Exception(message);
