using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using Thornvale.Core.Net.Frames;

namespace Thornvale.Core.Tests.Net;

public class FrameTests
{
    static readonly byte[] Greeting = new GameLogicMessage { Name = "tavern/Greet", Payload = "{\"Text\":\"Grüß dich\"}" }.ToBytes();

    [Fact]
    public void Frames_come_out_whole_wherever_the_network_cuts_or_joins_them()
    {
        byte[] strange = [12, 0, 0, 0, 99, 0, 0, 0, 1, 2, 3, 4];
        byte[] stream = [.. Greeting, .. strange, .. Pack(Greeting, Greeting.Length), .. Greeting];
        for (var cut = 0; cut <= stream.Length; cut++)
        {
            var buffer = new FrameBuffer();
            var messages = new List<MessageBase>();
            foreach (var piece in new[] { stream[..cut], stream[cut..] })
            {
                buffer.Append(piece);
                while (buffer.Next() is { } message) messages.Add(message is CompressedMessage packed ? packed.Unpack() : message);
            }
            Assert.Equal([15, 99, 15, 15], messages.Select(message => (int)message.Type));
            Assert.All(messages.OfType<GameLogicMessage>(),
                message => Assert.Equal(("tavern/Greet", "{\"Text\":\"Grüß dich\"}"), (message.Name, message.Payload)));
        }
    }

    [Fact]
    public void A_long_text_is_packed_once_for_many_messages()
    {
        var text = string.Join(' ', Enumerable.Range(0, 30_000));
        var middle = new PackedBytes(Encoding.UTF8.GetBytes(text));
        foreach (var id in new[] { 1, 20 })
        {
            var buffer = new FrameBuffer();
            buffer.Append(GameLogicMessage.Pack("tavern/Greet", $"{id} Grüße: ", middle, "!").ToBytes());
            var packed = Assert.IsType<CompressedMessage>(buffer.Next());
            Assert.Equal($"{id} Grüße: {text}!", Assert.IsType<GameLogicMessage>(packed.Unpack()).Payload);
        }
        using var joined = new StreamReader(new ZLibStream(new MemoryStream(PackedBytes.Join(middle, middle)), CompressionMode.Decompress));
        Assert.Equal(text + text, joined.ReadToEnd()); // to the end, where the checksum is
    }

    public static TheoryData<string, byte[]> Corrupted() => new()
    {
        { "shorter than a header", Frame(7, 15, []) },
        { "larger than any message", Frame(int.MaxValue, 15, []) },
        { "a text that runs into the next frame", [.. Frame(12, 15, [200, 0, 0, 0]), .. new byte[300]] },
        { "a text of negative length", Frame(12, 15, [255, 255, 255, 255]) },
        { "no packed data", Pack([1, 2, 3, 4, 5, 6, 7, 8], 8, spoil: true) },
        { "packed data that ends too early", Pack(Greeting, Greeting.Length + 1) },
        { "a packed frame that claims gigabytes", Pack(Greeting, int.MaxValue) },
        { "half a packed frame", Pack(Greeting[..20], 20) },
    };

    [Theory]
    [MemberData(nameof(Corrupted))]
    public void What_is_no_frame_is_refused(string _, byte[] bytes)
    {
        var buffer = new FrameBuffer();
        buffer.Append(bytes);
        Assert.Throws<CorruptedMessageException>(() => buffer.Next() is CompressedMessage packed ? packed.Unpack() : null);
    }

    static byte[] Frame(int length, int type, byte[] body)
    {
        var frame = new byte[8 + body.Length];
        BinaryPrimitives.WriteInt32LittleEndian(frame, length);
        BinaryPrimitives.WriteInt32LittleEndian(frame.AsSpan(4), type);
        body.CopyTo(frame, 8);
        return frame;
    }

    internal static byte[] Pack(byte[] frame, int claimedSize, bool spoil = false)
    {
        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true)) zlib.Write(frame);
        var data = packed.ToArray();
        if (spoil) data[0] ^= 0xFF;
        var body = new byte[12 + data.Length];
        BinaryPrimitives.WriteInt32LittleEndian(body, claimedSize);
        BinaryPrimitives.WriteInt32LittleEndian(body.AsSpan(4), data.Length);
        data.CopyTo(body, 12);
        return Frame(8 + body.Length, 14, body);
    }
}
