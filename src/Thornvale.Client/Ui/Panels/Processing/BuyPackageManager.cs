using Thornvale.Client.Contracts.Shop;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Lets any screen sell a package.</summary>
public sealed class BuyPackageManager(IBuyPackageService? buyPackageService = null)
{
    /// <returns>Whether the player has bought it. Without a shop nothing is sold.</returns>
    public Task<Result<bool>> BuyPackage(string packageName, string source, string promotionId = "", string promotionSeriesId = "") =>
        buyPackageService?.ExternalBuyAction(packageName, source, promotionId, promotionSeriesId) ?? Task.FromResult(new Result<bool>(false));
}
