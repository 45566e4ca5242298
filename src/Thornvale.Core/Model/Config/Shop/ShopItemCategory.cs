using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

/// <summary>The tab of the shop.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<ShopItemCategory>))]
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
