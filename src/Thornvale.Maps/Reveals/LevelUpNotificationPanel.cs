using Thornvale.Client.Contracts.Notifications;

namespace Thornvale.Maps.Reveals;

/// <summary>The player has risen, perhaps by several levels at once.</summary>
public sealed class LevelUpNotificationPanel(LevelUpNotificationParameters news, bool battlePassPremiumUnlocked, Action? openBattlePass) : RevealPanel
{
    /// <param name="FreeAmount">What everybody gets.</param>
    /// <param name="PremiumAmount">What the premium pass adds.</param>
    /// <param name="WaitsInPass">Whether the player still has to fetch it there. He has the others already.</param>
    public sealed record Prize(RewardItem Item, int FreeAmount, int PremiumAmount, bool WaitsInPass);

    public int Level => news.Level;
    public int PreviousLevel => news.PreviousLevel;
    public int Prestige => news.Prestige;
    public bool IsPrestigeUp => news.Prestige != news.PreviousPrestige;
    public bool BattlePassPremiumUnlocked => battlePassPremiumUnlocked;
    public bool HasBattlePass => openBattlePass != null;

    /// <summary>Those of the battle pass first, one for each item.</summary>
    public IReadOnlyList<Prize> Prizes { get; } =
    [
        .. news.PremiumBattlePassRewards.Select(reward => (Reward: reward, Premium: true))
            .Concat(news.FreeBattlePassRewards.Select(reward => (Reward: reward, Premium: false)))
            .GroupBy(entry => entry.Reward.Name)
            .Select(item => new Prize(item.First().Reward, Sum(item.Where(entry => !entry.Premium)), Sum(item.Where(entry => entry.Premium)), WaitsInPass: true)),
        .. news.Prizes.Select(prize => new Prize(new() { Name = prize.Name, Amount = prize.Amount, Status = prize.Status }, prize.Amount, 0, WaitsInPass: false)),
    ];

    static int Sum(IEnumerable<(RewardItem Reward, bool)> rewards) => rewards.Sum(entry => entry.Reward.Amount);

    public void GoToBattlePass() => openBattlePass?.Invoke();
}
