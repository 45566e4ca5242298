using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

[JsonConverter(typeof(StringOptionalEnumConverter<CreatureFaction>))]
public enum CreatureFaction
{
    UNDEFINED,
    DESERT_NOMADS,
    FOREST_KEEPERS,
    SLAVIC,
    WANDERING_TRIBES,
    EMPIRE,
    DARK_FOLLOWERS,
    FAR_EAST,
    ASTRAL,
    ISLANDERS,
}
