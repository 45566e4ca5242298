using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Contracts.Shop;

/// <summary>Sells packages for real money.</summary>
public interface IBuyPackageService
{
    /// <summary>What a window tells of a package.</summary>
    /// <returns>Nothing for one that the shop does not know.</returns>
    PackageBaseData? GetPackageInfo(string packageId);

    /// <param name="source">The screen or offer, for the statistics.</param>
    /// <param name="promotionId">The promotion that offers the package, if one does.</param>
    /// <returns>Whether the player has bought it. Changing his mind is no failure.</returns>
    Task<Result<bool>> ExternalBuyAction(string packageId, string source, string promotionId, string promotionSeriesId);
}

/// <param name="PriceWithCurrency">As players read it.</param>
/// <param name="LocalizedPrice">A plain number.</param>
/// <param name="EndTimestamp">When it is no longer sold, in server seconds; 0 for no end.</param>
public sealed record PackageBaseData(string PackageId, string PriceWithCurrency, string LocalizedPrice, string CurrencyCode, IReadOnlyList<RewardItem> Items, long EndTimestamp = 0)
{
    /// <summary>Of how many; -1 for no limit.</summary>
    public int DayLimit { get; init; } = -1;
    public int AlreadyBought { get; init; }
    public bool IsSoldOut => DayLimit >= 0 && AlreadyBought >= DayLimit;
}
