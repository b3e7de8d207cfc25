using System.Collections.Specialized;
using System.Net;
using System.Text;
using System.Web;
using Halvex.Net;

namespace Halvex.Backend;

/// <summary>A request that the backend turns down, with the status that says why.</summary>
sealed class Refusal(HttpStatusCode status) : Exception(status.ToString())
{
    public HttpStatusCode Status => status;
}

/// <summary>As much of an HTTP request as the game sends: a path, the device's secret and a form.</summary>
sealed class WebRequest(string method, string path, string secret, NameValueCollection form)
{
    const int LongestHead = 8 << 10, LongestSmallBody = 16 << 10, LongestBody = 8 << 20, MostFields = 16;

    // Only cloud saves are large. They take turns, so that callers who never finish theirs can't use up the memory.
    static readonly SemaphoreSlim RoomForLargeBodies = new(8);

    public string Method => method;
    public string Path => path;
    public string Secret => DeviceSecret.IsWellFormed(secret) ? secret : throw new Refusal(HttpStatusCode.Unauthorized);

    public string Text(string field) => form[field] ?? throw new Refusal(HttpStatusCode.BadRequest);

    public int Number(string field) => int.TryParse(Text(field), out var number) ? number : throw new Refusal(HttpStatusCode.BadRequest);

    public static async Task<WebRequest> Read(Stream connection, CancellationToken patience)
    {
        var stream = new BufferedStream(connection);
        var head = await ReadHead(stream, patience);
        if (head[0].Split(' ') is not [var method, var path, "HTTP/1.1" or "HTTP/1.0"])
            throw new Refusal(HttpStatusCode.BadRequest);
        if (Header(head, "Transfer-Encoding") != null || !uint.TryParse(Header(head, "Content-Length") ?? "0", out var length))
            throw new Refusal(HttpStatusCode.LengthRequired);
        if (length > LongestBody)
            throw new Refusal(HttpStatusCode.RequestEntityTooLarge);

        var body = await (length > LongestSmallBody ? ReadLargeBody(stream, length, patience) : ReadBody(stream, length, patience));
        if (body.AsSpan().Count('&') >= MostFields)
            throw new Refusal(HttpStatusCode.BadRequest);

        var secret = Header(head, "Authorization")?.Split(' ') is [DeviceSecret.Scheme, var token] ? token : "";
        return new(method, path, secret, HttpUtility.ParseQueryString(body));
    }

    static async Task<string[]> ReadHead(Stream stream, CancellationToken patience)
    {
        var head = new byte[LongestHead];
        for (var length = 1; length <= head.Length; length++)
        {
            await stream.ReadExactlyAsync(head, length - 1, 1, patience);
            if (head.AsSpan(0, length).EndsWith("\r\n\r\n"u8))
                return Encoding.ASCII.GetString(head, 0, length).Split("\r\n");
        }
        throw new Refusal(HttpStatusCode.RequestHeaderFieldsTooLarge);
    }

    static async Task<string> ReadLargeBody(Stream stream, uint length, CancellationToken patience)
    {
        await RoomForLargeBodies.WaitAsync(patience);
        try
        {
            return await ReadBody(stream, length, patience);
        }
        finally
        {
            RoomForLargeBodies.Release();
        }
    }

    static async Task<string> ReadBody(Stream stream, uint length, CancellationToken patience)
    {
        var body = new byte[length];
        await stream.ReadExactlyAsync(body, patience);
        return Encoding.UTF8.GetString(body);
    }

    static string? Header(string[] head, string name) =>
        head.FirstOrDefault(line => line.StartsWith(name + ':', StringComparison.OrdinalIgnoreCase))?[(name.Length + 1)..].Trim();
}
