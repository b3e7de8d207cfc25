using System.Text;

namespace Halvex.Net.DavirEROVI;

/// <summary>Bytes as they cross the socket: numbers big-endian, texts as strict UTF-8 behind a 16-bit count of bytes.</summary>
public abstract class BaseStream(byte[] bytes)
{
    public const int MAX_STRING_SIZE = 4096;

    protected static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    protected byte[] _stream = bytes;
    protected int _pointer;

    /// <summary>The number of bytes written, or read.</summary>
    public int GetSize() => _pointer;

    public byte[] GetByteStream() => _stream[.._pointer];
}

public class OutOfBoundException() : Exception("Exceeds the size of the buf");

public class InvalidStringException(string detail) : Exception($"invalid string length[{detail}]");
