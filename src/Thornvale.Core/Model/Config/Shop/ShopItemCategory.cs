namespace Thornvale.Core.Model.Config;

/// <summary>The tab of the shop.</summary>
public enum ShopItemCategory
{
    UNDEFINED,
    HIDDEN,
    BANK,
    PACKS,
    GEMS,
    POTIONS,
    SUBSCRIPTIONS,
    SPECIAL,
}
