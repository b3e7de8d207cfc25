using System.Buffers.Binary;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Net;

/// <summary>Collects the bytes of one connection, however they arrive, and cuts whole frames from them.</summary>
public sealed class __Buffer
{
    byte[] buffer = new byte[1024];
    int readIndex, writeIndex;

    Span<byte> Unread => buffer.AsSpan(readIndex..writeIndex);

    /// <summary>The frames of the connection, until the peer closes it.</summary>
    /// <exception cref="InvalidDataException">A length that no frame can have: there is no telling where the next one starts.</exception>
    public async IAsyncEnumerable<byte[]> Frames(Func<Memory<byte>, ValueTask<int>> receive)
    {
        var chunk = new byte[512];
        while (await receive(chunk).ConfigureAwait(false) is > 0 and var size)
        {
            Write(chunk.AsSpan(0, size));
            while (GetBytePackage() is { } frame)
                yield return frame;
        }
    }

    void Write(ReadOnlySpan<byte> bytes)
    {
        if (writeIndex + bytes.Length > buffer.Length)
            MakeRoom(bytes.Length);
        bytes.CopyTo(buffer.AsSpan(writeIndex));
        writeIndex += bytes.Length;
    }

    void MakeRoom(int size)
    {
        var target = Unread.Length + size > buffer.Length ? new byte[size + 2 * buffer.Length] : buffer;
        Unread.CopyTo(target);
        (buffer, readIndex, writeIndex) = (target, 0, writeIndex - readIndex);
    }

    byte[]? GetBytePackage()
    {
        if (Unread.Length < sizeof(short))
            return null;
        var length = ReadShort();
        if (length < Message.HeadSize)
            throw new InvalidDataException($"No frame is {length} bytes long.");
        return length > Unread.Length ? null : RemoveBytes(length);
    }

    short ReadShort() => BinaryPrimitives.ReadInt16BigEndian(Unread);

    byte[] RemoveBytes(int length)
    {
        var frame = Unread[..length].ToArray();
        readIndex += length;
        return frame;
    }
}
