namespace Thornvale.Social.Challenges;

/// <summary>Six lines of challenges, of which one is shown. Who has taken all prizes of a part takes its cup, too, and goes on.</summary>
public sealed class ChallengesMainPanel(IChallengesService challenges, ChallengesQuestList list, ClaimRewardHelper rewards, SignalBus signals)
    : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public ChallengesCategory CurrentCategory { get; private set; }
    public ChallengesQuestList QuestList => list;
    public IReadOnlyList<RewardItem> Rewards => challenges.GetTabRewards(CurrentCategory);
    public bool CanClaimTabRewards => challenges.CanClaimTabRewards(CurrentCategory);
    public bool IsFinished => challenges.IsFinished(CurrentCategory);
    public (int Progress, int Target) CurrentTabProgress => challenges.GetTabProgress(CurrentCategory);
    public (int Part, int Parts) CurrentTabPart => challenges.GetTabPart(CurrentCategory);
    public bool HasNotification(ChallengesCategory category) => challenges.HasUnclaimedReward(category);

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        DisposeOnDeselect(signals.Subscribe<OnConfigChangedSignal>(Refresh));
        Refresh();
    }

    public void OnTabRequest(ChallengesCategory category)
    {
        CurrentCategory = category;
        Refresh();
    }

    /// <summary>The challenges that are done, but not the part.</summary>
    public Task<Result> ClaimAll() => rewards.ClaimAll(list.Waiting.Select(list.Claim), ChallengesQuestList.Source);

    public async Task<Result> ClaimTabRewards()
    {
        var claimed = await challenges.ClaimTabRewards(CurrentCategory);
        if (claimed.Success) rewards.ShowClaimRewards(claimed.Data!, ChallengesQuestList.Source);
        return claimed;
    }

    public void ShowRewardInfo(RewardItem reward) => list.ShowRewardInfo(reward);

    void Refresh()
    {
        list.Update(CurrentCategory);
        OnChange?.Invoke();
    }
}
