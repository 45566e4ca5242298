using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Panels;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Shows what the player has just claimed: in a toast, or in a chest when one was among it or there is much.</summary>
public sealed class ClaimRewardHelper(GameConfig config, WindowStack windowStack, ToastMessageCreator toasts, ProcessingPanelHelper processing)
{
    /// <summary>As many fit on the screen when each has a line of its own.</summary>
    const int MostInToast = 20;

    /// <summary>The server remembers twice as many answers, for when the connection breaks.</summary>
    const int MostAtOnce = 50;

    /// <summary>What has come since the player asked for all.</summary>
    List<RewardItem>? _together;

    /// <summary>What is claimed now is shown with the rest.</summary>
    public bool IsClaimingAll => _together != null;

    /// <summary>Claims all at once, and then shows what they have brought, also when some are refused.</summary>
    /// <param name="claims">The server hears them in this order. Each calls <see cref="ShowClaimRewards"/>, and none waits for the player.</param>
    public Task<Result> ClaimAll(IEnumerable<Task<Result>> claims, string source) => processing.During(async () =>
    {
        var received = _together = [];
        try
        {
            foreach (var some in claims.Chunk(MostAtOnce))
                if (Array.Find(await Task.WhenAll(some), claim => !claim.Success) is { } refusal) return refusal;
            return Result.Ok;
        }
        finally
        {
            _together = null;
            if (received.Count > 0) ShowClaimRewards(Sum(received), source);
        }
    });

    /// <param name="source">The feature that gave it.</param>
    public void ShowClaimRewards(IReadOnlyList<RewardItem> rewardItems, string source)
    {
        if (_together != null) _together.AddRange(rewardItems);
        else if (rewardItems.Count <= MostInToast && !rewardItems.Any(IsChest)) toasts.CreateRewardAddToast(rewardItems);
        else windowStack.Push(new ClaimChestRewardWindow(windowStack)
        {
            Title = "chest.prizes",
            GetPrizes = ClaimChestRewardWindow.Given(GetActualRewards(rewardItems)),
            Source = source,
        }).Forget();
    }

    /// <summary>What was in a chest takes its place.</summary>
    public static IEnumerable<RewardItem> GetActualRewards(IEnumerable<RewardItem> rewardItems) =>
        rewardItems.SelectMany(reward => reward is ChestReward chest ? chest.Rewards : [reward]);

    /// <summary>Many small heaps become a large one.</summary>
    static List<RewardItem> Sum(IEnumerable<RewardItem> rewards) =>
        [.. rewards.GroupBy(reward => reward.GetType() == typeof(RewardItem) ? (object)(reward.Name, reward.SendToInbox.Days) : reward).Select(same =>
        {
            var sum = same.First().Clone();
            sum.Amount = same.Sum(reward => reward.Amount);
            return sum;
        })];

    bool IsChest(RewardItem reward) => config.GameItemsConfig.GetCategory(reward.Name)
        is GameItemCategory.CHEST or GameItemCategory.CHEST_GEAR or GameItemCategory.CHEST_UNIVERSAL;
}
