namespace Thornvale.Shop.Shop.Items;

/// <summary>Offers that stand together in a tab.</summary>
public sealed class ShopSection(string id, int order, ShopSectionLayout layout)
{
    public string Id => id;
    public int Order => order;
    /// <summary>That of its first package.</summary>
    public ShopSectionLayout Layout => layout;
    /// <summary>Its offers pass by.</summary>
    public bool IsGallery => id.Contains("gallery", StringComparison.Ordinal);
    public List<ShopItemBase> Items { get; } = [];
}
