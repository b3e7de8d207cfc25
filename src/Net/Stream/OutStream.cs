/*
 * Reads a byte array from front to back: the typed reads end in Take, which checks the size, moves
 * the shared pointer on and returns a view of the array, so values must be read in the order they
 * were written.
 */
using static System.Buffers.Binary.BinaryPrimitives;

namespace Halvex.Net.DavirEROVI;

/// <summary>The reader: values come out. A read past the end fails and consumes nothing.</summary>
public sealed class OutStream(byte[] bytes) : BaseStream(bytes)
{
    public int getRemain() => _stream.Length - _pointer;

    public byte get() => Take(1)[0];
    public void get(byte[] target, int length) => Take(length).CopyTo(target);

    public sbyte ReadSByte() => (sbyte)get();
    public bool ReadBool() => get() == 1;
    public short ReadShort() => ReadInt16BigEndian(Take(2));
    public int ReadInt() => ReadInt32BigEndian(Take(4));
    public long ReadLong() => ReadInt64BigEndian(Take(8));
    public double ReadDouble() => ReadDoubleBigEndian(Take(8));

    public string ReadString()
    {
        // The length counts bytes, not letters: 00 03 E8 B5 B5 gives the single letter 赵.
        var size = ReadShort();
        if (size is < 0 or > MAX_STRING_SIZE)
            throw new InvalidStringException($"Read string length = {size}");
        return utf8.GetString(Take(size));
    }

    public void checkUnderflow(int size)
    {
        // Comparing with what remains avoids a sum that a huge size could overflow.
        if (size < 0 || size > getRemain())
            throw new OutOfBoundException();
    }

    ReadOnlySpan<byte> Take(int size)
    {
        checkUnderflow(size);
        _pointer += size;
        return _stream.AsSpan(_pointer - size, size);
    }
}
