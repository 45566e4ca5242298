using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

[JsonConverter(typeof(StringOptionalEnumConverter<ModificationType>))]
public enum ModificationType
{
    UNDEFINED,
    ADD,
    FACTOR,
}
