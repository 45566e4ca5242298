using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.BattlePass;

[GallerySamples]
static class BattlePassSamples
{
    static readonly RewardItem[] Rewards =
    [
        new() { Name = "gold", Amount = 15 }, new() { Name = "battlepass_avatar", Amount = 1 }, new() { Name = "coin", Amount = 300 },
        new() { Name = "skillbook_epic", Amount = 1 }, new() { Name = "dragon_egg", Amount = 1 },
    ];

    /// <summary>The last mine closes soon.</summary>
    public static BattlePassPurchaseWindow BattlePassPurchaseWindow(WindowStack windows, ItemTooltipHelper details, IServerClock clock) => new(BattlePassType.PREVIOUS,
        new("", "5,99 €", "5.99", "EUR", []), [new(20, BattlePassRewardStatus.LOCKED, BattlePassRewardStatus.LOCKED, [], Rewards)], clock.CurrentServerTime + 300000,
        () => Task.FromResult(new Result<bool>(false)), windows, details);

    public static BattlePassRewardsWindow BattlePassRewardsWindow(WindowStack windows) => new(windows, Rewards, _ => Task.CompletedTask);
}
