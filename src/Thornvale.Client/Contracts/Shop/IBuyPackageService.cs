namespace Thornvale.Client.Contracts.Shop;

/// <summary>Sells packages for real money.</summary>
public interface IBuyPackageService
{
    /// <param name="source">The screen or offer, for the statistics.</param>
    /// <param name="promotionId">The promotion that offers the package, if one does.</param>
    /// <returns>Whether the player has bought it.</returns>
    Task<bool> ExternalBuyAction(string packageId, string source, string promotionId, string promotionSeriesId);
}
