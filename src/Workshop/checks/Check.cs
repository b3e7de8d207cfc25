using System.Text.Json;
using Halvex.Net;

namespace Halvex.Workshop;

/// <summary>A page whose check speaks in the log. It shows more of that than the frame does.</summary>
public abstract class Check : LogReader
{
    const int MostLines = 100, MostLetters = 1000;

    // Bound by name from the document in assets/scenes.
    public SceneObject[] btns = [];
    public Text output;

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
        base.OnCreate();
    }

    protected override void OnLogged(LogLine line)
    {
        foreach (var part in line.Text.Split('\n'))
            lines.Enqueue(Legible(part, MostLetters));
        while (lines.Count > MostLines)
            lines.Dequeue();
    }

    protected override void OnCaughtUp()
    {
        output.text = string.Join('\n', lines);
        ScrollToEnd(output);
    }
}
