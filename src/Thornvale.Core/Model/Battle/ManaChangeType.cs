using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Battle;

/// <summary>Where a change of mana came from.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<ManaChangeType>))]
public enum ManaChangeType
{
    UNDEFINED,
    COST,
    SKILL,
    TIMED_EFFECT,
    COLLECT_TILE,
    TUTORIAL,
    DEBUG,
    REAP,
    BOOSTER,
}
