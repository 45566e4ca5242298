using System.Numerics;

namespace Thornvale.Social.BattlePass;

/// <summary>Tells what waits at the very bottom. It slides away when the player comes there.</summary>
public sealed class BattlePassRewardPreview : Component, IClickable
{
    const float SlideTime = .75f;

    [SceneField] Image _badge = null!;
    [SceneField] Text _level = null!, _amount = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [Inject] IAssets _assets = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] LocalizationManager _texts = null!;
    bool _isVisible;

    public void Setup(RewardItem reward, int prestige, int level)
    {
        _badge.Sprite = _assets.Get<Sprite>(PlayerIconPresenter.PrestigeBadge(prestige));
        _level.Value = _texts.FormatAsRawNumber(level);
        _name.IDS = reward is ShardReward shard ? LocalizationHelper.ScrollShardNameKey(shard.RelatedGameItem) : LocalizationHelper.GameItemName(reward.Name);
        var look = _looks.Of(reward);
        _picture.Setup(look.Picture);
        _amount.Value = look.Amount;
    }

    public void SetVisible(bool visible)
    {
        _isVisible = visible;
        Rect.KillTweens();
        Rect.AnchoredPosition = PlaceWhen(visible);
    }

    public void Show(bool visible)
    {
        if (visible == _isVisible) return;
        _isVisible = visible;
        Rect.MoveTo(PlaceWhen(visible), SlideTime).Ease(Eases.OutCubic);
    }

    Vector2 PlaceWhen(bool visible) => new(0, visible ? 0 : -Rect.Size.Y);
}
