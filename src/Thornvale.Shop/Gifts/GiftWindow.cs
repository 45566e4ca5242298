using Newtonsoft.Json.Linq;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Offers.Presents;

namespace Thornvale.Shop.Gifts;

/// <summary>Sells a gift for one other player.</summary>
public sealed class GiftWindow(Offer offer, OfferSale sale, CrmUpdatePromotionProgressMessage update, int receiver) : PresentWindow(offer, sale, update)
{
    protected override JObject Choice => new(base.Choice) { [OfferProgress.Receiver] = receiver };
}
