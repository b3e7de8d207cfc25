namespace Halvex.Desktop;

/// <summary>Writes the log of this run beside the saved game, and its warnings and errors to the terminal too.</summary>
sealed class LogFile : IDisposable
{
    const int MostLines = 200_000;

    readonly FileStream claim;
    readonly StreamWriter writer;
    readonly long started = Environment.TickCount64;
    int lines;

    LogFile(FileStream claim, string file)
    {
        (this.claim, writer) = (claim, new(file) { AutoFlush = true });
        Log.Written += Write;
    }

    /// <summary>Claims the folder too: two games on one save would overwrite each other's progress.</summary>
    public static LogFile Open(string folder)
    {
        FileStream claim;
        try
        {
            claim = new(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException error)
        {
            throw new IOException($"It is running already, with the saved game in {folder}.", error);
        }
        return new(claim, Path.Combine(folder, "log.txt"));
    }

    public void Dispose()
    {
        Log.Written -= Write;
        writer.Dispose();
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
            lock (writer)
                writer.WriteLine(text);
        }
        catch (IOException)
        {
            lines = MostLines;  // a full disk ends the log, not the game
        }
    }
}
