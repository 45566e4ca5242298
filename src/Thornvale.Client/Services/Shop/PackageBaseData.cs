namespace Thornvale.Client.Services.Shop;

/// <summary>What a window tells of a package.</summary>
/// <param name="PriceWithCurrency">As players read it.</param>
/// <param name="LocalizedPrice">A plain number.</param>
/// <param name="EndTimestamp">When it is no longer sold, in server seconds; 0 for no end.</param>
public sealed record PackageBaseData(string PackageId, string PriceWithCurrency, string LocalizedPrice, string CurrencyCode,
    IReadOnlyList<RewardItem> Items, long EndTimestamp = 0)
{
    /// <summary>Of how many; -1 for no limit.</summary>
    public int DayLimit { get; init; } = -1;
    public int AlreadyBought { get; init; }
    public bool IsSoldOut => DayLimit >= 0 && AlreadyBought >= DayLimit;
}
