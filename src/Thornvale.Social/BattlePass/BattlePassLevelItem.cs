using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Services.BattlePass;

namespace Thornvale.Social.BattlePass;

/// <summary>A level of the pass, as its row shows it.</summary>
/// <param name="Reached">The level that the player has.</param>
/// <param name="Progress">How far he is on the way to the next one, from 0 to 1.</param>
/// <param name="IsLocked">The premium side is not bought.</param>
public sealed record BattlePassLevelItem(BattlePassLevelInfo Info, int Reached, float Progress, bool IsLocked)
{
    public int Level => Info.Level;
    public bool IsReached => Level <= Reached;
    public bool IsCurrent => Level == Reached;

    public BattlePassRewardStatus StatusOf(BattlePassRewardType type) => type == BattlePassRewardType.FREE ? Info.FreeRewardStatus : Info.PremiumRewardStatus;
}
