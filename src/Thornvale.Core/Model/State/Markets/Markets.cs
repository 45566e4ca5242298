namespace Thornvale.Core.Model.State;

/// <summary>The markets whose offers are refreshed.</summary>
public class Markets : Collection<string, Market>
{
    public const string PLAYER_MARKET = "MARKET";
    public const string GUILD_MARKET = "GUILD_MARKET";
    public const string EVENT_MARKET = "EVENT_MARKET";
    public const string ARENA_MARKET = "ARENA_MARKET";

    /// <summary>What tells that a market has new goods.</summary>
    public static NotificationType NewsOf(string market) => Enum.TryParse<NotificationType>($"{market}_REFRESH", out var news) ? news
        : throw new ArgumentException($"The market \"{market}\" needs a {nameof(NotificationType)} {market}_REFRESH, which tells that it has new goods.");
}

public class Market
{
    public List<MarketSlot> Slots { get; set; } = [];
    public long ResetTimestamp { get; set; }
    public Price RefreshCost { get; set; }
}

public class MarketSlot
{
    public bool Unlock { get; set; }
    public bool ItemBought { get; set; }
    public Price CostToUnlock { get; set; }
    public Price ItemCost { get; set; }
    public RewardItem Item { get; set; } = new();
    public MarketSlotLimit? Limit { get; set; }
    public bool OverrideGlobalNoRefreshCondition { get; set; }
}

public class MarketSlotLimit
{
    public long ResetTimestamp { get; set; }
    public int Left { get; set; }
    public int Max { get; set; }
}
