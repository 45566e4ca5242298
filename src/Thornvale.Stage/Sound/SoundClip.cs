namespace Thornvale.Stage;

/// <summary>A sound or a piece of music: 16-bit samples, channels interleaved.</summary>
public sealed class SoundClip
{
    public SoundClip(string name, short[] samples, int rate = 44100, int channels = 1) : this(name, [samples], samples.Length / channels, rate, channels) { }

    /// <param name="parts">The samples piece by piece. Each time it plays they are asked for anew, and only shortly before they are heard.</param>
    /// <param name="length">Samples of one channel.</param>
    public SoundClip(string name, IEnumerable<short[]> parts, int length, int rate, int channels)
    {
        if (rate <= 0 || channels is not (1 or 2)) throw new InvalidDataException($"sound {name}: {rate} Hz on {channels} channels cannot be played");
        (Name, Parts, Rate, Channels) = (name, parts, rate, channels);
        Duration = length / (float)rate;
    }

    public string Name { get; }
    public IEnumerable<short[]> Parts { get; }
    public int Rate { get; }
    public int Channels { get; }
    /// <summary>Seconds at normal pitch.</summary>
    public float Duration { get; }
}
