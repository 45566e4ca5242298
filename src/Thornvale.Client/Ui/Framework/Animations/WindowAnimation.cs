namespace Thornvale.Client.Ui.Framework;

/// <summary>How every window comes and goes.</summary>
public sealed class WindowAnimation : ScaleAnimation
{
    static readonly AnimationCurve Overshoot = AnimationCurve.Through((0, 0), (.6f, 1.1f), (1, 1));

    public WindowAnimation()
    {
        (_showScaleStart, _showAlphaStart, _showDuration, _showScaleCurve) = (.85f, 0, 250, Overshoot);
        (_hideScaleEnd, _hideAlphaEnd, _hideDuration) = (.95f, 0, 150);
    }
}
