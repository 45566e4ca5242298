using System.Numerics;

namespace Thornvale.Social.BattlePass;

/// <summary>A prize that lies in a gallery.</summary>
public sealed class BattlePassReward : Component
{
    const float Hop = .4f, Small = .8f;

    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Text _amount = null!;
    [SceneField] RectTransform _fit = null!, _prize = null!;
    [SceneField] SceneObject _claimedMask = null!;
    [SceneField] CanvasGroup _dim = null!;
    [Inject] ItemLooks _looks = null!;
    RewardItem? _reward;

    /// <param name="isSmall">It makes room for others.</param>
    public void Setup(RewardItem reward, bool claimed, bool isSmall)
    {
        _fit.Scale = new(isSmall ? Small : 1);
        Rect.SetSize(new Vector2(_fit.Size.X * (isSmall ? Small : 1), _fit.Size.Y));
        _prize.KillTweens();
        _prize.Scale = new(1);
        ShowClaimed(claimed);
        if (reward == _reward) return;
        _reward = reward;
        var look = _looks.Of(reward);
        _picture.Setup(look.Picture);
        _amount.Value = look.Amount;
    }

    /// <summary>It hops out, and leaves its shadow with a tick.</summary>
    public void AnimateClaim() => new Sequence()
        .Append(_prize.ScaleTo(1.3f, Hop / 2).Ease(Eases.OutQuad)).Append(_prize.ScaleTo(0, Hop / 2).Ease(Eases.InQuad))
        .Append(() => ShowClaimed(true)).Append(_prize.ScaleTo(1, Hop / 2).Ease(Eases.OutBack));

    void ShowClaimed(bool claimed)
    {
        _claimedMask.SetActive(claimed);
        _amount.Object.SetActive(!claimed);
        _dim.Alpha = claimed ? .35f : 1;
    }
}
