using System.Net;
using System.Text;
using Halvex.Net;

namespace Halvex.Backend;

/// <summary>Answers one HTTP request on each connection: a download, or one of the calls that the game posts.</summary>
/// <remarks>The framework's servers need a tenth of the game's start-up time, or an administrator's leave on Windows.</remarks>
sealed class WebServer(ServerAddresses addresses, Package package, WebApi api)
{
    const string Downloads = $"/{ServerAddresses.FileFolder}/";
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    readonly Dictionary<string, Func<WebRequest, string>> calls = api.Calls.ToDictionary(call => addresses.PathOf(call.Key), call => call.Value);

    public async Task Serve(Stream connection, CancellationToken closing)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(closing);
        patience.CancelAfter(Patience);
        try
        {
            var (type, body) = Answer(await WebRequest.Read(connection, patience.Token));
            await Write(connection, HttpStatusCode.OK, type, body, patience.Token);
        }
        catch (Refusal refusal)
        {
            await Write(connection, refusal.Status, "text/plain", [], patience.Token);
        }
    }

    (string Type, byte[] Body) Answer(WebRequest request) => request.Method switch
    {
        "POST" when calls.TryGetValue(request.Path, out var call) => ("application/json; charset=utf-8", Encoding.UTF8.GetBytes(call(request))),
        "GET" when request.Path.StartsWith(Downloads) && package.Read(Uri.UnescapeDataString(request.Path[Downloads.Length..])) is { } file =>
            ("application/octet-stream", file),
        _ => throw new Refusal(HttpStatusCode.NotFound),
    };

    static async Task Write(Stream connection, HttpStatusCode status, string type, byte[] body, CancellationToken patience)
    {
        var head = $"HTTP/1.1 {(int)status} {status}\r\nContent-Type: {type}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
        await connection.WriteAsync(Encoding.ASCII.GetBytes(head), patience);
        await connection.WriteAsync(body, patience);
    }
}
