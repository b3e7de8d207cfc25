using System.Text.Json;
using System.Text.Json.Serialization;

namespace Halvex.Net;

/// <summary>Where the servers are. The game and a backend that runs alone read the same settings.</summary>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
public sealed record ServerAddresses
{
    public const string FileFolder = "hxvz_config";

    /// <summary>The web backend and the game server.</summary>
    public string Host { get; init; } = "127.0.0.1";
    public int WebPort { get; init; } = 26090;
    public int EndlessPort { get; init; } = 20090;

    /// <summary>0 = there is no game server, and the game opens no socket.</summary>
    public int GamePort { get; init; } = 26000;

    /// <summary>Null = <see cref="Host"/>.</summary>
    public string? TestHost { get; init; }
    public int TestPort { get; init; } = 25090;

    /// <summary>The base address of the downloads, ending in a slash. Null = the web backend.</summary>
    public string? FileServer { get; init; }

    public string ShortSegment { get; init; } = "vkzmtpbrlen";
    public string LongSegment { get; init; } = "vkzmtpbrlenj";

    /// <summary>The file that these were read from; null for a backend inside the game.</summary>
    public string? Source { get; private init; }

    /// <summary>The backend runs on this machine, and knows no other players.</summary>
    public bool AreLocal => Of(WebCall.ServerTime).IsLoopback;

    /// <summary>Reads a JSON object with any of the settings; null when there is no such file.</summary>
    /// <exception cref="JsonException">The file holds something else. The message names the file and the mistake.</exception>
    public static ServerAddresses? Load(string file)
    {
        if (!File.Exists(file))
            return null;

        ServerAddresses? read;
        try
        {
            read = JsonSerializer.Deserialize<ServerAddresses>(File.ReadAllText(file), JsonSerializerOptions.Web);
        }
        catch (JsonException error)
        {
            throw new JsonException($"{file}: line {error.LineNumber + 1} can't be read, at {error.Path}.", error);
        }
        return (read == null ? "it holds no settings" : read.Mistake()) is { } mistake
            ? throw new JsonException($"{file}: {mistake}.")
            : read! with { Source = file };
    }

    public string PathOf(WebCall call) => $"/{call.Verb}/houtai/{(call.Segment == AccessSegment.Short ? ShortSegment : LongSegment)}";

    public Uri Of(WebCall call) => new(call.Service switch
    {
        WebService.Endless => $"http://{Host}:{EndlessPort}{PathOf(call)}",
        WebService.Test => $"http://{TestHost ?? Host}:{TestPort}{PathOf(call)}",
        _ => $"http://{Host}:{WebPort}{PathOf(call)}",
    });

    public Uri OfFile(string name) => new($"{FileServer ?? $"http://{Host}:{WebPort}/"}{FileFolder}/{Uri.EscapeDataString(name)}");

    string? Mistake()
    {
        (string Name, int Number)[] ports = [("webPort", WebPort), ("endlessPort", EndlessPort), ("gamePort", GamePort), ("testPort", TestPort)];
        return !IsHost(Host) ? "\"host\" must be a machine's name or address"
            : !IsHost(TestHost ?? Host) ? "\"testHost\" must be a machine's name or address"
            : Array.Find(ports, port => port.Number is < 0 or > ushort.MaxValue).Name is { } name ? $"\"{name}\" must be from 0 to {ushort.MaxValue}"
            : FileServer != null && !IsWebFolder(FileServer) ? "\"fileServer\" must begin with http:// or https:// and end in a slash"
            : ShortSegment == null || LongSegment == null ? "a segment must be a text"
            : null;

        static bool IsHost(string? host) => Uri.CheckHostName(host) != UriHostNameType.Unknown && Uri.TryCreate($"http://{host}:1", UriKind.Absolute, out _);

        static bool IsWebFolder(string text) => Uri.TryCreate(text, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" && text.EndsWith('/');
    }
}
