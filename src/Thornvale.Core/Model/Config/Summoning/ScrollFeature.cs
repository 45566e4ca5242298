using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

/// <summary>The boosts that a scroll takes part in.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<ScrollFeature>))]
public enum ScrollFeature
{
    UNDEFINED,
    BLESSING,
    RARITY_BOOST,
    RARITY_BOOST_ASTRAL,
    FREE_BLESSING,
    FREE_BLESSING_ASTRAL,
}
