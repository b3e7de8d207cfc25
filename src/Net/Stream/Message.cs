namespace Halvex.Net.DavirEROVI;

/// <summary>The frame of the older command layer, whose length has 32 bits.</summary>
public sealed class Message(IWriteMessage message)
{
    public byte[] ToBytes()
    {
        var frame = new InStream();
        frame.WriteInt(0);
        frame.WriteShort(message.getProtocol());
        message.write(frame);
        frame.WriteInt(0, frame.GetSize());
        return frame.GetByteStream();
    }
}
