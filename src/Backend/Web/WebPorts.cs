using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Halvex.Backend;

/// <summary>The ports on which HTTP is served, and what a caller may take of them.</summary>
/// <remarks>Kestrel without a host around it: that starts sooner, and leaves signals and the console to the game.</remarks>
sealed class WebPorts : IDisposable
{
    const int LongestHead = 8 << 10, LeastBytesASecond = 8 << 10;
    static readonly TimeSpan Grace = TimeSpan.FromSeconds(5);

    readonly KestrelServer server;
    readonly Dictionary<int, ListenOptions> listening = [];
    readonly Places places = new(all: 1024, ofOneAddress: 256);

    /// <exception cref="IOException">A port is taken.</exception>
    public WebPorts(IPAddress at, IEnumerable<int> ports, WebServer web)
    {
        var options = new KestrelServerOptions { AddServerHeader = false };
        var limits = options.Limits;
        limits.MaxRequestHeadersTotalSize = LongestHead;
        limits.KeepAliveTimeout = limits.RequestHeadersTimeout = Grace;
        limits.MinRequestBodyDataRate = limits.MinResponseDataRate = new(LeastBytesASecond, Grace);
        foreach (var port in ports.Distinct())
        {
            options.Listen(at, port, listen =>
            {
                (listening[port], listen.Protocols) = (listen, HttpProtocols.Http1);
                listen.Use(next => connection => Admit(connection, next));
            });
        }

        var sockets = new SocketTransportFactory(Options.Create(new SocketTransportOptions()), NullLoggerFactory.Instance);
        server = new(Options.Create(options), sockets, NullLoggerFactory.Instance);
        Task.Run(() => server.StartAsync(web, CancellationToken.None)).GetAwaiter().GetResult();
    }

    /// <summary>The port that is served for the one asked for: another only for 0, which asks for any free one.</summary>
    public int this[int asked] => listening[asked].IPEndPoint!.Port;

    public void Dispose() => Task.Run(server.Dispose).Wait();

    async Task Admit(ConnectionContext connection, ConnectionDelegate serve)
    {
        using var place = places.Take(((IPEndPoint)connection.RemoteEndPoint!).Address, connection.Abort);
        await serve(connection);
    }
}
