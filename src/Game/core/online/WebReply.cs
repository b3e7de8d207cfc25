using System.Text.Json;
using System.Text.Json.Nodes;

namespace Halvex;

/// <summary>Reads the backend's listings, in which a number may come as a text, and "list" is a text that holds JSON again.</summary>
public static class WebReply
{
    /// <summary>What <paramref name="read"/> makes of the reply; null when none came or any of it is broken.</summary>
    public static T? Read<T>(string? text, Func<JsonNode?, T> read) where T : class
    {
        if (text == null)
            return null;
        try
        {
            var reply = JsonNode.Parse(text);
            reply.Number("result");
            return read(reply);
        }
        catch (Exception error)
            when (error is JsonException or FormatException or OverflowException or InvalidOperationException or ArgumentException)
        {
            Log.Warning("A reply of the backend can't be read.");
            return null;
        }
    }

    public static int Number(this JsonNode? parent, string name) => int.Parse(parent.Word(name));

    public static string Word(this JsonNode? parent, string name) => $"{parent?[name]}";

    public static JsonNode? Listing(this JsonNode? reply) => JsonNode.Parse(reply.Word("list"));

    public static JsonArray Elements(this JsonNode? list) => list as JsonArray ?? throw new FormatException();
}
