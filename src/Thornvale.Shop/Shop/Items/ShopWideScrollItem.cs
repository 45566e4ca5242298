namespace Thornvale.Shop.Shop.Items;

/// <summary>A package with scrolls that has a line of its own.</summary>
public sealed class ShopWideScrollItem : ShopItemBase;
