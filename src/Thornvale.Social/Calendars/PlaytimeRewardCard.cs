namespace Thornvale.Social.Calendars;

/// <summary>One prize for playing, with the patrons' beside it. It hangs on a nail in the candle.</summary>
public sealed class PlaytimeRewardCard : Component
{
    [SceneField] LocalizableText _time = null!;
    [SceneField] Image _background = null!;
    [SceneField] Sprite _waiting = null!, _claimable = null!;
    [SceneField] ClaimableReward _reward = null!, _primeReward = null!;
    [SceneField] CanvasGroup _prime = null!;
    [SceneField] ActionButton _claim = null!;
    [Inject] LocalizationManager _texts = null!;
    PlaytimeReward _tier = null!;
    PlaytimeRewardsPanel _panel = null!;

    protected override void Awake() => _claim.Subscribe(Claim);

    public void Setup(PlaytimeReward tier, PlaytimeRewardsPanel panel)
    {
        (_tier, _panel) = (tier, panel);
        var service = panel.PlaytimeRewardsService;
        _time.SetParameters([_texts.FormatAsRawNumber(tier.Time)]);
        _reward.Setup(tier.Reward, service.IsRewardClaimed(tier.Id), () => panel.ShowReward(tier, tier.Reward));
        _primeReward.Setup(tier.PrimeReward, service.IsRewardClaimed(tier.Id) && service.IsPrimeActive(), () => panel.ShowReward(tier, tier.PrimeReward));
    }

    public void Refresh()
    {
        var canClaim = _panel.IsClaimable(_tier);
        _background.Sprite = canClaim ? _claimable : _waiting;
        _claim.Object.SetActive(canClaim);
        _prime.Object.SetActive(_panel.HasPrime);
        _prime.Alpha = _panel.PlaytimeRewardsService.IsPrimeActive() ? 1 : .5f;
    }

    async Task<Result> Claim()
    {
        var claimed = await _panel.Claim(_tier);
        if (!claimed.Success) return claimed;
        Refresh();
        Task[] marks = [_reward.Claim(Lifetime), _panel.PlaytimeRewardsService.IsPrimeActive() ? _primeReward.Claim(Lifetime) : Task.CompletedTask];
        await Task.WhenAll(marks);
        return claimed;
    }
}
