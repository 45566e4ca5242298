namespace Thornvale.Client.Ui.Framework;

/// <summary>Fades the whole panel.</summary>
public sealed class FadeAnimation : TweenAnimation
{
    [SceneField] CanvasGroup _group = null!;
    /// <summary>Milliseconds.</summary>
    [SceneField] int _fadeTime = 200;

    protected override void Settle(bool visible) => _group.Alpha = visible ? 1 : 0;

    protected override Tween StartShow(IPresenter self, IPresenter? previous)
    {
        _group.Alpha = 0;
        return _group.FadeTo(1, _fadeTime / 1000f);
    }

    protected override Tween StartHide(IPresenter self, IPresenter? next)
    {
        _group.Alpha = 1;
        return _group.FadeTo(0, _fadeTime / 1000f);
    }
}
