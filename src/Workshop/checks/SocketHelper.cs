using System.Buffers.Binary;
using System.Net.Sockets;
using System.Text;
using Halvex.Net.DavirEROVI;

namespace Halvex.Workshop;

/// <summary>A test client that connects once, sends frames, and logs how each reply begins. Nobody waits for it, and nothing is tried again.</summary>
public sealed class SocketHelper
{
    public const int Port = 22000;

    const int HeadSize = 6, BufferSize = 4096, LoggedBytes = 12;

    static SocketHelper? socketHelper;

    readonly TimeSpan patience;
    Socket? socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);

    // The connection, and then each send after the one before.
    Task work;

    SocketHelper(string host, int port, TimeSpan patience)
    {
        (socketHelper, this.patience) = (this, patience);
        work = Task.Run(() => Connect(host, port));
    }

    /// <summary>The first call says where it connects to, and how long a connection or a send may take.</summary>
    public static SocketHelper GetInstance(string host, int port, TimeSpan? patience = null) => socketHelper ?? new(host, port, patience ?? TimeSpan.FromSeconds(5));

    /// <summary>Closes the shared client, and makes room for another.</summary>
    public static void Dismiss() => Interlocked.Exchange(ref socketHelper, null)?.Closed();

    /// <summary>The frame: its whole length, the command and the text's length in 16 bits each, then the text.</summary>
    /// <exception cref="ArgumentException">The text does not fit those lengths.</exception>
    public static byte[] send(int command, string text)
    {
        var payload = Encoding.UTF8.GetBytes(text);
        return payload.Length + HeadSize <= ushort.MaxValue
            ? [.. short2Byte(payload.Length + HeadSize), .. short2Byte(command), .. short2Byte(payload.Length), .. payload]
            : throw new ArgumentException($"{payload.Length} bytes don't fit a frame.", nameof(text));
    }

    public static byte[] short2Byte(int value) => [(byte)(value >> 8), (byte)value];

    public static short byte2Short(byte[] bytes) => BinaryPrimitives.ReadInt16BigEndian(bytes);

    public void SendMessage(byte[] bytes) => work = work.ContinueWith(_ => Send(bytes), TaskScheduler.Default).Unwrap();

    /// <summary>Sends it here, and to the game's own server if the game has one.</summary>
    public void SendCmd(IWriteMessage request)
    {
        var frame = new Message(request).ToBytes();
        SendMessage(frame);
        HalvexManager.instance?.netMgr.Service?.SendCmd(frame);
    }

    public void Closed()
    {
        using var closing = Interlocked.Exchange(ref socket, null);
        try
        {
            if (closing is { Connected: true })
                closing.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException)
        {
            // The peer was quicker.
        }
    }

    async Task Connect(string host, int port)
    {
        if (socket is not { } own)
            return;
        try
        {
            await own.ConnectAsync(host, port).WaitAsync(patience);
            ConnectCallback();
            new Thread(() => ReceiveSorket(own)) { IsBackground = true }.Start();
        }
        catch (TimeoutException)
        {
            Fail("connect Time Out");
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            Fail("Failed to clientSocket server.");
        }
    }

    void ReceiveSorket(Socket own)
    {
        try
        {
            while (own.Connected)
            {
                var buffer = new byte[BufferSize];
                if (own.Receive(buffer) <= 0)
                {
                    Closed();
                    return;
                }
                foreach (var value in buffer[..LoggedBytes])
                    Log.Info(" bytes " + value);
            }
            Fail("Failed to clientSocket server.");
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            Fail("Failed to clientSocket error." + error.Message);
        }
    }

    async Task Send(byte[] bytes)
    {
        if (socket is not { Connected: true } own)
        {
            Fail(socket == null ? "Failed to clientSocket error." : "socket.Close()");
            return;
        }
        try
        {
            await own.SendAsync(bytes).WaitAsync(patience);
            SendCallback();
        }
        catch (TimeoutException)
        {
            Fail("Failed to SendMessage server.");
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            Log.Warning("send message error");
        }
    }

    static void ConnectCallback() => Log.Info("connect success");

    static void SendCallback() => Log.Info("send success");

    void Fail(string why)
    {
        Closed();

        // One that was dismissed has nobody left to tell.
        if (this == socketHelper)
            Log.Warning(why);
    }
}
