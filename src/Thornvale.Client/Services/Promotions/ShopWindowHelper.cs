using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Client.Services.Promotions;

/// <summary>Opens the window of an offer, wherever the player has found it: in the shop, beside the lobby, in the tavern, or as it popped up.</summary>
public sealed class ShopWindowHelper
{
    readonly OfferKind[] _kinds;
    readonly OfferSale _sale;
    readonly CrmService _crm;
    readonly InGameNotificationsService _notifications;

    public ShopWindowHelper(IEnumerable<OfferKind> kinds, OfferSale sale, PurchaseService store, CrmService crm, InGameNotificationsService notifications)
    {
        (_kinds, _sale, _crm, _notifications) = ([.. kinds], sale, crm, notifications);
        store.Changed += notifications.TriggerNotifications; // an offer that pops up may wait for its price
    }

    /// <summary>The layout files of all rows.</summary>
    public IEnumerable<string> Rows => _kinds.Select(kind => kind.Row).Where(row => row.Length > 0).Distinct();

    /// <returns>Nothing for what is no offer, or one that only a newer client knows.</returns>
    public OfferKind? Find(CrmContent content) => Array.Find(_kinds, kind => kind.Covers(content));

    /// <summary>Whether there is a window for it, and it is sold now.</summary>
    public bool CanShow(CrmPromotion promotion) =>
        Find(promotion.Content) != null && OfferKind.PackageOf(promotion.Content) is { } package && _sale.Find(package.Id) != null;

    /// <summary>Ends when the window has closed.</summary>
    /// <param name="poppedUpOver">The screen, if it opens by itself.</param>
    /// <returns>Whether the player has bought something.</returns>
    public async Task<bool> Show(CrmPromotion promotion, ShopBuySource source, string? poppedUpOver = null)
    {
        if (Find(promotion.Content) is not { } kind) return false;
        if (OfferKind.PackageOf(promotion.Content) is not { } offered || _sale.Find(offered.Id) is not { } package) return false;
        var offer = new Offer(promotion, kind, package, source) { PoppedUpOver = poppedUpOver };
        var reported = offer with { Package = kind.GetReported(offer, _sale) };
        _sale.Report(ShopInfoAction.View, reported);
        _crm.SendPromotionShown(promotion.PromotionId).Forget();
        var bought = await _sale.Windows.Ask(kind.CreateWindow(offer, _sale));
        _notifications.ClearNotification<CrmPromotionNotificationDetails>(news => news.PromotionId == promotion.PromotionId
            && (news.Type is NotificationType.CRM_PROMOTION or NotificationType.NEW_CRM_PROMOTION || bought && news.Type == NotificationType.FREE_CRM_PROMOTION));
        _sale.Report(ShopInfoAction.Close, reported);
        return bought;
    }
}
