namespace Thornvale.Client.Contracts.Shop;

public sealed record ShopSceneParameters
{
    public enum Mode { DEFAULT, HARD_CURRENCY, SOFT_CURRENCY, FREE_SCROLLS, SPECIAL_OFFERS, PLATINUM_SCROLL, ENERGY, APPLES, BOOSTS, SUBSCRIPTIONS, ORBS }

    public Mode OpenMode { get; set; }

    /// <summary>Where the player was before; it comes before <see cref="OpenMode"/>.</summary>
    public ShopItemCategory? Tab { get; set; }
}

public sealed record GiftsSendingSceneParameters
{
    public int ReceiverId { get; set; }
}
