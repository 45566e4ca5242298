using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Packs;

/// <summary>A pack for newcomers or for founders.</summary>
public sealed class PackOffer : OfferKind
{
    readonly GameConfig _config;

    public PackOffer(string tag, GameConfig config) : base(typeof(CrmContentSpecialOfferMessage), tag) => (_config, Row, Art) = (config, "OfferRow", "OfferBox");

    public override OfferWindow CreateWindow(Offer offer, OfferSale sale) => new PackWindow(offer, sale, _config);
}
