namespace Thornvale.Social.Events;

/// <summary>A prize beside the tower, at the mark that its points must reach.</summary>
public sealed class EventPrizePresenter : Component
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] SceneObject _claimed = null!, _halo = null!;
    [SceneField] Plaque _pointsLeft = null!, _pointsRight = null!;
    [SceneField] ActionButton _claimLeft = null!, _claimRight = null!;
    [Inject] LocalizationManager _texts = null!;
    EventsDetailsPanel? _panel;
    EventReward? _prize;

    /// <summary>It stands at the right of the tower.</summary>
    public bool IsRight { get; set; }

    protected override void Awake()
    {
        foreach (var button in (ActionButton[])[_claimLeft, _claimRight]) button.Subscribe(() => _panel!.Claim(_prize!));
        _icon.Clicked = () =>
        {
            _panel!.ShowReward(_prize!.Reward);
            return Task.CompletedTask;
        };
    }

    public void Show(EventsDetailsPanel panel, EventReward prize)
    {
        if (_prize != prize) _icon.Setup(prize.Reward);
        (_panel, _prize) = (panel, prize);
        var (canClaim, isClaimed) = (panel.CanClaim(prize), panel.IsClaimed(prize));
        _halo.SetActive(canClaim);
        _claimed.SetActive(isClaimed);
        _claimLeft.Object.SetActive(canClaim && !IsRight);
        _claimRight.Object.SetActive(canClaim && IsRight);
        _pointsLeft.Object.SetActive(!canClaim && !IsRight);
        _pointsRight.Object.SetActive(!canClaim && IsRight);
        _pointsLeft.Label = _pointsRight.Label = _texts.FormatAsNumber(prize.Points);
        _pointsLeft.Off = _pointsRight.Off = isClaimed;
    }
}
