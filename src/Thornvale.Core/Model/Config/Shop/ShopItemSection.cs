using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

[JsonConverter(typeof(StringOptionalEnumConverter<ShopItemSection>))]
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
