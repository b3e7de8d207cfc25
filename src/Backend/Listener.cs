using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Halvex.Backend;

/// <summary>A TCP port that serves each connection by itself: whatever goes wrong on one ends that one only.</summary>
sealed class Listener : IDisposable
{
    readonly TcpListener port;
    readonly Places places = new(all: 4000, ofOneAddress: 256);
    readonly Func<Stream, CancellationToken, Task> serve;
    readonly Action<Exception> report;
    readonly CancellationTokenSource closing = new();
    readonly ConcurrentDictionary<Task, bool> serving = [];
    readonly Task accepting;

    /// <exception cref="SocketException">The port is taken.</exception>
    public Listener(IPEndPoint at, Func<Stream, CancellationToken, Task> serve, Action<Exception> report)
    {
        (port, this.serve, this.report) = (new(at), serve, report);
        if (at.Address.Equals(IPAddress.IPv6Any))
            port.Server.DualMode = true;    // "::" means every address, as it does to the web's ports
        port.Start();
        accepting = Task.Run(Accept);
    }

    public int Port => ((IPEndPoint)port.LocalEndpoint).Port;

    public void Dispose()
    {
        closing.Cancel();
        accepting.Wait();
        port.Dispose();
        Task.WaitAll(serving.Keys);
    }

    async Task Accept()
    {
        while (!closing.IsCancellationRequested)
        {
            try
            {
                var socket = await port.AcceptSocketAsync(closing.Token);
                var task = Task.Run(() => Serve(socket));
                serving[task] = true;
                _ = task.ContinueWith(done => serving.TryRemove(done, out _));
            }
            catch (Exception error) when (error is SocketException or OperationCanceledException)
            {
                // Out of handles, or the caller has left already: neither is worth a spinning core.
                await Task.Delay(10, closing.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            }
        }
    }

    async Task Serve(Socket socket)
    {
        try
        {
            socket.NoDelay = true;
            using var place = places.Take(((IPEndPoint)socket.RemoteEndPoint!).Address, socket.Dispose);
            await serve(new NetworkStream(socket, ownsSocket: true), closing.Token);
        }
        catch (Exception error) when (error is IOException or SocketException or InvalidDataException)
        {
            // The peer left or talked nonsense.
        }
        catch (Exception error) when (error is OperationCanceledException or ObjectDisposedException)
        {
            // Our side hung up.
        }
        catch (Exception error)
        {
            report(error);
        }
        finally
        {
            socket.Dispose();
        }
    }
}
