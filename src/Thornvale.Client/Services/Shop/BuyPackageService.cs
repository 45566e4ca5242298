using Thornvale.Client.Contracts.Shop;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Services.Shop;

public sealed class BuyPackageService(PurchaseService store, Gamestate gamestate, GameConfig config) : IBuyPackageService
{
    public PackageBaseData? GetPackageInfo(string packageId)
    {
        var (packages, promotions) = (config.PackagesConfig, gamestate.ActiveCrmPromotions);
        var package = packages.Find(package => package.Id == packageId) ?? promotions.GetPackages().Find(package => package.Id == packageId);
        if (package == null || store.Find(packageId) is not { } product) return null;
        var limit = package.Limits?.Available ?? -1;
        return new(packageId, product.PriceLabel, FormattableString.Invariant($"{product.Price}"), product.CurrencyCode, package.Items,
            gamestate.PackageLimitList.EndTimestamp(packageId, config.MarketPackagesConfig, packages, promotions))
        {
            DayLimit = limit,
            AlreadyBought = limit - gamestate.PackageLimitList.ItemsAvailable(packageId, config.MarketPackagesConfig, packages, promotions),
        };
    }

    public Task<Result<bool>> ExternalBuyAction(string packageId, string source, string promotionId, string promotionSeriesId) => store.Buy(packageId);
}
