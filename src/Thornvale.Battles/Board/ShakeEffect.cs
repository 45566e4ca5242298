namespace Thornvale.Battles.Board;

/// <summary>Shakes its object for a heavy blow.</summary>
public sealed class ShakeEffect : Component
{
    Tween? _shake;

    public Tween Shake(float strengthModificator)
    {
        Stop();
        return _shake = Rect.Shake(30 * Math.Clamp(strengthModificator, 0, 1), .5f).OnEnd(() => Rect.AnchoredPosition = default);
    }

    public void Stop() => _shake?.Kill();
}
