using Thornvale.Client.Contracts.Promotions;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Promotions;
using Action = Thornvale.Client.Analytics.ShopEvents.ShopInfoAction;

namespace Thornvale.Maps.Offers;

/// <summary>Shows several packages, of which the player may buy one.</summary>
public sealed class MultiOfferOpener(OfferSale sale, WindowStack windowStack, IMultiOfferWindow? window = null) : IPromotionOpener
{
    public Type Content => typeof(CrmContentSpecialMultiOfferMessage);

    public bool CanOpen(CrmPromotion promotion) => window != null;

    public async Task Open(CrmPromotion promotion)
    {
        var offer = (CrmContentSpecialMultiOfferMessage)promotion.Content;
        if (window == null || offer.Variants.Count == 0) return;
        if (sale.Find(offer.Variants[0].PackageId) is not { } first)
        {
            await WindowsHelper.PushErrorWindow(windowStack, "");
            return;
        }
        var bought = await window.Show(offer, first.EndTimestamp, packageId => sale.Buy(packageId, promotion));
        foreach (var left in offer.Variants.Where(variant => variant.PackageId != bought))
            if (sale.Find(left.PackageId) is { } package) sale.Report(Action.Close, package, promotion);
    }
}
