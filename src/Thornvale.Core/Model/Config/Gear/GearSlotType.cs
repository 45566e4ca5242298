using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

/// <summary>An unknown name reads as a weapon, the zero value.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<GearSlotType>))]
public enum GearSlotType
{
    UNDEFINED = -1,
    WEAPON,
    HEAD,
    OFF_HAND,
    GLOVES,
    ARMOR,
    SHOES,
}
