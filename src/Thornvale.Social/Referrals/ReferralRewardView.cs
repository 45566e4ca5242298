using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Social.Referrals;

/// <summary>A prize, the level that it takes, and a tick when it is taken.</summary>
public sealed class ReferralRewardView : Component
{
    [SceneField] ItemIcon _item = null!;
    [SceneField] SceneObject _claimed = null!;
    [SceneField] Text _level = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Show(ReferralReward reward)
    {
        _item.Setup(reward.Data.Reward);
        _item.Clicked = reward.Press;
        (_item.Selected, _item.Off) = (reward.IsClaimable, reward.IsClaimed);
        _claimed.SetActive(reward.IsClaimed);
        _level.Value = _texts.GetText("referrals.level", $"{reward.Data.RequiredLevel}");
    }
}
