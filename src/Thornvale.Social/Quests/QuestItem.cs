namespace Thornvale.Social.Quests;

/// <summary>One step of a line of quests, with all that its row shows.</summary>
public sealed class QuestItem(string id, Quest quest, int target)
{
    public string Id => id;
    public Quest Quest => quest;
    public int QuestTarget => target;
    public int QuestProgress { get; } = Math.Min(quest.Counter, target);
    public required string QuestIndex { get; init; }
    public required string QuestName { get; init; }
    public required string[] QuestNameParameters { get; init; }
    public required IReadOnlyList<RewardItem> RewardItems { get; init; }
    public PodTier Tier { get; init; }

    /// <summary>Something leads to where it can be done.</summary>
    public bool CanGo { get; init; }

    // The row shows these as they were when it was made: a later merge replaces the quest.
    public bool IsClaimed { get; } = quest.Claimed;
    public bool IsLocked { get; } = quest.Locked;
    public bool CanClaim => QuestProgress >= QuestTarget && !IsLocked && !IsClaimed;
    public bool IsInProgress => QuestProgress < QuestTarget && !IsLocked && !IsClaimed;
}
