using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Promotions;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Maps.Offers;

/// <summary>Shows a package for real money in the window that its tags ask for.</summary>
public sealed class SpecialOfferOpener(IEnumerable<ISpecialOfferWindow> windows, BuyPackageManager buyPackageManager, NavigationManager navigation,
    AnalyticsManager analytics, IBuyPackageService? buyPackageService = null) : IPromotionOpener
{
    /// <summary>The first that a package has decides.</summary>
    static readonly string[] Tags =
    [
        CrmOfferHelper.StarterPack, CrmOfferHelper.FounderPack, "one_item_promo_offer", "gear_set_promo_offer", "multi_items_promo_offer", "multi_items_promo_offer_2",
        "one_hero_six_gear_offer", "animated_prefab",
    ];

    public Type Content => typeof(CrmContentSpecialOfferMessage);

    public async Task Open(CrmPromotion promotion)
    {
        var offer = (CrmContentSpecialOfferMessage)promotion.Content;
        var package = buyPackageService?.GetPackageInfo(offer.PackageId) ?? throw new InvalidOperationException($"The shop does not know package {offer.PackageId}");
        var source = $"{navigation.CurrentElementName}-auto";
        Report(ShopEvents.ShopInfoAction.View);
        var tag = Tags.FirstOrDefault(offer.Package.Tags.Contains);
        if (windows.FirstOrDefault(window => window.Tag == tag) is not { } shown) return;
        await shown.Show(package, () => buyPackageManager.BuyPackage(package.PackageId, source, $"{promotion.PromotionId}", promotion.PromotionSeriesId));
        Report(ShopEvents.ShopInfoAction.Close);

        void Report(ShopEvents.ShopInfoAction action) => analytics.Send(analytics.ShopEvents.ShopInfo(action, promotion.Type, $"{package.Items.Count}",
            package.LocalizedPrice, ShopEvents.ShopBuyCurrency.Real_money, package.CurrencyCode, source, package.Items, package.PackageId,
            $"{promotion.PromotionId}", promotion.PromotionSeriesId));
    }
}
