using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Offers;

/// <summary>A promotion's package in the shop. A click opens the offer's window.</summary>
public sealed class ShopSpecialOfferItem : ShopItemBase
{
    public CrmPromotion Promotion { get; set; } = new();
    public OfferKind Kind { get; set; } = null!;
    /// <summary>That of the player when this was made.</summary>
    public string ChosenSet { get; set; } = "";

    public override bool Equals(object? other) => base.Equals(other) && other is ShopSpecialOfferItem item && Promotion.PromotionId == item.Promotion.PromotionId
        && ChosenSet == item.ChosenSet;
    public override int GetHashCode() => base.GetHashCode();
}
