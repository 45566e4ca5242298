namespace Thornvale.Client.Services.Sounds;

/// <summary>A sound that plays. Disposing ends it.</summary>
public interface ISoundEffect : IDisposable
{
    void Fade(float volume, float fadeDuration);
}
