using System.Buffers.Binary;
namespace Thornvale.Stage;

/// <summary>A sound or a piece of music in memory: 16-bit samples, channels interleaved.</summary>
public sealed class SoundClip
{
    public SoundClip(string name, byte[] samples, int rate = 44100, int channels = 1)
    {
        if (rate <= 0 || channels is not (1 or 2)) throw new InvalidDataException($"sound {name}: {rate} Hz on {channels} channels cannot be played");
        (Name, Samples, Rate, Channels) = (name, samples, rate, channels);
    }

    public string Name { get; }
    public byte[] Samples { get; }
    public int Rate { get; }
    public int Channels { get; }
    public int BytesPerSecond => Rate * Channels * 2;
    /// <summary>Seconds at normal pitch.</summary>
    public float Duration => Samples.Length / (float)BytesPerSecond;

    /// <summary>Reads a WAV file with 16-bit PCM.</summary>
    public static SoundClip FromWav(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8)) throw new InvalidDataException($"sound {name} is no WAV file");
        int rate = 0, channels = 0;
        for (var rest = file[12..]; rest.Length >= 8;)
        {
            var id = rest[..4];
            int length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), (uint)(rest.Length - 8));
            var chunk = rest.Slice(8, length);
            if (id.SequenceEqual("fmt "u8) && length >= 16)
            {
                if (BinaryPrimitives.ReadInt16LittleEndian(chunk[14..]) != 16) throw new InvalidDataException($"sound {name} has no 16-bit samples");
                channels = BinaryPrimitives.ReadInt16LittleEndian(chunk[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]);
            }
            else if (id.SequenceEqual("data"u8)) return new(name, chunk.ToArray(), rate, channels);
            rest = rest[Math.Min(rest.Length, 8 + length + (length & 1))..];
        }
        throw new InvalidDataException($"sound {name} holds no samples");
    }
}
