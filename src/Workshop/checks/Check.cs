using System.Collections.Concurrent;
using System.Text.Json;
using Halvex.Net;

namespace Halvex.Workshop;

/// <summary>A page whose check speaks in the log. It shows more of that than the frame does.</summary>
public abstract class Check : Component
{
    const int MostLines = 100, MostLetters = 1000;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns = [];
    public Text output;

    readonly ConcurrentQueue<LogLine> unshown = [];
    readonly Queue<string> lines = [];

    /// <summary>The workshop's servers.json, if it names a test host.</summary>
    protected static ServerAddresses? TestServers()
    {
        try
        {
            return ServerAddresses.Load(WorkshopFiles.Own("servers.json")) is { TestHost: not null } servers ? servers : null;
        }
        catch (JsonException error)
        {
            Log.Warning(error.Message);
            return null;
        }
    }

    protected virtual void OnButtonClick(SceneObject button) { }

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        Log.Written += unshown.Enqueue;
    }

    protected override void OnDestroy() => Log.Written -= unshown.Enqueue;

    protected override void OnFrame()
    {
        if (unshown.IsEmpty)
            return;
        while (unshown.TryDequeue(out var line))
            lines.Enqueue(new([.. line.Text.Take(MostLetters).Where(letter => letter == '\n' || Typeface.Reading.Has(letter))]));
        while (lines.Count > MostLines)
            lines.Dequeue();

        output.text = string.Join('\n', lines);
        output.sceneObject.Arrange();
        output.sceneObject.FindAbove<Scroll>()!.offset = new(0, output.sceneObject.size.Y);
    }
}
