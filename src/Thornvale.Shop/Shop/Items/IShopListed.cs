namespace Thornvale.Shop.Shop.Items;

/// <summary>Something that stands in the shop's list: an offer, a heading, a block of words.</summary>
public interface IShopListed
{
    /// <summary>Tells it again when the list is made anew.</summary>
    string Key { get; }
    ShopSectionLayout Layout { get; }
}
