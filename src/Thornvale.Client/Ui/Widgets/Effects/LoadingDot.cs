using SkiaSharp;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A dot that lights up again and again. In a row, each a little later than the one before it, they let the light walk.</summary>
public sealed class LoadingDot : Component
{
    /// <summary>Seconds until it appears: where the answer is there at once, it would only flash.</summary>
    const float Patience = .2f;

    [SceneField] float _startOffset = 0, _duration = 1.2f, _highlight = .4f, _transition = .1f;
    [SceneField] SKColor _offColor = Palette.Clear, _onColor = Palette.White;
    [SceneField] Image _dot = null!;
    [SceneField] CanvasGroup _group = null!;
    Sequence? _sequence;
    Tween? _appearing;

    protected override void OnEnable()
    {
        _group.Alpha = 0;
        _appearing = _group.FadeTo(1, _transition).Delay(Patience);
        _dot.Color = _offColor;
        _sequence = new Sequence()
            .Append(_dot.ColorTo(_onColor, _transition))
            .Interval(_highlight - _transition)
            .Append(_dot.ColorTo(_offColor, _transition))
            .Interval(_duration - _highlight - 2 * _transition)
            .Delay(_startOffset).Loops(-1);
    }

    protected override void OnDisable()
    {
        _sequence?.Kill();
        _appearing?.Kill();
    }
}
