using System.Buffers;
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

    volatile string? failure;

    /// <summary>Where the file was kept because it could not be read; null when it could.</summary>
    public string? Unreadable { get; private set; }

    /// <summary>The copy of the last good start was read in its place.</summary>
    public bool FellBack { get; private set; }

    /// <summary>Why the latest write failed; null when it did not.</summary>
    public string? Failure => failure;

    string LastGood => path + ".good";

    /// <summary>Without a file the game is new, whatever copies there are: that is how one starts over.</summary>
    public Entries Read()
    {
        if (!File.Exists(path))
            return [];
        if (Parse(path) is { } entries)
            return entries;

        Unreadable = FreeName("unreadable");
        File.Copy(path, Unreadable);
        Log.Warning($"The saved game can't be read; it is kept as {Unreadable}.");

        var earlier = File.Exists(LastGood) ? Parse(LastGood) : null;
        FellBack = earlier != null;
        return earlier ?? [];
    }

    /// <summary>However long the disk refuses, the log gets one line when it begins and one when it ends.</summary>
    public bool Write(Entries entries)
    {
        var (before, now) = (failure, TryWrite(path, entries));
        if (before == null && now != null)
            Log.Warning("The game could not be saved, and will try again: " + now);
        else if (before != null && now == null)
            Log.Info("The game is saved again.");
        failure = now;
        return now == null;
    }

    public void WriteLastGood(Entries entries) => TryWrite(LastGood, entries);

    public bool WriteReplaced(Entries entries) => TryWrite(FreeName("replaced"), entries) == null;

    string FreeName(string reason) => Preferences.FreeName($"{path}.{reason}", File.Exists);

    static Entries? Parse(string file)
    {
        try
        {
            // Read as a text, it may begin with the byte-order mark of some editor.
            using var document = JsonDocument.Parse(File.ReadAllText(file));
            return [.. document.RootElement.EnumerateObject().Select(member => KeyValuePair.Create(member.Name, ValueOf(member.Value)))];
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return null;
        }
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

    // Gives what went wrong.
    static string? TryWrite(string file, Entries entries)
    {
        try
        {
            SafeFile.Write(file, Format(entries), durable: true);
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
