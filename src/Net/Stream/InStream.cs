using static System.Buffers.Binary.BinaryPrimitives;

namespace Halvex.Net.DavirEROVI;

/// <summary>The writer: values go in.</summary>
public sealed class InStream() : BaseStream(new byte[32])
{
    const int _limitsize = 64000;

    public void WriteSByte(sbyte value) => Append(1)[0] = (byte)value;
    public void WriteBool(bool value) => WriteSByte(value ? (sbyte)1 : (sbyte)0);
    public void WriteShort(short value) => WriteInt16BigEndian(Append(2), value);
    public void WriteInt(int value) => WriteInt32BigEndian(Append(4), value);
    public void WriteLong(long value) => WriteInt64BigEndian(Append(8), value);
    public void WriteDouble(double value) => WriteDoubleBigEndian(Append(8), value);

    // These two fill in a length for which room was left earlier, and yet ask for as much room as any write.
    public void WriteShort(int index, short value) => WriteInt16BigEndian(Written(index, 2), value);
    public void WriteInt(int index, int value) => WriteInt32BigEndian(Written(index, 4), value);

    public void WriteString(string? text)
    {
        var bytes = utf8.GetBytes(text ?? "");
        if (bytes.Length > MAX_STRING_SIZE)
            throw new InvalidStringException($"Write string : \"{text}\"");

        // A text asks for two bytes more than it takes.
        MakeRoom(text == null ? 2 : bytes.Length + 4);
        WriteShort((short)bytes.Length);
        put(bytes);
        _pointer += bytes.Length;
    }

    /// <summary>Lays the bytes at the end, in room that was made for them, and leaves it to the caller to count them in.</summary>
    public void put(byte[] bytes) => bytes.CopyTo(_stream, _pointer);

    Span<byte> Append(int size)
    {
        MakeRoom(size);
        _pointer += size;
        return _stream.AsSpan(_pointer - size, size);
    }

    Span<byte> Written(int index, int size)
    {
        MakeRoom(size);
        return _stream.AsSpan(index.._pointer);
    }

    void MakeRoom(int size)
    {
        checkOverflow(size);
        expand(size);
    }

    void checkOverflow(int size)
    {
        if (_pointer + size > _limitsize)
            throw new OutOfBoundException();
    }

    void expand(int size)
    {
        if (_pointer + size > _stream.Length)
            Array.Resize(ref _stream, Math.Max(_pointer + size, _stream.Length + Math.Min(_stream.Length, 1024)));
    }
}
