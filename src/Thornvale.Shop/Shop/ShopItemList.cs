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

    readonly List<float> _rows = [];

    /// <summary>Goes no further down than an offer needs, and stops at a whole row.</summary>
    public void GoTo(string key)
    {
        if (PlaceOf(key) is not { } place) return;
        var view = ScrollView!.Rect.Size.Y;
        ScrollView.StopMoving();
        Content.AnchoredPosition = new(0, Math.Clamp(_rows.Find(row => row >= -place.Min.Y - view), 0, Math.Max(0, Content.Size.Y - view)));
    }

    protected override Vector2 Arrange(Vector2 room, IReadOnlyList<object> items, Span<Box> places)
    {
        float half = (room.X - Gap) / 2, top = 0, bottom = 0;
        var isLeft = false; // the one before stands alone at the left
        _rows.Clear();
        for (var i = 0; i < places.Length; i++)
        {
            var layout = LayoutOf(i);
            var beside = isLeft && layout == ShopSectionLayout.DOUBLE_COLUMN;
            if (!beside && i > 0) top = bottom + Gap;
            if (!beside) _rows.Add(top);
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
            isLeft = !beside && LayoutOf(i) == ShopSectionLayout.DOUBLE_COLUMN && LayoutOf(i + 1) == ShopSectionLayout.DOUBLE_COLUMN;
            places[i] = new(beside ? half + Gap : 0, -bottom, beside || isLeft ? half : room.X, height);
        }
        return new(room.X, bottom);

        ShopSectionLayout? LayoutOf(int item) => item < items.Count ? ((IShopListed)items[item]).Layout : null;
    }
}
