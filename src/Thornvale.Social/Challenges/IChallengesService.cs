namespace Thornvale.Social.Challenges;

/// <summary>All that the screen knows of the challenges.</summary>
public interface IChallengesService
{
    IReadOnlyList<Quest> GetQuests(ChallengesCategory category);

    /// <summary>How many prizes of this part the player has taken.</summary>
    (int Progress, int Target) GetTabProgress(ChallengesCategory category);
    IReadOnlyList<RewardItem> GetTabRewards(ChallengesCategory category);
    bool CanClaimTabRewards(ChallengesCategory category);

    /// <summary>Some prize waits there.</summary>
    bool HasUnclaimedReward(ChallengesCategory category);

    /// <summary>Counted from 1.</summary>
    (int Part, int Parts) GetTabPart(ChallengesCategory category);
    bool IsFinished(ChallengesCategory category);

    Result<(string Key, string[] Parameters)> GetQuestName(string questId);
    Result<(string Key, string[] Parameters)> GetQuestDescription(string questId);

    /// <summary>What each of its quests gives now.</summary>
    IReadOnlyList<RewardItem> GetQuestRewards(ChallengesCategory category);
    Task<Result<List<RewardItem>>> ClaimReward(ChallengesCategory category, string questId);
    Task<Result<List<RewardItem>>> ClaimTabRewards(ChallengesCategory category);
}
