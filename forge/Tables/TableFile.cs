using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Halvex.Forge.Tables;

/// <summary>A file of assets/tables, and what it is to hold.</summary>
public sealed record TableFile(string Name, string Text)
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static string PathOf(string file) => Assets.PathOf(Path.Combine("tables", file));

    public static T[] Read<T>(string name) => JsonSerializer.Deserialize<Table<T>>(File.ReadAllText(PathOf($"{name}.json")), Options)!.Data;

    /// <summary>One record a line, without the members that are zero or empty.</summary>
    public static TableFile Of<T>(string name, IEnumerable<T> rows)
    {
        var lines = string.Join(",\n", rows.Select(row => JsonSerializer.Serialize(row, Options)));
        return new($"{name}.json", $"{{\"Data\":[\n{lines}\n],\"Name\":\"{name}\"}}\n");
    }

    sealed record Table<T>(T[] Data);
}
