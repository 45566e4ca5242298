using Thornvale.Core.Model.State;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A prize that can be clicked.</summary>
public sealed class PrizeItem : Component
{
    [SceneField] ItemIcon _itemIcon = null!;
    [SceneField] Button _button = null!;
    RewardItem? _reward;
    Action<RewardItem>? _onClickAction;

    public void SetPrize(RewardItem reward, Action<RewardItem>? onClickAction)
    {
        (_reward, _onClickAction) = (reward, onClickAction);
        _itemIcon.Setup(reward);
    }

    public void Clear() => (_reward, _onClickAction) = (null, null);

    protected override void Awake() => _button.Clicked += () =>
    {
        if (_reward != null) _onClickAction?.Invoke(_reward);
    };
}
