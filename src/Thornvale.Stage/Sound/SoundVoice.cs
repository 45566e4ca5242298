using System.Runtime.InteropServices;

namespace Thornvale.Stage;

/// <summary>A clip that is playing: keep it to fade or stop it.</summary>
public sealed class SoundVoice
{
    ISoundStream? _stream;
    float _volume, _pitch, _target, _fadeSpeed;
    bool _stopping;
    IEnumerator<short[]> _parts;

    internal SoundVoice(SoundClip clip, ISoundStream? stream, float volume, float pitch, bool loop)
    {
        (Clip, Loop, _parts) = (clip, loop, (loop ? Begin(clip) : clip.Parts).GetEnumerator());
        (_volume, _pitch) = (volume, pitch);
        Stream = stream;
    }

    internal ISoundStream? Stream
    {
        set
        {
            _stream?.Dispose();
            _stream = value;
            SetVolume(_volume);
            Pitch = _pitch;
            Feed();
        }
    }

    public SoundClip Clip { get; }
    public bool Loop { get; set; }
    public bool Playing { get; private set; } = true;
    /// <summary>Seconds into the clip.</summary>
    public float Position { get; private set; }

    /// <summary>1 is the clip as it was made. Setting it ends a fade.</summary>
    public float Volume { get => _volume; set { _fadeSpeed = 0; SetVolume(value); } }
    /// <summary>1 is normal; 2 is twice as fast and an octave higher.</summary>
    public float Pitch { get => _pitch; set { _pitch = value; _stream?.SetPitch(value); } }

    public void Fade(float volume, float seconds)
    {
        if (seconds <= 0) { Volume = volume; return; }
        _target = volume;
        _fadeSpeed = (volume - _volume) / seconds;
    }

    /// <summary>Ends the sound, at once or after fading out.</summary>
    public void Stop(float fadeSeconds = 0)
    {
        if (!Playing) return;
        if (fadeSeconds <= 0 || _volume <= 0) { End(); return; }
        Fade(0, fadeSeconds);
        _stopping = true;
    }

    internal void Tick(float dt)
    {
        if (_fadeSpeed != 0)
        {
            float next = _volume + _fadeSpeed * dt;
            bool there = _fadeSpeed > 0 ? next >= _target : next <= _target;
            SetVolume(there ? _target : next);
            if (there) _fadeSpeed = 0;
            if (there && _stopping) { End(); return; }
        }
        Position += dt * _pitch;
        if (Position >= Clip.Duration)
        {
            if (Loop && Clip.Duration > 0) Position %= Clip.Duration;
            else if (_stream is not { Drained: false }) { End(); return; }
        }
        Feed();
    }

    void SetVolume(float value)
    {
        _volume = value;
        _stream?.SetVolume(value);
    }

    /// <summary>A loop begins with what rings on from its end, and would click: so it rises, in a fiftieth of a second.</summary>
    static IEnumerable<short[]> Begin(SoundClip clip)
    {
        int rise = clip.Rate * clip.Channels / 50, at = 0;
        foreach (short[] part in clip.Parts)
            yield return at >= rise ? part : [.. part.Select(sample => (short)(sample * Math.Min(1, at++ / (float)rise)))];
    }

    /// <summary>Keeps the stream ahead by a while, so that a slow frame is not heard.</summary>
    void Feed()
    {
        if (_stream == null || Clip.Duration == 0) return;
        int ahead = Clip.Rate * Clip.Channels * sizeof(short) * 2;
        while (_stream.Queued < ahead)
            if (_parts.MoveNext()) _stream.Put(MemoryMarshal.AsBytes(_parts.Current.AsSpan()));
            else if (Loop) _parts = Clip.Parts.GetEnumerator();
            else { _stream.Finish(); return; }
    }

    internal void End()
    {
        Playing = false;
        _stream?.Dispose();
    }
}
