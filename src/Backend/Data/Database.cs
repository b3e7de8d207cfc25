using System.Data;
using Microsoft.Data.Sqlite;

namespace Halvex.Backend;

/// <summary>
/// The one SQLite file, used by one caller at a time inside <see cref="Transact{T}"/>.
/// What stands in braces in a statement goes in as a parameter, never as text.
/// </summary>
sealed class Database(DatabaseFile file) : IDisposable
{
    readonly Lock gate = new();
    readonly List<Action> announcements = [];
    SqliteConnection? connection;

    /// <summary>Does all of the work or, when it throws, none of it.</summary>
    public T Transact<T>(Func<T> work)
    {
        lock (gate)
        {
            // Opened on first use, so that the game's start doesn't wait for it.
            connection ??= file.Open();
            announcements.Clear();
            using var transaction = connection.BeginTransaction();
            var result = work();
            transaction.Commit();
            announcements.ForEach(announce => announce());
            return result;
        }
    }

    public void Transact(Action work) => Transact(() =>
    {
        work();
        return true;
    });

    /// <summary>Holds news back until what it tells is stored.</summary>
    public void AfterCommit(Action announce) => announcements.Add(announce);

    /// <summary>Gives the number of rows changed.</summary>
    public int Run(FormattableString sql)
    {
        using var command = Command(sql);
        return command.ExecuteNonQuery();
    }

    public List<T> Rows<T>(FormattableString sql, Func<IDataRecord, T> read)
    {
        using var command = Command(sql);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    public int? Number(FormattableString sql) => Rows(sql, row => (int?)row.GetInt32(0)).FirstOrDefault();

    public string? Text(FormattableString sql) => Rows(sql, row => row.GetString(0)).FirstOrDefault();

    public void Dispose()
    {
        lock (gate)
            connection?.Dispose();
    }

    SqliteCommand Command(FormattableString sql)
    {
        var command = connection!.CreateCommand();
        var names = sql.GetArguments().Select((value, i) => command.Parameters.AddWithValue($"@p{i}", value).ParameterName);
        command.CommandText = string.Format(sql.Format, [.. names]);
        return command;
    }
}
