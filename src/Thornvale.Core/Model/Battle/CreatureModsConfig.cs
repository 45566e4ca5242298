namespace Thornvale.Core.Model.Battle;

public class CreatureModsConfig : ConfigTables
{
    readonly TableIndex<string, CreatureModConfig> _byId = new(mod => mod.ModId);

    public List<CreatureModConfig> Mods { get; set; } = [];

    public CreatureModConfig? GetConfig(string? modId) => _byId.Find(Mods, modId);
}

/// <summary>A change of a creature's statistics that passive abilities refer to by id.</summary>
public class CreatureModConfig
{
    public string ModId { get; set; } = "";
    public CreatureModCategory Category { get; set; }
    public TimedEffectCategory TimeEffectType { get; set; }
    public string TimeEffectId { get; set; } = "";
    public float ChangeValue { get; set; }
    public float ChangeFactor { get; set; }

    /// <summary>What the stepped kinds count, in steps of the threshold.</summary>
    public CreatureAttribute Attribute { get; set; }
    public float AttributeThreshold { get; set; }

    /// <summary>The members of a composite modifier.</summary>
    public string[] ElementIds { get; set; } = [];
}
