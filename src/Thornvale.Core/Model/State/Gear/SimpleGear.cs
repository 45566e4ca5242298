using Newtonsoft.Json;
using Thornvale.Core.Model.Config;

namespace Thornvale.Core.Model.State;

/// <summary>A piece of gear in short.</summary>
public class SimpleGear
{
    public int Id { get; set; }
    public string ConfigId { get; set; } = "";
    public CreatureRarity Rarity { get; set; }
    public int Stars { get; set; }
    public int Level { get; set; }
}

public static class SimpleGearExtensions
{
    public static Gear ToGear(this SimpleGear gear, GearSetModification config) => new()
    {
        Id = gear.Id,
        Level = gear.Level,
        ConfigId = gear.ConfigId,
        Rarity = gear.Rarity,
        Stars = gear.Stars,
        Set = config.Set,
        SlotType = config.SlotType,
    };
}

/// <summary>The gear of a hero in a guild war; nothing where a slot is empty.</summary>
public class GuildWarHeroEquipment
{
    public SimpleGear? Weapon { get; set; }
    public SimpleGear? Head { get; set; }
    public SimpleGear? Gloves { get; set; }
    public SimpleGear? OffHand { get; set; }
    public SimpleGear? Armor { get; set; }
    public SimpleGear? Shoes { get; set; }
}

/// <summary>The gear of a hero that a player shows in the chat.</summary>
public class SharedHeroGear
{
    [JsonProperty("head")]
    public Gear? Head { get; set; }
    [JsonProperty("armor")]
    public Gear? Armor { get; set; }
    [JsonProperty("gloves")]
    public Gear? Gloves { get; set; }
    [JsonProperty("off_hand")]
    public Gear? OffHand { get; set; }
    [JsonProperty("weapon")]
    public Gear? Weapon { get; set; }
    [JsonProperty("shoes")]
    public Gear? Shoes { get; set; }
}
