using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

[JsonConverter(typeof(StringOptionalEnumConverter<RelicRole>))]
public enum RelicRole
{
    UNDEFINED,
    OFFENSIVE,
    DEFENSIVE,
    SUPPORTIVE,
}
