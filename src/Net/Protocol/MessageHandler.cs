using Halvex.Net.DavirEROVI;

namespace Halvex.Net.GameProtocolClient;

/// <summary>Takes what a server sends, message by message.</summary>
public abstract class MessageHandler
{
    /// <summary>Reads no further than an id that no server sends.</summary>
    public void parseMessage(OutStream frame)
    {
        if (Catalogue.ReadFromServer(frame) is { } message)
            OnMessage(message);
    }

    protected abstract void OnMessage(Packet message);
}
