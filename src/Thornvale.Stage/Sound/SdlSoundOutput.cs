using SDL;
using static SDL.SDL3;

namespace Thornvale.Stage;

/// <summary>The system's default loudspeaker. SDL mixes the streams, which all have their own volume and pitch.</summary>
public sealed unsafe class SdlSoundOutput : ISoundOutput
{
    /// <summary>Leaves room for what sounds together: a sum above 1 would be cut off and crackle.</summary>
    const float Headroom = .7f;

    readonly SDL_AudioDeviceID _device;

    SdlSoundOutput(SDL_AudioDeviceID device) => _device = device;

    /// <summary>Returns none, and says why in the log, on a machine without sound. SDL then goes on looking for a loudspeaker.</summary>
    public static SdlSoundOutput? Open(ILog log)
    {
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0 || SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            if (device != 0)
            {
                SDL_SetAudioDeviceGain(device, Headroom);
                return new(device);
            }
        }
        log.Warn($"no sound: {SDL_GetError()}");
        return null;
    }

    public ISoundStream? Open(SoundClip clip)
    {
        var spec = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = clip.Channels, freq = clip.Rate };
        var stream = SDL_CreateAudioStream(&spec, null);
        if (stream == null) return null;
        if (SDL_BindAudioStream(_device, stream)) return new Stream(stream);
        SDL_DestroyAudioStream(stream);
        return null;
    }

    public void Dispose() => SDL_CloseAudioDevice(_device);

    sealed class Stream(SDL_AudioStream* stream) : ISoundStream
    {
        SDL_AudioStream* _stream = stream;

        public int Queued => SDL_GetAudioStreamQueued(_stream);
        public bool Drained => SDL_GetAudioStreamAvailable(_stream) <= 0;
        public void Put(ReadOnlySpan<byte> samples) { fixed (byte* p = samples) SDL_PutAudioStreamData(_stream, (nint)p, samples.Length); }
        public void Finish() => SDL_FlushAudioStream(_stream);
        public void SetVolume(float volume) => SDL_SetAudioStreamGain(_stream, Math.Max(0, volume));
        public void SetPitch(float pitch) => SDL_SetAudioStreamFrequencyRatio(_stream, Math.Clamp(pitch, .01f, 100));

        public void Dispose()
        {
            if (_stream == null) return;
            SDL_DestroyAudioStream(_stream);
            _stream = null;
        }
    }
}
