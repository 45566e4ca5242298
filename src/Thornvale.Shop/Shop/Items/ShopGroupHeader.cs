namespace Thornvale.Shop.Shop.Items;

/// <summary>Stands above the offers of a section.</summary>
public sealed record ShopGroupHeader(string Group) : IShopListed
{
    public string Key => $"header/{Group}";
    public ShopSectionLayout Layout => ShopSectionLayout.HEADER;
}
