using System.Net;

namespace Thornvale.Core.Net.Frames;

/// <summary>The server ends or refuses the connection.</summary>
public sealed class ConnectionEndMessage(MessageType type, string reason = "") : MessageBase(type)
{
    public string Reason { get; private set; } = reason;

    public override void Read(BinaryReader reader) => Reason = ReadString(reader);
    public override void Write(BinaryWriter writer) => WriteString(writer, Reason);
}

public sealed class MessageDialogMessage() : MessageBase(MessageType.MESSAGE_DIALOG)
{
    [Flags]
    public enum FlagsType
    {
        INFORMATION = 1,
        WARNING = 2,
        ERROR = 4,
        TIMEOUT = 8,
        VERSION_ERROR = 16,
        ROOM_LIST = 32,
        END_CONNECTION = 128,
    }

    public FlagsType Flags { get; set; }
    public string Message { get; set; } = "";
    public int Version { get; set; }

    public override void Read(BinaryReader reader)
    {
        Flags = (FlagsType)reader.ReadInt32();
        Message = ReadString(reader);
        Version = reader.ReadInt32();
    }

    public override void Write(BinaryWriter writer)
    {
        writer.Write((int)Flags);
        WriteString(writer, Message);
        writer.Write(Version);
    }
}

/// <summary>Sends the client to another server.</summary>
public sealed class ConnectionRetryMessage() : MessageBase(MessageType.CONNECTION_RETRY)
{
    public int GamestateId { get; private set; }
    public string Host { get; private set; } = "";
    public string Ports { get; private set; } = "";
    public int GroupId { get; private set; }
    public string LocationId { get; private set; } = "";

    public override void Read(BinaryReader reader)
    {
        GamestateId = reader.ReadInt32();
        Host = new IPAddress(ReadBytes(reader, 4)).ToString();
        Ports = ReadString(reader);
        GroupId = reader.ReadInt32();
        LocationId = ReadString(reader);
    }
}
