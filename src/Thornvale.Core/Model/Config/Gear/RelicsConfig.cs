namespace Thornvale.Core.Model.Config;

public class RelicsConfig : ConfigTables
{
    readonly TableIndex<string, RelicConfig> _byId = new(relic => relic.RelicId);

    public int MinimumHeroAscension { get; set; }
    public List<RelicConfig> Relics { get; set; } = [];

    public RelicConfig? GetRelicConfig(string? relicId) => _byId.Find(Relics, relicId);
}

/// <summary>A relic and the heroes that may carry it: an empty list of restrictions allows all.</summary>
public class RelicConfig
{
    public string RelicId { get; set; } = "";
    public string Icon { get; set; } = "";
    public string Name { get; set; } = "";
    public CreatureRarity Rarity { get; set; }
    public RelicRole Role { get; set; }
    public List<CreatureClass> ClassRestrictions { get; set; } = [];
    public List<TileColor> ColorRestrictions { get; set; } = [];
    public List<CreatureFaction> FactionRestrictions { get; set; } = [];

    /// <summary>The passive ability that the relic gives.</summary>
    public string PassiveEffectId { get; set; } = "";
}
