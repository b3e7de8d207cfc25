using System.Text;
using System.Text.Json;
using Halvex.Net;

namespace Halvex;

/// <summary>Sends requests to the web backend. A reply arrives on a later frame; null stands for any failure, which is logged.</summary>
public class WebBackend(ServerAddresses servers, string deviceId)
{
    // A proxy of the player's system could not reach a backend on this machine.
    static readonly Lazy<HttpClient> Near = new(() => Client(useProxy: false)), Far = new(() => Client(useProxy: true));

    static readonly WebCall[] DeclaredPlainText = [WebCall.ResourceList, WebCall.AccountOpen, WebCall.SaveDownload, WebCall.TestRankList];

    public ServerAddresses Servers => servers;

    /// <summary>Posts a form, and gives the text of the reply.</summary>
    public async Task<string?> Post(WebCall call, params (string Name, object Value)[] form)
    {
        var request = new HttpRequestMessage(HttpMethod.Post, servers.Of(call))
        {
            Content = new FormUrlEncodedContent(form.Select(field => KeyValuePair.Create(field.Name, $"{field.Value}"))),
        };
        if (DeclaredPlainText.Contains(call))
            request.Content.Headers.ContentType = new("text/plain");
        DeviceSecret.Sign(request, deviceId);

        return await Send(request, call.Verb) is { } reply ? Encoding.UTF8.GetString(reply) : null;
    }

    /// <summary>Posts a form, and reads the reply as a record.</summary>
    public async Task<T?> Post<T>(WebCall call, params (string Name, object Value)[] form) where T : class
    {
        try
        {
            return await Post(call, form) is { } reply ? RecordJson.Read<T>(reply) : null;
        }
        catch (JsonException)
        {
            Log.Warning($"{call.Verb}: the reply can't be read.");
            return null;
        }
    }

    public Task<byte[]?> Download(Uri file) => Send(new(HttpMethod.Get, file), file.Segments[^1]);

    // Forms and replies hold the player's secrets, so the log gets only their lengths.
    static async Task<byte[]?> Send(HttpRequestMessage request, string what)
    {
        try
        {
            var reply = await World.Reply(Task.Run(() => Exchange(request)));
            Log.Info($"{what}: {reply.Length} bytes");
            return reply;
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            Log.Warning($"{what}: {error.Message}");
            return null;
        }
    }

    static async Task<byte[]> Exchange(HttpRequestMessage request)
    {
        using (request)
        {
            using var response = await (request.RequestUri!.IsLoopback ? Near : Far).Value.SendAsync(request);
            return await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync();
        }
    }

    static HttpClient Client(bool useProxy) =>
        new(new SocketsHttpHandler { UseProxy = useProxy, ConnectTimeout = TimeSpan.FromSeconds(5) })
        {
            Timeout = TimeSpan.FromSeconds(30),
            MaxResponseContentBufferSize = 64 << 20,
        };
}
