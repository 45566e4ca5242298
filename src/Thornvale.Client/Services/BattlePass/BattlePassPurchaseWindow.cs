using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.BattlePass;

/// <summary>Sells the other side of a pass, and tells what is there. It answers whether the player has it now.</summary>
/// <param name="endTimestamp">In server seconds; 0 for no end.</param>
public sealed class BattlePassPurchaseWindow(BattlePassType battlePassType, PackageBaseData package, IReadOnlyList<BattlePassLevelInfo> levels, long endTimestamp,
    Func<Task<Result<bool>>> buy, WindowStack windows, ItemTooltipHelper details) : IQuestion<bool>
{
    static readonly int[] MainLevels = [20, 45, 50];
    static readonly string[] HighlightedNames = ["gold", "coin", "default_energy", "scroll_gold", "roast", "battlepass_avatar"];

    /// <summary>Everything of one kind together, by the level where it first comes.</summary>
    readonly (int Level, RewardItem Reward)[] _sums =
    [
        .. levels.SelectMany(level => level.PremiumRewards.Select(reward => (level.Level, Reward: reward)))
            .GroupBy(entry => (entry.Reward.Name, (entry.Reward as ShardReward)?.RelatedGameItem))
            .Select(same => (same.First().Level, Sum(same.Select(entry => entry.Reward)))),
    ];

    public BattlePassType BattlePassType => battlePassType;
    public PackageBaseData Package => package;
    public long EndTimestamp => endTimestamp;

    /// <summary>What waits furthest down comes first.</summary>
    public IReadOnlyList<RewardItem> AllRewards => [.. _sums.OrderByDescending(sum => sum.Level).Select(sum => sum.Reward)];
    public IReadOnlyList<RewardItem> HighlightedRewards => [.. _sums.Select(sum => sum.Reward).Where(reward => HighlightedNames.Contains(reward.Name))];
    public IReadOnlyList<RewardItem> FeaturedRewards => [.. levels.Where(level => MainLevels.Contains(level.Level)).SelectMany(level => level.PremiumRewards)];

    /// <summary>It stays open when the player changes his mind or the store refuses.</summary>
    public async Task<Result> Buy()
    {
        var answer = await buy();
        if (answer is { Success: true, Data: true }) await windows.Answer(this, true);
        return answer;
    }

    public void Close() => windows.Answer(this, false).Forget();
    public Task OpenRewardsInfo() => windows.Push(new BattlePassRewardsWindow(windows, AllRewards, ShowDetails));
    public Task ShowDetails(RewardItem reward) => details.OpenItemWindowAsync(reward, "BATTLE_PASS");

    /// <summary>The configuration's own rewards stay as they are.</summary>
    static RewardItem Sum(IEnumerable<RewardItem> rewards)
    {
        var sum = rewards.First().Clone();
        sum.Amount = rewards.Sum(reward => reward.Amount);
        return sum;
    }
}
