namespace Thornvale.Shop.Shop.Items;

/// <summary>Offers that stand together in a tab.</summary>
public sealed class ShopSection(string id, int order, ShopSectionLayout layout)
{
    public string Id => id;
    public int Order => order;
    /// <summary>That of its first package.</summary>
    public ShopSectionLayout Layout => layout;
    public List<ShopItemBase> Items { get; } = [];
}
