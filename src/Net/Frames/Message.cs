using Halvex.Net.DavirEROVI;

namespace Halvex.Net.GameProtocolClient;

/// <summary>The frame around a message: a 16-bit length that counts itself, the 16-bit id, the body.</summary>
public sealed class Message(IWriteMessage message)
{
    public const int HeadSize = 4;

    /// <exception cref="OutOfBoundException">The length field can't say how long the frame is.</exception>
    public byte[] ToBytes()
    {
        var frame = new InStream();
        frame.WriteShort(0);
        frame.WriteShort(message.getProtocol());
        message.write(frame);
        frame.WriteShort(0, frame.GetSize() <= short.MaxValue ? (short)frame.GetSize() : throw new OutOfBoundException());
        return frame.GetByteStream();
    }
}
