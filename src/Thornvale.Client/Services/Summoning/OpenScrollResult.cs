namespace Thornvale.Client.Services.Summoning;

/// <summary>Who has come out of a scroll.</summary>
public readonly record struct OpenScrollResult(IReadOnlyList<RewardItem> Heroes, CreatureRarity Rarity);
