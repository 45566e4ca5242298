using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Gallery;

/// <summary>Offers that pass by, two at a time.</summary>
public sealed class ShopSectionGallery(string id, IReadOnlyList<ShopItemBase> items) : IShopListed
{
    public string Key => id;
    public ShopSectionLayout Layout => ShopSectionLayout.SINGLE_ROW_GALLERY;
    public IReadOnlyList<ShopItemBase> Items => items;

    public override bool Equals(object? other) => other is ShopSectionGallery gallery && Key == gallery.Key && Items.SequenceEqual(gallery.Items);
    public override int GetHashCode() => id.GetHashCode(StringComparison.Ordinal);
}
