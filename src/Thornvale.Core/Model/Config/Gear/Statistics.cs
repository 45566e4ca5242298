using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

[JsonConverter(typeof(StringOptionalEnumConverter<Statistics>))]
public enum Statistics
{
    UNDEFINED,
    HEALTH,
    ATTACK,
    DEFENSE,
    SPEED,
    RESISTANCE,
    ACCURACY,
    CRI_CHANCE,
    CRI_DAMAGE,
    MANA,
}
