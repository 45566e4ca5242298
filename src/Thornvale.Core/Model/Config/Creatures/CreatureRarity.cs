using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

[JsonConverter(typeof(StringOptionalEnumConverter<CreatureRarity>))]
public enum CreatureRarity
{
    UNDEFINED,
    COMMON,
    UNCOMMON,
    RARE,
    EPIC,
    LEGENDARY,
}
