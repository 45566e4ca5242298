namespace Thornvale.Core.Model.Config;

/// <summary>What holds for the skill trees of all heroes.</summary>
public class GlobalHeroSkillTreeConfig : ConfigTables
{
    public Price ResetSkillTreePrice { get; set; }

    /// <summary>The skill points for sacrificing a hero.</summary>
    public List<SacrificeRarityPointRule> SacrificeRarityPointsRules { get; set; } = [];

    /// <summary>The items that can be sacrificed in a hero's place.</summary>
    public List<SacrificeItemConfig> SacrificeItemConfigs { get; set; } = [];
    public List<int> BloodStarUpgradeThresholds { get; set; } = [];
}

public class SacrificeRarityPointRule
{
    public CreatureRarity Rarity { get; set; }
    public int Points { get; set; }
}

public class SacrificeItemConfig
{
    public string Id { get; set; } = "";
    public CreatureRarity Rarity { get; set; }
    public TileColor Color { get; set; }
}
