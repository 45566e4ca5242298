using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Sets;

/// <summary>The player chooses a gear set before he buys.</summary>
public sealed class ChooseSetOffer : OfferKind
{
    readonly CrmUpdatePromotionProgressMessage _update;
    readonly GameConfig _config;
    readonly ToastManager2 _toasts;
    readonly SignalBus _signals;

    public ChooseSetOffer(CrmUpdatePromotionProgressMessage update, GameConfig config, ToastManager2 toasts, SignalBus signals)
        : base(typeof(CrmContentChooseSetOfferMessage), "choose_set_promo_offer")
    {
        (_update, _config, _toasts, _signals) = (update, config, toasts, signals);
        (Row, Art) = ("OfferRow", "OfferPurpleBox");
    }

    /// <summary>The pieces of the set take its place.</summary>
    public override bool HasBadge(ShopPackageBase package) => false;

    public override IReadOnlyList<RewardItem> Arrange(CrmPromotion promotion, IReadOnlyList<RewardItem> items) =>
        [.. ((CrmContentChooseSetOfferMessage)promotion.Content).GetPieces(promotion.GetChosenSet(), _config.GearConfig), .. items];

    public override OfferWindow CreateWindow(Offer offer, OfferSale sale) => new ChooseSetWindow(offer, sale, _update, _config, _toasts, _signals);
}
