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
}
