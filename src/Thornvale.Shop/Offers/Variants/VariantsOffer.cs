using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Variants;

public sealed class VariantsOffer : OfferKind
{
    public VariantsOffer() : base(typeof(CrmContentSpecialMultiOfferMessage)) => (Row, Art) = ("OfferRow", "OfferVariants");

    public override OfferWindow CreateWindow(Offer offer, OfferSale sale) => new VariantsWindow(offer, sale);
}
