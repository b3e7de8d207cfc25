using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using System.Threading.Channels;
using Halvex.Net;
using Halvex.Net.DavirEROVI;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Backend;

/// <summary>One game's connection. It is closed when the game doesn't log in, floods the server, or stops reading.</summary>
sealed class Session(Stream connection, CancellationToken serverClosing) : IDisposable
{
    const int MostFramesASecond = 200, MostFramesUnsent = 512;
    static readonly TimeSpan TimeToLogIn = TimeSpan.FromSeconds(15);

    readonly CancellationTokenSource closing = CancellationTokenSource.CreateLinkedTokenSource(serverClosing);
    readonly Channel<byte[]> outbox = Channel.CreateBounded<byte[]>(MostFramesUnsent);
    long secondStart;
    int framesThisSecond;

    /// <summary>0 until the login.</summary>
    public int Account { get; private set; }
    public string Name { get; private set; } = "";

    public string Id { get; } = RandomNumberGenerator.GetHexString(16);

    /// <summary>Whoever has restored a copy shows the pass that came with it; everybody else, the last session that he remembers.</summary>
    public string Pass { get; set; } = "";

    // Whoever asked for a list hears of its changes.
    public bool WatchesLots { get; set; }
    public bool WatchesRace { get; set; }

    public void LogIn(int account, string name)
    {
        (Account, Name) = (account, Names.Clean(name));
        closing.CancelAfter(Timeout.Infinite);
    }

    /// <summary>Never waits.</summary>
    public void Send(byte[] frame)
    {
        if (!outbox.Writer.TryWrite(frame))
            HangUp();
    }

    public void HangUp() => connection.Dispose();

    /// <summary>Hands each request to <paramref name="answer"/>, until either side ends the connection.</summary>
    public async Task Run(Action<Session, Packet> answer)
    {
        closing.CancelAfter(TimeToLogIn);
        Task[] both = [Receive(answer), Transmit()];
        await Task.WhenAny(both);
        await closing.CancelAsync();
        await Task.WhenAll(both);
    }

    public void Dispose() => closing.Dispose();

    async Task Receive(Action<Session, Packet> answer)
    {
        await foreach (var frame in new __Buffer().Frames(chunk => connection.ReadAsync(chunk, closing.Token)))
        {
            if (IsFlooding())
                return;
            if (Parse(frame) is { } request)
                answer(this, request);
        }
    }

    async Task Transmit()
    {
        await foreach (var frame in outbox.Reader.ReadAllAsync(closing.Token))
            await connection.WriteAsync(frame, closing.Token);
    }

    bool IsFlooding()
    {
        if (Stopwatch.GetElapsedTime(secondStart).TotalSeconds >= 1)
            (secondStart, framesThisSecond) = (Stopwatch.GetTimestamp(), 0);
        return ++framesThisSecond > MostFramesASecond;
    }

    static Packet? Parse(byte[] frame)
    {
        try
        {
            return Catalogue.ReadFromGame(new(frame));
        }
        catch (Exception error) when (error is OutOfBoundException or InvalidStringException or DecoderFallbackException)
        {
            return null;
        }
    }
}
