using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Client.Services.Promotions.Bonuses;

/// <summary>What comes on top of the player's first purchase, or of his next one.</summary>
public sealed class FirstPurchaseOfferHelper(Gamestate gamestate, ShopWindowHelper offers, OfferSale sale, CrmService crm, ApplicationNavigation navigation,
    AnalyticsManager analytics)
    : IPromotionOpener
{
    public Type Content => typeof(FirstPurchaseOfferContent);

    /// <returns>The one for the next purchase before the one for the first; nothing when there is none.</returns>
    public CrmPromotion? GetFirstPurchaseOffer()
    {
        var bonuses = gamestate.ActiveCrmPromotions.GetByContentType<FirstPurchaseOfferContent>();
        return bonuses.Find(promotion => ((FirstPurchaseOfferContent)promotion.Content).IsTopUpOffer) ?? bonuses.FirstOrDefault();
    }

    public Task Open(CrmPromotion promotion) => Show(promotion, ShopBuySource.Lobby);

    /// <summary>Ends when the player has closed the window.</summary>
    public async Task Show(CrmPromotion promotion, ShopBuySource source)
    {
        var content = (FirstPurchaseOfferContent)promotion.Content;
        if (offers.Find(content) is not { } kind) return;
        analytics.Send(analytics.ShopEvents.TopUpBonus(TopUpBonusAction.VIEW, NameOf(source), promotion.PromotionSeriesId));
        var package = new PackageBaseData("", "", "", "", content.Items, content.FinishTimestamp);
        var window = new FirstPurchaseWindow(new(promotion, kind, package, source), sale, navigation, analytics);
        await sale.Windows.Ask(window);
        if (window.IsClaimed) await crm.SendPromotionShown(promotion.PromotionId); // which ends it
    }

    internal static string NameOf(ShopBuySource source) => source == ShopBuySource.Lobby ? "Lobby" : "Shop";
}
