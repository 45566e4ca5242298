namespace Thornvale.Client.Services.GuildWar;

/// <summary>The chests that a war has brought the guild, and how it went.</summary>
public sealed record WarRewardsInfo
{
    public GuildWarRewards GuildWarRewards { get; init; } = new();
    public int CommonChestAmount { get; init; }
    public int TreasureChestAmount { get; init; }
    public string OpponentGuildId { get; init; } = "";
    public string OpponentGuildLeague { get; init; } = "";
    public bool DidLoseWar { get; init; }
    public bool DidWinWar { get; init; }
    public bool DidGuildCaptureTreasury { get; init; }

    /// <summary>The player himself has, so that a chest is his.</summary>
    public bool DidCollectAnyPoints { get; init; }
}
