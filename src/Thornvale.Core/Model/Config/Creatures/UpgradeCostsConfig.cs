namespace Thornvale.Core.Model.Config;

/// <summary>The experience that heroes need for each level, by ascension.</summary>
public class UpgradeCostsConfig : ConfigTables
{
    public List<CreatureUpgradeCost> CreatureUpgradeCosts { get; set; } = [];

    /// <summary>The experience from this level to the next; 0 for a level that is not listed.</summary>
    public int GetUpgradeCost(int ascension, int level) => Find(ascension, level)?.Experience ?? 0;

    public UpgradeCost? GetHighestLevelUpgradeCost(int ascension) => Find(ascension)?.LevelXp.LastOrDefault();

    /// <summary>The experience from a level to the highest one of the ascension.</summary>
    public int GetUpgradeCostToMaxLevel(int ascension, int startingLevel)
    {
        var top = GetHighestLevelUpgradeCost(ascension)?.Level ?? 0;
        var sum = 0;
        for (var level = startingLevel; level < top; level++)
            sum += GetUpgradeCost(ascension, level);
        return sum;
    }

    CreatureUpgradeCost? Find(int ascension) => CreatureUpgradeCosts.Find(costs => costs.Ascension == ascension);

    UpgradeCost? Find(int ascension, int level) => Find(ascension)?.LevelXp.Find(cost => cost.Level == level);
}

public class CreatureUpgradeCost
{
    public int Ascension { get; set; }

    /// <summary>In the order of the levels; the last one is the highest of the ascension.</summary>
    public List<UpgradeCost> LevelXp { get; set; } = [];
}

public class UpgradeCost
{
    public int Experience { get; set; }
    public int Level { get; set; }
}
