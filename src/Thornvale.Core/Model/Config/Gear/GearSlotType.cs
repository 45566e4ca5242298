namespace Thornvale.Core.Model.Config;

/// <summary>An unknown name reads as a weapon, the zero value.</summary>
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
