using System.Net;
using System.Net.Sockets;

namespace Halvex.Workshop;

/// <summary>Stands in for the test host: it sends its one caller back whatever he sends.</summary>
public sealed class EchoServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public EchoServer()
    {
        listener.Start();
        Port = ((IPEndPoint)listener.LocalEndpoint).Port;
        Task.Run(Serve);
    }

    public int Port { get; }

    public void Dispose() => listener.Dispose();

    async Task Serve()
    {
        try
        {
            using var caller = await listener.AcceptTcpClientAsync();
            await caller.GetStream().CopyToAsync(caller.GetStream());
        }
        catch (Exception error) when (error is SocketException or IOException or InvalidOperationException)
        {
            // The page or the caller has gone.
        }
    }
}
