using System.Buffers.Binary;
using System.Text;

namespace Thornvale.Core.Net.Frames;

/// <summary>A route's request, reply or push: the route's name and a JSON text.</summary>
public sealed class GameLogicMessage() : MessageBase(MessageType.GAME_LOGIC_MESSAGE)
{
    public string Name { get; set; } = "";
    public string Payload { get; set; } = "";

    public override void Read(BinaryReader reader)
    {
        Name = ReadString(reader);
        Payload = ReadString(reader);
    }

    public override void Write(BinaryWriter writer)
    {
        WriteString(writer, Name);
        WriteString(writer, Payload);
    }

    /// <summary>A message whose text is long in the middle, where it is packed already.</summary>
    public static CompressedMessage Pack(string name, string before, PackedBytes middle, string after)
    {
        var (start, end) = (Encoding.UTF8.GetBytes(before), Encoding.UTF8.GetBytes(after + '\0'));
        using var head = new MemoryStream();
        using var writer = new BinaryWriter(head);
        writer.Write(0);
        writer.Write((int)MessageType.GAME_LOGIC_MESSAGE);
        WriteString(writer, name);
        writer.Write(start.Length + middle.Length + end.Length);
        writer.Write(start);
        var bytes = head.ToArray();
        BinaryPrimitives.WriteInt32LittleEndian(bytes, bytes.Length + middle.Length + end.Length);
        return CompressedMessage.Pack(new(bytes), middle, new(end));
    }
}
