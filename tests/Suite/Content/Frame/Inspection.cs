namespace Halvex.Tests.Content;

/// <summary>One reading of the design tables by all rules, and the complaints that came of it.</summary>
public sealed class Inspection
{
    readonly Dictionary<string, object> sheets = [];
    readonly List<string> complaints = [];

    /// <summary>The text of every table by its name: the shipped one, until a test puts another in its place.</summary>
    public Dictionary<string, string> Texts { get; } =
        Directory.EnumerateFiles(ShippedTables.Folder, "*.json").ToDictionary(file => Path.GetFileNameWithoutExtension(file), File.ReadAllText);

    /// <summary>Applies every subclass of <see cref="Rules"/>.</summary>
    public IReadOnlyList<string> Run()
    {
        foreach (var kind in typeof(Rules).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Rules))))
            ((Rules)Activator.CreateInstance(kind)!).Apply(this);
        foreach (var table in Texts.Keys.Except(sheets.Keys))
            Complain($"{table}.json", "the content check knows no such table: name it in Rules.Tables.cs");
        return complaints;
    }

    public void Complain(string place, string words) => complaints.Add($"{place}: {words}");

    /// <summary>Reads a table when it is first asked for, so that a fault in its form is told once.</summary>
    /// <param name="table">The name of the file without its extension.</param>
    /// <param name="key">The key of a row, where that is not its first field.</param>
    /// <param name="grouped">Whether many rows may share a key.</param>
    public Sheet<T> Open<T>(string table, Func<T, int>? key, bool grouped)
    {
        if (sheets.TryGetValue(table, out var known))
            return (Sheet<T>)known;

        var first = typeof(T).GetFields()[0];
        key ??= record => (int)first.GetValue(record)!;
        var sheet = new Sheet<T>(this, $"{table}.json", [.. new TableReader<T>(this, table).Rows(key)]);
        sheets[table] = sheet;
        return grouped ? sheet : sheet.Unique(key, "the id");
    }
}
