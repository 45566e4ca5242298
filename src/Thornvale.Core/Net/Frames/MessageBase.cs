using System.Buffers.Binary;
using System.Text;

namespace Thornvale.Core.Net.Frames;

/// <summary>A frame: its length, its type, and a body that each type lays out in its own way. All numbers are little-endian.</summary>
public class MessageBase(MessageType type)
{
    public const int HeaderLength = 8;

    public MessageType Type { get; } = type;

    /// <summary>Reads the body. The reader ends where the frame ends.</summary>
    public virtual void Read(BinaryReader reader)
    {
    }

    public virtual void Write(BinaryWriter writer)
    {
    }

    public byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(0);
        writer.Write((int)Type);
        Write(writer);
        var frame = stream.ToArray();
        BinaryPrimitives.WriteInt32LittleEndian(frame, frame.Length);
        return frame;
    }

    /// <summary>A text's count includes the zero behind it; an empty text is a zero count alone.</summary>
    protected static string ReadString(BinaryReader reader)
    {
        var count = reader.ReadInt32();
        if (count == 0) return "";
        var bytes = ReadBytes(reader, count);
        return Encoding.UTF8.GetString(bytes, 0, count - 1);
    }

    protected static void WriteString(BinaryWriter writer, string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            writer.Write(0);
            return;
        }
        var bytes = Encoding.UTF8.GetBytes(text);
        writer.Write(bytes.Length + 1);
        writer.Write(bytes);
        writer.Write((byte)0);
    }

    protected static byte[] ReadBytes(BinaryReader reader, long count)
    {
        if (count < 0 || count > reader.BaseStream.Length - reader.BaseStream.Position)
            throw new CorruptedMessageException($"A field of {count} bytes does not fit into its frame.");
        return reader.ReadBytes((int)count);
    }
}
