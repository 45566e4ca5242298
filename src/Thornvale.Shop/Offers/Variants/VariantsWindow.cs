using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Variants;

/// <summary>Sells one of several packages.</summary>
public sealed class VariantsWindow(Offer offer, OfferSale sale) : OfferWindow(offer, sale)
{
    /// <summary>Those that are sold now.</summary>
    public IEnumerable<(CrmContentSpecialOfferMessage Content, PackageBaseData Package)> Variants =>
        from variant in ((CrmContentSpecialMultiOfferMessage)Content).Variants
        let package = Sale.Find(variant.PackageId)
        where package != null
        select (variant, package);
}
