using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Client.Services.Summoning;

/// <summary>Who has come out of a scroll.</summary>
public readonly record struct OpenScrollResult(IReadOnlyList<RewardItem> Heroes, bool IsBlessed, CreatureRarity Rarity);

/// <summary>How near a great hero is after a streak of bad luck.</summary>
public enum PitySystemState
{
    INACTIVE,

    /// <summary>The player sees how far it is.</summary>
    THRESHOLD,

    /// <summary>The next scroll brings one.</summary>
    GUARANTEE,
}
