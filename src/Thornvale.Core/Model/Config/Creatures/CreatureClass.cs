using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

[JsonConverter(typeof(StringOptionalEnumConverter<CreatureClass>))]
public enum CreatureClass
{
    UNDEFINED,
    MAGE,
    ASSASSIN,
    WARRIOR,
    RANGER,
    HEALER,
    SUPPORT,
    WARLOCK,
    GUARDIAN,
    BRUISER,
    WARDEN,
}
