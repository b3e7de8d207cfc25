using System.Net.Sockets;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Tests;

/// <summary>One end of a game connection, worked by hand. Whatever doesn't come within a minute fails the test.</summary>
public sealed class TestPeer(TcpClient client) : IDisposable
{
    readonly NetworkStream stream = Patient(client.GetStream());
    readonly List<Packet> unread = [];

    public void Send(Packet message) => Send(new Message(message).ToBytes());

    public void Send(byte[] bytes) => stream.Write(bytes);

    public T Ask<T>(Packet request) where T : Packet
    {
        Send(request);
        return Expect<T>();
    }

    /// <summary>The next message of that kind; others wait for their turn.</summary>
    public T Expect<T>() where T : Packet
    {
        while (!unread.OfType<T>().Any())
            unread.Add(Receive());
        var found = unread.FindIndex(message => message is T);
        var expected = (T)unread[found];
        unread.RemoveAt(found);
        return expected;
    }

    /// <summary>All of that kind that the server has sent.</summary>
    public List<T> Heard<T>() where T : Packet
    {
        Ask<SC_PlayerInfo>(new CS_PlayerInfo());
        var heard = unread.OfType<T>().ToList();
        unread.RemoveAll(message => message is T);
        return heard;
    }

    public void ExpectHangUp()
    {
        try
        {
            stream.CopyTo(Stream.Null);
        }
        catch (IOException error) when (error.InnerException is SocketException { SocketErrorCode: not SocketError.TimedOut })
        {
            // Hung up on what we were still sending.
        }
    }

    public byte[] Read(int count)
    {
        var bytes = new byte[count];
        stream.ReadExactly(bytes);
        return bytes;
    }

    public void Dispose() => client.Dispose();

    Packet Receive()
    {
        var length = Read(2);
        byte[] frame = [.. length, .. Read((length[0] << 8 | length[1]) - 2)];
        return (Catalogue.ReadFromServer(new(frame)) ?? Catalogue.ReadFromGame(new(frame)))!;
    }

    static NetworkStream Patient(NetworkStream stream)
    {
        stream.ReadTimeout = stream.WriteTimeout = 60_000;
        return stream;
    }
}
