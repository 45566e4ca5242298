using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Redirects;

/// <summary>A calendar of its own for who buys it. Its window leads there.</summary>
public sealed class RedirectOffer : OfferKind
{
    readonly ApplicationNavigation _navigation;

    public RedirectOffer(ApplicationNavigation navigation) : base(typeof(CrmContentCalendarOffer)) =>
        (_navigation, Row, Art) = (navigation, "OfferRow", "OfferBlueBox");

    public override OfferWindow CreateWindow(Offer offer, OfferSale sale) => new RedirectWindow(offer, sale, _navigation);
}
