using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Offers.Bonuses;

/// <summary>Tells in a section with things for money that something comes on top.</summary>
public sealed record ShopFirstPurchase(string Section, CrmPromotion Promotion) : IShopListed
{
    public FirstPurchaseOfferContent Content => (FirstPurchaseOfferContent)Promotion.Content;
    public string Key => $"first_purchase/{Section}";
    public ShopSectionLayout Layout => ShopSectionLayout.SINGLE_COLUMN_BANNER;
}
