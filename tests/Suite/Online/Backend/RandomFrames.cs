using System.Buffers.Binary;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Tests;

static class RandomFrames
{
    /// <summary>Frames with a true length and id around a body of noise, half of it zeros so that many can be read.</summary>
    public static IEnumerable<byte[]> Of<T>(int count) where T : Packet
    {
        var (chance, ids) = (new Random(1), Catalogue.Messages.Where(type => type.IsAssignableTo(typeof(T))).Select(Catalogue.IdOf).ToArray());
        for (var i = 0; i < count; i++)
        {
            var frame = new byte[chance.Next(4, 48)];
            for (var at = 4; at < frame.Length; at++)
                frame[at] = (byte)(chance.Next(4) switch { 0 => chance.Next(256), 1 => chance.Next(5), _ => 0 });
            BinaryPrimitives.WriteInt16BigEndian(frame, (short)frame.Length);
            BinaryPrimitives.WriteInt16BigEndian(frame.AsSpan(2), ids[chance.Next(ids.Length)]);
            yield return frame;
        }
    }
}
