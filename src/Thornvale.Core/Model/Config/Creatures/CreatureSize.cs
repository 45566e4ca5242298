using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

[JsonConverter(typeof(StringOptionalEnumConverter<CreatureSize>))]
public enum CreatureSize
{
    NORMAL,
    SEMI_BOSS,
    BOSS,
    TITAN,
}
