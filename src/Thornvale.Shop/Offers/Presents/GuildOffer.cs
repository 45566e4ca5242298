using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Shop.Offers.Presents;

public sealed class GuildOffer : OfferKind
{
    readonly CrmUpdatePromotionProgressMessage _update;
    readonly Gamestate _gamestate;
    readonly AnalyticsManager _analytics;

    public GuildOffer(CrmUpdatePromotionProgressMessage update, Gamestate gamestate, AnalyticsManager analytics) : base(typeof(CrmContentGuildOfferMessage)) =>
        (_update, _gamestate, _analytics, Row, Art) = (update, gamestate, analytics, "OfferGuildRow", "OfferPresent");

    public override OfferWindow CreateWindow(Offer offer, OfferSale sale)
    {
        var window = new GuildOfferWindow(offer, sale, _update, _gamestate, _analytics);
        window.Report(GuildOfferAction.View);
        return window;
    }
}
