using System.Numerics;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Eyes in the dark: now and then they close for a moment.</summary>
public sealed class Blinking : Component
{
    /// <summary>Seconds. Eyes that blink at different times belong to different people.</summary>
    [SceneField] float _every = 3.2f;
    Sequence? _blinks;

    protected override void OnEnable() =>
        _blinks = new Sequence().Interval(_every).Append(Rect.ScaleTo(new Vector2(1, .05f), .08f)).Append(Rect.ScaleTo(Vector2.One, .1f)).Loops(-1);

    protected override void OnDisable() => _blinks?.Kill();
}
