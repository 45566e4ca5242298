using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Thornvale.Core.Net.Frames;

public sealed class ConnectMessage() : MessageBase(MessageType.CONNECT)
{
    const int _GAME_VERSION_NUMBER = 0x01000101;

    public override void Write(BinaryWriter writer)
    {
        writer.Write(0);
        writer.Write(_GAME_VERSION_NUMBER);
        writer.Write(0);
    }
}

/// <summary>Who the player is, and where he believes to be.</summary>
public sealed class AccessMessage() : MessageBase(MessageType.ACCESS)
{
    public int UserId { get; set; }
    public string SessionId { get; set; } = "";
    public int GroupId { get; init; }
    public IPEndPoint? Server { get; init; }

    public override void Read(BinaryReader reader)
    {
        UserId = reader.ReadInt32();
        reader.ReadInt32();
        ReadString(reader);
        SessionId = ReadString(reader);
    }

    public override void Write(BinaryWriter writer)
    {
        writer.Write(UserId);
        writer.Write(UserId); // his gamestate has the same id
        WriteString(writer, ""); // no place within the server
        WriteString(writer, SessionId);
        writer.Write(GroupId);
        writer.Write(0);
        writer.Write(EncodeIpAddress(Server?.Address));
        writer.Write((ushort)(Server?.Port ?? 0));
    }

    /// <summary>The octets in their order; 0 for an address that has no such form.</summary>
    static uint EncodeIpAddress(IPAddress? address)
    {
        if (address is { IsIPv4MappedToIPv6: true }) address = address.MapToIPv4();
        return address is { AddressFamily: AddressFamily.InterNetwork } ? BinaryPrimitives.ReadUInt32LittleEndian(address.GetAddressBytes()) : 0;
    }
}

/// <summary>Asks the server to give this connection up after so many silent milliseconds.</summary>
public sealed class SetSocketInactivityTimeoutMessage(ulong timeout) : MessageBase(MessageType.SET_SOCKET_INACTIVITY_TIMEOUT)
{
    public ulong Timeout { get; private set; } = timeout;

    public override void Read(BinaryReader reader) => Timeout = reader.ReadUInt64();
    public override void Write(BinaryWriter writer) => writer.Write(Timeout);
}
