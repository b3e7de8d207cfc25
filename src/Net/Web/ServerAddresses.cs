using System.Text.Json;

namespace Halvex.Net;

/// <summary>Where the servers are. The game and a backend that runs alone read the same settings.</summary>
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

    /// <summary>Reads a JSON object with any of the settings; null when there is no such file.</summary>
    /// <exception cref="JsonException">The file holds something else.</exception>
    public static ServerAddresses? Load(string file) =>
        File.Exists(file) ? JsonSerializer.Deserialize<ServerAddresses>(File.ReadAllText(file), JsonSerializerOptions.Web) : null;

    public string PathOf(WebCall call) => $"/{call.Verb}/houtai/{(call.Segment == AccessSegment.Short ? ShortSegment : LongSegment)}";

    public Uri Of(WebCall call) => new(call.Service switch
    {
        WebService.Endless => $"http://{Host}:{EndlessPort}{PathOf(call)}",
        WebService.Test => $"http://{TestHost ?? Host}:{TestPort}{PathOf(call)}",
        _ => $"http://{Host}:{WebPort}{PathOf(call)}",
    });

    public Uri OfFile(string name) => new($"{FileServer ?? $"http://{Host}:{WebPort}/"}{FileFolder}/{Uri.EscapeDataString(name)}");
}
