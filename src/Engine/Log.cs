namespace Halvex.Engine;

public enum LogLevel { Info, Warning, Error }

public readonly record struct LogLine(LogLevel Level, string Text);

/// <summary>The one log. Any thread may write; the program and the tests listen.</summary>
public static class Log
{
    public static event Action<LogLine>? Written;

    public static void Info(string? text) => Write(LogLevel.Info, text);

    /// <summary>The outside world misbehaved, and the game copes.</summary>
    public static void Warning(string? text) => Write(LogLevel.Warning, text);

    /// <summary>A fault of our own, in code or content. It fails any scenario that does not expect it.</summary>
    public static void Error(string? text) => Write(LogLevel.Error, text);

    public static void Error(Exception error) => Error(error.ToString());

    static void Write(LogLevel level, string? text) => Written?.Invoke(new(level, text ?? ""));
}
