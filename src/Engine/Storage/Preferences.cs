using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Halvex.Engine;

/// <summary>
/// The player's whole progress: integers, floats and texts by key. They live in memory;
/// the file follows soon after a change, and always holds the state between two frames.
/// </summary>
public sealed class Preferences
{
    readonly OrderedDictionary<string, object> values = [];
    readonly Dictionary<string, (Delegate Document, Func<Delegate, string> Write)> dueDocuments = [];
    readonly string? path;
    Task writing = Task.CompletedTask;
    volatile bool changed;
    bool isSealed;

    /// <param name="path">The file; null keeps everything in memory.</param>
    public Preferences(string? path = null)
    {
        this.path = path;
        if (File.Exists(path))
            Load(path);
    }

    /// <summary>Where the file was put because it could not be read; null when it could.</summary>
    public string? UnreadableFile { get; private set; }

    /// <summary>Grows with every change, so that a display can tell when to look again.</summary>
    public long Revision { get; private set; }

    /// <summary>Every key with its int, float or string, oldest first.</summary>
    public IReadOnlyDictionary<string, object> All => Values;

    public bool Has(string key) => values.ContainsKey(key) || dueDocuments.ContainsKey(key);

    // A key of another kind reads like an absent one.
    public int GetInt(string key, int absent = 0) => values.GetValueOrDefault(key) is int value ? value : absent;
    public float GetFloat(string key, float absent = 0) => values.GetValueOrDefault(key) is float value ? value : absent;
    public string GetString(string key, string absent = "") => Values.GetValueOrDefault(key) as string ?? absent;

    public void SetInt(string key, int value) => Set(key, value);
    public void SetFloat(string key, float value) => Set(key, float.IsFinite(value) ? value : 0f);
    public void SetString(string key, string? value) => Set(key, value ?? "");

    public void Delete(string key)
    {
        if (!isSealed && Values.Remove(key))
            (changed, Revision) = (true, Revision + 1);
    }

    /// <summary>A saved document, or null when there is none. One that can't be read is kept beside its key and counts as none.</summary>
    public T? GetDocument<T>(string key) where T : class
    {
        var text = GetString(key);
        try
        {
            return text == "" ? null : RecordJson.Read<T>(text);
        }
        catch (JsonException)
        {
            var beside = FreeName(key, Has);
            Log.Warning($"The document \"{key}\" ({text.Length} characters) can't be read; it is kept as \"{beside}\".");
            SetString(beside, text);
            Delete(key);
            return null;
        }
    }

    public void SetDocument<T>(string key, T document) => SetString(key, RecordJson.Write(document));

    /// <summary>Sets a large or busy document: however often it changes, it is made only when it is read or goes to disk.</summary>
    public void KeepDocument<T>(string key, Func<T> document)
    {
        if (isSealed)
            return;
        dueDocuments[key] = (document, static it => RecordJson.Write(((Func<T>)it)()));
        Revision++;
    }

    /// <summary>Puts everything on disk, and takes no more changes from this scene.</summary>
    public void Seal()
    {
        MakeDueDocuments();
        isSealed = true;
        Flush();
    }

    internal void Unseal() => isSealed = false;

    /// <summary>Begins to write what has changed on another thread, unless that is still busy.</summary>
    public void WriteBehind()
    {
        if (path == null || !writing.IsCompleted)
            return;
        MakeDueDocuments();
        if (!changed)
            return;
        changed = false;
        writing = WriteAside(path, [.. values]);

        // A method of its own, or every call would pay for the closure.
        Task WriteAside(string file, KeyValuePair<string, object>[] snapshot) => Task.Run(() => Write(file, snapshot));
    }

    /// <summary>Returns when all changes are on disk.</summary>
    public void Flush()
    {
        writing.Wait();
        WriteBehind();
        writing.Wait();
    }

    OrderedDictionary<string, object> Values
    {
        get
        {
            MakeDueDocuments();
            return values;
        }
    }

    void MakeDueDocuments()
    {
        foreach (var (key, (document, write)) in dueDocuments)
            Set(key, write(document));
    }

    void Set(string key, object value)
    {
        dueDocuments.Remove(key);
        if (isSealed || value.Equals(values.GetValueOrDefault(key)))
            return;
        values[key] = value;
        (changed, Revision) = (true, Revision + 1);
    }

    void Load(string file)
    {
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(file));
            foreach (var member in document.RootElement.EnumerateObject())
                values[member.Name] = ValueOf(member.Value);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            UnreadableFile = FreeName(file, File.Exists);
            Log.Warning($"The saved game can't be read; it is kept as {UnreadableFile}.");
            File.Move(file, UnreadableFile);
            values.Clear();
        }
    }

    static object ValueOf(JsonElement element) =>
        element.ValueKind == JsonValueKind.String ? element.GetString()!
        : element.TryGetInt32(out var whole) ? whole
        : (object)element.GetSingle();

    void Write(string file, KeyValuePair<string, object>[] snapshot)
    {
        var bytes = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(bytes, new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in snapshot)
            {
                writer.WritePropertyName(key);
                switch (value)
                {
                    case int whole: writer.WriteNumberValue(whole); break;
                    case float real: writer.WriteRawValue(real.ToString("e8")); break;  // never looks like an int
                    default: writer.WriteStringValue((string)value); break;
                }
            }
            writer.WriteEndObject();
        }

        try
        {
            SafeFile.Write(file, bytes.WrittenSpan, durable: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("The game could not be saved, and will try again: " + error.Message);
            changed = true;
        }
    }

    static string FreeName(string name, Func<string, bool> taken) =>
        Enumerable.Range(1, int.MaxValue - 1).Select(number => $"{name}.unreadable{number}").First(candidate => !taken(candidate));
}
