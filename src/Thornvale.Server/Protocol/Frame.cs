using System.Buffers;
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Thornvale.Server.Protocol;

/// <summary>The kinds of frames that this server reads or writes.</summary>
public enum FrameType
{
    CONNECT = 1,
    ACCEPT = 2,
    PING = 5,
    ACCESS = 7,
    CONNECTION_CLOSE = 8,
    CONNECTION_REJECT = 9,
    MESSAGE_DIALOG = 11,
    REGISTRATION_END = 13,
    COMPRESSED_MESSAGE = 14,
    GAME_LOGIC_MESSAGE = 15,
    SET_SOCKET_INACTIVITY_TIMEOUT = 19,
}

/// <summary>One frame: its length, its type, and a body that each type lays out in its own way. All numbers are little-endian.</summary>
public static class Frame
{
    const int HeaderLength = 8;
    /// <summary>No request is larger; who claims so is no client of ours.</summary>
    const int MaxLength = 4 << 20;
    /// <summary>From here on a frame travels compressed.</summary>
    const int CompressFrom = 8 << 10;

    /// <summary>Takes the first whole frame off the buffer.</summary>
    public static bool TryCut(ref ReadOnlySequence<byte> buffer, out FrameType type, out byte[] body)
    {
        (type, body) = (0, []);
        if (buffer.Length < HeaderLength) return false;
        Span<byte> header = stackalloc byte[HeaderLength];
        buffer.Slice(0, HeaderLength).CopyTo(header);
        var length = BinaryPrimitives.ReadInt32LittleEndian(header);
        if (length is < HeaderLength or > MaxLength) throw new InvalidDataException($"A frame claims {length} bytes.");
        if (buffer.Length < length) return false;
        type = (FrameType)BinaryPrimitives.ReadInt32LittleEndian(header[4..]);
        body = buffer.Slice(HeaderLength, length - HeaderLength).ToArray();
        buffer = buffer.Slice(length);
        return true;
    }

    public static byte[] Create(FrameType type, params ReadOnlySpan<string> texts)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(0);
        writer.Write((int)type);
        foreach (var text in texts) WriteText(writer, text);
        return Finish(stream);
    }

    public static byte[] CreateDialog(int flags, string message)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(0);
        writer.Write((int)FrameType.MESSAGE_DIALOG);
        writer.Write(flags);
        WriteText(writer, message);
        writer.Write(0);
        return Finish(stream);
    }

    public static byte[] CreateMessage(string route, string json)
    {
        var frame = Create(FrameType.GAME_LOGIC_MESSAGE, route, json);
        return frame.Length < CompressFrom ? frame : Compress(frame);
    }

    static byte[] Compress(byte[] frame)
    {
        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true)) zlib.Write(frame);
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(0);
        writer.Write((int)FrameType.COMPRESSED_MESSAGE);
        writer.Write(frame.Length);
        writer.Write((int)packed.Length);
        writer.Write(0);
        writer.Write(packed.GetBuffer(), 0, (int)packed.Length);
        return Finish(stream);
    }

    static byte[] Finish(MemoryStream stream)
    {
        var frame = stream.ToArray();
        BinaryPrimitives.WriteInt32LittleEndian(frame, frame.Length);
        return frame;
    }

    /// <summary>The bytes and a zero after them, with their common count before.</summary>
    static void WriteText(BinaryWriter writer, string text)
    {
        if (text.Length == 0)
        {
            writer.Write(0);
            return;
        }
        var bytes = Encoding.UTF8.GetBytes(text);
        writer.Write(bytes.Length + 1);
        writer.Write(bytes);
        writer.Write((byte)0);
    }
}

/// <summary>Reads the fields of a frame's body in their order, and never past its end.</summary>
public ref struct FrameBody(ReadOnlySpan<byte> bytes)
{
    ReadOnlySpan<byte> _rest = bytes;

    public int ReadInt() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));
    public ulong ReadULong() => BinaryPrimitives.ReadUInt64LittleEndian(Take(8));

    public string ReadText()
    {
        var count = ReadInt();
        return count == 0 ? "" : Encoding.UTF8.GetString(Take(count)[..^1]);
    }

    ReadOnlySpan<byte> Take(int count)
    {
        if (count < 0 || count > _rest.Length) throw new InvalidDataException($"A field of {count} bytes does not fit into its frame.");
        var taken = _rest[..count];
        _rest = _rest[count..];
        return taken;
    }
}
