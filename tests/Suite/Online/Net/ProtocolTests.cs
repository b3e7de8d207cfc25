/*
 * Fixes the wire format byte by byte. Message turns a packet into a frame, Catalogue reads one
 * back for either side, InStream and OutStream handle the single fields, and __Buffer cuts a
 * stream of bytes into frames. A frame is a two-byte length that counts itself, a two-byte message
 * number and the fields, high byte first. Expected frames are written as hex text with spaces
 * between the fields, which Hex removes.
 */
using System.Collections;
using System.Text;
using Halvex.Net;
using Halvex.Net.DavirEROVI;
using Halvex.Net.GameProtocolClient;
using Message = Halvex.Net.GameProtocolClient.Message;

namespace Halvex.Tests;

public class ProtocolTests
{
    /// <summary>
    /// frames.txt holds one frame of each message, field by field. Every list has one item, every record is there, every flag is set,
    /// and the numbers and texts count up from 1: a field of the wrong width or in the wrong place breaks the count.
    /// </summary>
    [Fact]
    public void Every_message_is_read_and_written_byte_for_byte()
    {
        var frames = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Net/frames.txt")).Select(line => line.Split(' ', 2)).ToList();
        // A new message type fails here until frames.txt has a line for it.
        Assert.Equal(Catalogue.Messages.Select(type => type.Name).Order(), frames.Select(frame => frame[0]).Order());
        Assert.All(frames, frame =>
        {
            var (name, bytes) = (frame[0], Hex(frame[1]));
            // Each frame is offered to both sides. A CS_ message may be read only by the server
            // and an SC_ message only by the game; a name with neither prefix must be read by
            // both.
            var (toGame, toServer) = (Catalogue.ReadFromServer(new(bytes)), Catalogue.ReadFromGame(new(bytes)));
            var message = (toGame ?? toServer)!;
            // Flags are left out because they take no number in the count.
            var values = Leaves(message).Where(value => value is not true).Select(value => $"{value}").ToList();

            Assert.Equal((name, !name.StartsWith("CS_"), !name.StartsWith("SC_")), (message.GetType().Name, toGame != null, toServer != null));
            Assert.Equal(Enumerable.Range(1, values.Count).Select(number => $"{number}"), values);
            Assert.Equal(bytes, new Message(message).ToBytes());
        });
    }

    /// <summary>
    /// Null lists and texts are written like empty ones, as a count of 0, and an absent record as
    /// the single byte 00. A text's length counts UTF-8 bytes: one Chinese character gives 0003.
    /// </summary>
    public static TheoryData<Packet, string> Samples => new()
    {
        { new CS_SESSION_OPEN(0, ""), "0007 00E1 00 0000" },
        { new CS_DeleteMail(null!), "0006 011A 0000" },
        { new CS_LongBoatDamage(2, -2, 256, null!), "0016 01C1 00000002 FFFFFFFE 0000000000000100 0000" },
        { new SC_NOTIFY(0, "剑"), "000D 0100 00000000 0003 E58991" },
        { new SC_ReadMail(-1, null, "a", []), "000B 0117 FF 00 0001 61 0000" },
        {
            new SC_MailList(0, [new(5, 1, 0, "", "abc", 0, 0, [], "")], 1),
            "0029 0115 00000000 0001 00000005 01 00000000 0000 0003616263 0000000000000000 00 0000 0000 0001"
        },
    };

    [Theory]
    [MemberData(nameof(Samples), DisableDiscoveryEnumeration = true)]
    public void Empty_absent_and_negative_values(Packet message, string frame) => Assert.Equal(Hex(frame), new Message(message).ToBytes());

    [Fact]
    public void Only_the_byte_1_is_a_yes()
    {
        // The flag byte is 02, which reads as false. In the next frame the same byte stands before
        // a record, which therefore counts as absent.
        Assert.Equal(new SC_CheckProtocol(false, 7), Catalogue.ReadFromServer(new(Hex("000D 0C02 02 0000000000000007"))));
        Assert.Equal(new SC_NewMailNotify(null), Catalogue.ReadFromServer(new(Hex("0005 0113 02"))));
    }

    /// <summary>
    /// Counts are signed, so FFFF is -1. The text length 1001 is 4097, one more than the 4096 bytes
    /// that a text may have.
    /// </summary>
    [Theory]
    [InlineData("0007 01C8 000000", typeof(OutOfBoundException))]                   // a byte short
    [InlineData("000B 011B 00 7FFF 00000001", typeof(OutOfBoundException))]         // a count without end
    [InlineData("0007 011B 00 FFFF", typeof(OutOfBoundException))]                  // a negative count
    [InlineData("000A 0100 00000000 1001", typeof(InvalidStringException))]
    [InlineData("000A 0100 00000000 FFFF", typeof(InvalidStringException))]
    [InlineData("000C 0100 00000000 0002 BDA3", typeof(DecoderFallbackException))]  // another encoding
    public void A_broken_body_is_an_error(string frame, Type error) => Assert.Throws(error, () => Catalogue.ReadFromServer(new(Hex(frame))));

