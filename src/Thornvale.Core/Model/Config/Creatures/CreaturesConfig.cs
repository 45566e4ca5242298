namespace Thornvale.Core.Model.Config;

public class CreaturesConfig : ConfigTables
{
    readonly TableIndex<string, CreatureConfig> _byId = new(creature => creature.CreatureConfigId);

    public List<CreatureConfig> Creatures { get; set; } = [];

    public CreatureConfig? GetCreatureConfig(string? creatureConfigId) => _byId.Find(Creatures, creatureConfigId);

    /// <summary>The ids of all variants of a creature, itself included, in list order. Empty for an unknown creature.</summary>
    public List<string> GetFamilyMembers(string creatureConfigId)
    {
        var creature = GetCreatureConfig(creatureConfigId);
        return creature == null ? [] : [.. Creatures.Where(other => other.FamilyId == creature.FamilyId).Select(other => other.CreatureConfigId)];
    }
}
