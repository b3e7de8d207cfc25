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
    const int MostConnections = 128, MostOfOneAddress = 16, LongestHead = 8 << 10, LeastBytesASecond = 8 << 10;
    static readonly TimeSpan Grace = TimeSpan.FromSeconds(5);

    readonly KestrelServer server;
    readonly Dictionary<int, ListenOptions> listening = [];
    readonly List<ConnectionContext> connections = [];

    /// <exception cref="IOException">A port is taken.</exception>
    public WebPorts(IPAddress at, IEnumerable<int> ports, WebServer web)
    {
        var options = new KestrelServerOptions { AddServerHeader = false };
        var limits = options.Limits;
        (limits.MaxConcurrentConnections, limits.MaxRequestHeadersTotalSize) = (MostConnections, LongestHead);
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

    // The newest connection of an address ends its oldest, so that whoever stalls holds up nobody, not even his neighbour.
    async Task Admit(ConnectionContext connection, ConnectionDelegate serve)
    {
        lock (connections)
        {
            connections.Add(connection);
            if (connections.FindAll(other => AddressOf(other).Equals(AddressOf(connection))) is { Count: > MostOfOneAddress } same)
            {
                connections.Remove(same[0]);
                same[0].Abort();
            }
        }
        try
        {
            await serve(connection);
        }
        finally
        {
            lock (connections)
                connections.Remove(connection);
        }
    }

    static IPAddress AddressOf(ConnectionContext connection) => ((IPEndPoint)connection.RemoteEndPoint!).Address;
}
