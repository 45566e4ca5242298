namespace Thornvale.Shop.Shop.Items;

/// <summary>A subscription, and how the player stands with it.</summary>
public sealed record ShopSubscriptionItem(string Id) : IShopListed
{
    public enum StatusType { UNAVAILABLE, AVAILABLE, AVAILABLE_WITH_TRIAL, ACTIVE, CANCELLED, PAUSED, ON_HOLD }

    /// <summary>What its words go by.</summary>
    public string DescriptionId { get; init; } = "";
    /// <summary>The key of the reason why it can't be bought; empty when it can.</summary>
    public string CantBuyIds { get; init; } = "";
    public StatusType Status { get; init; }
    public long ExpireTimestamp { get; init; }
    public long ResumeTimestamp { get; init; }
    /// <summary>What the store sells: the subscription itself, or its trial.</summary>
    public string PurchaseId { get; init; } = "";
    public string LocalizedPrice { get; init; } = "";
    /// <summary>What it gives, in the player's language.</summary>
    public string Bonuses { get; init; } = "";
    public required Func<ShopSubscriptionItem, Task<Result>> OnBuy { get; init; }
    public required Func<Task<Result>> OnManage { get; init; }
    public required Action OnSubscriptionEnd { get; init; }

    public string Key => Id;
    public ShopSectionLayout Layout => ShopSectionLayout.DOUBLE_COLUMN;
    public bool IsGold => DescriptionId == "prime_gold";
    public bool IsHeld => Status is StatusType.ACTIVE or StatusType.CANCELLED;
}
