using System.Text.Json;

namespace Halvex.Tests.Content;

/// <summary>A record, its key, and where a designer finds it: "playerinfo.json line 4 (关羽)".</summary>
public sealed record Row<T>(T Record, int Key, string Place);

/// <summary>Reads a table line by line, and tells what the game's loader would pass over in silence.</summary>
sealed class TableReader<T>(Inspection inspection, string table)
{
    const string Opening = """{"Data":[""";

    static readonly HashSet<string> Fields = [.. typeof(T).GetFields().Select(field => field.Name)];

    public IEnumerable<Row<T>> Rows(Func<T, int> key)
    {
        // Whether a table may be missing is for the loader to say.
        if (!inspection.Texts.TryGetValue(table, out var text))
            yield break;

        var lines = text.TrimEnd().Split('\n');
        var closing = $$"""],"Name":"{{table}}"}""";
        if (lines[0] != Opening || lines[^1] != closing)
            inspection.Complain($"{table}.json", $"its first line must be {Opening} and its last {closing}");

        for (var i = 1; i < lines.Length - 1; i++)
            if (Read(lines[i].TrimEnd(','), $"{table}.json line {i + 1}", key) is { } row)
                yield return row;
    }

    Row<T>? Read(string line, string place, Func<T, int> key)
    {
        try
        {
            var record = RecordJson.Read<T>(line);
            using var json = JsonDocument.Parse(line);
            if (json.RootElement.TryGetProperty("name", out var name))
                place += $" ({name})";

            foreach (var stray in json.RootElement.EnumerateObject().Where(member => !Fields.Contains(member.Name)))
                inspection.Complain(place, $"\"{stray.Name}\" is no column of this table");
            foreach (var character in line.EnumerateRunes().Where(character => !Typeface.Reading.Has(character)).Distinct())
                inspection.Complain(place, $"the font has no {character}; forge/README.md tells how to add it");
            return new(record, key(record), place);
        }
        catch (JsonException error)
        {
            inspection.Complain(place, $"this is not one whole record. {error.Message}");
            return null;
        }
    }
}
