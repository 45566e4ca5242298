namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>A skill tree as it has grown for one hero.</summary>
public sealed class HeroSkillTreeDisplayData(HeroSkillTreeConfig config, SkillTree? grown)
{
    public string SkillTreeId => config.Id;
    public CreatureAttribute MainAttribute => config.MainAttribute;
    public int CurrentStatLevel { get; } = grown?.MainStatLevel ?? 0;
    public int MaxStatLevel => config.MaxStatLevel;
    public bool IsMainStatMaxedOut => CurrentStatLevel >= MaxStatLevel;
    public float StatProgress => (float)CurrentStatLevel / MaxStatLevel;
    public float CurrentPercentValue => config.MainStatsUpgrades.Take(CurrentStatLevel).Sum(level => level.IncreasePercentValue);
    /// <summary>0 when it is complete.</summary>
    public int NextUpgradeStatCost => IsMainStatMaxedOut ? 0 : config.MainStatsUpgrades[CurrentStatLevel].UpgradeCost;

    public IReadOnlyList<NodeDisplayData> AllNodes { get; } =
        [.. config.AllNodes.Select((node, place) => new NodeDisplayData(node, grown?.OwnedNodes.Contains(place) == true, config.CanUnlock(grown, place)))];

    /// <summary>The tree as it is now.</summary>
    public HeroSkillTreeDisplayData Of(Creature hero) => new(config, hero.GetSkillTree(config.Id));

    /// <summary>What can be neither learnt nor is owned is locked.</summary>
    public sealed record NodeDisplayData(HeroSkillTreeConfig.Node Config, bool IsOwnedByHero, bool IsAvailableToUnlock);
}
