using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Gifts;

/// <summary>A gift in the list.</summary>
public sealed record SendGiftOffer(CrmPromotion Promotion, string LocalizedPrice)
{
    public SendGiftOfferContent Content => (SendGiftOfferContent)Promotion.Content;
}
