using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.State;

[JsonConverter(typeof(StringOptionalEnumConverter<Difficulty>))]
public enum Difficulty
{
    UNDEFINED,
    NORMAL,
    HARD,
    BRUTAL,
    INFERNO,
}
