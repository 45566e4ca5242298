/*
 * Looks up kinds of gear either by id, through an index, or by set and slot, through a search of
 * the list. Both give null when nothing fits.
 */
namespace Thornvale.Core.Model.Config;

/// <summary>The kinds of gear and the stats that each may roll.</summary>
public class GearConfig : List<GearSetModification>
{
    /// <summary>
    /// Knows only how to read the key; the rows are passed in with each lookup.
    /// </summary>
    readonly TableIndex<string, GearSetModification> _byId = new(gear => gear.GearConfigId);

    public GearSetModification? GetGearSetModification(string? gearConfigId) => _byId.Find(this, gearConfigId);

    public GearSetModification? GetGearSetModification(string setId, GearSlotType slotType) =>
        Find(gear => gear.Set == setId && gear.SlotType == slotType);

    /// <summary>
    /// Hands out the configuration's own list, not a copy: whoever changes it changes the table. An
    /// unknown id gives an empty list.
    /// </summary>
    public List<StatModifier> GetMainStatModifier(string gearConfigId) => GetGearSetModification(gearConfigId)?.PossibleMainStats ?? [];
}

public class GearSetModification
{
    public string GearConfigId { get; set; } = "";
    public string Set { get; set; } = "";
    public GearSlotType SlotType { get; set; }
    public List<StatModifier> PossibleMainStats { get; set; } = [];
    public List<StatModifier> PossibleAdditionalStats { get; set; } = [];
}
