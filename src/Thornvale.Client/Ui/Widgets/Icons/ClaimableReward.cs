namespace Thornvale.Client.Ui.Widgets;

/// <summary>An item that gets a mark when it is claimed.</summary>
public sealed class ClaimableReward : Component
{
    const float Grow = .5f, Stamp = .35f;

    [SceneField] ItemIcon _icon = null!;
    [SceneField] CanvasGroup _claimed = null!, _flash = null!;
    [SceneField] RectTransform _mark = null!;
    [SceneField] ParticleEmitter _sparks = null!;

    /// <summary>It can be taken now.</summary>
    public bool Selected { set => _icon.Selected = value; }

    public void Setup(RewardItem reward, bool claimed, Func<Task>? clicked = null)
    {
        _icon.Setup(reward);
        _icon.Clicked = clicked;
        (_claimed.Alpha, _flash.Alpha) = (claimed ? 1 : 0, 0);
    }

    /// <summary>It flares up and is stamped.</summary>
    public Task Claim(CancellationToken cancel = default)
    {
        _sparks.Play();
        return new Sequence()
            .Append(Rect.ScaleTo(1.2f, Grow)).Join(_flash.FadeTo(.85f, Grow))
            .Append(Rect.ScaleTo(1, Grow)).Join(_flash.FadeTo(0, Grow))
            .Append(_claimed.FadeTo(1, Stamp)).Join(_mark.ScaleTo(1, Stamp).From(new(1.5f)).Ease(Eases.OutBack))
            .Wait(cancel);
    }
}
