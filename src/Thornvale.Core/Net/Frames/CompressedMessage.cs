using System.IO.Compression;

namespace Thornvale.Core.Net.Frames;

/// <summary>Another frame, packed.</summary>
public sealed class CompressedMessage() : MessageBase(MessageType.COMPRESSED_MESSAGE)
{
    uint _uncompressedSize;
    byte[] _compressedData = [];

    /// <param name="parts">The frame.</param>
    public static CompressedMessage Pack(params ReadOnlySpan<PackedBytes> parts)
    {
        var message = new CompressedMessage { _compressedData = PackedBytes.Join(parts) };
        foreach (var part in parts) message._uncompressedSize += (uint)part.Length;
        return message;
    }

    public override void Read(BinaryReader reader)
    {
        _uncompressedSize = reader.ReadUInt32();
        var compressedSize = reader.ReadUInt32();
        reader.ReadUInt32();
        _compressedData = ReadBytes(reader, compressedSize);
    }

    public override void Write(BinaryWriter writer)
    {
        writer.Write(_uncompressedSize);
        writer.Write(_compressedData.Length);
        writer.Write(0);
        writer.Write(_compressedData);
    }

    public MessageBase Unpack()
    {
        if (_uncompressedSize > FrameBuffer.MaxLength) throw new CorruptedMessageException($"A packed frame claims {_uncompressedSize} bytes.");
        var frame = new byte[_uncompressedSize];
        try
        {
            using var zlib = new ZLibStream(new MemoryStream(_compressedData), CompressionMode.Decompress);
            zlib.ReadExactly(frame);
        }
        catch (Exception e) when (e is InvalidDataException or EndOfStreamException)
        {
            throw new CorruptedMessageException("A packed frame can't be unpacked.", e);
        }
        var buffer = new FrameBuffer();
        buffer.Append(frame);
        return buffer.Next() ?? throw new CorruptedMessageException("A packed frame is incomplete.");
    }
}
