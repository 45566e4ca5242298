using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Categories;

/// <summary>A tab with rules of its own. All others list the packages of their category.</summary>
public interface IShopCategoryModel
{
    ShopItemCategory Category { get; }

    /// <summary>What the tab shows now, from above. Nothing when it has no offers.</summary>
    IReadOnlyList<IShopListed> GetSections();
}
