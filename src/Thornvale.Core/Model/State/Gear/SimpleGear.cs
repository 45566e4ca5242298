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
