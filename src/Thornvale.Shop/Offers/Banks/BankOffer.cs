using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Banks;

/// <summary>A bank that fills while the player plays.</summary>
public sealed class BankOffer : OfferKind
{
    readonly ToastManager2 _toasts;
    readonly AnalyticsManager _analytics;
    readonly IServerClock _clock;

    public BankOffer(ToastManager2 toasts, AnalyticsManager analytics, IServerClock clock) : base(typeof(CrmContentAccumulatorOffer))
    {
        (_toasts, _analytics, _clock) = (toasts, analytics, clock);
        (Row, Art) = ("OfferRow", "OfferBank");
    }

    public override OfferWindow CreateWindow(Offer offer, OfferSale sale)
    {
        var window = new BankWindow(offer, sale, _toasts);
        var content = (CrmContentAccumulatorOffer)offer.Content;
        _analytics.Send(_analytics.ShopEvents.AccumulatorOffer(offer.Promotion.PromotionSeriesId, content.Accumulator.ItemType,
            window.Points, window.IsAvailable, window.IsFull, content.FinishTimestamp - _clock.CurrentServerTime));
        return window;
    }
}
