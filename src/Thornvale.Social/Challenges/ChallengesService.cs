using Thornvale.Client.Services.Quests;

namespace Thornvale.Social.Challenges;

public sealed class ChallengesService(Gamestate gamestate, GameConfig config, PathOfDestinyService texts, QuestsService quests,
    ClaimChallengeRewardMessage claimReward) : IChallengesService
{
    static readonly ChallengesLine None = new() { Part = 1 };

    ChallengesLine Line(ChallengesCategory category) => gamestate.Challenges.Lines.GetValueOrDefault(category, None);
    List<ChallengesPart> Parts(ChallengesCategory category) => config.ChallengesConfig.GetValueOrDefault(category, []);
    ChallengesPart? Part(ChallengesCategory category) => Parts(category).ElementAtOrDefault(Line(category).Part - 1);

    public IReadOnlyList<Quest> GetQuests(ChallengesCategory category) => Line(category).Quests;
    public (int Progress, int Target) GetTabProgress(ChallengesCategory category) =>
        (Line(category).Quests.Count(quest => quest.Claimed), Line(category).Quests.Count);
    public IReadOnlyList<RewardItem> GetTabRewards(ChallengesCategory category) => Part(category)?.Prizes ?? [];
    public bool CanClaimTabRewards(ChallengesCategory category) =>
        !IsFinished(category) && GetTabProgress(category) is { Target: > 0 } done && done.Progress == done.Target;
    public (int Part, int Parts) GetTabPart(ChallengesCategory category) => (Line(category).Part, Parts(category).Count);
    public bool IsFinished(ChallengesCategory category) => Line(category).Finished;

    public bool HasUnclaimedReward(ChallengesCategory category) => quests.HasPrize(Line(category));

    public Result<(string Key, string[] Parameters)> GetQuestName(string questId) => texts.GetQuestName(questId);
    public Result<(string Key, string[] Parameters)> GetQuestDescription(string questId) => texts.GetQuestDescription(questId);
    public IReadOnlyList<RewardItem> GetQuestRewards(ChallengesCategory category) => Line(category).QuestPrizes;

    public async Task<Result<List<RewardItem>>> ClaimReward(ChallengesCategory category, string questId)
    {
        var answer = await claimReward.DecideAsync(new() { Category = category, QuestId = questId });
        return new(answer, answer.Response.Rewards);
    }

    public Task<Result<List<RewardItem>>> ClaimTabRewards(ChallengesCategory category) => ClaimReward(category, questId: "");
}
