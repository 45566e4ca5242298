using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Shows what the player has just claimed: in a toast, or in a chest when one was among it.</summary>
public sealed class ClaimRewardHelper(GameConfig config, WindowStack windowStack, ToastMessageCreator toasts)
{
    /// <param name="source">The feature that gave it.</param>
    public void ShowClaimRewards(IReadOnlyList<RewardItem> rewardItems, string source)
    {
        if (!rewardItems.Any(IsChest)) toasts.CreateRewardAddToast(rewardItems);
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

    bool IsChest(RewardItem reward) => config.GameItemsConfig.GetCategory(reward.Name) is GameItemCategory.CHEST or GameItemCategory.CHEST_GEAR or GameItemCategory.CHEST_UNIVERSAL;
}
