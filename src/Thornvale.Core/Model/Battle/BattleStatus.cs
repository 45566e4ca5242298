using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Battle;

/// <summary>The outcome of a battle; undefined while it runs.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<BattleStatus>))]
public enum BattleStatus
{
    UNDEFINED,
    WON,
    DRAW,
    LOSS,
}
