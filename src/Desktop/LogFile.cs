using System.Text;

namespace Halvex.Desktop;

/// <summary>Writes the log of this run beside the saved game, and its warnings and errors to the terminal too.</summary>
sealed class LogFile : IDisposable
{
    const int MostLines = 200_000;

    // The system's code for a file that another program holds.
    static readonly int Locked = OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsLinux() ? 11 : 35;

    readonly FileStream claim, file;
    readonly long started = Environment.TickCount64;
    int lines;

    LogFile(FileStream claim, string path)
    {
        (this.claim, file) = (claim, new(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0));
        Log.Written += Write;
    }

    /// <summary>Claims the folder too: two games on one save would overwrite each other's progress.</summary>
    public static LogFile Open(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new(new(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None), Path.Combine(folder, "log.txt"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new IOException(error.HResult == Locked
                ? $"It is running already, with the saved game in {folder}."
                : $"Nothing can be written in the folder {folder}: {error.Message}", error);
        }
    }

    public void Dispose()
    {
        Log.Written -= Write;
        file.Dispose();
        claim.Dispose();
    }

    void Write(LogLine line)
    {
        if (Interlocked.Increment(ref lines) > MostLines)
            return;
        var text = $"{(Environment.TickCount64 - started) / 1000.0,9:0.000} {line.Level,-7} {line.Text}";
        if (line.Level != LogLevel.Info)
            Console.Error.WriteLine(text);
        try
        {
            lock (file)
                file.Write(Encoding.UTF8.GetBytes(text + Environment.NewLine));
        }
        catch (IOException)
        {
            // A full disk costs this line, not the game.
        }
    }
}
