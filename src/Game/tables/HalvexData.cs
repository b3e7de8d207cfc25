using System.Text;
using System.Text.Json;
using System.Xml;
using System.Xml.Linq;

namespace Halvex;

/// <summary>
/// The store of all design tables: filled by a boot pass and a main pass, then only read.
/// Each pass is handed its <c>texts</c>: the UTF-8 of a table by its name, or null when there is none.
/// </summary>
public partial class HalvexData
{
    public const string StageName = "stage", VersionsName = "verinfo";

    // The game multiplies them and adds them up.
    const int LargestNumber = 100_000_000;

    public readonly BuffManager buffManager = new();

    /// <summary>The level curves; empty until the main pass is done.</summary>
    public LevelCurves Levels { get; private set; } = new([]);

    /// <summary>The stage document.</summary>
    public XDocument? datainfo;

    /// <summary>Those of the running game. They are the same for every player, so whoever needs a row may ask here.</summary>
    public static HalvexData Current { get; set; }

    /// <summary>What the boot pass reads.</summary>
    public static string[] BootTableNames => [.. new HalvexData().BootTables().Select(shelf => shelf.Name), VersionsName];

    /// <summary>What the main pass reads besides the stage document.</summary>
    public static string[] MainTableNames => [.. new HalvexData().MainTables().Select(shelf => shelf.Name)];

    /// <summary>A store that has been through both passes.</summary>
    /// <exception cref="TableException"/>
    public static HalvexData Of(Func<string, byte[]?> texts)
    {
        var data = new HalvexData();
        data.LoadingSelfAwake(texts);
        data.Init(texts);
        return data;
    }

    /// <summary>The boot pass: the title's play, the archery battle and the wheel.</summary>
    /// <returns>The versions of the files that ship with the game.</returns>
    /// <exception cref="TableException"/>
    public List<Verinfo> LoadingSelfAwake(Func<string, byte[]?> texts)
    {
        List<Verinfo> versions = [];
        Load([.. BootTables(), Rows<Verinfo>(VersionsName, versions.Add)], texts);
        return versions;
    }

    /// <summary>The main pass, once the downloads are done.</summary>
    /// <exception cref="TableException"/>
    public void Init(Func<string, byte[]?> texts) => LoadCSV(texts);

    /// <summary>The stage document, and beside it all the tables.</summary>
    void LoadCSV(Func<string, byte[]?> texts)
    {
        var stage = texts(StageName);
        var document = Task.Run(() => ParseStage(stage));
        Load(MainTables(), texts);
        Blame(StageName, () => datainfo = document.GetAwaiter().GetResult());
        Levels = new(getExpBaseInfoList());
    }

    /// <summary>Whether the main pass could read this text as that table. Of a name that it doesn't know, it asks nothing.</summary>
    public static bool CanRead(string name, byte[] text)
    {
        try
        {
            if (name == StageName)
                Blame(name, () => ParseStage(text));
            else if (Array.Find(new HalvexData().MainTables(), shelf => shelf.Name == name) is { } shelf)
                Blame(name, () => Store(shelf, Parse(shelf with { Required = true }, text)));
            return true;
        }
        catch (TableException error)
        {
            Log.Warning(error.Message);
            return false;
        }
    }

    Shelf[] MainTables() => [.. RequiredTables().Select(shelf => shelf with { Required = true }), .. OptionalTables()];

    // Texts are parsed side by side, but stored one after the other: the first fault in the catalogue's order ends the pass.
    static void Load(Shelf[] shelves, Func<string, byte[]?> texts)
    {
        var parsed = Array.ConvertAll(shelves, shelf =>
        {
            var text = texts(shelf.Name);
            return Task.Run(() => Parse(shelf, text));
        });
        foreach (var (shelf, rows) in shelves.Zip(parsed))
            Blame(shelf.Name, () => Store(shelf, rows.GetAwaiter().GetResult()));
    }

    static void Store(Shelf shelf, Array rows)
    {
        foreach (var row in rows)
            shelf.Add(row);
    }

    static Array Parse(Shelf shelf, byte[]? text)
    {
        if (text is null or [])
            return shelf.Required ? throw new InvalidDataException("It is missing.") : Array.Empty<object>();

        // Some editors put a byte-order mark in front.
        var json = text.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? text.AsMemory(Encoding.UTF8.Preamble.Length) : text;
        if (!MayHoldHugeNumbers(shelf.RowType))
            RefuseHugeNumbers(json.Span);
        var type = typeof(Version<>).MakeGenericType(shelf.RowType);
        var rows = (Array)type.GetField(nameof(Version<>.Data))!.GetValue(RecordJson.Read(json.Span, type))!;
        return rows.Length > 0 || HasDataList(json) ? rows : throw new InvalidDataException("It has no list \"Data\".");
    }

    // Totals of experience, and versions.
    static bool MayHoldHugeNumbers(Type row) => row == typeof(ExpBaseInfo) || row == typeof(Verinfo);

    static void RefuseHugeNumbers(ReadOnlySpan<byte> json)
    {
        var reader = new Utf8JsonReader(json);
        while (reader.Read())
        {
            if (reader.TokenType == JsonTokenType.Number && reader.ValueSpan.Length > 8 && Math.Abs(reader.GetDouble()) > LargestNumber)
                throw new InvalidDataException($"The number {Encoding.UTF8.GetString(reader.ValueSpan)} is too large.");
        }
    }

    static bool HasDataList(ReadOnlyMemory<byte> json)
    {
        using var document = JsonDocument.Parse(json);
        return document.RootElement.TryGetProperty(nameof(Version<>.Data), out var data) && data.ValueKind == JsonValueKind.Array;
    }

    static XDocument ParseStage(byte[]? text) => XDocument.Load(new MemoryStream(text ?? []));

    static void Blame(string table, Action load)
    {
        try
        {
            load();
        }
        catch (Exception error) when (error is JsonException or XmlException or InvalidDataException or FormatException or OverflowException)
        {
            throw new TableException(table, error);
        }
    }

    static Shelf Keyed(string name, Table table) => new(name, table.RowType, table.Add);

    static Shelf Rows<T>(string name, Action<T> add) => new(name, typeof(T), row => add((T)row));

    /// <summary>A table whose rows are items too.</summary>
    Shelf Items<T>(string name, Table<T> table, Func<T, AItem> template) where T : new() => new(name, typeof(T), row =>
    {
        table.Add(row);
        AddTemplate(template((T)row));
    });

    /// <summary>A line of the catalogue.</summary>
    sealed record Shelf(string Name, Type RowType, Action<object> Add, bool Required = false);

    /// <summary>The file of one table.</summary>
    public sealed class Version<T>
    {
        public T[] Data;
        public string Name;
    }
}
