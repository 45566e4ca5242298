namespace Thornvale.Shop;

public enum MarketSlotState { OPEN, SOLD, CLOSED }

/// <summary>A slot as the player sees it, whatever market it belongs to.</summary>
/// <param name="Id">Its place among all slots of its market.</param>
/// <param name="Cost">For all of the item.</param>
public sealed record MarketSlotItem(int Id, RewardItem Item, Price Cost)
{
    public required ItemLook Look { get; init; }
    /// <summary>As the server calls the item: pieces after what they make.</summary>
    public required string ItemName { get; init; }
    public required GameItemCategory Category { get; init; }
    public MarketSlotState State { get; init; }
    /// <summary>What opens a closed slot, if it is the next one.</summary>
    public Price? UnlockCost { get; init; }
    /// <summary>How often it can still be bought, of how many times; 0 without a limit.</summary>
    public int Left { get; init; }
    public int Limit { get; init; }
    /// <summary>When something new comes here; 0 when that does not depend on the clock, or not on a clock of its own.</summary>
    public long Renewal { get; init; }
}
