using System.Reflection;
using Halvex.Net.DavirEROVI;

namespace Halvex.Net.GameProtocolClient;

/// <summary>Every message of the protocol, by its id.</summary>
public static class Catalogue
{
    static readonly Dictionary<Type, short> Ids = typeof(Packet).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Packet)) && !type.IsAbstract)
        .ToDictionary(type => type, type => type.GetCustomAttribute<IdAttribute>()!.Id);

    static readonly Dictionary<short, Type> Types = Ids.ToDictionary(entry => entry.Value, entry => entry.Key);

    public static IEnumerable<Type> Messages => Ids.Keys;

    public static short IdOf(Type message) => Ids[message];

    /// <summary>Reads a frame that the game received. Null, with the body unread, when no server sends that id.</summary>
    public static Packet? ReadFromServer(OutStream frame) => Read(frame, wrongWay: typeof(Request));

    /// <summary>Reads a frame that a server received. Null, with the body unread, when no game sends that id.</summary>
    public static Packet? ReadFromGame(OutStream frame) => Read(frame, wrongWay: typeof(Reply));

    static Packet? Read(OutStream frame, Type wrongWay)
    {
        frame.ReadShort();  // the length, by which the frame was cut already
        return Types.TryGetValue(frame.ReadShort(), out var type) && !type.IsSubclassOf(wrongWay) ? (Packet)Wire.Read(frame, type) : null;
    }
}
