namespace Thornvale.Client.Services.Sounds;

/// <summary>Music or an ambience: one piece at a time. Another one begins when the last has faded out.</summary>
sealed class LongSound(IAssets assets, Stage.Sounds sounds, MainLoop loop)
{
    const float ChangeSeconds = 1;

    SoundVoice? _voice;
    (string Clip, bool Loop, float FadeIn)? _wanted;
    bool _changing;

    public bool Playing => _voice is { Playing: true };

    /// <summary>A piece that plays already goes on.</summary>
    public void Play(string clip, bool loop, float fadeIn = 0)
    {
        if (_wanted?.Clip == clip && (_changing || Playing)) return;
        _wanted = (clip, loop, fadeIn);
        if (!_changing) Change().Forget();
    }

    public void Stop(float fadeSeconds = 0)
    {
        _wanted = null;
        _voice?.Stop(fadeSeconds);
    }

    async Task Change()
    {
        _changing = true;
        try
        {
            _voice?.Stop(ChangeSeconds);
            while (_wanted is var (name, repeat, fadeIn))
            {
                while (_wanted?.Clip == name && !assets.Has(typeof(SoundClip), name)) await loop.NextFrame(); // a new player's music is still being downloaded
                if (_wanted?.Clip != name) continue;
                var clip = Task.Run(() => assets.Get<SoundClip>(name)); // a minute of music takes a while to decode
                while (Playing || !clip.IsCompleted) await loop.NextFrame();
                if (_wanted?.Clip != name) continue; // the player has gone on meanwhile
                _voice = sounds.Play(await clip, volume: fadeIn > 0 ? 0 : 1, loop: repeat);
                if (fadeIn > 0) _voice.Fade(1, fadeIn);
                return;
            }
        }
        finally { _changing = false; }
    }
}
