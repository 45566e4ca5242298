using System.Numerics;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop;

/// <summary>Offers in one or two columns, below the headings of their sections.</summary>
public sealed class ShopItemList : RecycledList
{
    const float Gap = 16;

    public float DoubleHeight { get; set; } = 424;
    public float SingleHeight { get; set; } = 260;
    public float HeaderHeight { get; set; } = 64;
    public float OfferHeight { get; set; } = 364;
    public float BannerHeight { get; set; } = 168;
    public float PrimeHeight { get; set; } = 300;
    public float TermsHeight { get; set; } = 260;

    protected override Vector2 Arrange(Vector2 room, IReadOnlyList<object> items, Span<Box> places)
    {
        float half = (room.X - Gap) / 2, top = 0, bottom = 0;
        var isLeft = false; // the one before stands alone at the left
        for (var i = 0; i < places.Length; i++)
        {
            var layout = ((IShopListed)items[i]).Layout;
            var beside = isLeft && layout == ShopSectionLayout.DOUBLE_COLUMN;
            if (!beside && i > 0) top = bottom + Gap;
            var height = layout switch
            {
                ShopSectionLayout.DOUBLE_COLUMN or ShopSectionLayout.SINGLE_ROW_GALLERY => DoubleHeight,
                ShopSectionLayout.SINGLE_COLUMN => SingleHeight,
                ShopSectionLayout.OFFER => OfferHeight,
                ShopSectionLayout.SINGLE_COLUMN_PRIME => PrimeHeight,
                ShopSectionLayout.SINGLE_COLUMN_BANNER => BannerHeight,
                ShopSectionLayout.TERMS => TermsHeight,
                _ => HeaderHeight,
            };
            bottom = top + height;
            places[i] = new(beside ? half + Gap : 0, -bottom, layout == ShopSectionLayout.DOUBLE_COLUMN ? half : room.X, height);
            isLeft = !beside && layout == ShopSectionLayout.DOUBLE_COLUMN;
        }
        return new(room.X, bottom);
    }
}
