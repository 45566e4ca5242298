using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Client.Services.Promotions;

/// <summary>Sells what a promotion offers, for money or for nothing, and reports how its window fared.</summary>
public sealed class OfferSale(BuyPackageService packages, Gamestate gamestate, AnalyticsManager analytics, ItemTooltipHelper details, WindowStack windows)
{
    public WindowStack Windows => windows;

    /// <returns>Nothing for a package that is not sold now.</returns>
    public PackageBaseData? Find(string packageId) => packages.GetPackageInfo(packageId);

    /// <returns>Nothing when it has ended.</returns>
    public CrmPromotion? FindPromotion(int id) => gamestate.ActiveCrmPromotions.GetCrmPromotionById(id);

    /// <returns>Whether the player has it.</returns>
    public async Task<Result<bool>> Buy(string packageId, Offer offer)
    {
        var (id, series) = ($"{offer.Promotion.PromotionId}", offer.Promotion.PromotionSeriesId);
        if (gamestate.ActiveCrmPromotions.GetPackages().Find(package => package.Id == packageId) is not MarketPackage free)
            return await packages.ExternalBuyAction(packageId, offer.BuySource, id, series);
        var answer = await packages.InternalBuyAction(free, id, series);
        return answer.Success ? new(true) : new(answer.Error);
    }

    public Task ShowDetails(RewardItem item, string location = CreatureWindowLocation.SHOP) => details.OpenItemWindowAsync(item, location);

    /// <param name="source">Where it was opened, if the statistics call that otherwise.</param>
    public void Report(ShopInfoAction action, Offer offer, string? source = null)
    {
        var (package, promotion, isFree) = (offer.Package, offer.Promotion, offer.Package.CurrencyCode.Length == 0);
        analytics.Send(analytics.ShopEvents.ShopInfo(action, promotion.Type, $"{package.Items.Count}", isFree ? "Free" : package.LocalizedPrice,
            isFree ? ShopBuyCurrency.Hard_currency : ShopBuyCurrency.Real_money, package.CurrencyCode, source ?? offer.ViewSource, package.Items, package.PackageId,
            $"{promotion.PromotionId}", promotion.PromotionSeriesId));
    }
}
