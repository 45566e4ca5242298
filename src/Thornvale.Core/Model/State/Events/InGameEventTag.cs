using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.State;

/// <summary>The group in which an event is shown.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<InGameEventTag>))]
public enum InGameEventTag
{
    COMMON,
    GUILD,
    SPECIAL,
    SUPPORTING,
    BEGINNER,
    TOURNAMENT,
    BATTLE_EVENT,
    DAILY,
    RELIC,
    HOLIDAY_SPECIAL,
}
