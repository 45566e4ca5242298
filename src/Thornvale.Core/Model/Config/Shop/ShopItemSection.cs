/*
 * Names sections of the shop; NONE, being zero, is the default value.
 */
namespace Thornvale.Core.Model.Config;

public enum ShopItemSection
{
    NONE,
    GEMS,
    COINS,
    PLATINUM_SCROLL,
    ENERGY,
    APPLES,
    PVP,
}
