using System.Buffers;
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Entries = System.Collections.Generic.KeyValuePair<string, object>[];

namespace Halvex.Engine;

/// <summary>The preferences on disk: one JSON object, and beside it the copies that guard against losing it.</summary>
sealed class PreferencesFile(string path)
{
    /// <summary>A value that is no integer, float or text, as it stands in the file.</summary>
    public sealed record Strange(string Json);

    /// <summary>The state of the last good start, and the day of that start.</summary>
    public sealed record Copy(DateTime Date, IReadOnlyDictionary<string, object> Values, bool IsWhole);

    readonly string goodPath = path + ".good";
    readonly Lazy<Copy?> lastGood = new(() => ReadCopy(path + ".good"));
    volatile string? failure;
    bool isCopySafe;

    // The file as this run has last read or written it.
    (long Length, DateTime Time) seen;
    Entries known = [];

    /// <summary>Where the file, or for want of it the copy, was kept because it could not be read; null when it could.</summary>
    public string? Unreadable { get; private set; }

    /// <summary>Though the file is damaged, some of it could be read.</summary>
    public bool IsLegible { get; private set; }

    /// <summary>The copy was read in the place of a file that is gone, or of what can't be read of it.</summary>
    public bool FellBack { get; private set; }

    /// <summary>Where the latest replaced game is kept; null when none was replaced in this run.</summary>
    public string? Replaced { get; private set; }

    /// <summary>Where each game is kept that another program has put in the place of this one, until the player is told.</summary>
    public ConcurrentQueue<string> Foreign { get; } = [];

    /// <summary>Null when there is none that can be read. Once it was looked at, it stays as it was.</summary>
    public Copy? LastGood => lastGood.Value;

    /// <summary>Why the latest write failed; null when it did not.</summary>
    public string? Failure => failure;

    public Entries Read()
    {
        seen = Look();
        var (entries, isWhole) = Parse(path);
        known = entries;
        if (isWhole && entries is [_, ..])
            return entries;

        IsLegible = entries is [_, ..];
        if (!isWhole)
            Unreadable = KeepAside(path);
        var copy = KeepDamagedCopy();
        Unreadable ??= copy;
        if (LastGood == null)
            return entries;

        // What can still be read of the file itself is newer.
        FellBack = true;
        Log.Warning($"The game goes on from {goodPath}.");
        var values = new OrderedDictionary<string, object>(LastGood.Values);
        foreach (var (key, value) in entries)
            values[key] = value;
        return [.. values];
    }

    /// <summary>
    /// However long the disk refuses, the log gets one line when it begins and one when it ends. What another program has put there
    /// stays if nothing but the <paramref name="idleKeys"/> has changed, unless the write <paramref name="isForced"/>.
    /// </summary>
    public bool Write(Entries entries, string[] idleKeys, bool isForced = false)
    {
        var (before, now) = (failure, Try(() => Replace(entries, idleKeys, isForced)));
        if (before == null && now != null)
            Log.Warning("The game could not be saved, and will try again: " + now);
        else if (before != null && now == null)
            Log.Info("The game is saved again.");
        failure = now;
        return now == null;
    }

    /// <summary>A text that is damaged, which nobody may have noticed yet, does not take the place of a sound one.</summary>
    public void WriteLastGood(Entries entries)
    {
        try
        {
            KeepDamagedCopy();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return;
        }
        TryWrite(goodPath, Array.ConvertAll(entries,
            it => IsDamaged(it.Value) && LastGood?.Values.GetValueOrDefault(it.Key) is { } sound ? new(it.Key, sound) : it));
    }

    public bool WriteReplaced(Entries entries) => TryWrite(Replaced = Preferences.FreeName($"{path}.replaced", File.Exists), entries) == null;

    void Replace(Entries entries, string[] idleKeys, bool isForced)
    {
        // A program that keeps a folder alike on two computers may have brought what was played on the other.
        var now = Look();
        if (now != seen && now.Length > 0 && !AreAlike(Parse(path).Entries, known, idleKeys))
        {
            if (!isForced && AreAlike(entries, known, idleKeys))
                return;
            KeepForeign();
            seen = now;
        }
        SafeFile.Write(path, Format(entries), durable: true);
        (known, seen) = (entries, Look());
    }

