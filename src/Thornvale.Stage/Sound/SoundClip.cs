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
}
