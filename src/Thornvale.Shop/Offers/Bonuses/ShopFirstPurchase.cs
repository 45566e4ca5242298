using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Offers.Bonuses;

/// <summary>Tells above things for money that something comes on top.</summary>
public sealed record ShopFirstPurchase(CrmPromotion Promotion) : IShopListed
{
    public FirstPurchaseOfferContent Content => (FirstPurchaseOfferContent)Promotion.Content;
    public string Key => "first_purchase";
    public ShopSectionLayout Layout => ShopSectionLayout.SINGLE_COLUMN_BANNER;
}
