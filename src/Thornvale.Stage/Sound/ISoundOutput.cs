namespace Thornvale.Stage;

/// <summary>Where sounds are heard. Without one they play silently, with the same timing.</summary>
public interface ISoundOutput : IDisposable
{
    ISoundStream? Open(SoundClip clip);
}

/// <summary>One sound on its way to the loudspeaker.</summary>
public interface ISoundStream : IDisposable
{
    /// <summary>Bytes that were put and not played yet.</summary>
    int Queued { get; }
    bool Drained { get; }
    void Put(ReadOnlySpan<byte> samples);
    /// <summary>No more follow.</summary>
    void Finish();
    void SetVolume(float volume);
    void SetPitch(float pitch);
}