    [Fact]
    public void Plain_bytes_are_read_as_they_stand()
    {
        var (reader, block) = (new OutStream([0xFF, 1, 2, 3]), new byte[3]);
        Assert.Equal(0xFF, reader.get());
        reader.get(block, 2);
        // A read that asks for too much takes nothing: the block keeps its bytes and one byte
        // remains.
        Assert.Throws<OutOfBoundException>(() => reader.get(block, 2));
        Assert.Equal([1, 2, 0], block);
        Assert.Equal(1, reader.getRemain());
    }

    [Fact]
    public void The_writer_keeps_its_limits()
    {
        var writer = new InStream();
        // 1366 characters of three bytes make 4098, over the limit of 4096.
        Assert.Throws<InvalidStringException>(() => writer.WriteString(new('剑', 1366)));
        Assert.Throws<EncoderFallbackException>(() => writer.WriteString("\ud800"));
        writer.WriteString(new('a', 4096));
        while (writer.GetSize() < 64000 - 7)
            writer.WriteSByte(0);

        // Length and text need 2 + 5 = 7 bytes, which would bring the size to exactly 64000, and
        // that is already refused. The unchanged size shows that no half-written text is left
        // behind.
        Assert.Throws<OutOfBoundException>(() => writer.WriteString("12345"));
        Assert.Throws<OutOfBoundException>(() => writer.WriteLong(0));
        Assert.Equal(64000 - 7, writer.GetSize());

        writer.WriteInt(0);
        Assert.Throws<OutOfBoundException>(() => writer.WriteInt(index: 0, 0));
        // 8191 numbers need 4 + 2 + 4 × 8191 = 32770 bytes, more than the 32767 that a signed
        // two-byte length can tell.
        Assert.Throws<OutOfBoundException>(new Message(new CS_DeleteMail(new int[8191])).ToBytes);
    }

    [Fact]
    public void The_older_frame_has_a_longer_length() =>
        Assert.Equal(Hex("00000009 00E1 000000"), new Net.DavirEROVI.Message(new CS_SESSION_OPEN(0, "")).ToBytes());

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(512)]
    public async Task Frames_are_cut_however_the_bytes_arrive(int atOnce)
    {
        // 8190 numbers give a frame of 32766 bytes, the largest that this message can have.
        int[] sizes = [0, 150, 0, 8190, 3, 300, 300];
        var sent = sizes.Select(size => new Message(new CS_DeleteMail([.. Enumerable.Range(1, size)])).ToBytes()).ToList();
        // The tail announces 20 bytes but ends after 5, so it must not come out as a frame.
        Assert.Equal(sent, await Cut([.. sent.SelectMany(frame => frame), .. Hex("0014 0114 00")], atOnce));
    }

    /// <summary>
    /// 0 and 3 are shorter than the four bytes of length and number, and 8000 is negative as a
    /// signed number.
    /// </summary>
    [Theory]
    [InlineData("0000")]
    [InlineData("0003")]
    [InlineData("8000")]
    public Task A_length_that_no_frame_has_ends_the_cutting(string length) =>
        Assert.ThrowsAsync<InvalidDataException>(() => Cut(Hex(length), 2));

    public static byte[] Hex(string text) => Convert.FromHexString(text.Replace(" ", ""));

    static async Task<List<byte[]>> Cut(byte[] bytes, int atOnce)
    {
        var stream = new MemoryStream(bytes);
        // Each read gets at most atOnce bytes, so with 1 even the length arrives in two pieces.
        return await new __Buffer().Frames(chunk => stream.ReadAsync(chunk[..atOnce])).ToListAsync();
    }

    /// <summary>
    /// Flattens a message into its single values in the order of the constructor's parameters,
    /// reading each from the property of the same name. Text is matched first, since a string is
    /// also a sequence and would fall apart into characters. No value may be null.
    /// </summary>
    static IEnumerable<object> Leaves(object value) => value switch
    {
        string or ValueType => [value],
        IEnumerable items => items.Cast<object>().SelectMany(Leaves),
        _ => value.GetType().GetConstructors()[0].GetParameters().SelectMany(field => Leaves(value.GetType().GetProperty(field.Name!)!.GetValue(value)!)),
    };
}
