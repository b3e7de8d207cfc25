namespace Halvex.Net.DavirEROVI;

/// <summary>What a frame is built around.</summary>
public interface IWriteMessage
{
    /// <summary>Writes the body, and nothing else.</summary>
    void write(InStream buffer);

    short getProtocol();
}
