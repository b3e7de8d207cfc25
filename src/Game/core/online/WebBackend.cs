using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using Halvex.Net;

namespace Halvex;

/// <summary>Sends requests to the web backend. A reply arrives on a later frame; null stands for any failure, which is logged.</summary>
public class WebBackend(ServerAddresses servers, string deviceId)
{
    const int LargestReply = 64 << 20;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    // A proxy of the player's system could not reach a backend on this machine.
    static readonly Lazy<HttpClient> Near = new(() => Client(useProxy: false)), Far = new(() => Client(useProxy: true));

    static readonly WebCall[] DeclaredPlainText = [WebCall.ResourceList, WebCall.AccountOpen, WebCall.SaveDownload, WebCall.TestRankList];

    int underWay;

    public ServerAddresses Servers => servers;

    /// <summary>A reply is still to come.</summary>
    public bool IsBusy => underWay > 0;

    /// <summary>The share of the latest download that is here.</summary>
    public float Arrived { get; private set; }

    /// <summary>Posts a form, and gives the text of the reply.</summary>
    public async Task<string?> Post(WebCall call, params (string Name, object Value)[] form)
    {
        var request = new HttpRequestMessage(HttpMethod.Post, servers.Of(call))
        {
            Content = new FormUrlEncodedContent(form.Select(field => KeyValuePair.Create(field.Name, $"{field.Value}"))),
        };
        if (DeclaredPlainText.Contains(call))
            request.Content.Headers.ContentType = new("text/plain");
        DeviceSecret.Sign(request, call.Service == WebService.Test && servers.TestHost is { } other ? DeviceSecret.For(other, deviceId) : deviceId);

        return await Send(() => Exchange(request), call.Verb) is { } reply ? Encoding.UTF8.GetString(reply) : null;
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

    public Task<byte[]?> Download(Uri file) => Send(() => Fetch(file), file.Segments[^1]);

    // Forms and replies hold the player's secrets, so the log gets only their lengths.
    async Task<byte[]?> Send(Func<Task<byte[]>> exchange, string what)
    {
        underWay++;
        try
        {
            var reply = await World.Reply(Task.Run(exchange));
            Log.Info($"{what}: {reply.Length} bytes");
            return reply;
        }
        // The bare SocketException comes from a server that hangs up as soon as it has picked up.
        catch (Exception error) when (error is HttpRequestException or SocketException or IOException or OperationCanceledException)
        {
            Log.Warning($"{what}: {error.Message}");
            return null;
        }
        finally
        {
            underWay--;
        }
    }

    static async Task<byte[]> Exchange(HttpRequestMessage request)
    {
        using (request)
        {
            using var response = await ClientFor(request.RequestUri!).SendAsync(request);
            return await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync();
        }
    }

    // Read piece by piece, so that a bar can follow.
    async Task<byte[]> Fetch(Uri file)
    {
        Arrived = 0;
        using var limit = new CancellationTokenSource(Patience);
        using var response = await ClientFor(file).GetAsync(file, HttpCompletionOption.ResponseHeadersRead, limit.Token);
        using var content = response.EnsureSuccessStatusCode().Content;
        using var stream = await content.ReadAsStreamAsync(limit.Token);
        using var bytes = new MemoryStream();
        var piece = new byte[1 << 16];
        while (await stream.ReadAsync(piece, limit.Token) is > 0 and var length)
        {
            bytes.Write(piece, 0, length);
            if (bytes.Length > LargestReply)
                throw new IOException("The file is too large.");
            Arrived = (float)bytes.Length / (content.Headers.ContentLength ?? LargestReply);
        }
        return bytes.ToArray();
    }

    static HttpClient ClientFor(Uri address) => (address.IsLoopback ? Near : Far).Value;

    static HttpClient Client(bool useProxy) =>
        new(new SocketsHttpHandler { UseProxy = useProxy, ConnectTimeout = TimeSpan.FromSeconds(5), ConnectCallback = Connect })
        {
            Timeout = Patience,
            MaxResponseContentBufferSize = LargestReply,
        };

    // A name may lead to IPv6 first, where a firewall leaves the game waiting. The backend listens on IPv4, so that comes first.
    static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken patience)
    {
        var addresses = await Dns.GetHostAddressesAsync(context.DnsEndPoint.Host, patience);
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync([.. addresses.OrderBy(address => address.AddressFamily)], context.DnsEndPoint.Port, patience);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
