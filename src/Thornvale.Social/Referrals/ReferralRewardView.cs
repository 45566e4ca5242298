namespace Thornvale.Social.Referrals;

/// <summary>A prize, the level that it takes, and a tick when it is taken.</summary>
public sealed class ReferralRewardView : Component
{
    [SceneField] ClaimableReward _item = null!;
    [SceneField] Text _level = null!;
    [Inject] LocalizationManager _texts = null!;
    ReferralReward? _shown;

    public void Show(ReferralReward reward)
    {
        var isTakenNow = reward.IsClaimed && _shown is { IsClaimable: true } before && before.Data.Id == reward.Data.Id;
        _shown = reward;
        _item.Setup(reward.Data.Reward, reward.IsClaimed && !isTakenNow, reward.Press);
        _item.Selected = reward.IsClaimable;
        if (isTakenNow) _item.Claim(Lifetime).Forget();
        _level.Value = _texts.GetText("referrals.level", $"{reward.Data.RequiredLevel}");
    }
}
