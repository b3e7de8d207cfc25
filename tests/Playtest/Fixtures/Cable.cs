/*
 * Relays TCP between the game and a backend on the same machine. Each backend port gets a listener
 * of its own, and Addresses names those ports for the game to use. Every accepted connection runs
 * in Join, which carries bytes both ways until one side ends. The shared state decides whether
 * connections pass, lose their next answer or are closed at once.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Halvex.Net;

namespace Halvex.Tests;

/// <summary>The line between the game and its backend, web and socket alike, for a test to cut and to mend.</summary>
public sealed class Cable : IDisposable
{
    enum State { Whole, Frayed, Cut }

    readonly List<TcpListener> ports = [];
    readonly ConcurrentQueue<TcpClient> ends = [];
    /// <summary>
    /// Volatile, since the test sets it while the relay's tasks read it.
    /// </summary>
    volatile State state;

    public Cable(ServerAddresses backend) => Addresses = backend with
    {
        WebPort = Relay(backend.WebPort),
        EndlessPort = Relay(backend.EndlessPort),
        GamePort = Relay(backend.GamePort),
    };

    public ServerAddresses Addresses { get; }

    public bool IsCut => state == State.Cut;

    public void Cut()
    {
        // The state changes before the queue is emptied. Join enqueues first and checks
        // afterwards, so a connection that arrives meanwhile is closed by one or the other.
        state = State.Cut;
        while (ends.TryDequeue(out var end))
            end.Dispose();
    }

    /// <summary>It breaks under the next request: the backend gets that one, and its answer is lost.</summary>
    public void Fray() => state = State.Frayed;

    public void Mend() => state = State.Whole;

    public void Dispose()
    {
        // Listeners go first, so that no new connection is accepted; the failing accept also ends
        // each relay's loop.
        ports.ForEach(port => port.Dispose());
        Cut();
    }

    int Relay(int target)
    {
        // Port 0 lets the system pick a free one, which is read back below.
        var port = new TcpListener(IPAddress.Loopback, 0);
        port.Start();
        ports.Add(port);
        Task.Run(async () =>
        {
            while (true)
                _ = Join(await port.AcceptTcpClientAsync(), target);
        });
        return ((IPEndPoint)port.LocalEndpoint).Port;
    }

    async Task Join(TcpClient caller, int target)
    {
        using TcpClient game = caller, backend = new() { NoDelay = true };
        ends.Enqueue(game);
        if (IsCut)
            return;
        await backend.ConnectAsync(IPAddress.Loopback, target);

        // Kept per connection: once a request has passed while frayed, the first bytes of the
        // answer cut the line before they are written.
        var isAnswerLost = false;
        await Task.WhenAny(
            Carry(game, backend, () => isAnswerLost |= state == State.Frayed),
            Carry(backend, game, () =>
            {
                if (isAnswerLost)
                    Cut();
            }));
    }

    static async Task Carry(TcpClient from, TcpClient to, Action before)
    {
        var bytes = new byte[16 << 10];
        while (await from.GetStream().ReadAsync(bytes) is > 0 and var count)
        {
            before();
            await to.GetStream().WriteAsync(bytes.AsMemory(0, count));
        }
    }
}
