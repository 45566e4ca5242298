namespace Thornvale.Shop.Shop.Items;

/// <summary>How much room something takes in the list.</summary>
public enum ShopSectionLayout
{
    DOUBLE_COLUMN,
    SINGLE_COLUMN,
    SINGLE_ROW_GALLERY,
    HEADER,
    OFFER,
    SINGLE_COLUMN_PRIME,
    SINGLE_COLUMN_BANNER,
    TERMS,
}
