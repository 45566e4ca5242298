namespace Thornvale.Core.Model.State;

/// <summary>The gear of a hero that a player shows in the chat.</summary>
public class SharedHeroGear
{
    [JsonProperty("head")] public Gear? Head { get; set; }
    [JsonProperty("armor")] public Gear? Armor { get; set; }
    [JsonProperty("gloves")] public Gear? Gloves { get; set; }
    [JsonProperty("off_hand")] public Gear? OffHand { get; set; }
    [JsonProperty("weapon")] public Gear? Weapon { get; set; }
    [JsonProperty("shoes")] public Gear? Shoes { get; set; }

    public Gear? InSlot(GearSlotType slotType) => slotType switch
    {
        GearSlotType.HEAD => Head,
        GearSlotType.ARMOR => Armor,
        GearSlotType.GLOVES => Gloves,
        GearSlotType.OFF_HAND => OffHand,
        GearSlotType.WEAPON => Weapon,
        GearSlotType.SHOES => Shoes,
        _ => null,
    };
}
