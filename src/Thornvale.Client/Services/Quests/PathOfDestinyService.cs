namespace Thornvale.Client.Services.Quests;

/// <summary>One step of the Path.</summary>
public sealed record PodQuest(string PodId, Quest Quest);

/// <summary>The line of quests that leads through the whole game, one after the other.</summary>
public sealed class PathOfDestinyService(Gamestate gamestate, GameConfig config, LocalizationManager texts, PodClaimRewardMessage claimReward)
{
    QuestsCollection? Line => gamestate.PathOfDestiny.Quests;

    public List<PodQuest> GetQuests() => Line is { } line ? [.. line.Keys.Select(id => new PodQuest(id, line.GetItem(id)!))] : [];

    /// <summary>The first step whose prize the player has not taken.</summary>
    public PodQuest? GetCurrentPod() => GetQuests().Find(step => !step.Quest.Claimed);
    public int GetCurrentPodIndex() => GetQuests().FindIndex(step => !step.Quest.Claimed);
    public bool IsPodFinished() => GetCurrentPod() == null;
    public int GetQuestsCount() => Line?.Keys.Length ?? 0;
    public int GetCompletedQuestsCount() => gamestate.PathOfDestiny.FinishedQuests.Count;

    public Result<(string Key, string[] Parameters)> GetQuestName(string questId) => Describe(questId, texts.GetPathOfDestinyQuestName);
    public Result<(string Key, string[] Parameters)> GetQuestDescription(string questId) => Describe(questId, texts.GetPathOfDestinyQuestDescription);

    public Result<List<RewardItem>> GetQuestRewards(string podId) => !config.PathOfDestinyConfig.TryGetValue(podId, out var step) ? new(UnknownStep(podId))
        : step.Prizes.Count == 0 ? new(NoPrizes(podId)) : new(step.Prizes);

    public Result<PodTier> GetQuestTier(string podId) => config.PathOfDestinyConfig.TryGetValue(podId, out var step) ? new(step.Tier) : new(UnknownStep(podId));

    /// <summary>What waits at the end of the line.</summary>
    public Result<RewardItem> GetLastReward()
    {
        if (config.PathOfDestinyConfig.Count == 0) return new("Config not found", "Config PathOfDestinyConfig is empty", 1);
        var (id, last) = config.PathOfDestinyConfig.Last();
        return last.Prizes is [var first, ..] ? new(first) : new(NoPrizes(id));
    }

    public async Task<Result<List<RewardItem>>> ClaimReward(string podId, CancellationToken cancel = default)
    {
        var answer = await claimReward.DecideAsync(new() { PodId = podId }, cancel);
        return new(answer, answer.Response.Rewards);
    }

    Result<(string, string[])> Describe(string questId, Func<QuestConfig, (string, string[])> describe) =>
        config.QuestsConfig.TryGetValue(questId, out var quest)
            ? new(describe(quest)) : new("Config not found", $"Config for {questId} not found in QuestConfig", 1);

    static ErrorData UnknownStep(string podId) => new("Config not found", $"Config for {podId} not found in PathOfDestinyConfig", 1);
    static ErrorData NoPrizes(string podId) => new("Prizes not found", $"Prizes for {podId} is empty", 2);
}