    void KeepForeign()
    {
        var beside = Preferences.FreeName($"{path}.replaced", File.Exists);
        SafeFile.Write(beside, File.ReadAllBytes(path), durable: true);
        Log.Warning($"Another program has replaced {path}; its game is kept as {beside}.");
        Foreign.Enqueue(beside);
    }

    static bool AreAlike(Entries one, Entries other, string[] but) =>
        one.ExceptBy(but, it => it.Key).ToHashSet().SetEquals(other.ExceptBy(but, it => it.Key));

    // A link's own length and time stay as they are.
    (long Length, DateTime Time) Look()
    {
        var file = new FileInfo(path);
        if (file.Exists && file.ResolveLinkTarget(returnFinalTarget: true) is FileInfo target)
            file = target;
        return file.Exists ? (file.Length, file.LastWriteTimeUtc) : default;
    }

    // Before the game makes another in its place. From then on the copy is this run's own.
    string? KeepDamagedCopy()
    {
        var beside = !isCopySafe && File.Exists(goodPath) && LastGood is not { IsWhole: true } ? KeepAside(goodPath) : null;
        isCopySafe = true;
        return beside;
    }

    string KeepAside(string file)
    {
        var beside = Preferences.FreeName($"{file}.unreadable", File.Exists);
        SafeFile.Write(beside, File.ReadAllBytes(file));
        Log.Warning($"{file} can't be read; it is kept as {beside}.");
        return beside;
    }

    static Copy? ReadCopy(string file) => Parse(file) is ([_, ..] entries, var isWhole)
        ? new(File.GetLastWriteTime(file), new OrderedDictionary<string, object>(entries), isWhole)
        : null;

    static bool IsDamaged(object value)
    {
        try
        {
            if (value is string and ['{', ..] text)
                JsonDocument.Parse(text).Dispose();
            return false;
        }
        catch (JsonException)
        {
            return true;
        }
    }

    /// <summary>What stands in the file before the first damage, and whether that is all. A file that is gone, or a link that leads nowhere, is empty.</summary>
    static (Entries Entries, bool IsWhole) Parse(string file)
    {
        OrderedDictionary<string, object> entries = [];
        try
        {
            // Read as a text, it may begin with the byte-order mark of some editor.
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(File.ReadAllText(file)));
            reader.Read();
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var key = reader.GetString()!;
                reader.Read();
                using var value = JsonDocument.ParseValue(ref reader);
                entries[key] = ValueOf(value.RootElement);
            }
            if (reader.TokenType == JsonTokenType.EndObject && !reader.Read())
                return ([.. entries], true);
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return ([], true);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            // A value that was cut is none: a number at the very end may lack digits.
        }
        return ([.. entries], false);
    }

    static object ValueOf(JsonElement element)
    {
        try
        {
            if (element.ValueKind == JsonValueKind.String)
                return element.GetString()!;
            if (element.TryGetInt32(out var whole))
                return whole;
            if (element.TryGetSingle(out var real) && float.IsFinite(real))
                return real;
        }
        catch (InvalidOperationException)
        {
            // It is no number either, or a text with half a character.
        }
        return new Strange(Encoding.UTF8.GetString(JsonMarshal.GetRawUtf8Value(element)));
    }

    static string? TryWrite(string file, Entries entries) => Try(() => SafeFile.Write(file, Format(entries), durable: true));

    // Gives what went wrong.
    static string? Try(Action write)
    {
        try
        {
            write();
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error.Message;
        }
    }

    static ReadOnlySpan<byte> Format(Entries entries)
    {
        var bytes = new ArrayBufferWriter<byte>();
        using var writer = new Utf8JsonWriter(bytes, new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        writer.WriteStartObject();
        foreach (var (key, value) in entries)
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
        writer.Flush();
        return bytes.WrittenSpan;
    }
}
