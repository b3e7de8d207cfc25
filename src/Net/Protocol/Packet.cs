using Halvex.Net.DavirEROVI;

namespace Halvex.Net.GameProtocolClient;

/// <summary>A message of the catalogue. Its declaration is its whole description: <see cref="Wire"/> reads and writes it from that.</summary>
public abstract record Packet : IWriteMessage
{
    public void write(InStream buffer) => Wire.Write(buffer, this);

    public short getProtocol() => Catalogue.IdOf(GetType());

    // Without the fields: the logins carry the device's secret.
    public sealed override string ToString() => GetType().Name;
}

/// <summary>From the game to the server.</summary>
public abstract record Request : Packet;

/// <summary>From the server to the game, asked for or not. Where it has a result, 0 is success.</summary>
public abstract record Reply : Packet;

[AttributeUsage(AttributeTargets.Class)]
sealed class IdAttribute(short id) : Attribute
{
    public short Id => id;
}
