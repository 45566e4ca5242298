using System.Numerics;

namespace Thornvale.Client.Ui.Framework;

/// <summary>Pops the panel in and out. Times in milliseconds.</summary>
public class ScaleAnimation : TweenAnimation
{
    [SceneField] CanvasGroup _group = null!;
    /// <summary>What is scaled, when it is not the object of the animation.</summary>
    [SceneField(Optional = true)] RectTransform? _transform = null;
    [SceneField] protected float _showScaleStart = .5f, _showAlphaStart = 1, _hideScaleEnd = 1.5f, _hideAlphaEnd = 1;
    [SceneField(Optional = true)] protected AnimationCurve _showScaleCurve = AnimationCurve.Linear, _hideScaleCurve = AnimationCurve.Linear;
    [SceneField] protected int _showDuration = 200, _hideDuration = 200;
    [SceneField] bool _ignoreTimeScale = false;

    protected override void Settle(bool visible) => Set(visible ? 1 : 0, 1);

    protected override Tween StartShow(IPresenter self, IPresenter? previous)
    {
        Set(_showAlphaStart, _showScaleStart);
        return Pop(1, 1, _showScaleCurve, _showDuration);
    }

    protected override Tween StartHide(IPresenter self, IPresenter? next)
    {
        Set(1, 1);
        return Pop(_hideAlphaEnd, _hideScaleEnd, _hideScaleCurve, _hideDuration);
    }

    void Set(float alpha, float scale)
    {
        _group.Alpha = alpha;
        Panel.Scale = new Vector2(scale);
    }

    Sequence Pop(float alpha, float scale, AnimationCurve curve, int milliseconds)
    {
        var seconds = milliseconds / 1000f;
        var sequence = new Sequence().Append(_group.FadeTo(alpha, seconds)).Join(Panel.ScaleTo(scale, seconds).Ease(curve));
        return _ignoreTimeScale ? sequence.Unscaled() : sequence;
    }

    RectTransform Panel => _transform ?? Rect;
}
