namespace Thornvale.Guilds;

/// <summary>So many shields, and what they bring each member.</summary>
public sealed class CheckInRewardPresenter : Component
{
    [SceneField] PrizeList _prizes = null!;
    [SceneField] Text _tier = null!;
    [SceneField] SceneObject _won = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(CheckInRewardConfig reward, bool isWon, Action<RewardItem> showDetails)
    {
        _prizes.SetPrizeList(reward.Rewards, showDetails);
        _tier.Value = _texts.FormatAsRawNumber(reward.Tier);
        _won.SetActive(isWon);
    }
}
