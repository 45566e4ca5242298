using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Dragons;

/// <summary>What every mission shows: its story, how hard it is, and what it pays.</summary>
public sealed class TavernMissionFace : Component
{
    [SceneField] LocalizableText _title = null!;
    [SceneField] StarRow _difficulty = null!;
    [SceneField] TavernRewardComponent _baseReward = null!, _baseBonusReward = null!, _basePassReward = null!, _baseBonusPassReward = null!;
    [SceneField] SceneObject _rewards = null!, _passRewardsContainer = null!;

    TavernMissionData? _mission;
    Func<TavernReward, Task> _rewardClicked = null!;

    public SceneObject Difficulty => _difficulty.Object;
    public SceneObject Rewards => _rewards;

    public void Setup(TavernMissionData mission, TavernMissionsList missions)
    {
        Func<TavernReward, Task> rewardClicked = missions.ShowReward;
        (_mission, _rewardClicked) = (mission, rewardClicked);
        _title.IDS = mission.TitleId;
        _difficulty.Count = mission.Config.Difficulty;
        _passRewardsContainer.SetActive(missions.IsPassShown && !mission.PassPrize.IsEmpty);
        foreach (var (view, reward) in ((TavernRewardComponent[])[_baseReward, _baseBonusReward, _basePassReward, _baseBonusPassReward]).Zip(mission.Prizes))
            view.Setup(reward, rewardClicked);
    }

    /// <summary>Prizes that a chosen team would get shine; those that it would not are pale. What the pass adds is earned only with it.</summary>
    public void ShowEarned(bool teamCompleted, bool bonusEarned)
    {
        if (_mission is not { } mission) return;
        var pass = !mission.PassPrize.IsLocked;
        _baseReward.Setup(mission.BasePrize, _rewardClicked, teamCompleted);
        _basePassReward.Setup(mission.PassPrize, _rewardClicked, teamCompleted && pass);
        ShowBonus(_baseBonusReward, mission.BaseBonusPrize, bonusEarned);
        ShowBonus(_baseBonusPassReward, mission.PassBonusPrize, bonusEarned && pass);
    }

    void ShowBonus(TavernRewardComponent view, TavernReward reward, bool earned) =>
        view.Setup(reward with { RequirementsFulfilled = earned }, _rewardClicked, earned);
}
