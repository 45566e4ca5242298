using Thornvale.Client.Contracts.Events;

namespace Thornvale.Social.BattlePass;

/// <summary>One side of a level: its prizes lie in the dark until they can be taken. A click anywhere says what the player may do.</summary>
public sealed class PassGallery : Component
{
    [SceneField] Button _button = null!;
    [SceneField] ActionButton _take = null!;
    [SceneField] BattlePassReward[] _rewards = [];
    [SceneField] SceneObject _light = null!, _lock = null!;
    (int Level, BattlePassRewardStatus Status)? _shown;

    public Func<Task<Result>>? Clicked { get; set; }

    protected override void Awake()
    {
        _button.Subscribe(() => Clicked!());
        _take.Subscribe(() => Clicked!());
    }

    /// <param name="isLocked">This side is closed at all levels.</param>
    public void Show(int level, IReadOnlyList<RewardItem> rewards, BattlePassRewardStatus status, bool isLocked)
    {
        var isClaimed = status == BattlePassRewardStatus.CLAIMED;
        var isTakenNow = isClaimed && _shown == (level, BattlePassRewardStatus.CLAIMABLE);
        _light.SetActive(status == BattlePassRewardStatus.CLAIMABLE);
        _take.Object.SetActive(status == BattlePassRewardStatus.CLAIMABLE);
        _lock.SetActive(isLocked);
        if (_shown != (level, status))
            foreach (var (index, view) in _rewards.Index())
            {
                view.Object.SetActive(index < rewards.Count);
                if (index >= rewards.Count) continue;
                view.Setup(rewards[index], isClaimed && !isTakenNow, isSmall: status == BattlePassRewardStatus.CLAIMABLE && rewards.Count > 1);
                if (isTakenNow) view.AnimateClaim();
            }
        _shown = (level, status);
    }
}
