namespace Thornvale.Battles.Effects.Visual;

/// <summary>The beat on which highlights play their next pass, so that they stay in step across the screen.</summary>
public sealed class EffectOrchestrator(MainLoop loop) : ITick
{
    /// <summary>Seconds that one pass of a highlight takes.</summary>
    public const float Duration = 1.8f;
    const float Beat = 2.1f;
    double _nextEvent = loop.Time + Beat;

    public event Action? NextEffect;

    public void Tick(float dt)
    {
        if (loop.Time <= _nextEvent) return;
        _nextEvent = loop.Time + Beat;
        NextEffect?.Invoke();
    }
}
