namespace Thornvale.Server.War;

/// <summary>How a war has ended for a guild, and who has opened its chests.</summary>
public sealed class WarOutcome
{
    public BattleStatus Status { get; set; }
    public bool HasTakenTreasury { get; set; }
    public int Points { get; set; }
    public int ScoreChange { get; set; }
    public int League { get; set; }
    public List<GuildGetWarResultMessage.UserResult> Users { get; set; } = [];
    public GuildWarRewards Chests { get; set; } = new();

    /// <summary>What was in the opened ones.</summary>
    public Dictionary<int, List<RewardItem>> Opened { get; set; } = [];

    public int CommonChests => HasTakenTreasury ? 0 : Chests.RewardsInfo.Count;
    public int TreasureChests => HasTakenTreasury ? Chests.RewardsInfo.Count : 0;

    /// <summary>The chest that waits for a participant; null when he has opened his.</summary>
    public WarChest? ClosedFor(int participant) =>
        Chests.RewardsInfo.Exists(chest => chest.ClaimedUserId == participant) ? null : new(Status == BattleStatus.WON, HasTakenTreasury, League);
}

/// <summary>What decides about the things in a chest.</summary>
public sealed record WarChest(bool IsWon, bool IsTreasure, int League);
