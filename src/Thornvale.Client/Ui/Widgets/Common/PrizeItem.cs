namespace Thornvale.Client.Ui.Widgets;

/// <summary>A prize that can be clicked. One that was sold or lost says so.</summary>
public sealed class PrizeItem : Component
{
    [SceneField] RectTransform _whole = null!;
    [SceneField] ItemIcon _itemIcon = null!;
    [SceneField] Button _button = null!;
    [SceneField] SceneObject _sold = null!, _lost = null!;
    [SceneField] ParticleEmitter _burst = null!;
    RewardItem? _reward;
    Action<RewardItem>? _onClickAction;

    /// <summary>Worth a halo.</summary>
    public bool Selected { set => _itemIcon.Selected = value; }
    public ItemLook? Look => _itemIcon.Look;

    public void SetPrize(RewardItem reward, Action<RewardItem>? onClickAction)
    {
        (_reward, _onClickAction) = (reward, onClickAction);
        _itemIcon.Setup(reward);
        _itemIcon.Off = reward.Status != RewardStatus.ACQUIRED;
        _sold.SetActive(reward.Status == RewardStatus.SOLD);
        _lost.SetActive(reward.Status == RewardStatus.LOST);
    }

    /// <summary>Jumps out of a burst of stars.</summary>
    public Tween Appear() => new Sequence().Append(_burst.Play).Append(_whole.ScaleTo(1, .4f).From(System.Numerics.Vector2.Zero).Ease(Eases.OutBack));

    public void Clear() => (_reward, _onClickAction) = (null, null);

    protected override void Awake() => _button.Clicked += () =>
    {
        if (_reward != null) _onClickAction?.Invoke(_reward);
    };
}
