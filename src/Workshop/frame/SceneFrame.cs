namespace Halvex.Workshop;

/// <summary>What surrounds every scene: its name, its keys, the last lines of the log, and the ways to start anew and to leave.</summary>
public class SceneFrame : LogReader
{
    const int MostLetters = 80;

    public static SceneFrame instance;

    // Bound by name from the document in assets/scenes.
    public SceneObject stage;
    public SceneObject[] btns;
    public Text title, subtitle, keys;
    public Text[] lines;
    public SceneQuestion question;

    /// <summary>Is handed the restart or the exit. A scene that holds unsaved work asks before it calls it.</summary>
    public Action<Action> BeforeLeaving = leave => leave();

    string? latest;
    int repeats;

    public SceneFrame() => instance = this;

    public static void Exit() => instance.BeforeLeaving(World.Quit);

    public void Open(WorkshopScene scene)
    {
        (title.text, subtitle.text, keys.text) = (scene.Title, scene.Name, $"{scene.Keys}　Esc 退出".TrimStart());
        Documents.Create(scene.Document, stage);
        Log.Info($"The scene {scene.Name} is ready.");
    }

    protected override void OnCreate()
    {
        btns.OnClick(widget => BeforeLeaving(widget.name == "restart_btn" ? World.ReloadScene : World.Quit));
        base.OnCreate();
    }

    // A line that repeats is counted, or a demo that logs in every frame would drown all else.
    protected override void OnLogged(LogLine line)
    {
        (repeats, latest) = (line.Text == latest ? repeats + 1 : 1, line.Text);
        for (var i = 1; repeats == 1 && i < lines.Length; i++)
            (lines[i - 1].text, lines[i - 1].color) = (lines[i].text, lines[i].color);
        lines[^1].text = Legible(line.Text, MostLetters) + (repeats > 1 ? $"　×{repeats}" : "");
        lines[^1].color = Palette.Get(line.Level == LogLevel.Info ? "paper-dark" : "flame");
    }
}
