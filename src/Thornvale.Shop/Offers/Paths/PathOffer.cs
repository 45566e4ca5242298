using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Paths;

/// <summary>Steps that are taken one after the other; some are free.</summary>
public sealed class PathOffer : OfferKind
{
    readonly PathOfferClaimFreeRewardMessage _claim;
    readonly ToastManager2 _toasts;
    readonly ToastMessageCreator _prizes;
    readonly AnalyticsManager _analytics;

    public PathOffer(PathOfferClaimFreeRewardMessage claim, ToastManager2 toasts, ToastMessageCreator prizes, AnalyticsManager analytics)
        : base(typeof(PathOfferContent))
    {
        (_claim, _toasts, _prizes, _analytics) = (claim, toasts, prizes, analytics);
        (Row, Art) = ("OfferRow", "OfferPath");
    }

    /// <summary>Its next step.</summary>
    public override PackageBaseData GetReported(Offer offer, OfferSale sale) =>
        ((PathOfferContent)offer.Content).Path.ElementAtOrDefault(offer.Promotion.GetNextStep()) switch
        {
            { FreeItem: { } prize } => offer.Package with { Items = [prize] },
            { PaidPackage: { } step } => sale.Find(step.Id) ?? offer.Package,
            _ => offer.Package,
        };

    public override OfferWindow CreateWindow(Offer offer, OfferSale sale) => new PathWindow(offer, sale, _claim, _toasts, _prizes, _analytics);
}
