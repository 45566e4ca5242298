using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Shows what a battle may give.</summary>
public sealed class BattleRewardsWindow(WindowStack windowStack, ItemTooltipHelper itemTooltipHelper, IReadOnlyList<RewardItem> randomRewards)
{
    public IReadOnlyList<RewardItem> RandomRewards => randomRewards;

    public void OnRewardClick(RewardItem rewardItem) => itemTooltipHelper.OpenItemWindowAsync(rewardItem, CreatureWindowLocation.UNDEFINED).Forget();
    public void Close() => windowStack.Pop().Forget();
}
