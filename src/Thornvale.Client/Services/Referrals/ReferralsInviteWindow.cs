using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Services.Referrals;

/// <summary>Tells what friends are worth, and answers whether the player goes to invite some.</summary>
public sealed class ReferralsInviteWindow(ReferralService referrals, WindowStack windows, ApplicationNavigation navigation, ItemTooltipHelper items)
    : IQuestion<bool>
{
    const int Friends = 3;

    ReferralsConfig Config => referrals.Config;

    /// <summary>All that three friends bring, and what comes on top.</summary>
    public IEnumerable<RewardItem> Prizes => Config.InvitingRewards.Append(Config.ExtraReward)
        .Select(reward => reward.Reward.Name).Where(name => name.Length > 0).Distinct()
        .Select(name => new RewardItem { Name = name, Amount = GetRewardAmount(name) });

    public int GetRewardAmount(string rewardName) =>
        Config.InvitingRewards.Where(reward => reward.Reward.Name == rewardName).Sum(reward => reward.Reward.Amount) * Friends
        + (Config.ExtraReward.Reward.Name == rewardName ? Config.ExtraReward.Reward.Amount : 0);

    public Task OpenTooltip(RewardItem prize) => items.OpenItemWindowAsync(prize, CreatureWindowLocation.REFERRALS);

    public async Task OpenReferrals()
    {
        await windows.Answer(this, true);
        navigation.OpenReferrals();
    }

    public void Close() => windows.Answer(this, false).Forget();
}
