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

    // These two fill in a length for which room was left earlier.
    public void WriteShort(int index, short value) => WriteInt16BigEndian(_stream.AsSpan(index.._pointer), value);
    public void WriteInt(int index, int value) => WriteInt32BigEndian(_stream.AsSpan(index.._pointer), value);

    public void WriteString(string? text)
    {
        var size = utf8.GetByteCount(text ?? "");
        if (size > MAX_STRING_SIZE)
            throw new InvalidStringException($"Write string : \"{text}\"");

        // A text asks for two bytes more than it takes.
        checkOverflow(text == null ? 2 : size + 4);
        WriteShort((short)size);
        utf8.GetBytes(text, Append(size));
    }

    Span<byte> Append(int size)
    {
        checkOverflow(size);
        expand(size);
        _pointer += size;
        return _stream.AsSpan(_pointer - size, size);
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
