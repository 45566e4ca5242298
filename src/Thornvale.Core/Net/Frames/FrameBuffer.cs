using System.Buffers.Binary;

namespace Thornvale.Core.Net.Frames;

/// <summary>Cuts the stream of received bytes into frames, however the network has split or joined them.</summary>
public sealed class FrameBuffer
{
    public const int MaxLength = 64 << 20;

    /// <summary>Whoever claims a longer frame is cut off.</summary>
    public int Longest { get; set; } = MaxLength;

    byte[] _bytes = new byte[4096];
    int _start, _end;

    public void Append(ReadOnlySpan<byte> received)
    {
        if (_bytes.Length - _end < received.Length) MakeRoom(received.Length);
        received.CopyTo(_bytes.AsSpan(_end));
        _end += received.Length;
    }

    /// <returns>Nothing until a whole frame is there.</returns>
    public MessageBase? Next()
    {
        var waiting = _bytes.AsSpan(_start, _end - _start);
        if (waiting.Length < MessageBase.HeaderLength) return null;
        var length = BinaryPrimitives.ReadInt32LittleEndian(waiting);
        if (length < MessageBase.HeaderLength) throw new CorruptedMessageException("Corrupted message received. Length < 8 bytes.");
        if (length > Longest) throw new CorruptedMessageException($"A frame claims {length} bytes.");
        if (length > waiting.Length) return null;
        var message = Create((MessageType)BinaryPrimitives.ReadInt32LittleEndian(waiting[4..]));
        using var body = new BinaryReader(new MemoryStream(_bytes, _start + MessageBase.HeaderLength, length - MessageBase.HeaderLength, writable: false));
        try { message.Read(body); }
        catch (EndOfStreamException e) { throw new CorruptedMessageException("A frame is shorter than its fields.", e); }
        _start += length;
        return message;
    }

    static MessageBase Create(MessageType type) => type switch
    {
        MessageType.ACCESS => new AccessMessage(),
        MessageType.SET_SOCKET_INACTIVITY_TIMEOUT => new SetSocketInactivityTimeoutMessage(0),
        MessageType.CONNECTION_CLOSE or MessageType.CONNECTION_REJECT => new ConnectionEndMessage(type),
        MessageType.MESSAGE_DIALOG => new MessageDialogMessage(),
        MessageType.COMPRESSED_MESSAGE => new CompressedMessage(),
        MessageType.GAME_LOGIC_MESSAGE => new GameLogicMessage(),
        MessageType.CONNECTION_RETRY => new ConnectionRetryMessage(),
        _ => new MessageBase(type),
    };

    void MakeRoom(int count)
    {
        var waiting = _end - _start;
        var target = waiting + count <= _bytes.Length ? _bytes : new byte[Math.Max(waiting + count, _bytes.Length * 2)];
        Buffer.BlockCopy(_bytes, _start, target, 0, waiting);
        (_bytes, _start, _end) = (target, 0, waiting);
    }
}
