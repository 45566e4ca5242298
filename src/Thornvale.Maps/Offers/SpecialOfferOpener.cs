using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Promotions;
using Thornvale.Client.Services.Notifications;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Maps.Offers;

/// <summary>Shows a package for real money in the window that its tags ask for.</summary>
public sealed class SpecialOfferOpener(IEnumerable<ISpecialOfferWindow> windows, OfferSale sale) : IPromotionOpener
{
    /// <summary>The first that a package has decides.</summary>
    static readonly string[] Tags =
    [
        CrmOfferHelper.StarterPack, CrmOfferHelper.FounderPack, "one_item_promo_offer", "gear_set_promo_offer", "multi_items_promo_offer", "multi_items_promo_offer_2",
        "one_hero_six_gear_offer", "animated_prefab",
    ];

    public Type Content => typeof(CrmContentSpecialOfferMessage);

    public bool CanOpen(CrmPromotion promotion) => FindWindow(promotion) != null;

    ISpecialOfferWindow? FindWindow(CrmPromotion promotion)
    {
        var tag = Tags.FirstOrDefault(((CrmContentSpecialOfferMessage)promotion.Content).Package.Tags.Contains);
        return windows.FirstOrDefault(window => window.Tag == tag);
    }

    public async Task Open(CrmPromotion promotion)
    {
        var offer = (CrmContentSpecialOfferMessage)promotion.Content;
        var package = sale.Find(offer.PackageId) ?? throw new InvalidOperationException($"The shop does not know package {offer.PackageId}");
        sale.Report(ShopEvents.ShopInfoAction.View, package, promotion);
        if (FindWindow(promotion) is not { } shown) return;
        await shown.Show(package, () => sale.Buy(package.PackageId, promotion));
        sale.Report(ShopEvents.ShopInfoAction.Close, package, promotion);
    }
}
