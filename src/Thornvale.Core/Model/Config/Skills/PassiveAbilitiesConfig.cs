namespace Thornvale.Core.Model.Config;

public class PassiveAbilitiesConfig : ConfigTables
{
    readonly TableIndex<string, PassiveAbilityConfig> _byId = new(ability => ability.PassiveAbilityId);

    public List<PassiveAbilityConfig> PassiveAbilities { get; set; } = [];

    public PassiveAbilityConfig? GetConfig(string? configId) => _byId.Find(PassiveAbilities, configId);
}

/// <summary>An ability that always works, given by a skill tree, a gear set or a relic.</summary>
public class PassiveAbilityConfig
{
    public string PassiveAbilityId { get; set; } = "";

    /// <summary>The kind, which the battle rules interpret.</summary>
    public string Category { get; set; } = "";
    public string PassiveIcon { get; set; } = "";
    public string EffectIcon { get; set; } = "";
    public string Condition { get; set; } = "";
    public float ChangeValue { get; set; }
    public float ChangeFactor { get; set; }
    public string ModificatorFormula { get; set; } = "";
    public int Threshold { get; set; }
    public string SkillId { get; set; } = "";
    public string[] CreatureMods { get; set; } = [];

    /// <summary>The ids of the abilities that this one consists of.</summary>
    public string[] ElementIds { get; set; } = [];
    public int Priority { get; set; }
    public string CounterId { get; set; } = "";
    public CreatureRarity Rarity { get; set; }
}
