namespace Thornvale.Client.Services.Inbox;

/// <summary>The player's letters, and what waits for him beside them.</summary>
public sealed class InboxService(InboxCollectRewardMessage collectReward, NewsReadDevMessage readMessages)
{
    /// <returns>What the player has received.</returns>
    public async Task<Result<RewardItem?>> CollectReward(int rewardId)
    {
        var answer = await collectReward.DecideAsync(new() { RewardId = rewardId });
        return new(answer, answer.Response.Prize);
    }

    public async Task<Result> ReadMessages(IEnumerable<int> ids) => await readMessages.SendAsync(new() { MessageId = [.. ids] });
}
