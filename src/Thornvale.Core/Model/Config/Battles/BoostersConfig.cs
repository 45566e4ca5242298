namespace Thornvale.Core.Model.Config;

public class BoostersConfig : ConfigTables
{
    readonly TableIndex<string, BoosterConfig> _byId = new(booster => booster.BoosterConfigId);

    [Replaced] public List<BoosterConfig> Boosters { get; set; } = [];

    public BoosterConfig? GetBoosterConfig(string? boosterConfigId) => _byId.Find(Boosters, boosterConfigId);
}

/// <summary>A booster that a team can take into battle.</summary>
public class BoosterConfig
{
    public string BoosterConfigId { get; set; } = "";
    public string BoosterIconId { get; set; } = "";

    /// <summary>The skill that the booster casts.</summary>
    public string SkillConfigId { get; set; } = "";
    public int MaxAmount { get; set; }
    public CreatureRarity Tier { get; set; }
    public List<BoosterCategory> Categories { get; set; } = [];
}

public enum BoosterCategory
{
    SUPPORT,
    OFFENSIVE,
    DEFENSIVE,
}
