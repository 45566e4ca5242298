using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Shared;

namespace Thornvale.Maps.Offers;

/// <summary>Sells what a promotion offers for real money, and reports how its window fared.</summary>
public sealed class OfferSale(BuyPackageManager buyPackageManager, NavigationManager navigation, AnalyticsManager analytics, IBuyPackageService? buyPackageService = null)
{
    string Source => $"{navigation.CurrentElementName}-auto";

    public PackageBaseData? Find(string packageId) => buyPackageService?.GetPackageInfo(packageId);

    public Task<Result<bool>> Buy(string packageId, CrmPromotion promotion) =>
        buyPackageManager.BuyPackage(packageId, Source, $"{promotion.PromotionId}", promotion.PromotionSeriesId);

    public void Report(ShopEvents.ShopInfoAction action, PackageBaseData package, CrmPromotion promotion) => analytics.Send(analytics.ShopEvents.ShopInfo(
        action, promotion.Type, $"{package.Items.Count}", package.LocalizedPrice, ShopEvents.ShopBuyCurrency.Real_money, package.CurrencyCode, Source, package.Items,
        package.PackageId, $"{promotion.PromotionId}", promotion.PromotionSeriesId));
}
