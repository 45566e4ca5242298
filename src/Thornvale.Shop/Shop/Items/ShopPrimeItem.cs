namespace Thornvale.Shop.Shop.Items;

/// <summary>Some days of prime without a subscription.</summary>
public sealed class ShopPrimeItem : ShopItemBase
{
    /// <summary>How many days it gives, and how many the player may have at all.</summary>
    public int Days { get; init; }
    public int MaxDays { get; init; }
    /// <summary>He would not get beyond that.</summary>
    public bool CanBuyItem { get; init; }

    public static bool CanBuy(XpBoost boost, XpBoostConfig config, long boostEnd, long now) =>
        TimeSpan.FromHours(boost.HoursDuration).TotalSeconds + boostEnd - now < config.MaxTotalBoostDurationInSeconds;

    public override bool Equals(object? other) => base.Equals(other) && other is ShopPrimeItem item && CanBuyItem == item.CanBuyItem;
    public override int GetHashCode() => base.GetHashCode();
}
