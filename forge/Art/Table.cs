using System.Text.Json.Nodes;

namespace Halvex.Forge.Art;

/// <summary>One line of a table.</summary>
sealed class Row(Dictionary<string, string> fields)
{
    public string this[string column] => fields.Named(column);

    public int Number(string column) => int.TryParse(this[column], out var number) ? number : 0;

    public override string ToString() => string.Join('\t', fields.Values);
}

/// <summary>Reads the game's design tables, and the forge's own, which say how things look.</summary>
static class Table
{
    /// <summary>All that pictures take from the design tables. A change of any other column paints nothing again.</summary>
    static readonly Dictionary<string, string[]> DesignColumns = new()
    {
        ["playerinfo"] = ["id", "iconid", "group", "female", "basicpro", "skin"],
        ["zhiye"] = ["id", "idleicon", "protype"],
        ["item"] = ["icon"],
        ["equipinfo"] = ["icon"],
        ["card"] = ["id", "name", "icon"],
        ["vip"] = ["id"],
        ["selfad"] = ["name", "image"],
        ["juqing"] = ["talker", "info"],
    };

    public static IEnumerable<string> Names =>
        [.. DesignColumns.Keys, .. Directory.GetFiles(Folders.OwnTables, "*.tsv").Select(file => Path.GetFileNameWithoutExtension(file)).Order()];

    public static Row[] Read(string table) => DesignColumns.TryGetValue(table, out var columns) ? Design(table, columns) : Own(table);

    static Row[] Design(string table, string[] columns)
    {
        var records = JsonNode.Parse(File.ReadAllText(Path.Combine(Folders.DesignTables, table + ".json")))!["Data"]!.AsArray();
        return [.. records.Select(record => new Row(columns.ToDictionary(column => column, column => $"{record![column]}")))];
    }

    /// <summary>Tab-separated text whose first line names the columns. Empty fields at the end of a line may be left out.</summary>
    static Row[] Own(string table)
    {
        var lines = File.ReadAllLines(Path.Combine(Folders.OwnTables, table + ".tsv")).Where(line => line != "").ToArray();
        var columns = lines[0].Split('\t').Index();
        Row Of(string[] fields) =>
            new(columns.ToDictionary(column => column.Item, column => fields.ElementAtOrDefault(column.Index) ?? ""));
        return [.. lines[1..].Select(line => Of(line.Split('\t')))];
    }
}
