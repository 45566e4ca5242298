namespace Thornvale.Stage;

/// <summary>Everything that is heard, sounds and music alike, as many at once as are asked for.</summary>
public sealed class Sounds
{
    readonly List<SoundVoice> _voices = new();

    /// <summary>None on a machine without sound, in tests, and while the window is minimised. What plays already goes on in a new one.</summary>
    public ISoundOutput? Output
    {
        get;
        set
        {
            var before = field;
            field = value;
            foreach (var voice in _voices) if (voice.Playing) voice.Stream = value?.Open(voice.Clip);
            before?.Dispose();
        }
    }
    public IReadOnlyList<SoundVoice> Voices => _voices;

    public SoundVoice Play(SoundClip clip, float volume = 1, float pitch = 1, bool loop = false)
    {
        var voice = new SoundVoice(clip, Output?.Open(clip), volume, pitch, loop);
        _voices.Add(voice);
        return voice;
    }

    /// <summary>Sound follows real time, whatever the time scale.</summary>
    internal void Tick(float dt)
    {
        for (int i = 0; i < _voices.Count; i++) if (_voices[i].Playing) _voices[i].Tick(dt);
        _voices.RemoveAll(static v => !v.Playing);
    }

    internal void StopAll()
    {
        foreach (var v in _voices) v.Stop();
        _voices.Clear();
    }
}
