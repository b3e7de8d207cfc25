using System.Net;
using System.Net.Sockets;
using Halvex.Net;
using static Halvex.NetService;

namespace Halvex;

/// <summary>Whoever takes the frames of a connection.</summary>
public interface IAnalysisData
{
    void AnalySisData(byte[] data);
}

/// <summary>Whoever wants to know that a server's address leads nowhere. He is told away from the game's thread.</summary>
public interface INetWorkSocketException
{
    void OnIPParseException(string error);
}

/// <summary>One TCP connection, used once. It connects and listens away from the game's thread, and none of its methods ever waits.</summary>
public sealed class ClientSocket(string connectip, int connectport)
{
    const AddressFamily connecttype = AddressFamily.InterNetwork;

    static readonly TimeSpan TimeToConnect = TimeSpan.FromSeconds(5);

    readonly Socket tcpClient = new(connecttype, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
    readonly __Buffer receiveBufferPool = new();
    volatile bool connected, isListening;
    volatile string? failure;

    public bool IsConnectionSuccessful { get => connected; set => connected = value; }

    /// <summary>Gets each frame, on another thread. If it throws, the connection has failed.</summary>
    public IAnalysisData IANA { get; set; }

    public INetWorkSocketException? NetWorkException { get; set; }

    /// <summary>The first thing that went wrong, after which the connection is of no more use. Empty while all is well.</summary>
    public string SocketError => failure ?? "";

    public void ConnectToServer()
    {
        isListening = true;
        Task.Run(async () =>
        {
            if (await Connect())
                await Listening();
        });
    }

    /// <summary>Whether the connection took the frame.</summary>
    public bool Send(byte[] frame)
    {
        if (!connected || !isListening || failure != null)
            return false;

        // When the system has no room for it, the server has long stopped reading.
        if (tcpClient.Send(frame, SocketFlags.None, out var outcome) == frame.Length)
            return true;
        Fail(WriteFailure, $"发送数据发生异常{outcome}");
        return false;
    }

    public void DownConnect()
    {
        isListening = false;
        tcpClient.Dispose();
    }

    async Task<bool> Connect()
    {
        try
        {
            using var patience = new CancellationTokenSource(TimeToConnect);
            await tcpClient.ConnectAsync(await ParseIP(patience.Token), connectport, patience.Token);
            tcpClient.Blocking = false;
            tools.DebugLog("Connect Server Successed!");
            connected = true;
        }
        catch (Exception error)
        {
            Fail(WhyNotConnected(error), "与服务器连接失败，原因:" + error.Message);
        }
        return connected;
    }

    // Besides an address in figures, a name will do.
    async Task<IPAddress[]> ParseIP(CancellationToken patience)
    {
        try
        {
            return await Dns.GetHostAddressesAsync(connectip, connecttype, patience);
        }
        catch (SocketException error)
        {
            tools.DebugLog("Socket error" + error.Message);
            NetWorkException?.OnIPParseException(error.Message);
            throw;
        }
    }

    async Task Listening()
    {
        var reason = "the server hung up";
        try
        {
            await foreach (var frame in receiveBufferPool.Frames(ReceiveData))
                IANA.AnalySisData(frame);
        }
        catch (Exception error)
        {
            reason = error.Message;
        }
        Fail(ReadFailure, "Socket receive data failure, Reason:" + reason);
    }

    ValueTask<int> ReceiveData(Memory<byte> chunk) => tcpClient.ReceiveAsync(chunk);

    void Fail(string text, string detail)
    {
        if (isListening && Interlocked.CompareExchange(ref failure, text, null) == null)
            tools.DebugLog(detail);
    }
}
