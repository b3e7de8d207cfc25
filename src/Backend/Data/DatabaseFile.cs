using Microsoft.Data.Sqlite;

namespace Halvex.Backend;

/// <summary>Where the database lives: in the data folder, or else in memory. A damaged file is kept aside, and a new one begun.</summary>
sealed class DatabaseFile(string? dataFolder, Action<string> log)
{
    const int Corrupt = 11, NotADatabase = 26;

    // Each with the version that it goes on from. A new database has the version 0, like one of the first form.
    static readonly (long From, string Name)[] Scripts =
        [(0, "Schema.sql"), (0, "Histories.sql"), (1, "Sessions.sql"), (2, "Pasts.sql"), (3, "Dealings.sql")];

    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    public SqliteConnection Open()
    {
        if (dataFolder == null)
            return Connect(":memory:");

        var file = Path.Combine(Directory.CreateDirectory(dataFolder).FullName, "backend.db");
        try
        {
            return Connect(Private(file));
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NotADatabase)
        {
            log($"The backend's database can't be read; it is kept as {SetAside(file)}.");
            return Connect(Private(file));
        }
    }

    // It holds the players' saved games. The journal beside it takes its rights from it.
    static string Private(string file)
    {
        if (!OperatingSystem.IsWindows())
        {
            using var made = File.Open(file, new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.Write, UnixCreateMode = OwnerOnly });
            File.SetUnixFileMode(made.SafeFileHandle, OwnerOnly);
        }
        return file;
    }

    static SqliteConnection Connect(string source)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        try
        {
            connection.Open();
            Prepare(connection);
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    // Damage is looked for now, while nobody is logged in to an account that would be gone.
    static void Prepare(SqliteConnection connection)
    {
        using var check = new SqliteCommand("PRAGMA quick_check(1)", connection);
        if (check.ExecuteScalar() is not "ok")
            throw new SqliteException("The database is damaged.", Corrupt);

        using var settings = new SqliteCommand("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL", connection);
        settings.ExecuteNonQuery();

        using var change = connection.BeginTransaction();
        using var version = new SqliteCommand("PRAGMA user_version", connection, change);
        var found = (long)version.ExecuteScalar()!;
        foreach (var (_, script) in Scripts.Where(it => it.From >= found))
            Run(script, change);
        change.Commit();
    }

    static void Run(string script, SqliteTransaction change)
    {
        using var text = new StreamReader(typeof(DatabaseFile).Assembly.GetManifestResourceStream(script)!);
        using var command = new SqliteCommand(text.ReadToEnd(), change.Connection, change);
        command.ExecuteNonQuery();
    }

    // Its journal goes along: it holds the latest changes.
    static string SetAside(string file)
    {
        var beside = Enumerable.Range(1, int.MaxValue - 1).Select(number => $"{file}.unreadable{number}").First(name => !File.Exists(name));
        foreach (var ending in new[] { "-wal", "-shm", "" }.Where(ending => File.Exists(file + ending)))
            File.Move(file + ending, beside + ending, overwrite: true);
        return beside;
    }
}
