namespace Thornvale.Client.Ui.Framework;

/// <summary>A flash that fades away when the panel comes, and rises when it goes.</summary>
public sealed class FlashAnimation : TweenAnimation
{
    [SceneField] Image _image = null!;
    /// <summary>Seconds.</summary>
    [SceneField] float _fadeTime = 1;

    protected override void Settle(bool visible) => _image.Alpha = visible ? 0 : 1;

    protected override Tween StartShow(IPresenter self, IPresenter? previous)
    {
        _image.Alpha = 1;
        return _image.FadeTo(0, _fadeTime);
    }

    protected override Tween StartHide(IPresenter self, IPresenter? next)
    {
        _image.Alpha = 0;
        return _image.FadeTo(1, _fadeTime);
    }
}
