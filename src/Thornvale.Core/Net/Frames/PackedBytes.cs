using System.Buffers.Binary;
using System.IO.Compression;

namespace Thornvale.Core.Net.Frames;

/// <summary>
/// Bytes that are packed once and sent many times, each time with others around them. A packed stream consists of blocks that stand for
/// themselves, so blocks from several ones make a new stream.
/// </summary>
public sealed class PackedBytes
{
    const int HeaderLength = 2, ChecksumLength = 4;
    static readonly byte[] Header = [0x78, 0x01], LastBlock = [0x03, 0x00];

    readonly byte[] _blocks;
    readonly uint _checksum;

    public PackedBytes(ReadOnlySpan<byte> bytes, CompressionLevel level = CompressionLevel.Fastest)
    {
        Length = bytes.Length;
        using var packed = new MemoryStream();
        int end;
        using (var zlib = new ZLibStream(packed, level, leaveOpen: true))
        {
            zlib.Write(bytes);
            zlib.Flush();
            end = (int)packed.Length;
        }
        var stream = packed.GetBuffer().AsSpan(0, (int)packed.Length);
        _blocks = stream[HeaderLength..end].ToArray();
        _checksum = BinaryPrimitives.ReadUInt32BigEndian(stream[^ChecksumLength..]);
    }

    /// <summary>Before packing.</summary>
    public int Length { get; }

    public static byte[] Join(params ReadOnlySpan<PackedBytes> parts)
    {
        using var stream = new MemoryStream();
        stream.Write(Header);
        var checksum = 1u;
        foreach (var part in parts)
        {
            stream.Write(part._blocks);
            checksum = Append(checksum, part);
        }
        stream.Write(LastBlock);
        Span<byte> end = stackalloc byte[ChecksumLength];
        BinaryPrimitives.WriteUInt32BigEndian(end, checksum);
        stream.Write(end);
        return stream.ToArray();
    }

    /// <summary>Adler-32 holds a sum of all bytes, and a sum of that sum after each byte; both begin at 1 and 0.</summary>
    static uint Append(uint checksum, PackedBytes part)
    {
        const long Modulus = 65521;
        var (sum, sums) = (checksum & 0xffff, checksum >> 16);
        var (partSum, partSums) = (part._checksum & 0xffff, part._checksum >> 16);
        var newSums = (sums + partSums + (sum + Modulus - 1) * (part.Length % Modulus)) % Modulus;
        return (uint)(newSums << 16 | (sum + partSum + Modulus - 1) % Modulus);
    }
}
