using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Promotions.Bonuses;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;
using LobbyClick = Thornvale.Client.Analytics.GamePreparationEvents.LobbyClick;

namespace Thornvale.Maps.Offers;

/// <summary>An offer beside the lobby and the maps.</summary>
/// <param name="Id">It stays the same while the offer does.</param>
/// <param name="IconUri">The address of its picture.</param>
/// <param name="Label">The key of its name.</param>
/// <param name="FinishTimestamp">In server seconds; 0 for no end.</param>
public sealed record IconDef(string Id, string IconUri, string Label, long FinishTimestamp, bool Notification, Func<Task> OnClick);

/// <summary>Makes the icons of what the shop offers today. While it is closed there are none.</summary>
public sealed class OfferIcons(CrmOfferHelper offers, ShopWindowHelper windows, FirstPurchaseOfferHelper bonuses, ApplicationNavigation navigation,
    Gamestate gamestate, AnalyticsManager analytics, IShopStateIndicator shop, IOnboardingState onboarding)
{
    /// <param name="source">The screen, for the statistics.</param>
    public IReadOnlyList<IconDef> Prepare(string source)
    {
        if (!shop.IsShopReady) return [];
        var icons = offers.GetOffers().Where(offer => offer.Icon.Slot > 0).Select(offer =>
        {
            var (icon, promotion) = (offer.Icon, offer.Promotion);
            var isNew = offer.HasNews && IsNew(news => news.Type == NotificationType.NEW_CRM_PROMOTION && news.PromotionId == promotion.PromotionId);
            return new IconDef($"{promotion.PromotionId} {offer.Variant}", icon.AssetUri, icon.Label, offer.FinishTimestamp, isNew, () =>
            {
                analytics.Send(analytics.GamePreparationEvents.LobbyClickEvent(LobbyClick.Offer_slot, promotion.PromotionSeriesId, source));
                return promotion.Content is FirstPurchaseOfferContent ? bonuses.Show(promotion, ShopBuySource.Lobby) : windows.Show(promotion, ShopBuySource.Lobby);
            });
        }).ToList();
        if (offers.HasAnySpecialOffer())
            icons.Add(new("any_offer", "bundle://feature_offer", "offers.icon.label", 0, IsNew(news => news.PromotionId != 0), () =>
            {
                analytics.Send(analytics.GamePreparationEvents.LobbyClickEvent(LobbyClick.Offers, source));
                navigation.OpenShop(ShopSceneParameters.Mode.SPECIAL_OFFERS);
                return Task.CompletedTask;
            }));
        return icons;
    }

    bool IsNew(Predicate<CrmPromotionNotificationDetails> which) => !onboarding.IsActive &&
        gamestate.NotificationCollection.CheckNotification<CrmPromotionNotificationDetails>(news =>
            news.Type is NotificationType.NEW_CRM_PROMOTION or NotificationType.FREE_CRM_PROMOTION && which(news));
}
