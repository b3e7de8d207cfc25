namespace Halvex.Workshop;

/// <summary>Shows the log on the screen. After the first exception a button hides and shows it.</summary>
public class DebugTool : LogReader
{
    const int MostLetters = 5000;
    const string Exception = nameof(Exception);

    // Bound by name from the document in assets/scenes.
    public Text Log;
    public SceneObject LogBg, error;
    public SceneObject[] btns;

    public bool show = true;

    /// <summary>An exception was seen.</summary>
    public bool ShowType;

    protected override void OnCreate()
    {
        btns.OnClick(OnButtonClick);
        base.OnCreate();
    }

    protected override void OnLogged(LogLine line)
    {
        var kind = line.Level switch { LogLevel.Error => Exception, LogLevel.Warning => "Warning", _ => "Log" };
        var parts = kind == Exception ? line.Text.ReplaceLineEndings("\n").Split('\n', 2) : [line.Text];
        var (message, trace) = (parts[0], parts.ElementAtOrDefault(1) ?? "");
        LogErrorCallback(message, trace, kind);
        LogCallback(message, trace, kind);
    }

    protected override void OnCaughtUp()
    {
        error.active = ShowType;
        ScrollToEnd(Log);
    }

    void OnButtonClick(SceneObject button)
    {
        switch (button.name)
        {
            case "log_btn": Engine.Log.Info("一条消息"); break;
            case "warn_btn": Engine.Log.Warning("一条警告"); break;
            case "throw_btn": throw new InvalidOperationException("Thrown on purpose.");
            case "Error": LogBg.active = show = !show; break;
        }
    }

    // An exception passes both callbacks, and so shows twice.
    void LogErrorCallback(string message, string trace, string kind)
    {
        if (kind != Exception)
            return;
        ShowType = true;
        LogCallback(message, trace, kind);
    }

    // The kind goes in front of all the text, not of its own line.
    void LogCallback(string message, string trace, string kind)
    {
        var text = $"{kind} {Log.text}{message} {trace}\n";
        Log.text = text[Math.Max(0, text.Length - MostLetters)..];
    }
}
