using Thornvale.Client.Analytics;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Client.Services.Shop;

/// <summary>Sells packages outside the shop: in offers, and to who runs out of something.</summary>
public sealed class BuyPackageService(PurchaseService store, MarketBuyPackageMessage marketBuyPackageMessage,
    Gamestate gamestate, GameConfig config, AnalyticsManager analytics)
{
    /// <returns>Nothing for one that is not sold now.</returns>
    public PackageBaseData? GetPackageInfo(string packageId)
    {
        var (packages, promotions) = (config.PackagesConfig, gamestate.ActiveCrmPromotions);
        if (Find(packageId) is not { } package) return null;
        var (product, limit) = (store.Find(packageId), package.Limits?.Available ?? -1);
        if (product == null && package is not MarketPackage) return null;
        return new(packageId, product?.PriceLabel ?? "", FormattableString.Invariant($"{product?.Price}"), product?.CurrencyCode ?? "", package.Items,
            gamestate.PackageLimitList.EndTimestamp(packageId, config.MarketPackagesConfig, packages, promotions))
        {
            DayLimit = limit,
            AlreadyBought = limit - gamestate.PackageLimitList.ItemsAvailable(packageId, config.MarketPackagesConfig, packages, promotions),
        };
    }

    /// <summary>The shop's own package goes before one that a promotion brings.</summary>
    ShopPackageBase? Find(string packageId) =>
        config.PackagesConfig.Find(package => package.Id == packageId) ?? gamestate.ActiveCrmPromotions.GetPackages().Find(package => package.Id == packageId);

    /// <param name="source">The screen or offer, for the statistics.</param>
    /// <returns>Whether the player has bought it. Changing his mind is no failure.</returns>
    public async Task<Result<bool>> ExternalBuyAction(string packageId, string source, string promotionId, string promotionSeriesId)
    {
        if (Find(packageId) is not { } package || store.Find(packageId) is not { } product) return await store.Buy(packageId); // tells why not
        Report(ShopAction.View, "CONFIRMED_BY_USER");
        var answer = await store.Buy(packageId);
        Report(ShopAction.Buy, PurchaseService.StatusOf(answer));
        return answer;

        void Report(ShopAction action, string status) => analytics.Send(analytics.ShopEvents.ShopBuy(action, package.Section, package.Id, "1",
            FormattableString.Invariant($"{product.Price}"), ShopBuyCurrency.Real_money, status, source, product.CurrencyCode, promotionId, promotionSeriesId));
    }

    /// <summary>For what players earn in the game, without asking.</summary>
    public async Task<Result> InternalBuyAction(MarketPackage package, string promotionId = "", string promotionSeriesId = "")
    {
        var answer = await marketBuyPackageMessage.DecideAsync(new() { packageId = package.Id });
        var amount = package.Items is [var only] ? only.Amount : 1;
        analytics.Send(analytics.ShopEvents.ShopBuy(ShopAction.Buy, package.Section, package.Id, $"{amount}", $"{package.Cost}",
            ShopBuyCurrency.Hard_currency, answer.Success ? "SUCCESS" : "PAYMENT_FAILED", "Main", "", promotionId, promotionSeriesId));
        return answer;
    }
}
