using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Paths;

/// <summary>Steps that are taken one after the other; some are free.</summary>
public sealed class PathOffer : OfferKind
{
    readonly PathOfferClaimFreeRewardMessage _claim;
    readonly ToastManager2 _toasts;
    readonly ToastMessageCreator _prizes;
    readonly AnalyticsManager _analytics;

    public PathOffer(PathOfferClaimFreeRewardMessage claim, ToastManager2 toasts, ToastMessageCreator prizes, AnalyticsManager analytics) : base(typeof(PathOfferContent))
    {
        (_claim, _toasts, _prizes, _analytics) = (claim, toasts, prizes, analytics);
        (Row, Art) = ("OfferRow", "OfferPath");
    }

    public override OfferWindow CreateWindow(Offer offer, OfferSale sale) => new PathWindow(offer, sale, _claim, _toasts, _prizes, _analytics);
}
